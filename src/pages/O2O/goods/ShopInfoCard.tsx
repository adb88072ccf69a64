/*
 * Shows the shop behind a goods detail, with its average spend, address, distance and a call
 * button. An empty press area stretched over the whole card opens the shop's page, and the content
 * is drawn on top of it. The `pointerEvents` in the styles therefore decide which touches reach
 * that area.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { CallShop } from '../CallShop';

/**
 * Up to and including 1000 the metres stay as they are. Above that one decimal is kept and
 * `Number` drops a trailing zero: 1049 becomes 1.0 and then '1km', 12345 becomes '12.3km'.
 */
export const distanceText = (metres: number) => (metres > 1000 ? `${Number((metres / 1000).toFixed(1))}km` : `${metres}m`);

/** The shop that sells the goods. */
export function OtoShopInfoCard({ productDetailData: goods }: { productDetailData: OtoGoodsDetail }) {
  // Without an id a press on the card does nothing, as the route needs one.
  const { shop_id } = goods;
  // The press area must come before its siblings, or it would cover the call button. It has no
  // content, so the label names it for screen readers. The comparison with 0 gives a boolean, so a
  // zero spend draws nothing.
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`进入${goods.shop_name}`}
        onPress={() => shop_id && navigationService.goToRoute('BusinessDetails', { shop_id })}
        containerStyle={StyleSheet.absoluteFill}
      />
      <Text style={styles.heading}>商家信息 </Text>
      <View style={styles.row}>
        <Image source={goods.shop_logo} style={styles.logo} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={styles.name}>
              {goods.shop_name}
            </Text>
            {goods.average_spend > 0 && <Text style={[styles.small, styles.spend]}>{`  | ¥${goods.average_spend}/人`}</Text>}
          </View>
          <View style={styles.line}>
            <Image source={Images.oto_shop_location} resizeMode="contain" style={styles.icon} />
            <Text numberOfLines={2} style={[styles.small, styles.address]}>
              {goods.shop_address}
            </Text>
          </View>
          <View style={styles.line}>
            <Image source={Images.oto_shop_far} resizeMode="contain" style={styles.icon} />
            <Text style={styles.small}>{distanceText(goods.distance)}</Text>
          </View>
        </View>
        <CallShop contact={goods.contact_mobile} containerStyle={styles.call}>
          <Image source={Images.oto_shop_call} resizeMode="contain" style={styles.phone} />
          <Text style={styles.callText}>联系商家</Text>
        </CallShop>
      </View>
    </View>
  );
}

/**
 * The row needs `box-none` rather than `none`: it takes no touches itself, but its children still
 * may, and the call button is one of them.
 */
const styles = StyleSheet.create({
  card: { padding: 12, backgroundColor: colors.elbg },
  // What lies over the card's own press area lets touches through, but for the call button.
  heading: { marginBottom: 10, fontSize: 15, fontWeight: 'bold', pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  logo: { width: 80, height: 80, borderRadius: 6, pointerEvents: 'none' },
  texts: { flex: 1, marginLeft: 10, gap: 6, pointerEvents: 'none' },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontSize: 14, fontWeight: 'bold' },
  small: { fontSize: 12, lineHeight: 17, color: colors.content },
  spend: { flexShrink: 0 },
  address: { flex: 1 },
  icon: { width: 13, height: 13, marginRight: 5 },
  call: { width: 64, height: 60, alignItems: 'center', justifyContent: 'center' },
  phone: { width: 22, height: 22 },
  callText: { marginTop: 6, fontSize: 11, color: colors.theme },
});
