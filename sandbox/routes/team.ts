/*
 * Answers the fan lists, the income reports and the orders of the signed-in user. The fan routes
 * choose and sort the fans, and `summary` cuts the page and adds the totals. The reports combine
 * fixed sample figures, which user 1 alone has, with what the user really did: promotion income,
 * wallet records and balances.
 */
import type { Routes, UserCall } from '../call';
import type { Fan } from '../data/account';
import { dailyIncome, frozenOf, periodFactors, promotionIncome } from './wallet';

/**
 * `fans` sets the list and its page counts, but the totals come from all fans of the user,
 * whatever was searched or filtered. With 12 fans, 5 of them direct, `secondlyFansNumber` is 7.
 */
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

/** By "time_desc" and its like. */
function sorted(fans: Fan[], sort: string) {
  // A text that starts with neither name sorts by joining time, and one that doesn't end in "_asc"
  // runs downwards. The result is a copy, so the user's own list keeps its order.
  const value = (fan: Fan) =>
    sort.startsWith('fans_num') ? fan.direct_fans_number : sort.startsWith('order_num') ? fan.order_number : fan.created_at;
  const sign = sort.endsWith('_asc') ? 1 : -1;
  return [...fans].sort((a, b) => sign * (value(a) - value(b)));
}

/** What share of the income comes from each platform: Taobao, JD, local life and the mall. */
const shares: Record<number, number> = { 1: 0.4, 2: 0.2, 10: 0.1, 11: 0.3 };

function period(call: UserCall) {
  const [date, platform] = [call.number('date', 1), call.number('type')];
  // Users other than 1 get factor 0, so their figures come from promotions alone. A platform
  // without a share, such as 0, stands for the whole. With a period factor of 1, platform 2 gives
  // 0.2: an own income of 1.02, and order numbers rounded up to 1.
  const factor = call.user.id === 1 ? (periodFactors[date] ?? 1) * (shares[platform] ?? 1) : 0;
  // Today is in this month.
  const promoted = (date === 1 || date === 3) && (platform === 0 || platform === 10) ? promotionIncome(call) : 0;
  return {
    income_amount: (dailyIncome * factor + promoted).toFixed(2),
    available_amount: (6.2 * factor + promoted).toFixed(2),
    share_amount: (2.5 * factor + promoted).toFixed(2),
    self: { order_number: Math.ceil(factor), pre_income_amount: (5.1 * factor).toFixed(2) },
    team: { order_number: Math.ceil(3 * factor), pre_income_amount: (13.3 * factor).toFixed(2) },
  };
}

function report(call: UserCall) {
  const { user, state } = call;
  const earlier = user.id === 1 ? { unsettled: 186.4, income: 3268.9, withdrawn: 1980.3 } : { unsettled: 0, income: 0, withdrawn: 0 };
  // Adds to the starting sum just the withdrawals made since the state began. Their amounts are
  // subtracted, so a negative one raises the total: -50 turns 1980.3 into 2030.3.
  const withdrawn = user.walletRecords
    .filter(record => record.balance_type === 'user' && record.category_key === 2 && Number(record.created_at) >= state.since)
    .reduce((sum, { amount }) => sum - Number(amount), earlier.withdrawn);
  return {
    balance_amount: user.balance.user.toFixed(2),
    frozen_amount: frozenOf(user).toFixed(2),
    prepare_income_amount: earlier.unsettled.toFixed(2),
    total_income_amount: (earlier.income + promotionIncome(call)).toFixed(2),
    total_withdraw_amount: withdrawn.toFixed(2),
  };
}

export const teamRoutes: Routes = {
  signedIn: {
    'GET /tbk/fans/my': call => {
      // Any `type` other than "direct" lists all fans.
      const fans = call.text('type') === 'direct' ? call.user.fans.filter(fan => fan.direct) : call.user.fans;
      return summary(call, sorted(fans, call.text('sort')));
    },
    'GET /tbk/fans/search': call => {
      // The app's word for no word.
      const key = call.text('searchKey').replace(/^undefined$/, '');
      // An empty key matches every fan, because each text includes the empty one.
      return summary(
        call,
        call.user.fans.filter(fan => fan.nickname.includes(key) || fan.mobile.includes(key)),
      );
    },
    'GET /tbk/fans/referrer': ({ user }) => user.fans[4] ?? null,
    'GET /tbk/fans/detail': call => call.user.fans.find(fan => fan.id === call.number('fan_user_id')) ?? null,
    'GET /tbk/fans/follower': call => {
      const fan = call.number('fan_user_id');
      // The second one has none, the third more than a page.
      return summary(call, fan === 2002 ? [] : fan === 2004 ? call.user.fans.slice(4) : call.user.fans.slice(5, 12));
    },
    'GET /report/basic': report,
    'GET /report/detail': period,
    'GET /tbk/order/list': call => {
      // The status may come under either of two names, the first being preferred. An empty one
      // keeps the orders of all statuses.
      const status = call.text('status', call.text('tk_common_status'));
      const orders = call.user.guideOrders.filter(order => order.user_type === call.number('user_type', 1));
      const found = status ? orders.filter(order => order.tk_common_status === status) : orders;
      // The rows are copies, so the stored orders keep their `{origin}` mark. The page count must
      // use the same default size of 10 as the cut.
      return {
        list: call.page(found, 10).map(order => ({ ...order, pict_url: order.pict_url.replace('{origin}', '//{host}') })),
        page_count: Math.ceil(found.length / call.number('page_size', 10)),
      };
    },
  },
};
