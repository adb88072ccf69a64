/*
 * Shows the user's platform orders in tabs by state, with a switch above them between two kinds of
 * user_type. The page holds the switch's value and the tabs hold the current state; both end up as
 * props of TkOrderList. The switch appears only if hasInviteCodes holds for the app config, and
 * without it user_type is fixed at 1.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SegmentBar } from '~/component/tabs/SegmentBar';
import { TabPager } from '~/component/tabs/TabPager';
import { TkOrderSegment } from '~/component/tabs/TkOrderSegment';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { hasInviteCodes } from '~/core/appConfig';
import { appStore } from '~/core/appStore';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { TkOrderList } from './TkOrderList';

interface MyOrderPageParams {
  /** The state shown first, by its place among the tabs. */
  tag?: number | string;
}

/**
 * The route props are partial because the page can also stand in a bottom tab, where it may get no
 * route.
 */
interface MyOrderPageProps extends Partial<ScreenProps<{ MyOrderPage: MyOrderPageParams | undefined }, 'MyOrderPage'>> {
  isTab?: boolean;
  businessName?: string;
}

/** The orders on the shopping platforms that came of the user's links, or of those of the fans. */
export default observer(function MyOrderPage({ route, isTab = false, businessName }: MyOrderPageProps) {
  // Counts from 1, while the segment reports its index from 0, hence the index + 1 in its handler:
  // the second segment gives 2.
  const [myTabIndex, setMyTabIndex] = useState(1);
  // Read inside an observer, so the switch comes or goes when the app config changes.
  const hasFans = hasInviteCodes(appStore.appConfig);
  return (
    <SafeAreaView>
      <Header title={businessName || '订单管理'} leftComponent={isTab ? null : undefined} containerStyle={styles.white} />
      {hasFans && <TkOrderSegment myTabIndex={myTabIndex} myTabChange={index => setMyTabIndex(index + 1)} />}
      <TkOrderStatusTabs myTabIndex={hasFans ? myTabIndex : 1} first={Number(route?.params?.tag) || 0} />
    </SafeAreaView>
  );
});

/**
 * The place in this list is what the route's tag refers to, so reordering it changes where links
 * with a tag land: tag 2 opens the third tab, whose code is '3'. The first state has no code,
 * which leaves tk_common_status undefined, so it doesn't narrow the list.
 */
const states = [
  { name: '全部' },
  { name: '已付款', code: '2' },
  { name: '已收货', code: '3' },
  { name: '已结算', code: '4' },
  { name: '已失效', code: '100' },
];
const names = states.map(({ name }) => name);

/**
 * first is 0 if the tag is missing or not a number, which opens the first tab. Switching user_type
 * merely changes a prop here, so the chosen state tab is kept.
 */
function TkOrderStatusTabs({ myTabIndex, first }: { myTabIndex: number; first: number }) {
  // first counts on mounting alone; a later tag doesn't move the tab.
  const [page, setPage] = useState(first);
  return (
    <TabPager
      tabs={names}
      page={page}
      onPage={setPage}
      animationEnabled={false}
      renderTabBar={({ activeTab, goToPage }) => (
        <>
          <SegmentBar tabs={names} active={activeTab} onChange={goToPage} underline={{ width: 52, height: 4 }} />
          <View style={styles.tip}>
            <Text numberOfLines={1} style={styles.tipText}>
              温馨提醒：所有订单状态每月底才会同步更新一次哦
            </Text>
          </View>
        </>
      )}
      renderPage={index => <TkOrderList user_type={myTabIndex} tk_common_status={states[index]?.code} />}
    />
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  ...px2dp({ tip: { height: 60, paddingHorizontal: 20, justifyContent: 'center', backgroundColor: colors.divider } }),
  tipText: { textAlign: 'center', fontSize: 12, color: colors.content },
});
