/*
 * Lays the pager's labels out in equal shares of a row and moves a line below them. The line takes
 * its place and stretch straight from `scrollValue`, so it follows a drag, while the look of the
 * labels changes only with `activeTab`. A tap just calls `goToPage`; the bar keeps no state of its
 * own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Animated, Platform, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import type { PagerTabBarProps } from './TabPager';

export interface KitUnderlineTabBarProps extends PagerTabBarProps {
  activeColor?: string;
  inactiveColor?: string;
  textSize?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Half a tab unless given: a container of 360 with 3 tabs has tabs of 120 and a line of 360 / 6
   * = 60. Undefined takes this default, but 0 is kept and leaves no line to see.
   */
  tabUnderlineDefaultWidth?: number;
  /** How far the underline stretches halfway between two tabs. */
  tabUnderlineScaleX?: number;
  /**
   * Comes after the computed width, offset, transform and colour, so it can override them.
   */
  underlineStyle?: StyleProp<ViewStyle>;
  /** Of one colour instead of the kit's gradient. */
  underlineColor?: string;
  /** Draws a tab's label in place of the plain text. */
  renderLabel?: (label: string, isActive: boolean) => ReactNode;
}

const ripple = { color: 'rgba(55,55,55,0.16)' };

/** Tabs of equal width over an underline that follows the pages. */
export function KitUnderlineTabBar({
  tabs,
  activeTab,
  goToPage,
  scrollValue,
  containerWidth,
  activeColor,
  inactiveColor,
  textSize = tabs.length > 3 ? labelSize(14) : undefined,
  backgroundColor,
  style,
  tabUnderlineDefaultWidth = containerWidth / (2 * tabs.length),
  tabUnderlineScaleX = 3,
  underlineStyle,
  underlineColor,
  renderLabel,
}: KitUnderlineTabBarProps) {
  const tabWidth = containerWidth / tabs.length;
  // Two tabs give the positions 0, 0.5, 1, 1.5 and the scales 1, 3, 1, 3: plain width on a tab,
  // widest halfway to the next. The half steps also give a single tab the two points that an
  // interpolation needs at least.
  const halves = tabs.flatMap((_, index) => [index, index + 0.5]);
  // `left` centres the line under the first tab, (120 - 60) / 2 = 30, and the shift adds a tab's
  // width per page, so on page 1 it starts at 150. The shift must stand before the scale, or the
  // stretch would multiply the distance too.
  const underline = {
    width: tabUnderlineDefaultWidth,
    left: (tabWidth - tabUnderlineDefaultWidth) / 2,
    transform: [
      { translateX: Animated.multiply(scrollValue, tabWidth) },
      { scaleX: scrollValue.interpolate({ inputRange: halves, outputRange: halves.map(at => (at % 1 ? tabUnderlineScaleX : 1)) }) },
    ],
  };
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { backgroundColor }, style]}>
      {tabs.map((label, index) => (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: tabs are known by their place, and labels with counts change
          key={index}
          accessibilityRole="button"
          accessibilityLabel={renderLabel ? undefined : label}
          aria-selected={index === activeTab}
          android_ripple={ripple}
          onPress={() => goToPage(index)}
          style={({ pressed }) => [styles.tab, pressed && Platform.OS !== 'android' && styles.faded]}
        >
          {renderLabel ? (
            renderLabel(label, index === activeTab)
          ) : (
            <Text
              numberOfLines={1}
              style={[{ fontSize: textSize }, index === activeTab ? [styles.active, { color: activeColor }] : { color: inactiveColor }]}
            >
              {label}
            </Text>
          )}
        </Pressable>
      ))}
      {tabs.length > 0 && (
        <Animated.View style={[styles.underline, underline, { backgroundColor: underlineColor }, underlineStyle]}>
          {!underlineColor && (
            <LinearGradient
              colors={['#F89168', colors.theme]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={StyleSheet.absoluteFill}
            />
          )}
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The underline is positioned absolutely so that it takes no share of the row from the tabs, and
 * lets touches through to them. Its hidden overflow cuts the gradient to the rounded ends.
 */
const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#ccc' },
  tab: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  faded: { opacity: 0.4 },
  active: { fontWeight: 'bold' },
  underline: { position: 'absolute', bottom: 0, height: 4, borderRadius: 2, overflow: 'hidden', pointerEvents: 'none' },
});
