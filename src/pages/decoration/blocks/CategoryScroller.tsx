/*
 * Drops a grid of entries over the page and reports the index of the one picked. The component
 * draws nothing in its own place: its handle mounts a Panel in the overlay layer and keeps the
 * overlay's handle in a ref. Because the panel lives outside this component's tree, it has to be
 * destroyed explicitly after a pick, on back, when the screen loses focus and on unmounting.
 */
import { NavigationContext } from '@react-navigation/native';
import { type Ref, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { PictureSource } from '~/component/image/pictureSource';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { Diment, statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface Entry {
  name: string;
  icon?: PictureSource;
}

export interface CategoryScrollerHandle {
  /** `top` is for this time only. */
  open(top?: number): void;
  close(): void;
  /** Opens when closed, closes when open. */
  trigger(top?: number): void;
}

interface CategoryScrollerProps {
  data: readonly Entry[];
  /** Where the panel begins, from the top of the window. */
  topHeight?: number;
  onItemPress: (item: { i: number }) => void;
  ref?: Ref<CategoryScrollerHandle>;
}

/** All categories as a grid of pictures that drops down under the head of the page. */
export function CategoryScroller({ data, topHeight = statusBarHeight() + px2dp._px2dp(160), onItemPress, ref }: CategoryScrollerProps) {
  const panel = useRef<OverlayHandle>(undefined);
  const close = () => panel.current?.destroy();
  // A second call while the panel is open is ignored, so panels do not pile up and the first `top`
  // stays. The element is made here, so an open panel keeps the data it was opened with.
  const open = (top = topHeight) => {
    if (panel.current?.isOpen) return;
    // The choice is reported before the panel is told to close.
    const pick = (i: number) => {
      onItemPress({ i });
      close();
    };
    panel.current = overlay.mount(<Panel data={data} top={top} onPick={pick} onClose={close} />, 'sheet', {
      onBack: close,
      keepsScreens: true,
    });
  };
  // Without a dependency list the handle is made again after each render, so `open` works with the
  // latest data, callback and `topHeight`.
  useImperativeHandle(ref, () => ({ open, close, trigger: top => (panel.current?.isOpen ? close() : open(top)) }));

  const navigation = useContext(NavigationContext);
  // Losing focus does not unmount a screen, so blur needs a listener of its own; the cleanup
  // covers unmounting. Outside a navigator there is no context, and only the cleanup applies.
  useEffect(() => {
    const unsubscribe = navigation?.addListener('blur', () => panel.current?.destroy());
    return () => {
      unsubscribe?.();
      panel.current?.destroy();
    };
  }, [navigation]);
  return null;
}

const columns = 4;
/**
 * The 40 taken off is the grid's horizontal padding, 20 on each side, so four cells fill one row.
 * Change it together with `paddingHorizontal` in the styles.
 */
const cellSize = (Diment.size.width - px2dp._px2dp(40)) / columns;
/**
 * Kept free below the box for the close button.
 */
const closeRoom = 80;

interface PanelProps {
  data: readonly Entry[];
  top: number;
  onPick: (index: number) => void;
  onClose: () => void;
}

function Panel({ data, top, onPick, onClose }: PanelProps) {
  const [opening] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Height and background colour are animated, and the native driver supports neither of them
    // here, so this runs in JavaScript.
    const spring = Animated.spring(opening, { toValue: 1, bounciness: 0, speed: 16, useNativeDriver: false });
    spring.start();
    return () => spring.stop();
  }, [opening]);

  // Ten entries need ceil(10 / 4) = 3 rows, plus the grid's bottom padding of 50.
  const wanted = cellSize * Math.ceil(data.length / columns) + px2dp._px2dp(50);
  // Limited to the room under `top`: a window 800 high with `top` 120 leaves 800 - 120 - 80 = 600,
  // and further rows scroll. At least one row's height is allowed, however low the panel begins.
  const height = Math.min(wanted, Math.max(cellSize, Diment.size.height - top - closeRoom));
  return (
    <Animated.View
      style={[styles.area, { top, backgroundColor: opening.interpolate({ inputRange: [0, 1], outputRange: ['#00000000', '#00000050'] }) }]}
    >
      <Animated.View style={[styles.box, { height: opening.interpolate({ inputRange: [0, 1], outputRange: [0, height] }) }]}>
        <ScrollView contentContainerStyle={styles.grid}>
          {data.map(({ name, icon }, index) => (
            <Pressable
              // biome-ignore lint/suspicious/noArrayIndexKey: an entry is known by its place
              key={index}
              accessibilityRole="button"
              onPress={() => onPick(index)}
              style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
            >
              {icon ? <Image source={icon} style={styles.icon} /> : <View style={[styles.icon, styles.noIcon]} />}
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      </Animated.View>
      <Animated.View style={[styles.close, { opacity: opening }]}>
        <Pressable accessibilityRole="button" accessibilityLabel="收起" onPress={onClose}>
          <ControlIcon name="closecircleo" size={40} color="#fff" />
        </Pressable>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    area: { position: 'absolute', left: 0, right: 0, bottom: 0 },
    box: { borderBottomLeftRadius: 40, borderBottomRightRadius: 40, overflow: 'hidden', backgroundColor: colors.elbg },
    grid: { paddingHorizontal: 20, paddingBottom: 50, flexDirection: 'row', flexWrap: 'wrap' },
    cell: {
      width: px2dp._not(cellSize),
      height: px2dp._not(cellSize),
      justifyContent: 'center',
      alignItems: 'center',
    },
    pressed: { opacity: 0.5 },
    icon: { width: px2dp._not(cellSize * 0.6), height: px2dp._not(cellSize * 0.6) },
    noIcon: { backgroundColor: colors.divider },
    name: { marginTop: 10, fontSize: 12, lineHeight: 15 },
    close: { marginTop: 30, alignItems: 'center' },
  }),
);
