/*
 * Shows what a SchoolLists store holds: a bar to choose a tab and the paged contents of the chosen
 * one. Both components are observers and keep nothing themselves, so a choice in the bar goes to
 * the store and the list follows from there. Cells, keys and the empty view are constants of the
 * module, so they stay the same from one render to the next.
 */
import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { SegmentBar } from '~/component/tabs/SegmentBar';
import { EmptyView } from '~/component/views/EmptyView';
import { NetError } from '~/component/views/NetError';
import { LoadingView } from '~/feedback/LoadingView';
import type { SchoolContent } from '~/services/businessCollegeService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { SchoolContentCell } from './SchoolContentCell';
import type { SchoolLists } from './SchoolLists';

/** Nothing to choose from leaves only some room. */
export const SchoolTabBar = observer(function SchoolTabBar({ school, background }: { school: SchoolLists; background?: string }) {
  // This also covers the time before the tabs have arrived, when the store's array is still empty.
  if (school.tabs.length < 2) return <View style={styles.gap} />;
  return (
    <SegmentBar
      tabs={school.tabs.map(({ title }) => title)}
      active={school.index}
      onChange={school.choose}
      underline={underline}
      isBold
      style={[styles.bar, background ? { backgroundColor: background, ...styles.lined } : undefined]}
    />
  );
});

interface SchoolListProps {
  school: SchoolLists;
  /**
   * Scrolls with the rows as part of the paged list, so it isn't shown while there is no list.
   */
  header?: ReactElement;
  onRefresh?: () => void;
}

/** The contents of the tab in front. */
export const SchoolList = observer(function SchoolList({ school, header, onRefresh }: SchoolListProps) {
  // load can be taken off the store because the store binds its methods.
  const { list, state, load } = school;
  // Without a list there are three cases: tabs on their way, tabs that failed, and an answer
  // without tabs. Once a list exists, a failed reload leaves it on screen.
  if (!list) {
    if (state === 'loading') return <LoadingView.Default />;
    // The arrow keeps whatever the button passes from being taken for load's index.
    return state === 'failed' ? <NetError doRefresh={() => load()} /> : nothing;
  }
  // The refresh sign needs rows to stand over: with 0 rows it stays off even while the store is
  // loading.
  return (
    <PagedList
      store={list}
      renderItem={renderContent}
      keyExtractor={keyOf}
      ListHeaderComponent={header}
      refreshing={list.rows.length > 0 && (state === 'loading' || list.state === 'loading')}
      onRefresh={onRefresh}
      onEndReachedThreshold={0.4}
      needFixedBtn
      empty={nothing}
      end="没有更多视频"
      style={styles.list}
    />
  );
});

const nothing = <EmptyView imgSource={Images.pic} imgStyle={{ width: 140, height: 109 }} hitText="内容正在制作中，敬请期待" />;
const renderContent = ({ item }: { item: SchoolContent }) => <SchoolContentCell item={item} />;
const keyOf = ({ id }: SchoolContent) => String(id);
const underline = { width: 52, height: 6 };

const styles = StyleSheet.create({
  gap: { height: 20 },
  bar: { height: 46, backgroundColor: colors.minebg },
  lined: { borderBottomWidth: 1, borderBottomColor: colors.minebg },
  list: { backgroundColor: colors.minebg },
});
