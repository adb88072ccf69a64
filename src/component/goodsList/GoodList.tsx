import { FlashList, type FlashListProps, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type Ref, useCallback, useImperativeHandle, useMemo, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { FixedButton, type FixedButtonRef } from '~/component/modals/FixedButton';
import { RefreshFrame } from '~/component/refresh/RefreshFrame';
import { noop } from '~/config/constants';
import { GoodItemType } from '~/config/goodsLayouts';
import { movedUnderFinger } from '~/feedback/tapShield';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { guardRow } from '../lists/guardRow';
import { goodsRows, isPaired } from './cellLayouts';
import { GoodItem } from './GoodItem';
import type { GoodsItem } from './goodsItem';
import { ListHead, type ListHeadHandle } from './ListHead';
import { ListRow } from './ListRow';
import { PageShareButton, type PageShareOption } from './PageShareButton';

export interface GoodListHandle {
  scrollTo: (options: { offset?: number; animated?: boolean }) => void;
}

/** `Row` is what a caller's `renderItem` receives: a record, or a pair when the layout shows two in a row. */
export interface GoodListProps<T extends object = GoodsItem, Row = T> extends Omit<FlashListProps<Row>, 'data' | 'renderItem' | 'style'> {
  /** Replaced when goods are added, never changed in place. */
  data?: readonly T[];
  /** Layout key of every cell. */
  goodType?: string;
  /** 1 affiliate guide, 2 local life, 3 mall. */
  businessType?: number;
  /** For cells that stand alone in their row. */
  goodStyle?: StyleProp<ViewStyle>;
  /** A button back to the top, once a window of the list or this far is scrolled; the share button takes its place. */
  needFixedBtn?: boolean | number;
  showShareBtn?: boolean;
  shareBtnOption?: PageShareOption;
  /** Rows are reused: key what keeps a state of its own by its record, and show pictures with `PlainImage`. */
  renderItem?: ListRenderItem<Row>;
  /** Receives the inner list. */
  forwardRef?: Ref<FlashListRef<Row>>;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<GoodListHandle>;
}

const noGoods: readonly never[] = [];

const cellKey = ({ item_id, uid }: GoodsItem) => String(item_id ?? uid);

/** The key of a goods, or of a pair of them. */
export const goodsKey = (row: unknown, index: number) =>
  `goodsitem${index}${Array.isArray(row) ? row.map(cellKey).join('-') : cellKey(row as GoodsItem)}`;

function GoodListView<T extends object = GoodsItem, Row = T>({
  data = noGoods,
  goodType = GoodItemType.Default,
  businessType = 1,
  goodStyle,
  horizontal,
  needFixedBtn = false,
  showShareBtn = false,
  shareBtnOption,
  onScroll = noop,
  renderItem,
  forwardRef,
  style,
  ref,
  ...listOptions
}: GoodListProps<T, Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  const height = useRef(0);
  const topButton = useRef<FixedButtonRef>(null);
  const head = useRef<ListHeadHandle>(null);
  const [rowsBelow, setRowsBelow] = useState(0);
  const isPair = !horizontal && isPaired(goodType);
  // With new rows the list would report its end again: a failed page would be asked for without end.
  const rows = useMemo(() => goodsRows(data, goodType, Boolean(horizontal)) as Row[], [data, goodType, horizontal]);

  const scrollTo = useCallback<GoodListHandle['scrollTo']>(({ offset = 0, animated }) => {
    if (Math.abs((list.current?.getAbsoluteLastScrollOffset() ?? 0) - offset) > 1) movedUnderFinger();
    list.current?.scrollToOffset({ offset, animated });
  }, []);
  useImperativeHandle(ref, () => ({ scrollTo }), [scrollTo]);
  useImperativeHandle(forwardRef, () => list.current as FlashListRef<Row>);

  const renderGoods = useCallback<ListRenderItem<Row>>(
    ({ item }) => {
      const cell = (record: GoodsItem, place: number, cellStyle?: StyleProp<ViewStyle>) => (
        <GoodItem key={place} data={record} type={goodType} businessType={businessType} style={cellStyle} />
      );
      if (isPair) return <View style={styles.pair}>{[item].flat().map((record, place) => cell(record as GoodsItem, place))}</View>;
      return cell(item as GoodsItem, 0, goodStyle);
    },
    [goodType, businessType, goodStyle, isPair],
  );

  const drawRow = renderItem ?? renderGoods;
  const renderRow = useMemo(() => guardRow(drawRow), [drawRow]);

  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = event.nativeEvent.contentOffset;
    topButton.current?.setIsShow(y > (typeof needFixedBtn === 'number' ? needFixedBtn : height.current));
    head.current?.scrolledTo(y);
    onScroll(event);
  };

  const options: Omit<FlashListProps<Row>, 'data' | 'renderItem'> = {
    onEndReachedThreshold: 0.4,
    refreshing: false,
    keyExtractor: goodsKey,
    maxItemsInRecyclePool: 1,
    maintainVisibleContentPosition: keepOffset,
    // The list always draws a whole window of rows, even those that a tall head still keeps far below.
    drawDistance: 250 - rowsBelow / 2,
    scrollEventThrottle: 16, // browsers report only the start and the end of a scroll without it
    ...listOptions,
  };

  return (
    <View
      style={[horizontal ? styles.strip : styles.list, style]}
      onLayout={event => {
        height.current = event.nativeEvent.layout.height;
      }}
    >
      <RefreshFrame refreshing={options.refreshing} onRefresh={options.onRefresh}>
        <FlashList
          {...options}
          ref={list}
          data={rows}
          horizontal={horizontal}
          renderItem={renderRow}
          CellRendererComponent={ListRow}
          ListHeaderComponent={
            options.ListHeaderComponent && <ListHead ref={head} content={options.ListHeaderComponent} onRowsBelow={setRowsBelow} />
          }
          onScroll={handleScroll}
          // A browser's list without height, under another screen, would take itself for ended and load all there is.
          onEndReached={() => {
            if (list.current?.getWindowSize().height !== 0) options.onEndReached?.();
          }}
          // A browser's refresh control keeps the list from measuring itself; the frame serves there.
          onRefresh={Platform.OS === 'web' ? undefined : options.onRefresh}
          contentContainerStyle={[rows.length === 0 && styles.fill, options.contentContainerStyle]}
        />
      </RefreshFrame>
      {showShareBtn && <PageShareButton shareOption={shareBtnOption} />}
      {needFixedBtn !== false && !showShareBtn && <FixedButton ref={topButton} onPress={() => scrollTo({ offset: 0, animated: true })} />}
    </View>
  );
}

/** New goods must not move the list: a new order or a refresh shows its first goods. */
const keepOffset = { disabled: true };

/** The list of goods that all screens share. It loads nothing itself. */
export const GoodList = observer(GoodListView) as typeof GoodListView;

const styles = StyleSheet.create(
  px2dp({
    list: { flex: 1, backgroundColor: colors.divider },
    strip: { backgroundColor: colors.divider },
    pair: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20 },
    fill: { flexGrow: 1 },
  }),
);
