/*
 * Draws a rounded panel with its title in a coloured label and the children below it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/** A white panel with a label like a tab at its top left. */
export const Panel = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.panel}>
    <View style={styles.label}>
      <Text style={styles.text}>{title}</Text>
    </View>
    {children}
  </View>
);

/**
 * The label rounds only its bottom right corner. Its top left corner is cut by `overflow:
 * 'hidden'` on the panel; without that it would stick out square over the panel's rounded edge.
 */
const styles = StyleSheet.create(
  px2dp({
    panel: { marginTop: 20, marginHorizontal: 20, paddingBottom: 24, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.elbg },
    label: {
      height: 56,
      paddingHorizontal: 28,
      alignSelf: 'flex-start',
      justifyContent: 'center',
      borderBottomRightRadius: 28,
      backgroundColor: '#FF8B00',
    },
    text: { fontSize: 14, fontWeight: 'bold', color: '#fff' },
  }),
);
