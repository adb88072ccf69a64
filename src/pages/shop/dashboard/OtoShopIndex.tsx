/*
 * Shows the merchant's dashboard: shop name, balance, figures and menus, all drawn from one
 * `DashboardStore` that lives as long as the screen. `useDashboard` starts the first load, listens
 * for refresh events and tries again when the screen is shown, while the component itself only
 * draws. Until there is a record it shows a loading view; a first load that fails in plain sight
 * leads home, and a later failure leaves the figures standing.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { PlainImage } from '~/component/image/PlainImage';
import { goHome } from '~/component/PopoverMenu';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { settings } from '~/config/settings';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { useWhileShown } from '~/core/useWhileShown';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useBackKey } from '~/feedback/useBackKey';
import { shopConfigStore } from '~/stores/shopConfigStore';
import { isShopRouteHidden, shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { useLogOut } from '../settings/useAccountActions';
import { BalanceCard } from './BalanceCard';
import { DashboardStore } from './DashboardStore';
import { FigureBlock, MenuBlock } from './dashboardBlocks';
import { figureGrids, shopDashboardMenus } from './shopDashboardMenus';

const settingsIcon = `${settings.storageUrl}/common/app/miniapp/oto/shop_setting.png`;

/** The home of the merchant's back-office. */
export default observer(function OtoShopIndex() {
  const dashboard = useDashboard();
  const logOut = useLogOut();
  // Back leads home, like the arrow in the header; true marks the key as handled, so the usual
  // step back doesn't follow.
  useBackKey(() => {
    goHome();
    return true;
  });

  // The store observes only the reference, so a new record redraws the page, but a field changed
  // in place would not.
  const { record } = dashboard;
  // Must stay below the hooks, which React needs in the same order on every render. It isn't only
  // for the start: a refresh under another session empties the record and brings this view back.
  if (!record) {
    return (
      <SafeAreaView>
        <ShopHeader onBack={goHome} containerStyle={styles.white} />
        <LoadingView text="加载中" />
      </SafeAreaView>
    );
  }
  // Passed on as a function, so the card, the figures and the menus apply the same test to their
  // own routes.
  const isHidden = isShopRouteHidden;
  const { permission } = shopStore;
  const { task_mode } = shopConfigStore.shop_basic_info;
  return (
    <SafeAreaView>
      <ShopHeader
        onBack={goHome}
        containerStyle={styles.white}
        centerComponent={<ShopName logo={record.shop_logo} name={record.shop_name} />}
        rightComponent={
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="设置中心"
            onPress={() => navigationService.goToRoute('ShopSetting')}
            containerStyle={styles.settings}
          >
            <PlainImage source={settingsIcon} style={styles.settingsIcon} />
          </Touchable>
        }
      />
      <RefreshScrollView refreshing={dashboard.isPulled} onRefresh={dashboard.pull} contentContainerStyle={styles.content}>
        {!isHidden('accountProfile') && <BalanceCard money={dashboard.money} shop_id={record.shop_id} />}
        <FigureBlock grids={figureGrids({ isHidden, record })} />
        {shopDashboardMenus({ isHidden, permission, record, task_mode }).map(section => (
          <MenuBlock key={section.title} section={section} />
        ))}
      </RefreshScrollView>
      <BottomBar text="退出登陆" onPress={logOut} />
    </SafeAreaView>
  );
});

function useDashboard() {
  const screen = useScreen();
  // Created once, so the callbacks of the first render stay in use for good. They ask `screen` at
  // the moment of the failure, not when the store is made.
  const [dashboard] = useState(
    () =>
      new DashboardStore(
        (error, isFirst) => {
          // A failure behind another screen, such as the login, must not take the user away from it.
          if (!screen.isOnTop()) return;
          Toast.errorHandle(error);
          // Without a record the page would be left with its loading view.
          if (isFirst) goHome();
        },
        () => Toast.show('刷新成功'),
      ),
  );
  useEffect(() => {
    void dashboard.refresh();
    // What `on` returns becomes the effect's cleanup, which ends the listening when the screen
    // goes.
    return appEvents.on('RefreshShopIndex', () => void dashboard.refresh());
  }, [dashboard]);
  // Makes up for a first failure that was passed over in silence while the screen was covered.
  // `resume` does nothing when a record is there or a load is running.
  useWhileShown(
    useCallback(() => {
      dashboard.resume();
      return undefined;
    }, [dashboard]),
  );
  return dashboard;
}

const ShopName = ({ logo, name }: { logo: string; name: string }) => (
  <View style={styles.shop}>
    <PlainImage source={logo || Images.default_icon} style={styles.logo} />
    <Text numberOfLines={1} style={styles.name}>
      {name || '商户未设置店铺名称'}
    </Text>
  </View>
);

/**
 * `flexShrink` on `name` lets a long shop name be cut off beside the logo, which keeps its 28 ×
 * 28.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  shop: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  logo: { width: 28, height: 28, marginRight: 8, borderRadius: 14 },
  name: { flexShrink: 1, fontSize: 16, fontWeight: 'bold' },
  settings: { padding: 8 },
  settingsIcon: { width: 22, height: 22 },
  content: { paddingHorizontal: 12, paddingBottom: 20 },
});
