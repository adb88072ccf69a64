import { randomUUID } from 'node:crypto';
import { type Call, PlainText, Refusal, type Routes, type UserCall } from '../call';
import type { WalletRecord } from '../data/account';
import type { State } from '../state';
import { dateText, now } from '../time';
import type { User } from '../user';

export const cents = (amount: number) => Math.round(amount * 100) / 100;

/** `details` is laid over the record, which else tells of a refund or a payment. */
export function moveMoney(user: User, amount: number, title: string, kind: 'user' | 'task' = 'user', details: Partial<WalletRecord> = {}) {
  user.balance[kind] = cents(user.balance[kind] + amount);
  const time = dateText(now());
  user.walletRecords.unshift({
    follow_id: 9100 + user.walletRecords.length,
    balance_type: kind,
    title,
    describe: title,
    amount: `${amount > 0 ? '+' : ''}${amount.toFixed(2)}`,
    time,
    created_at: now(),
    reflect_time: time,
    category_key: amount > 0 ? 11 : 8,
    category: amount > 0 ? '退回余额' : title,
    status: amount > 0 ? '已退款' : '支付成功',
    mode: '余额',
    shop_name: '',
    order_sn: '',
    balance: user.balance[kind].toFixed(2),
    ...details,
  });
}

/** What a customer has used or received is the shop's money. */
export function payShop(state: State, shop_id: number, amount: number, remark: string) {
  const { wallet } = state.merchantShop(shop_id);
  wallet.money = cents(wallet.money + amount);
  wallet.log.unshift({ id: wallet.log.length + 1, remark, create_date: now(), type: 1, money: amount.toFixed(2), source: 1 });
}

export function payByBalance(user: User, amount: number, password: string, title: string) {
  if (!user.payPassword) throw new Refusal(422, '请先设置支付密码');
  if (password !== user.payPassword) throw new Refusal(422, '支付密码错误');
  if (amount > user.balance.user) throw new Refusal(422, '余额不足');
  if (amount > 0) moveMoney(user, -amount, title);
}

/** Pays an order. Whoever has no password, or nothing to pay, isn't asked for one. */
export function payFromWallet(user: User, amount: number, password: string, title: string) {
  if (user.payPassword && amount > 0) payByBalance(user, amount, password, title);
  else if (amount > user.balance.user) throw new Refusal(422, '余额不足');
  else if (amount > 0) moveMoney(user, -amount, title);
}

/** What the payment apps are handed. The sandbox takes the order as paid from then on. */
export const alipayOrder = (subject: string, amount: number) =>
  new PlainText(
    new URLSearchParams({
      app_id: '2000000000000000',
      method: 'alipay.trade.app.pay',
      biz_content: JSON.stringify({ subject, total_amount: amount.toFixed(2) }),
      sign: 'sandbox',
    }).toString(),
  );
export const wechatOrder = () => ({
  partnerid: '1000000001',
  prepayid: `wx${randomUUID()}`,
  package: 'Sign=WXPay',
  noncestr: 'sandbox',
  timestamp: String(now()),
  sign: 'sandbox',
});

export const balanceKind = (call: Call) => (call.text('balance_type') === 'task' ? 'task' : 'user');

export const frozenOf = (user: User) => (user.id === 1 ? 36.5 : 0);

/** What promotion tasks have paid since the server started; only the test user has earned anything before. */
export const promotionIncome = ({ state, user }: UserCall) =>
  user.walletRecords
    .filter(({ category_key, created_at = 0 }) => category_key === 22 && Number(created_at) >= state.since)
    .reduce((sum, { amount }) => cents(sum + Number(amount)), 0);

export const dailyIncome = 18.4;
/** Days' worth of income by period: today, yesterday, this month and the last, from 1. */
export const periodFactors = [1, 1, 2, 16, 21];

/** All income of a period. */
export function incomeOf(call: UserCall, period: 1 | 3 | 4) {
  const earlier = call.user.id === 1 ? dailyIncome * (periodFactors[period] ?? 1) : 0;
  return (earlier + (period === 4 ? 0 : promotionIncome(call))).toFixed(2);
}

export const walletRoutes = {
  signedIn: {
    'GET /ucenter/wallet': call => ({
      balanceAmount: call.user.balance.user,
      taskBalanceAmount: call.user.balance.task,
      frozenBalanceAmount: frozenOf(call.user),
      walletStatic1: { title: '本月预估收益', value: incomeOf(call, 3) },
      walletStatic2: { title: '上月结算收益', value: incomeOf(call, 4) },
      walletStatic3: { title: '可提现余额', value: call.user.balance.user.toFixed(2) },
    }),
    'POST /wallet/detailed': call => {
      const records = call.user.walletRecords.filter(record => record.balance_type === balanceKind(call));
      return { list: call.page(records), page_count: Math.ceil(records.length / call.number('page_size', 20)) };
    },
    'POST /wallet/details': call => call.user.walletRecords.find(record => record.follow_id === call.number('follow_id')) ?? null,
  },
  controls: {
    /** Whether what users pay for orders in another app is paid. By default it is. */
    payments: (state: State, { arrive }: { arrive?: boolean }) => {
      state.paymentsArrive = arrive !== false;
    },
  },
} satisfies Routes;
