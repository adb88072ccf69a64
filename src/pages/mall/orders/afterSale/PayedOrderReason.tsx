/*
 * Shows the address and goods of an order that useMallOrder supplies, with pull to refresh, above
 * a submit button. That button only moves on to PayedOrderSuc, without params and without waiting
 * for the order.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { OrderAddressBlock } from '~/component/orders/orderRows';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { OrderGoodsCard } from '../OrderGoodsCard';
import { type OrderParams, useMallOrder } from '../useMallOrder';

/** An order before a refund, for links of the server. It sends nothing. */
export default observer(function PayedOrderReason({
  route,
}: ScreenProps<{ PayedOrderReason: OrderParams | undefined }, 'PayedOrderReason'>) {
  // The params may be undefined and are handed to the hook as they are. The order may be missing
  // too, so the cards are drawn only once it exists, while header, refresh and button are there
  // from the start.
  const { order, refreshing, onRefresh } = useMallOrder(route.params);
  return (
    <SafeAreaView>
      <Header title="售后服务" containerStyle={styles.header} />
      <RefreshScrollView refreshing={refreshing} onRefresh={onRefresh}>
        {order && (
          <>
            <OrderAddressBlock data={order} />
            <OrderGoodsCard data={order} />
          </>
        )}
      </RefreshScrollView>
      <BottomBar text="提交" onPress={() => navigationService.goToRoute('PayedOrderSuc')} />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
