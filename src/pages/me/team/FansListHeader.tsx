/*
 * Builds what scrolls above a team's rows: a button that looks like a search field, the card of
 * counts and the bar for sorting. The bar is exported by itself because TeamFansList draws a
 * second copy, pinned to the top. Neither copy holds state; both draw the sort they are given and
 * report the next one, so they cannot disagree.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { FansSummary } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { FansCountCard } from './FansCountCard';
import { SearchGlass } from './fanParts';
import { type FansSort, sortAfterTap, sortColumns } from './fansStores';

/** What stands above the sort bar is just as high, so that its pinned copy takes its place without a jump. */
export const sortBarTop = 292;
/**
 * Also the pinnedHeight of the list, so the bar in the list and its pinned copy are equally high.
 */
export const sortBarHeight = 42;

interface SortProps {
  sort: FansSort;
  /**
   * Receives the finished new sort, not the column that was tapped.
   */
  onSort: (sort: FansSort) => void;
}

export const FansSortBar = ({ sort, onSort }: SortProps) => (
  <View style={styles.sortBar}>
    {sortColumns.map(({ title, key }, column) => {
      // `sort.column` is a position in sortColumns. With column 1 descending, the second title is
      // dark and its lower arrow black; the other columns keep both arrows grey.
      const isActive = column === sort.column;
      return (
        <Touchable
          key={key}
          accessibilityRole="button"
          aria-selected={isActive}
          onPress={() => onSort(sortAfterTap(sort, column))}
          containerStyle={styles.column}
        >
          <Text numberOfLines={1} style={[styles.columnTitle, isActive && styles.active]}>
            {title}
          </Text>
          <View>
            <Image source={isActive && sort.isAscending ? Images.fans_sort_black_up : Images.fans_sort_grey_up} style={styles.arrow} />
            <Image source={isActive && !sort.isAscending ? Images.fans_sort_black_down : Images.fans_sort_grey_down} style={styles.arrow} />
          </View>
        </Touchable>
      );
    })}
  </View>
);

interface FansListHeaderProps extends SortProps {
  /**
   * Undefined until the first page is there; the card copes with that.
   */
  data?: FansSummary;
  fansType: number;
  searchClick: () => void;
}

/** Above a team: the way to its search, its numbers and its order. */
export const FansListHeader = ({ data, fansType, searchClick, ...sorting }: FansListHeaderProps) => (
  <>
    <View style={styles.top}>
      <Touchable accessibilityRole="button" onPress={searchClick} containerStyle={styles.search}>
        <SearchGlass />
        <Text style={styles.hint}>输入昵称或手机号查询</Text>
      </Touchable>
      <FansCountCard data={data} fansType={fansType} />
    </View>
    <FansSortBar {...sorting} />
  </>
);

/**
 * The height of `top` has to hold its content: 15 padding + 40 search + 15 margin + 205 card =
 * 275, which leaves 17 of the 292 as a gap above the sort bar. Content that outgrows it would run
 * into the bar.
 */
const styles = StyleSheet.create({
  top: { height: sortBarTop, paddingTop: 15 },
  search: {
    height: 40,
    marginHorizontal: 10,
    marginBottom: 15,
    paddingHorizontal: 14,
    borderRadius: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: colors.elbg,
  },
  hint: { fontSize: 13, color: colors.content },
  sortBar: {
    height: sortBarHeight,
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.divider,
    backgroundColor: colors.bodybg,
  },
  column: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  columnTitle: { fontSize: labelSize(13), color: colors.content },
  active: { color: colors.title },
  arrow: { width: 9, height: 9 },
});
