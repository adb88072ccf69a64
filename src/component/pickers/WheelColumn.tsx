import { memo, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Pressable, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { useMouseDrag } from '../views/useMouseDrag';

export const wheelRowHeight = 50;

interface WheelRowsProps {
  items: readonly string[];
  fontSize: number;
  onTap: (index: number) => void;
}

const sameRows = (before: WheelRowsProps, now: WheelRowsProps) =>
  before.fontSize === now.fontSize &&
  before.items.length === now.items.length &&
  before.items.every((item, index) => item === now.items[index]);

const WheelRows = memo(
  ({ items, fontSize, onTap }: WheelRowsProps) =>
    items.map((item, index) => (
      <Pressable key={item} focusable={false} onPress={() => onTap(index)} style={[styles.row, snappingRow]}>
        <Text numberOfLines={1} style={[styles.item, { fontSize }]}>
          {item}
        </Text>
      </Pressable>
    )),
  sameRows,
);

export interface WheelColumnProps {
  items: readonly string[];
  /** The item in the window at first, and again whenever the items change. */
  index: number;
  /** Called for each item that comes into the window. */
  onTurn: (index: number) => void;
  /** In layout units. */
  height: number;
  fontSize?: number;
  label?: string;
}

/** A wheel of texts, of which the one in the middle is chosen. It turns by touch, mouse and mouse wheel, and goes to a tapped row. */
export function WheelColumn({ items, index, onTurn, height, fontSize = 20, label }: WheelColumnProps) {
  const scroller = useRef<ScrollView>(null);
  const shown = useRef(index);
  // Fixed: Android scrolls there whenever it changes, which would pull the wheel out of the finger's hands.
  const [start] = useState({ x: 0, y: Math.max(0, index) * wheelRowHeight });
  const goTo = (row: number, animated: boolean) => scroller.current?.scrollTo({ y: row * wheelRowHeight, animated });
  useMouseDrag(scroller, { vertical: true, onRelease: (_, offset) => goTo(Math.round(offset / wheelRowHeight), true) });
  const place = () => {
    shown.current = Math.max(0, index);
    goTo(shown.current, false);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: turning changes the index too, and must not be disturbed
  useLayoutEffect(place, [items.length, items[0]]);

  const report = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const row = Math.max(0, Math.min(items.length - 1, Math.round(nativeEvent.contentOffset.y / wheelRowHeight)));
    if (row === shown.current || items.length === 0) return;
    shown.current = row;
    onTurn(row);
  };
  const margin = (height - wheelRowHeight) / 2;
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={Math.max(0, items.length - 1)}
      aria-valuenow={Math.max(0, index)}
      aria-valuetext={items[index]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => goTo(shown.current + (nativeEvent.actionName === 'increment' ? 1 : -1), true)}
      style={[styles.column, { height }]}
    >
      <ScrollView
        ref={scroller}
        style={snappingList}
        contentContainerStyle={{ paddingVertical: margin }}
        contentOffset={start}
        onContentSizeChange={place}
        onScroll={report}
        scrollEventThrottle={16}
        snapToInterval={wheelRowHeight}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
      >
        <WheelRows items={items} fontSize={fontSize} onTap={row => goTo(row, true)} />
      </ScrollView>
      <View style={[styles.veil, { top: 0, height: margin }]} />
      <View style={[styles.veil, { bottom: 0, height: margin }]} />
    </View>
  );
}

// A browser snaps by these; phones by the interval.
const snappingList = { scrollSnapType: 'y mandatory' } as ViewStyle;
const snappingRow = { scrollSnapAlign: 'center' } as ViewStyle;

const styles = StyleSheet.create({
  column: { flex: 1 },
  row: { height: wheelRowHeight, justifyContent: 'center', alignItems: 'center', userSelect: 'none' },
  item: { color: colors.font },
  veil: { position: 'absolute', left: 0, right: 0, backgroundColor: 'rgba(249,249,249,0.65)', pointerEvents: 'none' },
});
