/*
 * Shows the pictures of a goods as a carousel that is swiped by hand, without loop or autoplay.
 * The carousel reports the picture it has settled on, that index is kept in state, and the pill in
 * the corner turns it into a place such as 2/5. Without pictures a single placeholder image fills
 * the same square, so the sections below don't move.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { Image } from '~/component/image/Image';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface ImageSwipeProps {
  data: { images?: readonly string[] };
  style?: StyleProp<ViewStyle>;
  /** Which picture it is, and of how many. */
  showTips?: boolean;
}

/** The pictures of a goods. */
export function ImageSwipe({ data: { images = [] }, style, showTips = true }: ImageSwipeProps) {
  // Counted from 0, while the pill counts from 1. Nothing resets it when the pictures change,
  // which is why the pill caps it: at index 4 with a new list of 3, min(5, 3) shows 3/3.
  const [index, setIndex] = useState(0);
  return (
    <View style={[styles.box, style]}>
      {images.length > 0 ? (
        <BannerCarousel
          data={images}
          loop={false}
          autoplay={false}
          sliderWidth={Diment.size.width}
          onSnapToItem={setIndex}
          renderItem={({ item }) => <Image source={item} placeholder={Images.sou_photo} resizeMode="cover" style={styles.picture} />}
        />
      ) : (
        <Image source={Images.sou_photo} style={styles.picture} />
      )}
      {showTips && (
        <View style={styles.pill}>
          <Text style={styles.place}>{`${Math.min(index + 1, images.length || 1)}/${images.length}`}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    box: { width: 750, height: 750, backgroundColor: colors.minebg },
    picture: { width: 750, height: 750 },
    pill: {
      position: 'absolute',
      right: 20,
      bottom: 20,
      width: 100,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0,0,0,0.4)',
    },
    place: { fontSize: 12, color: '#fff' },
  }),
);
