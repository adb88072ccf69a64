/*
 * Loads the refund of one goods line when the screen mounts, then shows the reason, the goods, the
 * amount, the time and the refund number. One state value chooses the view: undefined means still
 * loading, 'failed' offers a retry, and anything else is the loaded record. The reason comes from
 * the route and not from the record, so the caller must pass the right type.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import type { AfterSaleRecord } from '~/services/mallOrderTypes';
import { zyOrderService } from '~/services/zyOrderService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import { plainMoney } from '~/utils/money';
import { AfterSaleGoodsRow } from './AfterSaleGoodsRow';
import { type LuckyOrderLine, Postage } from './luckyParts';
import { ReturnAddressBlock } from './ReturnAddressBlock';

/** Why the money came back: the buyer cancelled, the period or the draw failed, the group was full. */
const results: Record<number, [title: string, text: string]> = {
  1: ['订单已取消', '订单已取消，'],
  2: ['参团失败', '未达到参团所需总人数，活动已失效。'],
  3: ['抢购失败', '抢购失败，'],
  4: ['拼团人数已满', '参与拼团失败，'],
};

type Params = LuckyOrderLine & {
  /** Key of `results`. */
  type?: number;
};

/** What became of the money for an order of a lucky group-buy. */
export default function LuckyRefund({ route }: ScreenProps<{ MyZYLuckySaleDetail: Params }, 'MyZYLuckySaleDetail'>) {
  // Without a type the order counts as cancelled by the buyer.
  const { orderId, goods_id, sku_id, type = 1 } = route.params;
  const [record, setRecord] = useState<AfterSaleRecord | 'failed'>();
  // Both handlers go to one then, so load itself resolves even when the request fails, and neither
  // the effect nor the retry has a rejection to deal with. The state is not reset first, so during
  // a retry the error view stays until the answer comes.
  const load = () =>
    zyOrderService.refundDetail({ order_id: orderId, goods_id, sku_id }).then(setRecord, error => {
      Toast.errorHandle(error);
      // Ends the loading view; left undefined, the state would keep it up for good.
      setRecord('failed');
    });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each screen
  useEffect(() => void load(), []);
  // A type outside 1 to 4 finds no entry, and the reason card is then left out while the rest
  // still shows.
  const result = results[type];
  return (
    <SafeAreaView>
      <Header title="订单退款" containerStyle={styles.header} />
      {record === undefined ? (
        <LoadingView.Default />
      ) : record === 'failed' ? (
        <NetError doRefresh={load} />
      ) : (
        <ScrollView>
          {result && <ReturnAddressBlock title={result[0]} justinfo={[`${result[1]}钱款已返还至您的${record.refund_to ?? ''}。`]} />}
          <AfterSaleGoodsRow data={record} />
          <Card hasRows>
            <Text style={styles.row}>
              退款金额：<Text style={styles.red}>¥{plainMoney(record.price)}</Text> <Postage fee={record.post_fee} />
            </Text>
            <Text style={styles.row}>申请时间：{datefmt(record.create_at)}</Text>
            <Text style={styles.row}>退款编号：{record.refund_no}</Text>
          </Card>
        </ScrollView>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    row: { paddingVertical: 12, fontSize: 14, lineHeight: 21 },
  }),
  header: { backgroundColor: colors.elbg },
  red: { color: colors.theme },
});
