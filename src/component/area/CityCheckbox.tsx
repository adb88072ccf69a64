/*
 * Lets the user tick provinces, cities and districts in three columns beside each other. The area
 * tree is loaded once at mounting and combined with the areas passed in; from then on a single
 * selection object holds the ticked values and the province and city whose children are on show.
 * Each tap replaces that object through a function that takes the old one and the tapped node.
 * Confirming hands the owner what `definite` makes of the selection.
 */
import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { PickerSheetBar } from '../pickers/PickerSheetBar';
import {
  type AreaSelection,
  areaAll,
  areaClick,
  cityAll,
  cityClick,
  definite,
  type PublishArea,
  provinceAll,
  provinceClick,
  publishArea,
} from './areaSelection';
import { loadAreaTree, type PublishAreaNode } from './areaTree';

interface ColumnProps {
  nodes?: readonly PublishAreaNode[];
  /**
   * The same set goes to all three columns, and each looks up the values of its own nodes in it.
   */
  selected: ReadonlySet<string>;
  /** The node whose children stand in the next column. */
  current?: PublishAreaNode;
  onPress: (node: PublishAreaNode) => void;
  /** The column offers to select or clear all of it. */
  onAll?: (on: boolean) => void;
}

/**
 * The row of `current` is found by identity, so it has to be the very object that stands in
 * `nodes`, not a copy. Without `nodes` the column stays empty.
 */
function Column({ nodes = [], selected, current, onPress, onAll }: ColumnProps) {
  // With two of three nodes ticked this is false and the button sends `onAll(true)`; with all
  // three it sends `onAll(false)`. It is also true for an empty list, which is why the button
  // needs at least one node to appear.
  const all = nodes.every(node => selected.has(node.value));
  return (
    <View style={styles.column}>
      {onAll && nodes.length > 0 && (
        <Touchable accessibilityRole="button" onPress={() => onAll(!all)} containerStyle={styles.all}>
          <Text style={all ? styles.clearAll : styles.selectAll}>{all ? '取消全选' : '全选'}</Text>
        </Touchable>
      )}
      {/* Another parent's children start at the top. */}
      <ScrollView key={nodes[0]?.value}>
        {nodes.map(node => (
          <Touchable
            key={node.value}
            accessibilityRole="checkbox"
            aria-checked={selected.has(node.value)}
            onPress={() => onPress(node)}
            containerStyle={[styles.row, node === current && styles.current]}
          >
            <Text numberOfLines={1} style={selected.has(node.value) && styles.selected}>
              {node.label}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

export interface CityCheckboxProps {
  pickerTitle?: string;
  /**
   * Read for the first selection only. Later values of this prop change nothing, and a retry after
   * a failed load still uses the first one.
   */
  publish_area?: readonly PublishArea[];
  /** Taps select; without it they only browse. */
  isCityEdit?: boolean;
  /**
   * Called at a confirmation, and only once the tree is there; before that the tap does nothing.
   */
  cityCheckbox?: (areas: PublishArea[]) => void;
}

/** Chooses any set of districts in three columns. Its owner closes the sheet. */
export function CityCheckbox({ pickerTitle = '', publish_area = [], isCityEdit = false, cityCheckbox = noop }: CityCheckboxProps) {
  // Undefined until the tree has arrived. Until then the spinner or the retry text stands in place
  // of the columns.
  const [selection, setSelection] = useState<AreaSelection>();
  const [failed, setFailed] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the picker starts from the areas that it was opened with
  const load = useCallback(() => {
    // Brings the spinner back in place of the retry text when the user tries again.
    setFailed(false);
    loadAreaTree().then(
      tree => setSelection(publishArea(tree, publish_area)),
      () => setFailed(true),
    );
  }, []);
  // `load` keeps its identity, so this runs once for each mounting. It returns nothing, so React
  // has no cleanup to call.
  useEffect(load, [load]);

  // Turns a function of selection and value into a handler that takes only the value. The updater
  // form builds on the latest selection, so two quick taps both count, and an undefined selection
  // stays undefined. The comma in `<T,>` keeps the parser from reading it as a JSX tag.
  const column = <T,>(change: (selection: AreaSelection, value: T) => AreaSelection) => {
    return (value: T) => setSelection(before => before && change(before, value));
  };
  // The city is cleared because it belongs to the province shown before; otherwise the third
  // column would go on listing that city's districts beside the new province. The ticked values
  // are carried over unchanged.
  const browseProvince = (before: AreaSelection, province: PublishAreaNode) => ({ ...before, province, city: undefined });
  const browseCity = (before: AreaSelection, city: PublishAreaNode) => ({ ...before, city });
  // Editing decides which handlers the columns get, and the buttons for all of a column exist only
  // then. Districts have nothing below them to browse, so outside editing their taps do nothing
  // and no row is marked as current.
  return (
    <View>
      <PickerSheetBar title={pickerTitle} onConfirm={() => selection && cityCheckbox(definite(selection))} style={styles.bar} />
      <View style={styles.columns}>
        {selection ? (
          <>
            <Column
              nodes={selection.provinceList}
              current={selection.province}
              selected={selection.selected}
              onPress={column(isCityEdit ? provinceClick : browseProvince)}
              onAll={isCityEdit ? column(provinceAll) : undefined}
            />
            <Column
              nodes={selection.province?.children}
              current={selection.city}
              selected={selection.selected}
              onPress={column(isCityEdit ? cityClick : browseCity)}
              onAll={isCityEdit ? column(cityAll) : undefined}
            />
            <Column
              nodes={selection.city?.children}
              selected={selection.selected}
              onPress={isCityEdit ? column(areaClick) : noop}
              onAll={isCityEdit ? column(areaAll) : undefined}
            />
          </>
        ) : (
          <View style={styles.waiting}>
            {failed ? <Text onPress={load}>加载失败，点击重试</Text> : <ActivityIndicator color={colors.theme} />}
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The columns are as high as the screen is wide, measured once when the module loads.
 */
const styles = StyleSheet.create(
  px2dp({
    bar: { backgroundColor: colors.minebg },
    columns: { height: px2dp._not(Diment.size.width), flexDirection: 'row', backgroundColor: colors.elbg },
    column: { flex: 1 },
    all: { height: px2dp._not(40), justifyContent: 'center', paddingHorizontal: 20 },
    selectAll: { color: colors.color979797 },
    clearAll: { color: colors.theme },
    row: { height: px2dp._not(40), justifyContent: 'center', paddingHorizontal: 20 },
    current: { backgroundColor: colors.bodybg },
    selected: { color: '#F2343B' },
    waiting: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  }),
);
