import { apiClient } from '~/http/apiClient';
import type { RequestOptions } from '~/http/types';
import type { SortOption, TbkGoods } from './goodsTypes';

/** Conditions of an affiliate search, with the page to load. */
export interface SearchConditions {
  page_no: number;
  page_size?: number;
  [condition: string]: unknown;
}

/** Search of the affiliate guide. */
export const searchAPI = {
  loadHotWords: () => apiClient.get<string[]>('/tbk/search/hot-words'),
  loadSuggestKeywords: (params: { keywords: string }, options?: RequestOptions) =>
    apiClient.get<string[]>('/tbk/search/suggest-keywords', params, options),
  loadSearchGoodsList: (params: SearchConditions) => apiClient.get<TbkGoods[]>('/tbk/search/super', params),
  /** The module of the search page carries the sort options of its results. */
  loadSearchPageSortList: () => apiClient.get<{ sort: SortOption[] }>('/tbk/category/module-detail', { id: 15 }),

  async loadSearchConfig() {
    const answer = await apiClient.get<{ tk_search_show_mode: string; tk_search_range: string }>('/config/taoke/search');
    const mode = Number(answer.tk_search_show_mode);
    const range = Number(answer.tk_search_range);
    return { hasCoupon: mode === 2, needCtrlCoupon: mode !== 3, isAllRange: range !== 2, needRange: range !== 3 };
  },
};
