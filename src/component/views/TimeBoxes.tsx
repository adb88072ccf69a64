import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

interface TimeBoxesProps {
  label: string;
  /** Whole days such as "3", or a clock such as "05:04:09". */
  left: string;
  /** Of the words between the boxes. */
  color?: string;
}

/** One line that counts down, each number in a dark box. */
export function TimeBoxes({ label, left, color = colors.content }: TimeBoxesProps) {
  const parts = left.split(':');
  return (
    <View style={styles.line}>
      <Text style={[styles.text, { color }]}>{label}</Text>
      {parts.map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: hours, minutes and seconds are known by their place
        <View key={place} style={styles.line}>
          {place > 0 && <Text style={[styles.text, { color }]}>:</Text>}
          <Text style={styles.box}>{part}</Text>
        </View>
      ))}
      {parts.length === 1 && <Text style={[styles.text, { color }]}>天</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 11, lineHeight: 18 },
  box: {
    minWidth: 20,
    marginHorizontal: 3,
    paddingHorizontal: 2,
    borderRadius: 3,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 11,
    lineHeight: 18,
    fontVariant: ['tabular-nums'],
    color: '#fff',
    backgroundColor: colors.title,
  },
});
