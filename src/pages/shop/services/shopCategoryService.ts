import { shopApiClient } from '~/http/shopApiClient';
import { listOf, recordOf, typed } from '~/utils/replies';

type Code = number | string;

/** A service that the shop offers at the customer's home. */
export interface ShopServiceCategory {
  home_category_id: Code;
  category_name: string;
  introduction: string;
  image: string;
}

/** Ids of the levels; one that wasn't chosen is empty or 0. */
export interface AreaIds {
  province_id?: Code | null;
  city_id?: Code | null;
  district_id?: Code | null;
  street_id?: Code | null;
}

interface NamedArea extends AreaIds {
  /** Names of the levels, joined by "-". */
  area: string;
}

/** Where the shop offers a service. */
export interface ShopServiceArea extends NamedArea {
  id: Code;
  /** 1: approved. */
  audit_status: number;
  /** Of a later change to an approved area. */
  review_status: number;
  /** The area as that change would have it. */
  o2oHomeShopCategory?: NamedArea | null;
}

/** One of the platform's services. */
export interface ServiceChoice {
  id: Code;
  name: string;
}

/** After this time an order that nobody has taken is cancelled. */
export interface OrderTakingTime {
  hour: Code;
  minute: Code;
}

const areaOf = (answer: unknown) =>
  typed(recordOf<ShopServiceArea>(answer, { id: '', area: '' }), { audit_status: 'number', review_status: 'number' });

/** Services at home and where the shop offers them. */
export const shopCategoryService = {
  /** `audit_status`: 0 under audit, 1 approved, 2 refused, 3 off the shelf. */
  getCategoryList: (params: { page?: number; page_size?: number; audit_status?: number } = {}) =>
    shopApiClient.get('/api/shop-category/list', params).then(answer => {
      const { list, total } = recordOf<{ list: unknown[]; total: Code }>(answer, { list: [], total: 0 });
      const categories = list.map(item =>
        recordOf<ShopServiceCategory>(item, { home_category_id: '', category_name: '', introduction: '', image: '' }),
      );
      return { list: categories, total: Number(total) || 0 };
    }),

  setShopCategory: (params: Partial<OrderTakingTime> = {}) => shopApiClient.post('/api/shop-category/config', params),

  setCategorySave: (params: { category_id?: Code; spec_list?: (Required<AreaIds> & { id: Code })[] } = {}) =>
    shopApiClient.post('/api/shop-category/save', params),

  /** Those that the shop can still apply for; with `is_filter` 0 all. */
  getCategoryShowList: (params: { is_filter?: 0 } = {}) =>
    shopApiClient
      .get('/api/shop-category/category-list', params)
      .then(answer => listOf(answer).map(item => recordOf<ServiceChoice>(item, { id: '', name: '' }))),

  getDetails: (params: { category_id?: Code } = {}) =>
    shopApiClient.get('/api/shop-category/detail', params).then(answer => {
      const { category_name, spec_list } = recordOf<{ category_name: string; spec_list: unknown[] }>(answer, {
        category_name: '',
        spec_list: [],
      });
      return { category_name, spec_list: spec_list.map(areaOf) };
    }),

  getShopCategory: (params: object = {}) =>
    shopApiClient
      .get('/api/shop-category/get-shop-config', params)
      .then(answer => recordOf<OrderTakingTime>(answer, { hour: '', minute: '' })),
};
