/** Refunds of local-life orders, as their buyers see them. */
import { Refusal, type Routes, type UserCall } from '../call';
import { expressCompanies } from '../data/expressCompanies';
import { currentLocalOrders, type LocalOrder, newLocalRefund, paidFor, unusedVouchers } from '../data/localOrders';
import { shopInfo } from '../data/shopPages';
import { shopById } from '../data/shops';
import { localLineRecord, localOrderOf } from './localOrders';
import { cents } from './wallet';

/** The lines that a request is about: one goods with its SKU, or all of them. */
function linesOf(call: UserCall, order: LocalOrder) {
  // Without a goods_id all lines are meant, and a sku_id sent alone is ignored. With a goods_id
  // but no SKU, every line of those goods is taken.
  const goods = call.number('goods_id');
  const sku = call.text('sku_id');
  const lines = order.lines.filter(line => !goods || (line.goods_id === goods && (!sku || line.sku_id === Number(sku))));
  if (lines.length === 0) throw new Refusal(404, '商品不存在');
  return lines;
}

function apply(call: UserCall) {
  const order = localOrderOf(call);
  if (!['20', '30'].includes(order.status)) throw new Refusal(422, '订单状态已变更');
  const lines = linesOf(call, order);
  // One line with a refund blocks the whole request, so a request for the full order fails once
  // any part of it has been applied for.
  if (lines.some(({ refund }) => refund)) throw new Refusal(422, '该商品已申请售后');
  const isWhole = !call.number('goods_id');
  const left = lines.reduce((sum, line) => sum + paidFor(order, line, unusedVouchers(line)), 0);
  // For a full order the limit is the order's amount; for single goods it is what was paid for the
  // part not yet used. The same limit is the default when no amount is sent.
  const most = isWhole ? order.amount : cents(left);
  const amount = call.number('request_amount', most);
  if (amount > most) throw new Refusal(422, '退款金额不能大于实付金额');
  // The first line gets a new refund id and the following lines take it over, so one request stays
  // one refund across lines. saveExpress relies on this to update them together.
  let id: { id: number } | undefined;
  for (const line of lines) {
    line.refund = newLocalRefund(line, {
      ...id,
      type: call.number('type', 1),
      goods_num: line.num - (line.used ?? 0),
      amount,
      reason: call.number('reason', 1),
      description: call.text('description'),
      image_list: call.list('image_list').map(String),
    });
    id = { id: line.refund.id };
  }
  return true;
}

function refund(call: UserCall) {
  const order = localOrderOf(call);
  const lines = linesOf(call, order);
  // The first line's refund stands for the whole request; only goods_num is added up over the
  // lines.
  const found = lines[0]?.refund;
  if (!found) throw new Refusal(404, '售后记录不存在');
  const { name, contact_mobile, show_address } = shopInfo(shopById(order.shop_id));
  // The position must be the one in the order, not in this selection, because localLineRecord
  // builds the line's id and voucher code from it.
  const orderGoods = lines.map(line => localLineRecord(order, line, order.lines.indexOf(line)));
  // The phone is the first run of at least seven digits or dashes in the shop's contact text, or
  // empty if there is none.
  return {
    ...found,
    no: `R${found.created_at}${found.id}`,
    status: String(found.status),
    goods_type: orderGoods[0]?.goods_type,
    goods_num: String(lines.reduce((sum, line) => sum + (line.refund?.goods_num ?? 0), 0)),
    amount: found.amount.toFixed(2),
    refund_address: { name, phone: String(contact_mobile).match(/[\d-]{7,}/)?.[0] ?? '', show_address },
    orderGoods,
  };
}

function saveExpress(call: UserCall) {
  const lines = currentLocalOrders(call.user).flatMap(order => order.lines);
  const found = lines.flatMap(({ refund }) => (refund?.id === call.number('refund_id') ? [refund] : []));
  // An unknown refund id gives undefined here, so it is refused just like a refund in another
  // state.
  if (found[0]?.status !== 3) throw new Refusal(422, '售后状态已变更');
  for (const request of found) Object.assign(request, { express_id: call.number('express_id'), express_no: call.text('express_no') });
  return true;
}

export const localRefundRoutes: Routes = {
  signedIn: {
    'POST /o2o/refund/apply': apply,
    'GET /o2o/refund/get-refund': refund,
    'POST /o2o/refund/save-express': saveExpress,
    'GET /o2o/express/system-express': () => expressCompanies.map(({ type, title }) => ({ id: Number(type), title })),
  },
};
