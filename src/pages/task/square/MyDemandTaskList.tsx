/*
 * Shows one tab of the task square as a paged list. `listStore` picks the request for the tab and
 * works out whether more pages follow; the component loads the store on mount, renews it on the
 * `refreshTaskSquareList` event and chooses the cell for the tab. Presses on a card go straight to
 * the owner through `onLook` and `onTake`.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { noop } from '~/config/constants';
import { PagedStore } from '~/stores/PagedStore';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { demandPictures } from '../storedPictures';
import { DemandTaskCell, MyDemandTaskCell } from './SquareCard';
import { type SquareTask, taskItemService } from './taskItemService';

/** 0 all open tasks, 1 those appointed to the user, 2 those that the user has taken. */
export type SquareTab = 0 | 1 | 2;

/**
 * Here the end is found from the server's total, not from a short page.
 */
const page_size = 20;

const listStore = (tab: SquareTab) =>
  new PagedStore(
    1,
    async (page, held) => {
      const paging = { page, page_size, role: 'user' } as const;
      // The tab's number is not the server's `type`: tab 0 asks for type 1 and tab 1 for type 2,
      // while tab 2 has a request of its own.
      const { list, total_count, commission_count } =
        tab === 2
          ? await taskItemService.otoTaskMineList(paging)
          : await taskItemService.o2oTaskList({ ...paging, type: tab === 0 ? 1 : 2 });
      // `held` counts the rows of the earlier pages. With a total of 45, page 2 gives 20 + 20 = 40
      // and asks for page 3, which gives 40 + 5 = 45 and ends the list. `commission_count` travels
      // with the page because the header reads it from `store.page`.
      return { rows: list, next: held + list.length < total_count ? page + 1 : undefined, commission_count };
    },
    undefined,
    // The same task can be taken several times, and `id` is the task's.
    task => JSON.stringify(task),
  );

interface MyDemandTaskListProps {
  type?: SquareTab;
  onLook: (task: SquareTask) => void;
  onTake: (task: SquareTask) => void;
}

/**
 * The index is needed because a task taken twice has the same `id` in both rows.
 */
const taskKey = ({ id }: SquareTask, index: number) => `${id}_${index}`;

export const MyDemandTaskList = observer(function MyDemandTaskList({ type = 0, onLook, onTake }: MyDemandTaskListProps) {
  // Built for the first `type` only. A mounted list must keep its type, since the cells follow the
  // prop but the store does not.
  const [store] = useState(() => listStore(type));
  useEffect(() => {
    void store.refresh();
    // What `on` returns serves as the effect's cleanup, so the listener goes with the list.
    return appEvents.on('refreshTaskSquareList', () => void store.renew());
  }, [store]);
  const renderItem = useCallback<ListRenderItem<SquareTask>>(
    ({ item }) =>
      type === 2 ? <MyDemandTaskCell item={item} onLook={onLook} /> : <DemandTaskCell item={item} onLook={onLook} onTake={onTake} />,
    [type, onLook, onTake],
  );
  const refresh = () => {
    // Runs beside the list's refresh; its failure is dropped and doesn't hold the rows back.
    userStore.getUserCenter().catch(noop);
    void store.refresh();
  };
  return (
    <PagedList
      store={store}
      renderItem={renderItem}
      keyExtractor={taskKey}
      onRefresh={refresh}
      ListHeaderComponent={
        type === 2 && store.rows.length > 0 ? (
          <Text style={styles.earned}>
            累计佣金收入：<Text style={styles.amount}>{String(store.page?.commission_count)}</Text>元
          </Text>
        ) : undefined
      }
      empty={<EmptyView imgSource={demandPictures.empty} imgStyle={styles.empty} hitText="暂无需求任务" />}
      end="没有更多数据了"
      style={styles.list}
    />
  );
});

const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  earned: {
    marginTop: 10,
    marginHorizontal: 10,
    padding: 14,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 14,
    backgroundColor: colors.elbg,
  },
  amount: { fontSize: 20, fontWeight: 'bold', color: colors.theme },
  empty: { width: 145, height: 130 },
});
