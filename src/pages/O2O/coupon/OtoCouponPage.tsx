/*
 * Shows the user's coupons in three tabs: usable, used and expired. A tab's index is also the
 * status that is asked of the server and the place of its answer in `lists`. All three lists load
 * at opening, each on its own, so one can fail and be retried while the others are shown.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import { CouponTabBar } from '~/component/tabs/CouponTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { type OtoUserCoupon, sharePosterApi } from '~/services/sharePosterApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { OtoHeadMorePopover } from '../OtoHeadMorePopover';
import { OtoCouponCard } from './OtoCouponCard';

/** The states that the server knows them by are their places here. */
const tabs = ['待使用', '已使用', '已过期'];

/**
 * An empty array is an answer as well: it leads to the empty view, while 'loading' and 'failed'
 * have views of their own.
 */
type CouponState = readonly OtoUserCoupon[] | 'loading' | 'failed';

/** The user's coupons of local shops. */
export default function OtoCouponPage() {
  const [tab, setTab] = useState(0);
  const [lists, setLists] = useState<CouponState[]>(() => tabs.map(() => 'loading'));
  // A failure is told to the user and turned into the value 'failed', so the promise still
  // resolves and the tab can offer a retry.
  const load = useCallback(async (status: number) => {
    const tell = failureTeller();
    const coupons = await sharePosterApi.fetchCouponList({ status }).then(
      ({ list }) => list,
      error => {
        tell(error);
        return 'failed' as const;
      },
    );
    // Replaces one place of the newest state. The three requests overlap, and writing from a
    // captured `lists` would undo answers that came meanwhile. If status 1 answers first, the
    // state is 'loading', its coupons, 'loading'.
    setLists(all => all.map((held, at) => (at === status ? coupons : held)));
  }, []);
  useEffect(() => {
    // Tabs that are never opened load too, because their titles show how many coupons they hold.
    // `load` never changes, so this happens once.
    for (const status of tabs.keys()) void load(status);
  }, [load]);

  // A list that is loading or has failed counts as 0, so a title begins as 待使用(0).
  const countIn = (status: number) => (Array.isArray(lists[status]) ? lists[status].length : 0);
  return (
    <SafeAreaView>
      <Header
        title="卡券包"
        containerStyle={styles.header}
        rightComponent={<OtoHeadMorePopover info={{ image: Images.ziying_sangang }} style={styles.menu} pageName="cardPackage" />}
      />
      <TabPager
        tabs={tabs.map((name, status) => `${name}(${countIn(status)})`)}
        page={tab}
        onPage={setTab}
        renderTabBar={props => <CouponTabBar {...props} activeTextColor={colors.theme} />}
        renderPage={status => <Coupons status={status} coupons={lists[status] ?? 'loading'} onRetry={() => load(status)} />}
      />
    </SafeAreaView>
  );
}

/**
 * During a retry NetError stays until the new answer, since `load` doesn't set the tab back to
 * 'loading'. Only status 0 gets a button; the other cards repeat the name of their tab.
 */
function Coupons({ status, coupons, onRetry }: { status: number; coupons: CouponState; onRetry: () => unknown }) {
  if (coupons === 'loading') return <LoadingView.Default />;
  if (coupons === 'failed') return <NetError doRefresh={onRetry} />;
  return (
    <GoodList<OtoUserCoupon>
      data={coupons}
      renderItem={({ item }) => (
        <OtoCouponCard coupon={item}>
          {status === 0 ? <UseButton shop_id={item.shop_id} /> : <Text style={styles.over}>{tabs[status]}</Text>}
        </OtoCouponCard>
      )}
      keyExtractor={couponKey}
      ListEmptyComponent={<EmptyView hitText="暂无优惠券" />}
      style={styles.list}
    />
  );
}

/**
 * Leads to the page of the shop that the coupon belongs to, not to particular goods.
 */
const UseButton = ({ shop_id }: Pick<OtoUserCoupon, 'shop_id'>) => (
  <Touchable
    accessibilityRole="button"
    onPress={() => navigationService.openScreen('BusinessDetails', { shop_id }, 'shop_id')}
    containerStyle={styles.use}
  >
    <Text style={styles.useText}>去使用</Text>
  </Touchable>
);

/**
 * The index keeps keys apart when a coupon_id occurs twice in a list: 7-0 and 7-1.
 */
const couponKey = ({ coupon_id }: OtoUserCoupon, index: number) => `${coupon_id}-${index}`;

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  menu: { width: 22, height: 18 },
  list: { backgroundColor: colors.bodybg },
  over: { fontSize: 13, color: colors.content },
  useText: { fontSize: 12, color: '#fff' },
  ...px2dp({ use: { paddingHorizontal: 20, paddingVertical: 10, borderRadius: 28, backgroundColor: colors.theme } }),
});
