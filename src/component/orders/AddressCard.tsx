/*
 * Shows the receiver's name, phone and address, or a line asking for an address when there is
 * none. `address` picks the icon and the text, while `onPress` alone decides whether the card is a
 * button: without it the touch is disabled, and both the role and the arrow are left out.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { cardStyle } from '../views/Card';

/**
 * An empty string counts as no address, just like null. An object without a phone still shows the
 * name, followed by two blanks.
 */
interface AddressCardProps {
  /** Nothing: the buyer is asked to add one. */
  address?: { name?: string; phone?: string; show_address?: string } | '' | null;
  /** Says so. */
  addText?: string;
  /** Leads to the buyer's addresses. */
  onPress?: () => void;
}

/** Who receives an order, and where. */
export const AddressCard = ({ address, addText = '添加收货地址', onPress }: AddressCardProps) => (
  <Touchable accessibilityRole={onPress && 'button'} disabled={!onPress} onPress={onPress} containerStyle={[cardStyle, styles.line]}>
    <Image source={address ? Images.payedLocation : Images.zysc_add_address} style={styles.pin} />
    {address ? (
      <View style={styles.fill}>
        <Text style={styles.name}>
          {address.name}
          <Text style={styles.phone}>{`  ${address.phone ?? ''}`}</Text>
        </Text>
        <Text style={styles.place}>{address.show_address}</Text>
      </View>
    ) : (
      <Text style={[styles.fill, styles.name]}>{addText}</Text>
    )}
    {onPress && <Image source={Images.left_Arrow} style={styles.arrow} />}
  </Touchable>
);

/**
 * `fill` is used by both the address and the request to add one, and pushes the arrow to the right
 * end.
 */
const styles = StyleSheet.create(
  px2dp({
    line: { flexDirection: 'row', alignItems: 'center' },
    fill: { flex: 1 },
    pin: { width: 40, height: 40, marginRight: 20 },
    name: { fontSize: 15, fontWeight: 'bold' },
    phone: { fontSize: 13, fontWeight: 'normal', color: colors.content },
    place: { marginTop: 8, fontSize: 13, lineHeight: 18 },
    arrow: { width: 28, height: 28, marginLeft: 20 },
  }),
);
