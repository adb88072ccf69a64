/*
 * Shows one worker's details and, below them, a paged list of the services they offer. The worker
 * is loaded first, and the goods list mounts only once that record is there. It then makes its own
 * paged store and asks for the first page itself.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { LoadingView } from '~/feedback/LoadingView';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { nearbyWorkerService, type Worker, type WorkerGoodsItem } from '~/services/nearbyWorkerService';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { openWorkerShop, WorkerCard } from './WorkerCard';
import { WorkerGoodsCell } from './WorkerGoodsCell';
import { ownPosition, withDistance } from './workerPosition';

/** Someone who does services at home, and which. */
export default function StaffDetail({ route }: { route: { params: { id: number | string } } }) {
  const { id } = route.params;
  const [worker] = useRecordOrLeave(async () => {
    // Read once before the request, so the position sent to the server is the same one that
    // `withDistance` gets with the answer.
    const position = ownPosition();
    return withDistance(await nearbyWorkerService.detailWorker({ id, ...position }), position);
  });
  return (
    <SafeAreaView>
      <Header title="员工详情" containerStyle={styles.white} />
      {worker ? (
        <>
          <WorkerCard worker={worker} isDetail toStoreDetail={openWorkerShop} />
          <WorkerGoodsList id={worker.id ?? id} />
        </>
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
}

/**
 * Makes a paged store bound to one worker, starting at page 1. Each call returns its rows and the
 * number of the next page, or undefined at the end.
 */
const goodsOf = (id: Worker['id']) =>
  new PagedStore(
    1,
    async (page, held) => {
      const { list, total } = await nearbyWorkerService.goodsListWorker({ id, page, page_size: 20 });
      // With a total of 45, page 1 gives 0 + 20 < 45 and page 2 gives 20 + 20 < 45, so both go on.
      // Page 3 brings 5, and 45 < 45 is false, which ends the list.
      return { rows: list, next: held + list.length < Number(total) ? page + 1 : undefined };
    },
    noop,
  );

const renderGoods = ({ item }: { item: WorkerGoodsItem }) => <WorkerGoodsCell item={item} />;
/**
 * Rows without an id fall back to index and goods id; the index keeps the keys apart when the same
 * goods appear twice.
 */
const keyOf = ({ id, goods_id }: WorkerGoodsItem, index: number) => String(id ?? `${index}-${goods_id}`);

const WorkerGoodsList = observer(({ id }: { id: Worker['id'] }) => {
  // The store is made on the first render only and keeps the id it got then.
  const [store] = useState(() => goodsOf(id));
  useEffect(() => void store.refresh(), [store]);
  // The title needs at least one row and the closing text at least two, so a worker without goods
  // shows neither.
  const count = store.rows.length;
  return (
    <View style={styles.goods}>
      {count > 0 && <Text style={styles.title}>服务商品</Text>}
      <PagedList<WorkerGoodsItem>
        store={store}
        onEndReachedThreshold={0.3}
        keyExtractor={keyOf}
        renderItem={renderGoods}
        empty={null}
        end={count > 1 ? '暂无更多数据~' : null}
        onRefresh={null}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  goods: { flex: 1, marginTop: 6 },
  title: { padding: 12, fontSize: 15, fontWeight: 'bold', backgroundColor: colors.elbg },
});
