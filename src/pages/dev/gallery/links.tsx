/*
 * Offers a row for each sample link and passes the link to jumpFn on a press, so the outcomes of
 * link handling can be tried by hand. Further rows switch the test session, request the location
 * and advance a shop application. Login state and location name come from appStore, which the
 * observer follows, so those rows update without local state.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import type { JumpLink } from '~/core/jumpTypes';
import { navigationService } from '~/core/navigationService';
import { jumpFn } from '~/links/jump';
import { startRequestLocation } from '~/stores/position';
import { takeEntryStep } from './entrySteps';

/** One link for each kind of outcome. */
const links: [string, JumpLink][] = [
  ['页面：今日疯抢榜', { type: 'static', id: 6, title: '今日疯抢榜' }],
  ['页面（需要定位）：本地商家', { type: 'item_shop', businessType: 2, shop_id: 501 }],
  ['页面（需要定位）：美食分类', { type: 'shop_category', id: 1, title: '美食' }],
  ['页面和网页', { type: 'channel', title: '频道', data: { url: settings.agreementUrl }, typeLink: 'http', url: settings.agreementUrl }],
  ['合作方：加油', { type: 'third_party', title: '加油', data: { name: 'tuanyou' } }],
  ['合作方：充电', { type: 'third_party', title: '充电', data: { name: 'kuaidian' } }],
  ['合作方：电影票', { type: 'third_party', title: '电影票', data: { name: 'cinematicket' } }],
  ['合作方：停车小程序', { type: 'third_party', title: '停车', data: { name: 'sutingche' } }],
  ['原生：淘宝购物车', { type: 'static', id: 7 }],
  ['原生：淘宝链接', { typeLink: 'TB', tb_url: 'https://taobao.example/item' }],
  ['原生：京东链接', { typeLink: 'JD', jd_url: 'https://jd.example/item' }],
  ['提示：小程序', { typeLink: 'mini' }],
  ['未知页面', { type: 'functional', data: { name: 'noSuchPage' } }],
  ['商家入驻（自营）', { type: 'functional', data: { name: 'EnterOne', type: 'zy' } }],
  ['商家入驻（本地）', { type: 'functional', data: { name: 'EnterOne', type: 'oto' } }],
  ['核销券码', { type: 'functional', data: { name: 'verificationCamera' } }],
  ['原生模块', { type: 'functional', data: { name: 'gjx' } }],
  ['组件库', { type: 'functional', data: { name: 'demo' } }],
  ['签名测试', { type: 'functional', data: { name: 'TestZiying' } }],
  ['支付密码框', { type: 'functional', data: { name: 'PayPassword' } }],
  ['地图', { type: 'functional', data: { name: 'gaodeMap' } }],
];

/** What the sandbox server always accepts. */
const testSession = 'sandbox-token';

/**
 * One row serves both directions: a signed-in user is cleared, otherwise the test session is
 * stored. Any real login present is cleared in the same way, and the next press signs in the test
 * user, not the earlier one.
 */
function changeSession() {
  // Login state is read at the time of the press, before either branch changes it.
  if (appStore.isLogin) appStore.clearLocal();
  else appStore.saveToken(testSession);
  // Comes after the session change in both branches, so that the main screens are reset with the
  // new login state already in place.
  navigationService.resetMain();
}

/**
 * Without observer, the login title and the location tip would keep their first values when
 * appStore changes. Link titles serve as React keys and must be unique. The result of
 * takeEntryStep can be dropped with void, because that function reports its own errors in a toast.
 */
export default observer(function Links() {
  return (
    <View>
      <ListItem title={appStore.isLogin ? '退出测试用户' : '以测试用户登录'} onPress={changeSession} />
      <ListItem title="定位" tip={appStore.userLocalInfo.name} onPress={() => void startRequestLocation()} bottom={20} />
      {links.map(([title, link]) => (
        <ListItem key={title} title={title} onPress={() => jumpFn(link)} />
      ))}
      <ListItem title="入驻下一步（自营）" top={20} onPress={() => void takeEntryStep('zy')} />
      <ListItem title="入驻下一步（本地）" onPress={() => void takeEntryStep('oto')} />
    </View>
  );
});
