import type { Routes, UserCall } from '../call';
import type { Fan } from '../data/account';

function summary(call: UserCall, fans: Fan[]) {
  const direct = call.user.fans.filter(fan => fan.direct).length;
  return {
    data: call.page(fans),
    page: { totalCount: fans.length, count: fans.length },
    totalFansNumber: call.user.fans.length,
    directFansNumber: direct,
    todayFansNumber: 1,
    yesterdayFansNumber: 2,
    secondlyFansNumber: call.user.fans.length - direct,
    afterSecondlyFansNumber: 0,
  };
}

const period = (factor: number) => ({
  income_amount: (18.4 * factor).toFixed(2),
  available_amount: (6.2 * factor).toFixed(2),
  share_amount: (2.5 * factor).toFixed(2),
  self: { order_number: factor, pre_income_amount: (5.1 * factor).toFixed(2) },
  team: { order_number: 3 * factor, pre_income_amount: (13.3 * factor).toFixed(2) },
});

export const teamRoutes: Routes = {
  signedIn: {
    'GET /tbk/fans/my': call => summary(call, call.text('type') === 'direct' ? call.user.fans.filter(fan => fan.direct) : call.user.fans),
    'GET /tbk/fans/search': call => {
      const key = call.text('searchKey');
      return summary(
        call,
        call.user.fans.filter(fan => fan.nickname.includes(key) || fan.mobile.includes(key)),
      );
    },
    'GET /tbk/fans/referrer': ({ user }) => user.fans[4] ?? null,
    'GET /tbk/fans/detail': call => call.user.fans.find(fan => fan.id === call.number('fan_user_id')) ?? null,
    'GET /tbk/fans/follower': call => summary(call, call.user.fans.slice(5, 12)),
    'GET /report/basic': ({ user }) => ({
      balance_amount: user.balance.user.toFixed(2),
      frozen_amount: '0.00',
      prepare_income_amount: '186.40',
      total_income_amount: '3268.90',
      total_withdraw_amount: '1980.30',
    }),
    'GET /report/detail': call => period([1, 1, 2, 16, 21][call.number('date', 1)] ?? 1),
    'GET /tbk/order/list': call => {
      const status = call.text('status', call.text('tk_common_status'));
      const orders = call.user.guideOrders.filter(order => order.user_type === call.number('user_type', 1));
      const found = status ? orders.filter(order => order.tk_common_status === status) : orders;
      return {
        list: call.page(found, 10).map(order => ({ ...order, pict_url: order.pict_url.replace('{origin}', '//{host}') })),
        page_count: Math.ceil(found.length / call.number('page_size', 10)),
      };
    },
  },
};
