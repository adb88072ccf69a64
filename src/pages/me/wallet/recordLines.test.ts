/*
 * Checks which lines recordLines gives for a record: how category and title pick the layout, and
 * which lines depend on the record's state, fee or sign. Most cases go through `labels`, which
 * fills in a minimal record and keeps only the labels.
 */
import type { WalletRecord } from '~/services/userCenterTypes';
import { recordLines } from './recordLines';

/**
 * The given record is spread last, so a case can replace the empty title and the sum.
 */
const labels = (record: Partial<WalletRecord>, pageType = 0) =>
  recordLines({ title: '', amount: '-1.00', ...record }, { pageType, describe: '余额支付' }).map(({ label }) => label);

const withdrawal = { title: '提现金额', category_key: 2 };

// `as never` gets text past the numeric type of `category_key`, to try keys that arrive as
// strings.
it.each<[string, Partial<WalletRecord>, string | undefined]>([
  ['a category sent as text', { category_key: '29' as never }, '到账状态'],
  ['a title without a category', { title: '退款金额' }, '退款状态'],
  ['a title that a later rule overrules', { title: '提现金额', category_key: 3 }, '扣除原因'],
  ['category 30', { category_key: 30 }, '付款状态'],
  ['category 30 as text', { category_key: '30' as never }, undefined],
  ['an unknown category', { title: '其他', category_key: 77 }, undefined],
])('%s', (_, record, first) => {
  // The first label tells the layouts in question apart; undefined means no lines at all.
  expect(labels(record)[0]).toBe(first);
});

it('names the way of payment as the list described it', () => {
  const lines = recordLines({ title: '', amount: 1, category_key: 30, mode: '微信' }, { pageType: 0, describe: '余额支付' });
  expect(lines).toContainEqual(expect.objectContaining({ label: '付款方式', value: '余额支付' }));
});

it('tells of a withdrawal only what belongs to its state', () => {
  expect(labels({ ...withdrawal, category: '提现失败' })).toContain('驳回原因');
  expect(labels({ ...withdrawal, category: '提现失败' })).not.toContain('提现时间');
  expect(labels({ ...withdrawal, category: '提现成功' })).toContain('提现时间');
  expect(labels({ ...withdrawal, category: '提现成功' })).not.toContain('驳回原因');
  expect(labels(withdrawal, 0)).toContain('当前可用余额');
  expect(labels(withdrawal, 1)).not.toContain('当前可用余额');
});

it.each([
  [0, 3, []],
  ['2.00', 3, ['技术服务费']],
  ['2.00', 1, ['税费']],
])('a fee of %s of kind %s', (tax_amount, payment_type, shown) => {
  // Both fee labels contain 费, so comparing the whole filtered list also proves that the other
  // label is absent.
  expect(labels({ ...withdrawal, tax_amount, payment_type }).filter(label => label.includes('费'))).toEqual(shown);
});

it('reads a freeze by the sign of its sum', () => {
  // Labels and values are put in one list, since the sign changes both.
  const texts = (amount: string) =>
    recordLines({ title: '', category_key: 23, amount }, { pageType: 0 }).flatMap(({ label, value }) => [label, value]);
  expect(texts('+5.00')).toEqual(expect.arrayContaining(['增加', '解冻金额', '解冻原因']));
  expect(texts('-5.00')).toEqual(expect.arrayContaining(['扣除', '冻结金额', '冻结原因']));
});
