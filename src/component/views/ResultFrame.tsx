/*
 * Stacks a header over a centred picture, a text and a group of buttons, all from props and
 * without state of its own. `isStacked` settles the direction, width and colours of the buttons
 * together. Sizes are given in design units and go through `px2dp`: those of the style sheet once,
 * when the module loads, that of the picture at each drawing.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { BorderButton } from '../buttons/Button';
import { Image } from '../image/Image';
import { Header } from './HeaderBar';
import { SafeAreaView } from './SafeAreaView';

interface ResultFrameProps {
  title: string;
  text: string;
  picture?: number;
  /** In design units. */
  pictureSize?: number;
  onBack: () => void;
  /**
   * Drawn in this order. The text is also the React key, so no two buttons of a page may share it.
   */
  buttons: [text: string, onPress: () => void][];
  /** The buttons stand one under another, and the first one is filled. */
  isStacked?: boolean;
}

/** The page that tells how something ended, and where to go from there. */
export const ResultFrame = ({
  title,
  text,
  picture = Images.ziying_chosen,
  pictureSize = 120,
  onBack,
  buttons,
  isStacked = false,
}: ResultFrameProps) => (
  <SafeAreaView contentBg={colors.elbg}>
    <Header title={title} onBack={onBack} containerStyle={styles.white} />
    <View style={styles.content}>
      <Image source={picture} resizeMode="contain" style={{ width: px2dp._px2dp(pictureSize), height: px2dp._px2dp(pictureSize) }} />
      <Text style={styles.text}>{text}</Text>
      <View style={[styles.buttons, isStacked && styles.stacked]}>
        {buttons.map(([label, onPress], index) => {
          // With two stacked buttons, index 0 gets the theme colour as border and ground with
          // white text, and index 1 a border and text in `colors.content`. In a row index 0 isn't
          // special: both get `colors.lineColor` as border.
          const isFilled = isStacked && index === 0;
          return (
            <BorderButton
              key={label}
              text={label}
              onPress={onPress}
              borderRadius={20}
              borderColor={isFilled ? colors.theme : isStacked ? colors.content : colors.lineColor}
              style={[styles.button, isStacked && styles.wide, isFilled && styles.filled]}
              textStyle={isFilled ? styles.onFilled : isStacked && styles.grey}
            />
          );
        })}
      </View>
    </View>
  </SafeAreaView>
);

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    content: { paddingTop: 160, paddingHorizontal: 50, alignItems: 'center' },
    text: { marginTop: 36, fontSize: 17, lineHeight: 26, textAlign: 'center' },
    buttons: { marginTop: 80, flexDirection: 'row', gap: px2dp._px2dp(40) },
    button: { minWidth: px2dp._px2dp(240), height: 76, paddingHorizontal: 24 },
    stacked: { flexDirection: 'column' },
    wide: { width: 440 },
    filled: { backgroundColor: colors.theme },
    onFilled: { color: '#fff' },
    grey: { color: colors.content },
  }),
);
