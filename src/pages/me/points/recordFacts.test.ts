/*
 * Checks which title and labels recordFacts gives for each kind of record, and in what order. The
 * values beside the labels aren't compared.
 */
import type { PointsRecordDetail } from '~/services/userCenterTypes';
import { recordFacts } from './recordFacts';

/**
 * Puts the title first and the labels after it. An unknown kind has an empty title and no facts,
 * so it comes out as [''].
 */
const labels = (record: Partial<PointsRecordDetail>, unit = '禾珠') => {
  const { title, facts } = recordFacts({ title: '', status: '', time: '', credit_amount: '', ...record }, unit);
  return [title, ...facts.map(([label]) => label)];
};

/**
 * The labels that each gain starts and ends with; the rows below put the extra ones between them.
 */
const added = ['新增详情', '新增状态', '新增方式'];
const addedEnd = ['新增禾珠数', '新增时间'];

// A status can hold two of the known words: '扣减已返还' counts as a return because that word is looked
// for first, and category 12 is then no known return. The category '12' sent as text must act like
// the number.
it.each<[string, Partial<PointsRecordDetail>, string[]]>([
  ['an order gone', { status: '已返还', category: 14 }, ['返还详情', '返还状态', '返还方式', '订单编号', '返还禾珠数', '返还时间']],
  ['another return', { status: '已返还', category: 1 }, ['']],
  ['a return that tells of a deduction', { status: '扣减已返还', category: 12 }, ['']],
  [
    'an adjustment sent as text',
    { status: '扣减', category: '12' },
    ['扣减详情', '扣减状态', '扣减方式', '调整原因', '扣减禾珠数', '扣减时间'],
  ],
  [
    'a deduction for an order',
    { status: '扣减', category: 1 },
    ['扣减详情', '扣减状态', '扣减方式', '扣减来源', '扣减禾珠数', '扣减金额', '订单号', '扣减时间'],
  ],
  ['a correction', { status: '新增', category: 12, mode: '订单取消' }, [...added, '调整原因', ...addedEnd]],
  ['a reward for an order', { status: '新增', category: 10 }, [...added, '订单号', ...addedEnd]],
  ['a cancelled order', { status: '新增', category: 1, mode: '订单取消' }, [...added, '订单号', ...addedEnd]],
  ['another gain', { status: '新增', category: 1, mode: '签到' }, [...added, ...addedEnd]],
  ['an unknown kind', { status: '合并' }, ['']],
])('%s', (_, record, expected) => {
  expect(labels(record)).toEqual(expected);
});

// With an empty unit the label for the amount closes up to '充值数'.
it('names the number of a card, also where points have no name', () => {
  expect(labels({ status: '充值成功' }, '')).toEqual(['充值详情', '充值状态', '充值方式', '充值卡号', '充值数', '充值时间']);
});
