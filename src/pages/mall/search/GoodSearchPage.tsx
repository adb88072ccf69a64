/*
 * Shows either the user's past searches or the goods found, depending on whether a search has been
 * made. The text and a count of searches are local state: the count decides which of the two is
 * drawn and tells the goods list of a new search. Past words come from zySearchStore, which is
 * asked once when the page mounts.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { SearchHeader } from '~/component/search/SearchHeader';
import { WordHistory } from '~/component/search/WordHistory';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { ShopGoodsList } from '../list/ShopGoodsList';
import { ZyPopoverMenu } from '../ZyPopoverMenu';
import { zySearchStore } from './zySearchStore';

type Props = ScreenProps<{ GoodSearchPage: { keyword?: string } | undefined }, 'GoodSearchPage'>;

/** Searches the self-run mall's goods, from the first search on at every change of the text. */
export default observer(function GoodSearchPage({ route }: Props) {
  const { keyword = '' } = route.params ?? {};
  const screen = useScreen();
  // The route keyword last taken over. Comparing against it tells a new keyword from the route
  // apart from text the user has typed since.
  const [given, setGiven] = useState(keyword);
  const [searchText, setSearchText] = useState(keyword);
  // A keyword in the route counts as a first search, so the goods show at once.
  const [searches, setSearches] = useState(keyword ? 1 : 0);
  // Setting state while rendering makes React render again before anything is drawn, and the new
  // value of given stops the loop. Going from "a" to "b" sets the text to "b" and raises the count
  // from 1 to 2; an empty keyword only empties the text.
  if (keyword !== given) {
    setGiven(keyword);
    setSearchText(keyword);
    if (keyword) setSearches(count => count + 1);
  }
  useEffect(() => void zySearchStore.fetchRecords(), []);

  const search = (text: string) => {
    Keyboard.dismiss();
    setSearchText(text);
    // Searching the same word again leaves the text as it is, so only the raised count marks the
    // new search.
    setSearches(searches + 1);
  };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <SearchHeader
        value={searchText}
        onChange={setSearchText}
        onSearch={() => search(searchText)}
        onBack={() => screen.close()}
        placeholder="粘贴宝贝标题/输入关键字搜索"
      >
        <ZyPopoverMenu info={{ image: Images.ziying_sangang }} style={styles.menu} />
      </SearchHeader>
      {searches > 0 ? (
        <ShopGoodsList search={{ keyword: searchText, sort: 0 }} updateList={searches} />
      ) : (
        appStore.isLogin && <History onPick={search} />
      )}
    </SafeAreaView>
  );
});

/**
 * An observer of its own, so a change of the words redraws this part and not the whole page.
 */
const History = observer(function History({ onPick }: { onPick: (word: string) => void }) {
  return (
    <WordHistory
      words={zySearchStore.recordsList}
      onPick={onPick}
      onClear={() => void zySearchStore.deleteRecords()}
      icon={<Image source={Images.sou_delete} style={styles.delete} />}
    />
  );
});

const styles = StyleSheet.create({
  menu: { width: 22, height: 18 },
  delete: { width: 16, height: 16 },
});
