import { type Call, Refusal, type Routes } from '../call';
import { startCoupons } from '../data/account';
import { goods, goodsRecord } from '../data/goods';
import { now } from '../time';
import { couponFault } from './mallCheckout';

const target = (index: number) => {
  const item = goods[index % goods.length] as (typeof goods)[number];
  return { id: item.id, img: item.image, price: item.price.toFixed(2), share_income: (item.price * 0.08).toFixed(2) };
};

/** What a visitor or user can take, for a shop and its goods; `exclude` 1 asks for what doesn't apply to the goods. */
function offers(call: Call) {
  const [shop, item] = [call.number('shop_id'), call.number('goods_id')];
  const coupons = (call.user?.coupons ?? startCoupons().map(coupon => ({ ...coupon, received: 0 }))).filter(
    coupon => coupon.receive_end_time > now() && (couponFault(coupon, 10_000, [shop], [item]) === 0) === (call.text('exclude') !== '1'),
  );
  return { list: call.page(coupons, 10).map(coupon => ({ ...coupon, can_receive: coupon.level ? 0 : 1 })), count: coupons.length };
}

export const couponRoutes: Routes = {
  open: { 'GET /maker/coupon/goods-coupon': offers },
  signedIn: {
    'POST /maker/coupon/list': call => call.page(call.user.coupons),
    'POST /maker/coupon/user-list': call => {
      const coupons = call.user.coupons.filter(coupon => coupon.received && coupon.status === call.number('status'));
      const term = call.text('inspect_term');
      if (!term) return call.page(coupons.map(coupon => ({ ...coupon, coupon_id: coupon.id })));
      // The checkout asks how each fits an order.
      const { pay_money, shop_ids, goods_ids } = JSON.parse(term) as { pay_money: string; shop_ids: unknown[]; goods_ids: unknown[] };
      return coupons.map(coupon => ({
        ...coupon,
        coupon_id: coupon.id,
        scope: ['', '全场商品可用', '指定店铺可用', '指定商品可用'][coupon.type],
        is_inspect: couponFault(coupon, Number(pay_money), shop_ids, goods_ids),
      }));
    },
    'GET /maker/coupon/decoration-coupon': call => ({
      list: call.page(
        call.user.coupons.map((coupon, index) => ({
          ...coupon,
          can_receive: 1,
          target_list: [target(index), target(index + 1), target(index + 2)],
        })),
      ),
      count: call.user.coupons.length,
    }),
    'POST /maker/coupon/receive': call => {
      const coupon = call.user.coupons.find(item => item.id === call.number('coupon_id'));
      if (!coupon) throw new Refusal(404, '优惠券不存在');
      if (coupon.receive_start_time > now()) throw new Refusal(422, '领取还未开始');
      if (coupon.level) return { type: 2, remain_count: 0, level_name: coupon.level };
      if (coupon.received) return { type: 3, remain_count: 0, level_name: '' };
      // Three more of the last four, one of each.
      const isLimited = ({ id }: { id: number }) => id >= 709 && id <= 712;
      const left = 3 - call.user.coupons.filter(other => isLimited(other) && other.received).length;
      if (isLimited(coupon) && left === 0) return { type: 1, remain_count: 0, level_name: '' };
      Object.assign(coupon, { received: 1, status: 0 });
      return { type: 0, remain_count: isLimited(coupon) ? left - 1 : 1, level_name: '' };
    },
    'POST /maker/coupon/support-list': call => ({ list: call.page(goods).map(item => goodsRecord(item, 3)) }),
    'POST /maker/coupon/category-list': () => [{ category_names: '全部', category_ids: '' }],
  },
};
