/** Demand tasks: the merchants' side under two addresses, and the task square. */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { type DemandTask, demandTemplates, totalOf } from '../data/demandTasks';
import { shopById } from '../data/shops';
import { dateText, now } from '../time';
import { shopsOf } from './merchantSession';
import { alipayOrder, moveMoney, wechatOrder } from './wallet';

/**
 * A taking copies the `owner` of its task, so this finds the merchant's open tasks and also what
 * others have taken of them.
 */
const ofMerchant = (call: UserCall) => call.state.demandTasks.filter(({ owner }) => owner === call.user.mobile);

function record(task: DemandTask) {
  // `owner` and `of` are picked out so that `rest` doesn't carry them into the answer.
  const { owner: _, of: __, sent, taker, taken, cancelled, status, ...rest } = task;
  return {
    ...rest,
    status: String(status),
    order_no: taken ? `RW${task.id}${taken}` : '',
    amount: task.amount.toFixed(2),
    total_amount: totalOf(task).toFixed(2),
    pay_rate: task.pay_rate.toFixed(2),
    send_at: dateText(sent),
    created_at: dateText(taken ?? sent),
    cancel_at: cancelled ? dateText(cancelled) : '',
    user_real_name: taker?.name ?? '',
    user_mobile: taker?.mobile ?? '',
  };
}

/**
 * The summary counts all tasks of the merchant, whatever status the list was asked for, while
 * `total_count` is that of the chosen status.
 */
function list(call: UserCall) {
  const tasks = ofMerchant(call);
  const count = (status: number) => tasks.filter(task => task.status === status).length;
  const found = tasks.filter(task => task.status === call.number('status'));
  return {
    list: call.page(found).map(record),
    page: { total_count: found.length },
    summary: {
      wait_receive_count: count(10),
      wait_confirm_count: count(20),
      wait_pay_count: count(21),
      finish_count: count(30),
      cancel_count: count(40),
    },
  };
}

/**
 * Searches among the merchant's own tasks, so another merchant's id gets the same 404 as an
 * unknown one.
 */
function taskOf(call: UserCall) {
  const task = ofMerchant(call).find(({ id }) => id === call.number('id'));
  if (!task) throw new Refusal(404, '任务不存在');
  return task;
}

/** Those that `ids` names, all of them in one of these states. */
function chosen(call: UserCall, ...states: number[]) {
  const ids = call.list('ids').map(Number);
  const tasks = ofMerchant(call).filter(({ id }) => ids.includes(id));
  // All or nothing: one foreign, deleted or already changed task refuses the whole request. An id
  // given twice does so too, since [90001, 90001] finds one task for two ids.
  if (tasks.length === 0 || tasks.length < ids.length || !tasks.every(({ status }) => states.includes(status))) {
    throw new Refusal(422, '任务状态已变更');
  }
  return tasks;
}

/** Tasks are deleted too, so their number is no id. */
const nextId = ({ state }: UserCall) => Math.max(90000, ...state.demandTasks.map(({ id }) => id)) + 1;

/**
 * Makes one task for the square, or one for each appointed user. The tasks are built completely
 * before they are stored, so a fault in the last row leaves nothing behind from the rows before
 * it.
 */
function send(call: UserCall) {
  const { demand, mobile } = call.user;
  if (!demand.isMaster) throw new Refusal(422, '请先入驻成为商家才能发布任务');
  if (!call.text('title').trim()) throw new Refusal(422, { title: '任务标题不能为空' });
  if (!call.text('content').trim()) throw new Refusal(422, { content: '任务内容不能为空' });
  const isOpen = call.number('category') === 1;
  // Category 1 is open to everyone and has a single amount without a mobile; otherwise each row of
  // `data` names a user and an amount.
  const parts = isOpen ? [{ mobile: '', amount: call.text('amount') }] : call.list('data');
  // Taken once, before anything is stored; the rows count on from it. With no tasks yet, three
  // rows get 90001, 90002 and 90003.
  const firstId = nextId(call);
  const tasks = parts.map((part, index): DemandTask => {
    const { mobile: taker = '', amount } = part as Record<string, string>;
    if (!isOpen && !call.state.users.has(taker)) throw new Refusal(422, { mobile: `用户 ${taker} 不存在` });
    // Written as a negation so that text which is no number fails too: NaN > 0 is false.
    if (!(Number(amount) > 0)) throw new Refusal(422, { amount: '任务奖金必须大于 0' });
    // The task keeps the merchant's rate and mode as they are now, and later changes of the
    // settings don't reach it. The rate applies in mode "2" alone.
    return {
      id: firstId + index,
      owner: mobile,
      shop_name: shopById(shopsOf(call.state, mobile)[0] ?? 501).name,
      status: 10,
      category: isOpen ? 1 : 2,
      mobile: taker,
      title: call.text('title'),
      content: call.text('content'),
      amount: Number(amount),
      pay_rate: demand.mode === '2' ? demand.rate : 0,
      task_mode: demand.mode,
      is_forbidden: false,
      is_pay: false,
      sent: now(),
    };
  });
  // New tasks go to the front, so lists show the latest first.
  call.state.demandTasks.unshift(...tasks);
  return true;
}

/**
 * The merchant's verdict on work that was taken: status 1 accepts it and pays the reward, anything
 * else cancels it. Tasks must be in status 20.
 */
function process(call: UserCall) {
  const agrees = call.number('status') === 1;
  // `chosen` has checked all tasks and returned its own array before the first status changes.
  for (const task of chosen(call, 20)) {
    task.status = agrees ? 30 : 40;
    if (!agrees) {
      task.cancelled = now();
      continue;
    }
    task.is_pay = true;
    // A taker who is no longer among the users gets nothing, but the task is finished all the
    // same.
    const taker = call.state.users.get(task.taker?.mobile ?? '');
    if (taker) {
      const details = { category_key: 29, describe: '需求任务收入', mode: task.shop_name, task_title: task.title };
      // The taker receives the bare `amount`, not `totalOf(task)`, which is the merchant's side.
      moveMoney(taker, task.amount, '任务奖励', 'task', details);
    }
  }
  return true;
}

function pay(call: UserCall) {
  const task = taskOf(call);
  const total = totalOf(task);
  // Whether a payment counts as arrived is decided by the state, not by the app.
  task.is_pay = call.state.paymentsArrive;
  // `pay_param` is a string in both cases: the WeChat order as JSON, the Alipay one as its text.
  return { pay_param: call.number('pay_method') === 1 ? JSON.stringify(wechatOrder()) : alipayOrder(task.title, total).text };
}

const templates = () => ({ list: demandTemplates.map(({ id, title }) => ({ id, name: title })) });

/** The same for the merchant server and, below another address, for the API server. */
const merchantSide = (base: string): Routes['signedIn'] => ({
  [`GET ${base}/task-order/list`]: list,
  [`GET ${base}/task-order/detail`]: call => record(taskOf(call)),
  [`GET ${base}/task-order/check-mobile`]: call => {
    // The message is for the form where a merchant appoints a user; `send` checks the same again.
    if (!call.state.users.has(call.text('mobile'))) throw new Refusal(422, '该用户不存在');
    return true;
  },
  [`POST ${base}/task-order/send`]: send,
  [`POST ${base}/task-order/change-status`]: call => {
    const task = taskOf(call);
    // A switch: a second call undoes the first. While it is on, the square hides the task and
    // `takeDemandTask` refuses it.
    task.is_forbidden = !task.is_forbidden;
    return true;
  },
  [`POST ${base}/task-order/cancel`]: call => {
    const task = taskOf(call);
    // Removes the record itself. Takings made from it are records of their own and stay.
    call.state.demandTasks = call.state.demandTasks.filter(other => other !== task);
    return true;
  },
  [`POST ${base}/task-order/process`]: process,
  [`POST ${base}/task-order/confirm`]: call => {
    // Adds up what the transfer has to cover and changes nothing; tasks in status 20 and 21 can be
    // mixed.
    const total = chosen(call, 20, 21).reduce((sum, task) => sum + totalOf(task), 0);
    return {
      total_amount: total.toFixed(2),
      company_name: '禾享网络科技有限公司',
      account_bank: '中国建设银行长沙芙蓉支行',
      account_number: '43050175360000000001',
    };
  },
  [`POST ${base}/task-order/submit-audit`]: call => {
    if (!call.text('image')) throw new Refusal(422, { image: '请上传转账截图' });
    // With status 22 the tasks are out of reach for `process`, `confirm` and this route, which
    // accept 20 or 21.
    for (const task of chosen(call, 20, 21)) task.status = 22;
    return true;
  },
  [`POST ${base}/task-order/pay`]: pay,
  [`GET ${base}/o2o-task-template/list`]: templates,
  [`POST ${base}/o2o-task-template/list`]: templates,
  // An unknown template answers null rather than a refusal.
  [`GET ${base}/o2o-task-template/detail`]: call => demandTemplates.find(({ id }) => id === call.number('id')) ?? null,
});

/** For the task square and those who take a task. */
function squareRecord(call: Call, task: DemandTask) {
  const { id, title, content, shop_name, amount, sent, taken, status } = task;
  // For a task in the square this tells how often the present user has taken it.
  const takings = call.state.demandTasks.filter(other => other.of === id && other.taker?.mobile === call.user?.mobile);
  // A taking shows the id of the task it came from, and its date is that of the taking.
  return {
    id: task.of ?? id,
    title,
    content,
    shop_name,
    amount: amount.toFixed(2),
    created_at: taken ?? sent,
    status,
    receive_count: takings.length,
  };
}

/** Undefined for what is no demand task. */
export function takeDemandTask(call: UserCall) {
  // Status 10 is asked because takings sit in the same list with higher ones.
  const task = call.state.demandTasks.find(({ id, status }) => id === call.number('task_id') && status === 10);
  if (!task) return undefined;
  if (task.is_forbidden) throw new Refusal(422, '任务已被禁用');
  const { nickname: name, mobile } = call.user;
  // Taking adds a copy and leaves the task itself at 10, so others can still take it. `of` links
  // back to it, and the copied `owner` makes the taking show up with the merchant.
  call.state.demandTasks.unshift({
    ...task,
    id: nextId(call),
    of: task.id,
    status: 20,
    taker: { name, mobile },
    taken: now(),
  });
  return true;
}

export const demandTaskRoutes: Routes = {
  signedIn: {
    ...merchantSide('/o2oadmin/api'),
    'GET /o2o/task-item/list': call => {
      // Type 2 asks for tasks sent to this very mobile; other types give those of category 1.
      const isAppointed = call.number('type') === 2;
      const open = call.state.demandTasks.filter(
        ({ status, is_forbidden, category, mobile }) =>
          status === 10 && !is_forbidden && (isAppointed ? mobile === call.user.mobile : category === 1),
      );
      return { list: call.page(open).map(task => squareRecord(call, task)), total_count: open.length };
    },
    'POST /o2o/task-item/order-list': call => {
      // An open task has no `taker`, so these are the user's own takings.
      const mine = call.state.demandTasks.filter(({ taker }) => taker?.mobile === call.user.mobile);
      // Status 30 alone counts as earned: takings of 20.00 finished and 15.00 still in 20 give
      // "20.00".
      const earned = mine.filter(({ status }) => status === 30).reduce((sum, { amount }) => sum + amount, 0);
      return { list: call.page(mine).map(task => squareRecord(call, task)), total_count: mine.length, commission_count: earned.toFixed(2) };
    },
    'GET /o2o/shop-task/publish-policy': () =>
      `<h3>发布任务须知</h3>${[
        '任务内容须真实、合法，不得要求用户提供账号密码等隐私信息。',
        '任务发布后用户即可接单，奖金以发布时填写的金额为准。',
        '请在用户完成任务后及时确认，超过 30 天未支付的任务将自动取消。',
        '使用平台模板发布的任务，平台将按比例收取服务费。',
      ]
        .map((line, index) => `<p>${index + 1}. ${line}</p>`)
        .join('')}`,
  },
};

/**
 * The same handlers under another address; both work on `state.demandTasks`, so a task sent
 * through one side shows on the other.
 */
export const merchantDemandRoutes: Routes = {
  signedIn: {
    ...merchantSide('/api'),
  },
  merchant: {
    'GET /api/setting/get-invoice': call => call.shop.invoice,
    'POST /api/setting/set-invoice': call => {
      // The whole invoice is replaced, so a field missing from the request is gone afterwards.
      call.shop.invoice = { ...call.params };
      return true;
    },
  },
};
