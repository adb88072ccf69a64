import { apiClient } from '~/http/apiClient';
import { isRecord } from '~/utils/checks';
import { foundOr, listOf, recordOf, withCodes } from '~/utils/replies';
import type {
  OtoAddCartRequest,
  OtoGoodsCategory,
  OtoGoodsDetail,
  OtoGoodsReview,
  OtoLuckyInfo,
  OtoLuckyUser,
  OtoRecommendItem,
  OtoRegionalAgency,
  OtoShopGoods,
  OtoShopGoodsPage,
  OtoUpgradeTips,
} from './otoGoodsTypes';
import type { Amount } from './userCenterTypes';

type Id = number | string;

interface GoodsPageQuery {
  goods_id: Id;
  page: number;
  page_size: number;
}

const noDetail: Partial<OtoGoodsDetail> = {
  type_name: '',
  title: '',
  introduction: '',
  description: '',
  manual: '',
  tip: '',
  panic: '',
  left: '',
  discount: 0,
  credit: 0,
  show_credit: 0,
  share_commission: 0,
  self_buy_commission: 0,
  spec_list: [],
  sku: [],
  image_list: [],
  video: '',
  shop_name: '',
  shop_logo: '',
  shop_address: '',
  distance: 0,
  average_spend: 0,
  contact_mobile: '',
  cart_num: 0,
  task_id: 0,
  task_amount: 0,
  publish_start_at: 0,
  publish_end_at: 0,
  return_info: '',
  buy_limit_info: '',
  expire_info: '',
};

function readTips(answer: unknown): OtoUpgradeTips {
  const tips = recordOf<OtoUpgradeTips>(answer, { level_name: '', text_info: '', commission_amount: '' });
  return { ...tips, text_info: String(tips.text_info) };
}

function readGoods(answer: unknown): OtoGoodsDetail {
  const goods = withCodes(recordOf<OtoGoodsDetail>(answer, noDetail), [
    'type',
    'stock',
    'discount',
    'show_credit',
    'distance',
    'average_spend',
    'cart_num',
    'task_id',
    'is_have',
    'publish_start_at',
    'publish_end_at',
    'now',
    'subscribe_info',
  ]);
  const { lucky_info, upgrade_tips, regional_agency } = goods;
  return {
    ...goods,
    video: String(goods.video),
    lucky_info: isRecord(lucky_info)
      ? withCodes(recordOf<OtoLuckyInfo>(lucky_info, { rule: '', group_num_total: 0, pay_num: 0, buy_num: 0 }), [
          'process_status',
          'group_num_total',
          'pay_num',
          'buy_num',
          'after_sale',
        ])
      : undefined,
    upgrade_tips: isRecord(upgrade_tips) ? readTips(upgrade_tips) : undefined,
    regional_agency: isRecord(regional_agency) ? withCodes(regional_agency as OtoRegionalAgency, ['regional_status']) : undefined,
  };
}

const listItemCodes = ['source_type', 'stock', 'publish_start_at', 'publish_end_at', 'upgrade_earn'] as const;

const readListItem = <T extends OtoRecommendItem>(item: unknown) =>
  withCodes(recordOf<OtoRecommendItem>(item, { title: '', source_type: 0, share_commission: 0 }), listItemCodes) as T;

const readReview = (review: unknown) =>
  recordOf<OtoGoodsReview>(review, {
    nickname: '',
    score: 0,
    content: '',
    images: [],
    evaluate_time: 0,
    goods_sku_spec: '',
    reply_time: 0,
  });

/** Counts come as numbers or as texts. */
const noPage = { list: [] as unknown[], total_count: 0, now: 0, cart_num: 0 };
const readPage = (answer: unknown) => withCodes(recordOf<typeof noPage>(answer, noPage), ['total_count', 'now', 'cart_num']);

/** Goods of local life, and those that a local shop sells. */
export const otoGoodsApi = {
  productDetail: (params: { goods_id: Id; latitude: Amount; longitude: Amount }) =>
    apiClient.get('/o2o/good/detail', params).then(foundOr('商品不存在')).then(readGoods),

  async goodRateList(params: GoodsPageQuery) {
    const { list, total_count } = readPage(await apiClient.get('/o2o/good/rate-list', params));
    return { list: list.map(readReview), total_count };
  },

  /** Refused when so many can't be bought: with 4004 when the goods are gone. */
  productCheckStock: (params: { goods_id: Id; num: Amount }) => apiClient.get('/o2o/good/check-stock', params),

  /** Whether the user is told when the sale begins. */
  goodBook: (params: { goods_id: Id; action: 'add' | 'remove' }) => apiClient.get('/o2o/good/booking', params),

  /** Reports a visit. The server spells the name without an "s". */
  goodVP: (params: { good_id: Id }) => apiClient.post('/o2o/good/vp', params),

  async getRecommendList(params: GoodsPageQuery) {
    const { list, total_count, now } = readPage(await apiClient.get('/o2o/good/recommend-list', params));
    return { list: list.map(readListItem<OtoRecommendItem>), total_count, now };
  },

  /** Who takes part in a lucky group-buy; with `is_win` 1 those who got the goods. */
  async getLuckUsers(params: GoodsPageQuery & { is_win?: 1 }) {
    const { list, total_count } = readPage(await apiClient.get('/o2o/good/lucky-users', params));
    return { list: list as OtoLuckyUser[], total_count };
  },

  shopMarketCategory: (params: { shop_id: Id; is_basic?: 1 }) =>
    apiClient.get('/o2o/shop/goods-category', params).then(listOf<OtoGoodsCategory>),

  /** Category 0 holds the shop's hot goods, 2 its lucky group-buys. `goods_type` 2: only what is delivered. */
  async shopMarketCategoryShopList(params: {
    shop_id: Id;
    category_id: Id;
    page: number;
    page_size: number;
    is_category?: Id;
    goods_type?: 2;
  }): Promise<OtoShopGoodsPage> {
    const page = readPage(await apiClient.get('/o2o/shop/goods-list', params));
    return { ...page, list: page.list.map(readListItem<OtoShopGoods>) };
  },
};

export const otoAddCartApi = {
  /** Puts goods into the local-life cart. Emit "RefreshOtoCar" after it. */
  addCart: (request: OtoAddCartRequest) => apiClient.get('/o2o/cart/add', request),
};
