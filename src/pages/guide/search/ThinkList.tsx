/*
 * Draws the suggestions of the store as rows that fill the parent, and hands the tapped word to
 * `jumpTo`. The words and the typed text are both read from `thinkData` while rendering inside
 * `observer`, so observable changes there draw the list again.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { SearchPageStore } from './SearchPageStore';

/** Suggested words over the history; what the user has typed stands out in them. */
export const ThinkList = observer(function ThinkList({ store, jumpTo }: { store: SearchPageStore; jumpTo: (word: string) => void }) {
  // Matching goes by single characters, not by the typed text as a whole: with `wordKey` '绿茶',
  // both characters of '茶绿' stand out.
  const { list, wordKey } = store.thinkData;
  // The words serve as keys, so repeats are dropped first: ['茶', '茶杯', '茶'] gives two rows.
  // `Array.from` splits by code point, which keeps an emoji in one piece.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
      {[...new Set(list)].map(word => (
        <Touchable key={word} accessibilityRole="button" accessibilityLabel={word} onPress={() => jumpTo(word)} containerStyle={styles.row}>
          <Text numberOfLines={1} style={styles.word}>
            {Array.from(word, (char, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a character is known by its place
              <Text key={index} style={{ color: wordKey.includes(char) ? colors.title : colors.searchTipColor }}>
                {char}
              </Text>
            ))}
          </Text>
        </Touchable>
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  list: { ...StyleSheet.absoluteFill, backgroundColor: colors.elbg },
  ...px2dp({
    row: { height: 80, marginHorizontal: 30, justifyContent: 'center', borderBottomWidth: 1, borderBottomColor: colors.goodBorderColor },
  }),
  word: { fontSize: 14 },
});
