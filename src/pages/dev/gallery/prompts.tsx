/*
 * Draws a grouped list of rows, and a press on one opens a web page, a dialog or a task popup with
 * fixed sample data. Everything hangs on the `actions` table: the component walks its groups and
 * their entries, makes a row of each, and hands the navigation object to the entry that was
 * pressed. The samples above the table are shared and spread, so entries differ only in the fields
 * they override.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { Dialog } from '~/component/dialog';
import { PromotionTaskPopup } from '~/component/promotionTask/PromotionTaskPopup';
import { TaskStorage } from '~/component/promotionTask/TaskStorage';
import { ListItem } from '~/component/rows/ListItem';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { jumpFn } from '~/links/jump';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';

/**
 * Accepts every string as a route name, so the compiler won't catch a misspelt one.
 */
type Navigation = NativeStackNavigationProp<Record<string, object | undefined>>;

const sandboxPage = (path: string) => `${settings.baseUrl}/partner/${path}`;
const newVersion = {
  is_enable: 1,
  version: '4.18.0',
  update_content: '1. 首页打开更快\n2. 海报可以保存到相册\n3. 修复已知问题',
  update_url: `${settings.storageUrl}/app.apk`,
};
const time = { startTime: 1767225600, endtime: 1769903999 };
const task = { show: true, option: { money: '88.00', level_name: '黄金会员', ...time } };

/**
 * Group title, then row title, then what a press does. The order written here is the order on
 * screen. A title must be unique within its group, as it is both the object key and the React key.
 * Entries without need of `navigation` leave the parameter out.
 */
const actions: Record<string, Record<string, (navigation: Navigation) => void>> = {
  网页: {
    链接打开网页: () => jumpFn({ typeLink: 'http', title: '帮助中心', url: sandboxPage('help') }),
    支付页面: () => jumpFn({ typeLink: 'http', title: '话费充值', url: sandboxPage('pay') }),
    // Unlike the two records above, this one carries `type` instead of `typeLink`, and its address
    // sits under `data`.
    频道页面: () => jumpFn({ type: 'channel', title: '品牌特卖', data: { url: sandboxPage('channel') } }),
    天猫国际: () => navigationService.goToRoute('tMall_guoji'),
    用户协议: () => navigationService.goToRoute('userAgreement'),
    注册协议: () => navigationService.goToRoute('linker', { type: 'register', title: '用户协议', link: settings.agreementUrl }),
  },
  版本更新: {
    可选更新: () => void Dialog.checkUpdate(newVersion),
    // The flag comes after the spread, so `newVersion` itself stays optional for the row above.
    强制更新: () => void Dialog.checkUpdate({ ...newVersion, is_force: 1 }),
  },
  说明与奖励: {
    签到规则: () => Dialog.ruleTip({ title: '签到规则' }),
    任务规则: () => Dialog.rewardRuleTip({ rules: ['每日签到可得5禾珠', '每日分享商品3次，可获得30禾珠', '禾珠可在下单时抵扣现金'] }),
    签到成功: () => Dialog.signOnTip(),
    领取奖励: () => Dialog.getRewardTip({ score: 15 }),
    图文提示: () => Dialog.imgText({ img: Images.dt_qiu }),
  },
  复制的文字: {
    搜索复制的文字: () => {
      const { id, latitude, longitude } = appStore.userLocalInfo;
      // Without a known position both coordinates become 0; `??` keeps a real 0 as it is.
      Dialog.CopyJump({ text: '进口纯牛奶整箱装 250ml×24盒 早餐奶', id, lat: latitude ?? 0, lon: longitude ?? 0 });
    },
  },
  推广任务: {
    发现任务: () => void PromotionTaskPopup.show({ ...task, type: 3 }),
    已领取: () => void PromotionTaskPopup.show({ ...task, type: 1 }),
    // Of the three popups only this one passes a `callback`, which leads to the coupon centre.
    等级不足: () => void PromotionTaskPopup.show({ ...task, type: 2, callback: () => navigationService.goToRoute('CouponCenter') }),
    '商品任务（只提示一次）': navigation => TaskStorage.getTaskStorage(61, 1008, 3, '12.50', navigation),
  },
};

/** Web pages, and what the app offers by itself. */
export default function PromptGallery() {
  const navigation = useNavigation<Navigation>();
  return Object.entries(actions).map(([group, entries]) => (
    <Fragment key={group}>
      <Text style={styles.group}>{group}</Text>
      {Object.entries(entries).map(([title, run]) => (
        <ListItem key={title} title={title} onPress={() => run(navigation)} />
      ))}
    </Fragment>
  ));
}

const styles = StyleSheet.create({ group: { padding: 12, fontWeight: 'bold' } });
