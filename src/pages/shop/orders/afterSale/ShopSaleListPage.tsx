import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { FollowedLists, page_size } from '../FollowedLists';
import { shopOrderService } from '../shopOrderService';
import type { ShopRefund } from '../shopOrderTypes';
import { ShopSaleCell } from './ShopSaleCell';

const tabs = [
  { title: '进行中', filter: { status: '0,3' } },
  { title: '全部', filter: {} },
];

type Filter = { status?: string };

const newLists = () =>
  new FollowedLists(
    tabs.length,
    async (page, _held, filter: Filter) => {
      const { list, total_count } = await shopOrderService.getSaleOrderList({ page, page_size, ...filter });
      return { rows: list, total_count, next: list.length < page_size ? undefined : page + 1 };
    },
    'RefreshShopSaleList',
  );

export type SaleLists = ReturnType<typeof newLists>;

const keyOf = ({ id }: ShopRefund) => String(id);

/** What buyers want refunded. */
export default observer(function ShopSaleListPage() {
  const [store] = useState(newLists);
  const [tab, setTab] = useState(0);
  useEffect(() => {
    store.ask(tabs.map(({ filter }) => filter));
    return store.follow();
  }, [store]);
  const [renderRefund] = useState(
    (): ListRenderItem<ShopRefund> =>
      ({ item }) => <ShopSaleCell refund={item} store={store} />,
  );
  const titles = tabs.map(({ title }, index) => `${title}(${store.counts[index]})`);
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="售后/退款" containerStyle={styles.header} />
      <TabPager
        tabs={titles}
        page={tab}
        onPage={setTab}
        renderTabBar={() => (
          <LinedTabBar isBold activeColor={colors.font} inactiveColor={colors.content} tabs={titles} active={tab} onChange={setTab} />
        )}
        renderPage={index => {
          const list = store.lists[index];
          return (
            list && (
              <PagedList
                store={list}
                renderItem={renderRefund}
                keyExtractor={keyOf}
                empty={<ShopEmptyView hitText="暂无订单" style={styles.empty} />}
                end="暂无更多"
                style={styles.list}
              />
            )
          );
        }}
      />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.minebg },
  empty: { paddingVertical: 30 },
});
