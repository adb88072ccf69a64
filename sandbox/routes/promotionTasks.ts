/*
 * Serves promotion tasks: listing the open ones, showing one, taking one, and reporting what the
 * taken ones earned. The tasks lie in `state.promotionTasks`, what a user took lies in
 * `user.takenTasks`, and the two are joined by task id. A task's `start` and `end` are offsets
 * from `state.since`, so they must be shifted by it before they are compared with the clock or
 * sent out. `takeTask` creates the entry whose counts and changes `takenTasks` and `taskLedger`
 * read later.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { fanNames } from '../data/account';
import { districtsOf } from '../data/areas';
import { earnedBy, promotionRecord } from '../data/promotionTasks';
import { dateText, now } from '../time';

/** The path names the page's size `page_count`, and answers the number of pages under the same name. */
function pageOf<T>(call: UserCall, items: T[]) {
  // At least 1, because the size is also the divisor of the page count. With 45 items, size 20 and
  // page 3, the slice runs from 40 to 60, holds 5 items, and the count is 3.
  const size = Math.max(1, call.number('page_count', 20));
  const start = (call.number('page', 1) - 1) * size;
  return { list: items.slice(start, start + size), page_count: Math.ceil(items.length / size) };
}

/** Every city has the same services, spread over its districts. */
function inArea(call: UserCall) {
  const district = call.number('district_id');
  const siblings = districtsOf(district).map(({ id }) => id);
  // Deals the tasks out by their position in the filtered list, not by id: with three districts,
  // positions 0, 3 and 6 fall to the first. District 0 lets all through.
  return (_: unknown, index: number) => !district || siblings[index % siblings.length] === district;
}

const taskById = (call: UserCall, wanted: number) => call.state.promotionTasks.find(({ id }) => id === wanted);

/** What the page of a goods offers: a task that its shop has set, or the first sample of either business. */
export function offeredTask({ state, user }: Call, goods: number) {
  const time = now() - state.since;
  const task = state.promotionTasks.find(
    ({ id, item, created, isClosed, start, end }) =>
      item.id === goods && (created !== undefined || id === 71 || id === 61) && !isClosed && start <= time && time < end,
  );
  // Without a task the id is 0 and `is_have` is 0, as no taken id equals undefined. A signed-out
  // visitor gets 0 too. The amount is the red packet of the last rule.
  return {
    task_id: task?.id ?? 0,
    task_amount: task?.rules.at(-1)?.red_packet ?? '0.00',
    is_have: Number(user?.takenTasks.some(({ id }) => id === task?.id) ?? false),
  };
}

function openTasks(call: UserCall) {
  const business = call.number('type', 2);
  const time = now() - call.state.since;
  const open = call.state.promotionTasks.filter(
    task => task.business === business && !task.isClosed && task.start <= time && time < task.end,
  );
  // Returns before the sorting, so `source` has no effect on business 2.
  if (business === 2) return open.filter(inArea(call));
  const source = call.number('source', 1);
  // `open` is a new array from `filter`, so sorting it leaves the order in the state alone. Source
  // 2 puts the largest last-rule red packet first, 3 the task that ends soonest.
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
  // `changes` is kept out of the row; `taskLedger` answers it on its own.
  return call.user.takenTasks.flatMap(({ id, changes: _, ...numbers }) => {
    const task = taskById(call, id);
    // Also drops an entry whose task no longer exists, since the negated undefined is true. An
    // empty title matches all, and a source outside the table sets no filter.
    if (!task?.title.includes(call.text('title')) || (business !== undefined && task.business !== business)) return [];
    const isOver = task.end <= time;
    if (type && isOver !== (type === '1')) return [];
    const amount = earnedBy(task, numbers.valid_num);
    // The order of the spreads matters: the user's own numbers win over fields of the same name in
    // the record.
    return [{ ...promotionRecord(task, call.state.since), ...numbers, amount, status: isOver ? '已结束' : '进行中' }];
  });
}

const dayTask = (call: UserCall) => pageOf(call, takenTasks(call));

function taskOf(call: UserCall, name: string) {
  const task = taskById(call, call.number(name));
  if (!task) throw new Refusal(404, '任务不存在');
  return task;
}

function taskDetail(call: UserCall) {
  // Refuses an unknown id before anything is read from the task.
  const { id, business, item, title, rules, start, end } = taskOf(call, 'task_id');
  const { share_commission, price, sales_price } = promotionRecord(taskOf(call, 'task_id'), call.state.since);
  return {
    id,
    title,
    good_name: item.title,
    image_list: item.image,
    price,
    sales_price,
    share_commission,
    goods_id: item.id,
    goods_type: business === 2 ? 'o2o' : 'maker',
    goods_source_type: 0,
    start_time: call.state.since + start,
    end_time: call.state.since + end,
    rules: JSON.stringify(rules),
    post: fanNames.slice(0, 5).map((name, index) => ({ name: `${name}**`, money: rules[index % rules.length]?.red_packet })),
    is_task: call.user.takenTasks.some(taken => taken.id === id) ? 1 : 0,
    company_name: '禾享生活',
  };
}

function takeTask(call: UserCall) {
  const { id, level, end } = taskOf(call, 'promotion_id');
  const { takenTasks } = call.user;
  // All refusals come before the entry is stored, so a failed attempt changes nothing. A task with
  // a level is answered as a plain value with code 403, not thrown, and isn't stored either.
  if (takenTasks.some(taken => taken.id === id)) throw new Refusal(422, '您已领取该任务');
  if (call.state.since + end <= now()) throw new Refusal(422, '活动已结束');
  if (level) return { code: 403, level };
  // Put in front, so that the latest taken task leads the list.
  takenTasks.unshift({ id, taken_at: now(), valid_num: 0, invalid_num: 0, changes: [] });
  return {};
}

function taskLedger(call: UserCall) {
  const { id } = taskOf(call, 'promotion_id');
  // A task that exists but wasn't taken gives an empty ledger and the number 0 instead of a
  // refusal.
  const { valid_num = 0, changes = [] } = call.user.takenTasks.find(taken => taken.id === id) ?? {};
  const rows = changes.map(({ time, name, number }) => ({ time: dateText(time), name, type: number < 0 ? '退款' : '下单', number }));
  return { ...pageOf(call, rows), active_number: valid_num };
}

export const promotionTaskRoutes: Routes = {
  signedIn: {
    'POST /o2o/task/tab-task': call =>
      pageOf(
        call,
        openTasks(call).map(task => promotionRecord(task, call.state.since)),
      ),
    'POST /o2o/task/task-data': () => [{ name: '严选服务任务' }, { name: '爆品商城任务' }],
    'POST /o2o/task/info': taskDetail,
    'POST /o2o/task/add-task': takeTask,
    'POST /o2o/task/list': taskLedger,
    'GET /o2o/task/day-task': dayTask,
    'POST /o2o/task/day-task': dayTask,
  },
};
