/*
 * Draws a form card with an optional heading row above it. An empty `title` drops the whole row,
 * and with it the red mark, the note and `side`, so these three need a title to appear.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

/** A heading over the card with what belongs to it. */
export const FormSection = ({
  title = '',
  note,
  isRequired,
  side,
  style,
  children,
}: {
  /** Without one the card stands alone. */
  title?: string;
  /**
   * Follows the title within the same text, so the two wrap together.
   */
  note?: string;
  isRequired?: boolean;
  /** At the right end of the heading. */
  side?: ReactNode;
  /**
   * Comes after the card's own style, so its values win, for example over the horizontal padding
   * of 12.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}) => (
  <View style={styles.section}>
    {title !== '' && (
      <View style={styles.head}>
        <Text style={styles.heading}>
          {isRequired && <Text style={styles.sign}>* </Text>}
          {title}
          {note && <Text style={styles.note}>{note}</Text>}
        </Text>
        {side}
      </View>
    )}
    <View style={[styles.card, style]}>{children}</View>
  </View>
);

/**
 * The heading may shrink, which lets a long title wrap instead of pushing `side` out of the row.
 */
const styles = StyleSheet.create({
  section: { marginTop: 14, paddingHorizontal: 12 },
  head: { minHeight: 24, marginBottom: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
  sign: { color: '#F62828' },
  note: { fontSize: 12, fontWeight: 'normal', color: colors.content },
  card: { borderRadius: 8, paddingHorizontal: 12, backgroundColor: colors.elbg },
});
