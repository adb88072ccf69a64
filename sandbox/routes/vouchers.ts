/** Vouchers that shops write off: the lines of their customers' orders. */
import { type Call, type MerchantCall, Refusal, type Routes, type UserCall } from '../call';
import { changeLocalOrder, currentLocalOrders, paidFor, unusedVouchers, voucherCode } from '../data/localOrders';
import { shopById } from '../data/shops';
import type { VoucherUse } from '../data/voucherUses';
import { countPromoted } from '../promotionReward';
import { now } from '../time';
import { shopsOf } from './merchantSession';
import { cents, payShop } from './wallet';

/** Those of a user who isn't signed in as a merchant. */
function managedShops({ state, user }: UserCall) {
  const shops = shopsOf(state, user.mobile);
  if (shops.length === 0) throw new Refusal(403, '您没有核销权限');
  return shops;
}

/**
 * Searches the local orders of all users, since a code alone doesn't tell who bought it. Returns
 * the buyer and order with the line, because writing off changes all three; looking up needs just
 * the line.
 */
function voucherOf(call: Call, shops: number[]) {
  const no = call.text('no');
  for (const buyer of call.state.users.values()) {
    for (const order of currentLocalOrders(buyer)) {
      // The code is worked out from the order and the line's position in it, so reordering an
      // order's lines can move codes to other goods.
      const line = order.lines.find((_, index) => voucherCode(order, index) === no);
      // A matching code is passed over when its order has another category, no payment time or
      // status 11. Unless another line matches, the caller then gets the same refusal as for an
      // unknown code.
      if (!line || order.category !== '1' || !order.payment_at || order.status === '11') continue;
      // Comes before the check for used vouchers, so another shop learns only that the code isn't
      // its own.
      if (!shops.includes(order.shop_id)) throw new Refusal(422, '非本店券码');
      if (order.status === '0' || unusedVouchers(line) === 0) throw new Refusal(422, '该券码已核销');
      return { buyer, order, line };
    }
  }
  throw new Refusal(422, '券码不存在');
}

function lookUp(call: Call, shops: number[]) {
  const { line } = voucherOf(call, shops);
  return {
    goods_title: line.title,
    goods_image: line.image,
    goods_sku_spec: line.spec,
    price: line.price.toFixed(2),
    remain_goods_num: unusedVouchers(line),
  };
}

/**
 * All refusals come before the first change, so a refused call leaves the line, the wallet and the
 * records as they were.
 */
function writeOff(call: UserCall, shops: number[]) {
  const { buyer, order, line } = voucherOf(call, shops);
  const uses = call.number('goods_num', 1);
  if (uses < 1 || uses > unusedVouchers(line)) throw new Refusal(422, '核销数量超出可用次数');
  const used = line.used ?? 0;
  line.used = used + uses;
  // Pays the difference between two running totals, not a price per use, so rounding doesn't add
  // up. If the totals were 3.33, 6.67 and 10, three single uses would pay 3.33, 3.34 and 3.33.
  payShop(call.state, order.shop_id, cents(paidFor(order, line, line.used) - paidFor(order, line, used)), '到店订单结算');
  countPromoted(call.state, buyer, order, line, { valid: uses });
  // Needs the new line.used from above. The order changes status only when no line has vouchers
  // left, not just this one.
  if (order.lines.every(item => unusedVouchers(item) === 0)) changeLocalOrder(order, { status: '40' });
  // The counts are fixed at this moment, while order and line are references, so a record listed
  // later shows their state at that time.
  call.state.voucherUses.unshift({
    shop_id: order.shop_id,
    time: now(),
    uses,
    left: unusedVouchers(line),
    operator: call.user.nickname,
    buyer: { avatar: buyer.avatar, nickname: buyer.nickname },
    order,
    line,
  });
  return true;
}

/**
 * Amounts are for the whole line, not for the uses written off: a price of 12.5 and a num of 2
 * give "25.00". A credit_num of 250 gives "2.50".
 */
function useRecord({ shop_id, time, uses, left, operator, buyer, order, line }: VoucherUse) {
  const { sn, created_at, payment_at, remark, credit_mode } = order;
  return {
    sn,
    use_time: time,
    destroy_goods_num: String(uses),
    remain_goods_num: String(left),
    shop: { name: shopById(shop_id).name },
    operate: { nickname: operator },
    user: buyer,
    order: { sn, created_at, payment_at, user_remark: remark, credit_mode },
    orderGoods: {
      goods_image: line.image,
      goods_title: line.title,
      goods_sku_spec: line.spec,
      goods_num: line.num,
      goods_amount: cents(line.price * line.num).toFixed(2),
      is_promotion: line.is_promotion === 1,
      credit_num: line.credit_num,
      credit_amount: (line.credit_num / 100).toFixed(2),
    },
  };
}

/**
 * Both ends of the period are included, and the total counts the records before paging.
 */
function records(call: MerchantCall) {
  const [from, to] = [call.number('use_time_start'), call.number('use_time_end', now())];
  const found = call.state.voucherUses.filter(({ shop_id, time }) => shop_id === call.shop.id && time >= from && time <= to);
  return { list: call.page(found).map(useRecord), total_count: found.length };
}

export const voucherRoutes: Routes = {
  signedIn: {
    'GET /o2o/manager/card/get-goods': call => lookUp(call, managedShops(call)),
    'POST /o2o/manager/card/destroy': call => writeOff(call, managedShops(call)),
  },
};

/**
 * A merchant's session stands for one shop, so codes of the user's other shops are refused here,
 * while the signed-in routes above accept them.
 */
export const merchantVoucherRoutes: Routes = {
  merchant: {
    'GET /api/order/get-card-goods': call => lookUp(call, [call.shop.id]),
    'POST /api/order/card-destroy': call => writeOff(call, [call.shop.id]),
    'GET /api/order/destroy-record-list': records,
  },
};
