/*
 * Holds what differs between the two screens that show membership levels, as one table keyed by
 * look. MemberLevels reads the tab bar, the pager options and the rule for unknown levels from it,
 * while LevelGoods reads the goods, heading, benefits and price entries. The shared screens
 * therefore need no branches of their own on the look.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image, NetImage } from '~/component/image/Image';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { ScrollTabBar } from '~/component/tabs/ScrollTabBar';
import type { TabPagerProps } from '~/component/tabs/TabPager';
import { GetPrices } from '~/core/getPrices';
import { Diment } from '~/host/metrics';
import type { Amount, MemberLevel } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { isRecord } from '~/utils/checks';

/**
 * A controlled bar: active comes from the pager, and onChange takes the index of the wanted tab.
 */
interface LevelTabBarProps {
  tabs: readonly string[];
  active: number;
  onChange: (index: number) => void;
}

interface Look {
  TabBar: (props: LevelTabBarProps) => ReactNode;
  pager?: Partial<TabPagerProps>;
  /** A wanted level without a tab is named all the same; else the first one opens. */
  mayBeUnknown: boolean;
  /** The first goods come with the levels. */
  hasFirstGoods: boolean;
  /**
   * Told both the level and whether rows have been loaded, since the two looks judge by different
   * ones.
   */
  hasHeading: (level: MemberLevel, hasGoods: boolean) => boolean;
  Benefits: (props: { source: string }) => ReactNode;
  /**
   * The centre look runs prices through GetPrices; the page look shows them as they came.
   */
  price: (price: Amount) => Amount;
}

/** Four titles to a window, side by side. */
const QuarterTabBar = ({ tabs, active, onChange }: LevelTabBarProps) => (
  <View style={styles.bar}>
    <ScrollTabBar
      data={tabs}
      initPage={active}
      onChange={onChange}
      stopPosition="center"
      style={styles.scroller}
      renderItem={({ item, isActive, onPress }) => (
        <Touchable
          accessibilityRole="tab"
          accessibilityLabel={item}
          aria-selected={isActive}
          onPress={onPress}
          containerStyle={[styles.tab, !isActive && styles.faded]}
        >
          <Text numberOfLines={1} style={styles.title}>
            {item}
          </Text>
          <View style={[styles.mark, isActive && styles.marked]} />
        </Touchable>
      )}
    />
  </View>
);

/** The two screens of the levels. */
export const looks = {
  centre: {
    TabBar: props => <LinedTabBar {...props} isBold />,
    mayBeUnknown: true,
    hasFirstGoods: true,
    // Waits for rows, so the heading does not stand over an empty list.
    hasHeading: (_, hasGoods) => hasGoods,
    Benefits: ({ source }) => <Image source={source} style={styles.wide} />,
    price: GetPrices,
  },
  page: {
    TabBar: QuarterTabBar,
    pager: { animationEnabled: false },
    mayBeUnknown: false,
    hasFirstGoods: false,
    // Goes by the shape of the goods sent with the level and not by loaded rows, so the heading
    // can stand before the first page has arrived.
    hasHeading: ({ goods }) => isRecord(goods),
    // The width takes off the card's side margins of 10 each: 370 in a window 390 wide.
    Benefits: ({ source }) => (
      <View style={styles.card}>
        <NetImage source={source} width={Diment.size.width - 20} />
      </View>
    ),
    price: price => price,
  },
} satisfies Record<string, Look> as Record<'centre' | 'page', Look>;

/**
 * The cast above gives both entries the full Look type, so pager can be read from either although
 * centre sets none. It also fixes the keys: a further look has to be added to that union to become
 * part of this type.
 */
export type LevelLook = keyof typeof looks;

/**
 * Each tab is a quarter of the window, 97.5 when it is 390 wide. The mark keeps its size on
 * inactive tabs and only gains a colour when active, so titles do not move.
 */
const styles = StyleSheet.create({
  wide: { width: Diment.size.width, height: px2dp._px2dp(380) },
  card: { marginTop: 10, marginHorizontal: 10, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.elbg },
  bar: { height: 44, flexDirection: 'row', backgroundColor: colors.elbg },
  scroller: { height: 44 },
  tab: { width: Diment.size.width / 4, height: 44, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.6 },
  title: { fontSize: 15, fontWeight: 'bold' },
  mark: { marginTop: 4, width: 40, height: 3, borderRadius: 1.5 },
  marked: { backgroundColor: colors.colorCBAA6B },
});
