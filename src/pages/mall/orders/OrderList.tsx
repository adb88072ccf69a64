/*
 * Shows mall orders in tabs by state, for the user or for the fans, with a search head and paging.
 * The screen holds the chosen view and tab, and each page of the pager owns a PagedStore that
 * fetches its rows. Own cells report to useListActions, which opens the order or runs the pressed
 * action. A change that succeeds is announced as RefreshZYOrderList; the mounted pages of own
 * orders listen and renew their rows, so an action needn't know which lists show the order.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { confirmReceipt } from '~/component/modals/confirmReceipt';
import { OrderSearchHead } from '~/component/orders/OrderSearchHead';
import { useFansPrivacy } from '~/component/orders/useFansPrivacy';
import { SegmentBar } from '~/component/tabs/SegmentBar';
import { TabPager } from '~/component/tabs/TabPager';
import { TkOrderSegment } from '~/component/tabs/TkOrderSegment';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { hasInviteCodes } from '~/core/appConfig';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useComeBack } from '~/core/useComeBack';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { movedUnderFinger } from '~/feedback/tapShield';
import { type MallOrder, ZyOrderType } from '~/services/mallOrderTypes';
import { zyOrderListService } from '~/services/zyOrderService';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { withAsyncLock } from '~/utils/asyncLock';
import { zyOrderConfirmStore } from '../checkout/zyOrderConfirmStore';
import { ZyEarningOrderCell, ZyLuckyOrderCell, ZyShopOrderCell } from './OrderCells';
import { afterSaleNotice, isInAfterSale, type OrderAction, statusText } from './orderActions';
import { payOrder } from './payOrder';
import { zyOrderStore } from './zyOrderStore';

/** Whose orders: 1 the user's own, 2 those of the fans. */
type Whose = 1 | 2;

/**
 * The position in the array is the page index of the pager, and the second item goes to the
 * service as status. Several statuses travel as one text, such as '2,4,6' for 已付款.
 */
const tabs: Record<Whose, [title: string, status: number | string][]> = {
  1: [
    ['全部', 0],
    ['待付款', 1],
    ['待发货', 2],
    ['待收货', 6],
    ['待评价', 7],
  ],
  2: [
    ['全部', '2,4,5,6,7,8'],
    ['已付款', '2,4,6'],
    ['已收货', 7],
    ['已结算', 8],
    ['已失效', 5],
  ],
};

export interface OrderListParams {
  /** The tab shown first, 0 to 4. */
  tag?: number;
  keyword?: string;
  myTabIndex?: Whose;
}

type Props = Partial<ScreenProps<{ MyZYOrderPage: OrderListParams | undefined }, 'MyZYOrderPage'>> & { isTab?: boolean };

/** The mall orders of the user and of the user's fans, by state. */
export default observer(function OrderList({ route, navigation, isTab = false }: Props) {
  // Without a route, as can be when the screen is a tab, these defaults apply. The calls of Number
  // below let the params arrive as text too, so a myTabIndex of '2' still opens the fans' orders.
  const { tag = 0, keyword = '', myTabIndex = 1 } = route?.params ?? {};
  const [view, setView] = useState<Whose>(Number(myTabIndex) === 2 ? 2 : 1);
  // The index outlives a change of view: at 3, the pager goes from 待收货 to 已结算.
  const [tab, setTab] = useState(Number(tag));
  // Passes the detail screen's event on under the name that the pages listen to. What on returns
  // is given to the effect as its cleanup, so the listener ends with the screen.
  useEffect(() => appEvents.on('Refreshfromdetail', () => appEvents.emit('RefreshZYOrderList', {})), []);
  useComeBack(() => isTab && appEvents.emit('RefreshZYOrderList', {}));

  // Goes to the top of the stack and not one step back, so a search page that led here is passed
  // over.
  const leave = () => {
    zyOrderConfirmStore.setOneOrderItemData();
    navigation?.popToTop();
  };
  const titles = tabs[view].map(([title]) => title);
  // The key builds the pager anew when the view changes, so no page keeps a store that was made
  // for the other view.
  return (
    <SafeAreaView>
      <OrderSearchHead
        onBack={isTab ? undefined : leave}
        keyword={keyword}
        hint={`输入关键词搜索${view === 1 ? '我的' : '粉丝'}订单`}
        onPress={() => navigationService.goToRoute('OrderSearchPage', { type: 'zy', myTabIndex: view })}
      />
      {hasInviteCodes(appStore.appConfig) && <TkOrderSegment myTabIndex={view} myTabChange={index => setView(index === 1 ? 2 : 1)} />}
      <TabPager
        key={view}
        tabs={titles}
        page={tab}
        onPage={setTab}
        lazy
        animationEnabled={false}
        renderTabBar={() => <SegmentBar tabs={titles} active={tab} onChange={setTab} activeColor={colors.title} style={styles.tabs} />}
        renderPage={index => <ZyOrderList view={view} status={tabs[view][index]?.[1] ?? 0} keyword={keyword} isTab={isTab} />}
      />
    </SafeAreaView>
  );
});

const pageSize = 10;

interface ZyOrderListProps {
  view: Whose;
  status: number | string;
  keyword: string;
  isTab: boolean;
}

/**
 * With the status in the key, an order that moves on, say from item-7-1 to item-7-2, counts as a
 * new item and not as the old one redrawn.
 */
const orderKey = ({ id, status }: MallOrder) => `item-${id}-${status}`;

/** The orders in one state. */
const ZyOrderList = observer(function ZyOrderList({ view, status, keyword, isTab }: ZyOrderListProps) {
  // Built once, on the first render, the store keeps the view, status and keyword of that moment;
  // later values of these props don't reach it.
  const [orders] = useState(
    () =>
      new PagedStore(1, async (page: number, held) => {
        const { list, total_count } = await zyOrderListService.fetchOrders({
          type: view,
          is_business: 0,
          status,
          keyword,
          page,
          size: pageSize,
        });
        // Counts the rows held so far plus the new ones. With a total of 25, page 2 makes 10 + 10
        // = 20 and asks for page 3; that brings 5 more, 25 is not below 25, and undefined ends the
        // paging.
        return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
      }),
  );
  // The first load happens on mounting. Just the user's own view subscribes to the refresh event,
  // since the cells of the fans' view have no actions that could change an order.
  useEffect(() => {
    void orders.refresh();
    return view === 1 ? appEvents.on('RefreshZYOrderList', () => void orders.renew()) : undefined;
  }, [orders, view]);

  const { act, open } = useListActions(isTab);
  const isPrivate = useFansPrivacy(view === 2);
  // open and act keep their identity as long as isTab does, so this function stays the same
  // between renders and the memoized cells can skip a redraw.
  const renderItem = useCallback<ListRenderItem<MallOrder>>(
    ({ item }) => {
      if (view === 2) return <ZyEarningOrderCell order={item} isPrivate={isPrivate} />;
      const Cell = item.type === ZyOrderType.lucky ? ZyLuckyOrderCell : ZyShopOrderCell;
      return <Cell order={item} onOpen={open} onAction={act} />;
    },
    [view, isPrivate, open, act],
  );
  return (
    <PagedList
      store={orders}
      renderItem={renderItem}
      keyExtractor={orderKey}
      empty="暂无订单"
      end="没有更多订单"
      needFixedBtn={375}
      style={styles.list}
    />
  );
});

/** What cells and their buttons do. One action runs at a time. */
function useListActions(isTab: boolean) {
  const screen = useScreen();

  // The record is saved before the navigation, so the store already holds it when the detail
  // screen mounts. Lucky orders have their own state names and their own route.
  const open = useCallback(
    (order: MallOrder) => {
      const isLucky = order.type === ZyOrderType.lucky;
      const record = { ...order, des: statusText(order.status, isLucky ? 'lucky' : 'own'), canGoback: isTab };
      zyOrderConfirmStore.saveOneOrderItemData(record);
      navigationService.goToRoute(isLucky ? 'MyZYLuckyOrderDetail' : 'MyZYOrderDetail', record);
    },
    [isTab],
  );

  // useState makes act once, so one lock serves the page for its whole life. Built on each render,
  // a new lock could let a second action start beside a running one.
  const [act] = useState(() => {
    // Takes requests that answer true on success; after a false the lists stay as they are.
    const change = async (request: Promise<boolean>) => {
      if (await request) appEvents.emit('RefreshZYOrderList', {});
    };
    // Partial, because an action may have no runner here; the optional call below then does
    // nothing.
    const run: Partial<Record<OrderAction, (order: MallOrder) => unknown>> = {
      取消订单: ({ id }) => change(zyOrderStore.cancelOrder({ order_id: id })),
      删除订单: ({ id }) => change(zyOrderStore.deleteOrder({ order_id: id })),
      查看物流: ({ id }) => navigationService.goToRoute('LogisticsList', { id }),
      去评价: ({ id }) => navigationService.goToRoute('PublishEvaluate', { order_id: id, type: 'ziying' }),
      查看评价: ({ id }) => navigationService.goToRoute('ComDetail', { order_id: id, type: 'ziying' }),
      // isOnTop is handed over as a function, so payOrder can ask when it matters and isn't bound
      // to the answer at the time of the press.
      去付款: order => {
        const { id, order_sn_no, type, is_huabeifenqi } = order;
        const isLucky = type === ZyOrderType.lucky;
        const unpaid = {
          id,
          order_no: order_sn_no,
          byInstalments: is_huabeifenqi === 1,
          goods_type: isLucky ? 'ZYLUCK' : '',
          checksTime: true,
        };
        return payOrder(unpaid, { ...order, des: '去付款', isLucky }, screen.isOnTop);
      },
      // The order of steps matters. Goods in after-sale stop here with a notice, before the user
      // is asked anything. Then come the question and the request, and a no or a failure at either
      // ends the action without a refresh. The success message and both events follow once the
      // receipt went through.
      确认收货: async order => {
        zyOrderConfirmStore.saveOneOrderItemData({ ...order, des: '确认收货', isLucky: order.type === ZyOrderType.lucky });
        if (isInAfterSale(order.goods_list)) return Toast.show(afterSaleNotice);
        if (!(await confirmReceipt()) || !(await zyOrderStore.OrderReceiptClick({ order_id: order.id }))) return;
        Toast.ShowSH();
        appEvents.emit('RefreshZYOrderList', {});
        appEvents.emit('Refresh', {});
      },
    };
    // The runner's result is returned so that the lock can follow its promise. A runner that
    // neither returned nor awaited its work would look finished at once.
    return withAsyncLock((order: MallOrder, action: OrderAction) => {
      movedUnderFinger(); // the order may get other buttons, or go
      return run[action]?.(order);
    });
  });

  return { open, act };
}

const styles = StyleSheet.create({
  tabs: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
  list: { backgroundColor: colors.bodybg },
});
