import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { SubCategoryType } from '~/config/constants';
import { sucaiAPI } from '~/services/sucaiAPI';
import { LoadListBaseModel } from '../LoadListBaseModel';

/** The share materials of the affiliate guide, page by page. */
export class HotGoodsStore extends LoadListBaseModel {
  constructor() {
    super({ type: SubCategoryType.GoodModule, modId: '' });
  }

  override async request() {
    // This list is paged by a cursor: page_no is sent as min_id, and the min_id of the answer is
    // handed back beside the rows in source_data.
    const { min_id, advise_list } = await sucaiAPI.loadHotGoodsData({ min_id: this.pageConfig.page_no });
    return { source_data: { min_id, item_list: advise_list as unknown as GoodsItem[] } };
  }

  override initLoad() {
    return this.reloadData(true);
  }
}
