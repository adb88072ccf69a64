/*
 * Draws the pickers of a shop search: area or distance, sort order, and the parts of a category.
 * The choice itself belongs to the parent, which passes the chosen id in and gets each pick
 * through a callback; only the open tab and the loaded lists are kept here. Areas, distances and
 * categories are brought to one shape of id and label so that the same grid of chips can draw
 * them, and each callback turns a chip back into the shape its receiver takes.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { getAreaListByCityCode, getCategoryList } from '~/services/otoSearchApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { wholeCategory } from './ShopResultsStore';

type Id = number | string;

interface Chip {
  id: Id;
  label: string;
}

/**
 * Generic over the chip, so onPress hands back the very element of chips that was tapped. Ids
 * serve as React keys and must be unique within one list.
 */
function Chips<T extends Chip>({ chips, chosen, onPress }: { chips: readonly T[]; chosen: Id; onPress: (chip: T) => void }) {
  return (
    <View style={styles.chips}>
      {chips.map(chip => {
        // A strict comparison: a chip with id 5 is not marked by a chosen '5', so the caller has
        // to keep the type that the list uses.
        const isChosen = chip.id === chosen;
        return (
          <Touchable
            key={chip.id}
            accessibilityRole="button"
            aria-selected={isChosen}
            onPress={() => onPress(chip)}
            containerStyle={[styles.chip, isChosen && styles.chosenChip]}
          >
            <Text numberOfLines={1} style={isChosen ? styles.chosenLabel : styles.label}>
              {chip.label}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Takes no more height than its chips need, and shrinks and scrolls where the parent leaves less
 * room.
 */
const Rows = ({ children }: { children: ReactNode }) => (
  <ScrollView style={styles.rows} contentContainerStyle={styles.area}>
    {children}
  </ScrollView>
);

/**
 * 0 is falsy and so gets the label for any distance, while 3 becomes '3km'. The id is the number
 * of km that onDistance reports.
 */
const distances = [0, 1, 3, 5, 10].map(km => ({ id: km, label: km ? `${km}km` : '全部' }));
/**
 * The const assertion keeps the places as the literals 1 and 2, which setTab demands.
 */
const areaTabs = [
  [1, '区域'],
  [2, '距离'],
] as const;

interface OtoAreaFilterProps {
  /** Shown first: 1 districts, 2 distances. */
  leftType?: 1 | 2;
  selectAreaId?: Id;
  selectDistancesId?: number;
  cityId?: Id;
  onArea: (area: { id: Id; name: string }) => void;
  onDistance: (distance: { value: number; label: string }) => void;
}

/** A district of the city, or how far a shop may be. */
export function OtoAreaFilter({
  leftType = 1,
  selectAreaId = 0,
  selectDistancesId = 1,
  cityId = 0,
  onArea,
  onDistance,
}: OtoAreaFilterProps) {
  // leftType counts only at the first render. Changing tabs swaps the list on show and reports
  // nothing to the parent until a chip is tapped.
  const [tab, setTab] = useState<1 | 2>(leftType);
  // The whole city is an entry of its own under the city's id, so there is something to pick
  // before the districts arrive, or if they never do.
  const [areas, setAreas] = useState<Chip[]>([{ id: cityId, label: '全部' }]);
  useEffect(() => {
    // Keeps the first entry and replaces the rest, so a second load does not pile up districts:
    // [whole, A, B] with an answer of [C] becomes [whole, C]. A failed load leaves the list as it
    // stood.
    getAreaListByCityCode({ city_id: cityId })
      .then(districts => setAreas(([whole]) => [...(whole ? [whole] : []), ...districts.map(({ id, name }) => ({ id, label: name }))]))
      .catch(noop);
  }, [cityId]);
  return (
    <>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {areaTabs.map(([place, title]) => (
          <Touchable
            key={place}
            accessibilityRole="tab"
            aria-selected={place === tab}
            onPress={() => setTab(place)}
            containerStyle={[styles.tab, place === tab && styles.shownTab]}
          >
            <Text style={place === tab && styles.bold}>{title}</Text>
          </Touchable>
        ))}
      </View>
      <Rows>
        {tab === 1 ? (
          <Chips chips={areas} chosen={selectAreaId} onPress={({ id, label }) => onArea({ id, name: label })} />
        ) : (
          <Chips chips={distances} chosen={selectDistancesId} onPress={({ id, label }) => onDistance({ value: id, label })} />
        )}
      </Rows>
    </>
  );
}

/** The server spells the last one so. */
const orders = [
  { code: 'composite', label: '综合排序' },
  { code: 'recent', label: '离我最近' },
  { code: 'high_spend', label: '人均最高' },
  { code: 'low_send', label: '人均最低' },
];

interface OtoSortDropdownProps {
  slectItem?: string;
  onItemSelect: (order: { code: string; label: string }) => void;
}

/**
 * The mark follows slectItem, not the tap, so it moves once the parent passes the new code back.
 */
export const OtoSortDropdown = ({ slectItem = 'composite', onItemSelect }: OtoSortDropdownProps) => (
  <View>
    {orders.map(order => (
      <Touchable
        key={order.code}
        accessibilityRole="button"
        aria-selected={order.code === slectItem}
        onPress={() => onItemSelect(order)}
        containerStyle={styles.order}
      >
        <Text style={order.code === slectItem && styles.bold}>{order.label}</Text>
      </Touchable>
    ))}
  </View>
);

interface OtoCategoryFilterProps {
  parent_id?: Id;
  id?: Id;
  onItemSelect: (category: { id: Id; title: string }) => void;
}

/** The parts of a shop category. */
export function OtoCategoryFilter({ parent_id = wholeCategory, id = wholeCategory, onItemSelect }: OtoCategoryFilterProps) {
  // Empty until the answer comes: unlike the areas, the entry for the whole is added together with
  // the parts, so a failed first load shows no chips.
  const [categories, setCategories] = useState<Chip[]>([]);
  useEffect(() => {
    getCategoryList({ parent_id })
      .then(parts => setCategories([{ id: wholeCategory, label: '全部' }, ...parts.map(part => ({ id: part.id, label: part.title }))]))
      .catch(noop);
  }, [parent_id]);
  return (
    <Rows>
      <Chips chips={categories} chosen={id} onPress={chip => onItemSelect({ id: chip.id, title: chip.label })} />
    </Rows>
  );
}

/**
 * Only the sizes inside px2dp are converted; the entries below it are used as written. A tab
 * always has its 3 wide border, transparent until shownTab colours it, so marking a tab does not
 * move its text.
 */
const styles = StyleSheet.create({
  ...px2dp({
    area: { paddingHorizontal: 15, paddingBottom: 30 },
    chips: { flexDirection: 'row', flexWrap: 'wrap' },
    chip: {
      width: 210,
      height: 64,
      marginHorizontal: 15,
      marginTop: 30,
      paddingHorizontal: 10,
      borderRadius: 8,
      borderWidth: 1,
      borderColor: colors.lineColor,
      alignItems: 'center',
      justifyContent: 'center',
    },
    tabs: { height: 88, flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
    tab: { height: 88, marginHorizontal: 30, justifyContent: 'center', borderBottomWidth: 3, borderBottomColor: 'transparent' },
    order: {
      height: 88,
      marginHorizontal: 30,
      justifyContent: 'center',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.lineColor,
    },
  }),
  rows: { flexGrow: 0, flexShrink: 1 },
  chosenChip: { borderColor: colors.theme, backgroundColor: colors.theme },
  label: { fontSize: 13 },
  chosenLabel: { fontSize: 13, color: '#fff' },
  shownTab: { borderBottomColor: colors.theme },
  bold: { fontWeight: 'bold' },
});
