/*
 * Offers the two ways to refund shipped goods and opens the refund form with the one picked. The
 * goods card shows the store's quote once it has a title and falls back to the order's own line
 * before that.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { OptionRow } from '~/component/orders/OptionRow';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { zyOrderStore } from '../zyOrderStore';
import { AfterSaleGoodsRow, quotedGoods } from './AfterSaleGoodsRow';
import type { AfterSaleEntry } from './afterSaleEntry';

/** Whether shipped goods are refunded alone or go back as well. */
export default observer(function RefundTypeChooser({ route }: ScreenProps<{ MyZYDaiSHbackPage: AfterSaleEntry }, 'MyZYDaiSHbackPage'>) {
  const entry = route.params;
  // Asks on each focus and not just on mount, since confirmDetail is shared and the form opened
  // from here writes to it as well. useCallback keeps a mere redraw from asking again.
  useFocusEffect(
    useCallback(() => {
      const { goods_id = '', sku_id = '', order_id = '' } = entry;
      void zyOrderStore.getOrder_refund_confirm({ goods_id, sku_id, order_id });
    }, [entry]),
  );
  // The rest of the entry travels on unchanged; titledes alone tells the form whether the goods go
  // back.
  const choose = (titledes: AfterSaleEntry['titledes']) => navigationService.goToRoute('MyZYSaleDetail', { ...entry, titledes });
  return (
    <SafeAreaView>
      <Header title="售后服务" containerStyle={styles.header} />
      <ScrollView>
        <AfterSaleGoodsRow data={quotedGoods(zyOrderStore.confirmDetail, entry)} />
        <OptionRow title="我要退款（无需退货）" des="没收到货，或与卖家协商同意不用退货只退款" itemClick={() => choose('退款')} />
        <OptionRow title="我要退货退款" des="已收到货，需要退还收到的货物" itemClick={() => choose('退货退款')} />
      </ScrollView>
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
