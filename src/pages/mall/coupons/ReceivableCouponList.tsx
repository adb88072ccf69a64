import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { couponReceive, type MallCoupon, newCouponList } from '~/services/makerCouponApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { withAsyncLock } from '~/utils/asyncLock';
import { showWhereUsable } from './CouponCard';
import { ReceivableCouponCard } from './ReceivableCouponCard';

/** As the result dialog takes it. */
export interface CouponResult {
  value: number | string;
  type: number;
}

interface ReceivableCouponListProps {
  goodId?: number | string;
  shopId?: number | string;
  /** 1: the coupons that don't apply to the goods. */
  exclude: '' | 0 | 1;
  showModal: (result: CouponResult) => void;
}

const page_size = 10;

/** Takes a coupon, and gives what the dialog says of it. */
async function receive(coupon_id: number, reload: () => void): Promise<CouponResult | undefined> {
  const { type, remain_count, level_name } = await couponReceive({ coupon_id });
  switch (Number(type)) {
    case 0:
      reload();
      return { value: remain_count, type: Number(remain_count) === 0 ? 1 : 0 };
    case 1:
      return { value: remain_count, type: 2 };
    case 2:
      return { value: level_name, type: 3 };
    case 3:
      Toast.show('已领取');
      reload();
  }
  return undefined;
}

export function ReceivableCouponList({ goodId = '', shopId = '', exclude, showModal }: ReceivableCouponListProps) {
  const screen = useScreen();
  const [coupons] = useState(
    () =>
      new PagedStore(1, async (page: number, held) => {
        const { list, count } = await newCouponList({ goods_id: goodId, exclude, shop_id: shopId, page, page_size });
        return { rows: list, next: held + list.length < Number(count) ? page + 1 : undefined };
      }),
  );
  useEffect(() => void coupons.refresh(), [coupons]);

  const [receiveOnce] = useState(() =>
    withAsyncLock(async (coupon: MallCoupon) => {
      try {
        const result = await receive(coupon.id ?? 0, coupons.refresh);
        if (result) showModal(result);
      } catch (error) {
        Toast.errorHandle(error);
      }
    }),
  );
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

const keyOf = ({ id }: MallCoupon, index: number) => `${id}-${index}`;

const styles = StyleSheet.create({ list: { backgroundColor: colors.minebg } });
