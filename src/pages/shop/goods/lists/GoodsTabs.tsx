/*
 * Turns a screen's configuration into a page with a header, tabs and one goods list per tab. Five
 * exported screens differ just in the configuration they pass. The tabs store is created once per
 * mount; it holds a list store for each tab at the same index, and subscribes to goods events
 * while the screen is mounted. A tab's page loads its list when it mounts, and its rows and bottom
 * bar then work on that list store.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ListedGoods } from '~/services/shopGoodsService';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { GoodsBar } from './GoodsBar';
import type { GoodsListStore } from './GoodsListStore';
import { GoodsRow, goodsKeyOf } from './GoodsRow';
import { GoodsTabsStore } from './GoodsTabsStore';
import {
  type GoodsTab,
  type GoodsTabsScreen,
  hotMarketScreen,
  hotReviewScreen,
  luckyMarketScreen,
  luckyReviewScreen,
  shelfScreen,
} from './goodsTabs';
import { ManageButton } from './ManageButton';

export const PutOnShelf = () => <GoodsTabs screen={shelfScreen} />;
export const HotLookGoods = () => <GoodsTabs screen={hotReviewScreen} />;
export const HotGoodsMarket = () => <GoodsTabs screen={hotMarketScreen} />;
export const LuckyLookGoods = () => <GoodsTabs screen={luckyReviewScreen} />;
export const LuckyGoodsMarket = () => <GoodsTabs screen={luckyMarketScreen} />;

/** The merchant's goods of one kind, in a list for each state. */
const GoodsTabs = observer(function GoodsTabs({ screen }: { screen: GoodsTabsScreen }) {
  // The configuration is read once, at mount; a different screen needs a new mount.
  const [store] = useState(() => new GoodsTabsStore(screen));
  // open returns the function that unsubscribes, and React calls it on unmount.
  useEffect(() => store.open(), [store]);
  const tab = screen.tabs[store.tab];
  const list = store.lists[store.tab];
  // A tab without batch operations has no manage button. With them, it needs the delete permission
  // unless the tab is free: the first shelf tab also offers 'up', which is of use without that
  // permission.
  const canManage = tab?.batch && (tab.isFree || shopStore.permission[screen.rights.delete]);
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader
        title={screen.title}
        containerStyle={styles.white}
        rightComponent={canManage && list && <ManageButton store={list} onPress={store.toggleManaging} />}
      />
      <TabPager
        lazy
        tabs={store.labels}
        page={store.tab}
        onPage={store.changeTab}
        renderTabBar={bar => <KitUnderlineTabBar {...bar} activeColor={colors.theme} backgroundColor={colors.elbg} />}
        renderPage={index => {
          // Tabs and list stores are built from the same array, so one index fits both. The check
          // below covers an index outside it.
          const [tab, list] = [screen.tabs[index], store.lists[index]];
          return tab && list && <GoodsTabPage tab={tab} list={list} store={store} />;
        }}
      />
    </SafeAreaView>
  );
});

interface GoodsTabPageProps {
  tab: GoodsTab;
  list: GoodsListStore;
  store: GoodsTabsStore;
}

const GoodsTabPage = observer(function GoodsTabPage({ tab, list, store }: GoodsTabPageProps) {
  // Pages are lazy, so this runs when the tab is first shown and not for tabs that were never
  // visited.
  useEffect(() => store.openList(list), [store, list]);
  const { rights, foot } = store.screen;
  // The whole tab is spread into the row, which picks the properties it knows.
  const renderGoods = useCallback<ListRenderItem<ListedGoods>>(
    ({ item }) => <GoodsRow {...tab} goods={item} store={list} rights={rights} />,
    [tab, list, rights],
  );
  // Without this permission 'delete' is dropped from the bar: ['delete', 'up'] becomes ['up'].
  const canDelete = shopStore.permission[rights.delete];
  return (
    <>
      <PagedList<ListedGoods>
        store={list.list}
        renderItem={renderGoods}
        keyExtractor={goodsKeyOf}
        onRefresh={() => store.pull(list)}
        empty={<ShopEmptyView hitText="暂无商品" imgStyle={styles.empty} />}
        end="没有更多商品"
        style={styles.list}
      />
      <GoodsBar store={list} batch={tab.batch?.filter(operation => operation !== 'delete' || canDelete)} foot={foot} />
    </>
  );
});

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.minebg },
  empty: { width: 291, height: 262 },
});
