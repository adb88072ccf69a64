/*
 * Draws an underline tab bar whose labels can carry a number: it leaves the layout to
 * KitUnderlineTabBar, passes the other props through and takes over only how a label and the
 * underline look.
 */
import { StyleSheet, View } from 'react-native';
import { KitUnderlineTabBar, type KitUnderlineTabBarProps } from '~/component/tabs/KitUnderlineTabBar';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

type MessageTabBarProps = Omit<KitUnderlineTabBarProps, 'renderLabel' | 'underlineColor'>;

/** Tabs with a count in a bubble: it follows the title in the label, behind "#". */
export function MessageTabBar({ activeColor, inactiveColor, underlineStyle, ...props }: MessageTabBarProps) {
  // The fixed props come after the spread, so they win over it. In the underline's style the
  // caller's part comes last and overrides height or radius.
  return (
    <KitUnderlineTabBar
      {...props}
      underlineColor={activeColor}
      underlineStyle={[styles.underline, underlineStyle]}
      renderLabel={(label, isActive) => {
        // "通知#120" gives the title "通知" and the bubble "99+"; "通知#5" shows "5". With "#0", without
        // "#" or with a text that isn't a number, the comparison with 0 fails and no bubble is
        // drawn.
        const [title, count = ''] = label.split('#');
        return (
          <View>
            <Text style={isActive ? [styles.active, { color: activeColor }] : { color: inactiveColor }}>{title}</Text>
            {Number(count) > 0 && (
              <View style={styles.bubble}>
                <Text style={styles.count}>{Number(count) > 99 ? '99+' : count}</Text>
              </View>
            )}
          </View>
        );
      }}
    />
  );
}

/**
 * The bubble is positioned absolutely at the label's right edge, so it takes no room and a
 * changing count doesn't move the title.
 */
const styles = StyleSheet.create({
  underline: { height: 2, borderRadius: 1 },
  active: { fontWeight: 'bold' },
  bubble: {
    position: 'absolute',
    left: '100%',
    top: -8,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.theme,
  },
  count: { fontSize: 10, lineHeight: 14, color: colors.elbg },
});
