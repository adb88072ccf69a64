/*
 * Shows the user's coupons in three tabs, for unused, used and expired ones. All three lists are
 * loaded together when the screen opens, and a tab's place serves as the status in the request, as
 * the index of its list and as the choice of card. While the lists are missing, a loading or an
 * error view covers the pages, and the latter can start the load again.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { couponUserList, type MallCoupon } from '~/services/makerCouponApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { ZyPopoverMenu } from '../ZyPopoverMenu';
import { CouponButton, CouponCard, scopeOf, showWhereUsable } from './CouponCard';
import { CouponExpiryTimer } from './CouponExpiryTimer';

/** The states that the server knows them by are their places here. */
const tabs = ['待使用', '已使用', '已过期'];

/**
 * Status 0 gets an expiry timer and a button. Above 0 the card is greyed, and the tab's name
 * stands where the button would be.
 */
function WalletCouponCard({ data, status, todo }: { data: MallCoupon; status: number; todo: (coupon: MallCoupon) => void }) {
  if (status > 0) {
    return (
      <CouponCard coupon={data} isOver>
        <Text style={styles.over}>{tabs[status]}</Text>
      </CouponCard>
    );
  }
  return (
    <CouponCard coupon={data} time={<CouponExpiryTimer data={data} />}>
      <CouponButton label={scopeOf(data).action} onPress={() => todo(data)} />
    </CouponCard>
  );
}

/** The user's coupons for the mall. */
export default function Cardpackage() {
  const screen = useScreen();
  const [tab, setTab] = useState(0);
  // Undefined until the first load ends, then 'failed' or one list per status, in the order of the
  // tabs.
  const [lists, setLists] = useState<MallCoupon[][] | 'failed'>();
  // The old state stays during a retry, so the error view remains until the new lists arrive.
  const load = useCallback(async () => {
    const tell = failureTeller();
    try {
      // `Promise.all` keeps the order of the statuses, which is why `lists[1]` belongs to the
      // second tab. If one request fails, the whole load counts as failed, and no tab shows a
      // partial result.
      setLists(await Promise.all(([0, 1, 2] as const).map(status => couponUserList({ status }))));
    } catch (error) {
      tell(error);
      setLists('failed');
    }
  }, []);
  // `void` drops the promise, as React takes what an effect returns for its cleanup.
  useEffect(() => void load(), [load]);

  // A coupon whose scope has no screen of its own, such as one for the whole mall, closes this
  // screen instead.
  const todo = (coupon: MallCoupon) => showWhereUsable(coupon, coupon.coupon_id, () => screen.close());
  // Empty while loading or after a failure, so the tabs then count 0.
  const coupons = Array.isArray(lists) ? lists : [];
  const pageOf = (status: number) => (
    <GoodList<MallCoupon>
      data={coupons[status]}
      renderItem={({ item }) => <WalletCouponCard data={item} status={status} todo={todo} />}
      keyExtractor={couponKey}
      ListEmptyComponent={<EmptyView imgSource={Images.msg_empty} hitText="暂无优惠券" style={styles.empty} />}
      style={styles.list}
    />
  );
  return (
    <SafeAreaView>
      <Header
        title="卡券包"
        containerStyle={styles.header}
        rightComponent={<ZyPopoverMenu info={{ image: Images.ziying_sangang }} style={styles.menu} pageName="cardPackage" />}
      />
      <TabPager
        tabs={tabs.map((name, status) => `${name}(${coupons[status]?.length ?? 0})`)}
        page={tab}
        onPage={setTab}
        renderTabBar={props => (
          <KitUnderlineTabBar {...props} backgroundColor={colors.elbg} activeColor={colors.title} inactiveColor={colors.content} />
        )}
        renderPage={status => (Array.isArray(lists) ? pageOf(status) : <View style={styles.list} />)}
      />
      {!lists && (
        <View style={styles.cover}>
          <LoadingView.Default />
        </View>
      )}
      {lists === 'failed' && (
        <View style={styles.cover}>
          <NetError doRefresh={load} />
        </View>
      )}
    </SafeAreaView>
  );
}

/**
 * The place keeps keys distinct should an id repeat: id 5 at places 0 and 1 gives "5-0" and "5-1".
 */
const couponKey = ({ coupon_id }: MallCoupon, index: number) => `${coupon_id}-${index}`;

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  menu: { width: 22, height: 18 },
  list: { flex: 1, backgroundColor: colors.minebg },
  over: { fontSize: 13, color: colors.content },
  empty: { paddingVertical: 60 },
  cover: { ...StyleSheet.absoluteFill, top: 94, alignItems: 'center', justifyContent: 'center' },
});
