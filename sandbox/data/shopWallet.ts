/*
 * Makes the starting wallet of a shop, with a balance and a log of movements for a sample shop and
 * zeros for one opened since the start.
 */
import { now, startOfMonth } from '../time';
import { openedShops } from './shops';

export interface ShopMoneyEntry {
  id: number;
  remark: string;
  create_date: number;
  /** 1 in, 2 out. */
  type: 1 | 2;
  money: string;
  source: number;
}

const movements = ['到店订单结算', '外卖订单结算', '买单结算', '推广红包支出', '到店订单结算'];

/** 25 entries of this month, newest first. */
function startLog(id: number): ShopMoneyEntry[] {
  // Entries lie at 0.5 to 24.5 of these 26 steps back from now, so even the oldest falls within
  // the month.
  const step = (now() - startOfMonth(now())) / 26;
  return Array.from({ length: 25 }, (_, index) => ({
    id: 25 - index,
    remark: movements[index % movements.length] ?? '',
    create_date: Math.floor(now() - (index + 0.5) * step),
    type: index % movements.length === 3 ? 2 : 1,
    money: (((id * 37 + index * 53) % 400) + 18.5).toFixed(2),
    source: (index % movements.length) + 1,
  }));
}

const emptyWallet = { money: 0, frozen_money: 0, alipay: '', alipay_name: '', examined: 0, log: [] as ShopMoneyEntry[] };

const sampleWallet = (id: number) => ({
  money: id === 502 ? 18642.75 : 3268.5,
  frozen_money: 120,
  alipay: id === 502 ? 'shanye@example.com' : '13800000000',
  alipay_name: id === 502 ? '陈山野' : '李青禾',
  /** Withdrawals under review. */
  examined: 0,
  log: startLog(id),
});

/**
 * The new array matters: a spread alone would make all empty wallets share one log.
 */
export const startShopWallet = (id: number) => (openedShops.has(id) ? { ...emptyWallet, log: [] } : sampleWallet(id));
