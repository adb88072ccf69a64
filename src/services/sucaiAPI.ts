/*
 * Loads share materials for the app and reports what was done with them. Two feeds are paged by
 * the cursor `min_id`, which comes with each page, while the material list is paged by number. The
 * feeds are shaped in two steps, first the page and then each entry, because the page's default is
 * an empty list and says nothing about rows. Task reports are passed on to `userCenterApi`.
 */
import { apiClient } from '~/http/apiClient';
import { recordOf } from '~/utils/replies';
import { userCenterApi } from './userCenterApi';

/** Goods of a material: one with several pictures, or several with one each. */
export interface MaterialGoodsEntry {
  goods_id: number | string;
  image: string | string[];
  price: number | string;
  source_type?: string;
}

export interface MaterialRecord {
  id: number;
  /** Unix seconds. */
  created_at: number;
  share: string;
  /** HTML. */
  content: string;
  /** 1: one goods with several pictures. */
  item_mode: number;
  goods_list: MaterialGoodsEntry | MaterialGoodsEntry[];
  /** 2 local life, 3 mall. */
  business_type: number;
}

export interface MaterialConfig {
  tbk_switch: number | string;
  o2o_switch: number | string;
  maker_switch: number | string;
  editor_name?: string;
  editor_logo?: string;
}

/** A material of the affiliate guide. */
export interface HotMaterial {
  /** Unix seconds. */
  add_time: number;
  author_avatar: string;
  name: string;
  share_times: string;
  copy_text: string;
  item_list: { item_id: string; item_pic: string; item_end_price: number | string }[];
}

/**
 * Stands in when the list's answer has no `config`: all three switches are off, and the editor's
 * name and picture stay unset.
 */
const noBusinesses: MaterialConfig = { tbk_switch: 0, o2o_switch: 0, maker_switch: 0 };

/**
 * Gives defaults just for the text and the goods; `add_time`, `name` and the others have none.
 */
const materialOf = (material: unknown) => recordOf<HotMaterial>(material, { copy_text: '', item_list: [] });

type Cursor = number | string;

/** The library of share materials. */
export const sucaiAPI = {
  // The spread carries `min_id` along beside the rebuilt list. It has no default, so a page may
  // lack it despite the type.
  loadSlectedGoodsData: (params: { min_id: Cursor }) =>
    apiClient
      .get('/tbk/hao-dan-ku/get-selected-items', params)
      .then(answer => recordOf<{ item_list: HotMaterial[]; min_id: Cursor }>(answer, { item_list: [] }))
      .then(page => ({ ...page, item_list: page.item_list.map(materialOf) })),
  loadHotGoodsData: (params: { min_id: Cursor }) =>
    apiClient
      .get('/tbk/hao-dan-ku/get-subject-hot', params)
      .then(answer => recordOf<{ advise_list: HotMaterial[]; min_id: Cursor }>(answer, { advise_list: [] }))
      .then(page => ({ ...page, advise_list: page.advise_list.map(materialOf) })),
  materialList: (params: { business_type: number; page: number; size: number }) =>
    apiClient
      .post('/material/list', params)
      .then(answer => recordOf<{ list: MaterialRecord[]; config: MaterialConfig }>(answer, { list: [], config: noBusinesses })),
  takeTask: userCenterApi.taskHandle,
  materialUpdate: (params: { material_id?: number; share_num?: number } = {}) => apiClient.post('/material/update', params),
};
