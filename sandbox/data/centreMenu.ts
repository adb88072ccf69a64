/*
 * Describes the personal centre as data: titles, icon addresses and the page that each entry leads
 * to. `entries` turns short tuples into menu items, and `orders` uses it for the three order
 * lists. The services are built once at load and shared by all menus, so changing one in place
 * would show in later replies too; the other blocks are built anew for each call with the user's
 * balance and income.
 */
import { picture } from '../pictures/address';
import type { User } from '../user';

/**
 * All three are texts, so the compiler won't notice two that are swapped.
 */
type Entry = [title: string, icon: string, location: string];

/**
 * The place in the list goes to `picture.entry` along with the icon's name, so moving an entry
 * changes what its icon is asked with.
 */
const entries = (list: Entry[]) => list.map(([title, icon, location], index) => ({ title, icon: picture.entry(icon, index), location }));

/** The order lists open on the tab of the tapped entry. */
const orders = (title: string, location: string, states: [title: string, icon: string][]) => ({
  title,
  more: { title: '全部订单', location },
  subMenus: entries(states.map(([name, icon]) => [name, icon, location])),
});

/**
 * The locations are plain texts that nothing here checks, so their exact spelling counts, as with
 * the small first letter of `welfarePage`.
 */
const services = entries([
  ['我的收藏', 'heart', 'CollectionPage'],
  ['领券中心', 'ticket-percent', 'CouponCenter'],
  ['商学院', 'graduation-cap', 'BusinessSchoolPage'],
  ['社群', 'messages-square', 'ArticleList'],
  ['邀请好友', 'user-plus', 'InvitePage'],
  ['帮助中心', 'circle-help', 'HelpPage'],
  ['新手攻略', 'book-open', 'StrategyPage'],
  ['联系客服', 'headset', 'CustomerPage'],
  ['每日任务', 'calendar-check', 'MaterialPage'],
  ['我的任务', 'megaphone', 'MyTask'],
  ['收货地址', 'map-pin', 'ShoppingAddress'],
  ['会员福利', 'clapperboard', 'welfarePage'],
  ['附近服务', 'wrench', 'NearByPage'],
  ['商家入驻', 'store', 'EnterOne'],
  ['商家中心', 'chart-column', 'OtoShopIndex'],
]);

/** The blocks of the personal centre. */
export const centreMenu = ({ balance }: User, income: { today: string; month: string }) => ({
  order: orders('全网好物', 'MyOrderPage', [
    ['全部', 'clipboard-list'],
    ['已付款', 'wallet'],
    ['已结算', 'circle-check'],
    ['已失效', 'circle-x'],
  ]),
  o2oOrder: orders('本地生活', 'MyOTOOrderPage', [
    ['待付款', 'wallet'],
    ['待使用', 'ticket'],
    ['待发货', 'package'],
    ['待收货', 'truck'],
  ]),
  mallOrder: orders('自营商城', 'MyZYOrderPage', [
    ['待付款', 'wallet'],
    ['待发货', 'package'],
    ['待收货', 'truck'],
    ['待评价', 'message-square'],
  ]),
  agent: {
    title: '会员中心',
    subMenus: entries([
      ['粉丝', 'users', 'TeamFansPage'],
      ['收益', 'chart-column', 'ProfitPage'],
      ['粉丝订单', 'clipboard-list', 'FansOrderPage'],
      ['升级', 'crown', 'UpgradePage'],
    ]),
  },
  balance: {
    showHeadWithdraw: '提现',
    subMenus: [
      { title: '今日预估', value: income.today, location: 'ProfitPage' },
      { title: '本月预估', value: income.month, location: 'ProfitPage' },
      { title: '余额明细', value: balance.user.toFixed(2), location: 'BalanceDetail' },
    ],
  },
  tool: { title: '我的服务', subMenus: services },
  menuStyle: 2,
});
