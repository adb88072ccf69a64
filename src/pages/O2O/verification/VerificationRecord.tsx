/*
 * Lists the write-offs of the last seven days, ten to a page, newest window first fixed and then
 * paged through. PagedStore holds the rows and asks `recordsOf` for a page at a Position; the
 * answer carries the next Position, or undefined at the end. Pressing a card opens the detail
 * screen with the record already loaded.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { shopDataService, type VoucherUseRecord } from '~/services/shopDataService';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { VerifyRecordCard } from './VerifyRecordCard';

/**
 * In seconds, like the times sent with the request; `Date.now()` is in milliseconds and is divided
 * by 1000 before the two meet.
 */
const week = 7 * 86400;

interface Position {
  page: number;
  /** Later pages keep the time of the first: new records would push old ones on. */
  until?: number;
}

/**
 * `held` is the number of rows loaded before this page. With 23 records, page 1 gives 0 + 10 < 23
 * and page 2 gives 10 + 10 < 23, so both name a next page; page 3 gives 20 + 3 = 23 and ends the
 * list. A Position without `until` takes the present time, which the next Position then carries
 * on.
 */
const recordsOf = async ({ page, until = Math.floor(Date.now() / 1000) }: Position, held: number) => {
  const { list, total_count } = await shopDataService.recordList({
    page,
    page_size: 10,
    use_time_start: until - week,
    use_time_end: until,
  });
  return { rows: list, next: held + list.length < total_count ? { page: page + 1, until } : undefined };
};

/** What the shop has written off in the last seven days. */
export default observer(function VerificationRecord() {
  // One store for each mount; a store made in every render would lose the rows and the place in
  // the list.
  const [records] = useState(() => new PagedStore<VoucherUseRecord, Position>({ page: 1 }, recordsOf));
  useEffect(() => void records.refresh(), [records]);
  // Decides on more than the background: the notice and pulling to refresh need at least one row,
  // the closing line at least two.
  const count = records.rows.length;
  return (
    <SafeAreaView contentBg={count > 0 ? '#EFEFEF' : colors.elbg}>
      <Header title="核销记录" containerStyle={styles.white} />
      {count > 0 && <Text style={styles.notice}>温馨提示：核销记录只展示近7日，如需查看更多记录可前往商家后台查看哦</Text>}
      <PagedList
        store={records}
        keyExtractor={keyOf}
        renderItem={renderRecord}
        onEndReachedThreshold={0.3}
        onRefresh={count > 0 ? records.refresh : null}
        empty={<EmptyView imgSource={Images.verificationEmpty} imgStyle={styles.empty} hitText="您还没有核销过任何服务哦" />}
        end={count > 1 ? '暂无更多记录~' : null}
      />
    </SafeAreaView>
  );
});

// An order's voucher may be used twice within a second.
const keyOf = ({ sn, use_time }: VoucherUseRecord, index: number) => `${sn}:${use_time}:${index}`;
/**
 * Outside the component, like `renderRecord`, so both stay the same functions from render to
 * render.
 */
const openRecord = (data: VoucherUseRecord) => navigationService.goToRoute('verificationResultDetail', { data });
const renderRecord = ({ item }: { item: VoucherUseRecord }) => <VerifyRecordCard record={item} onPress={openRecord} />;

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  notice: { paddingVertical: 8, paddingHorizontal: 15, fontSize: 12, lineHeight: 18, color: colors.theme, backgroundColor: '#FDE6E1' },
  empty: { width: 219, height: 164 },
});
