/*
 * Checks which fault is reported first, each case overriding parts of a valid form and wallet.
 */
import { emptyShopWallet } from '~/services/shopWalletApi';
import { withdrawalFault } from './withdrawal';

const wallet = { ...emptyShopWallet, money: '100.10', shop_minimum_withdrawal: '10.00' };
/**
 * 100.1 equals the balance of 100.10 in value, so paying out all of it passes.
 */
const form = { account: 'a@pay', account_name: '李青禾', amount: '100.1' };

test.each([
  [{}, {}, undefined],
  [{ amount: '9.99' }, {}, '提现金额不得小于10.00元'],
  [{ amount: '9.99' }, { shop_minimum_withdrawal: '' }, undefined],
  [{ amount: '100.11' }, {}, '提现余额不足'],
  [{ account: '', account_name: '' }, {}, '请输入支付宝验证姓名'],
  [{ account: '' }, {}, '请输入支付宝账号'],
])('%j from %j: %s', (typed, held, fault) => {
  expect(withdrawalFault({ ...form, ...typed }, { ...wallet, ...held })).toBe(fault);
});
