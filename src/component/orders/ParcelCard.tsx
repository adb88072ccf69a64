/*
 * Draws what identifies a parcel: the carrier's logo beside the parcel's state, then carrier and
 * waybill number with a button to copy the number. It keeps no state of its own; what it shows
 * comes in as props. The caller picks the state's text from the exported list by index, so the
 * order of that list must not change.
 */
import { StyleSheet, View } from 'react-native';
import { copyAndSay } from '~/feedback/copyAndSay';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { Card } from '../views/Card';

/** By code. */
export const parcelStates = ['快递收件(揽件)', '在途中', '正在派件', '已签收', '派送失败', '疑难件', '退件签收'];

interface ParcelCardProps {
  logo?: string;
  state?: string;
  /**
   * Joined to the number with no space between; only the number goes to the clipboard.
   */
  company: string;
  number: string;
}

/** How far a parcel has come, and who carries it. */
export const ParcelCard = ({ logo, state, company, number }: ParcelCardProps) => (
  <Card>
    <View style={styles.row}>
      <Image source={logo} style={styles.logo} />
      <Text style={styles.state}>{state}</Text>
    </View>
    <View style={[styles.row, styles.waybill]}>
      <Text style={styles.number}>{company + number}</Text>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="复制运单号"
        onPress={() => copyAndSay(number)}
        containerStyle={styles.copyArea}
      >
        <Image source={Images.oto_copy} style={styles.copy} />
      </Touchable>
    </View>
  </Card>
);

/**
 * The copy button's padding of 12 is offset by a margin of -12, so the area to touch grows without
 * moving its surroundings; on the left the margin of -4 leaves 8 between number and icon.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { flexDirection: 'row', alignItems: 'center' },
    logo: { width: 70, height: 70, borderRadius: 8 },
    state: { marginLeft: 20, fontSize: 16, fontWeight: 'bold' },
    waybill: { marginTop: 20, paddingTop: 20, borderTopWidth: 1, borderTopColor: colors.divider },
    number: { flexShrink: 1, fontSize: 13, color: colors.content },
    copyArea: { margin: px2dp._not(-12), marginLeft: px2dp._not(-4), padding: px2dp._not(12) },
    copy: { width: 28, height: 28 },
  }),
);
