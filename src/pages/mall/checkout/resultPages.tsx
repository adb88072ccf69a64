import { useEffect, useState } from 'react';
import { ResultFrame } from '~/component/views/ResultFrame';
import { navigationService } from '~/core/navigationService';
import { InitRoute } from '~/core/routeChoice';
import { useScreen } from '~/core/useScreen';
import { useBackKey } from '~/feedback/useBackKey';
import { Images } from '~/theme/icons/images';
import { type OrderRecord, zyOrderConfirmStore } from './zyOrderConfirmStore';

const des = '待发货';

/** The order that was paid last. */
function paidOrder(): OrderRecord {
  const { OneOrderItemData: saved, orderInfo } = zyOrderConfirmStore;
  const { order_id: id = '', order_no = '', goods_type = '' } = orderInfo;
  return { ...(Object.keys(saved).length > 0 ? saved : { id, order_no }), type: des, des, goods_type };
}

/** After every payment in the mall. The order list lies below. */
export function OrderResultPages() {
  const screen = useScreen();
  const [order] = useState(paidOrder);
  useEffect(() => {
    if (Object.keys(zyOrderConfirmStore.OneOrderItemData).length === 0) zyOrderConfirmStore.setPayInfo();
  }, []);
  const openOrder = () => {
    if (!screen.isOnTop()) return;
    if (order.goods_type === 'ZYLUCK') navigationService.goToRoute('MyZYLuckyOrderDetail', { id: order.id });
    else navigationService.goToRoute('MyZYOrderDetail', order);
  };
  return (
    <ResultFrame
      title="支付结果"
      text="支付成功"
      onBack={() => navigationService.openScreen('MyZYOrderPage', { tag: 0 })}
      buttons={[
        ['返回首页', () => navigationService.openScreen(InitRoute())],
        ['查看订单', openOrder],
      ]}
    />
  );
}

/** After a review was published: the form below, which would ask whether to drop it, goes as well. */
export function ComSucPages() {
  const screen = useScreen();
  const leave = () => screen.close('PublishEvaluate');
  useBackKey(() => {
    leave();
    return true;
  });
  return <ResultFrame title="评价成功" text="评价成功" onBack={leave} buttons={[['我知道了', leave]]} />;
}

interface PayedOrderSucParams {
  title?: string;
  des?: string;
  btndes?: string;
  /** The order to go on with; without it the one at hand. */
  id?: number | string;
}

/** A success in the opener's words, from which the order's own screen opens. */
export function PayedOrderSuc({ route }: { route: { params?: PayedOrderSucParams } }) {
  const screen = useScreen();
  const { title = '评价成功', des: text = '评价成功', btndes = '我知道了', id } = route.params ?? {};
  const openOrder = () => {
    if (id !== undefined) {
      // The order's own screen usually lies below the forms that led here.
      screen.close('MyZYSaleDetail', 'MyZYDaiSHbackPage', 'LogisticsPage');
      navigationService.openScreen('MyZYOrderDetail', { id }, 'id');
      return;
    }
    const { OneOrderItemData: saved, orderInfo } = zyOrderConfirmStore;
    const order = Object.keys(saved).length > 0 ? saved : { id: orderInfo.order_id ?? '', type: des, des };
    screen.replace('MyZYOrderDetail', order);
  };
  return <ResultFrame title={title} text={text} picture={Images.back_chosen} onBack={openOrder} buttons={[[btndes, openOrder]]} />;
}
