/*
 * Puts together the merchant's detail screen for orders other than home services. Loading, failure
 * and the action bar are left to ShopOrderFrame, which calls the functions passed here once it has
 * an order. The blocks decide for themselves whether the order gives them something to show, so
 * they are listed without conditions, apart from the staff block, which needs a worker.
 */
import { StyleSheet, View } from 'react-native';
import { ScreenBoundary } from '~/component/CatchError';
import { ServiceStaffBlock } from '~/component/orders/ServiceStaffBlock';
import { Card } from '~/component/views/Card';
import type { ScreenProps } from '~/core/routeTypes';
import { OtoInvalidType, OtoSourceType } from '~/services/otoOrderCodes';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import type { ShopOrderRouteParams } from '../routes';
import type { ShopOrder } from '../shopOrderTypes';
import { ShopBuyerInfoBlock } from './ShopBuyerInfoBlock';
import { ShopLuckyGroupProgress } from './ShopLuckyGroupProgress';
import { ShopOrderFrame } from './ShopOrderFrame';
import { ShopOrderGoodsBlock } from './ShopOrderGoodsBlock';
import { ShopVerificationBlock } from './ShopVerificationBlock';

/** Goods of a timed sale were not shipped in time. */
function ShopOrderKindNotice({ order: { invalid_type, source_type } }: { order: ShopOrder }) {
  // The frame asks for a notice whenever it has an order, so this has to draw nothing for those
  // that did not end by late shipping.
  if (invalid_type !== OtoInvalidType.notShippedInTime) return null;
  // A source other than lucky is worded as a hot sale; a further kind of timed sale would need its
  // own word here.
  const kind = source_type === OtoSourceType.lucky ? '幸运拼团' : '爆品';
  return (
    <Card>
      <View style={styles.notice}>
        <ToviIcon name="Tips" size={16} color={colors.theme} />
        <Text style={styles.text}>{`${kind}商品下单付款发货超时，系统已自动退款买家`}</Text>
      </View>
    </Card>
  );
}

/** An order of goods, of a shop's own service or of a bill paid in the shop, as its merchant sees it. */
export default function ShopOrderDetailPage({ route }: ScreenProps<ShopOrderRouteParams, 'ShopOrderDetailPage'>) {
  // The boundary goes around the frame, as the functions below run while the frame renders.
  return (
    <ScreenBoundary name="ShopOrderDetailPage">
      <ShopOrderFrame
        orderId={route.params?.orderId}
        renderState={order => <ShopLuckyGroupProgress order={order} />}
        renderNotice={order => <ShopOrderKindNotice order={order} />}
      >
        {order => (
          <>
            <ShopBuyerInfoBlock order={order} />
            <ShopVerificationBlock order={order} />
            <ShopOrderGoodsBlock order={order} />
            {order.worker && <ServiceStaffBlock worker={order.worker} />}
          </>
        )}
      </ShopOrderFrame>
    </ScreenBoundary>
  );
}

/**
 * These sizes don't pass through px2dp, so numbers from sheets that do can't be copied here as
 * they are.
 */
const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 8 },
  text: { flex: 1, fontSize: 13, lineHeight: 19 },
});
