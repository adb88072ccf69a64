/*
 * Lists workers who match a name, filters and a distance order, and lets the user select one. The
 * route's ids are fixed in the paged store when the screen opens, while `search` holds what the
 * user can change. A change of order or filter goes through `ask`, which updates the state and
 * restarts the list with the same values. Selecting a worker emits an event with the worker and
 * `goods_id` and then closes the screen, so whoever needs the choice must listen for that event.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { useScreen } from '~/core/useScreen';
import { nearbyWorkerService, type Worker } from '~/services/nearbyWorkerService';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { openWorker, openWorkerShop, WorkerCard } from './WorkerCard';
import { noFilter, type WorkerFilter, WorkerFilterPanel } from './WorkerFilterPanel';
import { ownPosition, withDistance } from './workerPosition';

type Id = number | string;

interface StaffListParams {
  goods_id?: Id;
  shop_id?: Id;
  tag_id?: Id;
  area_id?: Id;
  keyWord?: string;
  workIds?: readonly Id[];
  /** Compact rows. */
  isShop?: boolean;
}

interface WorkerSearch extends WorkerFilter {
  name: string;
  sort_distance: 'asc' | 'desc';
}

/**
 * Sent with each request as `page_size`. The end of the list is found by counting rows against the
 * total, not by a page shorter than this.
 */
const pageSize = 20;

/** What the screen was opened with holds for every search. */
function workerSearch({ goods_id = '', shop_id = '', tag_id = '', area_id = '', workIds = [] }: StaffListParams) {
  // Ids that weren't given go out as empty strings, but `worker_ids` is left out altogether when
  // there are none.
  const limits = { goods_id, shop_id, tag_id, area_id, ...(workIds.length > 0 && { worker_ids: workIds }) };
  return new PagedStore(
    1,
    async (page, held, { gender, band, ...search }: WorkerSearch) => {
      // Read anew for each page, and used both for the query and for the distances of that page's
      // rows.
      const position = ownPosition();
      // Bands count from 0 in the filter and from 1 in the query: band 0 is sent as 1, band 2 as
      // 3. No band is sent as an empty string, so the test must be for undefined and not for a
      // falsy value.
      const experience = band === undefined ? '' : band + 1;
      // Later keys win in the spread. `gender` and `band` were taken out of `search` before, so
      // `band` itself isn't sent and `gender` goes as an empty string when unset.
      const query = { ...position, ...limits, ...search, gender: gender ?? '', experience, page, page_size: pageSize };
      // The answer's `page` is an object with the total count. It is renamed here because `page`
      // is already the number that was asked for.
      const { list, page: total } = await nearbyWorkerService.searchWorkers(query);
      const rows = list.map(worker => withDistance(worker, position));
      // With 20 rows held, 20 more and a total of 41, 40 < 41 asks for the next page; its single
      // row then makes 41 and ends the list.
      return { rows, next: held + rows.length < Number(total.total_count) ? page + 1 : undefined };
    },
    noop,
  );
}

const keyOf = ({ id }: Worker) => String(id);

/** Workers to choose from. */
export default observer(function StaffList({ route }: { route: { params?: StaffListParams } }) {
  const { goods_id = '', keyWord = '', isShop } = route.params ?? {};
  const screen = useScreen();
  // Made once, so later renders neither lose the loaded rows nor take up other route params.
  const [store] = useState(() => workerSearch(route.params ?? {}));
  // The keyword from the route is both the field's first text and the name in the first search.
  const [search, setSearch] = useState<WorkerSearch>({ ...noFilter, name: keyWord, sort_distance: 'asc' });
  const [isFiltering, setFiltering] = useState(false);
  const isNearestFirst = search.sort_distance === 'asc';

  // Merges a change into the current search; called without one, it searches with what is there,
  // as the search button does.
  const ask = (change: Partial<WorkerSearch> = {}) => {
    const next = { ...search, ...change };
    setSearch(next);
    // Gets `next` and not `search`, which still holds the old values until the next render.
    void store.reset(next);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first search is the one that the screen opens with
  useEffect(() => void store.reset(search), [store]);

  // Typing in the field renders the screen on each letter. A stable renderer spares the rows that
  // work, and it changes only with the values it reads.
  const renderWorker = useCallback(
    ({ item }: { item: Worker }) => {
      // The event goes out before the screen closes. `goods_id` travels along so that a listener
      // can tell which goods the worker was chosen for; it is an empty string if the route had
      // none.
      const select = (data: Worker) => {
        appEvents.emit('RefreshStaffSelectStatus', { data, goods_id });
        screen.close();
      };
      return (
        <WorkerCard
          worker={item}
          isShop={isShop}
          toStaffDetail={openWorker}
          toStoreDetail={openWorkerShop}
          toSelect={select}
          style={isShop ? styles.compact : styles.worker}
        />
      );
    },
    [screen, goods_id, isShop],
  );

  // Typing changes only `search.name` and sends nothing. The typed name goes out with the next
  // `ask`, whether that comes from the button, the distance order or the filter panel.
  return (
    <SafeAreaView>
      <Header title="推荐员工" containerStyle={styles.white} />
      <View style={styles.search}>
        <View style={styles.field}>
          <Image source={Images.fans_search_gray} style={styles.glass} />
          <TextInput
            value={search.name}
            onChangeText={name => setSearch({ ...search, name })}
            placeholder="请输入关键字搜索"
            placeholderTextColor={colors.searchTipColor}
            underlineColorAndroid="transparent"
            allowFontScaling={false}
            style={styles.input}
          />
        </View>
        <Touchable accessibilityRole="button" onPress={() => ask()} containerStyle={styles.button}>
          <Text style={styles.text}>搜索</Text>
        </Touchable>
      </View>
      <View style={styles.order}>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={isNearestFirst ? '距离由近到远' : '距离由远到近'}
          onPress={() => ask({ sort_distance: isNearestFirst ? 'desc' : 'asc' })}
          containerStyle={styles.choice}
        >
          <Text style={styles.text}>距离</Text>
          <View style={styles.arrows}>
            <Image source={isNearestFirst ? Images.fans_sort_black_up : Images.fans_sort_grey_up} style={styles.arrow} />
            <Image source={isNearestFirst ? Images.fans_sort_grey_down : Images.fans_sort_black_down} style={styles.arrow} />
          </View>
        </Touchable>
        <Touchable accessibilityRole="button" onPress={() => setFiltering(true)} containerStyle={styles.choice}>
          <Text style={styles.text}>筛选</Text>
        </Touchable>
      </View>
      <PagedList<Worker>
        store={store}
        onEndReachedThreshold={0.3}
        keyExtractor={keyOf}
        renderItem={renderWorker}
        empty="暂无相关推荐护工哦"
        end={store.rows.length > 1 ? '暂无更多数据~' : null}
      />
      <WorkerFilterPanel
        visible={isFiltering}
        onClose={() => setFiltering(false)}
        onReset={ask}
        onSubmit={filter => {
          // The panel is closed first, then the list restarts with the filter merged over the
          // current name and order.
          setFiltering(false);
          ask(filter);
        }}
      />
    </SafeAreaView>
  );
});

/**
 * The button's right margin of -12 cancels the row's padding, so its touch area reaches the
 * screen's edge while its own padding keeps the text 12 away from it.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  search: { paddingHorizontal: 12, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  field: {
    flex: 1,
    height: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.minebg,
  },
  glass: { width: 14, height: 14, marginRight: 8 },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 13, color: colors.title },
  button: { marginRight: -12, paddingHorizontal: 12, paddingVertical: 8 },
  text: { fontSize: 14 },
  order: { flexDirection: 'row', justifyContent: 'space-between', backgroundColor: colors.elbg },
  choice: { paddingHorizontal: 12, paddingVertical: 12, flexDirection: 'row', alignItems: 'center' },
  arrows: { marginLeft: 4 },
  arrow: { width: 8, height: 6 },
  worker: { marginTop: 6, marginBottom: 0 },
  compact: { marginTop: 1 },
});
