import { apiClient } from '~/http/apiClient';
import { isRecord } from '~/utils/checks';
import { foundOr, fromJson, listOf, recordOf, withCodes } from '~/utils/replies';
import { cartApi } from './cartApi';
import type {
  FavoriteStatus,
  LiveRoomPage,
  MallFavorite,
  MallGoods,
  MallGoodsReview,
  MallSku,
  MallSpecGroup,
  OpenGroup,
  ReviewPage,
} from './makerGoodsTypes';

type Id = number | string;

const groupOf = (group: unknown) => withCodes(recordOf<OpenGroup>(group, { leader_name: '' }), ['remain_num', 'stopped_at', 'type']);

function goodsOf(answer: unknown): MallGoods {
  const goods = withCodes(
    recordOf<MallGoods>(answer, { title: '', description: '', shop_name: '', shop_logo: '', body: '', limit_num: 0, buy_num: 0 }),
    [
      'stock',
      'status',
      'is_on_sale',
      'limit_num',
      'buy_num',
      'booking_type',
      'is_stage',
      'is_group_buy',
      'group_buy_start_time',
      'group_buy_end_time',
      'has_coupon',
      'is_upgrade',
      'task_id',
      'is_have',
    ],
  );
  return {
    ...goods,
    booking_type: goods.booking_type ?? 1,
    images: listOf<string>(fromJson(goods.images)),
    spec_list: listOf(fromJson(goods.spec_list)).map(group => recordOf<MallSpecGroup>(group, { name: '', attr: {} })),
    stage_info: listOf(fromJson(goods.stage_info)),
    good_ids: listOf(fromJson(goods.good_ids)),
    group_buy: isRecord(goods.group_buy) ? groupOf(goods.group_buy) : undefined,
  };
}

const skuOf = (answer: unknown): MallSku => {
  const sku = withCodes(recordOf<MallSku>(answer, { stock: 0 }), ['stock']);
  const spec: unknown = fromJson(sku.spec);
  return { ...sku, spec: (isRecord(spec) ? Object.values(spec) : listOf(spec)).map(Number) };
};

const reviewOf = (answer: unknown): MallGoodsReview => {
  const review = withCodes(recordOf<MallGoodsReview>(answer, { avatar: '', nickname: '', content: '' }), ['score']);
  return { ...review, images: listOf<string>(fromJson(review.images)) };
};

/** The self-run mall's goods. */
export const makerGoodsApi = {
  fetchGoodsDetail: (params: { goods_id: Id; app_user_id?: Id }) =>
    apiClient.post('/maker/good/info', params).then(foundOr('商品不存在')).then(goodsOf),

  /** All SKUs; with `spec_str`, the chosen attributes' ids joined by "-", the one that has them, or an empty list. */
  fetchSpeclist: (params: { goods_id: Id; app_user_id?: Id; spec_str?: string }) =>
    apiClient.post('/maker/good/spec-list', params).then(answer => (isRecord(answer) ? skuOf(answer) : listOf(answer).map(skuOf))),

  async fetchDvaluatelists(params: { goods_id: Id; page?: number; page_size?: number }): Promise<ReviewPage> {
    const page = recordOf<ReviewPage>(await apiClient.post('/maker/good/evaluate-list', params), {
      list: [],
      total_count: 0,
      page_count: 0,
    });
    return { list: page.list.map(reviewOf), total_count: Number(page.total_count), page_count: Number(page.page_count) };
  },

  cartAdd: cartApi.cartAdd,

  favoriteStatus: (params: { item_id: Id; type: 'ZY' }) =>
    apiClient.post('/favorite/status', params).then(answer => recordOf<FavoriteStatus>(answer, { status: false })),
  favoriteAdd: (params: MallFavorite) => apiClient.post('/favorite/add', params),
  favoriteDelete: (params: MallFavorite) => apiClient.get('/favorite/delete', params),

  goodsCheckStock: (params: object = {}) => apiClient.post('/maker/good/check-stock', params),

  async getGroupList(params: { goods_id: Id; page: number; page_size: number }) {
    const page = recordOf<{ list: OpenGroup[]; total_count: number }>(await apiClient.post('/maker/good/group-list', params), {
      list: [],
      total_count: 0,
    });
    return { list: page.list.map(groupOf), total_count: Number(page.total_count) };
  },

  /** Whether the user may join the group; 0 begins a new one. */
  CheckGroupBuy: (params: { group_buy_id: Id; goods_id: Id; num?: number }) => apiClient.post('/maker/good/check-group-buy', params),

  getLiveList: (params: { start: number; limit: number }) =>
    apiClient.get('/live-info/get', params).then(answer => recordOf<LiveRoomPage>(answer, { list: [] })),
};
