/*
 * Shows the paged list of changes of one balance, user or task, as `pageType` in the route
 * decides. That choice fixes both the `balance_type` sent to the server and the row renderer. The
 * store is made once and refreshed after mounting, and PagedList draws what it holds. A tapped row
 * passes its record on to BalanceTypeDetail.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { Diment } from '~/host/metrics';
import { userCenterApi } from '~/services/userCenterApi';
import type { WalletRecord } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { RecordRow } from './recordRows';

interface BalanceDetailProps {
  /** `pageType` 1 is the task balance. */
  route: { params?: { pageType?: number | string } };
}

const createStore = (isTask: boolean) =>
  new PagedStore(1, async (page: number) => {
    const { list } = await userCenterApi.getWalletDetailed({ page, page_size: 20, balance_type: isTask ? 'task' : 'user' });
    return { rows: list, next: page + 1 }; // only an empty page is the end
  });

/** All changes of one of the user's balances. */
export default function BalanceDetail({ route: { params } }: BalanceDetailProps) {
  // Number() lets the text '1' count as well as the number 1; without params it gives NaN, and so
  // the user balance.
  const isTask = Number(params?.pageType) === 1;
  // The initializer runs on the first render only, so the store and its pages outlive later
  // renders.
  const [store] = useState(() => createStore(isTask));
  useEffect(() => void store.refresh(), [store]);
  return (
    <SafeAreaView>
      <Header title={isTask ? '任务余额明细' : '余额明细'} containerStyle={styles.white} />
      <PagedList
        store={store}
        renderItem={isTask ? renderTaskRecord : renderUserRecord}
        keyExtractor={keyOf}
        empty="暂无明细"
        end="没有更多数据了～"
        needFixedBtn={Diment.size.height / 2}
        style={styles.list}
      />
    </SafeAreaView>
  );
}

/**
 * Records may share a time, so the index keeps their keys apart.
 */
const keyOf = ({ time }: WalletRecord, index: number) => `${time}-${index}`;
const renderUserRecord = ({ item }: { item: WalletRecord }) => <WalletRow record={item} pageType={0} />;
const renderTaskRecord = ({ item }: { item: WalletRecord }) => <WalletRow record={item} pageType={1} />;

const WalletRow = memo(function WalletRow({ record, pageType }: { record: WalletRecord; pageType: number }) {
  const { title, describe, time, amount } = record;
  // The spread makes the record's fields params of their own, which the next screen shows before
  // and beside what it loads.
  const open = () => navigationService.goToRoute('BalanceTypeDetail', { ...record, pageType });
  return <RecordRow title={title} description={describe} time={time} amount={amount} onPress={open} />;
});

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.bodybg },
});
