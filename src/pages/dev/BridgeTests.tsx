/*
 * Shows a column of buttons that try the native bridges by hand, with sample data for sharing,
 * sign-in, shopping, maps and chat. The `tests` table pairs a label with a function, and the
 * screen renders one button per entry. Most results are dropped through `void` or `noop`, so what
 * can be observed is what the host itself does. Signing out and opening the map also leave this
 * screen.
 */
import { StackActions } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import {
  albcGrant,
  albcShopCar,
  connectRongCloud,
  jdOpenAppByUrl,
  openPrivateChatPage,
  rongCloudDisconnect,
  setUserInfo,
} from '~/native/nativeBridge';
import { setupPermission } from '~/native/permissions';
import { ToviShare } from '~/native/ToviShare';
import { tbCouponApi } from '~/services/tbCouponApi';
import { px2dp } from '~/theme/px2dp';
import type { DevParams } from './routes';

/**
 * Held as a tuple so it can be spread into the positional arguments of both share calls; the order
 * of the values therefore matters.
 */
const share = ['发现一件好物，快来看看', '', 'https://example.com/goods/1', '好物分享'] as const;
const me = ['10001', '测试用户', ''] as const;
const partner = ['10002', '客服小禾', ''] as const;
const { taobao, testChatToken } = settings.partners;
/**
 * The redirect address must be encoded, or its own `:`, `/` and `?` would mix with the query
 * around it.
 */
const taobaoSignIn = `https://oauth.taobao.com/authorize?response_type=code&client_id=${taobao.clientId}&redirect_uri=${encodeURIComponent(taobao.redirectUrl)}&view=wap`;

/**
 * The token is emptied before the navigation is reset, so whatever the reset reads already finds a
 * signed-out store.
 */
function signOut() {
  appStore.token = '';
  navigationService.resetMain();
}

/**
 * Hands over both users before opening the chat. Their order counts, as the two spread tuples look
 * alike: first the own account, then the partner.
 */
function openChat() {
  setUserInfo(...me, ...partner);
  openPrivateChatPage(partner[0], partner[1]);
}

/** Calls each native bridge once, with sample values. */
export default function BridgeTests({ navigation }: ScreenProps<DevParams, 'gjx'>) {
  // The permission request isn't awaited, so the map menu opens whatever the answer is, and a
  // rejection is swallowed. `replace` takes this screen off the stack, so going back doesn't
  // return here.
  const openMap = () => {
    void setupPermission().catch(noop);
    navigation.dispatch(StackActions.replace('gaodeMap'));
  };
  // The label also serves as the React key of its button, so two entries must not share one.
  const tests: [string, () => void][] = [
    ['分享QQ', () => void ToviShare.share(...share, 0, noop)],
    ['分享', () => void ToviShare.shareboard(...share, [0, 2, 3, 4], noop)],
    ['退出登录', signOut],
    ['淘宝登录', () => void albcGrant(taobaoSignIn)],
    ['阿里百川-优惠券', () => void tbCouponApi.jumpToTbCoupon('https://uland.taobao.com/coupon/edetail?e=sample', '600000000001')],
    ['阿里百川-购物车', () => void albcShopCar()],
    ['阿里百川-天猫国际', noop],
    ['高德地图相关', openMap],
    ['通过Url打开京东APP', () => void jdOpenAppByUrl('https://coupon.m.jd.com/coupons/show.action?key=sample')],
    ['连接融云', () => void connectRongCloud(testChatToken, noop)],
    ['打开私聊页面', openChat],
    ['断开融云连接', () => void rongCloudDisconnect()],
    ['是否安装微信', () => void ToviShare.isInstallPlatform('1', noop)],
  ];
  return (
    <SafeAreaView>
      <Header title="原生模块" />
      <ScrollView contentContainerStyle={styles.column}>
        {tests.map(([text, run]) => (
          <Button key={text} text={text} onPress={run} style={styles.button} />
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create(
  px2dp({ column: { alignItems: 'center', paddingVertical: 30 }, button: { width: 420, marginBottom: 20 } }),
);
