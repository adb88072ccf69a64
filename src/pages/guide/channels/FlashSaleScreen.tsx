/*
 * Shows timed sales in tabs, one tab for each time slot, with a paged list of goods under them.
 * The slots are fetched on mount and again from the error view, and a single state value decides
 * between loading, failure and the tabs. The chosen page lives in the screen and is shared by the
 * tab bar and the pager, so both move the same index. A page turns its index into the slot's
 * `hour_type` and loads its goods through a store of its own.
 */
import type { RouteProp } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { goodsKey } from '~/component/goodsList/GoodList';
import { PagedList } from '~/component/lists/PagedList';
import { ScrollTabBar, type TabRenderInfo } from '~/component/tabs/ScrollTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { GoodItemType } from '~/config/goodsLayouts';
import { LoadingView } from '~/feedback/LoadingView';
import { Diment } from '~/host/metrics';
import { type FlashGoods, goodsApi } from '~/services/goodsApi';
import type { FlashSlot } from '~/services/goodsTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** The first slot that has not begun, unless the opener names one. */
const firstTab = (slots: readonly FlashSlot[], tabId: number) =>
  tabId ||
  Math.max(
    0,
    slots.findIndex(({ status }) => Number(status) !== 1),
  );

/** Goods that are cheap at certain hours of the day. */
export default function FlashSaleScreen({ route }: { route: RouteProp<{ flashSale: { tabId?: number | string } | undefined }> }) {
  // A missing or non-numeric `tabId` becomes 0, which `firstTab` takes as no wish and then
  // searches the slots. When each slot has begun, the search gives -1 and `Math.max` lifts it to
  // 0.
  const tabId = Number(route.params?.tabId) || 0;
  // Undefined while the first answer is awaited. A retry leaves 'failed' in place until its own
  // answer comes.
  const [slots, setSlots] = useState<FlashSlot[] | 'failed'>();
  const [page, setPage] = useState(0);

  const load = useCallback(async () => {
    try {
      const row = await goodsApi.getCompleteFlashSaleBarList();
      // The wished tab is held to the last slot: with 5 slots a `tabId` of 9 gives min(9, 4) = 4.
      // The pager mounts when `slots` becomes an array, so the page must be set by then for it to
      // start there.
      setPage(Math.min(firstTab(row, tabId), row.length - 1));
      setSlots(row);
    } catch {
      setSlots('failed');
    }
  }, [tabId]);
  // `load` changes with `tabId`, so a new one fetches again. `void` keeps the promise from being
  // returned to React as a cleanup.
  useEffect(() => void load(), [load]);

  return (
    <SafeAreaView statusBg={colors.mainColor}>
      <Header title="限时抢购" />
      {slots === undefined && <LoadingView.Default />}
      {slots === 'failed' && <NetError doRefresh={load} />}
      {Array.isArray(slots) && (
        <TabPager
          tabs={slots.map(({ time }) => time)}
          page={page}
          onPage={setPage}
          lazy
          animationEnabled={false}
          renderTabBar={() => (
            <LinearGradient
              colors={[colors.mainColor, colors.deepMainColor]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={styles.band}
            >
              <ScrollTabBar
                data={slots}
                initPage={page}
                stopPosition="center"
                onChange={setPage}
                renderItem={renderSlot}
                style={styles.bar}
              />
            </LinearGradient>
          )}
          renderPage={index => <FlashGoodsList id={slots[index]?.hour_type ?? 0} />}
        />
      )}
    </SafeAreaView>
  );
}

/**
 * Status 1 means begun, the same test as in `firstTab`. `activeSlot` comes after `slot` in the
 * style list, so its width wins for the chosen tab.
 */
const renderSlot = ({ item, isActive, onPress }: TabRenderInfo<FlashSlot>) => (
  <Touchable
    accessibilityRole="tab"
    aria-selected={isActive}
    onPress={onPress}
    containerStyle={[styles.slot, isActive && styles.activeSlot]}
  >
    <Text style={[styles.time, isActive && styles.activeText]}>{item.time}</Text>
    <Text style={[styles.status, isActive && styles.activeText]}>{Number(item.status) === 1 ? '已开抢' : '即将开抢'}</Text>
  </Touchable>
);

/**
 * `min_id` is the cursor: 1 for the first page, then the `nextPage` of the answer before.
 */
const createStore = (hour_type: number) =>
  new PagedStore<FlashGoods, number | string>(
    1,
    async min_id => {
      // A first page keeps its rows even when `nextPage` is 0. On a later one, say `min_id` 3 with
      // `nextPage` 0, the rows are dropped and no `next` is returned. `Number` makes '0' count
      // like 0.
      const { list, nextPage } = await goodsApi.getFlashGoodsList({ hour_type, min_id });
      // The page that ends a slot may repeat the first one.
      if (min_id !== 1 && Number(nextPage) === 0) return { rows: [] };
      return { rows: list, next: nextPage };
    },
    noop,
  );

/** The goods of one slot. */
function FlashGoodsList({ id }: { id: number }) {
  // The initializer runs once for a mount, so renders keep the loaded rows; a changed `id` alone
  // would not replace the store.
  const [store] = useState(() => createStore(id));
  useEffect(() => void store.refresh(), [store]);
  return (
    <PagedList
      store={store}
      goodType={GoodItemType.FlashSale}
      keyExtractor={goodsKey}
      empty={null}
      end="没有更多商品啦"
      more={null}
      onEndReachedThreshold={0.4}
    />
  );
}

const styles = StyleSheet.create({
  ...px2dp({
    band: { height: 108 },
    bar: { height: 108 },
    slot: { width: 150, height: 108, alignItems: 'center', justifyContent: 'center' },
  }),
  activeSlot: { width: Diment.size.width / 5, backgroundColor: colors.theme },
  time: { fontSize: 16, fontWeight: 'bold' },
  status: { marginTop: 2, fontSize: 11 },
  activeText: { color: '#fff' },
});
