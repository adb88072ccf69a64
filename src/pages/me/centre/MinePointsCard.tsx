/*
 * Draws the points card in two halves: the balance on the left, which opens ClubPage, and a slogan
 * on the right with an optional entry to ClubChargePage. Everything shown comes in as props, and
 * the name of the points is used in both labels and passed on to ClubPage.
 */
import { StyleSheet, View } from 'react-native';
import { ImageBackground } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface MinePointsCardProps {
  /** The balance. */
  data?: Amount;
  /** What the operator calls the points. */
  title: string;
  /**
   * Read as a number: true, 1 and '1' show the entry, while false, 0, '0', a missing value and
   * text that is no number hide it.
   */
  showCharge?: boolean | number | string;
  /** A slogan. */
  titles?: string;
}

export function MinePointsCard({ data, title, showCharge, titles }: MinePointsCardProps) {
  // A missing or unreadable balance counts as 0. Text loses its closing zeros, so '12.50' is shown
  // as 12.5, and ClubPage gets this same number.
  const credit = Number(data) || 0;
  // Where charging is off, a blank text in the same style takes the entry's place. The halves are
  // centred vertically, so without it the label and the slogan would move down.
  return (
    <ImageBackground source={Images.mine_jifenbg} style={styles.card} containerStyle={styles.halves}>
      <View style={styles.half}>
        <Text numberOfLines={1} style={styles.label}>
          剩余{title}
        </Text>
        <View style={styles.stroke} />
        <Touchable accessibilityRole="button" onPress={() => navigationService.openScreen('ClubPage', { credit, title })}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.credit}>
            {credit}
          </Text>
        </Touchable>
      </View>
      <View style={styles.half}>
        <Text numberOfLines={1} style={styles.label}>
          {title}可以当钱花!
        </Text>
        <Text numberOfLines={2} style={styles.slogan}>
          {titles}
        </Text>
        {Number(showCharge) ? (
          <Touchable
            accessibilityRole="button"
            onPress={() => navigationService.openScreen('ClubChargePage')}
            containerStyle={styles.reach}
          >
            <Text style={styles.charge}>{'立即充值 >>'}</Text>
          </Touchable>
        ) : (
          <Text style={styles.charge}> </Text>
        )}
      </View>
    </ImageBackground>
  );
}

/**
 * The padding of 10 around the charge entry enlarges its tap area, and the margin of -10 cancels
 * it in the layout, so the entry takes as much room as the blank text that can replace it.
 */
const styles = StyleSheet.create({
  ...px2dp({
    card: { width: 710, height: 220 },
    halves: { marginTop: 20, marginHorizontal: 20, flexDirection: 'row' },
    stroke: { width: 40, height: 4, marginVertical: 14, backgroundColor: colors.colorCBAA6B },
  }),
  half: { flex: 1, paddingHorizontal: 15, justifyContent: 'center' },
  label: { fontSize: labelSize(12), color: '#fff' },
  credit: { fontSize: 28, lineHeight: 34, fontWeight: 'bold', color: colors.colorCBAA6B },
  slogan: { marginVertical: 4, fontSize: labelSize(16), lineHeight: labelSize(21), fontWeight: 'bold', color: '#fff' },
  reach: { margin: -10, padding: 10 },
  charge: { fontSize: labelSize(12), lineHeight: 17, color: colors.colorCBAA6B },
});
