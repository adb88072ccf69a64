import { noWithdrawal } from '~/services/withdrawApi';
import { amountFault, filterAmount } from './amountText';

test.each([
  ['05', '0'],
  ['0012.5', '0.5'],
  ['.5', ''],
  ['1.2.3', '1.23'],
  ['12..3', '12.3'],
  ['10.999', '10.99'],
  ['1 a2.', '12.'],
])('%s is kept as %s', (typed, kept) => expect(filterAmount(typed)).toBe(kept));

test.each([
  ['', '10', '请先输入提现金额'],
  ['0.', '10', '提现金额不能为0'],
  ['9.99', '10', '提现金额不得小于10元'],
  ['10', '10', undefined],
  ['0.01', '', undefined],
  ['0.01', '无', undefined],
  ['99.9', '10', undefined],
  ['99.91', '10', '提现余额不足'],
])('%s with a minimum of "%s": %s', (text, withdrawal_min_amount, fault) => {
  expect(amountFault(text, { ...noWithdrawal, withdrawal_min_amount, whole_money: '99.90' })).toBe(fault);
});
