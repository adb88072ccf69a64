/*
 * Gives ScrollTabBar a look of plain names with a line under the active one. `active` goes in as
 * `initPage`: the scrolling bar holds the current tab itself and takes the owner's value over when
 * that changes. A tap runs the `onPress` it supplies, which selects the tab and reports its index
 * through `onChange`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ScrollTabBar, type ScrollTabBarProps } from './ScrollTabBar';

interface LinedTabBarProps {
  tabs: readonly string[];
  /**
   * Leaving this unchanged after `onChange` doesn't undo a tap, because the bar has already moved
   * to the tapped tab.
   */
  active: number;
  onChange: (index: number) => void;
  /**
   * Colours the name only; the line stays in the theme's colour.
   */
  activeColor?: string;
  inactiveColor?: string;
  /** Of the active tab's name. */
  isBold?: boolean;
  stopPosition?: ScrollTabBarProps<string>['stopPosition'];
}

/** Tabs as wide as their names, the active one underlined. They scroll where the window is too narrow for them. */
export const LinedTabBar = ({
  tabs,
  active,
  onChange,
  activeColor = colors.theme,
  inactiveColor = colors.font,
  isBold = false,
  stopPosition = 'center',
}: LinedTabBarProps) => (
  <View style={styles.bar}>
    <ScrollTabBar
      data={tabs}
      initPage={active}
      onChange={onChange}
      stopPosition={stopPosition}
      scrollContentStyle={styles.content}
      renderItem={({ item, isActive, onPress }) => (
        <Touchable accessibilityRole="tab" accessibilityLabel={item} aria-selected={isActive} onPress={onPress} containerStyle={styles.tab}>
          <Text style={[isBold && isActive && styles.bold, { color: isActive ? activeColor : inactiveColor }]}>{item}</Text>
          <View style={[styles.underline, isActive && styles.shown]} />
        </Touchable>
      )}
    />
  </View>
);

/**
 * `flexGrow` lets the content fill a bar wider than its tabs, which gives `space-around` room to
 * spread them. The underline takes up its height in each tab and merely lacks a colour until
 * shown, so names don't shift when the choice changes.
 */
const styles = StyleSheet.create(
  px2dp({
    bar: {
      height: 80,
      flexDirection: 'row',
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.divider,
      backgroundColor: colors.elbg,
    },
    content: { flexGrow: 1, justifyContent: 'space-around' },
    tab: { height: '100%', paddingHorizontal: 26, alignItems: 'center', justifyContent: 'center' },
    underline: { marginTop: 8, width: 52, height: 5, borderRadius: 3 },
    bold: { fontWeight: 'bold' },
    shown: { backgroundColor: colors.theme },
  }),
);
