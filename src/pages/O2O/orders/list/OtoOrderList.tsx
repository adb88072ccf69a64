/*
 * Loads the orders of one tab page by page and shows them in a list. OtoOrderList picks a
 * component by segment; that component creates its own PagedStore with useOrders, which combines
 * the tab's filter, the keyword and the page number into one request. Own orders and projects also
 * listen for 'RefreshOTOOrderList' and get their button actions from useListActions, while the
 * fans' list does neither.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { useFansPrivacy } from '~/component/orders/useFansPrivacy';
import { otoOrderListService } from '~/services/otoOrderService';
import type { OtoFansOrder, OtoOrder, ProjectOrder } from '~/services/otoOrderTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import type { Segment, StatusTab } from './listTabs';
import { OtoFansOrderCell, OtoOrderCell, OtoProjectOrderCell } from './OrderCells';
import { openOrder, openProject, useListActions } from './orderActions';

const page_size = 10;

interface PageProps {
  filter: StatusTab['filter'];
  keyword: string;
}

type Fetch<Row, Filter> = (
  params: Filter & { keyword: string; page: number; page_size: number },
) => Promise<{ list: Row[]; total_count: number }>;

/** The orders under one tab, loaded at once. */
function useOrders<Row extends object, Filter extends object>(fetch: Fetch<Row, Filter>, filter: Filter, keyword: string) {
  // The store is created once and keeps the filter and keyword of the first render, so one mounted
  // list stands for one query. A different filter or keyword needs a new mount. This is also why
  // FansOrders may pass a fresh filter object at each render without starting over.
  const [orders] = useState(
    () =>
      new PagedStore(1, async (page: number, held) => {
        const { list, total_count } = await fetch({ ...filter, keyword, page, page_size });
        // `held` is the number of rows from earlier pages. With 25 orders, page 1 gives 0 + 10 <
        // 25 and leads to page 2, and page 3 gives 20 + 5 = 25, so `next` is undefined and loading
        // ends. An empty answer with a total of 0 ends at once too.
        return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
      }),
  );
  // `void` keeps the promise from being returned, since React takes what an effect returns for its
  // cleanup.
  useEffect(() => void orders.refresh(), [orders]);
  return orders;
}

/**
 * The status is part of the key, so an order that moves on counts as a new row: "item-12-10"
 * becomes "item-12-20".
 */
const keyOf = ({ id, status }: { id: number; status: number | string }) => `item-${id}-${status}`;
/**
 * What `on` returns is handed to React as the cleanup, which ties the subscription to the life of
 * the list.
 */
const useReload = (orders: { renew: () => unknown }) =>
  useEffect(() => appEvents.on('RefreshOTOOrderList', () => void orders.renew()), [orders]);

const look = { keyExtractor: keyOf, empty: '暂无订单', end: '没有更多订单', needFixedBtn: 375 };

function OwnOrders({ filter, keyword }: PageProps) {
  const orders = useOrders(otoOrderListService.fetchOrders, filter, keyword);
  useReload(orders);
  const { act } = useListActions();
  // `act` keeps its identity between renders, so this function does too, and the memoised cells
  // aren't drawn again without need.
  const renderItem = useCallback<ListRenderItem<OtoOrder>>(
    ({ item }) => <OtoOrderCell order={item} onOpen={openOrder} onAction={act} />,
    [act],
  );
  return <PagedList store={orders} renderItem={renderItem} {...look} style={styles.list} />;
}

function Projects({ filter, keyword }: PageProps) {
  const orders = useOrders(otoOrderListService.fetchProjects, filter, keyword);
  useReload(orders);
  const { actOnProject } = useListActions();
  const renderItem = useCallback<ListRenderItem<ProjectOrder>>(
    ({ item }) => <OtoProjectOrderCell order={item} onOpen={openProject} onAction={actOnProject} />,
    [actOnProject],
  );
  return <PagedList store={orders} renderItem={renderItem} {...look} style={styles.list} />;
}

/**
 * Only the status goes to the server here. A status of 0 asks for invalid orders, whereas
 * undefined, under "全部", sets no status, so the two must not be mixed by a truthiness test.
 */
const FansOrders = observer(function FansOrders({ filter: { status }, keyword }: PageProps) {
  const orders = useOrders(otoOrderListService.fetchOTOOrders, { status }, keyword);
  const isPrivate = useFansPrivacy(true);
  // Privacy has to be a dependency: a switch then gives a new render function, and the rows
  // already shown change with it.
  const renderItem = useCallback<ListRenderItem<OtoFansOrder>>(
    ({ item }) => <OtoFansOrderCell order={item} isPrivate={isPrivate} />,
    [isPrivate],
  );
  return <PagedList store={orders} renderItem={renderItem} {...look} style={styles.list} />;
});

/**
 * Each segment has a component of its own because each calls different hooks; choosing between
 * components keeps the order of hooks fixed within each.
 */
const lists = { own: OwnOrders, projects: Projects, fans: FansOrders };

/** One tab's orders. */
export function OtoOrderList({ segment, ...page }: PageProps & { segment: Segment }) {
  const List = lists[segment];
  return <List {...page} />;
}

const styles = StyleSheet.create({ list: { backgroundColor: colors.bodybg } });
