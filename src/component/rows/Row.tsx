import { StyleSheet, View, type ViewProps } from 'react-native';

export interface RowProps extends ViewProps {
  /** Takes no effect: a row always centres its children across. */
  vc?: boolean;
}

export function Row({ vc: _, style, ...rest }: RowProps) {
  return <View {...rest} style={[styles.row, style, styles.centred]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  centred: { alignItems: 'center' },
});
