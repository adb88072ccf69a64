import { apiClient } from '~/http/apiClient';
import { fromJson, listOf, recordOf } from '~/utils/replies';

export interface MallShopInfo {
  name: string;
  logo: string;
  description: string;
  /** Pictures. Nothing: the shop shows none. An empty list stands for a picture of ours. */
  banner?: string[];
}

export interface ShopOrderQuery {
  page: number;
  page_size: number;
  /** "0": all. */
  status: string;
  keyword: string;
  /** When the orders were placed, in Unix seconds. */
  start_created: number;
  end_created: number;
}

/** An order as the shop's owner sees it in the day's list. */
export interface ReceivedOrder {
  title?: string;
  /** Unix seconds. */
  created_at?: number | string;
  status?: number | string;
  /** What was paid, in yuan. */
  payment?: number | string;
}

/** The self-run mall's shops. */
export const zyShopApi = {
  async shopInfoData(params: { shop_id?: number | string }): Promise<MallShopInfo> {
    const answer = await apiClient.post('/maker/shop/info', params);
    const info = recordOf<MallShopInfo & { banner: unknown }>(answer, { name: '', logo: '', description: '' });
    return { ...info, banner: info.banner ? listOf<string>(fromJson(info.banner)) : undefined };
  },

  /** The orders that the user's own shop has received. */
  fetchGoods: (params: ShopOrderQuery) =>
    apiClient
      .post('/maker/shop/order-list', params)
      .then(answer => recordOf<{ list: ReceivedOrder[]; page_count: number }>(answer, { list: [], page_count: 0 })),
};
