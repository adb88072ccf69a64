/*
 * Provides a titled card and a label and value row for showing a refund's details. The card takes
 * any children, and the rows are meant to be placed inside it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OrderInfoRow, type OrderInfoRowProps } from '~/component/orders/orderRows';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/**
 * A missing or empty title leaves out the heading. The conditional yields null because a bare
 * empty string inside a `View` is an error in React Native.
 */
interface RecordCardProps {
  title?: string;
  children?: ReactNode;
}

/** A part of a refund's record. */
export const RecordCard = ({ title, children }: RecordCardProps) => (
  <View style={styles.card}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    {children}
  </View>
);

interface FactProps extends Pick<OrderInfoRowProps, 'lines' | 'selectable'> {
  label: string;
  value: string | number;
}

/**
 * The fixed props follow the spread, so they win over anything in `rest`.
 */
export const Fact = ({ label, value, ...rest }: FactProps) => (
  <OrderInfoRow {...rest} title={label} des={value} desColor={colors.title} justifyContent={1} />
);

const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, padding: 24, borderRadius: 12, backgroundColor: colors.elbg },
    title: { fontSize: 15, fontWeight: 'bold' },
  }),
);
