import { apiClient } from '../apiClient';
import type { Amount, BalanceType } from './userCenterTypes';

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
  /** An empty list when no account is bound. */
  payment: PayoutAccount | never[];
  /** Percent. */
  withdrawal_fee: Amount;
  withdrawal_min_amount: Amount;
  /** Working days. */
  arrival_time: Amount;
  payout_type: '' | 'vezediri' | 'alipay' | 'qiying' | 'salary_help';
  company_withdraw_describe?: string;
}

export const withdrawApi = {
  getUserCashInfo: (params: { balance_type?: BalanceType } = {}) => apiClient.get<WithdrawalInfo>('/reflect/index', params),
};
