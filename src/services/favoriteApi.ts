import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';

export interface FavoriteRecord {
  /** Whether it is a favourite now; not sent. */
  oldStatus?: unknown;
  item_id: number | string;
  type?: string;
  title?: string;
  pict_url?: string;
  zk_final_price?: number | string;
  coupon_amount?: number | string;
  buyers_amount?: number | string;
  coupon_share_url?: string;
}

/** Affiliate, mall and local-life goods. */
export type FavoriteType = 'LM' | 'ZY' | 'O2O';

export interface FavoriteQuery {
  page_no: number;
  page_size: number;
  type: FavoriteType;
}

/** One of the user's list. */
export interface Favorite {
  user_id: number | string;
  item_id: number | string;
  /** "ZY", "O2O" or the platform of an affiliate goods. */
  type: string;
  pic_url: string;
  title: string;
  description: string;
  /** Before the coupon. */
  final_price: number | string;
  coupon: number | string;
}

interface FavoritePage {
  list: Favorite[];
  total_count: number;
}

export const favoriteApi = {
  /** Adds or removes a favourite, whichever its present state asks for. */
  async doCollect({ oldStatus, ...record }: FavoriteRecord) {
    return Boolean(await apiClient.post(oldStatus ? '/favorite/delete' : '/favorite/add', record));
  },

  async getCollectStatus(item_id: number | string, type: string) {
    const answer = await apiClient.get('/favorite/status', { item_id, type });
    return recordOf<{ status: unknown }>(answer, { status: undefined }).status;
  },

  collectList: (params: FavoriteQuery) =>
    apiClient.post('/favorite/list', params).then(answer => recordOf<FavoritePage>(answer, { list: [], total_count: 0 })),

  /** The kinds to show, in order. */
  collectTypes: (params: object = {}) => apiClient.get('/favorite/type', params).then(listOf<FavoriteType>),
};

interface LocalFavorite extends FavoriteRecord {
  description: string;
}

/** Favourites among local-life goods: added as "O2O", asked for and removed as "o2o". */
export const otoFavoriteApi = {
  favoriteAdd: (record: LocalFavorite) => apiClient.post('/favorite/add', record),
  favoriteDel: (params: { item_id: number | string; type: 'o2o' }) => apiClient.post('/favorite/delete', params),
  favoriteStatus: (params: { item_id: number | string; type: 'o2o' }) =>
    apiClient.get('/favorite/status', params).then(answer => recordOf<{ status: unknown }>(answer, { status: false })),
};
