/*
 * Builds the membership page's answer: the user's present level and the conditions for each level,
 * worked out from the small table below and the shared goods.
 */
import type { UserCall } from '../call';
import { finalPrice, goods } from '../data/goods';
import { picture } from '../pictures/address';

/** How many goods lead to each level. */
const levels = [
  { name: '普通会员', count: 0, content: '注册即可成为普通会员' },
  { name: '银牌会员', count: 23, content: '满足以上任一条件即可升级，次日生效' },
  { name: '金牌会员', count: 0, content: '需同时满足以上条件，由平台审核后升级' },
  { name: '钻石会员', count: 4, content: '满足以上任一条件即可升级，次日生效' },
];

export const memberLevels = (call: UserCall) => ({
  level_name: '普通会员',
  level_list: levels.map(({ name, count, content }, index) => {
    // A count of 23 takes the first 23 goods, shown in pages of ten with a `page_count` of 3. With
    // a count of 0 `goods` is an empty array instead of an object.
    const found = goods.slice(0, count).map(item => ({ id: item.id, title: item.title, price: finalPrice(item), img: item.image }));
    // The first level asks for nothing; level 1 asks for 10 direct fans, 50 in the team, 99 yuan
    // or 20 orders.
    const wanted = (text: string) => (index > 0 ? text : '0');
    return {
      name,
      content,
      icon: picture.level(index),
      agent_icon: index > 0 ? picture.benefits(index) : '',
      fans_number: wanted(`直属粉丝满${index * 10}人`),
      fans_number_user: '12人',
      team_fans_number: wanted(`团队粉丝满${index * 50}人`),
      team_fans_user: '36人',
      pay_fee: wanted(`支付会员费${index * 99}元`),
      pay_fee_user: '0元',
      shop_order_number: wanted(`自购订单满${index * 20}单`),
      shop_order_number_user: '8单',
      mall_goods_enable: count > 0 ? '购买升级商品' : 0,
      mall_goods_count: index,
      mall_goods_number: '0个',
      goods: count > 0 ? { goods_data: call.page(found, 10), page_count: Math.ceil(count / 10) } : [],
    };
  }),
});
