import { cloneElement, type ReactElement, type Ref, useEffect, useImperativeHandle, useReducer, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { movedUnderFinger } from '~/feedback/tapShield';
import { Diment } from '~/host/metrics';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { useMouseDrag } from '../views/useMouseDrag';

const sampleTabs = ['精选', '女装', '男装', '内衣', '美妆', '配饰', '鞋品', '箱包', '儿童', '母婴', '居家', '美食', '数码', '家电', '车品'];

export interface TabRenderInfo<T> {
  item: T;
  index: number;
  isActive: boolean;
  isLast: boolean;
  onPress: () => void;
}

export interface TabChooser {
  setActiveByIndex(index: number, notify?: boolean): void;
}

export interface ScrollTabBarHandle extends TabChooser {
  /** 0 until it has been measured. */
  getActiveWidth(): number;
  /** For an owner that has changed the bar's own width. */
  scrollToActive(): void;
}

export interface ScrollTabBarProps<T> extends Omit<ScrollViewProps, 'style' | 'ref'> {
  data?: readonly T[];
  /** The active tab at start and again whenever this changes. */
  initPage?: number;
  /** Where the active tab comes to rest: its left edge at the bar's start, or its middle at the window's. */
  stopPosition?: 'left' | 'center' | 'right';
  onChange?: (index: number) => void;
  /** Of the names, in the standard look. */
  color?: string;
  /** The element must take a reference to a view, whose width is then measured. */
  renderItem?: (info: TabRenderInfo<T>) => ReactElement<{ ref?: Ref<View> }>;
  style?: StyleProp<ViewStyle>;
  scrollContentStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ScrollTabBarHandle>;
}

/** A scrolling row of tabs that keeps the active one in view. */
export function ScrollTabBar<T>({
  data = sampleTabs as readonly unknown[] as readonly T[],
  initPage = 0,
  stopPosition = 'left',
  onChange,
  color = '#fff',
  renderItem = info => renderDefaultTab(info, color),
  style,
  scrollContentStyle,
  ref,
  ...rest
}: ScrollTabBarProps<T>) {
  const [followed, setFollowed] = useState(initPage);
  const [active, setActive] = useState(initPage);
  if (initPage !== followed) {
    setFollowed(initPage);
    setActive(initPage);
  }

  const setActiveByIndex = (index: number, notify = false) => {
    if (index === active) return;
    setActive(index);
    if (notify) onChange?.(index);
  };
  const scroller = useRef<ScrollView>(null);
  useMouseDrag(scroller);
  const tabs = useRef<(View | null)[]>([]);
  const restingAt = useRef<string>(undefined);
  const place = useRef({ width: 0, x: 0 });
  useImperativeHandle(ref, () => ({
    setActiveByIndex,
    getActiveWidth: () => place.current.width,
    scrollToActive: () => scroller.current?.scrollTo({ x: place.current.x, animated: true }),
  }));

  const [, measureAnew] = useReducer((count: number) => count + 1, 0);
  // After every redraw: the owner may have changed the width of any tab.
  useEffect(() => {
    let stale = false;
    Promise.all(tabs.current.slice(0, data.length).map(measureWidth)).then(widths => {
      if (stale) return;
      const before = widths.slice(0, active).reduce((sum, width) => sum + width, 0);
      const toMiddle = stopPosition === 'center' ? (widths[active] ?? 0) / 2 - Diment.size.width / 2 : 0;
      const x = Math.max(0, before + toMiddle);
      place.current = { width: widths[active] ?? 0, x };
      // A redraw that moves no tab must not pull the bar back from where the user has scrolled it.
      const rest = `${active}:${Math.round(x)}`;
      if (rest === restingAt.current) return;
      scroller.current?.scrollTo({ x, animated: restingAt.current !== undefined });
      restingAt.current = rest;
    });
    return () => {
      stale = true;
    };
  });

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      {...rest}
      // Before its tabs are laid out a bar can't scroll.
      onContentSizeChange={() => {
        restingAt.current = undefined;
        measureAnew();
      }}
      ref={scroller}
      style={[styles.bar, style]}
      contentContainerStyle={scrollContentStyle}
    >
      {data.map((item, index) =>
        cloneElement(
          renderItem({
            item,
            index,
            isActive: index === active,
            isLast: index === data.length - 1,
            onPress: () => {
              if (index !== active) movedUnderFinger(); // the bar scrolls
              setActiveByIndex(index, true);
            },
          }),
          {
            // biome-ignore lint/suspicious/noArrayIndexKey: a tab is known by its place
            key: index,
            ref: (tab: View | null) => {
              tabs.current[index] = tab;
            },
          },
        ),
      )}
    </ScrollView>
  );
}

const measureWidth = (tab: View | null) =>
  new Promise<number>(resolve => {
    if (tab) tab.measure((_x, _y, width) => resolve(width));
    else resolve(0);
  });

function renderDefaultTab<T>({ item, isActive, onPress }: TabRenderInfo<T>, color: string) {
  return (
    <Touchable accessibilityRole="tab" aria-selected={isActive} onPress={onPress} containerStyle={styles.tab}>
      <Text aria-hidden style={[styles.activeName, styles.hidden]}>
        {String(item)}
      </Text>
      <Text style={[styles.name, isActive && styles.activeName, { color }]}>{String(item)}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create(
  px2dp({
    bar: { flex: 1, height: 78 },
    tab: { height: '100%', justifyContent: 'center', paddingHorizontal: 20 },
    // Gives the tab the width of its active look, so that it never changes its width.
    hidden: { opacity: 0 },
    name: { position: 'absolute', left: 0, right: 0, textAlign: 'center', fontSize: 14 },
    activeName: { fontSize: 16, fontWeight: '600' },
  }),
);
