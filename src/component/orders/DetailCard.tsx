/*
 * Draws a titled card of label and value pairs, with room for further content below them.
 * `DetailRows` can also be used without the card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Card } from '../views/Card';
import type { DetailRow } from './detailRow';

interface DetailCardProps {
  title: string;
  /** Labels with their values. */
  rows?: readonly DetailRow[];
  /** The most lines that a value takes. */
  lines?: number;
  children?: ReactNode;
}

/**
 * Here the rows must be given, while `DetailCard` falls back to an empty list and may hold
 * children only.
 */
type DetailRowsProps = Required<Pick<DetailCardProps, 'rows'>> & Pick<DetailCardProps, 'lines'>;

/**
 * Without `lines` a value wraps as far as it needs; with it, longer text is cut.
 */
export const DetailRows = ({ rows, lines }: DetailRowsProps) =>
  rows.map(([label, value], index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two rows may have the same label
    <View key={index} style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Text numberOfLines={lines} style={styles.value}>
        {value}
      </Text>
    </View>
  ));

export const DetailCard = ({ title, rows = [], lines, children }: DetailCardProps) => (
  <Card title={title}>
    <DetailRows rows={rows} lines={lines} />
    {children}
  </Card>
);

/**
 * The label's least width lines up the values beside short labels; a longer label moves only its
 * own value.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { marginTop: 15, flexDirection: 'row' },
    label: { minWidth: dp(52), marginRight: 20, fontSize: 13, lineHeight: 19, color: colors.content },
    value: { flex: 1, minWidth: 0, fontSize: 13, lineHeight: 19 },
  }),
);
