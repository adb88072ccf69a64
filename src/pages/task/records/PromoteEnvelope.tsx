/*
 * Lists promotion tasks in tabs, with one paged store for each entry of `taskTabs`. The stores are
 * built together on mount, one effect loads them, and the pager picks the store at the index of
 * the tab it draws. Titles and stores are both mapped from the same array, so a tab and its list
 * stay in step.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { TabPager } from '~/component/tabs/TabPager';
import { UnderlineTabBar } from '~/component/tabs/UnderlineTabBar';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { userCenterApi } from '~/services/userCenterApi';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { EnvelopeRecordCell } from './EnvelopeRecordCell';
import { taskTabs, taskTabTitles } from './takenTasks';

/**
 * Serves as page size and as end mark, so the server has to honour `page_count` for the paging to
 * work.
 */
const pageSize = 10;

const createRecords = (type: number, source: number | string) =>
  new PagedStore<PromoteTaskItem, number>(1, async page => {
    const { list } = await userCenterApi.getTask({ type, page_count: pageSize, page, source });
    // No total is read, so a short page ends the list: with 13 rows page 2 brings 3 and stops.
    // With exactly 20 rows page 2 is full, and an empty page 3 is what ends it.
    return { rows: list, next: list.length < pageSize ? undefined : page + 1 };
  });

const renderRecord = ({ item }: { item: PromoteTaskItem }) => <EnvelopeRecordCell item={item} />;
/**
 * The index keeps keys apart when a `task_id` occurs more than once.
 */
const keyOf = ({ task_id }: PromoteTaskItem, index: number) => `${task_id}-${index}`;

interface PromoteEnvelopeProps {
  /** The platform of the income report: 0 all, 1 Taobao, 2 JD, 10 local life, 11 the mall. */
  route: { params?: { type?: number | string } };
}

/** What the promotion tasks of a platform have come to. */
export default function PromoteEnvelope({ route: { params } }: PromoteEnvelopeProps) {
  // The initialiser runs once, so a later change of `params.type` doesn't reach the stores.
  // Without a type the source is 0.
  const [lists] = useState(() => taskTabs.map(({ type }) => createRecords(type, params?.type ?? 0)));
  const [page, setPage] = useState(0);
  useEffect(() => {
    // Loads the hidden tab as well as the open one.
    for (const list of lists) void list.refresh();
  }, [lists]);
  return (
    <SafeAreaView>
      <Header title="推广记录" containerStyle={styles.white} />
      <TabPager
        tabs={taskTabTitles}
        page={page}
        onPage={setPage}
        renderTabBar={bar => (
          <UnderlineTabBar
            {...bar}
            backgroundColor="#ffffff"
            tabUnderlineDefaultWidth={20}
            activeColor={colors.title}
            inactiveColor={colors.content}
            textSize={14}
          />
        )}
        renderPage={index => {
          const list = lists[index];
          return (
            list && (
              <PagedList
                store={list}
                renderItem={renderRecord}
                keyExtractor={keyOf}
                empty="没有数据了"
                onRefresh={null}
                style={styles.list}
              />
            )
          );
        }}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ white: { backgroundColor: colors.elbg }, list: { backgroundColor: colors.bodybg } });
