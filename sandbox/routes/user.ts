/*
 * Serves the user's own page and the settings reached from it: name, picture, sex, payment
 * password and privacy, along with order counts, help and invitation texts. `userCentre` gathers
 * its answer from the user record, the shops, the income and the menu; the setting routes check
 * their input first and then write straight to `call.user`, so the next answer shows the change.
 */
import { Refusal, type Routes, type UserCall } from '../call';
import { centreMenu } from '../data/centreMenu';
import { appConfig } from '../data/config';
import { currentLocalOrders } from '../data/localOrders';
import { currentOrders } from '../data/mallOrders';
import { picture } from '../pictures/address';
import { checkSmsCode } from './auth';
import { auditState } from './entry';
import { memberLevels } from './levels';
import { shopsOf } from './merchantSession';
import { incomeOf } from './wallet';

/**
 * The id and the name are each sent under two keys inside `user`. The menu is spread in last, so
 * its fields win over equal names. Its incomes use the period numbers of the reports: 1 for today,
 * 3 for this month.
 */
function userCentre(call: UserCall) {
  const { user } = call;
  const { id, nickname, avatar, mobile, inviteCode, sex, demand } = user;
  return {
    nickname,
    avatar,
    mobile,
    invite_code: inviteCode,
    taobao_bind: user.hasTaobao,
    has_password: true,
    has_pay_password: user.payPassword !== '',
    user: {
      userId: id,
      id,
      nickname,
      name: nickname,
      avatar,
      mobile,
      sex,
      inviteCode,
      level: { name: '普通会员', icon: picture.level(1) },
      showUpgrade: 1,
      expired_time: user.levelEnds,
    },
    headStyle: 2,
    settled: {
      level_img: id === 1 || auditState(call, 'zy') === 'passed' ? picture.shopTag('mall') : '',
      o2o_level_img: shopsOf(call.state, mobile).length ? picture.shopTag('local') : '',
    },
    wechat: { nickname: user.wechat.nickname, is_bind: user.wechat.is_bind },
    credit: { is_show: 1, name: appConfig.credit_name, value: user.credit, title: '签到赚禾珠，购物抵现金', show_credit_recharge: 1 },
    task: { is_show: 1 },
    alipay_zero_customer: '{origin}/partner/service',
    banner: [picture.upgradeBanner],
    myConfig: { show_team_fans_income: '1', show_task_balance_module: 1, show_balance_module: '1' },
    business_name: appConfig.business_name,
    demand_task: {
      is_shop: demand.isMaster,
      is_master: demand.isMaster,
      demand_task_mode: demand.mode,
      task_pay_rate: String(demand.rate),
    },
    ...centreMenu(user, { today: incomeOf(call, 1), month: incomeOf(call, 3) }),
  };
}

export const userRoutes: Routes = {
  signedIn: {
    'GET /ucenter': userCentre,
    'POST /user/profile': userCentre,
    'POST /user/nickname': call => {
      // Trimmed before the check, so a name made of spaces is refused and the old one stays.
      const nickname = call.text('nickname').trim();
      if (!nickname) throw new Refusal(422, { nickname: '昵称不能为空' });
      call.user.nickname = nickname;
      return null;
    },
    'POST /user/avatar': async call => {
      // Awaited before the assignment, so a failed upload leaves the former picture in place.
      call.user.avatar = await call.upload('file');
      return { avatar_url: call.user.avatar };
    },
    'POST /user/sex': call => {
      // Compared and stored as text, not as a number.
      if (!['1', '2'].includes(call.text('sex'))) throw new Refusal(422, { sex: '请选择性别' });
      call.user.sex = call.text('sex');
      return null;
    },
    'GET /user/set-pay-password': call => {
      // The result isn't used, so the check can stop the change only by throwing, and it has to
      // stand before the write. The password stays text, which keeps leading zeros: "012345" is
      // six digits, but as a number it would lose one.
      checkSmsCode(call);
      if (!/^\d{6}$/.test(call.text('pay_password'))) throw new Refusal(422, { pay_password: '支付密码必须是6位数字' });
      call.user.payPassword = call.text('pay_password');
      return null;
    },
    'POST /setup/privacy': ({ user }) => user.privacy,
    'POST /setup/privacy-edit': call => {
      // Each switch changes only if the request names it, so sending one leaves the other as it
      // was.
      for (const key of ['mobile_superior_visible', 'wechat_superior_visible'] as const) {
        if (call.params[key] !== undefined) call.user.privacy[key] = call.number(key);
      }
      return null;
    },
    'GET /user/order-num': ({ user }) => {
      // Status 20 is split by category: 1 counts as waiting for use, 2 as waiting for delivery.
      // Without a category, as for unpaid orders, both are counted. The counts go out as text.
      const local = (status: string, category?: string) =>
        String(currentLocalOrders(user).filter(order => order.status === status && (!category || order.category === category)).length);
      // Orders of types 1 and 2 are left out of these counts. Several states may share one badge:
      // an order in 2, 21 or 22 counts under `deliver`.
      const mall = (...states: number[]) =>
        String(currentOrders(user).filter(order => order.type !== 1 && order.type !== 2 && states.includes(order.status)).length);
      return {
        maker: { pay: mall(1), deliver: mall(2, 21, 22), receive: mall(6), evaluate: mall(7) },
        o2o: { pay: local('10'), use: local('20', '1'), deliver: local('20', '2'), receive: local('30', '2') },
      };
    },
    'GET /helper/index': call => {
      // Any type but "1" gets the questions instead of the guides.
      const titles = call.text('type') === '1' ? ['新手指南', '赚钱攻略', '分享技巧'] : ['订单问题', '提现问题', '账号问题'];
      // The banners are numbered from 1, hence the added one. The title must be encoded, as it is
      // Chinese text inside a query.
      return titles.map((title, index) => ({
        title,
        cover_image: picture.banner(index + 1),
        h5_link: `{origin}/partner/help?title=${encodeURIComponent(title)}`,
      }));
    },
    'GET /invitation/poster': ({ user }) => ({
      posters: [1, 2, 3, 4].map(picture.invitation),
      wechat_share: {
        titile: '邀请你一起省钱赚钱',
        content: `我的邀请码是 ${user.inviteCode}，快来加入吧`,
        image: user.avatar,
        url: `{origin}/partner/invite?code=${user.inviteCode}`,
      },
    }),
    'POST /personal/upgrade': memberLevels,
    'POST /user/rong': () => ({ token: '' }),
    'POST /rong/get-company': () => null,
    'POST /business-college/has-power': () => true,
  },
};
