import { apiClient } from '~/http/apiClient';
import type { Amount } from '~/services/userCenterTypes';
import { foundOr, fromJson, isOn, listOf, recordOf } from '~/utils/replies';
import type { PromoteRewardTier } from './tiers';

type Id = number | string;

/** A goods to promote within a time, and what that pays. */
export interface PromoteTaskDetail {
  id: Id;
  title: string;
  good_name: string;
  image_list: string;
  sales_price: Amount;
  price: Amount;
  share_commission: Amount;
  goods_id: Id;
  /** "o2o": of local life; else of the mall. */
  goods_type: string;
  /** 1: a hot goods of local life. */
  goods_source_type: number;
  /** Unix seconds. */
  start_time: number;
  end_time: number;
  rules: PromoteRewardTier[];
  /** Who has won lately. */
  post: { name: string; money: Amount }[];
  /** The user has taken it. */
  is_task: boolean;
  company_name: string;
}

const defaults = {
  title: '',
  good_name: '',
  image_list: '',
  sales_price: 0,
  price: 0,
  share_commission: 0,
  goods_type: '',
  start_time: 0,
  end_time: 0,
  company_name: '',
};

function readDetail(answer: unknown): PromoteTaskDetail {
  const task = recordOf<Omit<PromoteTaskDetail, 'rules' | 'is_task'> & { rules?: unknown; is_task?: unknown }>(answer, defaults);
  const rules = fromJson(task.rules || []);
  if (rules === undefined) throw { message: '服务器异常' };
  return {
    ...task,
    start_time: Number(task.start_time),
    end_time: Number(task.end_time),
    goods_source_type: Number(task.goods_source_type),
    rules: listOf<PromoteRewardTier>(rules),
    post: listOf(task.post),
    is_task: isOn(task.is_task),
  };
}

/** A change in how many copies were promoted. */
export interface PromoteProgressEntry {
  time: string;
  name: string;
  type: string;
  number: number | string;
}

export interface LedgerPage {
  list?: PromoteProgressEntry[];
  /** Pages of the size that was asked for. */
  page_count: number;
  /** Copies that count. */
  active_number: number;
}

/** Promotion tasks of a limited time. */
export const promotionTaskService = {
  taskDetail: (params: { task_id: Id }) => apiClient.post('/o2o/task/info', params).then(foundOr('任务不存在')).then(readDetail),
  /** `code` 403: only members from `level` on may take it. */
  addTask: (params: { promotion_id: Id }) =>
    apiClient.post('/o2o/task/add-task', params).then(answer => recordOf<{ code?: number | string; level?: string }>(answer)),
  /** `page_count` is the size of a page. */
  taskProgressList: (params: { promotion_id: Id; page_count: number; page: number }) =>
    apiClient.post('/o2o/task/list', params).then(answer => recordOf<LedgerPage>(answer, { page_count: 0, active_number: 0 })),
};
