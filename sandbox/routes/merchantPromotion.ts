/** Promotion tasks as the shop sees them that pays for them. Users find the same in `promotionTasks.ts`. */
import { type MerchantCall, Refusal, type Routes } from '../call';
import { fanNames } from '../data/account';
import { finalPrice } from '../data/goods';
import { localGoodsById } from '../data/localGoods';
import { type PromotionTask, tiersReached } from '../data/promotionTasks';
import { shopById } from '../data/shops';
import { picture } from '../pictures/address';
import { now } from '../time';

const day = 86400;

/**
 * The ids follow the position, from 1 to 3. A task without a level stores an empty text, for which
 * `record` shows "普通会员".
 */
const levels = ['银牌会员', '金牌会员', '钻石会员'].map((name, index) => ({ id: index + 1, name }));

/**
 * Tasks are matched by the name of the shop, not by its id. Deleted ones are dropped here, so
 * every route that starts from this list treats them as gone.
 */
const ofShop = ({ state, shop }: MerchantCall) =>
  state.promotionTasks.filter(({ business, item, isDeleted }) => business === 2 && !isDeleted && item.shop === shopById(shop.id).name);

/**
 * Another shop's task, or a deleted one, is answered with 404 just like an unknown id.
 */
function taskOf(call: MerchantCall) {
  const task = ofShop(call).find(({ id }) => id === call.number('promote_id'));
  if (!task) throw new Refusal(404, '推广任务不存在');
  return task;
}

/** Users of this server who took the task, and before them some others. */
function takersOf({ state }: MerchantCall, task: PromotionTask) {
  // `taken` is spread last, so its own values would win over the user's.
  const users = [...state.users.values()].flatMap(({ takenTasks, nickname, avatar }) =>
    takenTasks.filter(({ id }) => id === task.id).map(taken => ({ nickname, avatar, ...taken })),
  );
  // These takers are worked out from their index, so each call gives the same ones. Index 3 took
  // the task 0.12 days, or 10368 seconds, before `since`, with 21 valid and 0 invalid. The names
  // repeat when the list runs out.
  const others = Array.from({ length: task.takers ?? 0 }, (_, index) => ({
    nickname: fanNames[index % fanNames.length] ?? '',
    avatar: picture.avatar(index + 2),
    taken_at: Math.round(state.since - (index + 1) * 0.03 * day),
    valid_num: (index * 7) % 24,
    invalid_num: index % 3,
  }));
  return [...users, ...others].map(({ nickname, avatar, taken_at, valid_num, invalid_num }) => {
    // The grade is worked out anew from the valid count. Only a taker who has reached as many
    // tiers as there are rules gets a finishing time, one hour after taking the task; for others
    // it is 0.
    const finished_grade = tiersReached(task, valid_num);
    return {
      avatar,
      nickname,
      valid_num,
      invalid_num,
      pay_total_num: valid_num + invalid_num,
      finished_grade,
      created_at: taken_at,
      finished_at: finished_grade === task.rules.length ? taken_at + 3600 : 0,
    };
  });
}

/** 1 waiting, 2 running, 3 over. */
function publishStatus({ start, end }: PromotionTask, since: number) {
  // A task stores its times in seconds from `since`, so the clock is converted first. The start
  // belongs to the running time and the end doesn't: with an end of 100, time 100 is already over.
  const time = now() - since;
  return time < start ? 1 : time < end ? 2 : 3;
}

/**
 * Turns the stored offsets into absolute times by adding `since`. Without a stored `created` it is
 * one day before the start or before `since`, whichever is earlier: a start of 7200 gives -86400,
 * a start of -3600 gives -90000. Fields from `goods` are undefined when the goods aren't found.
 */
function record(call: MerchantCall, task: PromotionTask) {
  const { since } = call.state;
  const goods = localGoodsById(task.item.id);
  return {
    id: task.id,
    title: task.title,
    status: task.isClosed ? 0 : 1,
    publish_status: publishStatus(task, since),
    is_record: Number(takersOf(call, task).length > 0),
    publish_start_at: since + task.start,
    publish_end_at: since + task.end,
    created_at: since + (task.created ?? Math.min(task.start, 0) - day),
    goods_id: task.item.id,
    goods_source: goods?.source_type,
    goods_type: goods?.type,
    goods_image: task.item.image,
    goods_logo: task.item.image,
    goods_name: task.item.title,
    goods_price: finalPrice(task.item).toFixed(2),
    goods_origin_price: task.item.price.toFixed(2),
    goods_stock: goods?.stock,
    level_name: task.level || '普通会员',
    rules: JSON.stringify(task.rules),
  };
}

function list(call: MerchantCall) {
  // -1 means that the caller hasn't chosen. 0 can't serve for that, because it is the status of a
  // closed task.
  const [status, level, word] = [call.number('status', -1), call.number('level_id', -1), call.text('keyword')];
  // An id outside `levels`, such as 0, asks for the tasks without a level, which carry this same
  // name in their records.
  const levelName = levels.find(({ id }) => id === level)?.name ?? '普通会员';
  // The records are built before filtering because `publish_status` and `level_name` exist only
  // there. Without a choice only waiting tasks are listed.
  const found = ofShop(call)
    .map(task => record(call, task))
    .filter(task => task.publish_status === call.number('publish_status', 1))
    .filter(task => (status === -1 || task.status === status) && (level === -1 || task.level_name === levelName))
    .filter(task => task.title.includes(word) || task.goods_name.includes(word));
  return { list: call.page(found, call.number('size', 10)), total_count: found.length };
}

function records(call: MerchantCall) {
  // Without a beginning the range is off. Both ends are included. Takers who haven't finished have
  // time 0 and drop out once a beginning for `finished_at` is given.
  const within = (time: number, name: string) => {
    const [begin, end] = [call.number(`begin_${name}`), call.number(`end_${name}`)];
    return !begin || (time >= begin && time <= end);
  };
  const found = takersOf(call, taskOf(call)).filter(
    ({ nickname, created_at, finished_at }) =>
      nickname.includes(call.text('keyword')) && within(created_at, 'created_at') && within(finished_at, 'finished_at'),
  );
  return { list: call.page(found, call.number('size', 10)), total_count: found.length };
}

/**
 * Creates a task or changes one, depending on `promote_id`. All checks come before the first
 * write, so a refused call changes nothing.
 */
function save(call: MerchantCall) {
  const { since, promotionTasks } = call.state;
  const goods = localGoodsById(call.text('goods_id'));
  // Also catches unknown goods, whose `shop_id` is undefined and so never equals the shop's id.
  if (goods?.shop_id !== call.shop.id) throw new Refusal(422, '推广商品不存在');
  // The form sends absolute times; the task keeps them relative to `since`, as `publishStatus` and
  // `record` expect.
  const [start, end] = [call.number('publish_start_at') - since, call.number('publish_end_at') - since];
  // The start may lie in the past, which makes the task run at once, but the end may not.
  if (end <= start || end <= now() - since) throw new Refusal(422, '结束时间必须晚于开始时间和当前时间');
  const fields = {
    item: goods.item,
    title: call.text('title'),
    rules: JSON.parse(call.text('rules', '[]')) as PromotionTask['rules'],
    start,
    end,
    level: levels.find(({ id }) => id === call.number('level_id'))?.name ?? '',
    isClosed: call.text('status') === '0',
  };
  if (call.text('promote_id')) {
    const task = taskOf(call);
    // The filled-in takers count as well, so a task with `takers` above 0 can't be changed even if
    // no user has taken it.
    if (takersOf(call, task).length) throw new Refusal(422, '任务已被领取，无法修改');
    // Overwrites the form's fields only; `id`, `created` and `takers` stay.
    Object.assign(task, fields);
  } else {
    // The highest id is sought among the tasks of all shops. Deleted tasks stay in the list, so
    // their ids aren't given out again.
    const id = Math.max(...promotionTasks.map(task => task.id)) + 1;
    promotionTasks.unshift({ id, business: 2, created: now() - since, ...fields });
  }
  return true;
}

export const merchantPromotionRoutes: Routes = {
  merchant: {
    'GET /api/user-level/index': () => levels,
    'POST /api/promote/list': list,
    'POST /api/promote/detail': call => record(call, taskOf(call)),
    'POST /api/promote/record': records,
    'POST /api/promote/set': save,
    'POST /api/promote/delete': call => {
      const task = taskOf(call);
      // Takers block the deletion only while the task is running. One that is waiting or over can
      // be deleted even if it was taken.
      if (publishStatus(task, call.state.since) === 2 && takersOf(call, task).length) throw new Refusal(422, '任务已被领取，无法删除');
      // Whoever took it keeps it.
      Object.assign(task, { isClosed: true, isDeleted: true });
      return true;
    },
  },
};
