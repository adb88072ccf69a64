/*
 * Lists the earlier periods of an activity page by page. historyOf builds a PagedStore whose
 * fetcher asks luckyApi and works out whether another page follows; the screen makes that store
 * once, refreshes it on mount and gives it to PagedList. Each row picks its chip and its time line
 * by the period's status.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { PagedList } from '~/component/lists/PagedList';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import type { ScreenProps } from '~/core/routeTypes';
import { type LuckyHistoryItem, luckyApi, LuckyCycleStatus as Status } from '~/services/luckyApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';

const page_size = 10;

/**
 * Builds the store from the first page number, the fetcher, an unused callback and the field that
 * tells rows apart.
 */
function historyOf(active_id: number | string) {
  // The type is written out because the fetcher refers to `periods` inside its own initializer,
  // which TypeScript couldn't infer. The fetcher must not run before the constructor has returned.
  const periods: PagedStore<LuckyHistoryItem, number> = new PagedStore(
    1,
    async (page: number, held) => {
      // `total_count` covers the whole history, not this page. An empty first page returns early
      // with the old rows and names no next page.
      const { list, total_count } = await luckyApi.FetchHistory({ active_id, page, page_size });
      // A refresh that brings nothing leaves what was there.
      if (page === 1 && list.length === 0) return { rows: periods.rows };
      // `held` counts the rows from before this page. With 23 periods, page 1 gives 0 + 10 < 23
      // and page 2 gives 10 + 10 < 23, so both name a next page; page 3 gives 20 + 3, which is not
      // below 23, and the list ends.
      return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
    },
    noop,
    ({ cycle_num }) => cycle_num,
  );
  return periods;
}

/**
 * A status that isn't listed reads '已取消' on the chip, which is how an invalid period gets its
 * text.
 */
const statusTexts: Record<number, string> = { 1: '待开始', 2: '进行中', 3: '揭晓中', 4: '已揭晓' };

/**
 * Relies on the numeric order of the statuses: those below revealed (waiting, running, revealing)
 * show the start time. Revealed shows when it was announced, and anything beyond shows the cancel
 * time.
 */
function timeText({ status, start_time, announced_time, cancel_time }: LuckyHistoryItem) {
  if (status < Status.revealed) return `参团开始时间：${datefmt(start_time)}`;
  return status === Status.revealed ? `揭晓时间：${datefmt(announced_time)}` : `取消时间：${datefmt(cancel_time)}`;
}

function HistoryRow({ item }: { item: LuckyHistoryItem }) {
  const isInvalid = item.status === Status.invalid;
  return (
    <Card>
      <View style={styles.top}>
        <GoodsImage source={item.img} style={styles.picture} />
        <View style={styles.texts}>
          <Text style={styles.title}>{`【第${item.cycle_num}期】`}</Text>
          <Text style={styles.text}>{` 参与人数：${item.group_num}人`}</Text>
          <Text style={styles.text}>{` 已抢购成功：${item.group_num_actual}人`}</Text>
        </View>
        <Text style={[styles.chip, isInvalid && styles.greyChip]}>{statusTexts[item.status] ?? '已取消'}</Text>
      </View>
      <Text style={styles.time}>{timeText(item)}</Text>
    </Card>
  );
}

/**
 * Stands outside the component so that the list receives the same function on each render.
 */
const renderItem = ({ item }: { item: LuckyHistoryItem }) => <HistoryRow item={item} />;
/**
 * Goes by the same field as the store's row identity, so cycle_num has to be unique within an
 * activity.
 */
const keyExtractor = ({ cycle_num }: LuckyHistoryItem) => String(cycle_num);

/** The earlier periods of a lucky group-buy. */
export default function ZYluckHistory({ route }: ScreenProps<{ ZYluckHistory: { active_id?: number } | undefined }, 'ZYluckHistory'>) {
  const [periods] = useState(() => historyOf(route.params?.active_id ?? 0));
  // `void` makes the effect return undefined; React would otherwise take the promise for a
  // cleanup.
  useEffect(() => void periods.refresh(), [periods]);
  return (
    <SafeAreaView>
      <Header title="往期揭晓" containerStyle={styles.white} />
      <PagedList store={periods} renderItem={renderItem} keyExtractor={keyExtractor} empty="暂无往期活动" end="暂无更多" />
    </SafeAreaView>
  );
}

/**
 * `white` holds just a colour and stays outside px2dp; the entries with sizes go through it.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  ...px2dp({
    top: { flexDirection: 'row' },
    picture: { width: 150, height: 150, borderRadius: 8 },
    texts: { flex: 1, marginLeft: 12, justifyContent: 'space-around' },
    title: { fontSize: 14, fontWeight: 'bold' },
    text: { fontSize: 13 },
    chip: {
      paddingVertical: 6,
      paddingHorizontal: 16,
      borderRadius: 20,
      alignSelf: 'flex-start',
      overflow: 'hidden',
      fontSize: 11,
      color: colors.theme,
      backgroundColor: '#FFE9E2',
    },
    greyChip: { color: '#fff', backgroundColor: '#C3C3C3' },
    time: { marginTop: 20, fontSize: 12, color: colors.content },
  }),
});
