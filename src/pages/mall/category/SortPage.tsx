/*
 * Loads the top categories, opens the first one and shows the goods of the chosen second-level
 * entry in the chosen sort order. `useCategories` holds both levels and the failure state; the
 * page holds the second-level index and the sort. A press on a first-level category goes through
 * `changeFirst` to `openFirst`, which swaps the second level at once and fills it when the answer
 * comes. A failed top level replaces the columns with a retry.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CategoryColumnHandle } from '~/component/category/CategoryColumn';
import { CategoryFrame } from '~/component/category/CategoryFrame';
import { mallSortKeys, SortTabs } from '~/component/category/SortTabs';
import { SearchEntryHeader } from '~/component/search/SearchEntryHeader';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { failureTeller } from '~/feedback/failureTeller';
import type { CategoryEntry } from '~/services/goodsTypes';
import { makerGoodSearchApi } from '~/services/makerGoodSearchApi';
import { colors } from '~/theme/colors';
import { newest } from '~/utils/newest';
import { CategoryGoodsList } from './CategoryGoodsList';

const fetchBelow = (pid: CategoryEntry['id']) => makerGoodSearchApi.fetchSorts({ pid: pid ?? '', is_existence: '1' });

/** The mall's categories in two levels, as the server sends them. */
function useCategories() {
  const [category, setCategory] = useState<CategoryEntry[]>();
  const [isFailed, setFailed] = useState(false);
  const [twoCategory, setTwoCategory] = useState<CategoryEntry[]>([]);
  // `newest` is passed as the initializer, so it runs once and the same `turn` serves all calls of
  // `openFirst`.
  const [turn] = useState(newest);

  /** All goods of a category can be shown before its parts are known. */
  const openFirst = useCallback(
    async ({ id }: CategoryEntry) => {
      // Taken before the request: if A is opened and then B, A's late parts or failure are dropped
      // and B's stay.
      const isNewest = turn();
      const all = { id, name: '全部', parent_id: id };
      setTwoCategory([all]);
      const tell = failureTeller();
      try {
        const parts = await fetchBelow(id);
        if (isNewest()) setTwoCategory([all, ...parts]);
      } catch (error) {
        if (isNewest()) tell(error);
      }
    },
    [turn],
  );
  const load = useCallback(async () => {
    setFailed(false);
    const tell = failureTeller();
    try {
      const list = await fetchBelow('0');
      setCategory(list);
      // Not awaited: `openFirst` handles its own failure, so missing parts don't turn the page
      // into the retry view. An empty list opens nothing.
      if (list[0]) void openFirst(list[0]);
    } catch (error) {
      setFailed(true);
      tell(error);
    }
  }, [openFirst]);
  useEffect(() => void load(), [load]);
  return { category, twoCategory, isFailed, load, openFirst };
}

/** The self-run mall by categories, as a screen of its own or in a tab. */
export default function SortPage({ isTab = false }: { isTab?: boolean }) {
  const { category = [], twoCategory, isFailed, load, openFirst } = useCategories();
  const [second, setSecond] = useState(0);
  const [sort, setSort] = useState<number | ''>('');
  const column = useRef<CategoryColumnHandle>(null);

  const changeFirst = (index: number) => {
    const chosen = category[index];
    if (!chosen) return;
    column.current?.changeIndex(0);
    void openFirst(chosen);
  };
  // An index left from a longer list falls back to the first entry: with `second` 4 and just 全部
  // loaded, the whole category is shown. Before the categories come there is no entry, and no
  // goods list is rendered.
  const shown = twoCategory[second] ?? twoCategory[0];
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <SearchEntryHeader hint="粘贴宝贝标题/输入关键字搜索" isTab={isTab} onPress={() => navigationService.goToRoute('GoodSearchPage')} />
      {isFailed ? (
        <View style={styles.failed}>
          <NetError doRefresh={load} />
        </View>
      ) : (
        <CategoryFrame data={category} second={twoCategory} changeFirst={changeFirst} changeSecond={setSecond} columnRef={column}>
          <SortTabs keys={mallSortKeys} changeSort={setSort} />
          {shown?.id !== undefined && <CategoryGoodsList id={shown.id} sort={sort} />}
        </CategoryFrame>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ failed: { flex: 1, justifyContent: 'center' } });
