/*
 * Draws one shop's card on the order confirmation: its goods, charges, coupon, points, remark and
 * subtotal. The components keep no state of their own: they read the `OrderDraft` they are given
 * and hand accepted edits back to its methods, which change the request and have it priced again.
 * Quantities, coupon, points switch and remark are read from that request, so an edit shows at
 * once. Amounts such as `express_amount` and `total_amount` come from the server's answer in
 * `shop` and follow when the new price arrives.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { KitSwitch } from '~/component/buttons/KitSwitch';
import { LongPressStepper } from '~/component/buttons/LongPressStepper';
import { GoodsImage } from '~/component/image/GoodsImage';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import type { OtoOrderConfirmLine, OtoOrderConfirmShop } from '~/services/otoOrderApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { money, plainMoney } from '~/utils/money';
import { type CouponChoice, noCoupon } from '../coupon/GoodsCouponStore';
import type { OrderDraft } from './OrderDraft';
import { couponText, creditLine } from './orderTexts';

/**
 * The draft finds the lines of a shop or row by their ids, not by object identity, so a `shop`
 * from an earlier answer still reaches the right lines after a new price has replaced it.
 */
interface ShopProps {
  draft: OrderDraft;
  shop: OtoOrderConfirmShop;
}

/** One shop's part of the order, with all that the buyer can change. */
export const OtoOrderShopGoods = observer(function OtoOrderShopGoods({ draft, shop }: ShopProps) {
  const { isHot, isLuck } = draft.params;
  // Hot and lucky orders get neither the coupon row nor the subtotal. Flags left undefined count
  // as regular.
  const isRegular = !isHot && !isLuck;
  // `numOf` may give a string, and `Number` keeps the sum from joining text: 2 and '3' make 5, not
  // '23'. The count already holds a new quantity while `total_amount` beside it is still the last
  // priced one.
  const count = shop.goods_list.reduce((sum, row) => sum + Number(draft.numOf(row)), 0);
  // Row keys need the sku as well, since the same goods can be ordered in two variants. Each
  // change of the remark goes to the server through `changeRemark`; only the newest answer is
  // taken, and a refusal leaves the written text in place.
  return (
    <Card hasRows>
      <Text style={styles.shop}>{shop.shop_name}</Text>
      {shop.goods_list.map(row => (
        <GoodsRow key={`${row.id}-${row.sku_id}`} draft={draft} row={row} />
      ))}
      {draft.category === 2 && (
        <Row title="物流费用">
          <Text style={styles.value}>{`¥${shop.express_amount}`}</Text>
        </Row>
      )}
      {isRegular && <CouponRow draft={draft} shop={shop} />}
      <PointsRow draft={draft} shop={shop} />
      {!money(shop.commission_amount).eq(0) && (
        <Row title="预估收益" hint="确认订单后预计可分收益金额">
          <Text style={styles.red}>{`¥${shop.commission_amount}`}</Text>
        </Row>
      )}
      <View style={styles.row}>
        <Text style={styles.title}>订单备注</Text>
        <TextInput
          aria-label="订单备注"
          value={draft.remarkOf(shop)}
          onChangeText={text => draft.changeRemark(shop, text)}
          maxLength={50}
          placeholder="选填，请先与商家协商一致"
          placeholderTextColor={colors.content}
          allowFontScaling={false}
          style={styles.field}
        />
      </View>
      {isRegular && (
        <Text style={styles.subtotal}>
          {`共${count}件  小计 `}
          <Text style={styles.subtotalPrice}>{`¥${shop.total_amount}`}</Text>
        </Text>
      )}
    </Card>
  );
});

/**
 * A new quantity can also cost a shop its coupon. With a coupon that holds from 100 and goods at
 * 30, four pieces (120) keep it, while three (90) make the draft drop it before pricing.
 */
const GoodsRow = observer(function GoodsRow({ draft, row }: { draft: OrderDraft; row: OtoOrderConfirmLine }) {
  // Zero, a negative number or an empty string, which `Number` turns into 0, ends at the toast and
  // leaves the request as it was. So a line can't be removed from the order here.
  const changeNum = (num: number | string) => {
    if (Number(num) < 1) Toast.show('商品数量不可小于1');
    else draft.changeNum(row, num);
  };
  // The draft starts with mode 1 and loads the configured one separately; reading it inside an
  // observer rewrites this line when it arrives.
  const credit = creditLine(row.credit, draft.rebate_mode, appStore.appConfig.credit_name);
  // `sku_info` can be an array, and then no variant is shown. A lucky order has a fixed X1 in
  // place of the stepper.
  return (
    <View style={styles.goods}>
      <GoodsImage source={row.image} style={styles.picture} />
      <View style={styles.fill}>
        <Text numberOfLines={2} style={styles.name}>
          {row.title}
        </Text>
        <View style={styles.tags}>
          {!Array.isArray(row.sku_info) && row.sku_info && (
            <Text numberOfLines={1} style={styles.tag}>{`${row.sku_info.spec_text};${row.sku_info.spec_value}`}</Text>
          )}
          {row.is_promotion === 1 && <Text style={[styles.tag, styles.promotion]}>推广商品</Text>}
        </View>
        {credit && (
          <View style={styles.credit}>
            <Text style={styles.hint}>{credit.title}</Text>
            {credit.count && <Text style={styles.creditCount}>{credit.count}</Text>}
          </View>
        )}
        <View style={styles.priceRow}>
          <Text style={styles.price}>{`¥ ${row.sales_price}`}</Text>
          {draft.params.isLuck ? (
            <Text style={styles.value}>X1</Text>
          ) : (
            <LongPressStepper defaultValue={draft.numOf(row)} onChange={changeNum} />
          )}
        </View>
      </View>
    </View>
  );
});

const CouponRow = observer(function CouponRow({ draft, shop }: ShopProps) {
  const choice = draft.couponOf(shop);
  const text = couponText(choice);
  // A coupon is set on all lines of the shop, so a single promoted row rules it out for the whole
  // shop.
  const choose = () => {
    if (shop.goods_list.some(row => row.is_promotion === 1)) {
      // Only a cart order can be split by the buyer, hence the other text. A missing `is_cart`
      // counts as a goods detail, as it does when the order is sent.
      const isFromCart = draft.params.is_cart === 1;
      Toast.show(isFromCart ? '当前订单中包含推广商品，如需使用优惠券可分开下单哦！' : '当前商品为推广商品暂不可使用优惠券');
      return;
    }
    // The list gets the sum before deductions, at the quantities now set: two at 30 and one at 40
    // give 100.
    navigationService.goToRoute('CouponList', {
      shop_id: shop.shop_id,
      sales_price: plainMoney(draft.goodsPrice(shop)),
      // Called without a coupon, this passes on `noCoupon`, the same value that `couponOf` gives
      // when nothing is chosen.
      selectCoupon: (coupon: CouponChoice = noCoupon) => draft.changeCoupon(shop, coupon),
      selectCoupons: choice,
    });
  };
  return (
    <Touchable accessibilityRole="button" onPress={choose}>
      <Row title="店铺优惠" hint={text}>
        <Text style={styles.value}>{text}</Text>
        <Image source={Images.ziying_next} style={styles.arrow} />
      </Row>
    </Touchable>
  );
});

const PointsRow = observer(function PointsRow({ draft, shop }: ShopProps) {
  const paysBack = draft.rebate_mode === 2;
  const title = `${appStore.appConfig.credit_name}${paysBack ? '返现' : '抵扣金额'}`;
  // Needs both points and a line that asks to use them. With a balance known to be 0 the switch is
  // off and disabled, even if the request still says 1.
  const isOn = draft.usesPoints(shop);
  // The switch turns at once, but the amount beside it belongs to the last answer until the new
  // price is in.
  return (
    <Row title={title} hint={paysBack ? '用的越多，返现越多' : undefined}>
      {isOn && <Text style={[styles.red, styles.saved]}>{`¥${shop.credit_amount}`}</Text>}
      <KitSwitch label={title} value={isOn} disabled={!draft.hasPoints} onChange={value => draft.changeSwitch(shop, value)} />
    </Row>
  );
});

/**
 * The hint's text is laid out even when there is no hint: it takes the free width and so keeps the
 * children at the right edge.
 */
const Row = ({ title, hint, children }: { title: string; hint?: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title}</Text>
    <Text numberOfLines={1} style={[styles.hint, styles.beside]}>
      {hint}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    fill: { flex: 1 },
    shop: { marginVertical: 16, fontSize: 15, fontWeight: 'bold' },
    goods: { paddingVertical: 16, flexDirection: 'row' },
    picture: { width: 180, height: 180, marginRight: 20, borderRadius: 12 },
    name: { fontSize: 14, lineHeight: 20 },
    tags: { flexDirection: 'row', flexWrap: 'wrap' },
    tag: {
      maxWidth: '100%',
      marginTop: 10,
      marginRight: 12,
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderRadius: 6,
      overflow: 'hidden',
      fontSize: 11,
      color: colors.content,
      backgroundColor: colors.minebg,
    },
    promotion: { color: colors.theme, backgroundColor: '#FDEEEB' },
    credit: { marginTop: 12, flexDirection: 'row', justifyContent: 'space-between' },
    creditCount: { fontSize: 12, color: colors.theme },
    priceRow: { marginTop: 12, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
    price: { fontSize: 16, fontWeight: 'bold', color: colors.theme },
    row: { minHeight: px2dp._px2dp(88), flexDirection: 'row', alignItems: 'center' },
    title: { fontSize: 14 },
    hint: { fontSize: 12, color: colors.content },
    beside: { flex: 1, marginHorizontal: 16 },
    value: { fontSize: 13 },
    red: { fontSize: 14, color: colors.theme },
    saved: { marginRight: 16 },
    arrow: { width: 24, height: 24, marginLeft: 8 },
    field: { flex: 1, minWidth: 0, height: 72, marginLeft: 24, padding: 0, fontSize: 13, textAlign: 'right', color: colors.font },
    subtotal: { marginVertical: 16, fontSize: 13, textAlign: 'right' },
    subtotalPrice: { fontSize: 16, fontWeight: 'bold', color: colors.theme },
  }),
);
