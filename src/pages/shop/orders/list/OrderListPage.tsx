/*
 * Shows orders in tabs for two screens that differ in one flag: the default export lists goods,
 * `ShopServiceListPage` services. The tabs are turned into filters, `useOrderLists` makes a list
 * for each filter, and a tab's index then picks its list.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { isShopRouteHidden } from '~/stores/shopStore';
import { CountedTabs } from '../CountedTabs';
import { goodsTabs, serviceTabs, visibleSource } from './orderKinds';
import { ShopOrderList } from './ShopOrderList';
import { useOrderLists } from './useOrderLists';

interface Props {
  route: { params?: { tab?: number } };
}

export default (props: Props) => <OrderTabs {...props} />;
export const ShopServiceListPage = (props: Props) => <OrderTabs {...props} isService />;

/** The orders of goods, or of services at home, in a list for each state with its count. */
const OrderTabs = observer(function OrderTabs({ route, isService = false }: Props & { isService?: boolean }) {
  const tabs = isService ? serviceTabs : goodsTabs;
  // The rights tell goods apart, not services.
  const source_type = isService ? '' : visibleSource(isShopRouteHidden);
  // `useOrderLists` asks again for each new array, so the memo keeps the same one until a filter
  // really changes.
  const filters = useMemo(
    () => tabs.map(({ status, category }) => ({ status, category, source_type, is_home_service: isService ? 1 : 0 }) as const),
    [tabs, source_type, isService],
  );
  // The store fixes its number of lists at the first render, which holds here because each screen
  // keeps its `isService`.
  const { store, run, dialogs } = useOrderLists(filters);
  return (
    <CountedTabs
      title="订单管理"
      tabs={tabs}
      counts={store.counts}
      first={Number(route.params?.tab ?? 0)}
      renderPage={index => <ShopOrderList store={store} index={index} onAction={run} />}
    >
      {dialogs}
    </CountedTabs>
  );
});
