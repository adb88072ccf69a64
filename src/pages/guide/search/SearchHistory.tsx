/*
 * Shows the past words of the type chosen in the store, with a button that clears them. One helper
 * picks the words together with their clearing action, so the button empties the same history that
 * is on view. A tapped word goes to `jumpTo`, and the observer draws again when the type or its
 * words change.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { SearchPageStore } from './SearchPageStore';
import { WordChips } from './WordChips';

/** Taobao and JD share a history. */
function historyOf(store: SearchPageStore) {
  // A type outside these cases gives undefined, for which the component leaves the scroll area
  // empty.
  switch (store.searchTypeText) {
    case 'TB':
    case 'JD':
      // The clearing methods are passed on without their store, which works because
      // SearchPageStore binds its actions with `autoBind`.
      return { words: store.hisSearchKeys, clear: store.clearHistory };
    case 'O2O':
      return { words: store.otoHisSearchKeys, clear: store.clearOtoHistory };
    case 'MALL':
      return { words: store.zyHisSearchKeys, clear: store.clearZyHistory };
  }
}

/** What the user has searched for before, by the chosen type. */
export const SearchHistory = observer(function SearchHistory({
  store,
  jumpTo,
}: {
  store: SearchPageStore;
  jumpTo: (word: string) => void;
}) {
  const history = historyOf(store);
  // Blank words are filtered out before they become chips. Taps are handled while the keyboard is
  // open, so the first tap on a word picks it instead of only closing the keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.area}>
      {history && (
        <>
          <View style={styles.head}>
            <Text style={styles.title}>历史记录</Text>
            <Touchable accessibilityRole="button" accessibilityLabel="清空历史记录" onPress={history.clear} containerStyle={styles.clear}>
              <ToviIcon name="sou_deletex" size={20} color={colors.title} />
            </Touchable>
          </View>
          <WordChips words={history.words.filter(word => word.trim())} onPress={jumpTo} />
        </>
      )}
    </ScrollView>
  );
});

/**
 * The negative margin of `clear` cancels its right padding of 20: the icon lines up with the edge
 * while its tap area stays larger.
 */
const styles = StyleSheet.create({
  ...px2dp({
    area: { paddingHorizontal: 30, paddingBottom: 40 },
    head: { height: 100, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    clear: { padding: 20, marginRight: -20 },
  }),
  title: { fontSize: 15, fontWeight: 'bold' },
});
