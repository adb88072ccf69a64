/*
 * Shows a shop's first reviews in a card, with a button for writing one and a link to the others.
 * The list belongs to the parent: nothing is loaded or kept here, so a new review appears only
 * once the parent passes a new list. `ShopReview` fits a single review record to the props of
 * `ReviewEntry`, and the card uses it for each of its rows.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { OtoShopReview } from '~/services/otoShopApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ReviewEntry } from '../review/ReviewEntry';

/**
 * The order of the spreads decides clashes: a field of the review replaces one of the same name
 * from the user, and `time` replaces both. A review without a user still renders, only without the
 * user's fields.
 */
export const ShopReview = ({ review: { user = {}, created_at, ...review } }: { review: OtoShopReview }) => (
  <ReviewEntry {...user} {...review} time={created_at} />
);

/**
 * `showEmpty` takes away the whole heading row, and with it the button for writing. The reviews,
 * or the text that stands in for them, are drawn in either case.
 */
interface ShopReviewBlockProps {
  /**
   * Drawn in the order given. When it is empty, a text takes the place of the link to more
   * reviews.
   */
  goodsList: readonly OtoShopReview[];
  /** The shop has nothing else to show: no heading. */
  showEmpty: boolean;
  shop_id: number | string;
  name: string;
}

function write(shop_id: number | string) {
  // The token is read at the press and not while rendering, so a sign-in since the last render
  // counts.
  if (appStore.token) navigationService.openScreen('StoreEvalate', { shop_id }, 'shop_id');
  // Asked for after the writing, the sign-in would throw the review away.
  else navigationService.resetMain();
}

/** The first reviews of a shop. */
export const OtoShopReviewBlock = ({ goodsList, showEmpty, shop_id, name }: ShopReviewBlockProps) => (
  <View style={styles.card}>
    {!showEmpty && (
      <View style={styles.head}>
        <Text style={styles.title}>用户评价</Text>
        <Touchable accessibilityRole="button" onPress={() => write(shop_id)} containerStyle={styles.write}>
          <Image source={Images.icon_pl} style={styles.icon} />
          <Text style={styles.writeText}>我要评价</Text>
        </Touchable>
      </View>
    )}
    {goodsList.map((review, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: reviews have no ids, and one user may write two at once
      <View key={`${review.created_at}-${review.user?.nickname}-${index}`} style={index > 0 && styles.divided}>
        <ShopReview review={review} />
      </View>
    ))}
    {goodsList.length === 0 ? (
      <Text style={styles.empty}>暂无评价，期待您使用后的评价！</Text>
    ) : (
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.openScreen('MoreReview', { shop_id, name }, 'shop_id')}
        containerStyle={styles.foot}
      >
        <Text style={styles.footText}>更多评论</Text>
        <Image source={Images.o2o_moreDown} style={styles.arrow} />
      </Touchable>
    )}
  </View>
);

/**
 * Each review but the first has a line above it, and `foot` brings its own, so exactly one line
 * parts any two neighbours.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 10, marginTop: 10, paddingHorizontal: 10, borderRadius: 10, backgroundColor: colors.elbg },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingTop: 12, paddingBottom: 4 },
  title: { fontSize: 16, fontWeight: 'bold' },
  write: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4 },
  icon: { width: 16, height: 16, marginRight: 4 },
  writeText: { fontSize: 13, color: colors.theme },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  empty: { paddingVertical: 40, textAlign: 'center', fontSize: 13, color: colors.content },
  foot: {
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
  },
  footText: { fontSize: 12, color: colors.content },
  arrow: { width: 12, height: 12, marginLeft: 4 },
});
