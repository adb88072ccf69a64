/*
 * Draws a filter's label with a caret that points up while its choices are open. The button keeps
 * no state: a press only calls `onPress`, and colour and caret change when the owner passes a new
 * `isOpen`.
 */
import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface FilterButtonProps {
  /** What the list is narrowed down to. */
  label: string;
  isOpen: boolean;
  onPress: () => void;
}

/** Opens the choices of a filter; several share a row. */
export const FilterButton = ({ label, isOpen, onPress }: FilterButtonProps) => (
  <Touchable accessibilityRole="button" aria-expanded={isOpen} onPress={onPress} containerStyle={styles.button}>
    <Text numberOfLines={1} style={isOpen && styles.open}>
      {label}
    </Text>
    <ControlIcon name={isOpen ? 'caret-up' : 'caret-down'} size={14} color={isOpen ? colors.theme : colors.content} style={styles.arrow} />
  </Touchable>
);

/**
 * `arrow` stays outside `px2dp`, so its margin is not converted like the sizes of `button`. With
 * `flex: 1` the buttons in a row get equal widths, and a long label is cut to one line.
 */
const styles = StyleSheet.create({
  open: { color: colors.theme },
  arrow: { marginLeft: 5 },
  ...px2dp({ button: { flex: 1, height: 80, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } }),
});
