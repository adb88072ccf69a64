import { shopApiClient } from '~/http/shopApiClient';
import { recordOf } from '~/utils/replies';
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

export const emptyShopWallet: ShopWalletInfo = {
  alipay: '',
  alipay_name: '',
  money: 0,
  shop_minimum_withdrawal: 0,
  shop_settlement_encash_desc: '',
  shop_settlement_poundage: 0,
  status_examine_count: 0,
  status_fail_count: 0,
  status_success_count: 0,
};

export const shopWalletApi = {
  getShopWallet: (params: object = {}) =>
    shopApiClient.post('/api/shop-wallet-encash/main', params).then(answer => recordOf<ShopWalletInfo>(answer, emptyShopWallet)),
};
