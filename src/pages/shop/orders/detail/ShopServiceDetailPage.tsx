/*
 * Puts together the merchant's detail screen for a service at the buyer's home. ShopOrderFrame
 * loads the order and calls the function below with it; the optional slots for state and notice
 * stay empty.
 */
import { ScreenBoundary } from '~/component/CatchError';
import { ServiceContactBlock } from '~/component/orders/ServiceContactBlock';
import { Card } from '~/component/views/Card';
import type { ScreenProps } from '~/core/routeTypes';
import { ShopOrderBuyerRow } from '../orderRows';
import type { ShopOrderRouteParams } from '../routes';
import { ShopOrderFrame } from './ShopOrderFrame';
import { ShopOrderGoodsBlock } from './ShopOrderGoodsBlock';

/** An order of a service at the buyer's home, as its merchant sees it. */
export default function ShopServiceDetailPage({ route }: ScreenProps<ShopOrderRouteParams, 'ShopServiceDetailPage'>) {
  // Buyer and address are checked apart, as one may be there without the other. With tellsRefund
  // the goods block marks its lines once the order has been paid back.
  return (
    <ScreenBoundary name="ShopServiceDetailPage">
      <ShopOrderFrame orderId={route.params?.orderId}>
        {order => (
          <>
            {order.user && (
              <Card title="买家信息">
                <ShopOrderBuyerRow user={order.user} text={`联系方式：${order.user.mobile}`} />
              </Card>
            )}
            {order.receiver_address && <ServiceContactBlock receiver_address={order.receiver_address} orderGoods={order.orderGoods} />}
            <ShopOrderGoodsBlock order={order} tellsRefund />
          </>
        )}
      </ShopOrderFrame>
    </ScreenBoundary>
  );
}
