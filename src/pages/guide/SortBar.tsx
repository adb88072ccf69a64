/*
 * Draws sort options as a row of tabs and reports each tap as a field plus direction. The parent
 * owns the sort in force and passes it in as `sortKey` and `sortKeySuffix`; the bar keeps a local
 * copy so that a second tap can turn the direction at once. That copy is replaced whenever the
 * parent's sort or the set of fields changes.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { noop } from '~/config/constants';
import type { SortOption } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { SortChange } from './LoadListBaseModel';

export interface SortBarProps {
  /**
   * `field` is the one required part; it serves as key, as comparison value and as the start of
   * the sort string.
   */
  sortList: readonly (Pick<SortOption, 'field'> & Partial<SortOption>)[];
  /** The field and direction of the present sort. */
  sortKey?: string;
  sortKeySuffix?: string;
  /** Counts as the field while `sortKey` is empty. */
  field?: string;
  /** 2, local life, shows no carets. */
  businessType?: number;
  /**
   * Gets the joined form as well as its parts, for example "price_asc", "price" and "asc".
   */
  onSortChange?: (change: SortChange) => void;
  style?: StyleProp<ViewStyle>;
  /** At the right end. */
  children?: ReactNode;
}

/** Sort fields in a row; a second tap on one turns its direction. */
export function SortBar({
  sortList,
  sortKey = '',
  sortKeySuffix = 'des',
  field = '',
  businessType,
  onSortChange = noop,
  style,
  children,
}: SortBarProps) {
  const given = { field: sortKey || field, direction: sortKeySuffix };
  // The inputs are joined to a string because a parent may build a new array in each render, and
  // comparing arrays by identity would reset the state each time.
  const source = `${sortKey} ${sortKeySuffix} ${sortList.map(option => option.field).join()}`;
  const [sort, setSort] = useState({ ...given, source });
  // Setting state while rendering makes React render again before showing anything, so no outdated
  // caret appears. The new `source` must be stored too, or the condition would stay true and loop.
  if (sort.source !== source) setSort({ ...given, source });

  const choose = (option: SortBarProps['sortList'][number]) => {
    const turned = sort.direction === 'des' ? 'asc' : 'des';
    // With "price" sorted "des", a tap on it gives "asc". A tap on another field starts with that
    // option's `def`, or "des" if it has none.
    const direction = option.field === sort.field ? turned : (option.def ?? 'des');
    // The spread keeps `source`, so the choice lasts until the parent passes something different.
    setSort({ ...sort, field: option.field, direction });
    // An empty field stays an empty string instead of becoming "_des".
    const sortK = option.field && `${option.field}_${direction}`;
    onSortChange({ sortK, sortKey: option.field, sortKeySuffix: direction });
  };

  return (
    <View style={[styles.bar, style]}>
      {sortList.map((option, index) => {
        // The highlight follows the parent's `sortKey`, not the local copy; while that is empty
        // the first option is lit. The carets combine this with the local direction.
        const isActive = sortKey ? option.field === sortKey : index === 0;
        return (
          <Touchable
            key={option.field}
            accessibilityRole="button"
            aria-selected={isActive}
            containerStyle={styles.item}
            onPress={() => choose(option)}
          >
            <Text numberOfLines={1} style={[styles.name, isActive && styles.active]}>
              {option.name}
            </Text>
            {Boolean(option.is_sort) && businessType !== 2 && (
              <View style={styles.carets}>
                <Caret name="caret-up" isLit={isActive && sort.direction === 'asc'} />
                <Caret name="caret-down" isLit={isActive && sort.direction === 'des'} />
              </View>
            )}
          </Touchable>
        );
      })}
      {children}
    </View>
  );
}

/**
 * At most one of the two carets is lit, as the direction has one value at a time.
 */
const Caret = ({ name, isLit }: { name: 'caret-up' | 'caret-down'; isLit: boolean }) => (
  <ControlIcon name={name} size={14} color={isLit ? colors.theme : '#bcbcbc'} style={styles.caret} />
);

const styles = StyleSheet.create({
  ...px2dp({
    bar: { height: 80, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
    item: { flex: 1, height: '100%', flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
    carets: { marginLeft: 6 },
  }),
  name: { fontSize: 15, color: colors.title, flexShrink: 1 },
  active: { color: colors.theme },
  // The glyphs fill only the middle of their line.
  caret: { lineHeight: 8, height: 8 },
});
