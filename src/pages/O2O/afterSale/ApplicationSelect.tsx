/*
 * Lets the user choose between two refund forms and hands the order's data on to the one picked.
 * Nothing is sent to the server here; both options only navigate, and the goods are listed above
 * them for reference.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { OptionRow } from '~/component/orders/OptionRow';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { AfterSaleGoodsList } from './AfterSaleGoodsList';
import type { RefundParams } from './refundForm';

/** Whether shipped goods are refunded alone or go back as well. */
export default function ApplicationSelect({ route }: ScreenProps<{ ApplicationSelect: RefundParams }, 'ApplicationSelect'>) {
  const { list, pay_amount, order_id, goods_id, goods_sku_id } = route.params;
  // Only these five fields travel on, so any other route parameter stops here. A field the next
  // form needs must be added to both lines. The refund without return also gets `isOnlyRefund:
  // true`, while the one with return gets the bare parameters.
  const params = { list, pay_amount, order_id, goods_id, goods_sku_id };
  return (
    <SafeAreaView>
      <Header title="售后服务" containerStyle={styles.header} />
      <ScrollView>
        <AfterSaleGoodsList listData={list} />
        <OptionRow
          title="我要退款（无需退货）"
          des="没收到货，或与卖家协商同意不用退货只退款"
          itemClick={() => navigationService.goToRoute('ToBeReceived', { isOnlyRefund: true, ...params })}
        />
        <OptionRow
          title="我要退货退款"
          des="已收到货，需要退还收到的货物"
          itemClick={() => navigationService.goToRoute('Refunds', params)}
        />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
