/*
 * Draws a row of equally wide tabs and reports a press through `onTab`. It keeps no state: the
 * mark moves only when the parent passes a new `current`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface ShopTabsProps {
  /**
   * The labels are also the React keys, so no two may be alike.
   */
  tabs: readonly string[];
  current: number;
  /**
   * Marks all tabs as selected, whatever `current` says; a press still reports its own index.
   */
  allActive?: boolean;
  onTab: (index: number) => void;
}

/** Bold labels over short bars; the current one is red. */
export const ShopTabs = ({ tabs, current, allActive = false, onTab }: ShopTabsProps) => (
  <View accessibilityRole="tablist" style={styles.tabs}>
    {tabs.map((tab, index) => {
      const isActive = allActive || index === current;
      return (
        <Touchable key={tab} accessibilityRole="tab" aria-selected={isActive} onPress={() => onTab(index)} containerStyle={styles.tab}>
          <Text style={[styles.label, isActive && styles.active]}>{tab}</Text>
          <View style={[styles.bar, isActive && styles.activeBar]} />
        </Touchable>
      );
    })}
  </View>
);

/**
 * `bar` has its size even without a colour, so nothing shifts when the mark moves.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: colors.bodybg },
  tab: { flex: 1, paddingTop: 12, paddingBottom: 8, alignItems: 'center' },
  label: { fontSize: 16, fontWeight: 'bold' },
  active: { color: colors.theme },
  bar: { width: 48, height: 2, marginTop: 5, borderRadius: 1 },
  activeBar: { backgroundColor: colors.theme },
});
