import { apiClient } from '~/http/apiClient';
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
  loadHomeCategory: (params: object = {}) => apiClient.get<{ list: HomeCategory[] } | null>('/tbk/category/top', params),

  async loadHomeSwiperData(params: object = {}) {
    const brands = await apiClient.get<Brand[] | null>('/tbk/home/brand', params);
    return brands?.map(({ color, img, url }) => ({ color, img, link: url }));
  },

  loadHomeHeadlines: () => apiClient.get<Headline[]>('/tbk/home/headlines'),
  loadHomeModules: () => apiClient.get('/tbk/category/module'),
  loadHomeGoodsList: (params: { mod_id: number | string; page_no: number; page_size: number }) =>
    apiClient.get<TbkGoods[]>('/tbk/search/super', params),
  loadModuleDetail: (params: object) => apiClient.get('/tbk/category/module-detail', params),
};
