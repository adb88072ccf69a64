/*
 * Shows the recommended contents as a carousel with dots, and opens the one that is pressed. It
 * draws nothing but a box of fixed height until both the start delay has passed and the banners
 * are known, so the list below does not jump. An empty list removes the box altogether.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCarousel } from '~/component/BannerCarousel';
import { Image } from '~/component/image/Image';
import type { SchoolContent } from '~/services/businessCollegeService';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { openContent } from './SchoolContentCell';

/** The list goes first: its pictures load while the carousel's place is still empty. */
const startDelay = 1000;

/** The recommended contents; undefined until they are known. */
export function SchoolCarousel({ banners }: { banners?: readonly SchoolContent[] }) {
  const [isReady, setIsReady] = useState(false);
  // Index of the banner in view, set by the carousel on each snap; it only decides which dot is
  // the wide one.
  const [current, setCurrent] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), startDelay);
    // Stops the timer if the page closes within the delay, so no state is set after unmounting.
    return () => clearTimeout(timer);
  }, []);

  // Only a known, empty list matches: for undefined the comparison is false and the box keeps its
  // place.
  if (banners?.length === 0) return null;
  return (
    <View style={[styles.box, banners?.length === 1 && styles.single]}>
      {isReady && banners && (
        <>
          <BannerCarousel data={banners} renderItem={renderBanner} loop={false} autoplay={false} onSnapToItem={setCurrent} />
          <View style={styles.dots}>
            {banners.map(({ id }, index) => (
              <View key={id} style={[styles.dot, index === current && styles.current]} />
            ))}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Kept outside the component, so the carousel gets the same function on every redraw.
 */
const renderBanner = ({ item }: { item: SchoolContent }) => (
  <Touchable accessibilityRole="button" accessibilityLabel={item.title} onPress={() => openContent(item)} containerStyle={styles.banner}>
    <Image source={item.cover_image} resizeMode="cover" style={styles.picture} />
  </Touchable>
);

/**
 * The picture is 710 * 9 / 16 = 399.375 high and just fits the box of 400 used for a single
 * banner. The usual 440, also used while the banners are unknown, leaves about 40 below it for the
 * dots. These let touches through to the carousel by pointerEvents 'none'.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'center' },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 7,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 5,
    pointerEvents: 'none',
  },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: '#D8D8D8' },
  current: { width: 19, backgroundColor: '#EF5837' },
  ...px2dp({
    box: { height: 440, marginTop: 20 },
    single: { height: 400 },
    picture: { width: 710, height: (710 * 9) / 16, borderRadius: 16 },
  }),
});
