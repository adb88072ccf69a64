/*
 * Draws a row with the operator's logo, its text and a button that opens the poster sheet. The
 * data of the agency comes first, and the settings fill in a missing logo or code, so the row and
 * the poster work for an agency that has set up only a part.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { Image } from '~/component/image/Image';
import { settings } from '~/config/settings';
import type { OtoRegionalAgency } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { OtoSharePosterModal } from './OtoSharePosterModal';

/** A regional operator looks for partners; the button shows a poster with its code. */
export function OtoShopJoinBanner({ agency }: { agency: OtoRegionalAgency }) {
  const defaults = settings.regionalPoster;
  // Each field falls back by itself, and || lets an empty string fall back too: an agency with a
  // title but no code gets its own title over the default code. The background is the same for all
  // agencies.
  const showPoster = usePressGuard(1000, () =>
    OtoSharePosterModal.show({
      otoShareBg: defaults.ground,
      otoShareQrCode: agency.regional_qrcode || defaults.code,
      otoShareTitle: agency.regional_image_title || '尽享本地吃喝玩乐',
    }),
  );
  return (
    <View style={styles.row}>
      <Image source={agency.app_log || defaults.logo} style={styles.logo} />
      <Text numberOfLines={2} style={styles.text}>
        {agency.regional_title}
      </Text>
      <Touchable accessibilityRole="button" onPress={showPoster}>
        <LinearGradient colors={['#FF947D', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
          <Text style={styles.buttonText}>我要加入</Text>
        </LinearGradient>
      </Touchable>
    </View>
  );
}

/**
 * The radii are half the heights, 52 of 104 and 30 of 60, which makes the logo a circle and rounds
 * the ends of the button.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { height: 128, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
    logo: { width: 104, height: 104, borderRadius: 52 },
    text: { flex: 1, marginHorizontal: 20, fontSize: 14, lineHeight: 20 },
    button: { height: 60, paddingHorizontal: 28, borderRadius: 30, justifyContent: 'center' },
    buttonText: { fontSize: 13, color: '#fff' },
  }),
);
