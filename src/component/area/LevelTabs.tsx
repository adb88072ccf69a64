/*
 * Draws the tab bars that the area pickers give to their pager. Both bars share one row of tabs,
 * fed with the pager's labels, active index and page change function. The plain bar limits the
 * width of its labels, while the other adds a confirm button at its right end. No state is kept
 * here; the active tab and the chosen values come from outside in each render.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { PagerTabBarProps } from '../tabs/TabPager';
import type { AreaSlot } from './RegionStore';

export interface RegionTabsProps extends Pick<PagerTabBarProps, 'tabs' | 'activeTab' | 'goToPage'> {
  activeTextColor?: string;
  inactiveTextColor?: string;
  /**
   * Applied last, so it wins over the label's size, colour and bold weight.
   */
  textStyle?: StyleProp<TextStyle>;
}

interface LevelTabsProps extends RegionTabsProps {
  underlineColor: string;
}

/** The tabs of an area picker, one for each open level. */
function LevelTabs({
  tabs,
  activeTab,
  goToPage,
  activeTextColor = 'black',
  inactiveTextColor = 'black',
  textStyle,
  underlineColor,
}: LevelTabsProps) {
  // The tabs are returned as a bare array, so they become direct children of the caller's row and
  // can shrink side by side within it.
  return tabs.map((label, index) => {
    // Every tab has the underline's height and only the active one colours it, so a change of tab
    // does not move the row's height.
    const active = index === activeTab;
    return (
      <Touchable
        // biome-ignore lint/suspicious/noArrayIndexKey: a tab stands for its level
        key={index}
        accessibilityRole="tab"
        aria-selected={active}
        onPress={() => goToPage(index)}
        containerStyle={styles.tab}
      >
        <Text
          numberOfLines={1}
          style={[styles.label, { color: active ? activeTextColor : inactiveTextColor }, active && styles.active, textStyle]}
        >
          {label}
        </Text>
        <View style={[styles.underline, active && { backgroundColor: underlineColor }]} />
      </Touchable>
    );
  });
}

/**
 * The width limit comes before the caller's style, so a caller can lift it with a `maxWidth` of
 * its own.
 */
export const RegionTabs = (props: RegionTabsProps) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    <LevelTabs {...props} textStyle={[styles.clipped, props.textStyle]} underlineColor={colors.theme} />
  </View>
);

export interface AreaPickerTabBarProps extends RegionTabsProps {
  /**
   * The slots of all levels, including those that have no tab yet; only their values are read.
   */
  selectAddress: readonly Pick<AreaSlot, 'value'>[];
  onConfirm: () => void;
}

/** With "确定" at its end, which is dark once every level is chosen; its owner decides what a tap does before. */
export function AreaPickerTabBar({ selectAddress, onConfirm, ...tabs }: AreaPickerTabBarProps) {
  // The loose comparison rejects both null and undefined but accepts 0: values 3 and 0 are
  // complete, 3 and null are not. This changes the colour only, and the button can be pressed
  // either way.
  const complete = selectAddress.every(slot => slot.value != null);
  return (
    <View accessibilityRole="tablist" style={[styles.bar, styles.confirmBar]}>
      <LevelTabs {...tabs} underlineColor={colors.colorCBAA6B} />
      <Touchable accessibilityRole="button" hitSlop={10} onPress={onConfirm} containerStyle={styles.confirm}>
        <Text style={[styles.confirmText, !complete && styles.incomplete]}>确定</Text>
      </Touchable>
    </View>
  );
}

/**
 * The confirm button is positioned absolutely and takes no room in the row. The 50 of padding at
 * the right keeps the tabs from running under it, so it has to grow with a longer button text.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      bar: { flexDirection: 'row', paddingLeft: 10, borderBottomWidth: 1, borderBottomColor: colors.divider },
      confirmBar: { paddingRight: 50 },
      tab: { flexShrink: 1, minWidth: dp(44), paddingTop: 12, marginRight: 25 },
      label: { fontSize: 14 },
      clipped: { maxWidth: dp(60) },
      active: { fontWeight: 'bold' },
      underline: { height: px2dp._not(2), marginTop: 10 },
      confirm: { position: 'absolute', right: 10, top: 12 },
      confirmText: { fontSize: 15, color: colors.font },
      incomplete: { color: colors.color979797 },
    },
    { uiWidthPx: 375 },
  ),
);
