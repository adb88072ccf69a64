/*
 * Runs in two steps on one screen: first a search field with the words used before, then the
 * orders found for a word. `keyword` decides which step is drawn: it is undefined while the user
 * types and set once a search starts. A tap on the head of the results clears it and leads back to
 * the field, while the back button closes the screen from either step.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PillButton } from '~/component/modals/PromptCard';
import { OrderSearchHead } from '~/component/orders/OrderSearchHead';
import { SearchHeader } from '~/component/search/SearchHeader';
import { WordHistory } from '~/component/search/WordHistory';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { SearchHistory } from '~/stores/SearchHistory';
import { isShopRouteHidden } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { visibleSource } from './orderKinds';
import { ShopOrderList } from './ShopOrderList';
import { searchHint } from './searchHint';
import { useOrderLists } from './useOrderLists';

/** Finds orders by a word. The words are kept with those of the buyer's own mall orders. */
export default observer(function ShopSearchOrderPage() {
  const screen = useScreen();
  // What stands in the field. It lives here and not in the header, so it is still there after a
  // look at the results.
  const [text, setText] = useState('');
  // An empty string is a search too; only undefined shows the field.
  const [keyword, setKeyword] = useState<string>();
  // The initializer function makes one history per visit instead of one per render.
  const [history] = useState(() => new SearchHistory('zy_order_search'));
  // `void` drops the promise, because an effect may return nothing but a cleanup function.
  useEffect(() => void history.load(), [history]);

  // Serves the keyboard, the button and a tap on an old word. An empty word is searched for but
  // not remembered. The text is set as well, so that a picked word stands in the field on return.
  const search = (word: string) => {
    if (word) void history.add(word, 'end');
    setText(word);
    setKeyword(word);
  };
  const back = () => screen.close();
  // This return has to stay below all hooks, since React needs the same hooks on each render.
  if (keyword !== undefined) return <Results keyword={keyword} onBack={back} onPress={() => setKeyword(undefined)} />;
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <SearchHeader
        autoFocus
        fontSize={labelSize(12)}
        value={text}
        onChange={setText}
        onSearch={() => search(text)}
        onBack={back}
        placeholder={searchHint}
        hasButton={false}
      >
        <PillButton
          label="搜 索"
          gradient={['#FF8A5C', colors.theme]}
          onPress={() => search(text)}
          style={styles.button}
          textStyle={styles.label}
        />
      </SearchHeader>
      <WordHistory title="历史搜索记录" words={history.words} onPick={search} />
    </SafeAreaView>
  );
});

interface ResultsProps {
  keyword: string;
  onBack: () => void;
  /** Back to the words. */
  onPress: () => void;
}

/**
 * A component of its own, so that its store starts with the search and goes away on return to the
 * field.
 */
const Results = observer(function Results({ keyword, onBack, onPress }: ResultsProps) {
  const source_type = visibleSource(isShopRouteHidden);
  // With 1 the services at home are found as well, unlike in the list of all orders. No status is
  // sent, so orders in any state match.
  const filters = useMemo(() => [{ search_keyword: keyword, source_type, is_home_service: 1 } as const], [keyword, source_type]);
  const { store, run, dialogs } = useOrderLists(filters);
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <OrderSearchHead onBack={onBack} keyword={keyword} hint={searchHint} onPress={onPress} />
      <ShopOrderList store={store} onAction={run} />
      {dialogs}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create(px2dp({ button: { height: 60, paddingHorizontal: 20 }, label: { fontSize: 13, color: '#fff' } }));
