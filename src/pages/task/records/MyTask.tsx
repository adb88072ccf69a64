/*
 * Lists the promotion tasks a user has taken, in tabs by state, with a search by name on top. Each
 * tab has a PagedStore of its own, while the keyword is shared by all of them. Typing only changes
 * the keyword; rows are loaded by a search, a refresh or the first visit to a tab, each of which
 * resets a store with the keyword of that moment. The first tab is loaded on mount, the others not
 * before they are opened.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { TabPager } from '~/component/tabs/TabPager';
import { UnderlineTabBar } from '~/component/tabs/UnderlineTabBar';
import { EmptyView } from '~/component/views/EmptyView';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { hostApp } from '~/host/app';
import { statusBarHeight } from '~/host/metrics';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { MyTaskCell } from '../MyTaskCell';
import { o2oTaskService } from '../o2oTaskService';
import { orangeGradient } from '../taskColors';
import { taskTabs, taskTabTitles } from './takenTasks';

/** The tasks of a keyword. Later pages keep that of their first one. */
const createMyTasks = (type: 1 | 2) =>
  new PagedStore<PromoteTaskItem, number, string, { pages: number }>(1, async (page, _, title) => {
    // page_count has two meanings here: in the request it is the size of a page, in the answer the
    // number of pages.
    const { list, page_count } = await o2oTaskService.fetchDayTask({ type, page_count: 20, page, title });
    // An undefined next ends the paging. With 3 pages, page 1 leads to 2 and page 3 to nothing.
    // The number of pages is kept with the result, as the list's closing line depends on it.
    return { rows: list, next: Number(page_count) > page ? page + 1 : undefined, pages: Number(page_count) };
  });
type MyTasks = ReturnType<typeof createMyTasks>;

/**
 * This and the two helpers below stand outside the component, so they stay the same functions from
 * render to render and give the list no reason to redraw its rows.
 */
const openTask = (task_id: number) => navigationService.goToRoute('PullTask', { task_id });
const renderTask = ({ item }: { item: PromoteTaskItem }) => (
  <View style={styles.card}>
    <MyTaskCell data={item} itemClick={openTask} />
  </View>
);
/**
 * The index keeps keys distinct even if the same task appears twice, for instance when the list
 * shifts between two page loads.
 */
const keyOf = ({ task_id }: PromoteTaskItem, index: number) => `${task_id}-${index}`;

/** The promotion tasks that the user has taken, by their state and name. */
export default function MyTask() {
  // One store per tab, in the order of taskTabs, made once per mount. The index of a tab is also
  // the index of its store.
  const [lists] = useState(() => taskTabs.map(({ type }) => createMyTasks(type)));
  // Holds the tabs whose first load has been started. It begins with 0 because the effect below
  // loads that one. It is a ref since nothing drawn depends on it.
  const visited = useRef(new Set([0]));
  const [page, setPage] = useState(0);
  const [keyword, setKeyword] = useState('');
  // The stores keep their identity, so this runs once per mount and not on each change of the
  // keyword.
  useEffect(() => void lists[0]?.reset(''), [lists]);

  // Only the first visit loads; coming back shows the rows the tab already has. A keyword searched
  // on the first tab is thus used when the second is first opened, while a tab visited earlier
  // keeps its rows until it is searched or refreshed itself.
  const openTab = (index: number) => {
    setPage(index);
    // The check has to come before the tab is added, or no tab would ever count as new.
    if (!visited.current.has(index)) void lists[index]?.reset(keyword);
    visited.current.add(index);
  };
  // A search resets the store of the open tab alone.
  return (
    <SafeAreaView top={false}>
      <SearchHead keyword={keyword} onChange={setKeyword} onSearch={() => void lists[page]?.reset(keyword)} />
      <TabPager
        tabs={taskTabTitles}
        page={page}
        onPage={openTab}
        renderTabBar={bar => (
          <UnderlineTabBar
            {...bar}
            backgroundColor={colors.minebg}
            tabUnderlineDefaultWidth={20}
            activeColor={colors.title}
            inactiveColor={colors.content}
          />
        )}
        renderPage={index => {
          const list = lists[index];
          // Which empty view a tab gets is decided by position, so the running tasks must stay
          // first in taskTabs.
          return list && <TaskList list={list} isRunning={index === 0} onRefresh={() => void list.reset(keyword)} />;
        }}
      />
    </SafeAreaView>
  );
}

interface TaskListProps {
  list: MyTasks;
  isRunning: boolean;
  onRefresh: () => void;
}

/**
 * The store is read in here, so a loaded page redraws its own list and not the whole screen. The
 * closing line needs more than one page; a list that fits on a single page, or has not loaded yet,
 * ends without it.
 */
const TaskList = observer(function TaskList({ list, isRunning, onRefresh }: TaskListProps) {
  return (
    <PagedList
      store={list}
      renderItem={renderTask}
      keyExtractor={keyOf}
      empty={isRunning ? <NoRunningTasks /> : <EmptyView imgSource={Images.wurenwu} hitText="暂无活动结束相关数据" />}
      end={(list.page?.pages ?? 0) > 1 ? '没有更多数据啦~' : null}
      onRefresh={onRefresh}
      style={styles.list}
    />
  );
});

/**
 * The button offers no route of its own: it closes this screen and so returns to the one beneath
 * it.
 */
function NoRunningTasks() {
  const screen = useScreen();
  return (
    <View style={styles.none}>
      <EmptyView imgSource={Images.wurenwu} hitText={'暂无活动中的任务哦\n快去领取任务吧~'} style={styles.noneText} />
      <Touchable accessibilityRole="button" onPress={() => screen.close()}>
        <LinearGradient colors={orangeGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.take}>
          <Text style={styles.takeText}>去领任务</Text>
        </LinearGradient>
      </Touchable>
    </View>
  );
}

interface SearchHeadProps {
  /**
   * The text lives in MyTask, not in the field, because tabs and refreshes need it too.
   */
  keyword: string;
  onChange: (keyword: string) => void;
  onSearch: () => void;
}

/**
 * The keyboard's search key and the button both run onSearch. clearButtonMode works on iOS only,
 * so Android gets a drawn button, shown while there is text. Clearing empties the field but does
 * not search, so the rows stay until the next load.
 */
function SearchHead({ keyword, onChange, onSearch }: SearchHeadProps) {
  const screen = useScreen();
  return (
    <LinearGradient colors={orangeGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.head}>
      <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={() => screen.close()} containerStyle={styles.back}>
        <Image source={Images.task_back_white} style={styles.icon} />
      </Touchable>
      <View style={styles.field}>
        <Image source={Images.fans_search_gray} style={styles.icon} />
        <TextInput
          value={keyword}
          onChangeText={onChange}
          onSubmitEditing={onSearch}
          placeholder="请输入推广任务名称查询"
          placeholderTextColor={colors.searchTipColor}
          returnKeyType="search"
          clearButtonMode="while-editing"
          underlineColorAndroid="transparent"
          allowFontScaling={false}
          style={styles.input}
        />
        {keyword !== '' && hostApp.os === 'android' && (
          <Touchable accessibilityRole="button" accessibilityLabel="清空" onPress={() => onChange('')} containerStyle={styles.clear}>
            <Image source={Images.ziying_close} style={styles.cross} />
          </Touchable>
        )}
      </View>
      <Touchable accessibilityRole="button" onPress={onSearch} containerStyle={styles.search}>
        <Text style={styles.searchText}>搜索</Text>
      </Touchable>
    </LinearGradient>
  );
}

/**
 * The screen turns off the safe area at the top so that the gradient reaches behind the status
 * bar, and the head makes up for it with its own padding. That height is read once, when the
 * module loads.
 */
const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  head: { paddingTop: statusBarHeight(), flexDirection: 'row', alignItems: 'center' },
  ...px2dp({
    card: { marginHorizontal: 20, marginTop: 20, paddingHorizontal: 20, borderRadius: 16, backgroundColor: colors.elbg },
    back: { height: 88, paddingHorizontal: 20, justifyContent: 'center' },
    icon: { width: 32, height: 32 },
    field: {
      flex: 1,
      height: 62,
      paddingLeft: 22,
      borderRadius: 31,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.elbg,
    },
    clear: { height: 62, paddingHorizontal: 20, justifyContent: 'center' },
    cross: { width: 24, height: 24 },
    search: { height: 88, paddingHorizontal: 24, justifyContent: 'center' },
    take: { width: 300, height: 76, borderRadius: 38, alignItems: 'center', justifyContent: 'center' },
  }),
  // A browser's input has a width of its own, which would push the button out.
  input: { flex: 1, minWidth: 0, marginLeft: 8, padding: 0, fontSize: 13, color: colors.title },
  searchText: { fontSize: 14, color: '#fff' },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  noneText: { flex: -1, marginBottom: 24 },
  takeText: { fontSize: 14, color: '#fff' },
});
