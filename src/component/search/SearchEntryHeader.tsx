/*
 * Draws a header whose search box is only a button: it shows the hint, takes no text and calls
 * onPress, with which the owner opens the search. The arrow on the left closes the current screen
 * through useScreen. In a tab the arrow is left out, together with the margin that keeps the box
 * away from it.
 */
import { StyleSheet } from 'react-native';
import { useScreen } from '~/core/useScreen';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { SimpleHeader } from '../views/HeaderBar';

/**
 * The hint is cut to one line when it is too long for the box.
 */
interface SearchEntryHeaderProps {
  hint: string;
  onPress: () => void;
  /** In a bottom tab there is no way back. */
  isTab?: boolean;
}

/** The head of a screen whose search is a screen of its own. */
export function SearchEntryHeader({ hint, onPress, isTab = false }: SearchEntryHeaderProps) {
  const screen = useScreen();
  return (
    <SimpleHeader
      containerStyle={styles.header}
      leftComponent={
        isTab ? null : (
          <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={() => screen.close()} containerStyle={styles.back}>
            <Image source={Images.left_searchArrow} style={styles.arrow} />
          </Touchable>
        )
      }
      centerComponent={
        <Touchable accessibilityRole="button" onPress={onPress} containerStyle={[styles.box, !isTab && styles.besideArrow]}>
          <Image source={Images.fans_search_gray} style={styles.glass} />
          <Text numberOfLines={1} style={styles.hint}>
            {hint}
          </Text>
        </Touchable>
      }
    />
  );
}

/**
 * Numbers outside px2dp are used as they stand, those inside are converted first, so moving a
 * style across that border changes its size. The back button's negative margin cancels its
 * padding: the touch area is 22 + 2 × 15 = 52 high, while the layout still counts 22. The box's
 * radius of 30 is half its height of 60, which makes its ends round; change both together.
 */
const styles = StyleSheet.create({
  // In place of `hitSlop`, which a browser does not know.
  back: { margin: -15, padding: 15 },
  arrow: { width: 22, height: 22, marginLeft: -6 },
  hint: { flexShrink: 1, marginLeft: 8, fontSize: 13, color: colors.searchTipColor },
  ...px2dp({
    header: { height: 72, justifyContent: 'center', backgroundColor: colors.elbg },
    box: {
      height: 60,
      paddingHorizontal: 24,
      borderRadius: 30,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.minebg,
    },
    besideArrow: { marginLeft: 20 },
    glass: { width: 28, height: 28 },
  }),
});
