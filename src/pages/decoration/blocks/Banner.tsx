import { useCallback, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerCarousel, type BannerRecord } from '~/component/BannerCarousel';
import { appStore } from '~/core/appStore';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import type { BlockProps } from './blockTypes';

interface CarouselProps extends Pick<BlockProps, 'config'> {
  /** In design units, when the configuration sets none. */
  defaultHeight: number;
  autoplay: boolean;
  onSlide?: (index: number) => void;
  /** The slide that shows, for a row of dots. */
  current?: number;
}

/** Items of type "height" are settings; all others are slides. */
function BannerBlock({ config, defaultHeight, autoplay, onSlide, current }: CarouselProps) {
  const height = Number(config.find(({ type }) => type === 'height')?.config.height) || defaultHeight;
  // The carousel redraws a slide only for a new record, and the block is built anew with the page.
  const [slides] = useState<BannerRecord[]>(() =>
    config.length === 0
      ? [{}, {}]
      : config
          .filter(({ type }) => type !== 'height')
          .map(
            ({ config: slide, businessType }) => ({ img: slide.image, linkConfig: slide.function, height, businessType }) as BannerRecord,
          ),
  );
  if (slides.length === 0) return null;
  return (
    <View style={[styles.block, { height: px2dp._px2dp(height) }]}>
      <BannerCarousel
        data={slides}
        renderItem={BannerCarousel.renderMainItem}
        sliderWidth={Diment.size.width}
        itemWidth={Diment.size.width}
        autoplay={autoplay}
        onSnapToItem={onSlide}
      />
      {current !== undefined && (
        <View style={styles.dots}>
          {slides.map((_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is known by its place
            <View key={index} style={[styles.dot, index === current && styles.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

/** The page's main carousel. With `changeTopKey` the head of that tab page takes the colours of the slide. */
export function MainBanner({ config, changeTopKey = -1 }: BlockProps) {
  const [current, setCurrent] = useState(0);
  const showSlide = useCallback(
    (index: number) => {
      setCurrent(index);
      if (changeTopKey !== -1) appStore.changeTopColor(changeTopKey, index);
    },
    [changeTopKey],
  );
  // A carousel that is built again, after signing out for example, begins with its first slide.
  useLayoutEffect(() => {
    if (changeTopKey !== -1) appStore.changeTopColor(changeTopKey, 0);
  }, [changeTopKey]);
  return <BannerBlock key={config.length} config={config} defaultHeight={300} autoplay onSlide={showSlide} current={current} />;
}

/** A carousel that only the user turns. */
export const AdBanner = ({ config }: BlockProps) => (
  <BannerBlock key={config.length} config={config} defaultHeight={100} autoplay={false} />
);

const styles = StyleSheet.create({
  block: { width: Diment.size.width, marginTop: px2dp._px2dp(20) },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 10,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 10,
    pointerEvents: 'none',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.title },
  current: { backgroundColor: colors.elbg },
});
