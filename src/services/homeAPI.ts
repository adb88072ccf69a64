import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';
import type { TbkGoods } from './goodsTypes';

export interface HomeCategory {
  id: number | string;
  name: string;
  [field: string]: unknown;
}

export interface Headline {
  uname: string;
  msg: string;
  commission: number | string;
}

interface Brand {
  color: string;
  img: string;
  url: string;
}

/** Home data of the affiliate guide. */
export const homeAPI = {
  loadHomeCategory: (params: object = {}) =>
    apiClient.get('/tbk/category/top', params).then(answer => recordOf<{ list: HomeCategory[] }>(answer, { list: [] })),

  async loadHomeSwiperData(params: object = {}) {
    const brands = listOf<Brand>(await apiClient.get('/tbk/home/brand', params));
    return brands.map(({ color, img, url }) => ({ color, img, link: url }));
  },

  loadHomeHeadlines: () => apiClient.get('/tbk/home/headlines').then(listOf<Headline>),
  loadHomeModules: () => apiClient.get('/tbk/category/module'),
  loadHomeGoodsList: (params: { mod_id: number | string; page_no: number; page_size: number }) =>
    apiClient.get('/tbk/search/super', params).then(listOf<TbkGoods>),
  loadModuleDetail: (params: object) => apiClient.get('/tbk/category/module-detail', params),
};
