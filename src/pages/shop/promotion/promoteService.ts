import { shopApiClient } from '~/http/shopApiClient';
import type { Amount } from '~/services/userCenterTypes';
import { listOf, recordOf, typed } from '~/utils/replies';

/** Of local life. */
const business_id = 2;
const size = 10;

/** A promotion task in the merchant's list. */
export interface PromoteTask {
  id: number | string;
  title: string;
  /** 1 enabled. */
  status: number;
  /** 1 waiting to start, 2 running, 3 over. */
  publish_status: number;
  /** 0 while no user has taken it. */
  is_record: number;
  publish_start_at: number;
  publish_end_at: number;
  created_at: number;
  /** 1 of a timed sale. */
  goods_source: number;
  /** 1 used in the shop. */
  goods_type: number;
  goods_image: string;
  goods_name: string;
  goods_price: Amount;
  goods_origin_price: Amount;
  goods_stock: Amount;
  level_name: string;
}

export interface PromoteTaskDetail {
  status: number;
  title: string;
  goods_id: number | string;
  /** The reward tiers as JSON text. */
  rules: string;
  level_name: string;
  publish_start_at: number;
  publish_end_at: number;
  goods_logo: string;
  goods_name: string;
  goods_price: Amount;
  goods_origin_price: Amount;
  goods_stock: Amount;
}

/** A task as it is saved; without an id it is a new one. */
export interface SavedPromoteTask {
  promote_id?: number | string;
  title: string;
  status: 0 | 1;
  goods_id: number | string;
  rules: string;
  publish_start_at: number;
  publish_end_at: number;
  level_id: number | string;
}

/** One user's taking of a task. */
export interface PromoteClaimRecord {
  avatar: string;
  nickname: string;
  valid_num: number | string;
  pay_total_num: number | string;
  invalid_num: number | string;
  /** How many reward tiers were reached. */
  finished_grade: number | string;
  created_at: number;
  /** 0 while the user has not finished. */
  finished_at: number;
}

export interface PromoteLevelOption {
  name: string;
  id: number | string;
}

interface ListQuery {
  /** -1 for all, as with the level. */
  status: number;
  publish_status: number;
  level_id: number | string;
  keyword: string;
  page: number;
}

/** In seconds; 0 for no limit. */
export interface ClaimTimes {
  begin_created_at: number;
  end_created_at: number;
  begin_finished_at: number;
  end_finished_at: number;
}

interface RecordQuery extends ClaimTimes {
  promote_id: number | string;
  keyword: string;
  page: number;
}

const texts = { title: '', level_name: '', goods_name: '', goods_price: '', goods_origin_price: '', goods_stock: '' };
const times = { publish_start_at: 'number', publish_end_at: 'number' } as const;

function pageOf<Row>(answer: unknown, rowOf: (row: unknown) => Row) {
  const { list, total_count } = recordOf<{ list: unknown[]; total_count: number | string }>(answer, { list: [], total_count: 0 });
  return { list: list.map(rowOf), total_count: Number(total_count) };
}

const taskOf = (answer: unknown) =>
  typed(recordOf<PromoteTask>(answer, { ...texts, goods_image: '' }), {
    ...times,
    status: 'number',
    publish_status: 'number',
    is_record: 'number',
    created_at: 'number',
    goods_source: 'number',
    goods_type: 'number',
  });

const claimOf = (answer: unknown) =>
  typed(
    recordOf<PromoteClaimRecord>(answer, {
      avatar: '',
      nickname: '',
      valid_num: 0,
      pay_total_num: 0,
      invalid_num: 0,
      finished_grade: 0,
    }),
    { created_at: 'number', finished_at: 'number' },
  );

/** The promotion tasks of the signed-in merchant's shop. */
export const promoteService = {
  getLevleList: (params: { is_show: number }) =>
    shopApiClient
      .get('/api/user-level/index', params)
      .then(answer => listOf(answer).map(level => recordOf<PromoteLevelOption>(level, { name: '' }))),

  getPromoteList: (params: ListQuery) =>
    shopApiClient.post('/api/promote/list', { business_id, ...params, size }).then(answer => pageOf(answer, taskOf)),

  deleteTask: (params: { promote_id: PromoteTask['id'] }) => shopApiClient.post('/api/promote/delete', params),

  promoteRecord: (params: RecordQuery) =>
    shopApiClient.post('/api/promote/record', { business_id, ...params, size }).then(answer => pageOf(answer, claimOf)),

  promoteSet: (params: SavedPromoteTask) => shopApiClient.post('/api/promote/set', { business_id, ...params }),

  promoteDetail: (params: { promote_id: PromoteTask['id'] }) =>
    shopApiClient
      .post('/api/promote/detail', params)
      .then(answer =>
        typed(recordOf<PromoteTaskDetail>(answer, { ...texts, rules: '', goods_id: -1, goods_logo: '' }), { ...times, status: 'number' }),
      ),
};
