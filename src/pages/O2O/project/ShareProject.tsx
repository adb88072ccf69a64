/*
 * Lists a shop's projects in three tabs, one paged list for each status. All three lists are made
 * once and loaded on opening, whichever tab is shown, and all are renewed on updateShareList.
 * Pressing a row opens the order, its buttons go to useProjectActions, and the bottom bar starts a
 * new project.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { PagedList } from '~/component/lists/PagedList';
import { TabPager } from '~/component/tabs/TabPager';
import { UnderlineTabBar } from '~/component/tabs/UnderlineTabBar';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { type ProjectOrder, projectOrderApi } from './projectOrderApi';
import { ShareProjectCell } from './ShareProjectCell';
import { useProjectActions } from './useProjectActions';

/**
 * Sent with each request. The end of a list is judged by the total and not by a short page, so
 * this number can change without touching the paging.
 */
const page_size = 6;

/**
 * Pages count from 1, and held is taken as the number of rows already loaded. With 14 projects,
 * page 1 gives 0 + 6 < 14 and page 2 gives 6 + 6 < 14, so both name a next page; page 3 reaches 12
 * + 2 = 14, and the undefined next ends the list.
 */
const newList = (status: number, shop_id: number | string) =>
  new PagedStore(1, async (page: number, held) => {
    const { list, total_count } = await projectOrderApi.getProjectList({ status, page, page_size, shop_id });
    return { rows: list, next: held + list.length < total_count ? page + 1 : undefined, total_count };
  });

type Params = { shopId?: number | string } | undefined;

/** The projects that a shop has set up for its customers. */
export default observer(function ShareProject({ route }: ScreenProps<{ ShareProject: Params }, 'ShareProject'>) {
  const shopId = route.params?.shopId ?? 0;
  const [tab, setTab] = useState(0);
  // The place in this array is the tab's index, so the statuses must keep the same order as the
  // tab titles: index 0 holds status 1.
  const [lists] = useState(() => [1, 2, 3].map(status => newList(status, shopId)));
  // An action can move an order from one status to another, so a change renews every list and not
  // just the visible one.
  useEffect(() => {
    for (const list of lists) void list.refresh();
    return appEvents.on('updateShareList', () => {
      for (const list of lists) void list.renew();
    });
  }, [lists]);

  const { act, prompt } = useProjectActions(shopId);
  // Keeps its identity until act or shopId changes, so switching tabs doesn't hand the lists a new
  // renderer.
  const renderItem = useCallback<ListRenderItem<ProjectOrder>>(
    ({ item }) => (
      <ShareProjectCell order={item} onOpen={id => navigationService.goToRoute('ShareDetails', { id, shopId })} onAction={act} />
    ),
    [act, shopId],
  );
  // Undefined until the first page has arrived, and the tab then shows its bare title. A total of
  // 3 reads as 待付款(3), and a true 0 is shown as (0).
  const open = lists[0]?.page?.total_count;
  return (
    <SafeAreaView>
      <Header title="分享项目" containerStyle={styles.white} />
      <TabPager
        tabs={[open === undefined ? '待付款' : `待付款(${open})`, '已完成', '已失效']}
        page={tab}
        onPage={setTab}
        renderTabBar={bar => <UnderlineTabBar {...bar} activeColor={colors.theme} textSize={14} style={styles.white} />}
        renderPage={index =>
          lists[index] && (
            <PagedList
              store={lists[index]}
              keyExtractor={keyOf}
              renderItem={renderItem}
              empty="暂无相关数据哦～"
              end="没有更多数据了"
              style={styles.list}
            />
          )
        }
      />
      <BottomBar text="分享项目" onPress={() => navigationService.goToRoute('ProjectPushPage', { pageType: 'edit', shop_id: shopId })} />
      {prompt}
    </SafeAreaView>
  );
});

/**
 * The list wants text keys. Standing outside the component, this stays the same function on every
 * render.
 */
const keyOf = ({ id }: ProjectOrder) => String(id);

const styles = StyleSheet.create({ white: { backgroundColor: colors.elbg }, list: { backgroundColor: colors.bodybg } });
