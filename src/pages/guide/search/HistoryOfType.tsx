import { observer } from 'mobx-react-lite';
import { WordHistory } from '~/component/search/WordHistory';
import type { SearchPageStore } from './SearchPageStore';

/** Taobao and JD share a history. */
function historyOf(store: SearchPageStore) {
  switch (store.searchTypeText) {
    case 'TB':
    case 'JD':
      return { words: store.hisSearchKeys, clear: store.clearHistory };
    case 'O2O':
      return { words: store.otoHisSearchKeys, clear: store.clearOtoHistory };
    case 'MALL':
      return { words: store.zyHisSearchKeys, clear: store.clearZyHistory };
  }
}

/** What the user has searched for before, by the chosen type. */
export const HistoryOfType = observer(function HistoryOfType({
  store,
  jumpTo,
}: {
  store: SearchPageStore;
  jumpTo: (word: string) => void;
}) {
  const history = historyOf(store);
  return history ? <WordHistory words={history.words} onPick={jumpTo} onClear={history.clear} /> : null;
});
