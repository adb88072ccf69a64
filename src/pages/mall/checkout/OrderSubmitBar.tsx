/*
 * Draws the strip that ends a checkout: the number of goods, the sum to pay and the button that
 * submits the order. It keeps no state, so the parent supplies the figures and hears of a press
 * through `onSubmit`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { shownTotal } from './orderMoney';

interface OrderSubmitBarProps {
  total_num: number;
  /**
   * A decimal string, cut for display by `shownTotal`: "12.3456" stands here as "12.34", and zero
   * or less as "0".
   */
  total: string;
  /** Grey otherwise; a tap then tells what is missing. */
  hasAddress: boolean;
  onSubmit: () => void;
}

const orange = [colors.deepMainColor, colors.theme] as const;
/**
 * The same colour twice, because the gradient takes a list of colours: the button turns flat grey
 * without needing another component.
 */
const grey = ['#c8c8c8', '#c8c8c8'] as const;

/**
 * `hasAddress` changes nothing but the colours. `onSubmit` runs on a press without an address too,
 * so the parent has to check for one before it creates an order.
 */
export const OrderSubmitBar = ({ total_num, total, hasAddress, onSubmit }: OrderSubmitBarProps) => (
  <View style={styles.bar}>
    <Text style={styles.text}>{`共${total_num}件 合计:`}</Text>
    <Text style={styles.total}>{`¥${shownTotal(total)}`}</Text>
    <Touchable accessibilityRole="button" onPress={onSubmit}>
      <LinearGradient colors={hasAddress ? orange : grey} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
        <Text style={styles.label}>提交订单</Text>
      </LinearGradient>
    </Touchable>
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    bar: {
      height: 108,
      paddingHorizontal: 24,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      backgroundColor: colors.elbg,
    },
    text: { fontSize: 13 },
    total: { marginHorizontal: 12, fontSize: 18, fontWeight: 'bold', color: colors.theme },
    button: { width: 220, height: 76, borderRadius: 38, alignItems: 'center', justifyContent: 'center' },
    label: { fontSize: 15, color: '#fff' },
  }),
);
