/** What another customer has ordered in shop 501, for its merchant to handle: ids from 8501 on, in the order of this file. */
import { picture } from '../pictures/address';
import { now } from '../time';
import { cleaning, fee, group, type LocalOrder, line, past, review, withIdsFrom, withRefund } from './localOrders';

const address = {
  name: '周小满',
  phone: '13700000009',
  info: '湖南省长沙市岳麓区橘子洲街道潇湘中路 1688 号阳光 100 国际新城四期 16 栋 2 单元 2803',
  gender: 2,
  province_id: 430000,
  city_id: 430100,
  district_id: 430104,
  detail_address: '橘子洲街道潇湘中路 1688 号阳光 100 国际新城四期 16 栋 2 单元 2803',
};
const day = 86400;

export function startCustomerOrders(): LocalOrder[] {
  const order = (category: number, status: string, age: number, lines: LocalOrder['lines'], fields: Partial<LocalOrder> = {}) =>
    past(category, status, age, lines, { shop_id: 501, ...([2, 6, 8].includes(category) && { address }), ...fields });
  const hot = { source_type: '1' };
  const lucky = { source_type: '2' };
  const menu = [2301, 2302, 2303, 2304, 2305, 2306, 2307, 2308];
  const ago = (days: number) => Math.round(now() - days * day);

  return withIdsFrom(8500, () => [
    // 8501: unpaid, the first one for two minutes more.
    order(2, '10', 0.009, [line(2301)], { payable_time: now() + 120 }),
    order(1, '10', 0.001, [line(2004)]),
    // 8503: paid, waiting for its group.
    order(2, '11', 0.1, [line(2213)], { ...lucky, lucky: group(2, 6) }),
    // 8504: in the shop; two vouchers of one line are used and one of another.
    order(1, '20', 3, [line(2004, { num: 3, used: 2 }), line(2009, { num: 2, used: 1 })]),
    order(1, '20', 2, [line(2004), withRefund(line(2009))]),
    order(1, '50', 9, [line(2004, { used: 1 })], {
      shopReview: review('剁椒鱼头很入味，服务员也热情。', [picture.goods('dish', 2), picture.goods('dish', 3)]),
      goodsReviews: { 2004: review('份量足，两个人吃刚好。') },
    }),
    // 8507: to be shipped: too new, hot, hot and late, lucky, with many lines, and all the usual ones.
    order(2, '20', 0.002, [line(2302)], { is_held: true }),
    order(2, '20', 0.5, [line(2106)], hot),
    order(2, '20', 3.2, [line(2103)], hot),
    order(2, '20', 0.8, [line(2218)], { ...lucky, lucky: group(4, 10) }),
    order(2, '20', 0.3, [line(2301), line(2303, { num: 2 }), line(2305), line(2306)], {
      express_amount: 5,
      remark: '少放辣，不要葱；到了请放在门口的柜子里，再打电话告诉我，谢谢',
    }),
    ...Array.from({ length: 20 }, (_, index) => order(2, '20', 0.35 + index * 0.04, [line(menu[index % menu.length] ?? 2301)])),
    // 8532: under way, by express and by the merchant.
    order(2, '30', 1.5, [line(2304)]),
    order(2, '30', 1.6, [line(2305)], { delivery_type: '2' }),
    order(2, '40', 5, [line(2306)]),
    order(2, '50', 8, [line(2307), line(2308)], {
      shopReview: review('送得很快，汤还是热的。'),
      goodsReviews: { 2307: review('味道正宗。', [picture.goods('crayfish', 1)]), 2308: { ...review('分量足，就是略咸。'), score: 4 } },
    }),
    order(2, '0', 6, [line(2301)], { invalid_type: '2', invalid_at: ago(3), ...hot }),
    // 8537: services.
    order(6, '20', 0.4, [line(2005)], { worker_id: 902 }),
    order(6, '30', 1, [line(2005)], { worker_id: 903 }),
    order(8, '10', 0.001, [cleaning()]),
    order(8, '20', 0.02, [cleaning()]),
    order(8, '30', 0.6, [cleaning()]),
    order(8, '40', 4, [cleaning({ use_start_time: ago(3) })]),
    order(8, '50', 7, [cleaning({ use_start_time: ago(6) })], { shopReview: review('打扫得很干净。') }),
    order(8, '0', 9, [cleaning({ use_start_time: ago(8) })], {
      invalid_type: '8',
      invalid_at: ago(8),
      refuse_reason: '当天没有空闲的服务人员',
    }),
    order(4, '40', 2, [fee('优惠买单', 128, picture.shop(1))]),
    // 8546: requests in each further step: to decide, to send back, sent back, refused, refused at the end, refunded.
    order(2, '30', 2.1, [
      withRefund(line(2301), { type: 2, reason: 17, description: '少了一份米饭', image_list: [picture.goods('rice', 1)] }),
    ]),
    order(2, '30', 2.2, [withRefund(line(2302), { status: 3, type: 2, reason: 16 })]),
    order(2, '30', 2.3, [withRefund(line(2303), { status: 3, type: 2, reason: 16, express_id: 103, express_no: 'YT8800112233445' })]),
    order(2, '30', 2.4, [withRefund(line(2304), { status: 2, refuse_reason: '商品已食用，不支持退款' })]),
    order(2, '30', 2.5, [withRefund(line(2305), { status: 2, type: 2, refuse_type: 1, refuse_reason: '退回的商品已损坏' })]),
    order(2, '0', 2.6, [withRefund(line(2306), { status: 1, refund_time: ago(1) })], { invalid_type: '8', invalid_at: ago(1) }),
  ])
    .map((made, index) => ({ ...made, id: 8501 + index }))
    .sort((a, b) => b.created_at - a.created_at);
}
