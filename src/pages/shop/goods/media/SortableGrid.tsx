import { type ReactNode, useRef, useState } from 'react';
import { type GestureResponderEvent, type GestureResponderHandlers, StyleSheet, View } from 'react-native';

/** The touch area of an item passes these on. */
export interface LiftHandlers {
  onLongPress?: () => void;
  onPressOut?: () => void;
}

interface SortableGridProps {
  items: readonly string[];
  /** Width and height of a cell. */
  cell: number;
  renderItem: (item: string, index: number, lift: LiftHandlers) => ReactNode;
  /** Gets the new order once an item was moved. Without it they stay where they are. */
  onSort?: (items: string[]) => void;
  /** After the last item. */
  foot?: ReactNode;
}

interface Drag {
  from: number;
  x: number;
  y: number;
}

export function moveItem<T>(items: readonly T[], from: number, to: number): T[] {
  const rest = items.filter((_, index) => index !== from);
  return [...rest.slice(0, to), ...items.slice(from, from + 1), ...rest.slice(to)];
}

/** Items in as many columns as there is room for. A long press lifts one, which then follows the finger. */
export function SortableGrid({ items, cell, renderItem, onSort, foot }: SortableGridProps) {
  const [drag, setDrag] = useState<Drag>();
  const columns = useRef(1);
  const lifted = useRef<number>(undefined);
  const isMoving = useRef(false);
  const start = useRef({ x: 0, y: 0 });

  const placeOf = (index: number) => ({ x: (index % columns.current) * cell, y: Math.floor(index / columns.current) * cell });
  const targetOf = ({ from, x, y }: Drag) => {
    const own = placeOf(from);
    const column = Math.min(columns.current - 1, Math.max(0, Math.round((own.x + x) / cell)));
    const row = Math.max(0, Math.round((own.y + y) / cell));
    return Math.min(items.length - 1, row * columns.current + column);
  };
  const end = () => {
    lifted.current = undefined;
    isMoving.current = false;
    setDrag(undefined);
  };
  const dragTo = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): Drag | undefined =>
    lifted.current === undefined ? undefined : { from: lifted.current, x: pageX - start.current.x, y: pageY - start.current.y };
  const handlers: GestureResponderHandlers = {
    onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY } }) => {
      // Whatever the touch before has lifted was let go without a move.
      lifted.current = undefined;
      start.current = { x: pageX, y: pageY };
      return false;
    },
    onMoveShouldSetResponderCapture: () => lifted.current !== undefined,
    onResponderGrant: () => {
      isMoving.current = true;
      // The form must not scroll away with it.
      return true;
    },
    onResponderMove: event => setDrag(dragTo(event)),
    onResponderTerminationRequest: () => false,
    onResponderRelease: event => {
      const last = dragTo(event);
      end();
      if (!last || last.from >= items.length) return;
      const to = targetOf(last);
      if (to !== last.from) onSort?.(moveItem(items, last.from, to));
    },
    onResponderTerminate: end,
  };

  const liftOf = (index: number): LiftHandlers =>
    onSort && items.length > 1
      ? {
          onLongPress: () => {
            lifted.current = index;
            setDrag({ from: index, x: 0, y: 0 });
          },
          onPressOut: () => !isMoving.current && setDrag(undefined),
        }
      : {};

  const order = drag ? moveItem([...items.keys()], drag.from, targetOf(drag)) : [];
  const styleOf = (index: number) => {
    if (!drag) return undefined;
    if (index === drag.from) return [styles.lifted, { transform: [{ translateX: drag.x }, { translateY: drag.y }, { scale: 1.1 }] }];
    const [own, next] = [placeOf(index), placeOf(order.indexOf(index))];
    return { transform: [{ translateX: next.x - own.x }, { translateY: next.y - own.y }] };
  };
  return (
    <View
      {...handlers}
      onLayout={({ nativeEvent }) => {
        columns.current = Math.max(1, Math.floor(nativeEvent.layout.width / cell));
      }}
      style={styles.grid}
    >
      {items.map((item, index) => (
        // The same picture may stand in several places.
        <View key={`${item} ${items.slice(0, index).filter(other => other === item).length}`} style={styleOf(index)}>
          {renderItem(item, index, liftOf(index))}
        </View>
      ))}
      {foot}
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' }, lifted: { zIndex: 1, opacity: 0.85 } });
