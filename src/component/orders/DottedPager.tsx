/*
 * Wraps the carousel as a pager that moves by hand and stops at both ends. Each snap reports its
 * index, which is kept as state and marks the current dot.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { BannerCarousel, type BannerCarouselProps } from '../BannerCarousel';

/**
 * Callers can set only these three; the fixed settings follow the spread below.
 */
type DottedPagerProps<T> = Pick<BannerCarouselProps<T>, 'data' | 'renderItem' | 'sliderWidth'>;

/** Pages to swipe through, with a dot for each where there are several. */
export function DottedPager<T>({ data, ...carousel }: DottedPagerProps<T>) {
  // Counted from zero, so the label adds one: page 0 of three reads '第1张，共3张'.
  const [page, setPage] = useState(0);
  return (
    <View>
      <BannerCarousel {...carousel} data={data} autoplay={false} loop={false} fitsSlides onSnapToItem={setPage} />
      {data.length > 1 && (
        <View accessibilityLabel={`第${page + 1}张，共${data.length}张`} style={styles.dots}>
          {data.map((_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            <View key={index} style={[styles.dot, index === page && styles.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * `current` changes only colours, so the dots keep their places while swiping.
 */
const styles = StyleSheet.create(
  px2dp({
    dots: { marginTop: 20, flexDirection: 'row', justifyContent: 'center', gap: px2dp._px2dp(16) },
    dot: { width: 14, height: 14, borderRadius: 7, borderWidth: 1, borderColor: colors.content },
    current: { borderColor: colors.theme, backgroundColor: colors.theme },
  }),
);
