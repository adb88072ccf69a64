/*
 * Draws the head and the lines of the table of today's orders. Both go through `Columns`, so
 * headings and cells get the same widths. `TodayOrderItem` first turns an order into four plain
 * texts, with an empty one for what is missing.
 */
import { StyleSheet, View } from 'react-native';
import type { ReceivedOrder } from '~/pages/mall/shop/zyShopApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import { fixedMoney } from '~/utils/money';

/**
 * Looked up by `String(status)`, so 2 and '2' both read 待发货; a status not listed leaves its cell
 * empty.
 */
const statusTexts: Record<string, string> = {
  1: '待付款',
  2: '待发货',
  3: '已取消',
  4: '退款中',
  5: '已失效',
  6: '待收货',
  7: '待评价',
  8: '已完成',
};

/** An empty amount reads 0.00; what is none leaves the column empty. */
const paymentText = (payment: ReceivedOrder['payment']) => (Number(payment) >= 0 ? fixedMoney(payment) : '');

const timeText = (created_at: ReceivedOrder['created_at']) => (Number(created_at) > 0 ? datefmt(Number(created_at), 'hh:mm:ss') : '');

/**
 * Must keep the order of the texts in `TodayOrderItem`, as cells and headings are matched by place
 * alone.
 */
const columns = ['商品名', '下单时间', '实付金额', '订单状态'];

export const TodayOrderHead = () => <Columns texts={columns} isHead />;

export const TodayOrderItem = ({ order: { title, created_at, payment, status } }: { order: ReceivedOrder }) => (
  <Columns texts={[title ?? '', timeText(created_at), paymentText(payment), statusTexts[String(status)] ?? '']} />
);

/**
 * The first column takes 1.6 of 4.6 parts, about 35% of the width, and may wrap to two lines; the
 * others keep to one line and shrink their font. Later styles win, so `name` overrides the flex of
 * `text`.
 */
const Columns = ({ texts, isHead = false }: { texts: readonly string[]; isHead?: boolean }) => (
  <View style={styles.row}>
    {texts.map((text, index) => (
      <Text
        // biome-ignore lint/suspicious/noArrayIndexKey: a column is known by its place
        key={index}
        numberOfLines={index === 0 ? 2 : 1}
        adjustsFontSizeToFit={index > 0}
        style={[styles.text, index === 0 && styles.name, isHead && styles.head]}
      >
        {text}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create(
  px2dp(
    {
      row: {
        padding: 12,
        flexDirection: 'row',
        alignItems: 'center',
        borderBottomWidth: 1,
        borderBottomColor: colors.divider,
        backgroundColor: colors.elbg,
      },
      text: { flex: 1, fontSize: 12, lineHeight: 18, textAlign: 'center' },
      name: { flex: 1.6, textAlign: 'left' },
      head: { fontSize: 13, color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
