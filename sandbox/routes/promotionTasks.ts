import type { Routes, UserCall } from '../call';
import { districtsOf } from '../data/areas';
import { earnedBy, promotionRecord, promotionTaskById, promotionTasks } from '../data/promotionTasks';
import { now } from '../time';

/** The path names the page's size `page_count`, and answers the number of pages under the same name. */
function pageOf<T>(call: UserCall, items: T[]) {
  const size = Math.max(1, call.number('page_count', 20));
  const start = (call.number('page', 1) - 1) * size;
  return { list: items.slice(start, start + size), page_count: Math.ceil(items.length / size) };
}

/** Every city has the same services, spread over its districts. */
function inArea(call: UserCall) {
  const district = call.number('district_id');
  const siblings = districtsOf(district).map(({ id }) => id);
  return (_: unknown, index: number) => !district || siblings[index % siblings.length] === district;
}

function openTasks(call: UserCall) {
  const business = call.number('type', 2);
  const open = promotionTasks.filter(task => task.business === business && !task.isClosed);
  if (business === 2) return open.filter(inArea(call));
  const source = call.number('source', 1);
  if (source === 2) open.sort((a, b) => Number(b.rules.at(-1)?.red_packet) - Number(a.rules.at(-1)?.red_packet));
  if (source === 3) open.sort((a, b) => a.end - b.end);
  return open;
}

/** `type` 2 asks for the running ones, 1 for the ended, none for all. */
function takenTasks(call: UserCall) {
  const time = now() - call.state.since;
  const type = call.text('type');
  // The platforms of the income report; the tasks belong to the other two businesses.
  const business = { 1: 0, 2: 0, 10: 2, 11: 3 }[call.number('source')];
  return call.user.takenTasks.flatMap(({ id, ...numbers }) => {
    const task = promotionTaskById(id);
    if (!task?.title.includes(call.text('title')) || (business !== undefined && task.business !== business)) return [];
    const isOver = task.end <= time;
    if (type && isOver !== (type === '1')) return [];
    const amount = earnedBy(task, numbers.valid_num);
    return [{ ...promotionRecord(task, call.state.since), ...numbers, amount, status: isOver ? '已结束' : '进行中' }];
  });
}

const dayTask = (call: UserCall) => pageOf(call, takenTasks(call));

export const promotionTaskRoutes: Routes = {
  signedIn: {
    'POST /o2o/task/tab-task': call =>
      pageOf(
        call,
        openTasks(call).map(task => promotionRecord(task, call.state.since)),
      ),
    'POST /o2o/task/task-data': () => [{ name: '严选服务任务' }, { name: '爆品商城任务' }],
    'GET /o2o/task/day-task': dayTask,
    'POST /o2o/task/day-task': dayTask,
  },
};
