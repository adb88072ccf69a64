import { apiClient } from '~/http/apiClient';
import { isRecord } from '~/utils/checks';
import { foundOr, fromJson, listOf, recordOf } from '~/utils/replies';
import type { Amount } from './userCenterTypes';

type Id = number | string;

/** The shop itself. Fields of the sign-up form come along for shops that wait for their owner. */
export interface OtoShopInfo {
  id: Id;
  name: string;
  logo: string;
  /** JSON text of a list of addresses. */
  image: string;
  /** Addresses joined by ",". */
  video: string;
  show_address: string;
  latitude: Amount;
  longitude: Amount;
  /** Metres from the position sent. */
  distance: Amount;
  /** JSON text of a list of `{ phone }`, or one number, or empty. */
  contact_mobile: string;
  /** JSON text of an `OtoOpenTimeRange`. */
  open_time_range: string;
  /** 1: open now. */
  is_open: Id;
  business_license: string;
  description: string;
  /** HTML. */
  notice: string;
  average_spend: Amount;
  shop_stat: { comment_count: Amount; comment_score: Amount };
  /** Its id in the messenger. */
  rong_token: string;
  [formField: string]: unknown;
}

/** A goods that the shop recommends. */
export interface OtoShopRecommendItem {
  id: Id;
  image: string;
  title: string;
  introduction: string;
  tip: string;
  sales_price: Amount;
  price: Amount;
  upgrade_share_commission: Amount;
}

export interface OtoShopWorker {
  id: Id;
  avatar: string;
  name: string;
  /** 1 male, 2 female, 3 not stated. */
  gender: Id;
  /** Months. */
  experience: Amount;
  /** Metres from the position sent. */
  distance: Amount;
  introduction: string;
}

/** A local shop's page. Money is in yuan. */
export interface OtoShopDetail {
  shop_info: OtoShopInfo;
  /** The user owns it. */
  is_master?: unknown;
  /** It has goods categories, hot goods, lucky group-buys, and takes bills. */
  has_category?: unknown;
  has_popular?: unknown;
  has_lucky?: unknown;
  has_bill?: unknown;
  /** When bills can be paid in the app. */
  bill_tip?: { week?: string; time?: string; description?: string };
  /** Tenths of the bill that are paid; 10: no discount. */
  deduct?: Amount;
  /** Percent that comes back where the points pay back. */
  credit_deduct?: Amount;
  /** Name of the points. */
  credit_name?: string;
  average_bill_deduct?: Amount;
  has_red_bag?: unknown;
  red_bag_amount?: Amount;
  /** 1: points can be spent on a bill. */
  checkBill?: Id;
  recommend?: { list: OtoShopRecommendItem[] };
  recommend_worker: OtoShopWorker[];
  recommend_worker_total: Amount;
}

export interface OtoShopCoupon {
  id: Id;
  condition_money: Amount;
  money: Amount;
  /** 1: the user has taken it. */
  has_receive: Id;
  /** 1: none is left. */
  receive_out: Id;
}

export interface OtoShopReview {
  user?: { avatar?: string; nickname?: string };
  score: Amount;
  content: string;
  images: string[];
  /** Unix seconds. */
  created_at: Amount;
  reply_content?: string | null;
  /** 0: no reply. */
  reply_time: Amount;
}

/** Something a shop pays people to do. */
export interface OtoShopTask {
  id: Id;
  title: string;
  /** Only in the detail. */
  content?: string;
  amount: Amount;
  /** Unix seconds. */
  updated_at: Amount;
}

/** A business that offers a home service. */
export interface OtoServiceProviderItem {
  shop_id: Id;
  shop: { name: string; logo: string; description: string; contact_mobile: string };
  comment_score: Amount;
  comment_count: Amount;
}

export interface OtoServiceSpec {
  id: Id;
  image: string;
  name: string;
  price: Amount;
  unit: string;
}

export interface OtoServiceCategoryDetail {
  id: Id;
  name: string;
  introduction: string;
  image: string[];
  video: string;
  category_spec: { price: Amount; unit: string };
  /** What is guaranteed, with an icon's address. */
  advantage: { iocn: string; name: string }[];
  /** HTML. */
  detail: string;
}

interface ShopPageQuery {
  shop_id?: Id;
  page?: number;
  page_size?: number;
}

type Position = { lat?: Amount | null; lon?: Amount | null };

const emptyShop: Partial<OtoShopInfo> = {
  name: '',
  image: '',
  video: '',
  show_address: '',
  contact_mobile: '',
  open_time_range: '',
  business_license: '',
  description: '',
  notice: '',
  shop_stat: { comment_count: 0, comment_score: 0 },
};

function readShop(answer: unknown): OtoShopDetail {
  const shop = recordOf<OtoShopDetail>(answer, {
    shop_info: emptyShop as OtoShopInfo,
    recommend_worker: [],
    recommend_worker_total: 0,
  });
  foundOr('店铺不存在')(shop.shop_info);
  const { bill_tip, recommend } = shop;
  return {
    ...shop,
    bill_tip: isRecord(bill_tip) ? bill_tip : undefined,
    recommend: recommend && recordOf(recommend, { list: [] }),
  };
}

function readReview(review: unknown): OtoShopReview {
  const record = recordOf<OtoShopReview>(review, { user: {}, score: 0, content: '', created_at: 0, reply_time: 0 });
  return { ...record, images: listOf<string>(fromJson(record.images)) };
}

const readTask = (task: unknown) => recordOf<OtoShopTask>(task, { title: '', content: '', amount: '', updated_at: 0 });

/** Local shops as their customers see them. */
export const otoShopApi = {
  o2oShopDetail: (params: { shop_id?: Id } & Position = {}) => apiClient.post('/o2o/shop/detail', params).then(readShop),

  /** Undefined when the server sent no list. */
  async o2oCouponList(params: { shop_id?: Id } = {}) {
    const answer = await apiClient.get('/o2o/shop-coupon/list', params);
    return Array.isArray(answer) ? (answer as OtoShopCoupon[]) : undefined;
  },

  o2oGetCoupon: (params: { coupon_id?: Id } = {}) => apiClient.get('/o2o/shop-coupon/get', params),

  /** The shop's reviews, whatever its name says; undefined when the server sent no list. */
  async o2oGoodsList(params: ShopPageQuery = {}) {
    const answer = await apiClient.get('/o2o/shop-evaluate/list', params);
    return Array.isArray(answer) ? answer.map(readReview) : undefined;
  },

  async getShopWorkerList(params: ShopPageQuery & Position = {}) {
    const answer = await apiClient.get('/o2o/shop/recommend-worker-list', params);
    return recordOf<{ list: OtoShopWorker[]; total_count: Amount }>(answer, { list: [], total_count: 0 });
  },

  async getShopTaskList(params: ShopPageQuery = {}) {
    const { list, total } = recordOf<{ list: unknown[]; total: Amount }>(await apiClient.get('/o2o/shop-task/list', params), {
      list: [],
      total: 0,
    });
    return { list: list.map(readTask), total };
  },

  getShopTaskDetail: (params: { task_id?: Id } = {}) =>
    apiClient.get('/o2o/shop-task/detail', params).then(foundOr('任务不存在')).then(readTask),

  /** The user takes a task on. */
  shopTaskOrdersAdd: (params: { task_id?: Id } = {}) => apiClient.post('/o2o/shop-task/orders-add', params),

  async getHomeShop(params: { category_id?: Id; address_id?: Id; page?: number; page_size?: number } = {}) {
    const answer = await apiClient.get('/o2o/search/home-shop', params);
    const { list, ...rest } = recordOf<{ list: unknown[]; current_time: number; page: { page_count: number } }>(answer, {
      list: [],
      current_time: 0,
      page: { page_count: 0 },
    });
    const shop = { name: '', logo: '', description: '', contact_mobile: '' };
    return { ...rest, list: list.map(item => recordOf<OtoServiceProviderItem>(item, { shop, comment_score: 0, comment_count: 0 })) };
  },

  getHomeSpec: (params: { category_id?: Id } = {}) => apiClient.get('/o2o/search/home-spec', params).then(listOf<OtoServiceSpec>),

  getCategoryDetail: (params: { id?: Id } = {}) =>
    apiClient
      .get('/o2o/home-category/detail', params)
      .then(foundOr('商品不存在'))
      .then(answer =>
        recordOf<OtoServiceCategoryDetail>(answer, {
          name: '',
          introduction: '',
          image: [],
          video: '',
          category_spec: { price: 0, unit: '' },
          advantage: [],
          detail: '',
        }),
      ),
};
