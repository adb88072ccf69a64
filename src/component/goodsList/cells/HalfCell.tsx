/*
 * Draws goods as cards with the picture on top: the general card for three kinds of business, the
 * best seller, the group-buy and the small gradient card of the mall. The first three fill a
 * common frame with a poster, texts and sometimes a footer. The general card picks its price lines
 * from a table by business, and the layout key decides its size and which lines appear. Widths are
 * design units that the style sheet converts; room for a price is converted by hand, because it is
 * passed as a number.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GoodItemType as T } from '~/config/goodsLayouts';
import { appStore } from '~/core/appStore';
import { commissionName } from '~/core/commissionName';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { cellLayouts } from '../cellLayouts';
import { hasRoomForOriginalPrice, pillCommission, shownCommission } from '../commission';
import type { GoodsItem } from '../goodsItem';
import { CommissionPill, GoodBPBtn } from '../parts/Commission';
import { CouponBadge, CouponPriceLabel, GoodBuyCount, GoodDiscountBtn, GoodVolume } from '../parts/Labels';
import { GoodBPPoster, GoodPoster, GoodPTPoster } from '../parts/Poster';
import { GoodPrice, OtoGoodprece, ZyGoodPrece } from '../parts/Prices';
import { GoodTitle, ShopTitle } from '../parts/Titles';
import { groupPoster, hotPoster, Line, lineGap, MemberDiscount, useGroupCount } from './cellLines';
import type { CellProps } from './cellProps';

/**
 * The frame owns the card's width, padding and background; cells supply only the content.
 */
interface FrameProps {
  poster: ReactNode;
  /** Across the card, under the padded texts. */
  footer?: ReactNode;
  /**
   * Applied after the card's own style, so it can narrow the card or drop its margin.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A card with the picture on top, two to a row of the list. */
const HalfCell = ({ poster, footer, style, children }: FrameProps) => (
  <View style={[styles.card, style]}>
    {poster}
    <View style={styles.texts}>{children}</View>
    {footer}
  </View>
);

/**
 * In these layouts the general card shows a title icon and leaves out the shop title.
 */
const isHotLayout = (type: string) => type === T.Hot || type === T.HotZg;

/**
 * Serves all businesses, so a change here must be checked against each of them and against both
 * sizes. It has to be an observer because it reads the app configuration from the store while
 * drawing.
 */
export const GoodsItemVertical = observer(function GoodsItemVertical({ data, type, businessType }: CellProps) {
  const isSmall = type === T.DefaultV;
  // Number makes 1 and its text form match alike; a missing field becomes NaN and does not match.
  const isHotGoods = Number(data.source_type) === 1;
  const isLocal = businessType === 2;
  // The best-seller poster needs both local business and a best-selling record. The same record in
  // another business gets the ordinary picture with its commission.
  const poster =
    isLocal && isHotGoods ? (
      <GoodBPPoster
        {...hotPoster(data)}
        isV={!isSmall}
        width={isSmall ? smallWidth : halfWidth}
        style={isSmall ? styles.smallSquare : styles.square}
      />
    ) : (
      <GoodPoster
        isV
        pict_url={data.pict_url}
        type={type}
        businessType={businessType}
        share_commission={shownCommission(data, type, appStore.appConfig.is_audit_version)}
        self_buy_commission={data.self_buy_commission}
        style={isSmall ? styles.smallPicture : styles.square}
      />
    );
  // A business without an entry gives undefined, and the card is then drawn without price lines.
  const Prices = prices[businessType];
  // Conditions that yield false draw nothing, but an empty shop name must not reach the view as a
  // bare string, which React Native rejects. Hence the shop lines end in null. A small card leaves
  // out the line with the original price and the sales count.
  return (
    <HalfCell
      poster={poster}
      footer={businessType === 1 && isHotLayout(type) && <CouponBadge.Hot discount={data.coupon_amount} />}
      style={isSmall && [styles.small, isLocal && styles.flush]}
    >
      <GoodTitle title={data.title} itemType={data.item_type} needIcon={isHotLayout(type)} numberOfLines={type === T.Newer ? 2 : 1} />
      {data.shop_name && !isHotGoods ? <ShopTitle title={data.shop_name} /> : null}
      {data.shop_title && !isHotLayout(type) && !isSmall ? <ShopTitle title={data.shop_title} /> : null}
      {!isSmall && (
        <Line>
          <GoodPrice.Origin price={data.zk_final_price} />
          {isHotGoods && businessType !== 3 ? (
            <GoodBuyCount text={data.status_name} />
          ) : (
            <GoodVolume tip={data.tip} buyers_amount={data.buyers_amount} type={type} />
          )}
        </Line>
      )}
      {Prices && <Prices data={data} type={type} />}
    </HalfCell>
  );
});

type PricesProps = Pick<CellProps, 'data' | 'type'>;

/**
 * The price gets what the label and the badge leave of the line.
 */
function GuidePrices({ data, type }: PricesProps) {
  const isNew = type === T.Newer;
  const hasBadge = type === T.SearchV || type === T.SearchVZg;
  // The 32 are the padding of 16 on both sides of the texts.
  const width = (type === T.DefaultV ? smallWidth : halfWidth) - 32;
  // The label takes 80 units and the badge 96. For SearchV that leaves 345 - 32 - 80 - 96 = 137
  // units, for DefaultV 240 - 32 - 80 = 128. The gaps come off after the conversion, as they are
  // already in device units.
  const room = px2dp._px2dp(width - (isNew ? 0 : 80) - (hasBadge ? 96 : 0)) - 2 * lineGap;
  return (
    <Line>
      {!isNew && <CouponPriceLabel />}
      <GoodPrice price={data.coupon_after_price} room={room} style={styles.wide} />
      {hasBadge && <CouponBadge discount={data.coupon_amount} />}
    </Line>
  );
}

/**
 * The small card puts its original price and shop name here; the full card needs only the price,
 * since its other lines come from GoodsItemVertical.
 */
const LocalPrices = ({ data, type }: PricesProps) =>
  type === T.DefaultV ? (
    <>
      <OtoGoodprece.Origin price={data.zk_final_price} />
      <Line>
        <OtoGoodprece price={data.coupon_after_price} room={roomBesideDiscount} />
        <Discount data={data} />
      </Line>
      <ShopTitle title={data.shop_name} />
    </>
  ) : (
    <OtoGoodprece price={data.coupon_after_price} />
  );

/**
 * A record without a discount shows 0 before the sign.
 */
const Discount = ({ data }: { data: GoodsItem }) => <GoodDiscountBtn text={`${data.discount ?? 0}折`} />;

function MallPrices({ data, type }: PricesProps) {
  // Missing or unreadable values become 0. Neither 0 nor 10 gets a badge, while 9.5 does. Only a
  // small card limits the room of its price.
  const discount = Number(data.level_discount) || 0;
  return (
    <Line>
      <ZyGoodPrece price={data.coupon_after_price} type={type} room={type === T.DefaultV ? roomBesideDiscount : undefined} />
      {discount !== 0 && discount !== 10 && <MemberDiscount discount={data.level_discount} />}
    </Line>
  );
}

/**
 * Has to stand below the constants it lists, which do not exist before their own lines have run.
 * The cards above may use it because they read it only when drawn.
 */
const prices: Partial<Record<number, typeof GuidePrices>> = { 1: GuidePrices, 2: LocalPrices, 3: MallPrices };

/** A best seller of local life as a card. */
export function HotHalfCell({ data, type }: CellProps) {
  // Without a kind, the amount falls back to the share commission and the button to its matching
  // look, so the two agree.
  const kind = cellLayouts[type]?.commission;
  return (
    <HalfCell
      poster={<GoodBPPoster {...hotPoster(data)} isV width={halfWidth} style={styles.square} />}
      footer={<GoodBPBtn text={pillCommission(data, kind ?? 'share')} type={kind === 'self' ? 'zgs' : 'fxz'} style={styles.button} />}
    >
      <GoodTitle title={data.title} needIcon={false} numberOfLines={1} />
      <ShopTitle title={data.shop_name} />
      <Line>
        <OtoGoodprece.Origin price={data.zk_final_price} />
        <GoodBuyCount text={data.status_name} />
      </Line>
      <Line>
        <OtoGoodprece price={data.coupon_after_price} />
        <Discount data={data} />
      </Line>
    </HalfCell>
  );
}

export const GoodsItemPinVer = observer(function GoodsItemPinVer({ data, type }: CellProps) {
  // The poster's callback and the count in the price line come from one call of the hook, so they
  // belong to the same goods.
  const { count, groupBuyStatusCallBack } = useGroupCount(data);
  const poster = (
    <GoodPTPoster {...groupPoster(data)} groupBuyStatusCallBack={groupBuyStatusCallBack} isV width={halfWidth} style={styles.square} />
  );
  // The original price is left out when it would not fit beside the commission. Both lines may
  // also wrap, so a long price moves down instead of being squeezed.
  return (
    <HalfCell poster={poster}>
      <GoodTitle title={data.title} needIcon={false} numberOfLines={1} />
      <ShopTitle title={data.shop_name} />
      <Line style={styles.wrapping}>
        {hasRoomForOriginalPrice(data, commissionName('share')) && <GoodPrice.Origin price={data.zk_final_price} />}
        <CommissionPill goods={data} kind={cellLayouts[type]?.commission} />
      </Line>
      <Line style={styles.wrapping}>
        <GoodPrice price={data.coupon_after_price} />
        {count}
      </Line>
    </HalfCell>
  );
});

/** The small group-buy card of the mall. */
export const GoodsItemZyDefaultV = observer(function GoodsItemZyDefaultV({ data, type, businessType, style }: CellProps) {
  // The gradient is the card itself, so the shared frame is not used. The caller's style comes
  // last and can override the card's margin or width.
  return (
    <LinearGradient colors={['#FFB37A', '#F26A3D']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[styles.groupCard, style]}>
      <GoodPoster
        isV
        isNeedShow={false}
        pict_url={data.pict_url}
        type={type}
        businessType={businessType}
        share_commission={shownCommission(data, type, appStore.appConfig.is_audit_version)}
        style={styles.groupPicture}
      />
      <View style={styles.texts}>
        <GoodTitle title={data.title} needIcon={false} numberOfLines={1} style={styles.white} />
        <ShopTitle title={data.shop_name} style={styles.white} />
        <GoodPrice.Origin price={data.zk_final_price} style={styles.white} />
        <ZyGoodPrece price={data.coupon_after_price} style={styles.white} />
      </View>
    </LinearGradient>
  );
});

/**
 * Used for styles and for the room of prices alike, so a changed width carries through to both.
 */
const halfWidth = 345;
/**
 * Padding leaves 208 of the 240 units. They are converted first, and then 40 device units are kept
 * for the discount.
 */
const smallWidth = 240;
/** For the price in a small card. */
const roomBesideDiscount = px2dp._px2dp(smallWidth - 32) - 40;

/**
 * The texts take up spare height, which keeps a footer at the card's lower edge.
 */
const styles = StyleSheet.create(
  px2dp({
    card: { width: halfWidth, flexGrow: 1, marginBottom: 20, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.elbg },
    texts: { flexGrow: 1, padding: 16, paddingTop: 10, rowGap: dp(3) },
    square: { width: halfWidth, height: halfWidth },
    small: { width: smallWidth },
    smallSquare: { width: smallWidth, height: smallWidth },
    smallPicture: { width: smallWidth, height: 224, borderRadius: 8 },
    flush: { marginBottom: 0 },
    wide: { flex: 1 },
    wrapping: { flexWrap: 'wrap' },
    button: { marginHorizontal: 16, marginBottom: 16 },
    groupCard: { width: 224, marginTop: 20, borderRadius: 8, overflow: 'hidden' },
    groupPicture: { width: 224, height: 224, borderRadius: 8 },
    white: { color: '#fff' },
  }),
);
