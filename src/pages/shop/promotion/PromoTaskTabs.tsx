/*
 * Draws the row of stage tabs and, under it, two chips that show the chosen status and level
 * filter. It reads the selected tab and the filters from the store but changes neither: presses go
 * to the callbacks, and the owner updates the store. As an observer it follows the store by
 * itself. The same component can therefore stand in a list's header and in a pinned layer at once.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type PromoteStore, promoteTabs } from './PromoteStore';

/**
 * The tab row and the chip row are 46 each, which makes 92. The task list passes this number on as
 * its pinned height, so it has to change together with those two rows.
 */
export const promoTabsHeight = 92;

interface PromoTaskTabsProps {
  store: PromoteStore;
  /**
   * Receives the tab's place from 0, the form that updateTabIndex takes, and not the
   * publish_status, which is one higher.
   */
  itemClick?: (index: number) => void;
  statusClick?: () => void;
  levelClick?: () => void;
  /**
   * The two flags change just the look and the expanded state of a chip; opening the filter is up
   * to the owner.
   */
  isStatusOpened?: boolean;
  isLevelOpened?: boolean;
}

/** The tabs of the promotion tasks, over the two filters. */
export const PromoTaskTabs = observer(function PromoTaskTabs({
  store,
  itemClick = noop,
  statusClick = noop,
  levelClick = noop,
  isStatusOpened = false,
  isLevelOpened = false,
}: PromoTaskTabsProps) {
  // Must be read during render for the observer to track them. The store replaces filters as a
  // whole object, so a change of any filter redraws the chips.
  const { tabSelectIndex, filters } = store;
  return (
    <View style={styles.head}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {promoteTabs.map((title, index) => {
          const isActive = index === tabSelectIndex;
          return (
            <Touchable
              key={title}
              accessibilityRole="tab"
              accessibilityLabel={title}
              aria-selected={isActive}
              onPress={() => itemClick(index)}
              containerStyle={styles.tab}
            >
              <Text style={[styles.title, isActive && styles.active]}>{title}</Text>
              <View style={[styles.line, isActive && styles.activeLine]} />
            </Touchable>
          );
        })}
      </View>
      <View style={styles.chips}>
        <Chip label={filters.checkedStatus} isOpen={isStatusOpened} onPress={statusClick} />
        <Chip label={filters.checkedLevel} isOpen={isLevelOpened} onPress={levelClick} />
      </View>
    </View>
  );
});

/**
 * The label is the chosen value itself, so a chip reads 全部等级 until a level is picked. Long names
 * are cut to one line.
 */
const Chip = ({ label, isOpen, onPress }: { label: string; isOpen: boolean; onPress: () => void }) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-expanded={isOpen}
    onPress={onPress}
    containerStyle={[styles.chip, isOpen && styles.openChip]}
  >
    <Text numberOfLines={1} style={[styles.chipText, isOpen && styles.openText]}>
      {label}
    </Text>
    <PlainImage source={isOpen ? Images.icon_red_triangle_up : Images.om} style={styles.arrow} />
  </Touchable>
);

/**
 * The line under a title takes up its height and margin on inactive tabs too and merely lacks a
 * colour, so titles don't move when the selection changes.
 */
const styles = StyleSheet.create({
  head: { height: promoTabsHeight, backgroundColor: colors.elbg },
  tabs: { height: 46, flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 15, color: colors.content },
  active: { fontWeight: 'bold', color: colors.theme },
  line: { marginTop: 5, width: 24, height: 3, borderRadius: 2 },
  activeLine: { backgroundColor: colors.theme },
  chips: { height: 46, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  chip: {
    flex: 1,
    height: 30,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: colors.minebg,
  },
  openChip: { backgroundColor: '#FDEEEA' },
  chipText: { flexShrink: 1, fontSize: 13, color: colors.textColor66 },
  openText: { color: colors.theme },
  arrow: { width: 12, height: 12, marginLeft: 6 },
});
