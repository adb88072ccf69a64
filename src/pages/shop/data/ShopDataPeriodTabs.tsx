/*
 * Draws a title and a row of period tabs, the selected one filled with a gradient. The choice is
 * held by the parent: a press just reports the tab's index through changeTime, and the highlight
 * moves when a new selected value comes back.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface ShopDataPeriodTabsProps {
  /**
   * The texts are also the keys of the tabs, so they must differ from one another.
   */
  periods: readonly string[];
  /**
   * Counted from 0, like the index given to changeTime; an index outside the list highlights no
   * tab.
   */
  selected: number;
  changeTime: (index: number) => void;
}

export const ShopDataPeriodTabs = ({ periods, selected, changeTime }: ShopDataPeriodTabsProps) => (
  <View style={styles.bar}>
    <Text style={styles.title}>营业数据</Text>
    {periods.map((period, index) => {
      const isSelected = index === selected;
      // The gradient is placed before the text so that it lies beneath it. Pressing the selected
      // tab calls changeTime again too.
      return (
        <Touchable
          key={period}
          accessibilityRole="tab"
          accessibilityLabel={period}
          aria-selected={isSelected}
          onPress={() => changeTime(index)}
          containerStyle={[styles.tab, isSelected && styles.selected]}
        >
          {isSelected && (
            <LinearGradient
              colors={['#F89168', colors.theme]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={StyleSheet.absoluteFill}
            />
          )}
          <Text numberOfLines={1} style={[styles.text, isSelected && styles.light]}>
            {period}
          </Text>
        </Touchable>
      );
    })}
  </View>
);

/**
 * overflow cuts the gradient to the rounded corners. The selected tab's border turns transparent
 * instead of being removed, which keeps its size the same.
 */
const styles = StyleSheet.create({
  bar: { paddingVertical: 12, paddingHorizontal: 10, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  title: { marginRight: 4, fontSize: labelSize(14), fontWeight: 'bold' },
  tab: {
    flex: 1,
    height: 24,
    marginLeft: 4,
    borderWidth: 1,
    borderColor: colors.lineColor,
    borderRadius: 4,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { borderColor: 'transparent' },
  text: { fontSize: labelSize(11), color: colors.textColor66 },
  light: { color: '#fff' },
});
