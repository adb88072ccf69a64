import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { PagedList } from '~/component/lists/PagedList';
import { LoadingView } from '~/feedback/LoadingView';
import { makerGoodSearchApi } from '~/services/makerGoodSearchApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { MakerGoodsCell } from './MakerGoodsCell';

interface Query {
  id: number | string;
  cat?: number | string;
  sort: string;
}

const page_size = 10;

const createStore = () =>
  new PagedStore(1, async (page_no: number, _, query: Query) => {
    const { source_data } = await makerGoodSearchApi.getCategory<GoodsItem>({ ...query, page_no, page_size });
    const rows = source_data?.item_list ?? [];
    return { rows, next: rows.length < page_size ? undefined : page_no + 1 };
  });

export interface MakerGoodsListProps {
  /** The goods block. */
  mid: number | string;
  /** The category. */
  cid?: number | string;
  sort: string;
  list_style?: number;
}

/** The goods of one category of a block. */
export const MakerGoodsList = observer(function MakerGoodsList({ mid, cid, sort, list_style = 1 }: MakerGoodsListProps) {
  const [store] = useState(createStore);
  useEffect(() => void store.reset({ id: mid, cat: cid, sort }), [store, mid, cid, sort]);
  const renderItem = useCallback(({ item }: { item: GoodsItem }) => <MakerGoodsCell item={item} list_style={list_style} />, [list_style]);
  const { query } = store;
  const isChanging = store.state === 'loading' && query !== undefined && (query.cat !== cid || query.sort !== sort);
  return (
    <View style={styles.fill}>
      <PagedList store={store} renderItem={renderItem} onRefresh={null} empty="暂无商品" end="我也是有底线的~" style={styles.list} />
      {isChanging && (
        <View style={styles.cover}>
          <LoadingView.Default />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { backgroundColor: colors.elbg },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors.elbg },
});
