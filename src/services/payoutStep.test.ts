/*
 * Checks payoutStep by folding each answer into one short string, so that a table row can state
 * the expected screen as text. The first table covers a missing account, where the channel and the
 * kind of balance decide. The second covers an existing account, where its kind and the state of
 * its signing decide.
 */
import type { BalanceType } from '~/core/walletKind';
import { payoutStep } from './payoutStep';
import { noWithdrawal, type PayoutAccount, type WithdrawalInfo } from './withdrawApi';

/**
 * 'ready' and undefined pass through; a screen becomes its route, then pageType or else title,
 * then type, with absent parts dropped. The message and the result flag are not compared.
 */
const step = (payment: object | null, payout_type: WithdrawalInfo['payout_type'] = 'vezediri', kind: BalanceType = 'task') => {
  const next = payoutStep({ ...noWithdrawal, payment: payment as PayoutAccount | null, payout_type }, kind);
  if (typeof next !== 'object') return next;
  const { pageType, title, type } = (next.params ?? {}) as Record<string, string | undefined>;
  return [next.route, pageType ?? title, type].filter(Boolean).join(' ');
};

test.each([
  ['qiying', 'QiYingUploadInfo add'],
  ['vezediri', 'UploadInfoPage'],
  ['salary_help', 'XZSUploadIdCard'],
  ['alipay', undefined],
] as const)('without an account the channel %s leads the task balance to %s, the user balance to a choice', (channel, route) => {
  expect(step(null, channel)).toBe(route);
  expect(step(null, channel, 'user')).toBe('ChooseIdentityPage');
});

// The kind is converted to a number, so '3' counts as 3, but the state is not: kind 5 with '1'
// finds no step, while 1 gives the submitted screen.
test.each<[unknown, unknown, string | undefined]>([
  [1, undefined, 'ready'],
  ['3', '', 'ready'],
  [6, 0, 'ready'],
  [2, 1, 'CashInfoPage upload'],
  [2, 2, 'CashInfoPage show'],
  [2, 3, 'ResultPage 业务受理中'],
  [2, 4, 'ready'],
  [2, 5, undefined],
  [5, 1, 'ResultPage 签约提交 normal'],
  [5, 5, 'ResultPage 签约失败 QiYingReSign'],
  [5, 4, 'ready'],
  [5, '1', undefined],
  [4, 4, undefined],
  [undefined, 4, undefined],
])('an account of kind %p in state %p: %s', (withdraw_type, sign_status, expected) => {
  expect(step({ withdraw_type, sign_status })).toBe(expected);
  // Once there is an account, another channel and another balance must not change the outcome.
  expect(step({ withdraw_type, sign_status }, 'alipay', 'user')).toBe(expected);
});
