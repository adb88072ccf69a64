/*
 * Shows the tasks of one kind in tabs, backed by a DemandListStore that lives as long as the
 * screen. Opening the screen loads the first tab, and the kind's refresh event reloads the tabs
 * opened so far. On the first tab the merchant can switch to managing, which puts tick boxes on
 * the cards and swaps the publish button for a batch bar. Cards and batch bar send their actions
 * through the same `run`, whose prompt is rendered here.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { PagedList } from '~/component/lists/PagedList';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { shopStore } from '~/stores/shopStore';
import { useKnownUser } from '~/stores/useKnownUser';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { DemandCard, TickBox } from './DemandCard';
import { DemandListStore } from './DemandListStore';
import { demandCountStore } from './demandCountStore';
import { type DemandAction, type DemandKind, demandKinds, tabTitle, takingActions } from './demandKinds';
import { merchantRole } from './merchantRole';
import { type DemandTask, DemandTaskStatus, taskOrderService } from './taskOrderService';
import { useDemandActions } from './useDemandActions';
import { usePublishing } from './usePublishing';

const gray = { activeColor: colors.font, inactiveColor: colors.content };

/**
 * A published task opens with category 1, one with any other status with 2. DemandDetail passes
 * this on to the server along with the id.
 */
const openTask = ({ id, status }: DemandTask) =>
  navigationService.goToRoute('DemandDetail', { id, category: status === DemandTaskStatus.published ? 1 : 2 });

/** One may open above another: below both a form may still publish for the shop. */
let openLists = 0;

/** The tasks that a merchant has published, and who took them. */
export default observer(function DemandListScreen({ route }: { route: { params: { kind: DemandKind } } }) {
  const { kind } = route.params;
  const { tabs, refreshEvent } = demandKinds[kind];
  // The initializer runs once per mount, so the store keeps its rows and ticks across renders. It
  // also keeps the kind it was created with.
  const [store] = useState(() => new DemandListStore(kind));
  useEffect(() => {
    // Paired with the decrement in the cleanup. With two lists open, closing the upper one leaves
    // 1 and `shopTask` untouched; closing the last one reaches 0 and clears the flag.
    openLists += 1;
    // Triggers the first load. Although the store's tab is 0 from the start, that tab is not yet
    // marked as opened, so `choose` does not return early.
    store.choose(0);
    // `refresh` can be passed bare because the store binds its methods with `autoBind`.
    const unsubscribe = appEvents.on(refreshEvent, store.refresh);
    return () => {
      unsubscribe();
      appEvents.emit('refreshTaskSquareList');
      openLists -= 1;
      if (openLists === 0) shopStore.changeShopTask(false);
    };
  }, [store, refreshEvent]);
  useKnownUser(!shopStore.shopTask);

  const { run, prompt } = useDemandActions();
  // Someone who isn't master gets a paler publish button, not a disabled one: the press still
  // reaches `publish`, which was set up with this role.
  const role = merchantRole();
  const { publish, chooser } = usePublishing(role, taskOrderService.templateList);

  const { tab, isManaging } = store;
  // Only entering is checked: with a `status_20` count of 0 a message appears instead. Once
  // managing, the same button leaves it whatever the count, so nobody gets stuck in that mode.
  const manage = () => {
    if (!isManaging && demandCountStore.status_20 === 0) Toast.show('暂无数据～');
    else store.toggleManaging();
  };
  // The counts are read during an observer's render, so the titles follow whenever a loaded page
  // updates demandCountStore.
  const titles = tabs.map(item => tabTitle(item, demandCountStore[item.count]));
  // The store's `tab` is the one source for the page shown: the pager and both kinds of tab bar
  // report to `store.choose`, which also ends managing. The manage button and the batch bar are
  // therefore tied to tab 0.
  return (
    <SafeAreaView>
      <ShopHeader
        title="需求任务"
        containerStyle={styles.white}
        rightComponent={
          tab === 0 && (
            <Touchable accessibilityRole="button" onPress={manage} containerStyle={styles.manage}>
              <Text>{isManaging ? '取消' : '管理'}</Text>
            </Touchable>
          )
        }
      />
      <TabPager
        tabs={titles}
        page={tab}
        onPage={store.choose}
        swipeEnabled={false}
        lazy
        animationEnabled={false}
        renderTabBar={bar =>
          kind === 'own' ? (
            <KitUnderlineTabBar {...bar} {...gray} backgroundColor={colors.elbg} />
          ) : (
            <LinedTabBar tabs={titles} active={tab} onChange={store.choose} {...gray} />
          )
        }
        renderPage={index => <DemandList store={store} kind={kind} index={index} onAction={run} />}
      />
      {isManaging && tab === 0 ? (
        <BatchBar store={store} kind={kind} onAction={run} />
      ) : (
        <BottomBar text="发布任务" onPress={publish} style={!role.isMaster && styles.pale} />
      )}
      {chooser}
      {prompt}
    </SafeAreaView>
  );
});

interface PartProps {
  store: DemandListStore;
  kind: DemandKind;
  onAction: (action: DemandAction, ids: readonly DemandTask['id'][]) => void;
}

/**
 * A tab may mix rows of several statuses, so the status is part of the key, as in "20001-20".
 * Equal ids under different statuses stay distinct.
 */
const taskKey = ({ id, status }: DemandTask) => `${id}-${status}`;

const DemandList = observer(function DemandList({ store, kind, index, onAction }: PartProps & { index: number }) {
  const { tabs, empty } = demandKinds[kind];
  // Only the first tab passes the store on, so cards on the other tabs never show a tick box.
  const choice = index === 0 ? store : undefined;
  // Keeps the same function between renders while its dependencies stay the same, so that new rows
  // or a changed notice don't by themselves hand the list a new renderer.
  const renderItem = useCallback<ListRenderItem<DemandTask>>(
    ({ item }) => <DemandCard task={item} kind={kind} choice={choice} onOpen={openTask} onAction={onAction} />,
    [kind, choice, onAction],
  );
  const list = store.lists[index];
  const notice = tabs[index]?.notice;
  // Covers an index without a list. It stands after `useCallback`, so the hook runs on each render
  // either way.
  if (!list) return null;
  // The notice needs at least one row, which leaves the empty view to itself. The closing line
  // needs two: a list with a single row ends without it.
  return (
    <PagedList
      store={list}
      renderItem={renderItem}
      keyExtractor={taskKey}
      onEndReachedThreshold={0.3}
      ListHeaderComponent={notice && list.rows.length > 0 ? <Text style={styles.notice}>{notice}</Text> : undefined}
      empty={<ShopEmptyView hitText={empty} />}
      end={list.rows.length > 1 ? '暂无更多数据~' : null}
      style={styles.list}
    />
  );
});

/** What is done with all takings that the merchant has ticked. */
const BatchBar = observer(function BatchBar({ store, kind, onAction }: PartProps) {
  // `selection` holds the ticked ids in the order of the loaded rows. Nothing is unticked here;
  // the ticks go when the first tab reloads, the tab changes or managing is toggled.
  const run = (action: DemandAction) => {
    if (store.selection.length === 0) Toast.show('请先选择～');
    else onAction(action, store.selection);
  };
  // Select-all covers the loaded rows only. With 10 of 10 ticked the box is on; once a second page
  // brings 20 rows it turns off, and pressing it then ticks all 20. Among the actions, the first
  // is plain and those after it are filled.
  return (
    <View style={styles.batch}>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel="全选"
        aria-checked={store.isAllTicked}
        onPress={store.toggleAll}
        containerStyle={styles.all}
      >
        <TickBox isTicked={store.isAllTicked} />
        <Text style={styles.allText}>全选</Text>
      </Touchable>
      {takingActions(kind).map((action, index) => (
        <Touchable
          key={action.name}
          accessibilityRole="button"
          onPress={() => run(action)}
          containerStyle={[styles.batchButton, index > 0 && styles.agree]}
        >
          <Text style={index > 0 && styles.whiteText}>{action.name}</Text>
        </Touchable>
      ))}
    </View>
  );
});

/**
 * The select-all row takes the width that the fixed-width batch buttons leave.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  manage: { height: '100%', paddingHorizontal: 6, justifyContent: 'center' },
  pale: { backgroundColor: '#F19783' },
  list: { backgroundColor: colors.minebg },
  notice: {
    marginTop: 10,
    marginHorizontal: 10,
    padding: 10,
    borderRadius: 6,
    fontSize: 13,
    color: colors.theme,
    backgroundColor: '#FDEEEA',
  },
  batch: { height: 48, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  all: { flex: 1, height: '100%', paddingLeft: 10, flexDirection: 'row', alignItems: 'center' },
  allText: { marginLeft: 8 },
  batchButton: { width: 108, height: '100%', alignItems: 'center', justifyContent: 'center' },
  agree: { backgroundColor: colors.theme },
  whiteText: { color: '#fff' },
});
