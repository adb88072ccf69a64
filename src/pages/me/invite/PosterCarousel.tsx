import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '~/component/image/Image';
import { useMouseDrag } from '~/component/views/useMouseDrag';
import { Diment } from '~/host/metrics';
import { Text } from '~/theme/Text';

const posterWidth = 280;
const posterHeight = 500;
/** Degrees between two neighbours. */
const turn = 45;
/** The posters up to this one have a place of their own to come to rest. */
const lastStop = 8;
const stops = Array.from({ length: lastStop + 1 }, (_, place) => place * posterWidth);
/** Scrolling has ended when no event came for so long; a browser doesn't report the end. */
const restTime = 120;

// The browser's own way to stop at each poster.
const webSnap = (style: object) => (Platform.OS === 'web' ? (style as ViewStyle) : undefined);

interface PosterCarouselProps {
  posters: string[];
  /** The poster in the middle. */
  current: number;
  onChange: (place: number) => void;
}

/** Posters on a turning drum: the one in the middle faces the user. */
export function PosterCarousel({ posters, current, onChange }: PosterCarouselProps) {
  const scroller = useRef<ScrollView>(null);
  const [offset] = useState(() => new Animated.Value(0));
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  useMouseDrag(scroller, {
    onRelease: (moved, x) => {
      const place = Math.abs(moved) < posterWidth / 10 ? current : Math.round(x / posterWidth - Math.sign(moved) * 0.4);
      scroller.current?.scrollTo({ x: Math.max(0, place) * posterWidth, animated: true });
    },
  });

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ScrollView
        ref={scroller}
        horizontal
        testID="posters"
        decelerationRate="fast"
        snapToOffsets={stops}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          const { x } = nativeEvent.contentOffset;
          offset.setValue(x);
          clearTimeout(restTimer.current);
          restTimer.current = setTimeout(() => onChange(Math.max(0, Math.min(posters.length - 1, Math.round(x / posterWidth)))), restTime);
        }}
        style={[styles.line, webSnap({ scrollSnapType: 'x mandatory' })]}
        contentContainerStyle={styles.posters}
      >
        {posters.map((poster, place) => {
          const start = turn * (lastStop - place);
          const rotateY = offset.interpolate({ inputRange: [0, posterWidth], outputRange: [`${start}deg`, `${start + turn}deg`] });
          return (
            <Animated.View
              // biome-ignore lint/suspicious/noArrayIndexKey: the same poster may come twice
              key={place}
              style={[styles.poster, { transform: [{ perspective: 1000 }, { rotateY }] }, webSnap({ scrollSnapAlign: 'center' })]}
            >
              <Image source={poster} resizeMode="cover" style={styles.picture} />
            </Animated.View>
          );
        })}
      </ScrollView>
      <View style={styles.dots}>
        {posters.map((_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the dots are alike
          <Text key={place} style={[styles.dot, place === current && styles.currentDot]}>
            •
          </Text>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center' },
  // Room for the near edges of turned posters, which are drawn higher.
  line: { flexGrow: 0, height: posterHeight + 40 },
  posters: { paddingVertical: 20, paddingHorizontal: (Diment.size.width - posterWidth) / 2 },
  poster: { width: posterWidth, height: posterHeight, borderRadius: 10, overflow: 'hidden', backfaceVisibility: 'hidden' },
  picture: { width: '100%', height: '100%' },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'center' },
  dot: { marginHorizontal: 3, fontSize: 22, lineHeight: 26, color: '#bcbcbc' },
  currentDot: { color: 'orange' },
});
