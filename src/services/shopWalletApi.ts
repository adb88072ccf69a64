/*
 * Reads a shop's wallet and money log and files withdrawals, each by a POST through
 * `shopApiClient`. The two reads hand their answer to `recordOf` along with defaults, and log rows
 * pass a further conversion one by one. The withdrawal gives back the client's answer as it is.
 * Nothing is kept between calls.
 */
import { shopApiClient } from '~/http/shopApiClient';
import { recordOf, typed } from '~/utils/replies';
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

/**
 * Exported and used again by each `getShopWallet` call, so it must not be changed in place.
 * `frozen_money` has no default, so readers have to cope without it.
 */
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

/** A movement of a shop's money. */
export interface ShopMoneyLogEntry {
  remark: string;
  /** Seconds. */
  create_date: number;
  /** 1 in, else out. */
  type: number;
  money: Amount;
  source: number;
}

/** From `start_create_time` on, before `end_create_time`, in seconds. */
interface MoneyLogQuery {
  page: number;
  page_size: number;
  start_create_time: number;
  end_create_time: number;
}

/**
 * Only the time and the direction are asked for as numbers; `money` may stay text, as `Amount`
 * allows.
 */
const entryOf = (answer: unknown) =>
  typed(recordOf<ShopMoneyLogEntry>(answer, { remark: '', money: '' }), { create_date: 'number', type: 'number' });

export const shopWalletApi = {
  getShopWallet: (params: object = {}) =>
    shopApiClient.post('/api/shop-wallet-encash/main', params).then(answer => recordOf<ShopWalletInfo>(answer, emptyShopWallet)),

  /** `count` is that of the whole period. */
  getMoneyList: (params: MoneyLogQuery) =>
    shopApiClient.post('/api/money/list', params).then(answer => {
      const { list, count } = recordOf<{ list: unknown[]; count: number }>(answer, { list: [], count: 0 });
      // The type given to `recordOf` is only a claim, so a count sent as "12" becomes 12 here.
      return { list: list.map(entryOf), count: Number(count) };
    }),

  withDraw: (params: { account: string; account_name: string; amount: string }) =>
    shopApiClient.post('/api/shop-wallet-encash/edit', params),
};
