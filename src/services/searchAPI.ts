import { apiClient } from '~/http/apiClient';
import type { RequestOptions } from '~/http/types';
import { listOf, recordOf } from '~/utils/replies';
import type { SortOption, TbkGoods } from './goodsTypes';

/** Conditions of an affiliate search, with the page to load. */
export interface SearchConditions {
  page_no: number;
  page_size?: number;
  [condition: string]: unknown;
}

/** Search of the affiliate guide. */
export const searchAPI = {
  loadHotWords: () => apiClient.get('/tbk/search/hot-words').then(listOf<string>),
  loadSuggestKeywords: (params: { keywords: string }, options?: RequestOptions) =>
    apiClient.get('/tbk/search/suggest-keywords', params, options).then(listOf<string>),
  loadSearchGoodsList: (params: SearchConditions) => apiClient.get('/tbk/search/super', params).then(listOf<TbkGoods>),
  /** The module of the search page carries the sort options of its results. */
  loadSearchPageSortList: () =>
    apiClient.get('/tbk/category/module-detail', { id: 15 }).then(answer => recordOf<{ sort: SortOption[] }>(answer, { sort: [] })),

  async loadSearchConfig() {
    const answer = recordOf(await apiClient.get('/config/taoke/search'), { tk_search_show_mode: '', tk_search_range: '' });
    const mode = Number(answer.tk_search_show_mode);
    const range = Number(answer.tk_search_range);
    return { hasCoupon: mode === 2, needCtrlCoupon: mode !== 3, isAllRange: range !== 2, needRange: range !== 3 };
  },
};
