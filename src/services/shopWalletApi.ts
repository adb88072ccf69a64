import { shopApiClient } from '~/http/shopApiClient';
import type { Amount } from './userCenterTypes';

export interface ShopWalletInfo {
  alipay: string;
  alipay_name: string;
  money: Amount;
  frozen_money?: Amount;
  shop_minimum_withdrawal: Amount;
  shop_settlement_encash_desc: string;
  shop_settlement_poundage: Amount;
  /** Withdrawals under review, failed and paid out. */
  status_examine_count: number;
  status_fail_count: number;
  status_success_count: number;
}

export const shopWalletApi = {
  getShopWallet: (params: object = {}) => shopApiClient.post<ShopWalletInfo>('/api/shop-wallet-encash/main', params),
};
