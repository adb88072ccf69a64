import type { BalanceType } from '~/core/walletKind';
import { walletKind } from '~/core/walletKind';
import { apiClient } from '~/http/apiClient';
import { isRecord } from '~/utils/checks';
import { recordOf } from '~/utils/replies';
import type { Amount } from './userCenterTypes';

/** The account that earnings are paid out to. */
export interface PayoutAccount {
  /** 1 Alipay, 2 vezediri bank card, 3 company, 5 qiying bank card, 6 salary-help bank card. */
  withdraw_type?: number;
  sign_status?: number;
  fail_reason?: string;
  salary_account?: string;
  sign_name?: string;
  bank_name?: string;
  company_name?: string;
}

export interface WithdrawalInfo {
  whole_money: Amount;
  /** Null when no account is bound, empty while that isn't known. */
  payment: PayoutAccount | null;
  /** Percent. */
  withdrawal_fee: Amount;
  withdrawal_min_amount: Amount;
  /** Working days. */
  arrival_time: Amount;
  payout_type: '' | 'vezediri' | 'alipay' | 'qiying' | 'salary_help';
  company_withdraw_describe?: string;
}

export const noWithdrawal: WithdrawalInfo = {
  whole_money: 0,
  payment: {},
  withdrawal_fee: '',
  withdrawal_min_amount: '',
  arrival_time: '',
  payout_type: '',
};

/** The bound account with the data of its person, bank or company. */
export interface AccountExtension {
  sign_name?: string;
  identity_num?: string;
  sign_mobile?: string;
  salary_account?: string;
  bank_name?: string;
  company_name?: string;
  receipt_company_name?: string;
  receipt_taxpayer_no?: string;
  receipt_company_mobile?: string;
  receipt_company_address?: string;
  receipt_bank_number?: string;
  receipt_bank_name?: string;
}

export type CompanyAccount = Required<Omit<AccountExtension, 'sign_name' | 'identity_num' | 'sign_mobile'>>;

interface IdentityPictures {
  /** Addresses of uploaded pictures. */
  identity_front: string;
  identity_background: string;
}

interface SignedCard {
  name: string;
  identity_num: string;
  bank_account: string;
  mobile: string;
  sms_code: string;
}

/** The server says with a list that no account is bound. */
const withdrawalOf = (answer: unknown): WithdrawalInfo => ({
  ...recordOf<WithdrawalInfo>(answer, noWithdrawal),
  payment: isRecord(answer) && isRecord(answer.payment) ? answer.payment : null,
});

const loading = { loading: true };

/** The accounts that earnings are paid out to, and the withdrawals. */
export const withdrawApi = {
  getUserCashInfo: (params: { balance_type?: BalanceType } = {}) => apiClient.get('/reflect/index', params).then(withdrawalOf),
  /** Of the wallet that the user came from, whatever the caller names. */
  getUserInfo: (_params: object = {}) =>
    apiClient.get('/reflect/user-extension', { balance_type: walletKind.balance_type }).then(recordOf<AccountExtension>),

  uploadIdentity: (params: IdentityPictures & { name: string; identity_num: string }) =>
    apiClient.post<boolean>('/vezediri/upload-identity', params, loading),
  uploadUserInfo: (params: { salary_type: number; salary_account: string; mobile: string }) =>
    apiClient.post<boolean>('/vezediri/sync-info', params, loading),
  editBankAccount: (params: { bank_account: string; salary_type: number }) =>
    apiClient.post('/vezediri/sync-bank-account', params, loading),
  /** Resolves 1 when the contract is signed already; else a code was sent. */
  sendVezeDiriCode: (params: object = {}) => apiClient.post<unknown>('/vezediri/send-contract-sms', params, loading),
  checkSignCode: (params: { captcha: string }) => apiClient.post('/vezediri/sign-contract', params, loading),
  vezeDiriAgreeMent: (params: { key: string; category: string }) => apiClient.post<string>('config/index/get-field', params, loading),

  /** Resolves 1 when accepted. */
  withdrawal: (params: { amount: string; balance_type: BalanceType }) => apiClient.post<unknown>('/reflect/add', params, loading),
  companyWithdraw: (params: CompanyAccount) => apiClient.post('/reflect/add-company-withdraw', params, loading),
  editCompanyInfo: (params: CompanyAccount) => apiClient.post('/reflect/update-company-withdraw', params, loading),

  unbundleGM: (params: { sms_code: string; balance_type: BalanceType }) => apiClient.post('/reflect/unbind', params, loading),
  sendUnbundleSms: (params: { category: 'unbind_reflect' | 'qiying_sign' | 'salary_help_sign'; mobile: string }) =>
    apiClient.post('/sms/send', params),

  qiyingUpload: (params: SignedCard) => apiClient.post('/reflect/sign-qi-ying', params),
  qiyingEdit: (params: { bank_account: string }) => apiClient.post('/reflect/update-qi-ying', params),
  xzsUpload: (params: SignedCard & IdentityPictures & { bank_name: string }) =>
    apiClient.post('/reflect/sign-salary-help', params, loading),
  xzsEdit: (params: { bank_account: string; bank_name: string }) => apiClient.post('/reflect/update-salary-help', params),
};
