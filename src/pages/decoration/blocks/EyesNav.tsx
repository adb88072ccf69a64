/*
 * Lays link entries out in one or two rows inside a card and, when a row is longer than the card,
 * adds a small track whose thumb follows the scrolling. The block's type picks the grid; from it
 * come the width of an entry, the split into rows and the proportions of the thumb. Scroll events
 * write straight into one animated value, so the thumb moves without rendering the block again.
 */
import { useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { PictureSource } from '~/component/image/pictureSource';
import { useMouseDrag } from '~/component/views/useMouseDrag';
import type { DecorationProp } from '~/core/appTypes';
import type { JumpLink } from '~/core/jumpTypes';
import { useNativeDriver } from '~/feedback/overlay/motion';
import { Diment } from '~/host/metrics';
import { jumpFn } from '~/links/jump';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { BlockProps } from './blockTypes';

/**
 * Both the card's width and the base for the column width and the scroll distance, so these must
 * keep using the same value.
 */
const visibleWidth = Diment.size.width - 20;

/** By type: how many columns fit the screen, and over how many rows the entries are spread. */
const grids = [
  { columns: 4, rows: 1 },
  { columns: 5, rows: 1 },
  { columns: 4, rows: 2 },
  { columns: 5, rows: 2 },
];
/**
 * Keyed by the number of columns, so a grid with another number needs an entry here or its
 * pictures get no size.
 */
const pictureSize = { 4: 48, 5: 38 } as Record<number, number>;

/**
 * An entry takes an equal share of the card, so exactly `columns` of them are in view. A missing
 * title is replaced by a block 16 high with the same top margin, the height of one title line,
 * which keeps the row even.
 */
function Entry({ item: { config, businessType }, columns }: { item: DecorationProp; columns: number }) {
  const title = config.title as string | undefined;
  const size = pictureSize[columns];
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => jumpFn(config.function as JumpLink | undefined, businessType)}
      containerStyle={[styles.entry, { width: visibleWidth / columns }]}
    >
      <Image source={config.image as PictureSource} style={{ width: size, height: size, borderRadius: 24 }} />
      {title ? (
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : (
        <View style={styles.noTitle} />
      )}
    </Touchable>
  );
}

/** A card of round link icons that scrolls sideways. */
export function EyesNav({ config, type = 0, indicatorWidth = 36 }: BlockProps & { indicatorWidth?: number }) {
  // An unknown type falls back to one row of four.
  const { columns, rows } = grids[type] ?? { columns: 4, rows: 1 };
  // Rounding up gives the first row the odd entry: 9 entries in two rows make 5 and 4. With four
  // columns the row of 5 is too long, so the card scrolls.
  const rowLength = Math.ceil(config.length / rows);
  const lines = rows === 1 ? [config] : [config.slice(0, rowLength), config.slice(rowLength)];
  const scrolls = rowLength > columns;

  const [offset] = useState(() => new Animated.Value(0));
  const scroller = useRef<ScrollView>(null);
  useMouseDrag(scroller);
  // Stands after the hooks, since they must run in the same order whether or not there are
  // entries.
  if (config.length === 0) return null;

  // How far the content can scroll. With a visible width of 360, 4 columns and 5 entries in a row
  // it is 90 * 5 - 360 = 90; a track of 36 then has a thumb of 28.8 that travels 7.2. The value is
  // used only when the card scrolls, so the input range ends above zero.
  const hidden = (visibleWidth / columns) * rowLength - visibleWidth;
  return (
    <View style={styles.card}>
      <Animated.ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEnabled={scrolls}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver })}
      >
        <View>
          {lines.map((line, row) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: entries are known by their place
            <View key={row} style={styles.line}>
              {line.map((item, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: as above
                <Entry key={index} item={item} columns={columns} />
              ))}
            </View>
          ))}
        </View>
      </Animated.ScrollView>
      {scrolls && (
        <View style={[styles.track, { width: indicatorWidth }]} testID="scroll-track">
          <Animated.View
            style={[
              styles.thumb,
              {
                width: (indicatorWidth * columns) / rowLength,
                transform: [
                  {
                    translateX: offset.interpolate({
                      inputRange: [0, hidden],
                      outputRange: [0, indicatorWidth * (1 - columns / rowLength)],
                      extrapolate: 'clamp',
                    }),
                  },
                ],
              },
            ]}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: visibleWidth,
    alignSelf: 'center',
    marginTop: px2dp._px2dp(20),
    paddingVertical: 6,
    borderRadius: px2dp._px2dp(16),
    overflow: 'hidden',
    backgroundColor: colors.elbg,
  },
  line: { flexDirection: 'row' },
  entry: { paddingVertical: 6, alignItems: 'center' },
  title: { marginTop: 6, paddingHorizontal: 2, fontSize: 12, lineHeight: 16 },
  noTitle: { width: 40, height: 16, marginTop: 6, backgroundColor: colors.divider },
  track: { height: 3, marginTop: 2, marginBottom: 4, alignSelf: 'center', borderRadius: 2, overflow: 'hidden', backgroundColor: '#D8D8D8' },
  thumb: { height: 3, borderRadius: 2, backgroundColor: colors.tomato },
});
