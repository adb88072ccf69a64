/*
 * Draws one card with the shop, the goods lines, the costs and the after-sale buttons of an order.
 * The category decides which rows appear and which screens a tap opens, while the sale kind is
 * passed down to the fees, the total and the after-sale choice. hasWholeEntry keeps the two places
 * for after-sale buttons apart: either each line may have one or the whole order may, never both.
 * Points and Fees are observers because they read the name of the credit from appStore while
 * rendering.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PillButton } from '~/component/modals/PromptCard';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { Card } from '~/component/views/Card';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { openCustomerService } from '~/links/openCustomerService';
import { isServiceOrder, OtoCreditMode, OtoGoodsType, OtoOrderCategory, OtoOrderStatus, OtoSourceType } from '~/services/otoOrderCodes';
import type { OtoOrder, OtoOrderGoodsItem } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { money } from '~/utils/money';
import { type AfterSaleEntry, afterSaleEntry, hasWholeEntry, isUsedUp, type SpecialSale } from './afterSaleEntry';
import { PromotionTag } from './PromotionTag';

/**
 * The default title serves the delivery fee; the other costs in this file pass their own.
 */
export const FeeRow = ({ title = '快递费用', des }: { title?: string; des: string }) => (
  <OrderInfoRow title={title} des={des} margin_Top={18} />
);

/** Says how a line's or the whole order's refund stands, or begins one. */
function AfterSaleButton({ entry }: { entry?: AfterSaleEntry }) {
  // afterSaleEntry gives undefined where nothing is to be offered or told, and then no space is
  // taken either.
  if (!entry) return null;
  const { label, screen, params } = entry;
  // Without a screen the entry is a state such as 已退款, so it is plain text that can't be pressed.
  if (!screen) return <Text style={styles.refundState}>{label}</Text>;
  // 'customerService' is a marker and not a route name, so it has to be sorted out before
  // goToRoute.
  const open = () => (screen === 'customerService' ? openCustomerService() : navigationService.goToRoute(screen, params));
  return <PillButton label={label} onPress={open} style={styles.afterSale} textStyle={styles.afterSaleLabel} />;
}

interface PointsProps {
  credit_mode: string;
  credit_num: number;
}

/** Points spent on a line. */
const Points = observer(function Points({ credit_mode, credit_num }: PointsProps) {
  // A line paid without points, or with a count below zero, gets no points text.
  if (credit_num <= 0) return null;
  const { credit_name } = appStore.appConfig;
  return (
    <Text style={styles.small}>
      {credit_mode === OtoCreditMode.cashback ? `使用${credit_name}数` : `${credit_name}抵扣数`}
      <Text style={styles.red}> {credit_num}个</Text>
    </Text>
  );
});

/**
 * In both calls the last argument repeats the key of the params object, so a key that is renamed
 * has to be changed in both places.
 */
function openGoods({ category }: OtoOrder, { goods_id, source_type }: OtoOrderGoodsItem) {
  if (category === OtoOrderCategory.homeService) return navigationService.openScreen('ServiceGoods', { id: goods_id }, 'id');
  // Goods without a source type count as regular ones. Any other type than regular leads to the
  // second screen.
  const isRegular = !source_type || source_type === OtoSourceType.regular;
  const screen = isRegular ? 'ProductDetails' : 'ExplosiveProductsDetails';
  navigationService.openScreen(screen, { productDetailId: goods_id }, 'productDetailId');
}

/**
 * One goods row. The count goes to a different place by category: entry fees have it in the extra
 * content, ordinary goods beside the price, and home services in front of the spec, where 2 and 小时
 * read as 2小时. Bills that are neither show no count.
 */
function Line({ order, line }: { order: OtoOrder; line: OtoOrderGoodsItem }) {
  const { category, credit_mode } = order;
  const isEntry = category === OtoOrderCategory.entryFee;
  const isHome = category === OtoOrderCategory.homeService;
  const isBill = line.goods_type === OtoGoodsType.bill;
  // An entry fee or a bill has no goods screen to open, so its row loses both the press and the
  // button role.
  const opens = !isEntry && !isBill;
  const price = `¥ ${line.goods_amount}`;
  const count = `x${line.goods_num}`;
  return (
    <Touchable accessibilityRole={opens ? 'button' : undefined} disabled={!opens} onPress={() => openGoods(order, line)}>
      <GoodsRow
        logo={line.goods_image}
        title={line.goods_title}
        spec={isHome ? `${line.goods_num}${line.goods_sku_spec}` : line.goods_sku_spec}
        specIsText
        more={
          <>
            {line.is_promotion && <PromotionTag />}
            {!isEntry && <Points credit_mode={credit_mode} credit_num={line.credit_num} />}
            {isEntry && <Text style={styles.count}>{count}</Text>}
          </>
        }
      >
        <View style={styles.numbers}>
          {!isEntry && !isHome && !isBill && <Text style={[styles.number, styles.grey]}>{count}</Text>}
          <Text style={[styles.number, !isEntry && styles.red]}>{price}</Text>
        </View>
      </GoodsRow>
    </Touchable>
  );
}

/**
 * Compares by amount and not by truthiness, since a text such as '0.00' is truthy in JavaScript
 * and would bring up an empty cost row. A negative amount counts as not zero.
 */
const isNotZero = (amount: Parameters<typeof money>[0]) => !money(amount).eq(0);

/**
 * Each row has its own condition. The delivery fee is left out for bills, entry fees and orders
 * that are used up, and reads 0 when the order has none. The shop discount is hidden for either
 * special sale. Credit is shown in one of two ways: as cashback without a sign, or as a deduction
 * with a minus. The commission is called an estimate until the order is paid.
 */
const Fees = observer(function Fees({ order, sale }: OrderGoodsBlockProps) {
  const { category, orderGoods, credit_mode, credit_amount, coupon_amount, commission_pre_amount } = order;
  const isEntry = category === OtoOrderCategory.entryFee;
  // The first line stands for the whole order here. With no lines the result is false, and the
  // order is treated as ordinary goods.
  const isBill = orderGoods[0]?.goods_type === OtoGoodsType.bill;
  const { credit_name } = appStore.appConfig;
  return (
    <>
      {!hasWholeEntry(order) && !isUsedUp(order) && <FeeRow des={`¥ ${order.express_amount ?? 0}`} />}
      {!isEntry && !isBill && !sale && money(coupon_amount).gt(0) && <FeeRow title="店铺优惠" des={`-¥ ${coupon_amount}`} />}
      {isNotZero(credit_amount) &&
        (credit_mode === OtoCreditMode.cashback ? (
          <FeeRow title={`${credit_name}返现(用的越多返现越多)`} des={`¥ ${credit_amount}`} />
        ) : (
          <FeeRow title={`${credit_name}抵扣金额`} des={`-¥ ${credit_amount}`} />
        ))}
      {!isEntry && isNotZero(commission_pre_amount) && (
        <FeeRow title={order.status === OtoOrderStatus.unpaid ? '预估收益' : '本单收益'} des={`¥${commission_pre_amount}`} />
      )}
    </>
  );
});

/**
 * The closing line of the costs: an optional count of pieces, a label and the amount as the order
 * gives it. Nothing is added up from the rows above, so a change to those doesn't change this
 * figure.
 */
function Total({ order, sale }: OrderGoodsBlockProps) {
  const { category, orderGoods, amount } = order;
  const isBill = orderGoods[0]?.goods_type === OtoGoodsType.bill;
  // Lines with 2 and 3 pieces give 共5件. Hot goods are counted like ordinary ones; only the lucky
  // sale drops the count.
  const isCounted = !isBill && sale !== 'lucky' && !isServiceOrder(category);
  // Picks the label alone: bills and home services read 实付, the other categories 合计.
  const isSum = !isBill && category !== OtoOrderCategory.homeService;
  return (
    <Text style={styles.total}>
      {isCounted && `共${orderGoods.reduce((sum, line) => sum + line.goods_num, 0)}件 `}
      {isSum ? '合计：' : '实付：'}
      <Text style={[styles.sum, category === OtoOrderCategory.entryFee && styles.dark]}>¥ {amount}</Text>
    </Text>
  );
}

export interface OrderGoodsBlockProps {
  order: OtoOrder;
  /** Hot goods take no refunds; those of lucky group-buys are for the winners. */
  sale?: SpecialSale;
}

/** An order's shop and goods, what they cost, and the ways into after-sale. */
export function OrderGoodsBlock({ order, sale }: OrderGoodsBlockProps) {
  const { category, shop_id, shop, orderGoods } = order;
  const isEntry = category === OtoOrderCategory.entryFee;
  // Without a shop id the heading stays as plain text: no press, no button role and no arrow.
  const opensShop = Boolean(shop_id);
  // Shops of home services have a screen of their own; all other categories share one.
  const openShop = () =>
    navigationService.openScreen(
      category === OtoOrderCategory.homeService ? 'SeverBussnessDetails' : 'BusinessDetails',
      { shop_id },
      'shop_id',
    );
  // The buttons at the lines pass the line and the sale, the one at the foot passes the order
  // alone, which makes afterSaleEntry go by the order's own fields. For an entry fee it returns
  // undefined, so the button at the foot can only appear for a bill.
  return (
    <Card>
      <Touchable accessibilityRole={opensShop ? 'button' : undefined} disabled={!opensShop} onPress={openShop} containerStyle={styles.shop}>
        <Text numberOfLines={1} style={styles.shopName}>
          {isEntry ? '商户入驻' : shop.name}
        </Text>
        {opensShop && <Image source={Images.left_Arrow} style={styles.arrow} />}
      </Touchable>
      {orderGoods.map(line => (
        <View key={line.id}>
          <Line order={order} line={line} />
          {!hasWholeEntry(order) && <AfterSaleButton entry={afterSaleEntry(order, line, sale)} />}
        </View>
      ))}
      <Fees order={order} sale={sale} />
      <Total order={order} sale={sale} />
      {hasWholeEntry(order) && <AfterSaleButton entry={afterSaleEntry(order)} />}
    </Card>
  );
}

const styles = StyleSheet.create(
  px2dp({
    shop: { marginBottom: 8, flexDirection: 'row', alignItems: 'center' },
    shopName: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
    arrow: { width: 28, height: 28, marginLeft: 6 },
    numbers: { marginLeft: 20, alignItems: 'flex-end', gap: px2dp._px2dp(8) },
    number: { fontSize: 13, lineHeight: 18 },
    grey: { color: colors.content },
    red: { color: colors.theme },
    dark: { color: colors.title },
    small: { marginTop: 10, fontSize: 12, color: colors.content },
    count: { marginTop: 10, fontSize: 12, color: colors.content },
    afterSale: { width: 150, height: 48, marginTop: 4, marginBottom: 12, alignSelf: 'flex-end', borderColor: colors.flasBtn },
    refundState: { marginTop: 4, marginBottom: 12, alignSelf: 'flex-end', fontSize: 12 },
    afterSaleLabel: { fontSize: labelSize(12), color: colors.title },
    total: { marginTop: 24, marginBottom: 8, fontSize: 13, textAlign: 'right' },
    sum: { fontSize: 16, fontWeight: 'bold', color: colors.theme },
  }),
);
