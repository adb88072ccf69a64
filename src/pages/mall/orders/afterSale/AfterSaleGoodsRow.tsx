import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';

interface AfterSaleGoodsRowProps {
  data: { good_title?: string; good_logo?: string; good_spec?: string };
  style?: StyleProp<ViewStyle>;
}

/** The goods that an after-sale screen is about. */
export const AfterSaleGoodsRow = ({ data, style }: AfterSaleGoodsRowProps) => (
  <View style={[styles.card, style]}>
    <GoodsRow logo={data.good_logo} title={data.good_title} spec={data.good_spec} />
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    card: {
      marginHorizontal: 20,
      marginTop: 20,
      paddingVertical: 12,
      paddingHorizontal: 24,
      borderRadius: 12,
      backgroundColor: colors.elbg,
    },
  }),
);
