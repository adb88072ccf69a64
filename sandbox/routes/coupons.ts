import { Refusal, type Routes } from '../call';
import { goods, goodsRecord } from '../data/goods';
import { couponFault } from './mallCheckout';

const target = (index: number) => {
  const item = goods[index % goods.length] as (typeof goods)[number];
  return { id: item.id, img: item.image, price: item.price.toFixed(2), share_income: (item.price * 0.08).toFixed(2) };
};

export const couponRoutes: Routes = {
  signedIn: {
    'POST /maker/coupon/list': call => call.page(call.user.coupons),
    'GET /maker/coupon/goods-coupon': call => ({ list: call.page(call.user.coupons), count: call.user.coupons.length }),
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
      if (coupon.received) return { type: 1, remain_count: 0, level_name: '' };
      coupon.received = 1;
      coupon.status = 0;
      return { type: 0, remain_count: 0, level_name: '' };
    },
    'POST /maker/coupon/support-list': call => ({ list: call.page(goods).map(item => goodsRecord(item, 3)) }),
    'POST /maker/coupon/category-list': () => [{ category_names: '全部', category_ids: '' }],
  },
};
