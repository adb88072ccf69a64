import { type RefObject, useEffect, useRef } from 'react';
import { type FlatList, type NativeScrollEvent, type NativeSyntheticEvent, Platform, type ScrollView } from 'react-native';
import { useMouseDrag } from '~/component/views/useMouseDrag';
import { snapPage } from './snapPage';

interface PageSnapOptions {
  height: number;
  count: number;
  onPage: (page: number) => void;
}

/** Scrolling has ended when no event came for so long; a browser doesn't report the end. */
const restTime = 120;

/** Makes a vertical list come to rest on whole pages, each as high as the list. */
export function usePageSnap(list: RefObject<FlatList | null>, { height, count, onPage }: PageSnapOptions) {
  const scroll = useRef({ offset: 0, change: 0, velocity: 0, time: 0 });
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const snap = () => {
    if (count === 0) return;
    const page = snapPage(scroll.current, height, count);
    list.current?.scrollToOffset({ offset: page * height, animated: true });
    onPage(page);
  };
  useMouseDrag(list as unknown as RefObject<ScrollView | null>, { vertical: true, onRelease: snap });

  return {
    scrollEventThrottle: 16,
    onScrollEndDrag: snap,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { y } = nativeEvent.contentOffset;
      const last = scroll.current;
      const time = Date.now();
      const change = y - last.offset;
      scroll.current = { offset: y, change, velocity: change / Math.max(1, time - last.time), time };
      if (Platform.OS !== 'web') return;
      // Touches and the wheel: the browser itself snaps.
      clearTimeout(restTimer.current);
      restTimer.current = setTimeout(() => onPage(Math.round(scroll.current.offset / height)), restTime);
    },
  };
}
