import { shopApiClient } from '~/http/shopApiClient';
import { pictureForm } from '~/http/uploadForm';
import { serverFault } from '~/utils/failureText';
import { foundOr, isOn, listOf, recordOf, typed, withCodes } from '~/utils/replies';
import type { Amount } from './userCenterTypes';

/** The least and the most of a price, in percent, that points may pay. */
interface CreditRange {
  credit_deduct_rate_min: Amount;
  credit_deduct_rate_max: Amount;
}

/** What the operator has set for the shop. */
export interface ShopBasicInfo {
  /** The points: their name and unit; `exchange_need_credit` of them are worth `exchange_to_yuan`. */
  credit: { credit_name: string; credit_unit: string; exchange_need_credit: Amount; exchange_to_yuan: Amount };
  /** For goods. */
  credit_range: CreditRange;
  /** For bills paid in the shop. */
  bill_credit_range: CreditRange;
  audit_goods: number | string;
  /** The usual commission of bills paid in the shop, in percent. */
  check_bill_rate: Amount;
  /** 2: the shop's tasks run through the platform. */
  task_mode: number | string;
  /** Percent. */
  task_pay_rate: Amount;
  /** The account owns the shop, and may publish tasks. */
  is_master: boolean;
}

const noRange: CreditRange = { credit_deduct_rate_min: '', credit_deduct_rate_max: '' };

export const noBasicInfo: ShopBasicInfo = {
  credit: { credit_name: '', credit_unit: '', exchange_need_credit: '', exchange_to_yuan: '' },
  credit_range: noRange,
  bill_credit_range: noRange,
  audit_goods: '',
  check_bill_rate: '',
  task_mode: '1',
  task_pay_rate: '',
  is_master: false,
};

/** A property and its value, such as 尺寸 and 6寸. */
export interface SpecPair {
  spec_text: string;
  spec_value: string;
}

/** What can be bought of goods with specs. */
export interface GoodsSpecItem {
  /** 0 for one that the server doesn't know yet. */
  id: number;
  /** The list price. */
  price: Amount;
  sales_price: Amount;
  stock: Amount;
  /** The merchant is warned at this stock. */
  warn_stock: Amount;
  /** Kilograms. */
  scale: Amount;
  /** One pair; with specs of two levels the first level's and the second's. */
  spec_info: SpecPair[];
}

/** All specs under one value of the first level. */
export interface GoodsSpecGroup {
  name: string;
  children: GoodsSpecItem[];
}

/** Goods as their merchant sees them: regular ones, those of a timed sale and those of a lucky group-buy. */
export interface MerchantGoods {
  id: number;
  title: string;
  category_id: number | string;
  /** 1 used in the shop, 2 delivered, 3 a service, which only the merchants' web pages can change. */
  type: number;
  /** The first is the cover. */
  image_list: string[];
  video: string;
  sales_price: Amount;
  /** The list price. */
  price: Amount;
  stock: Amount;
  /** Kilograms. */
  scale: Amount;
  /** The merchant is warned at this stock. */
  warn_stock: Amount;
  /** Goods are sorted by it. */
  weight: Amount;
  /** What the one who recommended the goods gets, in percent of the price. */
  commission_rate: Amount;
  /** The part of the price that points are reckoned from, in percent. */
  credit_discount_rate: Amount;
  /** 1: points and their worth are whole numbers. */
  discount_int: number;
  introduction: string;
  /** HTML, as are `manual` and `lucky_rule`. */
  description: string;
  manual: string;
  /** The `FreightTemplate` of delivered goods; 0 for none. */
  freight_id: number;
  /** 1 on the shelf, 0 off it. */
  is_sale: number;
  /** 1: stands among the shop's recommended goods. */
  is_recommend: number;
  /** 1 under review, 2 approved, 3 rejected. */
  audit_status: number;
  /** 0 regular, 1 of a timed sale, 2 of a lucky group-buy. */
  source_type: number;
  /** The number of levels. */
  spec_type: number;
  spec_list: GoodsSpecItem[] | GoodsSpecGroup[];
  /** Takes part in a promotion and can't be changed. */
  is_promotion: boolean;
  /** How many a buyer may have; "0" for any number. */
  limit_num: Amount;
  /** 1: to be booked a day before. */
  subscribe_info: number;
  /** When goods of a timed sale or a lucky group-buy are sold, in seconds. Unset it is 0 or an empty text, like the other times. */
  publish_start_at: Amount;
  publish_end_at: Amount;
  /** When goods bought there can be used in the shop. */
  publish_activated_at: Amount;
  publish_expired_at: Amount;
  /** Shipped within so many days. */
  publish_send_expired_time: Amount;
  /** Where lucky goods are offered: JSON text of province, city and district codes. */
  publish_area: string | null;
  return_info: string;
  lucky_rule?: string;
  /** Who wins, of how many. */
  lucky_buy_num?: Amount;
  lucky_group_num_total?: Amount;
  /** 1: winners may return the goods; 2: they may not. */
  lucky_after_sale?: number;
  /** 1 cloned from regular goods, 2 made new. */
  lucky_source?: number;
}

/** Goods as lists hold them, without their texts. */
export interface ListedGoods extends MerchantGoods {
  /** Why the review has rejected them. */
  audit_fail_reason: string;
  /** When they are sold, to read. */
  publish_txt: string;
  /** The specs to choose from; each `spec_list` is the JSON text of a record of values by property. */
  lucky_sku: { id: number; spec_list: string }[];
}

type LaterFields = 'id' | 'audit_status' | 'subscribe_info';

/** Goods in an editor. New ones lack what the server gives them. */
export type EditedGoods = Omit<MerchantGoods, LaterFields> & Partial<Pick<MerchantGoods, LaterFields>>;

/** Goods as they are sent: all specs in one list, those of two levels group after group. */
export type GoodsToSave = Omit<EditedGoods, 'spec_list'> & { spec_list: GoodsSpecItem[] };

export interface MerchantGoodsPage {
  list: ListedGoods[];
  page: { page_count: number; total_count: number };
}

export interface ShopGoodsCategory {
  id: number | string;
  title: string;
  weight: Amount;
  /** 1 enabled, 2 disabled. */
  is_enable: number;
}

export interface FreightTemplate {
  id: number;
  name: string;
}

/** In every field 0 stands for any. */
export interface MerchantGoodsQuery {
  /** 1 under review, 2 approved, 3 rejected. */
  audit_status?: number;
  /** Of a timed sale: 1 to come, 2 running, 3 over. */
  publish_status?: number;
  /** 1 on sale, 2 not. */
  is_sales?: number;
  /** 1 for used in the shop, 2 for delivered, 3 for services. */
  type?: number;
  /** Of a lucky group-buy: 1 to come, 2 running, 4 over. */
  lucky_process_status?: number;
  category_id?: number | string;
  title?: string;
  is_promote?: number;
  /** 0 regular goods, 1 those of a timed sale, 2 those of a lucky group-buy. */
  source_type?: number;
  /** 1: with `lucky_sku`. */
  with_lucky_sku?: number;
  page?: number;
  page_size?: number;
}

export type GoodsOperation = 'up' | 'down' | 'delete';

const codes = [
  'type',
  'discount_int',
  'freight_id',
  'is_sale',
  'is_recommend',
  'audit_status',
  'source_type',
  'spec_type',
  'subscribe_info',
  'publish_start_at',
  'publish_end_at',
  'publish_activated_at',
  'publish_expired_at',
  'lucky_after_sale',
  'lucky_source',
] as const;

const plainSpec = { id: 0, price: '', sales_price: '', stock: '', warn_stock: '', scale: '', spec_info: [] };
const specOf = (answer: unknown) => withCodes(recordOf<GoodsSpecItem>(answer, plainSpec), ['id']);
const groupOf = (answer: unknown) => {
  const group = recordOf<GoodsSpecGroup>(answer, { name: '', children: [] });
  return { ...group, children: group.children.map(specOf) };
};

/** All fields of the answer stay, for an update sends them back. */
function goodsOf(answer: unknown): MerchantGoods {
  const texts = { title: '', introduction: '', description: '', manual: '', video: '', return_info: '' };
  const amounts = { sales_price: '', price: '', stock: '', scale: '', warn_stock: '', weight: '' };
  const states = { type: 1, source_type: 0, spec_type: 0, publish_start_at: 0, publish_end_at: 0 };
  const goods = withCodes(recordOf<MerchantGoods>(answer, { ...texts, ...amounts, ...states, image_list: [], spec_list: [] }), codes);
  const spec_list = goods.spec_type === 2 ? goods.spec_list.map(groupOf) : goods.spec_list.map(specOf);
  return { ...goods, spec_list, is_promotion: isOn(goods.is_promotion) || String(goods.is_promotion) === 'true' };
}

const listedOf = (answer: unknown) => recordOf<ListedGoods>(goodsOf(answer), { audit_fail_reason: '', publish_txt: '', lucky_sku: [] });

/** A film of 30 MB on a weak network. */
const filmTime = 5 * 60_000;

/** Gives the address of the stored file. */
async function upload(kind: 'image' | 'video', file: { path: string; filename?: string }, timeout?: number) {
  const form = await pictureForm(file, kind);
  form.append('category', 'goods');
  const answer = await shopApiClient.postfile(`/api/common/upload-${kind}`, form, timeout ? { timeout } : {});
  const { upload_url } = recordOf<{ upload_url: string }>(answer, { upload_url: '' });
  if (!upload_url) throw { message: serverFault };
  return upload_url;
}

/** The goods of the signed-in merchant's shop. */
export const shopGoodsService = {
  getCommonConfig: () => shopApiClient.get('/api/common/config').then(answer => recordOf<ShopBasicInfo>(answer, noBasicInfo)),
  /** The usual commission of a kind of goods, in percent. */
  getSettingDefault: (params: { source_type: number }) =>
    shopApiClient
      .get('/api/setting/default', params)
      .then(answer => recordOf<{ commission_rate: Amount }>(answer, { commission_rate: '' })),
  /** `rebate_mode` 1: points lower the price; otherwise buyers earn them. */
  getConfigIntegral: () =>
    shopApiClient
      .get('/api/config/integral')
      .then(answer =>
        recordOf<{ app_config_credit: { rebate_mode: number | string } }>(answer, { app_config_credit: { rebate_mode: '' } }),
      ),
  getAvailableList: () =>
    shopApiClient
      .get('/api/freight/available-list')
      .then(answer => listOf(answer).map(entry => withCodes(recordOf<FreightTemplate>(entry, { name: '' }), ['id']))),

  getGoodsIndex: (params: MerchantGoodsQuery = {}) =>
    shopApiClient.get('/api/goods/index', params).then((answer): MerchantGoodsPage => {
      const { list, page } = recordOf<MerchantGoodsPage>(answer, { list: [], page: { page_count: 0, total_count: 0 } });
      return { list: list.map(listedOf), page: typed(page, { page_count: 'number', total_count: 'number' }) };
    }),
  getGoodsDetail: (params: { id: number }) => shopApiClient.get('/api/goods/detail', params).then(foundOr('商品不存在')).then(goodsOf),
  goodsAdd: (params: GoodsToSave) => shopApiClient.post('/api/goods/add', params),
  goodsUpdate: (params: GoodsToSave) => shopApiClient.post('/api/goods/update', params),
  /** Puts goods on the shelf, takes them down or deletes them. */
  goodsOperate: (params: { ids: number[]; category: GoodsOperation }) => shopApiClient.post('/api/goods/operate', params),

  /** Both take what the picker gave, and answer the file's address. */
  uploadImage: (file: { path: string; filename?: string }) => upload('image', file),
  uploadVideo: ({ path, filename }: { path: string; filename?: string }) =>
    upload('video', { path, filename: filename || 'video.mp4' }, filmTime),

  goodsCategoryList: (params: { is_enable?: number; no_limit?: number; page?: number; page_size?: number } = {}) =>
    shopApiClient.get('/api/goods-category/list', params).then(answer => ({
      list: listOf(recordOf<{ list: unknown[] }>(answer).list).map(entry =>
        withCodes(recordOf<ShopGoodsCategory>(entry, { title: '', weight: '', is_enable: 1 }), ['is_enable']),
      ),
    })),
  goodsCategoryAdd: (params: Omit<ShopGoodsCategory, 'id'>) => shopApiClient.post('/api/goods-category/add', params),
  goodsCategoryEdit: (params: ShopGoodsCategory) => shopApiClient.post('/api/goods-category/edit', params),
  goodsCategoryDelete: (params: Pick<ShopGoodsCategory, 'id'>) => shopApiClient.post('/api/goods-category/delete', params),
  goodsCategoryChangeStatus: (params: object) => shopApiClient.post('/api/goods-category/change-status', params),
};
