/*
 * Lists the tasks that a shop offers, 20 to a page. The store is made once for the shop_id of the
 * route, loads its first page on mounting and is renewed at each 'shopNeedsListRefresh' event, so
 * that changes made elsewhere show up here. As an observer the screen also follows store.rows, on
 * which its heading depends.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { type OtoShopTask, otoShopApi } from '~/services/otoShopApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { storedPicture } from '../storedPictures';
import { TaskRow } from './TaskRow';

const needsStore = (shop_id: number | string) =>
  new PagedStore(1, async (page, held) => {
    const { list, total } = await otoShopApi.getShopTaskList({ shop_id, page, page_size: 20 });
    // held counts the rows from earlier pages. With a total of 45, page 1 gives 0 + 20 and page 2
    // gives 20 + 20, both below 45; page 3 gives 40 + 5, so next is undefined and the list ends.
    // Number() takes a total sent as a string, and one that isn't numeric becomes NaN, which ends
    // the list as well.
    return { rows: list, next: held + list.length < Number(total) ? page + 1 : undefined };
  });

const renderTask = ({ item }: { item: OtoShopTask }) => (
  <View style={styles.row}>
    <TaskRow task={item} />
  </View>
);

/** What a shop pays people to do. */
export default observer(function NeedsScreen({ route }: ScreenProps<{ ShopNeedsList: { shop_id: number | string } }, 'ShopNeedsList'>) {
  const [store] = useState(() => needsStore(route.params.shop_id));
  // The returned value unsubscribes on unmount; without it the event would go on renewing the
  // store of a closed screen.
  useEffect(() => {
    void store.refresh();
    return appEvents.on('shopNeedsListRefresh', () => void store.renew());
  }, [store]);
  // The heading inside the list waits for the first row, so it doesn't stand above the empty view.
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="商家需求" containerStyle={styles.header} />
      <PagedList<OtoShopTask>
        store={store}
        keyExtractor={({ id }, index) => `${index}-${id}`}
        renderItem={renderTask}
        ListHeaderComponent={store.rows.length > 0 ? <Text style={styles.title}>商家需求</Text> : undefined}
        empty={<EmptyView imgSource={storedPicture('empty_coupon')} imgStyle={styles.empty} hitText="暂无数据" />}
        end="暂无更多"
        style={styles.list}
      />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.elbg },
  title: { paddingHorizontal: 12, paddingTop: 10, fontSize: 16, fontWeight: 'bold' },
  row: { paddingHorizontal: 12 },
  empty: { width: 140, height: 140 },
});
