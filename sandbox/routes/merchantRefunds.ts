/** Buyers' requests for refunds, as the merchant decides them. */
import { type MerchantCall, Refusal, type Routes } from '../call';
import { expressCompanies } from '../data/expressCompanies';
import { closeRefunded, type LocalOrder, type LocalOrderLine, type LocalRefund, ordersOfShop } from '../data/localOrders';
import { takeStock } from '../data/merchantGoods';
import { shopInfo } from '../data/shopPages';
import { shopById } from '../data/shops';
import { countPromoted } from '../promotionReward';
import type { State } from '../state';
import { now } from '../time';
import { localLineRecord } from './localOrders';
import { buyerOf, payBack } from './merchantOrders';
import { cents } from './wallet';

const day = 86400;

/**
 * One refund with all the lines of the order that carry its id. `refund` is the object of the
 * first of these lines, so a change that `decide` makes there shows here too.
 */
interface Request {
  order: LocalOrder;
  refund: LocalRefund;
  lines: LocalOrderLine[];
}

/**
 * The first period runs from the request, the other two from the last decision. A request made at
 * 1000 must be answered by 260200. The later two matter only in status 3, when `audit_time` has
 * been set.
 */
const deadlines = ({ created_at, audit_time }: LocalRefund) => ({
  audit_expire_time: created_at + 3 * day,
  express_expire_time: audit_time + 7 * day,
  confirm_expire_time: audit_time + 14 * day,
});

/**
 * Every decision passes through here, whether made by the merchant or by a lapsed deadline.
 * Callers must check the status first: a second call with status 1 would pay and restock again.
 */
function decide(state: State, { order, lines, refund }: Request, fields: Partial<LocalRefund>) {
  const isRefunded = fields.status === 1;
  // Each line holds the refund's data, so all are written. `audit_time` is renewed at every
  // decision, which restarts the periods counted from it.
  for (const line of lines)
    if (line.refund) Object.assign(line.refund, { audit_time: now(), ...(isRefunded && { refund_time: now() }), ...fields });
  // A refusal or an agreement to a return ends here; money, stock and counts change only with
  // status 1.
  if (!isRefunded) return;
  // The amount is that of the whole request, so it is paid once, outside the loop over the lines.
  payBack(state, order, refund.amount);
  const buyer = buyerOf(state, order);
  // Of vouchers only the unused ones are refunded, and those haven't been counted.
  const wasCounted = order.category !== '1' && Number(order.status) >= 40;
  for (const line of lines) {
    // For 2 refunded pieces, -2 is taken from stock, which puts them back, and 2 are counted as
    // invalid. The valid count drops by 2 only if they had been counted before.
    const num = line.refund?.goods_num ?? 0;
    takeStock(state, order, line, -num);
    if (buyer) countPromoted(state, buyer, order, line, { valid: wasCounted ? -num : 0, invalid: num });
  }
  // What comes back earns its buyer nothing.
  if (order.amount) order.commission = cents(order.commission * (1 - refund.amount / order.amount));
  closeRefunded(order);
}

/**
 * Type 2 first goes to status 3, where the goods must come back; others are refunded at once.
 */
const agreed = ({ refund }: Request) => (refund.type === 2 ? 3 : 1);

/** What the merchant or the buyer has left undone in time is decided for them. */
function lapse(state: State, request: Request) {
  const { refund } = request;
  // No answer in 3 days counts as agreement. In status 3, a parcel under way leads to the refund
  // after 14 days, and a missing one to refusal after 7. At most one of these steps is taken per
  // call.
  const { audit_expire_time, express_expire_time, confirm_expire_time } = deadlines(refund);
  if (refund.status === 0 && audit_expire_time <= now()) decide(state, request, { status: agreed(request), audit_type: 2 });
  else if (refund.status === 3 && refund.express_id && confirm_expire_time <= now()) decide(state, request, { status: 1, audit_type: 2 });
  else if (refund.status === 3 && !refund.express_id && express_expire_time <= now()) decide(state, request, { status: 2, audit_type: 2 });
}

/** Newest first. */
function requestsOf({ state, shop }: MerchantCall): Request[] {
  const requests = ordersOfShop(state, shop.id).flatMap(order => {
    // Lines refunded together share an id; the set makes one request of them instead of one per
    // line.
    const ids = new Set(order.lines.flatMap(({ refund }) => (refund ? [refund.id] : [])));
    return [...ids].flatMap(id => {
      const lines = order.lines.filter(({ refund }) => refund?.id === id);
      const refund = lines[0]?.refund;
      return refund ? [{ order, lines, refund }] : [];
    });
  });
  // Deadlines are applied whenever requests are read, so even opening the list can refund an
  // order. It must happen before the requests are returned, or callers would see outdated
  // statuses.
  for (const request of requests) lapse(state, request);
  return requests.sort((a, b) => b.refund.created_at - a.refund.created_at);
}

function requestOf(call: MerchantCall) {
  // The request may have lapsed in this very call. An answer that comes too late then meets the
  // new status and is refused with 422.
  const found = requestsOf(call).find(({ refund }) => refund.id === call.number('id'));
  if (!found) throw new Refusal(404, '售后记录不存在');
  return found;
}

function record(call: MerchantCall, { order, lines, refund }: Request) {
  const { avatar, nickname } = buyerOf(call.state, order) ?? {};
  const { contact_mobile } = shopInfo(shopById(order.shop_id));
  // The index is the line's place in the whole order, not among the refunded lines: a refund of
  // the third line alone passes 2.
  const goods = lines.map(line => localLineRecord(order, line, order.lines.indexOf(line)));
  // The order of the spreads matters: the first two values are defaults that the refund overrides,
  // while the deadlines and the formatted amount replace what came before. The phone is the first
  // run of seven or more digits or hyphens in the shop's contact.
  return {
    audit_type: 1,
    refund_time: 0,
    ...refund,
    ...deadlines(refund),
    no: `R${refund.created_at}${refund.id}`,
    amount: refund.amount.toFixed(2),
    goods_num: lines.reduce((sum, line) => sum + (line.refund?.goods_num ?? 0), 0),
    goods_type: order.category === '1' ? 1 : 2,
    goods_status: 2,
    express_name: expressCompanies.find(({ type }) => Number(type) === refund.express_id)?.title ?? '',
    refund_address: { phone: String(contact_mobile).match(/[\d-]{7,}/)?.[0] ?? '' },
    order: { status: order.status },
    user: { avatar, nickname },
    goods,
  };
}

function list(call: MerchantCall) {
  // "0,3" gives both statuses. Splitting an empty text gives one empty entry, which is filtered
  // out so that no status means all; "0" stays, being a non-empty text.
  const states = call.text('status').split(',').filter(Boolean);
  const found = requestsOf(call).filter(({ refund }) => !states.length || states.includes(String(refund.status)));
  const rows = call.page(found).map(request => {
    const { goods, ...fields } = record(call, request);
    return { ...fields, orderGoods: goods };
  });
  return { list: rows, total_count: String(found.length), cur_timestamp: now() };
}

/** The merchant's answer: true when they agree. */
function isAgreement(call: MerchantCall, isOpen: boolean) {
  // `isOpen` tells whether the request still waits for this answer. Any status but "1" counts as a
  // refusal.
  if (!isOpen) throw new Refusal(422, '售后状态已变更');
  return call.text('status') === '1';
}

function audit(call: MerchantCall) {
  const request = requestOf(call);
  const isAgreed = isAgreement(call, request.refund.status === 0);
  decide(call.state, request, isAgreed ? { status: agreed(request) } : { status: 2, refuse_reason: call.text('refuse_reason') });
  return true;
}

function confirm(call: MerchantCall) {
  const request = requestOf(call);
  // The second answer is possible only after an agreed return whose parcel the buyer has entered;
  // before that there is nothing to confirm.
  const isAgreed = isAgreement(call, request.refund.status === 3 && request.refund.express_id > 0);
  decide(call.state, request, isAgreed ? { status: 1 } : { status: 2, refuse_type: 1, refuse_reason: call.text('refuse_reason') });
  return true;
}

export const merchantRefundRoutes: Routes = {
  merchant: {
    'GET /api/refund/list': list,
    'GET /api/refund/detail': call => {
      const { goods, ...fields } = record(call, requestOf(call));
      return { ...fields, refundGoods: goods };
    },
    'POST /api/refund/audit': audit,
    'POST /api/refund/audit-confirm': confirm,
  },
};
