import { apiClient } from '~/http/apiClient';
import type { Amount } from '~/services/userCenterTypes';
import { listOf, recordOf, withCodes } from '~/utils/replies';

/** A task as those see it who may take it, or have. */
export interface SquareTask {
  id: number | string;
  title: string;
  content: string;
  shop_name: string;
  /** Unix seconds. */
  created_at: number;
  amount: Amount;
  /** How often the user has taken it. */
  receive_count: number;
  status?: number;
}

export interface TaskTemplate {
  id: number | string;
  name: string;
}

interface SquarePage {
  list: SquareTask[];
  total_count: number;
  /** What the taken tasks have earned. */
  commission_count: Amount;
}

interface Paging {
  page: number;
  page_size: number;
  role: 'user';
}

const readTask = (task: unknown) =>
  withCodes(recordOf<SquareTask>(task, { title: '', content: '', shop_name: '', created_at: 0, amount: 0, receive_count: 0 }), [
    'status',
    'receive_count',
  ]);

function readPage(answer: unknown): SquarePage {
  const { list, total_count, commission_count } = recordOf<SquarePage>(answer, { list: [], total_count: 0, commission_count: 0 });
  return { list: list.map(readTask), total_count: Number(total_count), commission_count };
}

/** The task square. */
export const taskItemService = {
  o2oTaskTemplate: () =>
    apiClient.post('/o2oadmin/api/o2o-task-template/list').then(answer => listOf<TaskTemplate>(recordOf<{ list?: unknown }>(answer).list)),
  /** `type` 1 asks for all open tasks, 2 for those appointed to the user. */
  o2oTaskList: (params: Paging & { type: 1 | 2 }) => apiClient.get('/o2o/task-item/list', params).then(readPage),
  otoTaskMineList: (params: Paging) => apiClient.post('/o2o/task-item/order-list', params).then(readPage),
  /** HTML. */
  pushTaskPolicy: () => apiClient.get<string>('/o2o/shop-task/publish-policy', {}, { loading: true }),
};
