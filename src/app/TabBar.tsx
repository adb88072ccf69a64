/*
 * Draws the bottom tabs by pairing the navigator's routes with the server's tab records. A press
 * goes to `pressTab`, which selects the tab and calls back to navigate unless the tab is focused
 * already. While the keyboard is up the bar gives up its room.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { TabConfig } from '~/core/appTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { pressTab } from './pressTab';

function useIsKeyboardShown() {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setIsShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsShown(false)),
    ];
    // Without this, listeners would outlive the bar and go on setting its state.
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return isShown;
}

/** The server's icons in a row. The navigator's own bar would take four times as many components. */
export function TabBar({
  tabs,
  state,
  navigation,
  insets,
}: Pick<BottomTabBarProps, 'state' | 'navigation' | 'insets'> & { tabs: TabConfig[] }) {
  // A further hook must go above this line: the early return would skip it while the keyboard is
  // up, and React needs the same hooks at each render.
  if (useIsKeyboardShown()) return null;
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
      {state.routes.map(({ key, name }, index) => {
        // The pairing is by position, so `tabs` must have a record for each route, in the same
        // order. `AppTabs` builds its routes from this same list.
        const { business_alias, activeIcon, inactiveIcon } = tabs[index] as TabConfig;
        const isActive = index === state.index;
        return (
          <Touchable
            key={key}
            testID={`tab-${index}`}
            accessibilityRole="tab"
            accessibilityLabel={business_alias}
            aria-selected={isActive}
            onPress={() => void pressTab(index, isActive, () => navigation.navigate(name, { title: name }))}
            containerStyle={styles.tab}
          >
            {drawIcon(activeIcon, isActive)}
            {drawIcon(inactiveIcon, !isActive)}
          </Touchable>
        );
      })}
    </View>
  );
}

/** Both icons stay loaded, so that none flashes at a change. */
const drawIcon = (source: string | undefined, isShown: boolean) =>
  Image({ source, style: [styles.icon, !source && styles.missingIcon, !isShown && styles.hidden] });

/**
 * Worked out once, when the module is evaluated; a later change of the window's size doesn't alter
 * it.
 */
const iconSize = px2dp._px2dp(88);

/**
 * The icons are placed absolutely so that both lie on the same spot, and thus add nothing to the
 * tab's height. That is why `tab` reckons it from the icon: a size of 40 gives 49, as 45 is below
 * the minimum, and a size of 50 gives 55.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
    backgroundColor: colors.tabBackgroundColor,
  },
  tab: { flex: 1, height: Math.max(49, iconSize + 5), alignItems: 'center', justifyContent: 'center' },
  icon: { position: 'absolute', width: iconSize, height: iconSize },
  missingIcon: { backgroundColor: 'gray' },
  hidden: { opacity: 0 },
});
