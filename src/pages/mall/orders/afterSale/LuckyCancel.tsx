/*
 * Quotes what cancelling one goods line would cost and sends the cancellation once the buyer
 * confirms. The quote comes from refundConfirm; until it is here a loading view takes the place of
 * the amounts and of the button, so nothing can be submitted without a price. The refund shown to
 * the buyer is the same value that goes into the request, and afterwards the screen is replaced by
 * the one that tells the outcome.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { useAnswer } from '~/feedback/useAnswer';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { tellOfChange } from '~/http/tellOfChange';
import { zyOrderService } from '~/services/zyOrderService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { mallOrdersChanged } from '~/utils/appEvents';
import { money, plainMoney, roundMoney } from '~/utils/money';
import { AfterSaleGoodsRow } from './AfterSaleGoodsRow';
import { type LuckyOrderLine, Postage } from './luckyParts';

/** Cancels an order of a lucky group-buy, at a price. */
export default function LuckyCancel({ route }: ScreenProps<{ MyZYLuckySubmitSale: LuckyOrderLine }, 'MyZYLuckySubmitSale'>) {
  const { orderId, goods_id, sku_id } = route.params;
  const screen = useScreen();
  const answer = useAnswer();
  const [quote] = useRecordOrLeave(() => zyOrderService.refundConfirm({ order_id: orderId, goods_id, sku_id }));

  // What was paid less the penalty, worked out on money values instead of plain numbers: 100.00
  // paid with a penalty of 5.00 leaves 95. It is undefined as long as the quote is.
  const refund = quote && roundMoney(money(quote.refund_money).minus(money(quote.penalty_money)));
  const submit = async () => {
    // Names the line by the same order, goods and sku that the quote was asked with, so the price
    // belongs to exactly this line.
    const request = zyOrderService.toRefund({ order_id: orderId, goods_id, sku_id, content: '', price: refund, type: 1 });
    // Must be awaited before leaving: if it rejects, the replace below is not reached and the
    // buyer stays on this screen.
    await tellOfChange(request, mallOrdersChanged);
    // Type 1 picks the entry 订单已取消 among the results of LuckyRefund, and the three ids let that
    // screen load its own record.
    screen.replace('MyZYLuckySaleDetail', { type: 1, orderId, goods_id, sku_id });
  };
  return (
    <SafeAreaView>
      <Header title="取消订单" containerStyle={styles.header} />
      {quote ? (
        <>
          <ScrollView>
            <AfterSaleGoodsRow data={quote} />
            <Card hasRows>
              <Text style={styles.row}>
                实付款：¥{plainMoney(quote.refund_money)} <Postage fee={quote.post_fee} />
              </Text>
              <Text style={styles.row}>
                退款金额：<Text style={styles.red}>¥{refund}</Text> <Postage fee={quote.post_fee} />
              </Text>
              <Text style={styles.row}>违约金:¥{plainMoney(quote.penalty_money)}</Text>
              {money(quote.penalty).gt(0) && (
                <Text style={[styles.row, styles.reason]}>
                  退款说明：幸运拼团订单因活动性质特殊，原则上不允许取消订单，如取消订单需要扣除{quote.penalty}%的违约金
                </Text>
              )}
            </Card>
          </ScrollView>
          <BottomBar text="提交" onPress={() => answer(submit)} />
        </>
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    row: { paddingVertical: 12, fontSize: 14, lineHeight: 21 },
    reason: { marginTop: 12, paddingTop: 24, borderTopWidth: 1, borderTopColor: colors.divider },
  }),
  header: { backgroundColor: colors.elbg },
  red: { color: colors.theme },
});
