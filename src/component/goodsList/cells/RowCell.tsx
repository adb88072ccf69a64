/*
 * Lays out goods that take a whole row each, with a poster on the left and a column of texts on
 * the right. `RowCell` is the shared frame. `GoodsItemHorizontal` looks up its column by business
 * type, and the guide and mall columns then branch once more for flash sales. The best-seller and
 * group-buy rows skip that lookup and fill the frame themselves. In the group-buy row the poster
 * also reports back, and its status decides whether the count of buyers is shown.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodItemType } from '~/config/goodsLayouts';
import { appStore } from '~/core/appStore';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { numfmt } from '~/utils/format';
import { cellLayouts } from '../cellLayouts';
import { distanceText, shownCommission } from '../commission';
import { CommissionPill } from '../parts/Commission';
import { CouponBadge, CouponPriceLabel, GoodBuyCount, GoodDiscountBtn, GoodLabel, GoodVolume } from '../parts/Labels';
import { GoodBPPoster, GoodPoster, GoodPTPoster } from '../parts/Poster';
import { GoodPrice, OtoGoodprece, ZyGoodPrece } from '../parts/Prices';
import { GoodTitle, GoodTitleAuto } from '../parts/Titles';
import { groupPoster, hotPoster, Line, MemberDiscount, SecondLine, useGroupCount } from './cellLines';
import type { CellProps } from './cellProps';

/** A picture with a column of texts, one to a row of the list. */
const RowCell = ({ poster, hasDivider = true, children }: { poster: ReactNode; hasDivider?: boolean; children: ReactNode }) => (
  <View style={[styles.row, hasDivider && styles.divider]}>
    {poster}
    <View style={styles.column}>{children}</View>
  </View>
);

/**
 * The audit flag is read from the store during render, so the observer wrapper lets a row already
 * on screen redraw when it changes. Reading the flag outside the render would lose that.
 */
export const GoodsItemHorizontal = observer(function GoodsItemHorizontal({ data, type, businessType }: CellProps) {
  // `||` also skips an empty `img`, not just a missing one. The audit flag goes into
  // `shownCommission`, whose result is the sharing commission; the self-buy commission is handed
  // on as it came, untouched by the flag.
  const poster = (
    <GoodPoster
      pict_url={data.img || data.pict_url}
      type={type}
      businessType={businessType}
      share_commission={shownCommission(data, type, appStore.appConfig.is_audit_version)}
      self_buy_commission={data.self_buy_commission}
    />
  );
  // A business type without an entry, such as 9, gives undefined here, and the row then shows its
  // poster beside an empty column. The capital letter matters: JSX takes a lower-case name for a
  // built-in element. The table holds fixed functions, so React sees the same component on each
  // render and keeps its state.
  const Texts = columns[businessType];
  return <RowCell poster={poster}>{Texts && <Texts data={data} type={type} />}</RowCell>;
});

/**
 * The columns don't get the business type, since it was used up in choosing them. All three share
 * this shape, which makes them interchangeable in the table.
 */
type TextsProps = Pick<CellProps, 'data' | 'type'>;

/**
 * The flash-sale branch prefers the sale's own fields and falls back with `||`, so a number 0
 * counts as missing: a `finalPrice` of 9.9 wins over a `coupon_after_price` of 118, but 0 would
 * show 118. The automatic top margin on the lower lines takes up the free height and pushes them
 * to the bottom of the column.
 */
const GuideTexts = ({ data, type }: TextsProps) => (
  <>
    <Heading data={data} type={type} needIcon />
    {type === GoodItemType.FlashSale ? (
      <Line style={styles.bottom}>
        <View style={styles.stacked}>
          <CouponBadge discount={data.couponMoney || data.coupon_amount} />
          <View style={styles.together}>
            <GoodPrice price={data.finalPrice || data.coupon_after_price} />
            <GoodPrice.Origin price={data.origPrice || data.zk_final_price} />
          </View>
        </View>
        <GoodLabel.Flash config={data} />
      </Line>
    ) : (
      <>
        <Line style={styles.low}>
          <GoodPrice.Origin price={data.zk_final_price} />
          <GoodVolume buyers_amount={data.buyers_amount} />
        </Line>
        <Line>
          <CouponPriceLabel />
          <GoodPrice price={data.coupon_after_price} style={styles.wide} />
          <CouponBadge discount={data.coupon_amount} />
        </Line>
      </>
    )}
  </>
);

/**
 * Follows the guide column line by line, but with the mall's price components, no coupon badge and
 * no icon in the title. A member discount stands where the guide column has its coupon.
 */
function MallTexts({ data, type }: TextsProps) {
  // The number is used for the range check alone, and the label gets the raw value. "9.5" passes
  // and shows 9.5折. 12 is out of range, an empty string becomes 0, and a missing value becomes
  // NaN, which fails both comparisons, so none of these shows a discount.
  const discount = Number(data.level_discount);
  return (
    <>
      <Heading data={data} type={type} />
      {type === GoodItemType.FlashSale ? (
        <Line style={styles.bottom}>
          <View style={styles.together}>
            <ZyGoodPrece price={data.finalPrice || data.coupon_after_price} />
            <ZyGoodPrece.Origin price={data.origPrice || data.zk_final_price} />
          </View>
          <GoodLabel.Flash config={data} />
        </Line>
      ) : (
        <>
          <Line style={styles.low}>
            <ZyGoodPrece.Origin price={data.zk_final_price} />
            <GoodVolume buyers_amount={data.buyers_amount} />
          </Line>
          <Line>
            <ZyGoodPrece.Discount price={data.coupon_after_price} />
            {discount > 0 && discount < 10 && <MemberDiscount discount={data.level_discount} />}
          </Line>
        </>
      )}
    </>
  );
}

/**
 * Top of the guide and mall columns. A flash sale shows its sales here because its lower branch
 * has no volume line. `boughtNum` of 0 falls back to `buyers_amount`, so 0 and 12 show 12.
 */
const Heading = ({ data, type, needIcon = false }: TextsProps & { needIcon?: boolean }) => (
  <>
    <GoodTitle title={data.shortTitle || data.title} itemType={data.item_type} needIcon={needIcon} numberOfLines={1} />
    <SecondLine data={data} type={type} />
    {type === GoodItemType.FlashSale && <GoodVolume.Flash buyers_amount={data.boughtNum || data.buyers_amount} />}
  </>
);

/**
 * Has no flash-sale branch: the type matters here just for the second line. The street joins the
 * shop name there, and the tip shares a line with the distance, where 1234 reads 1.23km.
 */
const LocalTexts = ({ data, type }: TextsProps) => (
  <>
    <GoodTitle title={data.shortTitle || data.title} needIcon={false} numberOfLines={1} />
    <SecondLine data={data} type={type} hasStreet />
    <Line>
      <GoodBuyCount text={data.tip} />
      <GoodBuyCount text={distanceText(data.distance)} />
    </Line>
    <OtoGoodprece price={data.coupon_after_price} />
    <OtoGoodprece.Origin price={data.zk_final_price} />
  </>
);

/**
 * The table is built while the module loads, so the arrow functions in it must be defined above
 * this line. `Partial` makes a lookup possibly undefined, which obliges callers to check. A new
 * column has to accept the same props as `GuideTexts`.
 */
const columns: Partial<Record<number, typeof GuideTexts>> = { 1: GuideTexts, 2: LocalTexts, 3: MallTexts };

/** A best seller of local life over the whole width. */
export const HotRowCell = ({ data, type }: CellProps) => (
  <RowCell poster={<GoodBPPoster {...hotPoster(data)} style={styles.timedPoster} />}>
    <GoodTitleAuto title={data.title} needIcon={false} numberOfLines={1} />
    <SecondLine data={data} type={type} hasStreet />
    <Line>
      <CommissionPill goods={data} kind={cellLayouts[type]?.commission} />
      <GoodBuyCount text={distanceText(data.distance)} />
    </Line>
    <GoodBuyCount text={data.status_name} />
    <Line>
      <OtoGoodprece price={data.coupon_after_price} />
      <GoodDiscountBtn text={`${data.discount ?? 0}折`} />
    </Line>
    <OtoGoodprece.Origin price={data.zk_final_price} />
  </RowCell>
);

/**
 * A group-buy row, drawn without the divider that `RowCell` adds by default.
 */
export function GoodsItemPinHor({ data, type }: CellProps) {
  // The hook and the poster form a loop: the poster calls back with a status code, the hook stores
  // it, and the row renders again with or without `count`. Dropping the callback would freeze the
  // count in its first state.
  const { count, groupBuyStatusCallBack } = useGroupCount(data);
  const poster = <GoodPTPoster {...groupPoster(data)} groupBuyStatusCallBack={groupBuyStatusCallBack} style={styles.timedPoster} />;
  // `count` is null while the group-buy runs, which leaves the price alone on its line. The
  // original price goes through `numfmt`, which shortens large amounts: 12345 reads 1.2w. A type
  // without a layout passes an undefined kind to the pill instead of throwing.
  return (
    <RowCell poster={poster} hasDivider={false}>
      <GoodTitleAuto title={data.title} needIcon={false} numberOfLines={1} />
      <SecondLine data={data} type={type} />
      <Line style={styles.low}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.struck}>
          原价: ¥{numfmt(data.zk_final_price)}
        </Text>
        <CommissionPill goods={data} kind={cellLayouts[type]?.commission} />
      </Line>
      <Line>
        <GoodPrice price={data.coupon_after_price} />
        {count}
      </Line>
    </RowCell>
  );
}

/**
 * `together` may shrink and wrap, so an original price that doesn't fit beside the current one
 * drops below it and leaves the label its room. `struck` shrinks for the same reason, in favour of
 * the commission pill. The column takes the width that the poster leaves.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { flexDirection: 'row', padding: 20, backgroundColor: colors.elbg },
    divider: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
    column: { flex: 1, justifyContent: 'space-between', rowGap: dp(2) },
    together: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: dp(4) },
    low: { marginTop: 'auto' },
    bottom: { marginTop: 'auto', alignItems: 'flex-end' },
    stacked: { flexShrink: 1, rowGap: dp(4) },
    wide: { flex: 1 },
    timedPoster: { width: 220, height: 220, marginRight: 20, borderRadius: 10 },
    struck: { flexShrink: 1, fontSize: 11, color: colors.content, textDecorationLine: 'line-through' },
  }),
);
