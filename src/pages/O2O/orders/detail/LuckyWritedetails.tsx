/*
 * Shows one lucky group-buy order that is redeemed in a shop, with address and vouchers as its
 * status allows. The frame loads the order and passes it both to the blocks drawn here and,
 * through `onLoad`, to the shared `otoOrderDetailStore`.
 */
import { NoRefundNotice } from '~/component/orders/NoRefundNotice';
import type { ScreenProps } from '~/core/routeTypes';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { LuckyGroupBlock } from './LuckyGroupBlock';
import { hasWon } from './luckyGroup';
import { OrderDetailFrame } from './OrderDetailFrame';
import { otoOrderDetailStore } from './otoOrderDetailStore';
import { PurchaseNotice } from './PurchaseNotice';
import { ShopAddressBlock } from './ShopAddressBlock';
import { VoucherCard } from './VoucherCard';
import { hasVouchers } from './voucherState';

/** An order of a lucky group-buy that is used in the shop. */
export default function LuckyWritedetails({ route }: ScreenProps<{ LuckyWritedetails: { id: number } }, 'LuckyWritedetails'>) {
  // Without `onFailure` a failed first load stays on the screen and offers a retry. The voucher
  // needs both checks: a paid order may still have lost the draw, and a winner's order may still
  // be unpaid. `isHot` lets the order's status, not the goods line, tell the voucher's state.
  return (
    <OrderDetailFrame
      id={route.params.id}
      sendsPosition
      pullable
      onLoad={otoOrderDetailStore.updateOtoOrderDetail}
      renderTop={({ status }) => status === OtoOrderStatus.unpaid && <NoRefundNotice />}
    >
      {order => (
        <>
          <LuckyGroupBlock order={order} />
          {order.status !== OtoOrderStatus.unpaid && <ShopAddressBlock shop={order.shop} />}
          {hasWon(order) && hasVouchers(order) && <VoucherCard order={order} isHot />}
          <OrderGoodsBlock order={order} sale="lucky" />
          <OrderInfoCard order={order} />
          <PurchaseNotice order={order} isInStore event="抢购成功" />
        </>
      )}
    </OrderDetailFrame>
  );
}
