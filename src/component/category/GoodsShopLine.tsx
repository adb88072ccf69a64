/*
 * Shows a small icon and the shop's name on one line; the name may shrink, so a long one is cut
 * instead of pushing past the row.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { PlainImage } from '../image/PlainImage';
import { storedPicture } from './storedPictures';

/** Whose goods it is, in a `CategoryGoodsRow`. */
export const GoodsShopLine = ({ name }: { name?: string }) => (
  <View style={styles.shop}>
    <PlainImage source={storedPicture('category_shop_name_icon')} style={styles.icon} />
    <Text numberOfLines={1} style={styles.text}>
      {name}
    </Text>
  </View>
);

/**
 * Only the icon's lengths go through `px2dp`; the text sizes are used as written.
 */
const styles = StyleSheet.create({
  shop: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontSize: 11, lineHeight: 15, color: colors.content },
  ...px2dp({ icon: { width: 24, height: 24, marginRight: 6 } }),
});
