/*
 * Draws one shop of a list: logo, name, rating, average spend, category, street and distance,
 * followed by its offers. The texts of the bill and the offers are worked out by the helpers in
 * `shopOffers`, and this code only decides what to show and how. Each offer line goes through
 * `Tagged`, which puts a small square with one character before it. Coupons are the one part with
 * state of their own, as they can be folded and opened.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PlainImage } from '~/component/image/PlainImage';
import { appStore } from '~/core/appStore';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { OtoShopListItem } from '~/services/otoSearchApi';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { RateVlue } from '~/utils/format';
import { Stars } from './Stars';
import { billText, distanceText, type ShopOffer, shopOffers } from './shopOffers';

/** A local-life shop with its offers; a tap opens the shop. */
export const OtoShopCard = observer(function OtoShopCard({ data }: { data: OtoShopListItem }) {
  // Both store values are read while rendering, so that MobX can redraw the card when an
  // observable one changes.
  const bill = billText(data, appStore.rebate_mode, appStore.appConfig.credit_name);
  // Each offer's `tag` is also its React key, so one shop must not have two offers with the same
  // tag.
  const offers = shopOffers(data);
  const { average_spend, coupon_list } = data;
  // The "no activity" label needs all three to be empty; a single coupon is enough to hide it.
  // `coupon_list` must be an array even without coupons, as its length is read unchecked.
  const isQuiet = !bill && coupon_list.length === 0 && offers.length === 0;
  // Stars need a score above 0 and more than 4 comments: a shop with 4 comments shows '暂无星级', one
  // with 5 shows its stars. The average spend goes through `Number`, so an empty, null or missing
  // value hides the price instead of printing it.
  return (
    <Touchable
      accessibilityRole="button"
      containerStyle={styles.card}
      onPress={() => navigationService.goToRoute('BusinessDetails', { shop_id: data.id })}
    >
      <PlainImage source={data.logo} style={styles.logo} />
      <View style={styles.content}>
        <Text numberOfLines={1} style={styles.name}>
          {data.name}
        </Text>
        <View style={styles.line}>
          {Number(data.comment_score) > 0 && Number(data.comment_count) > 4 ? (
            <Stars rating={RateVlue(data.comment_score)} />
          ) : (
            <Text style={styles.small}>暂无星级</Text>
          )}
          {Number(average_spend) > 0 && <Text style={[styles.small, styles.spend]}>¥{GetPrices(average_spend)}/人</Text>}
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.small, styles.fill]}>
            {[data.category_name, data.street_name].filter(Boolean).join('\u00a0\u00a0')}
          </Text>
          <Text style={styles.small}>{distanceText(data.distance)}</Text>
        </View>
        {isQuiet && (
          <View style={styles.quiet}>
            <Text style={styles.quietText}>暂无活动</Text>
          </View>
        )}
        {bill && (
          <Tagged tag="买">
            <Text numberOfLines={1} style={styles.offer}>
              {bill}
            </Text>
          </Tagged>
        )}
        {coupon_list.length > 0 && <Coupons key={data.id} coupons={coupon_list} />}
        {offers.map(offer => (
          <Offer key={offer.tag} {...offer} />
        ))}
      </View>
    </Touchable>
  );
});

/**
 * The coupon tag '券' gets its own colour; other tags keep the theme's. The children share the row
 * with the square, so the text among them needs `flex: 1` to take the remaining width and be cut
 * off there.
 */
const Tagged = ({ tag, children }: { tag: string; children: ReactNode }) => (
  <View style={styles.offerRow}>
    <View style={[styles.tag, tag === '券' && styles.couponTag]}>
      <Text style={styles.tagText}>{tag}</Text>
    </View>
    {children}
  </View>
);

/**
 * A pair may wrap, while any other offer is held to one line. `saving` is compared with undefined
 * and not tested for truth, so a saving of 0 would still be shown.
 */
const Offer = ({ tag, text, isPair, count, saving }: ShopOffer) => (
  <View>
    <Tagged tag={tag}>
      <Text numberOfLines={isPair ? undefined : 1} style={styles.offer}>
        {text}
      </Text>
      {count && <Text style={[styles.small, styles.count]}>{count}</Text>}
    </Tagged>
    {saving !== undefined && (
      <View style={styles.saving}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.savingText}>
          已减{saving}元
        </Text>
        <ControlIcon name="caret-right" size={12} color={colors.theme} style={styles.savingArrow} />
      </View>
    )}
  </View>
);

/** More coupons than fit one line are folded away until the row is tapped. */
function Coupons({ coupons }: { coupons: string[] }) {
  // The card passes the shop's id as key, so a row reused for another shop starts folded again.
  const [isOpen, setOpen] = useState(false);
  // Unknown until the first layout, so the row starts without an arrow and can't be tapped. It is
  // only ever set to true: once a second line has been measured, the arrow stays while the row is
  // mounted.
  const [canFold, setCanFold] = useState(false);
  return (
    <Touchable disabled={!canFold} aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
      <Tagged tag="券">
        <View style={[styles.coupons, !isOpen && styles.folded]}>
          <View
            style={styles.chips}
            onLayout={event => {
              // Measures the inner view, which keeps its full height while the outer one clips it;
              // measuring the outer one would give the folded height. The limit is in layout
              // units, after `px2dp`. If that halves the numbers, one line of chips is (32 + 8) /
              // 2 = 20 and two are 40, so 25 tells them apart.
              if (event.nativeEvent.layout.height > 25) setCanFold(true);
            }}
          >
            {coupons.map((coupon, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two coupons may read alike
              <View key={index} style={styles.chip}>
                <Text numberOfLines={1} adjustsFontSizeToFit style={styles.chipText}>
                  {coupon}
                </Text>
              </View>
            ))}
          </View>
        </View>
        {canFold && <Image source={isOpen ? Images.otoyouhuoup : Images.otoyouhui} style={styles.arrow} />}
      </Tagged>
    </Touchable>
  );
}

/**
 * Some of these sizes depend on each other. `folded` is one line of chips, 32 high plus the margin
 * of 8, and has to change with them and with the limit in `Coupons`. The saving badge hangs
 * outside the content column: `right: '100%'` puts it left of the column, and its margin of 20 and
 * width of 140 repeat the column's margin and the logo's width, so it lies in the logo's column.
 * Its `top` of 14 equals the offer row's margin, which lines the two up. Text sizes stay outside
 * `px2dp`.
 */
const styles = StyleSheet.create({
  ...px2dp({
    card: { flexDirection: 'row', marginHorizontal: 20, marginTop: 20, padding: 20, borderRadius: 16, backgroundColor: colors.elbg },
    logo: { width: 140, height: 140, borderRadius: 12, backgroundColor: colors.minebg },
    content: { flex: 1, marginLeft: 20 },
    line: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
    spend: { marginLeft: 16 },
    quiet: {
      alignSelf: 'flex-start',
      marginTop: 14,
      paddingHorizontal: 16,
      paddingVertical: 4,
      borderRadius: 6,
      backgroundColor: '#C9C9C9',
    },
    offerRow: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 14 },
    tag: {
      width: 32,
      height: 32,
      marginRight: 12,
      borderRadius: 4,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.theme,
    },
    couponTag: { backgroundColor: '#EFA637' },
    coupons: { flex: 1 },
    folded: { height: 40, overflow: 'hidden' },
    chips: { flexDirection: 'row', flexWrap: 'wrap' },
    chip: {
      height: 32,
      maxWidth: '100%',
      marginRight: 12,
      marginBottom: 8,
      paddingHorizontal: 10,
      borderRadius: 4,
      justifyContent: 'center',
      backgroundColor: '#FFF4E3',
    },
    arrow: { width: 24, height: 24, marginTop: 4 },
    saving: {
      position: 'absolute',
      top: 14,
      right: '100%',
      width: 140,
      height: 32,
      marginRight: 20,
      paddingHorizontal: 4,
      borderRadius: 4,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.theme,
    },
    savingArrow: { position: 'absolute', right: -10 },
  }),
  fill: { flex: 1, marginRight: 8 },
  name: { fontSize: 15, fontWeight: 'bold' },
  count: { marginLeft: 8 },
  small: { fontSize: 12, color: colors.content },
  quietText: { fontSize: 11, fontWeight: 'bold', color: colors.elbg },
  offer: { flex: 1, fontSize: 12, lineHeight: 16 },
  tagText: { fontSize: 10, color: colors.elbg },
  chipText: { fontSize: 11, color: '#C77B0A' },
  savingText: { fontSize: 10, color: colors.elbg },
});
