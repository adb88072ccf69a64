/*
 * Shows one order that is redeemed in a shop. The frame sends the user's position with its loads
 * and passes each order they bring to `otoOrderDetailStore`, while the blocks here draw from the
 * frame's own order.
 */
import type { ScreenProps } from '~/core/routeTypes';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { OrderDetailFrame } from './OrderDetailFrame';
import { otoOrderDetailStore } from './otoOrderDetailStore';
import { ShopAddressBlock } from './ShopAddressBlock';
import { VoucherCard } from './VoucherCard';
import { hasVouchers } from './voucherState';

/** An order that is used in the shop, with its vouchers. */
export default function Writedetails({ route }: ScreenProps<{ Writedetails: { id: number } }, 'Writedetails'>) {
  // An invalid order still shows its vouchers if `payment_at` is above 0. Without `isHot` each
  // goods line tells its own voucher's state.
  return (
    <OrderDetailFrame id={route.params.id} sendsPosition pullable onLoad={otoOrderDetailStore.updateOtoOrderDetail}>
      {order => (
        <>
          {order.status !== OtoOrderStatus.unpaid && <ShopAddressBlock shop={order.shop} />}
          {hasVouchers(order) && <VoucherCard order={order} />}
          <OrderGoodsBlock order={order} />
          <OrderInfoCard order={order} />
        </>
      )}
    </OrderDetailFrame>
  );
}
