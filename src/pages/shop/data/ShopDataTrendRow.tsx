/*
 * Lays out the trend table in three columns. The data rows get their texts from rowTexts, and the
 * table's head uses the same Columns, so both line up.
 */
import { StyleSheet, View } from 'react-native';
import type { ShopDataPeriod } from '~/services/shopDataService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { rowTexts, type TrendRow } from './trends';

export function ShopDataTrendRow({ row, period }: { row: TrendRow; period: ShopDataPeriod }) {
  const { value, comparison, isFall } = rowTexts(row, period);
  // Green marks a fall, which rowTexts reports for the longer periods only; a day's comparison of
  // -5 keeps the theme colour.
  return <Columns texts={[row.label, value, comparison]} lastColor={isFall ? '#2FA48A' : colors.theme} />;
}

/** The head of the table has no colours. */
export const Columns = ({ texts, lastColor = colors.font }: { texts: readonly string[]; lastColor?: string }) => (
  <View style={styles.row}>
    {texts.map((text, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a column is known by its place
      <Text key={column} style={[styles.cell, column === 1 && styles.middle, column === 2 && { color: lastColor }]}>
        {text}
      </Text>
    ))}
  </View>
);

/**
 * The two outer columns take a quarter each and the middle one half, which fills the row.
 */
const styles = StyleSheet.create({
  row: { minHeight: 38, flexDirection: 'row', alignItems: 'center' },
  cell: { width: '25%', fontSize: 13, textAlign: 'center' },
  middle: { width: '50%' },
});
