import type { ScreenProps } from '~/core/routeTypes';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { OrderDetailFrame } from './OrderDetailFrame';
import { otoOrderDetailStore } from './otoOrderDetailStore';
import { ShopAddressBlock } from './ShopAddressBlock';
import { VoucherCard } from './VoucherCard';

/** Paid once, if only to be refunded later. */
export const hasVouchers = ({ status, payment_at }: OtoOrder) =>
  status !== OtoOrderStatus.unpaid && (status !== OtoOrderStatus.invalid || payment_at > 0);

/** An order that is used in the shop, with its vouchers. */
export default function Writedetails({ route }: ScreenProps<{ Writedetails: { id: number } }, 'Writedetails'>) {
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
