/*
 * Draws pager tabs through KitUnderlineTabBar, with an underline of width 0 and a label renderer
 * of its own. Background, underline width and renderer are set after the caller's props, so a
 * caller can't replace them.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { KitUnderlineTabBar } from './KitUnderlineTabBar';
import type { PagerTabBarProps } from './TabPager';

export interface CouponTabBarProps extends PagerTabBarProps {
  activeTextColor?: string;
  inactiveTextColor?: string;
  /**
   * Applied last to active and inactive labels alike, so it can override their colour and weight.
   */
  textStyle?: StyleProp<TextStyle>;
}

/** Tabs told apart by their text alone. */
export const CouponTabBar = ({
  activeTextColor = colors.colorCBAA6B,
  inactiveTextColor = '#000',
  textStyle,
  ...props
}: CouponTabBarProps) => (
  <KitUnderlineTabBar
    {...props}
    backgroundColor={colors.elbg}
    tabUnderlineDefaultWidth={0}
    renderLabel={(label, isActive) => (
      <Text numberOfLines={1} style={[isActive ? { color: activeTextColor, fontWeight: 'bold' } : { color: inactiveTextColor }, textStyle]}>
        {label}
      </Text>
    )}
  />
);
