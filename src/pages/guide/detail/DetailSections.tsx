/*
 * Draws what stands above the description of a goods: the banner, the prices with title and
 * coupon, a buyer's comment, and the shop with its scores. DetailHead hands the same store to the
 * four sections, and each reads its own part of it while rendering as a mobx observer. An answer
 * that comes late therefore redraws the sections that read it, without DetailHead having to render
 * again. Nothing here loads or writes to the store; buying comes in from outside as onBuy.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { ChannelIcon } from '~/component/ChannelIcon';
import { BigCouponTicket } from '~/component/goods/CouponTickets';
import { GoodsPrice } from '~/component/goods/GoodsPrice';
import { GoodsTitle } from '~/component/goods/GoodsTitle';
import { Image, ImageBackground } from '~/component/image/Image';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { copyAndSay } from '~/feedback/copyAndSay';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { BannerEntry, DetailStore } from './DetailStore';

interface SectionProps {
  store: DetailStore;
}

const areKnown = (banner: readonly BannerEntry[]): banner is string[] =>
  banner.length > 0 && banner.every(entry => typeof entry === 'string' && entry.startsWith('http'));

/**
 * The placeholder has the same style as the carousel's frame, so the content below doesn't jump
 * when the pictures arrive.
 */
export const DetailBanner = observer(function DetailBanner({ store: { banner } }: SectionProps) {
  // The count as key mounts the carousel anew when the main picture gives way to, say, five
  // others, so the counter starts at 1/5 again. A new list of the same length keeps the mounted
  // carousel and its index.
  return areKnown(banner) ? <Pictures key={banner.length} pictures={banner} /> : <View style={styles.banner} />;
});

/**
 * A part of its own so that the index lives just as long as one set of pictures, and a snap
 * redraws the carousel and counter but not the other sections.
 */
function Pictures({ pictures }: { pictures: readonly string[] }) {
  // Counts from 0, while the counter shows it from 1: index 2 of 5 pictures reads 3/5.
  const [index, setIndex] = useState(0);
  return (
    <View style={styles.banner}>
      <BannerCarousel data={pictures} renderItem={BannerCarousel.renderPdItem} loop={false} onSnapToItem={setIndex} />
      <View style={styles.counter}>
        <Text style={styles.counterText}>{`${index + 1}/${pictures.length}`}</Text>
      </View>
    </View>
  );
}

const openUpgrade = () => navigationService.goToRoute('UpgradeCenter', { level_name: '' });

/**
 * Renders from whatever baseInfo holds at the moment: first what the list knew, then the detail's
 * answer, and last levelUp, which the store asks for separately. Until a number is known the price
 * line gets 0, and the upgrade strip and the reason stay away while their texts are empty.
 */
export const DetailGoodsInfo = observer(function DetailGoodsInfo({ store, onBuy }: SectionProps & { onBuy: () => void }) {
  const { baseInfo } = store;
  // The empty defaults keep the word "undefined" out of the coupon's period. With neither date the
  // ticket gets an empty text; with a start alone it gets the start followed by " - ".
  const { coupon_start_time = '', coupon_end_time = '', levelUp, recommend } = baseInfo;
  return (
    <View style={styles.info}>
      <GoodsPrice
        finalPrice={baseInfo.coupon_after_price ?? 0}
        origPrice={baseInfo.zk_final_price ?? 0}
        boughtNum={baseInfo.buyers_amount ?? 0}
      />
      {levelUp && !appStore.appConfig.is_audit_version ? (
        <Touchable accessibilityRole="button" onPress={openUpgrade}>
          <ImageBackground source={Images.upgrad_vip} style={styles.upgrade}>
            <Text numberOfLines={1} style={styles.upgradeTip}>
              {levelUp}
            </Text>
            <Text numberOfLines={1} style={styles.upgradeAction}>
              立即升级
            </Text>
          </ImageBackground>
        </Touchable>
      ) : null}
      <GoodsTitle title={baseInfo.title} itemType={baseInfo.item_type} />
      <View style={styles.ticket}>
        <BigCouponTicket
          has_coupon={baseInfo.has_coupon}
          couponMoney={baseInfo.coupon_amount}
          valideDate={coupon_start_time || coupon_end_time ? `${coupon_start_time} - ${coupon_end_time}` : ''}
          onPress={onBuy}
        />
      </View>
      {recommend ? <RecommendReason reason={recommend} /> : null}
    </View>
  );
});

/**
 * The copy button is nested in the text so that it flows on directly behind the last word of the
 * reason. Its label begins with a no-break space, since an ordinary one could be lost at a line
 * end. What gets copied is the bare reason, without the bold heading.
 */
function RecommendReason({ reason }: { reason: string }) {
  return (
    <Text style={styles.reason}>
      <Text style={styles.bold}>推荐理由: </Text>
      {reason}
      <Text accessibilityRole="button" style={styles.copy} onPress={() => copyAndSay(reason)}>
        {'\u00a0复制'}
      </Text>
    </Text>
  );
}

/** One picture is large; several share the width. */
const reviewPictureSide = (count: number) =>
  count < 2 ? Diment.size.width * 0.6 : (Diment.size.width - px2dp._px2dp(40 + 10 * (count - 1))) / count;

/**
 * Hidden in two cases: false means there is no comment, and the empty record the store starts with
 * has no avatar. The avatar thus serves as the sign that a comment has arrived.
 */
export const DetailComment = observer(function DetailComment({ store: { comment } }: SectionProps) {
  if (comment === false || !comment.avatar) return null;
  const { imgs = [] } = comment;
  // The 40 in the calculation is the card's padding of 20 on both sides, and the 10 is the gap
  // between neighbours. Three pictures give up 40 + 10 * 2 = 60 design units of the width and
  // share the rest equally; the row's space-between then turns what was left out into the gaps.
  const side = reviewPictureSide(imgs.length);
  return (
    <View style={styles.card}>
      <Text style={styles.bold}>{`商品评价 （${comment.commentNum}）`}</Text>
      <View style={styles.reviewer}>
        <Image source={comment.avatar} style={styles.avatar} />
        <Text style={styles.small}>{comment.avatarName}</Text>
      </View>
      <Text style={styles.review}>{comment.commentText}</Text>
      {imgs.length > 0 && (
        <View style={styles.reviewPictures}>
          {imgs.map(picture => (
            <Image key={picture} source={picture} resizeMode="cover" style={{ width: side, height: side }} />
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * The order matters: a name's place in this list picks the score at the same place in
 * shopInfo.scores.
 */
const scoreNames = ['宝贝描述', '卖家服务', '物流服务'];

/**
 * Works with an empty shopInfo as well: a score that is absent or empty reads 5.0, so the card has
 * its full height before the shop is known.
 */
export const ShopScore = observer(function ShopScore({ store: { shopInfo } }: SectionProps) {
  const { shopIcon, item_type, shop_title, scores } = shopInfo;
  // Placed once, in one of two spots: it takes the logo's place when the shop has none, and
  // otherwise follows the shop's name.
  const channel = <ChannelIcon type={item_type} />;
  return (
    <View style={styles.card}>
      <View style={styles.shop}>
        {shopIcon ? <Image source={shopIcon} style={styles.shopLogo} /> : channel}
        <Text numberOfLines={1} style={styles.shopName}>
          {shop_title}
        </Text>
        {shopIcon ? channel : null}
      </View>
      <View style={styles.scores}>
        {scoreNames.map((name, place) => (
          <Text key={name} style={styles.small}>
            {name} <Text style={styles.score}>{scores?.[place] || '5.0'}</Text>
          </Text>
        ))}
      </View>
    </View>
  );
});

/** What stands above the description. */
export const DetailHead = ({ store, onBuy }: SectionProps & { onBuy: () => void }): ReactNode => (
  <>
    <DetailBanner store={store} />
    <DetailGoodsInfo store={store} onBuy={onBuy} />
    <DetailComment store={store} />
    <ShopScore store={store} />
  </>
);

/**
 * Sizes are in design units on a width of 750, which px2dp converts. The upgrade strip's 710 is
 * that width less the info block's padding of 20 on either side, and its two texts split it 78 to
 * 22. A change of the card's padding also has to reach reviewPictureSide, which counts with it.
 */
const styles = StyleSheet.create(
  px2dp({
    banner: { width: 750, height: 750, backgroundColor: colors.minebg },
    counter: {
      position: 'absolute',
      right: 20,
      bottom: 20,
      paddingHorizontal: 20,
      paddingVertical: 4,
      borderRadius: 20,
      backgroundColor: 'rgba(0,0,0,0.45)',
    },
    counterText: { fontSize: 12, color: '#fff' },
    info: { paddingHorizontal: 20, paddingBottom: 10, backgroundColor: colors.elbg },
    upgrade: { width: 710, height: 70, marginBottom: 20, flexDirection: 'row', alignItems: 'center' },
    upgradeTip: { flex: 78, paddingLeft: 24, fontSize: 13, color: '#FBE3B5' },
    upgradeAction: { flex: 22, fontSize: 13, fontWeight: '600', textAlign: 'center', color: '#4A3A2A' },
    ticket: { marginVertical: 20 },
    reason: { marginBottom: 10, padding: 20, borderRadius: 8, fontSize: 13, lineHeight: 20, backgroundColor: colors.bodybg },
    copy: { fontSize: 13, color: colors.theme },
    bold: { fontWeight: '600' },
    card: { marginTop: 20, padding: 20, backgroundColor: colors.elbg },
    reviewer: { marginTop: 20, flexDirection: 'row', alignItems: 'center' },
    avatar: { width: 50, height: 50, marginRight: 16, borderRadius: 25 },
    small: { fontSize: 12, color: colors.content },
    review: { marginTop: 16, fontSize: 13, lineHeight: 20 },
    reviewPictures: { marginTop: 16, flexDirection: 'row', justifyContent: 'space-between' },
    shop: { flexDirection: 'row', alignItems: 'center' },
    shopLogo: { width: 70, height: 70, marginRight: 20, borderRadius: 8 },
    shopName: { flexShrink: 1, marginRight: 16, fontSize: 15, fontWeight: '600' },
    scores: { marginTop: 20, flexDirection: 'row', justifyContent: 'space-between' },
    score: { fontSize: 12, color: colors.theme },
  }),
);
