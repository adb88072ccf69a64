import { apiClient } from '~/http/apiClient';
import { shopApiClient } from '~/http/shopApiClient';
import type { Amount } from '~/services/userCenterTypes';
import { shopStore } from '~/stores/shopStore';
import { foundOr, isOn, listOf, recordOf, withCodes } from '~/utils/replies';
import type { TaskTemplate } from '../square/taskItemService';

type Id = number | string;

export const DemandTaskStatus = { published: 10, taken: 20, unpaid: 21, underReview: 22, finished: 30, cancelled: 40 } as const;

/** A published task, or one user's taking of it. */
export interface DemandTask {
  id: Id;
  order_no?: string;
  title: string;
  content?: string;
  /** What the taker gets. */
  amount: Amount;
  /** What the merchant pays, with the platform's share of `pay_rate` percent. */
  total_amount?: Amount;
  pay_rate?: Amount;
  /** 2: through the platform. */
  task_mode?: number;
  /** 2: for appointed users. */
  category: number;
  status: number;
  is_forbidden: boolean;
  send_at?: string;
  /** When it was published or taken. */
  created_at?: string;
  cancel_at?: string;
  user_real_name?: string;
  user_mobile?: string;
  /** The appointed user's. */
  mobile?: string;
  is_pay: boolean;
}

export interface DemandTaskSummary {
  wait_receive_count: number;
  wait_confirm_count: number;
  wait_pay_count: number;
  finish_count: number;
  cancel_count: number;
}

const noSummary: DemandTaskSummary = {
  wait_receive_count: 0,
  wait_confirm_count: 0,
  wait_pay_count: 0,
  finish_count: 0,
  cancel_count: 0,
};

export interface DemandSubTask {
  mobile: string;
  amount: string;
}

export type DemandTaskDraft = { title: string; content: string } & (
  | { category: 1; amount: string }
  | { category: 2; data: readonly DemandSubTask[] }
);

/** Where the merchant transfers the money to. */
export interface TransferDetails {
  total_amount: Amount;
  company_name: string;
  account_bank: string;
  account_number: string;
}

export const noTransfer: TransferDetails = { total_amount: '', company_name: '', account_bank: '', account_number: '' };

const readTask = (answer: unknown): DemandTask => {
  const task = withCodes(recordOf<DemandTask>(answer, { title: '', amount: '', category: 1, status: 0 }), [
    'category',
    'status',
    'task_mode',
  ]);
  return { ...task, is_forbidden: isOn(task.is_forbidden), is_pay: isOn(task.is_pay) };
};

/** From the merchant's dashboard the tasks are on the merchant server, from elsewhere on the API server. */
const get = (path: string, params: object = {}) =>
  shopStore.shopTask ? shopApiClient.get(path, params) : apiClient.get(`/o2oadmin${path}`, params);
const post = (path: string, params: object = {}) =>
  shopStore.shopTask ? shopApiClient.post(path, params) : apiClient.post(`/o2oadmin${path}`, params);

/** The tasks that a merchant publishes. */
export const taskOrderService = {
  /** Rejects when nobody with this number can be appointed. */
  checkMobile: (params: { mobile: string }) => get('/api/task-order/check-mobile', params),
  taskSend: (params: DemandTaskDraft) => post('/api/task-order/send', params),

  async demandTaskList(params: { status: number; page: number; page_size: number }) {
    const { list, page, summary } = recordOf<{ list: unknown[]; page: { total_count: number }; summary: DemandTaskSummary }>(
      await get('/api/task-order/list', params),
      { list: [], page: { total_count: 0 }, summary: noSummary },
    );
    return { list: list.map(readTask), total_count: Number(page.total_count), summary };
  },

  /** Disables a published task, or enables it again. */
  demandChangeStatus: (params: { id: Id }) => post('/api/task-order/change-status', params),
  /** Deletes a published task. */
  demandCancer: (params: { id: Id }) => post('/api/task-order/cancel', params),
  /** 1 agrees that the users do the tasks that they took, 2 cancels that. */
  demandProcess: (params: { ids: readonly Id[]; status: 1 | 2 }) => post('/api/task-order/process', params),
  /** `category` 1 for a published task, 2 for a taking. */
  taskDetail: (params: { id: Id; category?: Id }) => get('/api/task-order/detail', params).then(foundOr('任务不存在')).then(readTask),
  /** `pay_method` 1 WeChat, 2 Alipay. */
  taskPay: (params: { id: Id; pay_method: 1 | 2 }) =>
    post('/api/task-order/pay', params).then(answer => recordOf<{ pay_param?: string }>(answer)),
  templateList: () => get('/api/o2o-task-template/list').then(answer => listOf<TaskTemplate>(recordOf<{ list?: unknown }>(answer).list)),
  taskTemplateDetail: (params: { id: Id }) =>
    get('/api/o2o-task-template/detail', params).then(answer =>
      recordOf<{ title: string; content: string }>(answer, { title: '', content: '' }),
    ),
  taskConfirm: (params: { ids: readonly Id[] }) =>
    post('/api/task-order/confirm', params).then(answer => recordOf<TransferDetails>(answer, noTransfer)),
  submitAudit: (params: { ids: readonly Id[]; image: string }) => post('/api/task-order/submit-audit', params),
};
