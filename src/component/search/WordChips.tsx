/*
 * Shows a list of words as pressable chips that wrap into rows, and hands the pressed word to
 * `onPress`. The list goes through a `Set` first, so a repeated word appears once, at its first
 * position, and the word itself can serve as the React key.
 */
import { StyleSheet, View } from 'react-native';
import { movedUnderFinger } from '~/feedback/tapShield';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** Words to search for again, wrapping into rows. */
export const WordChips = ({ words, onPress }: { words: readonly string[]; onPress: (word: string) => void }) => (
  <View style={styles.chips}>
    {[...new Set(words)].map(word => (
      <Touchable
        key={word}
        accessibilityRole="button"
        onPress={() => {
          movedUnderFinger(); // what was found may take the place of the words
          onPress(word);
        }}
        containerStyle={styles.chip}
      >
        <Text numberOfLines={1} style={styles.word}>
          {word}
        </Text>
      </Touchable>
    ))}
  </View>
);

/**
 * The radius is half the height, so a chip ends in half circles.
 */
const styles = StyleSheet.create({
  ...px2dp({
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp._px2dp(20) },
    chip: {
      maxWidth: '100%',
      height: 60,
      paddingHorizontal: 28,
      borderRadius: 30,
      justifyContent: 'center',
      backgroundColor: colors.divider,
    },
  }),
  word: { fontSize: 13 },
});
