/*
 * Shows a flash sale item: banner, start time, films, pictures and a price bar fixed below the
 * scrolling part. All data comes from the `goodInfo` route parameter, and nothing is requested
 * here. One animated value carries the scroll position to the floating header, whose background
 * gains colour as the page moves. The sale's status text also decides whether the buy button
 * appears.
 */
import type { RouteProp } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { BounceButton } from '~/component/buttons/BounceButton';
import { GoodsImage } from '~/component/image/GoodsImage';
import { ImageBackground } from '~/component/image/Image';
import { PlainImage } from '~/component/image/PlainImage';
import { Video } from '~/component/modals/Video';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { QdzPageName } from '~/config/pageNames';
import { navigationService } from '~/core/navigationService';
import { Diment, statusBarHeight } from '~/host/metrics';
import type { FlashGoods } from '~/services/goodsApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { plainMoney } from '~/utils/money';
import { listOf } from '~/utils/replies';

/**
 * All fields are optional here, because the item is whatever the caller put in the route.
 */
type Goods = Partial<FlashGoods>;

/** A goods of the flash sale with its films and pictures. */
export default function FlashDetailScreen({ route }: { route: RouteProp<{ flashSaleDetail: { goodInfo?: Goods } | undefined }> }) {
  // Opened without an item, the screen still draws, with a default title and empty texts.
  const goods = route.params?.goodInfo ?? {};
  // The ref keeps the first value for the life of the screen; a new one in each render would lose
  // the scroll position.
  const offset = useRef(new Animated.Value(0)).current;
  // On a screen 400 wide the colour builds up over the first 200 units, so at 100 the opacity is
  // 0.26. Clamping holds 0.52 further down and 0 when the page is pulled above its top.
  const backgroundColor = offset.interpolate({
    inputRange: [0, Diment.size.width / 2],
    outputRange: ['rgba(255,224,0,0)', 'rgba(255,224,0,0.52)'],
    extrapolate: 'clamp',
  });
  // The safe area leaves out the top so that the banner reaches under the status bar. The scroll
  // event runs in JavaScript since the native driver does not handle a background colour.
  // `needBtn` compares the whole status text, so any other wording hides the button.
  return (
    <SafeAreaView top={false}>
      <Header title={goods.shortTitle || '产品'} float containerStyle={[styles.head, { backgroundColor }]} />
      <Animated.ScrollView
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: false })}
      >
        <FlashDetailHeader />
        <FlashTimeBanner time={goods.startTime} shortTitle={goods.shortTitle} text={goods.flashStatusText} />
        <FlashGoodsBody goods={goods} />
      </Animated.ScrollView>
      <FlashBuyBar
        origPrice={goods.origPrice}
        finalPrice={goods.finalPrice}
        needBtn={goods.flashStatusText === '已开抢'}
        onPress={() => navigationService.goToRoute(QdzPageName.GoodDetail, { goodsId: goods.uid })}
      />
    </SafeAreaView>
  );
}

const FlashDetailHeader = () => (
  <ImageBackground source={Images.flashDetailBg} style={styles.banner}>
    <Text style={styles.bannerTitle}>精选好货限时秒杀</Text>
  </ImageBackground>
);

interface TimeBannerProps {
  time?: string | number;
  shortTitle?: string;
  text?: string;
}

/**
 * The time is printed as it was passed in, without formatting.
 */
const FlashTimeBanner = ({ time, shortTitle, text }: TimeBannerProps) => (
  <View>
    <PlainImage source={Images.flashDetail001} resizeMode="stretch" style={styles.strip} />
    <View style={[styles.card, styles.centred]}>
      <Text style={styles.time}>{time} 开抢</Text>
      <View style={styles.status}>
        <ToviIcon name="lightning" size={18} color={colors.theme} />
        <Text style={styles.statusText}>{text}</Text>
        <ToviIcon name="lightning" size={18} color={colors.theme} />
      </View>
      <Text style={styles.title}>{shortTitle}</Text>
    </View>
  </View>
);

/**
 * Each film appears only if it has an address, whereas the main picture is always placed. `img`
 * doubles as the poster of both films. `listOf` supplies the array to map over, and the index can
 * be its key because the entries come from a fixed route parameter and are not reordered here.
 */
function FlashGoodsBody({ goods }: { goods: Goods }) {
  const { mainVideoUrl, detailVideoUrl, desc, img, detailContent } = goods;
  return (
    <View style={styles.card}>
      {Boolean(mainVideoUrl) && <Film source={mainVideoUrl} poster={img} />}
      {Boolean(detailVideoUrl) && <Film source={detailVideoUrl} poster={img} />}
      <Text style={styles.text}>{desc}</Text>
      <GoodsImage source={img} style={styles.square} />
      <View style={styles.heading}>
        <View style={styles.bar} />
        <Text style={styles.headingText}>称心如意·验货实拍</Text>
        <View style={styles.bar} />
      </View>
      {listOf<{ descText?: string; img?: string }>(detailContent).map((entry, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the entries have no id
        <View key={index}>
          <Text style={styles.text}>{entry.descText}</Text>
          <GoodsImage source={entry.img} style={styles.square} />
        </View>
      ))}
    </View>
  );
}

/**
 * Film and poster are both stretched to the same square, so the picture does not change shape when
 * playback starts.
 */
const Film = ({ source, poster }: { source?: string; poster?: string }) => (
  <Video source={source} poster={poster} resizeMode="stretch" posterResizeMode="stretch" containerStyle={styles.film} />
);

interface BuyBarProps {
  origPrice?: number;
  finalPrice?: number;
  /**
   * When false, the bar keeps its height and shows the prices alone.
   */
  needBtn: boolean;
  onPress: () => void;
}

/**
 * The final price stands large above the struck-through original one. The row uses
 * `space-between`, which pushes the button to the right end.
 */
const FlashBuyBar = ({ origPrice, finalPrice, needBtn, onPress }: BuyBarProps) => (
  <LinearGradient colors={[colors.mainColor, colors.deepMainColor]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.buyBar}>
    <View>
      <Text style={styles.price}>￥ {plainMoney(finalPrice)}</Text>
      <Text style={styles.oldPrice}>原价:￥{plainMoney(origPrice)}</Text>
    </View>
    {needBtn && <BounceButton title="领券购买" fontSize={15} onPress={onPress} style={styles.button} />}
  </LinearGradient>
);

/**
 * Sizes inside `px2dp` are design units on a width of 750, those outside are used as written, so
 * an entry must not be moved between the groups without converting it. A card is 750 - 2 × 20 =
 * 710 wide, and its padding leaves 710 - 2 × 20 = 670, the side of pictures and films. The
 * header's top padding keeps its title clear of the status bar.
 */
const styles = StyleSheet.create({
  head: { paddingTop: statusBarHeight() },
  centred: { alignItems: 'center' },
  status: { marginVertical: 10, flexDirection: 'row', alignItems: 'center', gap: 8 },
  ...px2dp({
    banner: { width: 750, height: 540 },
    bannerTitle: { marginTop: 300, textAlign: 'center', fontSize: 26, fontWeight: 'bold', color: '#fff' },
    strip: { alignSelf: 'center', width: 710, height: 40 },
    card: { marginHorizontal: 20, marginBottom: 20, padding: 20, borderRadius: 16, backgroundColor: colors.elbg },
    square: { width: 670, height: 670 },
    film: { width: 670, height: 670, marginBottom: 20 },
    heading: { height: 100, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    bar: { width: 40, height: 4, marginHorizontal: 20, backgroundColor: colors.theme },
    buyBar: { height: 108, paddingHorizontal: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    button: { height: 72, paddingHorizontal: 50, borderRadius: 36, justifyContent: 'center', backgroundColor: colors.theme },
  }),
  time: { fontSize: 16, color: colors.theme },
  statusText: { fontSize: 18, fontWeight: 'bold', color: colors.theme },
  title: { fontSize: 15, lineHeight: 21, textAlign: 'center' },
  text: { marginVertical: 10, fontSize: 14, lineHeight: 21 },
  headingText: { fontSize: 15, fontWeight: 'bold' },
  price: { fontSize: 20, fontWeight: 'bold' },
  oldPrice: { fontSize: 12, textDecorationLine: 'line-through' },
});
