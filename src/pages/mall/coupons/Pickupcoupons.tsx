import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CouponResultDialog } from '~/component/modals/CouponResultDialog';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { colors } from '~/theme/colors';
import { type CouponResult, ReceivableCouponList } from './ReceivableCouponList';

interface PickupParams {
  good_id?: number | string;
  shop_id?: number | string;
}

const tabs = ['当前商品可用', '其他可领优惠'];

/** The coupons that can be taken for a goods or in a shop. */
export default function Pickupcoupons({ route }: ScreenProps<{ Pickupcoupons: PickupParams | undefined }, 'Pickupcoupons'>) {
  const { good_id, shop_id } = route.params ?? {};
  const screen = useScreen();
  const [tab, setTab] = useState(0);
  const [result, setResult] = useState<CouponResult>();
  const [isShown, setShown] = useState(false);
  const showModal = useCallback((next: CouponResult) => {
    setResult(next);
    setShown(true);
  }, []);
  const goUpdate = () => {
    setShown(false);
    setTimeout(() => {
      if (screen.isOnTop()) navigationService.goToRoute('UpgradeCenter');
    }, 500);
  };
  const listOf = (exclude: '' | 0 | 1) => (
    <ReceivableCouponList goodId={good_id} shopId={shop_id} exclude={exclude} showModal={showModal} />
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
      <CouponResultDialog {...result} show={isShown} modalHide={() => setShown(false)} goUpdate={goUpdate} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
