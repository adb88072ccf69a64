/*
 * Runs a PagedList against an in-memory loader to show full, empty, failing and two-column lists.
 * Choosing a sample changes the state, an effect resets the store with a copy of that sample's
 * query, and the store is built around the loader that cuts the pages. Removing a row edits the
 * store only, not the query.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { pause } from '~/utils/pause';

interface Query {
  total: number;
  /** The page that is refused, once. */
  refused?: number;
}

const pageSize = 20;
const samples: Record<string, Query> = {
  五十条: { total: 50 },
  无数据: { total: 0 },
  首页失败: { total: 50, refused: 1 },
  翻页失败: { total: 50, refused: 2 },
  两列: { total: 45 },
};

/**
 * Cuts the next page from how many rows are already held. For a total of 45 the pages hold 20, 20
 * and 5 rows with ids 1 to 45; after the third, 45 < 45 fails and next is undefined, which marks
 * the end. A total of 0 gives no rows and no next page.
 */
async function load(page: number, held: number, query: Query) {
  await pause(600);
  if (page === query.refused) {
    // Cleared before throwing, so that a second request for the same page succeeds. This changes
    // the query object passed in.
    query.refused = undefined;
    throw { message: '服务器繁忙，请稍后再试' };
  }
  const rows = Array.from({ length: Math.min(pageSize, query.total - held) }, (_, index) => ({ id: held + index + 1 }));
  return { rows, next: held + rows.length < query.total ? page + 1 : undefined };
}

/** A paged list in each of its states. A tap on a row removes it. */
export default function PagedListSection() {
  // The initialiser function runs once per mount, so renders share one store.
  const [store] = useState(() => new PagedStore(1, load));
  const [sample, setSample] = useState('五十条');
  // The copy matters: the loader erases refused on its query, and without the copy a failing
  // sample would fail only the first time it is chosen.
  useEffect(() => void store.reset({ ...(samples[sample] as Query) }), [store, sample]);
  return (
    <>
      <View style={styles.bar}>
        {Object.keys(samples).map(name => (
          <Touchable
            key={name}
            accessibilityRole="button"
            onPress={() => {
              // Empties the store ahead of the sample whose first page is refused. The table's own
              // refused value is never erased, so the test holds on later presses too.
              if (samples[name]?.refused === 1) store.clear();
              setSample(name);
            }}
            containerStyle={styles.chip}
          >
            <Text style={name === sample && styles.chosen}>{name}</Text>
          </Touchable>
        ))}
      </View>
      <PagedList
        store={store}
        numColumns={sample === '两列' ? 2 : 1}
        ListHeaderComponent={sample === '两列' ? <Text style={styles.head}>列表上方的内容</Text> : undefined}
        empty="暂无记录"
        needFixedBtn
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <Touchable onPress={() => store.edit(rows => rows.filter(row => row !== item))} containerStyle={styles.row}>
            <Text>第 {item.id} 条</Text>
          </Touchable>
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: colors.elbg },
  chip: { height: 44, paddingHorizontal: 12, justifyContent: 'center' },
  chosen: { fontWeight: 'bold', color: colors.theme },
  head: { padding: 16 },
  row: { height: 60, marginTop: 1, paddingHorizontal: 16, justifyContent: 'center', backgroundColor: colors.elbg },
});
