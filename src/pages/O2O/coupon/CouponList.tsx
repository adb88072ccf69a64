/*
 * Lists the coupons for one shop's purchase and hands the chosen one back to the order. The store
 * loads the list at opening and marks the coupon that the order already holds; taps then change
 * the store alone. The order hears of the choice only when 确认 is pressed, through the callback in
 * the route's params, so going back by other means leaves it as it was.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import { PlainImage } from '~/component/image/PlainImage';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type CouponChoice, GoodsCouponStore, noCoupon, type SelectableCoupon } from './GoodsCouponStore';
import { OtoCouponCard } from './OtoCouponCard';

export interface CouponListParams {
  shop_id: number | string;
  /** What the shop's goods come to. */
  sales_price?: number | string;
  selectCoupons?: CouponChoice;
  /**
   * Called at most once for a press on 确认, also when no coupon is marked: it then gets noCoupon's
   * fields. It isn't called when the list has never loaded.
   */
  selectCoupon?: (choice: CouponChoice) => void;
}

/** Lets the user choose a coupon for one shop's part of an order. */
export default observer(function CouponList({ route }: ScreenProps<{ CouponList: CouponListParams }, 'CouponList'>) {
  const { shop_id, sales_price = 0, selectCoupons = noCoupon, selectCoupon } = route.params;
  const screen = useScreen();
  const [store] = useState(() => new GoodsCouponStore(shop_id, sales_price));
  // Kept apart from store.refreshing, which is true only until the first answer and swaps the page
  // for a loader. This one turns the list's own spinner while the coupons stay visible.
  const [isPulled, setPulled] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, with the choice that the order has at opening
  useEffect(() => void store.getAllCanUseCouponList(selectCoupons), [store]);

  // The store catches a failed request itself, so the await still returns and the spinner stops.
  // The new list is marked by the coupon that the order came with, not by a tap made since.
  // NetError uses it for its retry too.
  const refresh = async () => {
    setPulled(true);
    await store.getAllCanUseCouponList(selectCoupons);
    setPulled(false);
  };
  const confirm = () => {
    // Without a list nothing is known about the choice. Reporting noCoupon here would take away
    // the coupon that the order holds.
    if (!store.isLoaded) return screen.close();
    // At most one coupon is selected, so the first match is the choice. The shop_id here is the
    // coupon's own and hides the one from the params; picking four fields keeps selected and
    // is_valid out of the order.
    const { coupon_id, shop_id, coupon_amount, coupon_condition_money } = store.couponList.find(({ selected }) => selected) ?? noCoupon;
    selectCoupon?.({ coupon_id, shop_id, coupon_amount, coupon_condition_money });
    screen.close();
  };
  // Coupons that don't fit the purchase stay in the list but get no onPress, so they can't become
  // the choice.
  const renderCoupon = ({ item }: { item: SelectableCoupon }) => {
    const { coupon_id, selected, is_valid } = item;
    if (!is_valid) return <OtoCouponCard coupon={item} faded />;
    return (
      <OtoCouponCard coupon={item} selected={selected} onPress={() => store.modifyCouponSelected(coupon_id)}>
        <PlainImage source={selected ? Images.couponItemSelect : Images.couponItemUnSelect} style={styles.mark} />
      </OtoCouponCard>
    );
  };
  // refreshing has to be asked first: during the first load isLoaded is false as well, and
  // NetError would show before there was an answer.
  return (
    <SafeAreaView>
      <Header
        title="选择优惠券"
        containerStyle={styles.header}
        rightComponent={
          <Touchable accessibilityRole="button" onPress={confirm} containerStyle={styles.confirm}>
            <Text style={styles.confirmText}>确认</Text>
          </Touchable>
        }
      />
      {store.refreshing ? (
        <LoadingView.Default />
      ) : !store.isLoaded ? (
        <NetError doRefresh={refresh} />
      ) : (
        <GoodList<SelectableCoupon>
          data={store.couponList}
          renderItem={renderCoupon}
          keyExtractor={couponKey}
          refreshing={isPulled}
          onRefresh={refresh}
          ListEmptyComponent={<EmptyView hitText="暂无优惠券" />}
          style={styles.list}
        />
      )}
    </SafeAreaView>
  );
});

const couponKey = ({ coupon_id }: SelectableCoupon) => String(coupon_id);

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  confirm: { padding: 8 },
  confirmText: { fontSize: 14, color: colors.theme },
  list: { backgroundColor: colors.bodybg },
  ...px2dp({ mark: { width: 36, height: 36 } }),
});
