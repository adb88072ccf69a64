/*
 * Draws the pictures that go with mini-program cards, as opposed to the posters, which carry a
 * printed code. Goods, shops and lucky groups put their content into `BoxCard`, which supplies the
 * ground, the box and the sizes; the business school cards are one ready picture in `PictureCard`.
 * Both end in `Template`, which captures the drawing and calls back with it. Each card passes its
 * props on whole, so the callbacks reach `Template` without being named here.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CapturePicture } from '~/component/CaptureFrame';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { BillTag, Divider, fittedSize, Gradient, ListPrice, Price, RoundPicture, ShareButton, shownPrice } from './parts';
import { type Size, Template, type TemplateProps } from './Template';

/** The picture of a mini-program card: a white box on the operator's ground. */
function BoxCard({ shareOptions, style, children, ...rest }: TemplateProps & { style: StyleProp<ViewStyle>; children: ReactNode }) {
  // `style` is taken out of the props because it belongs to the inner box; left in `rest`, it
  // would go to the capture frame. The card is drawn at twice the reported size, 400 by 320 for
  // 200 by 160.
  return (
    <Template {...rest} size={[400, 320]} reported={[200, 160]}>
      <CapturePicture source={shareOptions.shareBottomBg} style={StyleSheet.absoluteFill} />
      <View style={[styles.box, style]}>{children}</View>
    </Template>
  );
}

export function GoodsMiniCard(props: TemplateProps) {
  const { shareOptions } = props;
  // The price's font size follows the length of the raw amount, not of the text shown. A raw
  // amount of 8 characters gets 168 / 8 = 21 instead of 24, even if the shown text is shorter. A
  // missing price prints 0 and is measured as empty, so it keeps 24.
  return (
    <BoxCard {...props} style={styles.goodsBox}>
      <CapturePicture source={shareOptions.goodsPic} style={styles.goods} />
      <View style={styles.side}>
        <RoundPicture source={shareOptions.shopLogo} size={60} style={styles.goodsLogo} />
        <Text numberOfLines={1} style={styles.price}>
          <Price
            text={shownPrice(shareOptions.price) || '0'}
            measure={String(shareOptions.price ?? '')}
            size={24}
            room={168}
            signSize={16}
          />
        </Text>
        <ListPrice text={shownPrice(shareOptions.originalPrice)} style={styles.listPrice} />
        <ShareButton style={styles.goodsButton} />
      </View>
    </BoxCard>
  );
}

/**
 * The spend is printed as it comes, without `shownPrice`, so a zero stays visible as 0. `BillTag`
 * draws nothing for a shop without a bill offer, and the spend then moves to the start of the row.
 */
export function OtoShopMiniCard(props: TemplateProps) {
  const { shareOptions } = props;
  return (
    <BoxCard {...props} style={styles.shopBox}>
      <RoundPicture source={shareOptions.shopLogo} size={160} style={styles.otoLogo} />
      <Text numberOfLines={1} style={styles.address}>
        {shareOptions.shopAddress}
      </Text>
      <View style={styles.spendRow}>
        <BillTag options={shareOptions} style={styles.billTag} />
        <Text style={styles.spend}>
          <Text style={styles.small}>¥</Text>
          {shareOptions.price}
          <Text style={styles.small}>/人</Text>
        </Text>
      </View>
    </BoxCard>
  );
}

/**
 * The row has three fixed places, whatever the number of goods, which keeps its layout steady.
 */
const places = [0, 1, 2];

export function ZyShopMiniCard(props: TemplateProps) {
  const { zyShopHbPic = [], shopLogo } = props.shareOptions;
  // With three or more pictures this is false, which a style list ignores, and the corners stay
  // square. With fewer, the pictures are rounded to match the grey boxes beside them.
  const corners = zyShopHbPic.length < 3 && styles.rounded;
  // One picture gives one picture and two grey boxes. With none the whole row is left out, and the
  // logo row, which grows, takes the free height.
  return (
    <BoxCard {...props} style={styles.shopBox}>
      {zyShopHbPic.length > 0 && (
        <View style={styles.pictures}>
          {places.map(place =>
            place < zyShopHbPic.length ? (
              <CapturePicture key={place} source={zyShopHbPic[place]} resizeMode="cover" style={[styles.picture, corners]} />
            ) : (
              <View key={place} style={[styles.picture, styles.noPicture]} />
            ),
          )}
        </View>
      )}
      <View style={styles.zyRow}>
        <RoundPicture source={shopLogo} size={82} />
        <Divider style={styles.zyDivider} />
        <ShareButton />
      </View>
    </BoxCard>
  );
}

export function LuckyGroupMiniCard(props: TemplateProps) {
  const { isOTO, nickname, goodsPic, price = '', originalPrice, rewardAmount } = props.shareOptions;
  // The raw amount, unlike on the poster; a missing one becomes an empty text.
  const priceText = String(price);
  // `shownPrice` serves just as a test here. For a missing or zero list price the result is empty
  // and its label disappears as well; otherwise the amount is printed as it came.
  const listPrice = shownPrice(originalPrice) && String(originalPrice);
  // For local life the labels stand on lines of their own, so `ListPrice` gets an empty label and
  // loses its top margin. The mall has the label in the same line, followed by the reward. The
  // "团购价" label is sized by the same call as the price, with 24 and 168, so that both shrink
  // together.
  return (
    <BoxCard {...props} style={styles.goodsBox}>
      <CapturePicture source={goodsPic} style={styles.luckyGoods} />
      {isOTO && (
        <Gradient style={styles.ribbon}>
          <Text numberOfLines={1} style={[styles.ribbonText, styles.ribbonName]}>
            {nickname}
          </Text>
          <Text style={styles.ribbonText}>为你推荐</Text>
        </Gradient>
      )}
      <View style={[styles.side, styles.luckySide]}>
        <Text style={styles.price}>
          {isOTO && <Text style={[styles.strong, { fontSize: fittedSize(priceText, 24, 168) }]}>{'团购价:\n'}</Text>}
          <Price text={priceText} size={24} room={168} signSize={16} />
        </Text>
        {isOTO && listPrice !== '' && <Text style={[styles.listPrice, styles.listLabel]}>原价:</Text>}
        <ListPrice text={listPrice} label={isOTO ? '' : '原价'} style={[styles.listPrice, isOTO && styles.belowLabel]} />
        {!isOTO && (
          <>
            <Gradient style={styles.pill}>
              <Text style={styles.pillText}>助力红包</Text>
            </Gradient>
            <Text style={[styles.strong, styles.reward, { fontSize: fittedSize(priceText, 20, 140) }]}>￥{rewardAmount}</Text>
          </>
        )}
      </View>
    </BoxCard>
  );
}

/** A card that is one picture. */
function PictureCard({ size, source, ...rest }: TemplateProps & { size: Size; source?: string }) {
  // No `reported` is given, so the picture is reported at the size it is drawn in.
  return (
    <Template {...rest} size={size}>
      <CapturePicture source={source} style={StyleSheet.absoluteFill} />
    </Template>
  );
}

export const ConfigMiniCard = (props: TemplateProps) => (
  <PictureCard {...props} size={[200, 160]} source={props.shareOptions.list_share_default_image} />
);

/**
 * This card is wider than the others, 375 by 200 instead of the 5 to 4 of the rest.
 */
export const ArticleMiniCard = (props: TemplateProps) => (
  <PictureCard {...props} size={[375, 200]} source={props.shareOptions.mine_share_img} />
);

/**
 * The box is 382 wide with margins of 9, which makes up the 400 of the card. In `goodsBox` the
 * picture takes 256, also for lucky groups (240 and twice a margin of 8), so `side` gets 126. In
 * `shopBox` the padding leaves 368 for three pictures of 115, and the remaining 23 become the two
 * gaps. The ribbon is placed absolutely and drawn after the picture, so it lies over it without
 * moving the prices.
 */
const styles = StyleSheet.create({
  box: { width: 382, height: 256, marginHorizontal: 9, borderRadius: 12, backgroundColor: colors.elbg, overflow: 'hidden' },
  goodsBox: { marginTop: 9, flexDirection: 'row' },
  goods: { width: 256, height: 256 },
  side: { flex: 1, alignItems: 'center' },
  goodsLogo: { marginTop: 20, marginBottom: 25 },
  price: { lineHeight: 33, textAlign: 'center' },
  listPrice: { marginTop: 6, fontSize: 16, lineHeight: 22 },
  goodsButton: { marginTop: 37 },

  shopBox: { marginTop: 7, paddingHorizontal: 7, paddingVertical: 11 },
  otoLogo: { marginLeft: 111, marginTop: 15 },
  address: { marginTop: 15, marginHorizontal: 15, fontSize: 16, lineHeight: 20, color: '#737373' },
  spendRow: { marginHorizontal: 15, flexDirection: 'row', alignItems: 'center' },
  billTag: { height: 24, marginRight: 5 },
  spend: { fontSize: 19, lineHeight: 24 },
  small: { fontSize: 13 },

  pictures: { flexDirection: 'row', justifyContent: 'space-between' },
  picture: { width: 115, height: 115 },
  rounded: { borderRadius: 8 },
  noPicture: { borderRadius: 8, backgroundColor: colors.minebg },
  zyRow: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  zyDivider: { width: 1, height: 48, marginHorizontal: 28 },

  luckyGoods: { width: 240, height: 240, margin: 8, borderRadius: 12 },
  ribbon: {
    position: 'absolute',
    left: 0,
    top: 15,
    maxWidth: 240,
    flexDirection: 'row',
    paddingVertical: 4,
    paddingLeft: 8,
    paddingRight: 14,
    borderTopRightRadius: 30,
    borderBottomRightRadius: 30,
  },
  ribbonText: { flexShrink: 0, fontSize: 14, lineHeight: 20, fontWeight: '600', color: '#fff' },
  ribbonName: { flexShrink: 1 },
  luckySide: { paddingTop: 69 },
  strong: { fontWeight: 'bold', color: colors.theme },
  listLabel: { color: colors.content },
  belowLabel: { marginTop: 0 },
  pill: { marginTop: 35, paddingHorizontal: 12, paddingVertical: 3, borderRadius: 15 },
  pillText: { fontSize: 16, lineHeight: 22, color: '#fff' },
  reward: { lineHeight: 28 },
});
