import { apiClient } from '~/http/apiClient';
import { recordOf } from '~/utils/replies';
import type { Amount } from './userCenterTypes';

/** The mini-program page that a printed code and a card open. Every field also goes into the code's address. */
export interface MiniShare {
  page: string;
  scene: string;
  [field: string]: unknown;
}

/** What the server says about every shared thing. */
interface ShareAnswer {
  mini_share: MiniShare;
  /** The web page that opens where the mini program can't. */
  qr_code: { url: string };
  /** The poster's top band. */
  poster_share_image: string;
  /** The ground of the mini-program card. */
  mini_app_share_image: string;
  /** The words under the printed code. */
  mini_app_bottom_content: string;
}

export interface OtoGoodsShare extends ShareAnswer {
  title: string;
  /** Addresses, as a list or as its JSON text. */
  image_list: string | string[];
  shop_logo: string;
  shop_name: string;
  sales_price: Amount;
  price: Amount;
  /** Lucky group-buy goods only. */
  lucky: { group_num_total: number; pay_num: number };
  /** Who shares; absent when the server names nobody. */
  user?: { avatar: string; nickname: string } | null;
}

export interface OtoShopShare extends ShareAnswer {
  name: string;
  city_name: string;
  logo: string;
  show_address: string;
  average_spend: Amount;
  /** 1: the shop offers pay-the-bill. */
  checkBill?: number;
  /** The discount of pay-the-bill, shown before "折". */
  deduct?: Amount;
  /** The cash-back of pay-the-bill in percent. */
  credit_deduct?: Amount;
  [field: string]: unknown;
}

export interface ZyGoodsShare extends ShareAnswer {
  goods_name: string;
  image: string;
  goods_price: Amount;
  goods_origin_price: Amount;
  shop_logo: string;
  shop_name: string;
}

export interface ZyShopShare extends ShareAnswer {
  shop_name: string;
  shop_logo: string;
  shop_min_price: Amount;
  good_list: { logo: string }[];
  /** Shown for a shop without goods. */
  mall_shop_default_image: string;
}

export interface ZyLuckShare extends ShareAnswer {
  title: string;
  logo: string;
  price: Amount;
  origin_price: Amount;
  total_num: number;
  join_num: number;
  reward_amount: Amount;
}

export interface OtoListShare {
  mini_share: MiniShare;
  config: {
    popular_goods_list_poster: string;
    popular_goods_list_share_content: string;
    popular_goods_list_share_image: string;
  };
}

/** Of goods that may be no lucky group-buy. */
export type PlainOtoGoodsShare = Omit<OtoGoodsShare, 'lucky'> & Partial<Pick<OtoGoodsShare, 'lucky'>>;

/** A goods of a material: of local life or of the mall. */
export type MaterialShareGoods = PlainOtoGoodsShare | (ZyGoodsShare & Pick<OtoGoodsShare, 'image_list'>);

export interface MaterialShare {
  goods_list: MaterialShareGoods[];
  /** 1: one goods, and each of its pictures makes a poster. */
  item_mode: number;
}

type Id = number | string;

/** Without `mini_share` there is nothing to share: such an answer fails. */
const noLinks = { qr_code: { url: '' } };
const noListPictures = { popular_goods_list_poster: '', popular_goods_list_share_content: '', popular_goods_list_share_image: '' };

/** The data behind posters and mini-program cards. */
export const shareApi = {
  otoGoodsShare: (params: { id?: Id } = {}) =>
    apiClient
      .get('/o2o/share/goods', params)
      .then(answer => recordOf<OtoGoodsShare>(answer, { ...noLinks, lucky: { group_num_total: 0, pay_num: 0 } })),
  otoShopShare: (params: { id?: Id } = {}) =>
    apiClient.get('/o2o/share/shop', params).then(answer => recordOf<OtoShopShare>(answer, noLinks)),
  zyShopShare: (params: { shop_id?: Id } = {}) =>
    apiClient.post('/maker/share/shop', params).then(answer => recordOf<ZyShopShare>(answer, { ...noLinks, good_list: [] })),
  zyGoodsShare: (params: { good_id?: Id } = {}) =>
    apiClient.post('/maker/share/good-info', params).then(answer => recordOf<ZyGoodsShare>(answer, noLinks)),
  homeShare: (params: { id?: Id; type?: string } = {}) => apiClient.get<{ mini_share: MiniShare }>('/poster/home-page', params),
  otoListShare: (params: { id?: Id } = {}) =>
    apiClient.get('/o2o/share/popular', params).then(answer => recordOf<OtoListShare>(answer, { config: noListPictures })),
  zyLuckGoodsShare: (params: { cycle_id?: Id } = {}) =>
    apiClient.post('/maker/share/lucky', params).then(answer => recordOf<ZyLuckShare>(answer, noLinks)),
  /** Puts a drawn poster where other apps can load it, and gives its address. */
  uploadPoster: (file: string) => apiClient.uploadImage<string>('/maker/upload/image', file),
  sucaiShare: (params: { material_id?: Id } = {}) =>
    apiClient.post('/material/share', params).then(answer => recordOf<MaterialShare>(answer, { goods_list: [] })),
};
