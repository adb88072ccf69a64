/*
 * Lists the mall's coupons page by page and lets the user take or use them. A PagedStore made on
 * mount fetches the pages, PagedList draws them and CouponCell hands its taps back to receive and
 * toUse. Taking a coupon marks its row in the store, so the list needn't be loaded again, and then
 * shows the server's answer in the result dialog.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { useCouponResult } from '~/component/modals/useCouponResult';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { tellOfFailure } from '~/http/tellOfChange';
import { type CenterCoupon, couponReceive, decorationCoupon, isTaken } from '~/services/makerCouponApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { CouponCell } from './CouponCell';
import { storedPicture } from './storedPictures';

interface CouponCenterParams {
  /** "coupon": only those of `ids`. */
  type?: string;
  /** As a list, or as text between commas. */
  ids?: (number | string)[] | number | string;
}

interface CouponCenterProps {
  /**
   * Not looked at when the screen stands in a tab.
   */
  route?: { params?: CouponCenterParams };
  businessName?: string;
  /**
   * Also takes the left part out of the header.
   */
  isTab?: boolean;
}

/**
 * The text '12,,15' gives ['12', '15'] and the number 7 gives ['7']. An empty result means that no
 * id is sent with the request.
 */
const idsOf = ({ type, ids = [] }: CouponCenterParams) =>
  type === 'coupon' ? (Array.isArray(ids) ? ids : String(ids).split(',').filter(Boolean)) : [];

/** The mall's coupons to take, as a screen of its own or in a tab. */
export default observer(function CouponCenter({ route, businessName, isTab = false }: CouponCenterProps) {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const { showResult, resultDialog } = useCouponResult();
  // The initialiser runs once per mount, so the store and its rows outlive renders. Params that
  // change later don't reach it.
  const [coupons] = useState(() => {
    const ids = idsOf((!isTab && route?.params) || {});
    return new PagedStore<CenterCoupon, number, void, { count: number }>(
      1,
      async (page, held) => {
        const { list, count } = await decorationCoupon({ page, page_size: 20, ...(ids.length > 0 && { id: ids }) });
        // With 20 rows held, 20 more and a count of 45, 40 < 45 asks for the next page; 5 more
        // make 45 and end the list. A count that isn't a number ends it too, since the comparison
        // is false.
        return { rows: list, next: held + list.length < Number(count) ? page + 1 : undefined, count: Number(count) };
      },
      undefined,
      keyOf,
    );
  });
  // The void keeps the promise from being returned, as React would take an effect's result for its
  // cleanup.
  useEffect(() => void coupons.refresh(), [coupons]);

  const receive = useCallback(
    (coupon: CenterCoupon) =>
      void runOnce(async () => {
        try {
          const answer = await tellOfFailure(couponReceive({ coupon_id: coupon.id }), coupons.renew);
          // The row is replaced by a copy, not changed in place, so its cell gets a new data
          // object. Other rows keep theirs.
          if (isTaken(answer)) coupons.edit(rows => rows.map(row => (row.id === coupon.id ? { ...row, received: 1 } : row)));
          if (Number(answer.type) === 3) Toast.show('领取成功！');
          showResult(answer);
        } catch (error) {
          // Reached when the request is rejected; the row then stays as it was and no result is
          // shown.
          Toast.errorHandle(error);
        }
      }),
    [coupons, runOnce, showResult],
  );
  const toUse = useCallback(
    ({ type, id: coupon_id }: CenterCoupon) => {
      // A coupon of type 1 has no list of its own: closing leads back to where the user came from.
      // Types 2 and 3 open their shops or goods, and any other type does nothing.
      if (Number(type) === 1) screen.close();
      else if (Number(type) === 2) navigationService.openScreen('CouponShops', { coupon_id }, 'coupon_id');
      else if (Number(type) === 3) navigationService.openScreen('CouponGoods', { coupon_id }, 'coupon_id');
    },
    [screen],
  );
  // The key inside adds the start time to the id, which keyExtractor alone doesn't do. A changed
  // start thus mounts a new cell, whose countdown begins afresh.
  const renderItem = useCallback(
    ({ item }: { item: CenterCoupon }) => (
      <CouponCell key={`${item.id}-${item.receive_start_time}`} data={item} isTabRouter={isTab} receive={receive} toUse={toUse} />
    ),
    [isTab, receive, toUse],
  );
  return (
    <SafeAreaView>
      <Header title={businessName || '领券中心'} leftComponent={isTab ? null : undefined} containerStyle={styles.header} />
      <PagedList
        store={coupons}
        renderItem={renderItem}
        keyExtractor={keyOf}
        empty={<EmptyView imgSource={storedPicture('empty_coupon')} hitText="暂无可领优惠券～" />}
        end={(coupons.page?.count ?? 0) > 1 ? '没有更多数据啦~' : null}
        style={styles.list}
      />
      {resultDialog}
    </SafeAreaView>
  );
});

/**
 * Shared by the store and the list, so both tell rows apart in the same way.
 */
const keyOf = ({ id }: CenterCoupon) => String(id);

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg }, list: { backgroundColor: colors.minebg } });
