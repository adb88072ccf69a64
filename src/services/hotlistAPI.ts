import { apiClient } from '~/http/apiClient';
import { recordOf } from '~/utils/replies';

export interface HotGoods {
  item_id: string;
  share_commission: number;
  [field: string]: unknown;
}

interface HotPage {
  item_list: HotGoods[];
  min_id: number | string;
}

/** The affiliate guide's best sellers. */
export const hotlistAPI = {
  async loadHotListData(params: { sale_type: string; min_id: number | string; back: number }): Promise<HotPage> {
    const { item_list, min_id } = recordOf<HotPage>(await apiClient.get('/tbk/hao-dan-ku/get-sales-list', params), {
      item_list: [],
      min_id: '',
    });
    return { item_list: item_list.map(goods => ({ ...goods, share_commission: Number(goods.share_commission ?? 0) })), min_id };
  },
};
