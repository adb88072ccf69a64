/*
 * Shows a mall product with its SKUs, reviews and open groups, and checks whether a group purchase
 * can go ahead. Handlers find their product through `goodsOf` and only read data. Reviews are
 * generated from their index, so pages stay consistent between requests. Group times are stored as
 * offsets and become real times by adding `call.state.since`.
 */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { fanNames } from '../data/account';
import { finalPrice, memberPrice, memberTenths } from '../data/goods';
import { type MallGoods, mallGoodsById, openGroups } from '../data/mallGoods';
import { boughtNum } from '../data/mallOrders';
import { mallLogo } from '../data/mallShops';
import { picturesOf } from '../data/materials';
import { picture } from '../pictures/address';
import { now } from '../time';
import { offeredTask } from './promotionTasks';

/**
 * Refuses unknown goods only. Goods that are off sale still come through, and `detail` reports
 * that in `is_on_sale`.
 */
function goodsOf(call: Call): MallGoods {
  const goods = mallGoodsById(call.text('goods_id'));
  if (!goods) throw new Refusal(404, '商品已下架');
  return goods;
}

const body = (goods: MallGoods) =>
  `<p style="padding:12px;line-height:1.8">${goods.item.description}。每一件都经过人工质检，支持七天无理由退换。</p>${picturesOf(goods.item)
    .map(address => `<p><img src="${address}" width="100%"></p>`)
    .join('')}`;

function detail(call: Call) {
  const goods = goodsOf(call);
  const { item, skus, groupBuy } = goods;
  const price = finalPrice(item);
  const [recommended] = openGroups(goods, call.state.since).filter(({ type }) => type === 3);
  const { id: group_id, isFull: _, ...group } = recommended ?? { id: 0, isFull: false };
  // The two sales figures add up to the real one: 12345 sales give a `sale_num` of 345 and a
  // `base_sale_num` of 12000. Goods with SKUs report the sum of their stocks. For instalments the
  // first plan is free of charge, while a later one of 6 parts on 1200 costs 200 * 1.015 = 203.00
  // each.
  return {
    id: item.id,
    title: item.title,
    description: item.description,
    tag: goods.tag,
    images: JSON.stringify(picturesOf(item)),
    price: price.toFixed(2),
    origin_price: item.price.toFixed(2),
    real_price: memberPrice(item).toFixed(2),
    level_discount: String(memberTenths(item)),
    sale_num: String(item.sales % 1000),
    base_sale_num: String(item.sales - (item.sales % 1000)),
    stock: skus.length > 0 ? skus.reduce((sum, { stock }) => sum + stock, 0) : goods.stock,
    status: goods.status,
    is_on_sale: goods.isOnSale ? 1 : 0,
    shop_id: goods.shop_id,
    shop_name: item.shop,
    shop_logo: mallLogo(item.shop),
    body: body(goods),
    spec_list: goods.groups.length > 0 ? JSON.stringify(goods.groups) : '',
    limit_num: goods.limit,
    buy_num: boughtNum(call.user, item.id),
    booking_type: goods.deposit ? 2 : 1,
    booking_price: (goods.deposit ?? 0).toFixed(2),
    is_stage: goods.stages.length > 0 ? 1 : 0,
    stage_info: goods.stages.map((number, index) => ({
      number,
      pay_price: ((price / number) * (index ? 1.015 : 1)).toFixed(2),
      is_interest_free: index ? 0 : 1,
    })),
    good_ids: [item.id],
    is_group_buy: groupBuy ? 1 : 0,
    group_buy: recommended ? { ...group, group_id } : [],
    group_buy_start_time: groupBuy ? call.state.since + groupBuy.begin : 0,
    group_buy_end_time: groupBuy ? call.state.since + groupBuy.end : 0,
    has_coupon: item.coupon > 0 ? 1 : 0,
    is_upgrade: goods.isUpgrade ? 1 : 0,
    predict_price: goods.isUpgrade ? '0.00' : (price * 0.08).toFixed(2),
    self_commission: goods.isUpgrade ? '0.00' : (price * 0.06).toFixed(2),
    ...offeredTask(call, item.id),
  };
}

/** With `spec_str`, also an empty one, the SKU that has just these attributes. */
function specList(call: Call) {
  const { groups, skus } = goodsOf(call);
  // Attributes are matched to groups by position, so both lists must keep the same order.
  const list = skus.map(sku => ({
    id: sku.id,
    spec: JSON.stringify(Object.fromEntries(sku.attrs.map((attr, at) => [groups[at]?.name, attr]))),
    price: sku.price.toFixed(2),
    stock: sku.stock,
    booking_price: sku.deposit.toFixed(2),
    img: sku.img,
  }));
  if (call.params.spec_str === undefined) return list;
  // `list` keeps the order of `skus`, so the index found in one fits the other. No match gives -1,
  // which reads as undefined and is answered with an empty array. An empty `spec_str` finds the
  // SKU without attributes.
  return list[skus.findIndex(({ attrs }) => attrs.join('-') === call.text('spec_str'))] ?? [];
}

/** With five, four and three stars. */
const opinions = [
  '包装很仔细，第二天就到了。东西和图片一样，家里人都喜欢，会再来买。',
  '质量不错，比实体店便宜不少，就是快递慢了一天。',
  '东西本身没问题，只是外包装压坏了一角，送人就不太好看。联系客服以后很快补发了一个新盒子，态度也不错，不过来回等了将近一周，希望以后发货前能多垫一层纸板。',
];

function reviews(call: Call) {
  const { item, reviews: count } = goodsOf(call);
  const pictures = picturesOf(item);
  // Score and text both repeat after three, which keeps each text with its stars. Index 0 has five
  // stars and three pictures, index 1 four stars and no picture, index 2 three stars, one picture
  // and a reply.
  const all = Array.from({ length: count }, (_, index) => ({
    avatar: picture.avatar(index + 5),
    nickname: fanNames[index % fanNames.length],
    score: 5 - (index % 3),
    content: opinions[index % opinions.length],
    images: index % 4 === 1 ? '' : JSON.stringify(pictures.slice(0, 3 - (index % 3))),
    reply_content: index % 3 === 2 ? '感谢您的支持，我们会继续努力！' : '',
  }));
  const size = call.number('page_size', 20);
  // The last page may be partly filled: 45 reviews at 20 a page make 3 pages.
  return { list: call.page(all, size), total_count: count, page_count: Math.ceil(count / size) };
}

function groupList(call: Call) {
  const groups = openGroups(goodsOf(call), call.state.since);
  return {
    list: call.page(groups, 10).map(({ isFull: _, ...group }) => group),
    total_count: groups.length,
    page_count: Math.ceil(groups.length / call.number('page_size', 10)),
  };
}

function checkGroupBuy(call: UserCall) {
  const goods = goodsOf(call);
  const { groupBuy, stock, skus } = goods;
  const { since } = call.state;
  // Both limits are inclusive, so a purchase exactly at the beginning or the end is accepted.
  if (!groupBuy || since + groupBuy.begin > now() || since + groupBuy.end < now()) throw new Refusal(422, '拼团活动未开始或已结束');
  const wanted = call.number('group_buy_id');
  const group = openGroups(goods, since).find(({ id }) => id === wanted);
  // A `group_buy_id` of 0 means a new group and skips this test. Any other must name an open group
  // that has room and has not run out of time.
  if (wanted && (!group || group.isFull || group.stopped_at < now())) throw new Refusal(422, '该团已满员');
  // No SKU is read here, so the number is held against the largest stock: with stocks of 3 and 8,
  // a request for 8 passes. `linesOf` in the checkout compares it with the chosen SKU.
  if (call.number('num', 1) > (skus.length > 0 ? Math.max(...skus.map(sku => sku.stock)) : stock)) throw new Refusal(422, '库存不足');
  return true;
}

export const mallGoodsRoutes: Routes = {
  open: {
    'POST /maker/good/info': detail,
    'POST /maker/good/spec-list': specList,
    'POST /maker/good/evaluate-list': reviews,
    'POST /maker/good/group-list': groupList,
  },
  signedIn: {
    'POST /maker/good/check-group-buy': checkGroupBuy,
    'POST /maker/good/check-stock': call => goodsOf(call).stock > 0,
  },
};
