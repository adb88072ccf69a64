/*
 * Shows that a local-life payment succeeded and leads the buyer home or to what was paid.
 * Everything it decides comes from the route's params; it asks the server for nothing itself. On
 * opening it tells the cart to refresh, and for some bills it lays a red envelope over the result,
 * which leads to the share dialog. The way to the order depends on the kind of business first,
 * then on the number of shops, then on category and source.
 */
import { useEffect, useState } from 'react';
import { RedLope } from '~/component/RedLope';
import { ShareModal } from '~/component/share/ShareModal';
import { ResultFrame } from '~/component/views/ResultFrame';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { tabRouteName } from '~/core/tabState';
import { useScreen } from '~/core/useScreen';
import { useBackKey } from '~/feedback/useBackKey';
import type { Amount } from '~/services/userCenterTypes';
import { Images } from '~/theme/icons/images';
import { appEvents } from '~/utils/appEvents';
import { money, plainMoney } from '~/utils/money';
import { orderDetailRoute } from '../orders/orderDetailRoute';

export interface OtoPaySuccessParams {
  order_id: number;
  /** The order's category. */
  TYPES?: number | string;
  /** How many shops' orders were paid. */
  shopLen?: number;
  isHot?: boolean;
  isLuck?: boolean;
  /** The screen below belongs to the payment and closes with this one. */
  isDetails?: boolean;
  has_red_bag?: boolean;
  /** What the red envelope holds. */
  credit_amount?: Amount;
  shopId?: number | string;
  /**
   * Decides the way to the order before `shopLen` and `TYPES` are looked at.
   */
  business_type?: 'share_project';
  /** "detail": the payment began on the project's own screen. */
  pageType?: string;
}

const bill = 4;
const entryFee = 3;
const project = 7;

/** After the payment of a local-life order. */
export default function OtoPaySuccess({ route }: { route: { params: OtoPaySuccessParams } }) {
  const screen = useScreen();
  const { order_id: id, isDetails, has_red_bag, credit_amount = 0, shopId = 0, business_type, pageType, ...order } = route.params;
  const category = Number(order.TYPES);
  // Worked out once, from the first params; afterwards it is only switched off. The amount is
  // compared as money, so '0.00' shows no envelope just like 0.
  const [hasEnvelope, setHasEnvelope] = useState(category === bill && Boolean(has_red_bag) && !money(credit_amount).eq(0));
  useEffect(() => appEvents.emit('RefreshOtoCar'), []);
  useBackKey(() => true);

  const showOrder = () => {
    if (!screen.isOnTop()) return;
    if (business_type === 'share_project') {
      if (pageType === 'detail') navigationService.openScreen('ShareDetailOrder', { id }, 'id');
      else screen.replace('ShareDetailOrder', { id });
      return;
    }
    // A missing `shopLen` becomes NaN, which is not 1 either, so it leads to the list as several
    // shops do.
    if (Number(order.shopLen) !== 1) {
      navigationService.openScreen('MyOTOOrderPage', { tag: 0 });
      appEvents.emit('RefreshOTOOrderList', { tag: 0 });
      return;
    }
    // `isHot` goes before `isLuck`. Category 2 with `isHot` gives source 1, hence `HotOrder` with
    // `jumpType` 1.
    const detail = category === project ? undefined : orderDetailRoute(category, order.isHot ? 1 : order.isLuck ? 2 : 0);
    if (detail) navigationService.openScreen(detail.name, { id, type: category !== entryFee, ...detail.params }, 'id');
  };
  const openEnvelope = () => {
    // Taken away before the dialog opens, so the envelope does not stay on the result behind it.
    setHasEnvelope(false);
    void ShareModal.show({ show: true, shareType: 2, shareParams: { id: shopId } });
  };

  return (
    <>
      <ResultFrame
        title="支付结果"
        text="支付成功"
        picture={Images.paySuccess}
        pictureSize={280}
        onBack={() => (isDetails ? screen.close('PaymentOptions', 'SubmitOrders') : screen.close())}
        buttons={[
          ['返回首页', () => navigationService.goToRoute(tabRouteName(0, appStore.tabs.length))],
          ['查看订单', showOrder],
        ]}
      />
      {hasEnvelope && <RedLope money={plainMoney(credit_amount)} todo={openEnvelope} close={() => setHasEnvelope(false)} />}
    </>
  );
}
