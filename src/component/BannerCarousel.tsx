import { NavigationContext } from '@react-navigation/native';
import { memo, type ReactElement, useContext, useDeferredValue, useEffect, useLayoutEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type { JumpLink } from '~/core/jumpTypes';
import { Diment } from '~/host/metrics';
import { jumpFn } from '~/links/jump';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { Image } from './image/Image';
import type { PictureSource } from './image/pictureSource';
import { useMouseDrag } from './views/useMouseDrag';

/** A picture's address, or a picture with a link. Anything else gives an empty slide. */
export type BannerItem = string | BannerRecord | null | undefined;

export interface BannerRecord {
  img?: PictureSource;
  /** In design units. */
  height?: number | string;
  linkConfig?: JumpLink;
  businessType?: number;
}

type SlideRenderer<T> = (info: { item: T; index: number }) => ReactElement | null;

export interface BannerCarouselProps<T> {
  data: readonly T[];
  renderItem: SlideRenderer<T>;
  /** Of the carousel, in layout units. */
  sliderWidth?: number;
  itemWidth?: number;
  autoplay?: boolean;
  loop?: boolean;
  /** The slide shown at first. */
  firstItem?: number;
  /** Gets the index of the slide that came to rest. */
  onSnapToItem?: (index: number) => void;
  slideStyle?: StyleProp<ViewStyle>;
  /** As high as its highest slide. Else the owner gives the carousel a height, which the slides fill. */
  fitsSlides?: boolean;
  containerCustomStyle?: StyleProp<ViewStyle>;
}

const autoplayInterval = 3000;
/** Scrolling has ended when no event came for so long; a browser doesn't report the end. */
const restTime = 120;

/** Swiping pictures. When it loops, a copy of the last slide stands before the first and one of the first after the last. */
function Carousel<T>({
  data,
  renderItem,
  sliderWidth = Diment.size.width,
  itemWidth = sliderWidth,
  autoplay = true,
  loop = true,
  firstItem = 0,
  onSnapToItem,
  slideStyle,
  fitsSlides = false,
  containerCustomStyle,
}: BannerCarouselProps<T>) {
  const count = data.length;
  const copies = loop && count > 1 ? 1 : 0;
  const navigation = useContext(NavigationContext);

  const scroller = useRef<ScrollView>(null);
  /** The slide at rest. */
  const index = useRef(firstItem);
  const held = useRef({ byTouch: false, byDrag: false });
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const playTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const scrollToPlace = (place: number, animated: boolean) => scroller.current?.scrollTo({ x: place * sliderWidth, animated });

  const isHeld = () => held.current.byTouch || held.current.byDrag;

  const play = () => {
    clearTimeout(playTimer.current);
    if (!autoplay || count < 2 || isHeld()) return;
    playTimer.current = setTimeout(() => {
      if (navigation?.isFocused() !== false) {
        const next = index.current + 1;
        scrollToPlace(copies || next < count ? next + copies : 0, true);
      }
      play();
    }, autoplayInterval);
  };

  const offset = useRef(0);
  const rest = () => {
    if (isHeld() || count === 0) return;
    const place = Math.round(offset.current / sliderWidth);
    const settled = (place - copies + count) % count;
    // From a copy to the slide that it stands for: the same picture, so nobody sees it.
    if (settled !== place - copies) scrollToPlace(settled + copies, false);
    if (settled !== index.current) {
      index.current = settled;
      onSnapToItem?.(settled);
    }
    play();
  };
  const restSoon = () => {
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(() => latestRest.current(), restTime);
  };
  const latestRest = useRef(rest);
  useEffect(() => {
    latestRest.current = rest;
  });

  const hold = (by: 'byTouch' | 'byDrag', value: boolean) => () => {
    held.current[by] = value;
    play();
    if (!value) restSoon();
  };

  const showCurrent = () => {
    if (index.current >= count) index.current = 0;
    scrollToPlace(index.current + copies, false);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place of the current slide depends on these alone
  useLayoutEffect(showCurrent, [count, copies, sliderWidth]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a redraw of the owner must not restart the wait
  useEffect(() => {
    play();
    return () => {
      clearTimeout(playTimer.current);
      clearTimeout(restTimer.current);
    };
  }, [count, autoplay, copies, sliderWidth, navigation]);

  useMouseDrag(scroller, {
    onGrab: hold('byDrag', true),
    onRelease: dx => {
      const turn = Math.abs(dx) < sliderWidth / 10 ? 0 : -Math.sign(dx);
      const place = index.current + copies + turn;
      scrollToPlace(Math.min(Math.max(place, 0), count - 1 + 2 * copies), true);
      hold('byDrag', false)();
    },
  });

  // The first slide appears at once, the others a moment later.
  const isWhole = useDeferredValue(true, false);
  const slide = (item: T | undefined, position: number, key: string | number) => (
    <View key={key} style={[styles.page, { width: sliderWidth }, fitsSlides && styles.fittingPage]}>
      {(isWhole || key === 0) && (
        <Slide
          item={item}
          index={position}
          renderItem={renderItem as SlideRenderer<unknown>}
          width={itemWidth}
          style={fitsSlides ? styles.fitting : slideStyle}
        />
      )}
    </View>
  );

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={(event: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = event.nativeEvent.contentOffset.x;
        restSoon();
      }}
      onTouchStart={hold('byTouch', true)}
      onTouchEnd={hold('byTouch', false)}
      onTouchCancel={hold('byTouch', false)}
      onScrollBeginDrag={hold('byDrag', true)}
      onScrollEndDrag={hold('byDrag', false)}
      onLayout={showCurrent}
      style={[{ width: sliderWidth }, containerCustomStyle]}
    >
      {copies > 0 && slide(data[count - 1], count - 1, 'before')}
      {data.map((item, position) => slide(item, position, position))}
      {copies > 0 && slide(data[0], 0, 'after')}
    </ScrollView>
  );
}

interface SlideProps {
  item: unknown;
  index: number;
  renderItem: SlideRenderer<unknown>;
  width: number;
  style?: StyleProp<ViewStyle>;
}

/** Redrawn for a new record only: owners redraw the carousel at every turn, for their dots. */
const Slide = memo(function Slide({ item, index, renderItem, width, style }: SlideProps) {
  return <View style={[styles.slide, { width }, style]}>{renderItem({ item, index })}</View>;
});

const slideRenderer = (box: ViewStyle) =>
  function renderSlide({ item }: { item: BannerItem }) {
    if (typeof item === 'string') {
      return (
        <View style={box}>
          <Image source={item} style={styles.picture} />
        </View>
      );
    }
    if (!item?.img) return <View style={[box, styles.empty]} />;
    const height = Number(item.height);
    return (
      <Touchable
        onPress={() => jumpFn(item.linkConfig, item.businessType)}
        containerStyle={[box, height ? { height: px2dp._px2dp(height) } : undefined]}
      >
        <Image source={item.img} style={styles.picture} />
      </Touchable>
    );
  };

const full: ViewStyle = { width: '100%', height: '100%' };

export const BannerCarousel = Object.assign(Carousel, {
  renderMainItem: slideRenderer(full),
  renderSubItem: slideRenderer(full),
  /** Square pictures, for goods. */
  renderPdItem: slideRenderer({ width: '100%', height: Diment.size.width }),
});

const styles = StyleSheet.create({
  page: { height: '100%', alignItems: 'center' },
  slide: { height: '100%' },
  fitting: { height: 'auto' },
  fittingPage: { height: 'auto', alignSelf: 'flex-start' },
  picture: { width: '100%', height: '100%' },
  empty: { backgroundColor: colors.minebg },
});
