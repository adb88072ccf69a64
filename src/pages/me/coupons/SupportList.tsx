/*
 * Loads and draws what a coupon can be used for, page by page, under a banner with the coupon's
 * offer. A screen makes its store with supportStore and passes it to SupportList together with its
 * own way to draw a row. SupportList starts the first load, reads the offer from the store's
 * current page and leaves further pages to PagedList. The server sends the offer along with the
 * rows, so banner and list come from the same requests.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { type ReactElement, type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { type CouponGoods, type CouponShop, type CouponSupportPage, couponSupport } from '~/services/makerCouponApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { CouponEndCountdown } from './CouponCountdown';
import { storedPicture } from './storedPictures';

export interface SupportFilter {
  category_id: number | string;
  sort: number;
}

/**
 * Pages are numbered, the filter may be absent, and each page carries the offer beside its rows.
 */
type SupportStore<Row> = PagedStore<Row, number, SupportFilter | undefined, { offer: Omit<CouponSupportPage<Row>, 'list'> }>;

/** Where a coupon can be used. */
export function supportStore<Row extends CouponGoods | CouponShop>(
  coupon_id: number | string,
  keyOf: (row: Row) => string,
  unfiltered?: SupportFilter,
): SupportStore<Row> {
  // Shared by the loads of one store: page 1 sets it and later pages hand it on. Page 1 has to be
  // loaded first, since page_count is read from it.
  let offer: Omit<CouponSupportPage<Row>, 'list'>;
  return new PagedStore(
    1,
    async (page, _, filter = unfiltered) => {
      // The paging fields and coupon_id stand after the filter, so a filter can't replace them.
      // Without a filter the spread adds nothing.
      const { list, ...rest } = await couponSupport<Row>({ ...filter, page, page_size: 20, coupon_id });
      // The banner and the page count stay those of the first page, whatever later answers say.
      if (page === 1) offer = rest;
      // With a page_count of "3", page 2 leads to 3 and page 3 ends the list. A page_count that is
      // no number also ends it, as comparing with NaN is false.
      return { rows: list, next: page < Number(offer.page_count) ? page + 1 : undefined, offer };
    },
    undefined,
    keyOf,
  );
}

/**
 * The cast after observer keeps the component generic, so renderItem gets the row type of the
 * store.
 */
interface SupportListProps<Row> {
  title: string;
  empty: string;
  store: SupportStore<Row>;
  keyOf: (row: Row) => string;
  renderItem: (info: { item: Row }) => ReactElement;
  /** Between the offer and the rows. */
  filters?: ReactNode;
}

/** What a coupon offers, over all that it can be used for. */
export const SupportList = observer(function SupportList<Row extends object>({
  title,
  empty,
  store,
  keyOf,
  renderItem,
  filters,
}: SupportListProps<Row>) {
  // The void keeps the promise from being returned, which React would take for a cleanup function.
  useEffect(() => void store.refresh(), [store]);
  // Before the first page there is no offer: the zeros stand in, and page_count stays undefined,
  // so no end text is shown.
  const { coupon_condition_money = 0, coupon_money = 0, coupon_receive_end_time, page_count } = store.page?.offer ?? {};
  // An absent or unreadable time becomes 0, which leaves the countdown out. The time is also its
  // key, so another end time starts a new countdown.
  const endTime = Number(coupon_receive_end_time) || 0;
  return (
    <SafeAreaView>
      <Header title={title} containerStyle={styles.header} />
      <LinearGradient colors={['#FF947D', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.offer}>
        <Text style={[styles.text, !store.page && styles.unknown]}>
          限时促销：以下商品可使用
          {Number(coupon_condition_money) !== 0 && (
            <>
              满<Text style={styles.amount}> {coupon_condition_money} </Text>减
            </>
          )}
          <Text style={styles.amount}> {coupon_money} </Text>
          元优惠劵
        </Text>
        {endTime > 0 && <CouponEndCountdown key={endTime} endTimpstamp={endTime} />}
      </LinearGradient>
      {filters}
      <PagedList<Row>
        store={store}
        renderItem={renderItem}
        keyExtractor={keyOf}
        empty={<EmptyView imgSource={storedPicture('empty_coupon')} hitText={empty} />}
        end={Number(page_count) > 1 ? '没有更多数据啦~' : null}
        style={styles.list}
      />
    </SafeAreaView>
  );
}) as <Row extends object>(props: SupportListProps<Row>) => ReactElement;

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.minebg },
  text: { fontSize: 13, lineHeight: 22, color: '#fff', textAlign: 'center' },
  // It keeps its room.
  unknown: { opacity: 0 },
  amount: { fontSize: 17, fontWeight: 'bold', color: colors.mainColor },
  ...px2dp({ offer: { paddingHorizontal: 20, paddingVertical: 20, alignItems: 'center' } }),
});
