/*
 * Lists the people who have taken one promotion task, with search by nickname and two date ranges.
 * The page holds the filters, and a change to them makes the effect start the paged store over.
 * Choosing a time opens the date picker for that time, and takeRange writes the result into the
 * matching pair of filters. The page itself isn't an observer: ClaimList follows the store, so
 * arriving rows redraw the list and not the whole page.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type DateRange, DateRangePicker } from './DateRangePicker';
import { PromoSearchInput } from './PromoSearchInput';
import { Time } from './PromoTaskItem';
import { type ClaimTimes, type PromoteClaimRecord, type PromoteTask, promoteService } from './promoteService';

/**
 * The route must bring promote_id, since the store is built from it on the first render.
 */
type Params = { promote_id: PromoteTask['id'] };

/**
 * Spread straight into the request, so the field names are those the service expects.
 */
interface Filters extends ClaimTimes {
  keyword: string;
}

/**
 * Starting value of the state. It is a shared constant, and changes are made on copies, so it
 * stays as it is.
 */
const noFilters: Filters = { keyword: '', begin_created_at: 0, end_created_at: 0, begin_finished_at: 0, end_finished_at: 0 };

const claimStore = (promote_id: Params['promote_id']) =>
  new PagedStore(1, async (page: number, held, filters: Filters) => {
    const { list, total_count } = await promoteService.promoteRecord({ promote_id, ...filters, page });
    // With 30 in total and pages of 20, the first gives 0 + 20 < 30 and leads to page 2; the
    // second gives 20 + 10 < 30, which is false, and ends the list.
    return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
  });

/**
 * The keys do more than name the labels: they are the fields read from a claim, and with begin_ or
 * end_ in front they are the filter fields. Their order here is also the order of the buttons and
 * of the lines on a card.
 */
const times = { created_at: '领取时间', finished_at: '完成时间' };
type ClaimTime = keyof typeof times;
const timeNames = Object.keys(times) as ClaimTime[];

/** The labels name whole days. */
const wholeDays = ({ startTimeStamp, endTimeStamp }: DateRange) => [
  new Date(startTimeStamp * 1000).setHours(0, 0, 0, 0) / 1000,
  new Date(endTimeStamp * 1000).setHours(23, 59, 59, 0) / 1000,
];

/** Who has taken a promotion task, and how far they have got. */
export default function PromotionDetails({ route }: ScreenProps<{ PromotionDetails: Params }, 'PromotionDetails'>) {
  const { promote_id } = route.params;
  const screen = useScreen();
  // One store for as long as the page is mounted, bound to the id it was opened with.
  const [store] = useState(() => claimStore(promote_id));
  const [filters, setFilters] = useState(noFilters);
  // The time whose range is being picked; undefined keeps the picker closed.
  const [choosing, setChoosing] = useState<ClaimTime>();
  // void drops the promise, because React takes what an effect returns for its cleanup function.
  useEffect(() => void store.startOver(filters), [store, filters]);

  const takeRange = (range: DateRange) => {
    // A range that lacks either end is ignored and the picker stays open, so half a range never
    // reaches the filters.
    if (!choosing || !range.startTimeStamp || !range.endTimeStamp) return;
    setChoosing(undefined);
    // Widened to whole days in the device's time zone, in seconds. Picking the same day twice
    // gives 00:00:00 to 23:59:59 and not an empty span.
    const [begin, end] = wholeDays(range);
    // For finished_at this sets begin_finished_at and end_finished_at. The range of the other time
    // and the keyword stay, so the filters add up.
    setFilters({ ...filters, [`begin_${choosing}`]: begin, [`end_${choosing}`]: end });
  };
  return (
    <SafeAreaView>
      <PromoSearchInput hit="请输入会员昵称查询" onBack={() => screen.close()} onSearch={keyword => setFilters({ ...filters, keyword })} />
      <View style={styles.filters}>
        {timeNames.map(name => (
          <Touchable key={name} accessibilityRole="button" onPress={() => setChoosing(name)} containerStyle={styles.filter}>
            <Text>{times[name]}</Text>
            <PlainImage source={Images.om} style={styles.arrow} />
          </Touchable>
        ))}
      </View>
      <ClaimList store={store} />
      <ModalLayer
        visible={choosing !== undefined}
        align="bottom"
        onBackdrop={() => setChoosing(undefined)}
        onBack={() => setChoosing(undefined)}
      >
        <DateRangePicker mode="date" sureClick={takeRange} />
      </ModalLayer>
    </SafeAreaView>
  );
}

/**
 * Nickname and time could be alike in two records, so the place in the list is what makes the key
 * unique.
 */
const keyOf = ({ nickname, created_at }: PromoteClaimRecord, index: number) => `${index}-${nickname}-${created_at}`;
const renderClaim = ({ item }: { item: PromoteClaimRecord }) => <ClaimCard claim={item} />;

/**
 * Reads rows during render, which is what makes it follow the store. The closing text needs more
 * than one row.
 */
const ClaimList = observer(function ClaimList({ store }: { store: ReturnType<typeof claimStore> }) {
  return (
    <PagedList
      store={store}
      renderItem={renderClaim}
      keyExtractor={keyOf}
      onEndReachedThreshold={0.3}
      empty={<EmptyView hitText="暂无相关数据哦" />}
      end={store.rows.length > 1 ? '暂无更多数据~' : null}
      style={styles.list}
    />
  );
});

/**
 * The counts share the width equally, so the columns line up from card to card.
 */
const Count = ({ label, value }: { label: string; value: number | string }) => (
  <View style={styles.count}>
    <Text style={styles.number}>{value}</Text>
    <Text style={styles.small}>{label}</Text>
  </View>
);

/**
 * The time of taking is shown on every card. The time of finishing is left out while it is 0,
 * since there is no date to format yet.
 */
const ClaimCard = ({ claim }: { claim: PromoteClaimRecord }) => (
  <View style={styles.card}>
    <View style={styles.user}>
      <PlainImage source={claim.avatar} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.nickname}>
        {claim.nickname}
      </Text>
    </View>
    <View style={styles.figures}>
      <Text style={styles.valid}>{claim.valid_num}</Text>
      <Text style={styles.small}>有效份数</Text>
      <View style={styles.counts}>
        <Count label="已推广份数" value={claim.pay_total_num} />
        <Count label="退款份数" value={claim.invalid_num} />
        <Count label="完成任务档数" value={claim.finished_grade} />
      </View>
    </View>
    <View style={styles.times}>
      {timeNames.map(
        name =>
          (name === 'created_at' || claim[name] !== 0) && (
            <View key={name} style={styles.time}>
              <Text style={styles.label}>{times[name]}</Text>
              <Time icon={Images.time} at={claim[name]} />
            </View>
          ),
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  filters: { height: 44, flexDirection: 'row', backgroundColor: colors.elbg },
  filter: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 12, height: 12, marginLeft: 6 },
  list: { backgroundColor: colors.minebg },
  card: { marginTop: 10, padding: 12, backgroundColor: colors.elbg },
  user: { flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 36, height: 36, borderRadius: 18, backgroundColor: colors.minebg },
  nickname: { flex: 1, minWidth: 0, marginLeft: 10, fontSize: 15, fontWeight: 'bold' },
  figures: { marginTop: 12, paddingVertical: 14, alignItems: 'center', borderRadius: 8, backgroundColor: colors.bodybg },
  valid: { fontSize: 26, lineHeight: 34, fontWeight: 'bold', color: colors.theme },
  small: { fontSize: 12, lineHeight: 18, color: colors.content },
  counts: { marginTop: 12, alignSelf: 'stretch', flexDirection: 'row' },
  count: { flex: 1, alignItems: 'center' },
  number: { fontSize: 16, lineHeight: 24 },
  times: { marginTop: 12, paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  time: { minHeight: 26, flexDirection: 'row', alignItems: 'center' },
  label: { width: 68, fontSize: 13, lineHeight: 18, color: colors.content },
});
