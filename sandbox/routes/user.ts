import type { Routes } from '../call';

export const userRoutes: Routes = {
  signedIn: {
    'GET /ucenter': ({ user }) => ({
      nickname: user.nickname,
      avatar: user.avatar,
      mobile: user.mobile,
      invite_code: user.inviteCode,
      taobao_bind: false,
      has_pay_password: false,
      user: {
        userId: user.id,
        id: user.id,
        nickname: user.nickname,
        name: user.nickname,
        avatar: user.avatar,
        mobile: user.mobile,
        sex: user.sex,
        inviteCode: user.inviteCode,
      },
      wechat: { nickname: '', is_bind: false },
      credit: { is_show: 1 },
      task: { is_show: 1 },
      myConfig: {},
      business_name: { union_order_name: '导购订单', o2o_order_name: '本地订单', mall_order_name: '商城订单' },
      demand_task: { is_shop: false, demand_task_mode: '', is_master: false },
    }),
    'POST /signin/main': () => ({ status: 1, today_status: 0, jifen_name: '禾珠', credit_amount: 0, user_continue_days: 0, list: [] }),
    'GET /user/order-num': () => ({
      maker: { pay: '0', deliver: '0', receive: '0', evaluate: '0' },
      o2o: { pay: '0', use: '0', deliver: '0', receive: '0' },
    }),
    'GET /ucenter/wallet': ({ user }) => ({
      balanceAmount: user.balance,
      taskBalanceAmount: 0,
      frozenBalanceAmount: 0,
      walletStatic1: {},
      walletStatic2: {},
      walletStatic3: {},
    }),
    'GET /tbk/notice/message-count': () => ({ un_read_count: 0 }),
    'POST /task/handle': () => null,
  },
};
