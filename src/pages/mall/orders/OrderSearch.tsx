/*
 * Takes a keyword and opens an order list with it, while SearchHistory keeps the words used
 * before. The type param picks both the list and the history, so words for the mall and for local
 * life don't mix.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { SearchHeader } from '~/component/search/SearchHeader';
import { WordHistory } from '~/component/search/WordHistory';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { SearchHistory } from '~/stores/SearchHistory';
import { colors } from '~/theme/colors';

export interface OrderSearchParams {
  /** Of the mall or of local life. */
  type: 'zy' | 'oto';
  /** Whose orders the list showed; handed back to it. */
  myTabIndex?: number;
}

const lists = { zy: 'MyZYOrderPage', oto: 'MyOTOOrderPage' } as const;

/** Opens an order list anew with a keyword, and remembers the keywords. */
function OrderSearch({ route }: ScreenProps<{ OrderSearchPage: OrderSearchParams }, 'OrderSearchPage'>) {
  const { type = 'zy', myTabIndex } = route.params ?? {};
  const screen = useScreen();
  const [text, setText] = useState('');
  const [history] = useState(() => new SearchHistory(`${type}_order_search`));
  useEffect(() => void history.load(), [history]);

  // An empty or blank text isn't remembered but still opens the list, with '' as its keyword.
  // myTabIndex goes back along with it, so the list can show the same person's orders again.
  const search = () => {
    const keyword = text.trim();
    if (keyword) void history.add(keyword);
    navigationService.goToRoute(lists[type], { keyword, myTabIndex });
  };
  // Picking an old word just fills the field; the search itself waits for onSearch.
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <SearchHeader value={text} onChange={setText} onSearch={search} onBack={() => screen.close()} placeholder="输入关键词搜索" />
      <WordHistory title="历史搜索记录" words={history.words} onPick={setText} onClear={history.clear} />
    </SafeAreaView>
  );
}

export default observer(OrderSearch);
