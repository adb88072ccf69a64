/*
 * Draws a scrollable column of titles, gives the one at `chosen` the theme colour and a tick, and
 * reports a tap by its index. It keeps no state, so the mark moves only when the parent passes
 * another `chosen`.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface OptionRowsProps {
  /**
   * Titles serve as React keys, so they must differ within one list.
   */
  options: readonly { title: string }[];
  /** Its place. */
  chosen: number;
  onChoose: (index: number) => void;
}

/** The choices of a filter, one a row. */
export const OptionRows = ({ options, chosen, onChoose }: OptionRowsProps) => (
  <ScrollView style={styles.rows}>
    {options.map(({ title }, index) => (
      <Touchable
        key={title}
        accessibilityRole="button"
        aria-selected={index === chosen}
        onPress={() => onChoose(index)}
        containerStyle={styles.row}
      >
        <Text style={{ color: index === chosen ? colors.theme : colors.content }}>{title}</Text>
        {index === chosen && <ToviIcon name="xuanzhong" size={16} color={colors.theme} />}
      </Touchable>
    ))}
  </ScrollView>
);

/**
 * Without growing, the list is as tall as its rows; by shrinking it scrolls when there is less
 * room.
 */
const styles = StyleSheet.create({
  rows: { flexGrow: 0, flexShrink: 1 },
  ...px2dp({
    row: {
      height: 84,
      marginHorizontal: 30,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.lineTip,
    },
  }),
});
