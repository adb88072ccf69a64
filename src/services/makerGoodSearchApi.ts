import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';
import type { CategoryEntry, GoodsBlockPage } from './goodsTypes';

type Amount = number | string;

/** A goods of the mall's lists. Money is in yuan. */
export interface MallGoodsListItem {
  id: number | string;
  title: string;
  img: string;
  price: Amount;
  /** Struck through. */
  origin_price: Amount;
  sale_num: Amount;
  base_sale_num: Amount;
  /** What the user earns by it. */
  predict_price?: Amount;
  /** What points can pay of it. */
  jf_price?: Amount;
  /** Tenths of the price; 10 for none. */
  level_discount?: Amount;
  /** 1: group-buy. */
  is_group_buy?: Amount;
  /** 3: lucky group-buy. */
  source_type?: Amount;
}

export interface MallGoodsQuery {
  page: number;
  page_size: number;
  category_id?: number | string;
  /** 0 usual order, 10 and 11 by sales, 20 and 21 by price. */
  sort?: number | string;
  activity_type?: string;
  keyword?: string;
  shop_id?: number | string;
  app_user_id?: number | string;
}

export interface MallGoodsPage {
  list: MallGoodsListItem[];
  total_count: Amount;
  page_count: Amount;
  /** The server's time. */
  cur_timestamp?: number;
}

/** Search and categories of the self-run mall. */
export const makerGoodSearchApi = {
  fetchGoods: (params: Partial<MallGoodsQuery>) =>
    apiClient
      .post('/maker/good/search-list', params)
      .then(answer => recordOf<MallGoodsPage>(answer, { list: [], total_count: 0, page_count: 0 })),

  /** What the user has searched for. */
  fetchRecords: () => apiClient.post('/maker/good/search-history').then(answer => recordOf<{ keyword: string[] }>(answer, { keyword: [] })),

  DeleteRecords: () => apiClient.post('/maker/good/search-history-delete'),

  /** The categories below `pid`; 0 has the first level. */
  fetchSorts: (params: { pid: number | string; is_existence?: string }) =>
    apiClient.post('/maker/good/category', params).then(listOf<CategoryEntry>),

  /** The goods of a category in a goods block. */
  getCategory: <Goods extends object>(params: {
    id: number | string;
    cat?: number | string;
    page_no: number;
    page_size: number;
    sort: string;
  }) => apiClient.get('/tbk/good-block/get-good-block', params).then(answer => recordOf<GoodsBlockPage<Goods>>(answer, {})),
};
