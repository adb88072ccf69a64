/*
 * Loads coupons page by page into a `PagedStore` of its own and draws each as a card. Taking one
 * goes through a lock to the server; the answer then renews the list where needed and is handed to
 * `showResult`. The store and the locked function are made once per mount, and the effect starts
 * the first load.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { tellOfFailure } from '~/http/tellOfChange';
import { type CouponReceiveResult, couponReceive, isTaken, type MallCoupon, newCouponList } from '~/services/makerCouponApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { withAsyncLock } from '~/utils/asyncLock';
import { showWhereUsable } from './CouponCard';
import { ReceivableCouponCard } from './ReceivableCouponCard';

interface ReceivableCouponListProps {
  goodId?: number | string;
  shopId?: number | string;
  /** 1: the coupons that don't apply to the goods. */
  exclude: '' | 0 | 1;
  /** Says what became of one taken. */
  showResult: (answer: CouponReceiveResult) => void;
}

const page_size = 10;

export function ReceivableCouponList({ goodId = '', shopId = '', exclude, showResult }: ReceivableCouponListProps) {
  const screen = useScreen();
  // The initializer runs once, so the ids and `exclude` of the first render stay in the loader;
  // other values need a new mount.
  const [coupons] = useState(
    () =>
      new PagedStore(1, async (page: number, held) => {
        const { list, count } = await newCouponList({ goods_id: goodId, exclude, shop_id: shopId, page, page_size });
        // With a count of 23, page 1 gives 0 + 10 < 23 and so page 2; page 3 gives 20 + 3 = 23 and
        // so `undefined`, the end. A count that is no number also ends the list, as the comparison
        // is false.
        return { rows: list, next: held + list.length < Number(count) ? page + 1 : undefined };
      }),
  );
  // `void` keeps the promise from being returned, since React takes an effect's return value for
  // its cleanup.
  useEffect(() => void coupons.refresh(), [coupons]);

  // Kept in state so that every card shares one lock across renders; a lock made anew at each
  // render would not know of a request under way.
  const [receiveOnce] = useState(() =>
    withAsyncLock(async (coupon: MallCoupon) => {
      try {
        const answer = await tellOfFailure(couponReceive({ coupon_id: coupon.id ?? 0 }), coupons.renew);
        if (Number(answer.type) === 3) Toast.show('已领取');
        // Not awaited, so the result is told without waiting for the new rows.
        if (isTaken(answer)) void coupons.renew();
        showResult(answer);
      } catch (error) {
        Toast.errorHandle(error);
      }
    }),
  );
  // Stays the same function between renders as long as `screen` does, since `receiveOnce` never
  // changes.
  const renderItem = useCallback(
    ({ item }: { item: MallCoupon }) => (
      <ReceivableCouponCard
        key={item.id}
        data={item}
        onReceive={receiveOnce}
        onUse={coupon => showWhereUsable(coupon, coupon.id, () => screen.close())}
      />
    ),
    [receiveOnce, screen],
  );
  return <PagedList store={coupons} renderItem={renderItem} keyExtractor={keyOf} empty="暂无优惠券" end="暂无更多" style={styles.list} />;
}

/**
 * The index keeps keys apart when an id comes twice or is missing.
 */
const keyOf = ({ id }: MallCoupon, index: number) => `${id}-${index}`;

const styles = StyleSheet.create({ list: { backgroundColor: colors.minebg } });
