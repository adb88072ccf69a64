import { apiClient } from '../apiClient';

export interface FavoriteRecord {
  /** Whether it is a favourite now; not sent. */
  oldStatus?: unknown;
  item_id: number | string;
  type?: string;
  title?: string;
  pict_url?: string;
  zk_final_price?: number | string;
  coupon_amount?: number | string;
  buyers_amount?: number | string;
  coupon_share_url?: string;
}

export const favoriteApi = {
  /** Adds or removes a favourite, whichever its present state asks for. */
  async doCollect({ oldStatus, ...record }: FavoriteRecord) {
    return Boolean(await apiClient.post(oldStatus ? '/favorite/delete' : '/favorite/add', record));
  },
};
