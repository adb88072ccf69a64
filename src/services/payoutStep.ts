import type { RouteName } from '~/core/routeTypes';
import type { BalanceType } from '~/core/walletKind';
import type { PayoutAccount, WithdrawalInfo } from './withdrawApi';

/** A screen that comes before the balance can be paid out. */
export interface PayoutScreen {
  route: RouteName;
  params?: object;
}

const formDue = (pageType: 'upload' | 'show'): PayoutScreen => ({ route: 'CashInfoPage', params: { pageType } });
const result = (params: { title: string; result: boolean; message: string; type?: string }): PayoutScreen => ({
  route: 'ResultPage',
  params,
});

/** Where a person signs up, by the channel that the operator has chosen. */
export const channelScreens: Partial<Record<string, PayoutScreen>> = {
  qiying: { route: 'QiYingUploadInfo', params: { pageType: 'add' } },
  vezediri: { route: 'UploadInfoPage' },
  salary_help: { route: 'XZSUploadIdCard' },
};

type Step = PayoutScreen | 'ready' | undefined;

/** By the state of the signing, for accounts of the channels where one is needed. */
const signings: Partial<Record<number, (account: PayoutAccount) => Partial<Record<number, Step>>>> = {
  2: () => ({
    1: formDue('upload'),
    2: formDue('show'),
    3: result({ title: '业务受理中', result: true, message: '签约已受理\n请耐心等待审核' }),
    4: 'ready',
  }),
  5: ({ fail_reason = '' }) => ({
    1: result({ title: '签约提交', result: true, message: '您的签约信息已提交,\n请查收电签短信进行后续签约', type: 'normal' }),
    4: 'ready',
    5: result({ title: '签约失败', result: false, message: `签约失败\n${fail_reason}`, type: 'QiYingReSign' }),
  }),
};
const withoutSigning = [1, 3, 6];

/** What stands between a balance and its withdrawal: "ready" when nothing does, nothing when there is no way on. */
export function payoutStep({ payment, payout_type }: WithdrawalInfo, kind: BalanceType): Step {
  if (!payment) return kind === 'user' ? { route: 'ChooseIdentityPage' } : channelScreens[payout_type];
  const type = Number(payment.withdraw_type);
  if (withoutSigning.includes(type)) return 'ready';
  // A state sent as text counts for none.
  return typeof payment.sign_status === 'number' ? signings[type]?.(payment)[payment.sign_status] : undefined;
}
