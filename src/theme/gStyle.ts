/*
 * Holds shared flex layouts for centring children and for spreading a row.
 */
import { StyleSheet } from 'react-native';

export const gStyle = StyleSheet.create({
  vhCenter: { justifyContent: 'center', alignItems: 'center' },
  rowJustify: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
});
