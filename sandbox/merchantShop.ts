import { startDiscounts } from './data/billDiscounts';
import { startCategories, startMerchantGoods } from './data/merchantGoods';
import { startShopServices } from './data/shopServices';
import { openedShops } from './data/shops';
import { startShopWallet } from './data/shopWallet';
import type { Params } from './protocol';

/** What the merchant of a shop can change. Each family of paths keeps its own part. A shop that has just opened has none of the samples. */
export const newMerchantShop = (id: number, since: number) => ({
  id,
  /** Of the shop's account on the merchant server. */
  password: 'a123456',
  /** New orders are read out. */
  audio_status: 1,
  /** For the platform's invoices to the shop. */
  invoice: { shop_id: String(id) } as Params,
  wallet: startShopWallet(id),
  discounts: startDiscounts(id),
  services: openedShops.has(id) ? [] : startShopServices(id),
  goods: openedShops.has(id) ? [] : startMerchantGoods(id, since),
  /** Goods that the merchant has sent in: by id, since when they wait for their review. */
  sentIn: new Map<number, number>(),
  categories: startCategories(),
  /** After so long a service order that nobody takes is cancelled. */
  serviceTime: { hour: '2', minute: '30' },
});

export type MerchantShop = ReturnType<typeof newMerchantShop>;
