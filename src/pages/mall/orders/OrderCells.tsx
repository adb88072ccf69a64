/*
 * Renders one mall order as a card in a list: an ordinary own order, a lucky group-buy, or a fan's
 * order with the income it brings. The cells hold no state; they turn the order's fields into
 * text, and the own cells pass presses up through callbacks. Both own cells share Income and the
 * button row, while the fan cell has neither and has a private form that shows sums in place of
 * goods.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CellHead, Figure, OrderNumber } from '~/component/orders/cellParts';
import { isEntryOrder, type MallOrder, type MallOrderGoodsLine, ZyOrderType } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { cutMoney, money, plainMoney, roundMoney, sumMoney } from '~/utils/money';
import { ZyOrderButtons } from './OrderButtons';
import { OrderGoodsLines } from './OrderGoodsLines';
import { type OrderAction, ownStatusText, statusText } from './orderActions';

function Income({ order }: { order: MallOrder }) {
  // The test looks at the result of cutMoney, so an amount that it brings down to zero hides the
  // line as well, not just a fee of 0 or less.
  const income = cutMoney(order.predict_fee);
  if (Number(income) <= 0) return null;
  return (
    <Text style={styles.sum}>
      {order.status === 1 || order.status === 3 ? '预估收益：' : '本单收益：'}
      <Text style={styles.income}>¥{income}</Text>
    </Text>
  );
}

/**
 * Both own-order cells are memoized, so onOpen and onAction must keep their identity between
 * renders; a fresh function each time would redraw the cells along with the list.
 */
interface OwnOrderCellProps {
  order: MallOrder;
  onOpen: (order: MallOrder) => void;
  onAction: (order: MallOrder, action: OrderAction) => void;
}

/**
 * Keyed by order type. Types 1 and 2 show these names in the head; another type finds nothing here
 * and falls back to shop_name.
 */
const entryNames: Record<number, string> = { 1: '商家入驻', 2: '个人入驻' };

/** An order of the user's own. */
export const ZyShopOrderCell = memo(function ZyShopOrderCell({ order, onOpen, onAction }: OwnOrderCellProps) {
  const { type, goods_list, num, payment, post_fee } = order;
  // post_fee is compared as a number, so both 0 and '0.00' leave out the postage note, while
  // '8.00' adds it. Entry and booking orders get no income line, and for the others Income may
  // still hide itself.
  return (
    <Touchable accessibilityRole="button" onPress={() => onOpen(order)} containerStyle={styles.card}>
      <CellHead title={entryNames[type] ?? order.shop_name} status={ownStatusText(order)} kind="own" />
      <OrderGoodsLines lines={goods_list} isGroupBuy={type === ZyOrderType.groupBuy} priced />
      <Text style={styles.sum}>
        共{num}件 合计：<Text style={styles.total}>¥ {payment}</Text>
        {Number(post_fee) !== 0 && `(含运费${post_fee})`}
      </Text>
      {!isEntryOrder(order) && type !== ZyOrderType.booking && <Income order={order} />}
      <ZyOrderButtons order={order} onAction={onAction} />
    </Touchable>
  );
});

/** An own order of a lucky group-buy. */
export const ZyLuckyOrderCell = memo(function ZyLuckyOrderCell({ order, onOpen, onAction }: OwnOrderCellProps) {
  return (
    <Touchable accessibilityRole="button" onPress={() => onOpen(order)} containerStyle={styles.card}>
      <CellHead title="幸运拼团" status={statusText(order.status, 'lucky')} kind="lucky" />
      <OrderGoodsLines lines={order.goods_list} />
      <Text style={styles.sum}>
        实付款：<Text style={styles.total}>¥ {plainMoney(order.payment)}</Text>
      </Text>
      <Income order={order} />
      <ZyOrderButtons order={order} onAction={onAction} />
    </Touchable>
  );
});

interface ZyEarningOrderCellProps {
  order: MallOrder;
  /** Says only what the order is worth. */
  isPrivate: boolean;
}

/** A fan's order, with what it brings the user. */
export const ZyEarningOrderCell = memo(function ZyEarningOrderCell({ order, isPrivate }: ZyEarningOrderCellProps) {
  const { status, goods_list, order_sn_no, type, created_at } = order;
  // Statuses 1 and 2 count as income still expected. The label serves the foot of a goods line and
  // the private figure alike.
  const incomeLabel = status === 1 || status === 2 ? '预估收益' : '本单收益';
  // Both amounts are per piece and are multiplied before rounding: a price of 12.5 with num 2
  // gives 25. Rounding first would let a small error grow with the count.
  const renderFoot = ({ price, predict_fee, num }: MallOrderGoodsLine) => (
    <View style={styles.lineFoot}>
      <Text style={styles.small}>付款金额：¥{roundMoney(money(price).times(num))}</Text>
      <Text style={styles.small}>
        {incomeLabel}:<Text style={styles.gold}>¥{roundMoney(money(predict_fee).times(num))}</Text>
      </Text>
    </View>
  );
  // With isPrivate, neither the order number nor the goods reach the card. Status 5, the one that
  // the list's tab 已失效 asks for, then shows an income of ¥0 whatever the lines carry.
  return (
    <View style={styles.card}>
      <CellHead title={isPrivate ? '团队订单' : <OrderNumber number={order_sn_no} />} status={statusText(status, 'fans')} kind="fans" />
      {isPrivate ? (
        <View style={styles.figures}>
          <Figure value={`¥${status === 5 ? 0 : sumMoney(goods_list.map(line => line.predict_fee)).toFixed()}`} label={incomeLabel} />
          <Figure value={`¥ ${sumMoney(goods_list.map(line => line.price)).toFixed()}`} label="付款金额" />
        </View>
      ) : (
        <OrderGoodsLines lines={goods_list} isGroupBuy={type === ZyOrderType.groupBuy} priced renderFoot={renderFoot} />
      )}
      <Text style={styles.time}>下单时间：{datefmt(created_at)}</Text>
    </View>
  );
});

const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, padding: 24, borderRadius: 16, backgroundColor: colors.elbg },
    sum: { marginTop: 12, fontSize: 12, lineHeight: 18, textAlign: 'right' },
    total: { fontSize: 15, fontWeight: 'bold' },
    income: { color: colors.theme },

    lineFoot: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
    small: { fontSize: 12, lineHeight: 18 },
    gold: { color: colors.brown },
    figures: { paddingVertical: 20, flexDirection: 'row' },
    time: { marginTop: 16, fontSize: 12, color: colors.content },
  }),
);
