/*
 * Lists an order's goods with their prices, then the fees, the total and how refund requests
 * stand. ShopOrderGoodsBlock walks the lines and hands them to Line, which adds Points and
 * RefundState where they apply; Fees and the total follow from the order itself. Amounts are shown
 * as the order gives them and nothing is added up here. Refund states appear in two places: beside
 * a line for delivered goods, and once below the total for orders used in the shop.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '~/component/modals/PromptCard';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { Card } from '~/component/views/Card';
import { appStore } from '~/core/appStore';
import { OtoCreditMode, OtoGoodsType, OtoInvalidType, OtoOrderCategory, OtoSourceType } from '~/services/otoOrderCodes';
import { isShopRouteHidden } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { type Amount, money } from '~/utils/money';
import { openOrderScreen } from '../openOrderScreen';
import { shopRefundText, totalTexts } from '../orderTexts';
import type { ShopOrder, ShopOrderGoodsLine } from '../shopOrderTypes';
import { refundRecordOf } from './refundRecord';

/** How a request stands; it leads there for those who may decide it. */
const RefundState = observer(function RefundState({ status, id }: { status: string; id?: number }) {
  // The text is the same for everyone; what differs is whether it can be pressed.
  const text = shopRefundText(status);
  // Without an id there is no request to open, and with the after-sale route hidden the user may
  // not go there. Both get plain text in place of a button.
  if (id === undefined || isShopRouteHidden('afterSaleManage')) return <Text style={styles.state}>{text}</Text>;
  return (
    <PillButton
      label={text}
      onPress={() => openOrderScreen('ShopSaleDetailPage', { id })}
      style={[styles.refund, (status === '0' || status === '3') && styles.isOpen]}
      textStyle={styles.refundText}
    />
  );
});

/**
 * An observer because the name of the points comes from appStore, and the label has to follow when
 * the configuration changes.
 */
const Points = observer(function Points({ line, credit_mode }: { line: ShopOrderGoodsLine; credit_mode: string }) {
  const { credit_name } = appStore.appConfig;
  const { credit_num, credit_amount } = line;
  // Either a count or an amount above 0 is enough. A count that is no number becomes NaN, which is
  // not above 0, so it doesn't bring up the row by itself.
  if (!(Number(credit_num) > 0 || money(credit_amount).gt(0))) return null;
  // Cashback tells how many points were used; otherwise the points lower the price, and the amount
  // is shown with a minus. For 5 points worth 2.00 the second form reads 抵扣5个 and -¥2.00, the
  // first just 5个.
  const [what, count] =
    credit_mode === OtoCreditMode.cashback
      ? [`使用${credit_name}数`, `${credit_num}个`]
      : [`${credit_name}抵扣${credit_num}个`, `-¥${credit_amount}`];
  return (
    <View style={styles.points}>
      <Text style={styles.small}>{what}</Text>
      <Text style={styles.small}>{count}</Text>
    </View>
  );
});

function Line({ order, line, isRefunded }: { order: ShopOrder; line: ShopOrderGoodsLine; isRefunded: boolean }) {
  const { goods_image, goods_title, goods_sku_spec, goods_num, goods_amount, goods_type, is_service, refund_status } = line;
  // Home services have their amount joined to the unit, so 2 and 小时 read 2小时. The separate x2 and
  // the points are then left out.
  const isHome = order.category === OtoOrderCategory.homeService;
  return (
    <>
      <GoodsRow
        logo={goods_image}
        title={goods_title}
        spec={isHome ? `${goods_num}${goods_sku_spec}` : goods_sku_spec}
        specIsText
        specIsWhole
        more={!isHome && <Points line={line} credit_mode={order.credit_mode} />}
      >
        <View style={styles.numbers}>
          {!isHome && <Text style={styles.count}>{`x${goods_num}`}</Text>}
          <Text style={styles.price}>{`¥ ${goods_amount}`}</Text>
        </View>
      </GoodsRow>
      {is_service === '1' && goods_type === OtoGoodsType.delivered && (
        <RefundState status={refund_status} id={refundRecordOf(line, order.orderRefund)?.id} />
      )}
      {isRefunded && <Text style={styles.state}>已退款</Text>}
    </>
  );
}

const Fees = observer(function Fees({ order }: { order: ShopOrder }) {
  const { express_amount, coupon_amount, credit_amount, credit_mode } = order;
  const { credit_name } = appStore.appConfig;
  // The same credit_amount is money back under cashback and money off otherwise, so label and sign
  // have to change together.
  const isCashback = credit_mode === OtoCreditMode.cashback;
  const fees: [amount: Amount, label: string, sign: string][] = [
    [express_amount, '物流费用', '￥'],
    [coupon_amount, '店铺优惠', '-￥'],
    [credit_amount, `${credit_name}${isCashback ? '返现' : '抵扣'}`, isCashback ? '￥' : '-￥'],
  ];
  // Fees that are not above 0 leave no row: the comparison gives false, which React draws as
  // nothing. The label serves as key, so two fees must not share one.
  return fees.map(([amount, label, sign]) => money(amount).gt(0) && <OrderInfoRow key={label} title={label} des={`${sign}${amount}`} />);
});

interface ShopOrderGoodsBlockProps {
  order: ShopOrder;
  /** Says so beside each goods once the order was paid back. */
  tellsRefund?: boolean;
}

/** What was ordered, what it costs, and how requests for refunds stand. */
export function ShopOrderGoodsBlock({ order, tellsRefund = false }: ShopOrderGoodsBlockProps) {
  const { orderGoods, orderRefund, category, source_type, is_service, amount, goods_num } = order;
  // An order without lines gets no card at all, not even its total.
  if (orderGoods.length === 0) return null;
  // Lucky group-buys and home services hand totalTexts a count of 0 in place of their goods_num.
  const isCounted = source_type !== OtoSourceType.lucky && category !== OtoOrderCategory.homeService;
  const total = totalTexts({ amount, count: isCounted ? goods_num : 0 });
  // A request in the shop stands for the whole order, so the first one is taken and shown once.
  // For delivered goods, Line looks up the request of its own line instead.
  const [request] = orderRefund;
  return (
    <Card title="商品信息">
      {orderGoods.map((line, index) => (
        <Line
          // biome-ignore lint/suspicious/noArrayIndexKey: lines keep their places
          key={index}
          order={order}
          line={line}
          isRefunded={tellsRefund && order.invalid_type === OtoInvalidType.refunded}
        />
      ))}
      <Fees order={order} />
      <View style={styles.divider} />
      <Text style={styles.total}>
        {total.label}
        <Text style={styles.sum}>{total.price}</Text>
      </Text>
      {is_service === '1' && category === OtoOrderCategory.inStore && request && <RefundState status={request.status} id={request.id} />}
    </Card>
  );
}

/**
 * The two lengths wrapped in _px2dp are converted by hand, gap and minWidth, while the others are
 * left to the px2dp call around the sheet.
 */
const styles = StyleSheet.create(
  px2dp({
    numbers: { marginLeft: 20, alignItems: 'flex-end', gap: px2dp._px2dp(8) },
    count: { fontSize: 13, lineHeight: 18, color: colors.content },
    price: { fontSize: 13, lineHeight: 18 },
    points: { marginTop: 10, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
    small: { fontSize: 12, color: colors.content },
    state: { marginTop: 12, alignSelf: 'flex-end', fontSize: 12, color: colors.theme },
    refund: { minWidth: px2dp._px2dp(138), height: 48, marginTop: 12, alignSelf: 'flex-end', borderColor: colors.flasBtn },
    isOpen: { borderColor: colors.theme },
    refundText: { fontSize: labelSize(12), color: colors.theme },
    divider: { height: StyleSheet.hairlineWidth, marginTop: 24, backgroundColor: colors.divider },
    total: { marginTop: 24, fontSize: 13, textAlign: 'right' },
    sum: { fontSize: 16, fontWeight: 'bold', color: colors.theme },
  }),
);
