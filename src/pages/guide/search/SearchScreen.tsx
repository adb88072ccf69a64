/*
 * Lets the user search in one of several businesses. Typing asks the store for suggestions, which
 * show together with the history of the chosen type; a typed, suggested or past word goes through
 * `jumpTo` to `openSearch` with that type. The offered types and the store are made once, from the
 * route's params.
 */
import type { RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SegmentBar } from '~/component/tabs/SegmentBar';
import { RadiusView } from '~/component/views/RadiusView';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { useScreen } from '~/core/useScreen';
import { HistoryOfType } from './HistoryOfType';
import { openSearch } from './openSearch';
import { SearchBar } from './SearchBar';
import { SearchPageStore } from './SearchPageStore';
import { firstType, offeredTypes, type SearchParams } from './searchTypes';
import { ThinkList } from './ThinkList';

/** The search of all businesses: suggestions while the user types, and the history of the chosen type. */
export default observer(function SearchScreen({ route }: { route: RouteProp<{ search: SearchParams | undefined }> }) {
  const screen = useScreen();
  const params = route.params ?? {};
  const [types] = useState(() => offeredTypes(params.searchList ?? []));
  const [store] = useState(() => {
    // If no type stands at that index, the name is undefined and the store falls back to its
    // default, TB.
    const index = firstType(types, params);
    return new SearchPageStore(index, types[index]?.name);
  });
  // Kept apart from the suggestions themselves, because the store begins with sample words that
  // must not show before anything is typed.
  const [isThinking, setThinking] = useState(false);
  // `void` keeps the promise from being returned, as an effect may return only a cleanup function.
  // A failure is ignored, since searching works without the hot words.
  useEffect(() => void store.refreshHotSearchKeys().catch(noop), [store]);

  // Emptying the field hides the list here and also lets the store drop its running request.
  const think = (text: string) => {
    setThinking(text !== '');
    void store.doSearchThink(text);
  };
  // Hides the suggestions first, so the history is on view when the user returns.
  const jumpTo = (word: string) => {
    setThinking(false);
    openSearch(word, store.searchTypeText, screen);
  };
  const choose = (index: number) => {
    const type = types[index];
    if (type) store.chooseType(index, type.name);
  };

  // The bar of types appears only when there is a choice, that is from two types on.
  return (
    <SafeAreaView>
      <SearchBar onSearch={think} onSearchPress={jumpTo} />
      <RadiusView>
        {types.length > 1 && <SegmentBar tabs={types.map(({ tabName }) => tabName)} active={store.searchType} onChange={choose} />}
        <View style={styles.area}>
          <HistoryOfType store={store} jumpTo={jumpTo} />
          {isThinking && <ThinkList store={store} jumpTo={jumpTo} />}
        </View>
      </RadiusView>
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({ area: { flex: 1 } });
