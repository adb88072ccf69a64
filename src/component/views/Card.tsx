import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface CardProps {
  title?: string;
  /** Its rows keep some distance of their own. */
  hasRows?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white block on a grey page. */
export const Card = ({ title, hasRows, style, children }: CardProps) => (
  <View style={[styles.card, hasRows && styles.rows, style]}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    {children}
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, padding: 24, borderRadius: 12, backgroundColor: colors.elbg },
    rows: { paddingVertical: 12 },
    title: { fontSize: 15, fontWeight: 'bold' },
  }),
);

/** For a card that is pressed. */
export const cardStyle = styles.card;
