import { useEffect, useState } from 'react';
import { SearchHeader } from '~/component/search/SearchHeader';
import { WordHistory } from '~/component/search/WordHistory';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { colors } from '~/theme/colors';
import { listOf } from '~/utils/replies';
import { Storage } from '~/utils/storage';

export interface OrderSearchParams {
  /** Of the mall or of local life. */
  type: 'zy' | 'oto';
  /** Whose orders the list showed; handed back to it. */
  myTabIndex?: number;
}

const lists = { zy: 'MyZYOrderPage', oto: 'MyOTOOrderPage' } as const;

/** Opens an order list anew with a keyword, and remembers the keywords. */
export default function OrderSearch({ route }: ScreenProps<{ OrderSearchPage: OrderSearchParams }, 'OrderSearchPage'>) {
  const { type = 'zy', myTabIndex } = route.params ?? {};
  const key = `${type}_order_search`;
  const screen = useScreen();
  const [text, setText] = useState('');
  const [words, setWords] = useState<readonly string[]>([]);
  useEffect(() => {
    void Storage.get(key).then(stored => setWords(listOf<string>(stored)));
  }, [key]);

  const search = () => {
    const keyword = text.trim();
    // The list may have grown in another search below or above this one.
    if (keyword) void Storage.unshift(key, keyword).then(stored => stored && setWords(stored));
    navigationService.goToRoute(lists[type], { keyword, myTabIndex });
  };
  const clear = () => {
    setWords([]);
    void Storage.delete(key);
  };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <SearchHeader value={text} onChange={setText} onSearch={search} onBack={() => screen.close()} placeholder="输入关键词搜索" />
      <WordHistory title="历史搜索记录" words={words} onPick={setText} onClear={clear} />
    </SafeAreaView>
  );
}
