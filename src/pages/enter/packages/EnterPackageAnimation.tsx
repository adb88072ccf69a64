/*
 * Draws equally wide tabs and slides a marker below the active one. Taps and the pager's calls
 * through the ref both pass through `setActiveByIndex`, but only a tap goes on to the parent. The
 * animated value counts in tab indexes and is multiplied by the measured cell width when drawn, so
 * a new layout width needs no new animation.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { EnterPackage } from '~/services/enterTypes';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface PackageTabs {
  /** Only a tap is reported by `onChange`: a swipe is known to the pager already. */
  setActiveByIndex: (index: number, isTap?: boolean) => void;
}

interface EnterPackageAnimationProps {
  list: readonly EnterPackage[];
  onChange: (index: number) => void;
  ref?: Ref<PackageTabs>;
}

/** The packages' titles over a marker that slides. */
export function EnterPackageAnimation({ list, onChange, ref }: EnterPackageAnimationProps) {
  const [active, setActive] = useState(0);
  const [width, setWidth] = useState(0);
  // Kept in a ref, because a new value on a render would throw the marker back to the first tab.
  const place = useRef(new Animated.Value(0)).current;

  const setActiveByIndex = (index: number, isTap = false) => {
    // Also ends the echo when the pager reports the page to which a tap has just sent it.
    if (index === active) return;
    // The native driver can move a transform but not `left`, so the sliding is left to
    // `translateX`.
    Animated.timing(place, { toValue: index, duration: 300, useNativeDriver: true }).start();
    setActive(index);
    if (isTap) onChange(index);
  };
  // Without a dependency list the handle is renewed after each render; an older one would compare
  // with an outdated `active`.
  useImperativeHandle(ref, () => ({ setActiveByIndex }));

  // With a width of 360, three tabs and a marker 35 wide, a cell is 120 and `left` is 42.5; index
  // 2 then shifts the marker by 240. Before the first layout the width is 0 and no marker is
  // drawn.
  const cell = width / list.length;
  return (
    <View accessibilityRole="tablist" style={styles.bar} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      {list.map(({ goods_id, title }, index) => (
        <Touchable
          key={goods_id}
          accessibilityRole="tab"
          aria-selected={index === active}
          onPress={() => setActiveByIndex(index, true)}
          containerStyle={styles.cell}
        >
          <Text numberOfLines={1} style={[styles.title, index === active && styles.active]}>
            {title}
          </Text>
        </Touchable>
      ))}
      {width > 0 && (
        <Animated.View
          style={[styles.marker, { left: (cell - styles.marker.width) / 2, transform: [{ translateX: Animated.multiply(place, cell) }] }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      bar: { height: 44, flexDirection: 'row' },
      cell: { flex: 1, paddingHorizontal: 4, justifyContent: 'center', alignItems: 'center' },
      title: { fontSize: 16 },
      active: { fontWeight: '600' },
      marker: { position: 'absolute', bottom: 4, width: 35, height: 2, borderRadius: 1, backgroundColor: '#373737' },
    },
    { uiWidthPx: 375 },
  ),
);
