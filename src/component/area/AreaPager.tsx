/*
 * Shows the lists of an area picker as pages, one for each level whose list is there. The caller
 * owns all state: it passes the slots, the level in front and the area being loaded, and gets taps
 * back together with their level. Since levels without a list get no page, page numbers and level
 * numbers can differ, and the pager translates between them in both directions.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';
import { movedUnderFinger } from '~/feedback/tapShield';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type PagerTabBarProps, TabPager } from '../tabs/TabPager';
import type { AreaOption, AreaSlot } from './RegionStore';

interface AreaListProps {
  slot: AreaSlot;
  /**
   * Compared with each row's value to put the spinner beside the tapped area; null stands for
   * none.
   */
  pending: AreaOption['value'] | null;
  accentColor: string;
  onChoose: (area: AreaOption) => void;
}

/**
 * An empty list shows the "暂无可选地区" text, while a slot without a list shows neither rows nor text.
 */
function AreaList({ slot, pending, accentColor, onChoose }: AreaListProps) {
  return (
    <ScrollView>
      {slot.children?.map(area => {
        // By name: stored choices carry their codes as text.
        const chosen = area.label === slot.label;
        return (
          <Touchable
            key={area.value}
            accessibilityRole="button"
            aria-selected={chosen}
            onPress={() => {
              movedUnderFinger(); // the next level follows
              onChoose(area);
            }}
            containerStyle={styles.row}
          >
            <Text style={[styles.name, chosen && { color: accentColor }]}>{area.label}</Text>
            {pending === area.value && <ActivityIndicator size="small" color={accentColor} />}
          </Touchable>
        );
      })}
      {slot.children?.length === 0 && <Text style={styles.empty}>暂无可选地区</Text>}
    </ScrollView>
  );
}

export interface AreaPagerProps {
  slots: readonly AreaSlot[];
  /** The level in front. */
  page: number;
  /**
   * Gets a level, not the number of the page.
   */
  onPage: (level: number) => void;
  onChoose: (area: AreaOption, level: number) => void;
  /** The area whose list is on its way. */
  pending?: AreaOption['value'] | null;
  accentColor: string;
  renderTabBar: (props: PagerTabBarProps) => ReactNode;
}

/** A page with the areas of each open level. */
export function AreaPager({ slots, page, onPage, onChoose, pending = null, accentColor, renderTabBar }: AreaPagerProps) {
  // Each open slot keeps its own level. If only levels 0 and 2 had lists, page 1 would stand for
  // level 2. An empty list still counts as open, so its page can say that there is nothing to
  // choose. When the level in front has no list, the search for its page gives -1; a page number
  // outside the list is reported as level 0.
  const open = slots.flatMap((slot, level) => (slot.children ? [{ slot, level }] : []));
  return (
    <TabPager
      tabs={open.map(({ slot }) => slot.label ?? '请选择')}
      page={open.findIndex(({ level }) => level === page)}
      onPage={index => onPage(open[index]?.level ?? 0)}
      renderTabBar={renderTabBar}
      renderPage={index => {
        // Undefined for a page number that has no open slot, in which case the page stays blank.
        const shown = open[index];
        return (
          shown && <AreaList slot={shown.slot} pending={pending} accentColor={accentColor} onChoose={area => onChoose(area, shown.level)} />
        );
      }}
    />
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', paddingHorizontal: 10, height: px2dp._not(44) },
      name: { fontSize: 14 },
      empty: { marginTop: 40, textAlign: 'center', color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
