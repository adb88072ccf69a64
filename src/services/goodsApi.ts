/*
 * Fetches affiliate goods, their categories, flash sales and sharing material, and converts most
 * goods records to the app's form before handing them on. Paged lists carry a cursor, which the
 * caller sends back as `min_id` to get the next page. Category settings and category goods can
 * come from the same path, chosen by the kind of list. Two calls leave the app's own server and
 * read a shopping platform directly through axios with a time limit.
 */
import axios from 'axios';
import { SubCategoryType } from '~/config/constants';
import { withAsyncCatch } from '~/feedback/withAsyncCatch';
import { apiClient } from '~/http/apiClient';
import type { RequestOptions } from '~/http/types';
import { isRecord } from '~/utils/checks';
import { type ChannelGoods, convert, convertFn } from '~/utils/convertGoods';
import { listOf, recordOf } from '~/utils/replies';
import type { FlashSlot, SortOption, TbkGoods } from './goodsTypes';
import { type TaobaoDetail, taobaoSummary } from './taobaoSummary';

export interface GoodsDetail {
  goodInfo: TbkGoods;
  small_images?: string[];
  recommend?: string;
}

/** A page of channel goods; `nextPage` is the cursor of the next one. */
export interface ChannelPage<Goods = ChannelGoods> {
  list: Goods[];
  nextPage: number | string;
}

/**
 * `flashStatusText` doesn't come from the server; `getFlashGoodsList` works it out for each goods.
 */
export interface FlashGoods extends ChannelGoods {
  isDown?: number;
  status?: number;
  flashStatusText: string;
}

export interface PosterRequest {
  coupon_after_price: number;
  coupon_amount: number;
  title: string;
  zk_final_price: number;
  type: string;
  pict_url: string;
  jump_url: string;
  buyers_amount?: number;
  item_id: string;
}

export interface CopywritingRequest {
  coupon_amount: number;
  title: string;
  zk_final_price: number;
  coupon_after_price: number;
  jump_url: string;
  type: string;
  recommend?: string;
  self_buy_commission?: number;
}

type SubCategoryKind = (typeof SubCategoryType)[keyof typeof SubCategoryType];

/** Configuration of a goods list: its categories and sort options. */
export interface SubCategory {
  category?: { id: number | string; name: string }[];
  sortList?: SortOption[];
  is_show_category?: boolean;
  is_show_sort?: boolean;
  [field: string]: unknown;
}

/**
 * Fallback page for the flash-sale and short-video lists. Both share this one object, so don't
 * change it in place.
 */
const noGoods = { list: [], nextPage: '' };

/**
 * Serves two readers: `getSubCategory` picks categories and sort options from the answer,
 * `getSubCategoryList` keeps the whole block.
 */
const goodsBlock = '/tbk/good-block/get-good-block';

const fixedTimes = ['00:00', '10:00', '12:00', '15:00', '20:00'];
/**
 * Numbers the slots upwards from `firstType`: with 1, "00:00" gets `hour_type` 1, "12:00" gets 3
 * and "20:00" gets 5. All five share one status.
 */
const fixedSlots = (firstType: number, status: number): FlashSlot[] =>
  fixedTimes.map((time, index) => ({ hour_type: firstType + index, time, status }));

/**
 * Being taken down outranks the sale's status. `Number` lets 1 and "1" count alike, and a missing
 * status reads as not started.
 */
function flashStatusText({ isDown, status }: Pick<FlashGoods, 'isDown' | 'status'>) {
  if (Number(isDown) === 1) return '已下架';
  return Number(status) === 1 ? '已开抢' : '即将开抢';
}

/** The server's flash-sale slots of today. */
export const getFlashSaleBarList = () => apiClient.get('/tbk/hao-dan-ku/get-fast-buy-time-list').then(listOf<FlashSlot>);

/** Today's slots between those of the day before and the day after. */
export async function getCompleteFlashSaleBarList(): Promise<FlashSlot[]> {
  // The day before takes `hour_type` 1 to 5 as started, the day after 11 to 15 with status 2. The
  // server's slots stand between them in the order they arrive. If that request fails, the whole
  // list rejects.
  return [...fixedSlots(1, 1), ...(await getFlashSaleBarList()), ...fixedSlots(11, 2)];
}

export async function getFlashGoodsList(params: { hour_type: number; min_id: number | string }): Promise<ChannelPage<FlashGoods>> {
  const page = recordOf<ChannelPage<FlashGoods>>(convert(await apiClient.get('/tbk/hao-dan-ku/get-fast-buy', params)), noGoods);
  // The computed fields follow the spread, so they replace what the server sent under the same
  // names. A missing or null commission becomes 0, and numeric text becomes a number.
  const list = page.list.map(goods => ({
    ...goods,
    flashStatusText: flashStatusText(goods),
    share_commission: Number(goods.share_commission ?? 0),
  }));
  return { ...page, list };
}

/**
 * `type` only selects the path and isn't sent; all other parameters are.
 */
export async function getSubCategory({ type, ...params }: { type: SubCategoryKind; [param: string]: unknown }) {
  const isHead = type === SubCategoryType.HeadSideslip;
  const answer = recordOf<Record<string, unknown>>(await apiClient.get(isHead ? '/tbk/category/top' : goodsBlock, params), {});
  // The categories stand under `list` in the answer for `HeadSideslip` and under `category_list`
  // otherwise. Callers find them under `category` in both cases, and the server's `sort` under
  // `sortList`.
  const category = listOf(isHead ? answer.list : answer.category_list);
  return convertFn<SubCategory>({ ...answer, category, sortList: listOf(answer.sort) });
}

/**
 * `config` holds request options and is kept out of the query, as is `type`. `T` is the caller's
 * claim about the answer; nothing here checks it.
 */
export async function getSubCategoryList<T = unknown>({
  type,
  config,
  ...params
}: {
  type: SubCategoryKind;
  config?: RequestOptions;
  [param: string]: unknown;
}) {
  const path = type === SubCategoryType.HeadSideslip ? '/tbk/search/super' : goodsBlock;
  const answer = await apiClient.get(path, params, config);
  // A filled list is converted as it stands. Anything else is read as a record with an empty
  // `item_list` and `sort` as fallback.
  return convertFn<T>(listOf(answer).length > 0 ? answer : recordOf(answer, { source_data: { item_list: [] }, sort: [] }));
}

/** Affiliate goods. */
export const goodsApi = {
  async getDetailsBase(item_id: string, item_type: string): Promise<GoodsDetail> {
    const detail = recordOf<GoodsDetail>(await apiClient.get('/tbk/detail/detail-aggregation', { item_id, item_type }), {
      small_images: [],
    });
    // Only the goods record itself is converted; the pictures and the recommendation stay as they
    // were read.
    return { ...detail, goodInfo: convertFn(detail.goodInfo) };
  },

  getDetailsGuess: async (item_id = '955433646836', item_type?: string) =>
    listOf<TbkGoods>(convertFn(await apiClient.get('/tbk/detail/guess', { item_id, item_type }))),

  getDetailsImgs: (item_id: string, item_type: string) =>
    apiClient.get('/tbk/detail/detail-images', { item_id, item_type }).then(listOf<string>),

  /** Who bought it lately. */
  getDetailsMsg: (order_id: string) =>
    apiClient.get('/tbk/home/headlinesorder', { order_id }).then(listOf<{ avatar: string; msg: string }>),

  /** What the shopping platform itself says of a goods: its shop and a review. Never rejects. */
  async getTbGoodInfoUrl(item_id: string) {
    // Takes two requests: the app's server names the address, then the platform is asked there. A
    // failure of either ends in `undefined`, so the caller can do without this extra.
    try {
      const address = await apiClient.get<string>('/tbk/detail/tb-detail-url', { item_id });
      // The five seconds limit this request only, not the one for the address.
      const reply = await axios.get<{ url?: string; data: TaobaoDetail }>(address, { timeout: 5000 });
      // A reply with a top-level `url` isn't taken as goods data and gives `undefined`, as does
      // any status but 200.
      return reply.status === 200 && reply.data.url === undefined ? taobaoSummary(reply.data.data) : undefined;
    } catch {
      return undefined;
    }
  },

  /** HTML of a JD goods' description. `page` is its address without the scheme. */
  async getJdDescription(page: string) {
    // Unlike `getTbGoodInfoUrl`, this rejects on a network failure or timeout, so the caller has
    // to handle it.
    const { data } = await axios.get<{ content?: string }>(`https://${page}`, { timeout: 5000 });
    // Missing or null content becomes empty text, never the word "undefined".
    return String(data?.content ?? '');
  },

  getYongjin: (zk_final_price?: number, commission_rate?: number | string) =>
    apiClient
      .get('/tbk/detail/commission', { zk_final_price, commission_rate })
      .then(answer => recordOf<{ upgrade_tip?: string }>(answer, {})),

  getSharePoster: (params: PosterRequest) => apiClient.post<{ poster_url: string }>('/tbk/detail/poster', params),

  getShareCopywriting: (params: CopywritingRequest) =>
    apiClient.post<{ copywriting: string; copy_content: string }>('/tbk/detail/copywriting', params),

  doSuperSearch: async () => listOf<TbkGoods>(convertFn(await apiClient.get('/tbk/search/super'))),

  /** Short-video goods; nothing when the server has none. */
  async getTiktokList(params: { min_id: number | string; back: number; cat_id: number | string }) {
    const page = await apiClient.get('/tbk/hao-dan-ku/get-trill-data', params);
    // An answer that isn't a record gives `undefined` instead of an empty page, so the caller can
    // tell the two apart.
    return isRecord(page) ? recordOf<ChannelPage>(convert(page), noGoods) : undefined;
  },

  getTiktokCategory: withAsyncCatch(() =>
    apiClient.get('/tbk/hao-dan-ku/get-trill-category-list').then(listOf<{ id: number; name: string }>),
  ),

  getFlashSaleBarList,
  getCompleteFlashSaleBarList,
  getFlashGoodsList,
  getSubCategory,
  getSubCategoryList,
};
