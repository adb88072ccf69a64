/*
 * Shows a merchant the shop's wallet, takes withdrawals from it and lists its log. All of it works
 * on the wallet object of the shop that the call carries, so a withdrawal shows up in the next
 * balance and the next list.
 */
import { type MerchantCall, Refusal, type Routes } from '../call';
import { now } from '../time';
import { cents } from './wallet';

const minimum = 100;

function withdraw(call: MerchantCall) {
  const { wallet } = call.shop;
  const amount = call.number('amount');
  if (!call.text('account') || !call.text('account_name')) throw new Refusal(422, '请填写支付宝账号和姓名');
  if (amount > wallet.money) throw new Refusal(422, '余额不足');
  if (amount < minimum) throw new Refusal(422, `提现金额不得小于${minimum}元`);
  // The refusals stand above the first write, so a refused withdrawal leaves balance, count and
  // log as they were.
  wallet.money = cents(wallet.money - amount);
  wallet.examined += 1;
  Object.assign(wallet, { alipay: call.text('account'), alipay_name: call.text('account_name') });
  // The id is worked out before the entry goes in: an empty log gives 1. Newest entries stand
  // first.
  wallet.log.unshift({
    id: wallet.log.length + 1,
    remark: '提现到支付宝',
    create_date: now(),
    type: 2,
    money: amount.toFixed(2),
    source: 9,
  });
  return true;
}

export const merchantWalletRoutes: Routes = {
  merchant: {
    'POST /api/shop-wallet-encash/main': ({ shop: { wallet } }) => ({
      alipay: wallet.alipay,
      alipay_name: wallet.alipay_name,
      money: wallet.money.toFixed(2),
      frozen_money: wallet.frozen_money.toFixed(2),
      shop_minimum_withdrawal: minimum,
      shop_settlement_encash_desc: '3个工作日内到账',
      shop_settlement_poundage: 0.6,
      status_examine_count: wallet.examined,
      status_fail_count: 0,
      status_success_count: 8,
    }),
    'POST /api/shop-wallet-encash/edit': withdraw,
    'POST /api/money/list': call => {
      const [start, end] = [call.number('start_create_time'), call.number('end_create_time', Infinity)];
      // The end is exclusive, so adjoining periods never share an entry.
      const found = call.shop.wallet.log.filter(({ create_date }) => create_date >= start && create_date < end);
      return { list: call.page(found, 10), count: found.length };
    },
  },
};
