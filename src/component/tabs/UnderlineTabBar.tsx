import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { KitUnderlineTabBar, type KitUnderlineTabBarProps } from './KitUnderlineTabBar';

type UnderlineTabBarProps = Omit<KitUnderlineTabBarProps, 'underlineColor' | 'renderLabel'>;

/** The kit's tab bar with a thin underline of the active label's colour. Widths of 0 count as not given. */
export const UnderlineTabBar = ({
  activeColor,
  textSize = 16,
  tabUnderlineDefaultWidth,
  tabUnderlineScaleX,
  style,
  underlineStyle,
  ...bar
}: UnderlineTabBarProps) => (
  <KitUnderlineTabBar
    {...bar}
    activeColor={activeColor}
    textSize={textSize}
    tabUnderlineDefaultWidth={tabUnderlineDefaultWidth || undefined}
    tabUnderlineScaleX={tabUnderlineScaleX || undefined}
    underlineColor={activeColor ?? 'transparent'}
    style={[styles.bar, style]}
    underlineStyle={[styles.underline, underlineStyle]}
  />
);

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: colors.minebg },
  underline: { height: 2 },
});
