/*
 * Draws a card for one recommended item: its picture, title, current price, struck-out old price
 * and the commission for sharing. Whether the item is timed decides two things together, the
 * countdown over the picture and the page a press opens. The commission is picked from two fields
 * by a flag of the item, and its tag is left out when there is nothing to earn.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { CountDownBar } from '~/component/goodsList/parts/CountDownBars';
import { GoodsImage } from '~/component/image/GoodsImage';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import type { OtoRecommendItem } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** One of the goods recommended below another. */
export const OtoRecommendGoods = observer(function OtoRecommendGoods({ item }: { item: OtoRecommendItem }) {
  // The id also keys the countdown, so a card that is handed another item starts a new countdown
  // instead of going on with the old one.
  const { id, source_type, publish_start_at, publish_end_at, stock } = item;
  // Any source_type above 0 counts as timed, and 0 leads to the ordinary product page without a
  // countdown.
  const isTimed = source_type > 0;
  // With upgrade_earn 1, an upgrade commission of 3 and a share commission of 2, the tag shows 3;
  // with any other flag it shows 2. Number() below lets the amount be a string, and '0' or a
  // missing value hides the tag.
  const commission = item.upgrade_earn === 1 ? item.upgrade_share_commission : item.share_commission;
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => navigationService.goToRoute(isTimed ? 'ExplosiveProductsDetails' : 'ProductDetails', { productDetailId: id })}
      containerStyle={styles.card}
    >
      <View>
        <GoodsImage source={item.image} style={styles.picture} />
        {isTimed && (
          <CountDownBar
            key={id}
            data={{ beginTime: publish_start_at, endTime: publish_end_at }}
            stock={stock}
            width={344}
            height={60}
            style={styles.countdown}
          />
        )}
      </View>
      <Text numberOfLines={1} style={styles.title}>
        {item.title}
      </Text>
      <View style={styles.prices}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
          ¥ {GetPrices(item.sales_price)}
        </Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.old}>
          ¥{GetPrices(item.price)}
        </Text>
      </View>
      <View style={styles.commission}>
        {Number(commission) > 0 && (
          <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.tag}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.tagText}>
              {commissionName('share')} ¥{GetPrices(commission)}
            </Text>
          </LinearGradient>
        )}
      </View>
    </Touchable>
  );
});

/**
 * The card, the picture and the countdown bar are all 344 wide, so a change of one needs the
 * others changed too. The commission row has a fixed height of 36 and is drawn even without a tag,
 * which keeps cards with and without a commission equally high. The hidden overflow cuts the
 * picture to the rounded corners.
 */
const styles = StyleSheet.create(
  px2dp({
    card: { width: 344, marginTop: 20, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.elbg },
    picture: { width: 344, height: 344 },
    countdown: { position: 'absolute', left: 0, bottom: 0 },
    title: { marginTop: 14, marginHorizontal: 16, fontSize: 14 },
    prices: {
      marginTop: 8,
      marginHorizontal: 16,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      columnGap: px2dp._px2dp(12),
    },
    price: { fontSize: 17, fontWeight: 'bold', color: colors.theme },
    old: { flexShrink: 1, fontSize: 11, color: colors.content, textDecorationLine: 'line-through' },
    commission: { height: 36, marginTop: 10, marginBottom: 18, marginHorizontal: 16, flexDirection: 'row' },
    tag: { paddingHorizontal: 14, borderRadius: 18, justifyContent: 'center' },
    tagText: { fontSize: 11, color: '#fff' },
  }),
);
