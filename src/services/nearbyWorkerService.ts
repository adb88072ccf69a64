import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';
import type { Amount } from './userCenterTypes';

type Id = number | string;

/** Someone who does services at home. */
export interface Worker {
  id: Id;
  name: string;
  avatar: string;
  /** 1 male, 2 female, 3 not stated. */
  gender: Id;
  /** Months. */
  experience: Amount;
  /** Metres from the position sent. */
  distance: Amount;
  shop_id: Id;
  shop_name: string;
  introduction: string;
  location: { lat: Amount; lon: Amount };
}

export interface WorkerTag {
  id: Id;
  name: string;
}

/** A service that a worker offers. */
export interface WorkerGoodsItem {
  id: Id;
  goods_id: Id;
  goods: {
    title: string;
    introduction: string;
    /** One address. */
    image_list: string;
    /** The two make up the sold count. */
    sales_num: Amount;
    virtual_sales_num: Amount;
    price: Amount;
    sales_price: Amount;
    /** 0: none. */
    share_commission: Amount;
    /** What the commission is called. */
    rebate_name: string;
    /** 0 regular, 1 hot, 2 lucky group-buy. */
    source_type: Id;
  };
}

export interface WorkerQuery {
  /** What the distances refer to. */
  lat?: Amount | null;
  lon?: Amount | null;
  tag_id?: Id;
  page?: number;
  page_size?: number;
  shop_id?: Id;
  area_id?: Id;
  /** Only workers of this goods. */
  goods_id?: Id;
  name?: string;
  gender?: Id;
  /** 1 below a year, 2 up to 3, 3 up to 5, 4 more. */
  experience?: Id;
  sort_distance?: 'asc' | 'desc' | '';
  worker_ids?: readonly Id[];
}

const readWorker = (worker: unknown) => recordOf<Worker>(worker, { name: '', introduction: '', location: { lat: 0, lon: 0 } });

export const nearbyWorkerService = {
  async searchWorkers(params: WorkerQuery = {}) {
    const answer = await apiClient.get('/o2o/search/worker', params);
    const { list, page } = recordOf<{ list: unknown[]; page: { total_count: Amount } }>(answer, { list: [], page: { total_count: 0 } });
    return { list: list.map(readWorker), page };
  },

  detailWorker: (params: { id?: Id; lat?: Amount | null; lon?: Amount | null } = {}) =>
    apiClient.get('/o2o/worker/detail', params).then(readWorker),

  /** `id`: the worker's. */
  async goodsListWorker(params: { id?: Id; page?: number; page_size?: number } = {}) {
    const answer = await apiClient.get('/o2o/worker/goods-list', params);
    const { list, total } = recordOf<{ list: unknown[]; total: Amount }>(answer, { list: [], total: 0 });
    const goods = { title: '', introduction: '', sales_num: 0, virtual_sales_num: 0 } as WorkerGoodsItem['goods'];
    return { list: list.map(item => recordOf<WorkerGoodsItem>(item, { goods })), total };
  },

  async fetchWorkTags(params: object = {}) {
    const { tag_list } = recordOf<{ tag_list: unknown }>(await apiClient.get('/o2o/search/tag-list', params), { tag_list: [] });
    return { tag_list: listOf<WorkerTag>(tag_list) };
  },
};
