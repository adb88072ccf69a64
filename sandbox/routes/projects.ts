/** Projects that shops set up for one customer. They belong to the server: the shop and the customer see the same order. */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { areaName } from '../data/areas';
import { dueOf, newProject, type Project } from '../data/projects';
import { shopById } from '../data/shops';
import { picture } from '../pictures/address';
import { now } from '../time';
import { shopsOf } from './merchantSession';
import { alipayOrder, cents, payFromWallet, wechatOrder } from './wallet';

/**
 * One paid instalment is enough, so a partly paid order counts as paid here. It can no longer run
 * out of time or be cancelled.
 */
const isPaid = ({ period_data }: Project) => period_data.some(({ payed_at }) => payed_at);
/**
 * Rounded after adding up, so that fractions left by floating point don't reach the text.
 */
const totalOf = ({ period_data }: Project) => cents(period_data.reduce((sum, { price }) => sum + price, 0)).toFixed(2);

/** All orders, newest first. Those that nobody has paid in time are closed. */
function currentProjects({ state }: Call) {
  // No timer closes orders. They are closed at the moment somebody looks, so each lookup has to
  // come through here, or it would still find an overdue order open. Status 1 is open, 2 finished
  // and 3 closed.
  for (const project of state.projects) {
    if (project.status === 1 && !isPaid(project) && project.payable_time <= now()) Object.assign(project, { status: 3, cancel_at: now() });
  }
  return state.projects;
}

/**
 * A function and not a constant, so that each refusal is a new error with its own stack.
 */
const unknown = () => new Refusal(404, '订单不存在');
const changed = () => new Refusal(422, '订单状态已变更');

// The customer's side.

export const customerProjects = (call: UserCall) =>
  currentProjects(call).filter(({ mobile, isHidden }) => mobile === call.user.mobile && !isHidden);

/** The latest order when none is named. */
function customerProject(call: UserCall) {
  const projects = customerProjects(call);
  // Looks only among the customer's own visible orders, so somebody else's order and a deleted one
  // are both simply not found. The first is the newest because new orders are put in front.
  const found = call.text('order_id') ? projects.find(({ id }) => id === call.number('order_id')) : projects[0];
  if (!found) throw unknown();
  return found;
}

/**
 * What both sides see of an order. The instalments are copied before their prices become text: the
 * stored ones must stay numbers, as they are added up and charged later.
 */
const baseRecord = (project: Project) => ({
  id: project.id,
  order_no: project.order_no,
  status: project.status,
  pay_type: project.pay_type,
  price: totalOf(project),
  period_data: project.period_data.map(period => ({ ...period, price: period.price.toFixed(2) })),
  payable_time: project.payable_time,
  bind_at: project.created_at,
  finish_at: project.finish_at,
  cancel_at: project.cancel_at,
});

export function customerRecord(project: Project) {
  // Only an open order has something due. One that the shop finished early shows a final payment
  // made and a current price of 0.00, even if instalments were left.
  const due = project.status === 1 ? dueOf(project) : undefined;
  return {
    ...baseRecord(project),
    category: '7',
    shop: { name: shopById(project.shop_id).name, shop_id: project.shop_id },
    is_pay: isPaid(project),
    final_pay: !due,
    current_price: (due?.price ?? 0).toFixed(2),
    final_num: project.period_data.filter(({ payed_at }) => payed_at).length,
    time: now(),
  };
}

export function cancelAsCustomer(call: UserCall) {
  const project = customerProject(call);
  // The lookup has already closed an overdue order, so cancelling that one is refused as changed.
  if (project.status !== 1 || isPaid(project)) throw changed();
  Object.assign(project, { status: 3, cancel_at: now() });
}

export function deleteAsCustomer(call: UserCall) {
  const project = customerProject(call);
  if (project.status === 1) throw changed();
  // Only hides the order from the customer. The shop's lookups don't ask for this flag and go on
  // showing it.
  project.isHidden = true;
}

/**
 * Looks for the due instalment twice: first to mark it, then to learn whether another is left.
 * Only when none is left does the order become finished.
 */
function markInstalmentPaid(project: Project) {
  const due = dueOf(project);
  if (due) due.payed_at = now();
  if (!dueOf(project)) Object.assign(project, { status: 2, finish_at: now() });
}

function pay(call: UserCall) {
  // Going through the customer's list also closes what is overdue, so a payment that comes too
  // late is refused below.
  const project = customerProjects(call).find(({ order_no }) => order_no === call.text('order_no'));
  const due = project && dueOf(project);
  if (!due || project.status !== 1) throw new Refusal(422, '订单已支付或已关闭');
  const method = call.text('pay_method');
  if (method === '4') {
    // Stands before the marking, so a refusal thrown by the wallet leaves the instalment unpaid.
    payFromWallet(call.user, due.price, call.text('password'), '项目订单支付');
    markInstalmentPaid(project);
    return true;
  }
  // For payments outside the wallet the state decides whether the money arrives. If not, the
  // instalment stays unpaid and asking for its state goes on answering 1. The due instalment was
  // picked before this line, so the number built next still points to it and not to the following
  // one.
  if (call.state.paymentsArrive) markInstalmentPaid(project);
  // Which instalment it is for tells later whether it was paid.
  const tr_no = `T${project.id}-${project.period_data.indexOf(due)}`;
  return { str: method === '1' ? alipayOrder('项目订单', due.price).text : JSON.stringify(wechatOrder()), tr_no };
}

function paymentState(call: UserCall) {
  // Takes apart the number that pay made: "T12-0" loses its letter and gives order 12, instalment
  // 0.
  const [id, period] = call.text('tr_no').slice(1).split('-').map(Number);
  // Answers 2 for paid and 1 for not paid. An order that isn't found among the customer's also
  // gives 1.
  return customerProjects(call).find(project => project.id === id)?.period_data[period ?? 0]?.payed_at ? 2 : 1;
}

// The shop's side.

function ownShop(call: UserCall) {
  const shop_id = call.number('shop_id');
  // The shop number comes from the request, so it counts only if the user's mobile is tied to that
  // shop. The calls of the shop's side get their shop number from here.
  if (!shopsOf(call.state, call.user.mobile).includes(shop_id)) throw new Refusal(403, '无权操作该店铺');
  return shop_id;
}

function shopProject(call: UserCall) {
  const shop_id = ownShop(call);
  // The shop has to match as well as the id; an order of another shop is answered as unknown.
  const found = currentProjects(call).find(project => project.id === call.number('id') && project.shop_id === shop_id);
  if (!found) throw unknown();
  return found;
}

/** A change that the order's state must allow. */
const change = (isAllowed: (project: Project) => unknown, apply: (project: Project, call: UserCall) => void) => (call: UserCall) => {
  // Look up, check, then apply. The lookup closes overdue orders first, so the check sees the
  // current status. An apply step may still refuse, and should do so before it writes.
  const project = shopProject(call);
  if (!isAllowed(project)) throw changed();
  apply(project, call);
  return true;
};

function areaOf({ district_id }: Project) {
  // Cuts the district's number down to its city and province by clearing digits: 123456 gives
  // 120000, 123400 and 123456.
  const [province_name, city_name, district_name] = [10000, 100, 1].map(unit => areaName(Math.floor(district_id / unit) * unit));
  return { province_name, city_name, district_name };
}

function work(project: Project) {
  const { name, mobile, address, start_day, construction_days, content, warranty_months, completed_at } = project;
  // Stored times are in seconds while Date takes milliseconds, hence the factor here and the
  // division below.
  const end = new Date(completed_at * 1000);
  // Calendar months, not blocks of 30 days; months past December roll into the next year, so 14
  // months from March end in May of the year after. Before completion the zero is passed on as the
  // end day, and this date isn't used.
  end.setMonth(end.getMonth() + warranty_months);
  return {
    name,
    mobile,
    address,
    start_day,
    construction_days,
    content,
    warranty_months,
    has_confirm_complete: completed_at ? 1 : 0,
    warranty_start_day: completed_at,
    warranty_end_day: completed_at && Math.round(end.getTime() / 1000),
  };
}

function shopRecord({ state }: Call, project: Project) {
  // The shop may set up an order for a mobile that has no account. Then the name on the order and
  // a picture chosen by its id stand in.
  const user = state.users.get(project.mobile);
  const { avatar, nickname } = user ?? { avatar: picture.avatar(project.id), nickname: project.name };
  return {
    ...baseRecord(project),
    confirm_at: project.confirm_at,
    has_confirm_complete: project.completed_at ? 1 : 0,
    user: { avatar, nickname },
  };
}

function share(call: UserCall) {
  const shop_id = ownShop(call);
  const pay_type = call.number('pay_type', 1);
  // Type 2 brings a list of instalments and other types one price, which becomes a list of one.
  // From here on both are handled alike.
  const prices = (pay_type === 2 ? call.list('period_data') : [call.text('price')]).map(Number);
  if (!call.text('name') || !call.text('mobile')) throw new Refusal(422, '请填写客户信息');
  // The length is checked on its own because every is true for an empty list. Text that is no
  // number becomes NaN, which isn't above 0 and is refused too.
  if (!prices.length || !prices.every(price => price > 0)) throw new Refusal(422, '金额需大于0');
  // One more than the highest id, so it doesn't depend on the order of the list.
  const project = newProject(Math.max(...call.state.projects.map(({ id }) => id)) + 1, {
    shop_id,
    mobile: call.text('mobile'),
    name: call.text('name'),
    district_id: call.number('district_id'),
    address: call.text('address'),
    start_day: call.number('start_day'),
    construction_days: call.number('construction_days'),
    content: call.text('content'),
    warranty_months: call.number('warranty_months'),
    pay_type,
    prices,
  });
  // Put in front, since the customer's lookup without an id takes the first order as the latest.
  call.state.projects.unshift(project);
  const { name: shop_name, logo: shop_logo } = shopById(shop_id);
  return { id: project.id, shop_name, shop_logo };
}

const isOpen = ({ status }: Project) => status === 1;

export const projectRoutes: Routes = {
  signedIn: {
    'GET /o2o/project/detail': call => customerRecord(customerProject(call)),
    'GET /o2o/project/view': call => {
      const project = customerProject(call);
      const { status, pay_type, price, period_data } = baseRecord(project);
      // The area becomes one text in the order in which areaOf lists its parts: province, city,
      // district.
      return { status, pay_type, price, period_data, ...work(project), area: Object.values(areaOf(project)).join('-') };
    },
    'POST /o2o/project/prepare-pay': pay,
    'POST /o2o/project/query-order-status': paymentState,

    'GET /o2oadmin/api/project-order/list': call => {
      const shop_id = ownShop(call);
      // The count sent along is that of all orders with this status, not of the page.
      const found = currentProjects(call).filter(project => project.shop_id === shop_id && project.status === call.number('status', 1));
      return { list: call.page(found).map(project => shopRecord(call, project)), total_count: String(found.length) };
    },
    'GET /o2oadmin/api/project-order/detail': call => {
      const project = shopProject(call);
      return { ...shopRecord(call, project), ...work(project), area: areaOf(project) };
    },
    'POST /o2oadmin/api/project-order/share': share,
    'POST /o2oadmin/api/project-order/cancel': change(
      project => isOpen(project) && !isPaid(project),
      project => Object.assign(project, { status: 3, cancel_at: now() }),
    ),
    'POST /o2oadmin/api/project-order/early-finish': change(
      project => isOpen(project) && isPaid(project),
      project => Object.assign(project, { status: 2, finish_at: now() }),
    ),
    'POST /o2oadmin/api/project-order/change-final-payment': change(
      project => isOpen(project) && !project.confirm_at && dueOf(project) === project.period_data.at(-1),
      (project, call) => {
        // The rule above lets this through only when the last instalment is the one due and no
        // change was confirmed yet. Of three instalments, the first two must be paid.
        const last = project.period_data.at(-1);
        // Refused before the price is written, so a bad amount changes nothing.
        if (!last || call.number('amount') <= 0) throw new Refusal(422, '金额需大于0');
        last.price = call.number('amount');
        // Also closes the door behind it: with this set, a second change is refused.
        project.confirm_at = now();
      },
    ),
    'POST /o2oadmin/api/project-order/confirm-complete': change(
      ({ status, completed_at }) => status === 2 && !completed_at,
      project => {
        // Starts the warranty, whose days are worked out from this time. Once set, confirming
        // again is refused.
        project.completed_at = now();
      },
    ),
  },
};
