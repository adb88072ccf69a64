/*
 * Shows the paged goods of a store and resets the store whenever the content of the query changes,
 * the first render included. The query is compared as JSON text, both to trigger the reset and to
 * tell whether the store still holds another query's goods. In that case an opaque cover with a
 * loading sign hides the list.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingView } from '~/feedback/LoadingView';
import type { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { PagedList } from '../lists/PagedList';
import { EmptyView } from '../views/EmptyView';

interface CategoryGoodsProps<Goods, Query> {
  /**
   * Pass the same store on each render: another object triggers a reset even if the query is
   * equal.
   */
  store: PagedStore<Goods, number, Query>;
  /** Plain values: the category and the order. */
  query: Query;
  renderItem: (info: { item: Goods }) => ReactElement;
  keyExtractor: (item: Goods, index: number) => string;
}

/** The goods beside a column of categories. Another category or order blanks them until its first goods are here. */
export const CategoryGoods = observer(function CategoryGoods<Goods extends object, Query extends object>({
  store,
  query,
  renderItem,
  keyExtractor,
}: CategoryGoodsProps<Goods, Query>) {
  // As text, a query object built anew on each render causes no reload. The order of its keys
  // counts, though: the same values in another order make another text.
  const wanted = JSON.stringify(query);
  useEffect(() => void store.reset(JSON.parse(wanted)), [store, wanted]);
  // Loading more goods of the same query leaves the list visible, since the texts are equal.
  // Before the store has any query there are no old goods to hide, so no cover is drawn.
  const isChanging = store.state === 'loading' && store.query !== undefined && JSON.stringify(store.query) !== wanted;
  return (
    <View style={styles.fill}>
      <PagedList
        store={store}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        onRefresh={null}
        empty={noGoods}
        end="我也是有底线的~"
        style={styles.list}
      />
      {isChanging && (
        <View style={styles.cover}>
          <LoadingView.Default />
        </View>
      )}
    </View>
  );
}) as <Goods extends object, Query extends object>(props: CategoryGoodsProps<Goods, Query>) => ReactElement;

/**
 * Made once, so the list gets the same element on each render.
 */
const noGoods = <EmptyView flex hitText="暂无商品" style={{ paddingVertical: 30 }} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { backgroundColor: colors.elbg },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors.elbg },
});
