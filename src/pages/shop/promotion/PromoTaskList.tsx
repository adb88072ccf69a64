/*
 * Shows the merchant's promotion tasks in a paged list, with search, tabs, filters and deletion.
 * PromoteStore holds the tabs, filters and rows, while this page keeps the scroll state and the
 * open filter. The tabs scroll with the list's header until the tip above them is out of sight,
 * and then a second copy stands fixed over the list. Choosing a tab or opening a filter brings the
 * list to that point.
 */
import type { FlashListRef, ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { NoteBox } from '~/component/forms/NoteBox';
import { usePrompt } from '~/component/forms/usePrompt';
import { PagedList } from '~/component/lists/PagedList';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { movedUnderFinger } from '~/feedback/tapShield';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { PromoFilterModal } from './PromoFilterModal';
import { PromoSearchInput } from './PromoSearchInput';
import { PromoTaskItem } from './PromoTaskItem';
import { PromoTaskTabs, promoTabsHeight } from './PromoTaskTabs';
import { PromoteStore } from './PromoteStore';
import type { PromoteTask } from './promoteService';

const tip =
  '温馨提示：当推广任务生成后如被用户领取，将无法编辑、删除和停用，请您设置任务时，仔细检查任务信息；未被领取任务仍可编辑、删除和停用。';

type Id = PromoteTask['id'];

const keyOf = ({ id }: PromoteTask) => String(id);
/**
 * Viewing and editing share one route and differ just in look.
 */
const openTask = (id: Id) => navigationService.goToRoute('AddTaskPage', { id, look: true });
const editTask = (id: Id) => navigationService.goToRoute('AddTaskPage', { id, look: false });
const openRecords = (promote_id: Id) => navigationService.goToRoute('PromotionDetails', { promote_id });

/** The merchant's promotion tasks. */
export default observer(function PromoTaskList() {
  const screen = useScreen();
  // The initialiser function runs on the first render alone, so the page keeps one store for as
  // long as it is mounted.
  const [store] = useState(() => new PromoteStore());
  useEffect(() => {
    store.open();
    // The value that on returns serves as the effect's cleanup. reload can be passed without its
    // object because the store binds its actions.
    return appEvents.on('REFESH_TASK_LIST', store.reload);
  }, [store]);

  const page = useRef<FlashListRef<PromoteTask>>(null);
  // Height of the tip above the tabs, and so the offset at which they reach the top.
  const headHeight = useRef(0);
  const [isPinned, setPinned] = useState(false);
  // The check for a height above 0 matters before the first layout, when offset 0 would otherwise
  // count as past the head. With a tip of 80, offset 79 leaves the tabs in the list and 80 pins
  // them.
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setPinned(headHeight.current > 0 && nativeEvent.contentOffset.y >= headHeight.current);
  // Scrolls to exactly the offset that onScroll counts as pinned. From an unpinned state the
  // content glides there under the finger; when already pinned, it jumps back to the first row at
  // once.
  const pinTabs = () => {
    if (!isPinned) movedUnderFinger();
    page.current?.scrollToOffset({ offset: headHeight.current, animated: !isPinned });
  };

  const [filter, setFilter] = useState<'status' | 'level'>();
  // With the tabs already pinned the list stays where it is, unlike a change of tab, which returns
  // to the first row.
  const openFilter = (type: 'status' | 'level') => {
    setFilter(type);
    if (!isPinned) pinTabs();
  };
  const chooseTab = (index: number) => {
    store.updateTabIndex(index);
    pinTabs();
  };
  // One element used in two places, the list's header and the fixed layer. Both copies read the
  // same store and so show the same tab and filters.
  const tabs = (
    <PromoTaskTabs store={store} itemClick={chooseTab} statusClick={() => openFilter('status')} levelClick={() => openFilter('level')} />
  );

  const { ask, prompt } = usePrompt();
  // Pinning re-renders the page in mid-scroll. The callback stays the same as long as ask and
  // store do, which spares the list a new row renderer.
  const renderTask = useCallback<ListRenderItem<PromoteTask>>(
    ({ item }) => (
      <PromoTaskItem
        data={item}
        itemClick={openTask}
        lookDetails={openRecords}
        onEdit={editTask}
        onDel={id => ask({ text: '是否确认删除推广任务？', onSure: () => store.delPromoteTask(id) })}
      />
    ),
    [ask, store],
  );
  return (
    <SafeAreaView>
      <PromoSearchInput onBack={() => screen.close()} onSearch={promoteKeyword => store.filter({ promoteKeyword })} />
      <View style={styles.page}>
        <PagedList<PromoteTask>
          store={store.list}
          renderItem={renderTask}
          keyExtractor={keyOf}
          forwardRef={page}
          onScroll={onScroll}
          onEndReachedThreshold={0.3}
          pinnedHeight={promoTabsHeight}
          ListHeaderComponent={
            <>
              <View
                style={styles.tip}
                onLayout={event => {
                  // Kept in a ref, so measuring the tip doesn't render the page again.
                  headHeight.current = event.nativeEvent.layout.height;
                }}
              >
                <NoteBox text={tip} />
              </View>
              {tabs}
            </>
          }
          empty={<Text style={styles.empty}>暂无相关数据！</Text>}
          end={store.list.rows.length > 1 ? '暂无更多数据~' : null}
          style={styles.list}
        />
        {isPinned && <View style={styles.pinned}>{tabs}</View>}
      </View>
      {shopStore.permission.pusk_add && <BottomBar text="添加推广任务" onPress={() => navigationService.goToRoute('AddTaskPage')} />}
      <PromoFilterModal store={store} type={filter} onClose={() => setFilter(undefined)} />
      {prompt}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { backgroundColor: colors.minebg },
  tip: { paddingBottom: 12 },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
  empty: { paddingTop: 90, textAlign: 'center', color: colors.content },
});
