/*
 * Draws the card of the shop where an order is used. All it shows comes from the `shop` it is
 * given; a press on the address opens the map screen with the same data, and the button beside it
 * gets the shop's phones.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { navigationService } from '~/core/navigationService';
import type { OtoOrderShop } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { CallShop } from '../../CallShop';

/** Where an order is used: the way there, and the shop's phones. */
export function ShopAddressBlock({ shop }: { shop: OtoOrderShop }) {
  // Coordinates and distance may come as text, so they are turned into numbers before use.
  const { name, show_address, latitude, longitude, distance, contact_mobile } = shop;
  // `distance` is divided by 1000 for the label: 1500 gives "1.5km". A missing or unreadable
  // distance becomes 0 and shows "0km", not "NaNkm".
  const openMap = () =>
    navigationService.goToRoute('shopAddress', {
      params: {
        latitude: Number(latitude),
        longitude: Number(longitude),
        shop_name: name,
        address_info: show_address,
        current_distance: `${(Number(distance) || 0) / 1000}km`,
      },
    });
  // Without a shop name the address is still drawn but can't be pressed.
  return (
    <Card>
      <Text style={styles.name}>{name}</Text>
      <View style={styles.row}>
        <Touchable accessibilityRole="button" disabled={!name} onPress={openMap} containerStyle={styles.address}>
          <Text style={styles.text}>{`${show_address}  >`}</Text>
        </Touchable>
        <CallShop contact={contact_mobile} direct label="联系商家" containerStyle={styles.call}>
          <Image source={Images.oto_call} style={styles.icon} />
        </CallShop>
      </View>
    </Card>
  );
}

/**
 * `flex: 1` leaves the address the width beside the call button, so a long one wraps instead of
 * pushing the button out.
 */
const styles = StyleSheet.create(
  px2dp({
    name: { fontSize: 15, fontWeight: '500' },
    row: { marginTop: 12, flexDirection: 'row', alignItems: 'center' },
    address: { flex: 1 },
    text: { fontSize: 13, lineHeight: 19, color: colors.content },
    call: { marginLeft: 20, padding: 12, marginRight: px2dp._not(-6) },
    icon: { width: 44, height: 44 },
  }),
);
