import { apiClient } from '~/http/apiClient';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { listOf, recordOf } from '~/utils/replies';

interface TaskPage {
  list: PromoteTaskItem[];
  /** The number of pages. */
  page_count: number;
}

interface TaskPaging {
  page: number;
  /** The size of a page. */
  page_count: number;
}

interface DayTaskQuery extends TaskPaging {
  /** 2 running, 1 ended, empty for both. */
  type: 1 | 2 | '';
  title?: string;
}

interface TabTaskQuery extends TaskPaging {
  /** 2 services, 3 the mall. */
  type: 2 | 3;
  /** 4 for services; their order for those of the mall. */
  source: number;
  city_id?: string;
  district_id?: string;
}

/** This path answers a bare list or a page. */
const pageOf = (answer: unknown): TaskPage =>
  Array.isArray(answer) ? { list: answer, page_count: 1 } : recordOf<TaskPage>(answer, { list: [], page_count: 0 });

/** Promotion tasks: those that the user has taken, and those to take. */
export const o2oTaskService = {
  fetchDayTask: (params: DayTaskQuery) => apiClient.post('/o2o/task/day-task', params).then(pageOf),
  fetchTabTask: (params: TabTaskQuery) => apiClient.post('/o2o/task/tab-task', params).then(pageOf),
  fetchTabTypeData: () => apiClient.post('/o2o/task/task-data').then(listOf<{ name?: string }>),
};
