/*
 * Draws balance records in two forms: RecordRow is the tappable entry of a list, RecordFact a
 * label with its value on the detail screen. Both only lay out what they are given. RecordFact
 * accepts any value, turning null and undefined into an empty text and the rest into a string.
 */
import { StyleSheet, View } from 'react-native';
import { Diment } from '~/host/metrics';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * Missing texts leave their places empty, and the amount is shown as it comes, with its sign.
 */
interface RecordRowProps {
  title?: string;
  description?: string;
  time?: string;
  amount: Amount;
  onPress: () => void;
}

/** One change of a balance in the list of them. */
export const RecordRow = ({ title, description, time, amount, onPress }: RecordRowProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={styles.row}>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.description}>{description}</Text>
      <Text style={styles.time}>{time}</Text>
    </View>
    <Text style={styles.amount}>{amount}</Text>
  </Touchable>
);

/** One of its facts, where it is shown in full. */
export const RecordFact = ({ label, value, lines = 3 }: { label: string; value: unknown; lines?: number }) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text numberOfLines={lines} style={styles.value}>
      {String(value ?? '')}
    </Text>
  </View>
);

/**
 * Shared by rows and facts, so that both keep the same divider and background.
 */
const line = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider, backgroundColor: colors.elbg };

/**
 * A fact's value may take two thirds of the screen, 240 of a width of 360. This is worked out
 * once, when the module loads.
 */
const styles = StyleSheet.create({
  ...px2dp({
    row: { paddingHorizontal: 30, paddingVertical: 28, flexDirection: 'row', alignItems: 'center', ...line },
    texts: { flex: 1, marginRight: 20, gap: dp(6) },
    fact: { paddingHorizontal: 30, paddingVertical: 26, flexDirection: 'row', justifyContent: 'space-between', ...line },
  }),
  title: { fontSize: 15 },
  description: { fontSize: 13, color: colors.content },
  time: { fontSize: 12, color: colors.content },
  amount: { fontSize: 18, fontWeight: 'bold' },
  label: { fontSize: 14, color: colors.content },
  value: { flexShrink: 1, maxWidth: (Diment.size.width * 2) / 3, marginLeft: 16, textAlign: 'right', fontSize: 14 },
});
