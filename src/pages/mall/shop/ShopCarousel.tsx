/*
 * Draws a shop's pictures as a carousel, or one fixed picture when the list is empty. ShopIndex
 * leaves it out altogether when the shop has no banner.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { Image } from '~/component/image/Image';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';

/** A shop's pictures. */
export function ShopCarousel({ images, style }: { images: readonly string[]; style?: StyleProp<ViewStyle> }) {
  // BannerCarousel is only drawn with at least one picture.
  if (images.length === 0) return <Image source={Images.sou_photo} resizeMode="cover" style={styles.size} />;
  return <BannerCarousel data={images} renderItem={BannerCarousel.renderMainItem} containerCustomStyle={[styles.size, style]} />;
}

const styles = StyleSheet.create({ size: { width: '100%', height: px2dp._px2dp(300) } });
