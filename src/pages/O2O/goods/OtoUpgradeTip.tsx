/*
 * Draws a bar that names the next level and the extra amount in gold within a sentence from the
 * server, and opens the upgrade page for that level when pressed.
 */
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import type { OtoUpgradeTips } from '~/services/otoGoodsTypes';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** How much more the user would earn on the next level. The text's middle part is an older name of that level. */
export function OtoUpgradeTip({ upgrade_tips: { level_name, text_info, commission_amount } }: { upgrade_tips: OtoUpgradeTips }) {
  // 'A#B#C¥' gives 'A' and 'C¥'; B is skipped, as level_name is drawn in its place. The first ¥ of
  // the end is dropped below because the amount brings its own. A text without # is all start,
  // followed by the level and the amount.
  const [start = '', , end = ''] = text_info.split('#');
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => navigationService.openScreen('UpgradePage', { level_name }, 'level_name')}
      containerStyle={styles.bar}
    >
      <Image source={Images.upgrade_earn_bg} resizeMode="stretch" style={styles.ground} />
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {start}
        <Text style={styles.gold}>{level_name}</Text>
        {end.replace('¥', '')}
        <Text style={styles.gold}>¥{commission_amount}</Text>
      </Text>
    </Touchable>
  );
}

/**
 * The padding of 150 keeps the text off the right end of the background.
 */
const styles = StyleSheet.create(
  px2dp({
    bar: { width: 750, height: 70, paddingLeft: 30, paddingRight: 150, justifyContent: 'center' },
    ground: { ...StyleSheet.absoluteFill, width: 750, height: 70 },
    text: { fontSize: 12, color: '#fff' },
    gold: { fontSize: 12, fontWeight: 'bold', color: '#FFC300' },
  }),
);
