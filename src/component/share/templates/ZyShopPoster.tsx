/*
 * Draws the poster of a mall shop: pictures of its goods on top, then lowest price, logo and name
 * beside the code. The number of goods pictures decides both the arrangement in `ShopPictures` and
 * the height of the poster, so the two tests have to agree.
 */
import { StyleSheet, View } from 'react-native';
import { CapturePicture } from '~/component/CaptureFrame';
import { Text } from '~/theme/Text';
import type { ShareOptions } from '../shareTypes';
import { Divider, Price, RoundPicture, shownPrice } from './parts';
import { Template, type TemplateProps } from './Template';

/**
 * The default covers a record without a picture list. Pictures after the third are ignored.
 */
function ShopPictures({ zyShopHbPic: [first, second, third] = [], placeHoldImg }: ShareOptions) {
  // With fewer than two pictures one square fills the width: the shop's own picture if it has one,
  // else the placeholder.
  if (second === undefined) return <CapturePicture source={first ?? placeHoldImg} resizeMode="cover" style={styles.only} />;
  // The first picture is the large one on the right; the second and third are stacked on its left.
  // With just two, a grey box keeps the third place.
  return (
    <View style={styles.pictures}>
      <View style={styles.column}>
        <CapturePicture source={second} resizeMode="cover" style={styles.small} />
        {third === undefined ? (
          <View style={[styles.small, styles.grey]} />
        ) : (
          <CapturePicture source={third} resizeMode="cover" style={styles.small} />
        )}
      </View>
      <CapturePicture source={first} resizeMode="cover" style={styles.large} />
    </View>
  );
}

export function ZyShopPoster({ shareOptions, ...rest }: TemplateProps) {
  // When this is empty the price line is dropped together with its "起".
  const price = shownPrice(shareOptions.price);
  // More than one picture means the lower arrangement: 15 + 168 + 10 = 193 high, against 280 for
  // the single square. The poster is shortened by about that difference, from 420 to 330.
  const hasSeveral = (shareOptions.zyShopHbPic?.length ?? 0) > 1;
  return (
    <Template {...rest} size={[280, hasSeveral ? 330 : 420]}>
      <CapturePicture source={shareOptions.shareTopBg} style={styles.band} />
      <ShopPictures {...shareOptions} />
      <View style={styles.bottom}>
        <View>
          {price !== '' && (
            <Text numberOfLines={1} style={styles.price}>
              <Price text={price} size={32} room={224} />
              <Text style={styles.from}>起</Text>
            </Text>
          )}
          <View style={styles.shop}>
            <RoundPicture source={shareOptions.shopLogo} size={34} />
            <Text numberOfLines={2} style={styles.shopName}>
              {shareOptions.shopName}
            </Text>
          </View>
        </View>
        <View style={styles.codeColumn}>
          <Divider style={styles.divider} />
          <CapturePicture source={shareOptions.mnqr} style={styles.code} />
          <Text numberOfLines={1} style={styles.codeTitle}>
            {shareOptions.qrTitle}
          </Text>
        </View>
      </View>
    </Template>
  );
}

/**
 * Two small pictures of 82 in a column as high as the large one, 168, leave a gap of 4, the same
 * as the column's margin to the right. The divider is placed absolutely, so it doesn't push the
 * code off the centre of its column.
 */
const styles = StyleSheet.create({
  band: { width: 280, height: 34 },
  only: { width: 280, height: 280 },
  pictures: { flexDirection: 'row', padding: 15, paddingBottom: 10 },
  column: { marginRight: 4, justifyContent: 'space-between' },
  small: { width: 79, height: 82 },
  large: { width: 168, height: 168 },
  grey: { backgroundColor: '#D8D8D8' },
  bottom: { marginTop: 10, marginLeft: 14, flexDirection: 'row', justifyContent: 'space-between' },
  price: { lineHeight: 38 },
  from: { fontSize: 14, color: '#010101' },
  shop: { flexDirection: 'row', alignItems: 'center' },
  shopName: { width: 100, marginLeft: 6, fontSize: 11, lineHeight: 15 },
  codeColumn: { width: 105, alignItems: 'center' },
  divider: { position: 'absolute', left: 0, top: 10, height: 66 },
  code: { width: 59, height: 59 },
  codeTitle: { marginTop: 5, maxWidth: 99, fontSize: 10, lineHeight: 13, color: '#010101' },
});
