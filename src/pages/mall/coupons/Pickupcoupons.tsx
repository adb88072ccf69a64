/*
 * Shows the coupons in two tabs when the route brings a `good_id`, and otherwise in one list
 * without tabs. The lists get the same ids and differ only in `exclude`. They report through one
 * `showResult`, whose dialog is rendered once beside them.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useCouponResult } from '~/component/modals/useCouponResult';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { ReceivableCouponList } from './ReceivableCouponList';

interface PickupParams {
  good_id?: number | string;
  shop_id?: number | string;
}

/**
 * The order is tied to `renderPage` below: index 0 asks with `exclude` '' and index 1 with 1.
 */
const tabs = ['当前商品可用', '其他可领优惠'];

/** The coupons that can be taken for a goods or in a shop. */
export default function Pickupcoupons({ route }: ScreenProps<{ Pickupcoupons: PickupParams | undefined }, 'Pickupcoupons'>) {
  // The screen may be opened without params; a `good_id` of 0 or '' also leads to the list without
  // tabs.
  const { good_id, shop_id } = route.params ?? {};
  const [tab, setTab] = useState(0);
  const { showResult, resultDialog } = useCouponResult();
  // A function that returns an element, not a component: a component declared in here would be a
  // new type at each render, and React would remount the list and lose its loaded pages.
  const listOf = (exclude: '' | 0 | 1) => (
    <ReceivableCouponList goodId={good_id} shopId={shop_id} exclude={exclude} showResult={showResult} />
  );
  return (
    <SafeAreaView>
      <Header title="领取优惠券" containerStyle={styles.header} />
      {good_id ? (
        <TabPager
          tabs={tabs}
          page={tab}
          onPage={setTab}
          renderTabBar={props => (
            <KitUnderlineTabBar {...props} backgroundColor={colors.elbg} activeColor={colors.title} inactiveColor={colors.content} />
          )}
          renderPage={index => listOf(index === 0 ? '' : 1)}
        />
      ) : (
        listOf(0)
      )}
      {resultDialog}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
