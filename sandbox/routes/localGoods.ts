/** Goods of local life: their detail, sales, reviews and what a shop offers. */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { fanNames } from '../data/account';
import { allLocalGoods, finalPrice, type Goods, goodsRecord, hotGoods, localGoods, luckyLocalGoods, menuGoods } from '../data/goods';
import { addedGoods, type LocalGoods, localGoodsById, luckyStatus, offersOf, onShelf, saleOf } from '../data/localGoods';
import { picturesOf } from '../data/materials';
import { shopById } from '../data/shops';
import { picture } from '../pictures/address';
import { now } from '../time';
import { offeredTask } from './promotionTasks';

const day = 86400;
const gone = '商品已下架';

/**
 * Unknown goods and goods that are gone are refused alike. The field and code are parameters
 * because one route calls the id `good_id` and others answer with 4004 instead of 404.
 */
function goodsOf(call: Call, field = 'goods_id', code = 404): LocalGoods {
  const goods = localGoodsById(call.text(field));
  if (!goods || goods.isGone) throw new Refusal(code, gone);
  return goods;
}

/**
 * Adds up the pieces, not the lines: lines of 2 and 3 give 5. It is 0 for a visitor who is not
 * signed in.
 */
const cartNum = ({ user }: Call) => user?.localCart.reduce((sum, { num }) => sum + num, 0) ?? 0;

/** Who takes part by an order that is paid. */
const joinedUsers = (call: Call, { item }: LocalGoods) =>
  [...call.state.users.values()].filter(user =>
    user.localOrders.some(order => !['0', '10'].includes(order.status) && order.lines.some(({ goods_id }) => goods_id === item.id)),
  );

/**
 * The fields `luckyOf` reads from a sale. The cast there is unchecked, so it must be called only
 * for goods whose sale is a group-buy.
 */
interface LuckySale {
  publish_start_at: number;
  publish_end_at: number;
  group_num_total: number;
  pay_num: number;
}

export function luckyOf(call: Call, goods: LocalGoods) {
  const sale = saleOf(goods, call.state.since) as LuckySale;
  const joined = joinedUsers(call, goods);
  // Users with a paid order are added to the sale's starting number, capped at the group's size:
  // 18 and 5 in a group of 20 give 20, which also makes the group full.
  const pay_num = Math.min(sale.group_num_total, sale.pay_num + joined.length);
  // One in five gets the goods, rounded up: 4 of 20, 5 of 21. `user` appears only for a signed-in
  // user who has joined, and what `goods.lucky` holds overrides the computed fields because it is
  // spread last.
  return {
    process_status: luckyStatus({ begin: sale.publish_start_at, end: sale.publish_end_at, isFull: pay_num >= sale.group_num_total }, now()),
    group_num_total: sale.group_num_total,
    pay_num,
    buy_num: Math.ceil(sale.group_num_total / 5),
    ...(call.user && joined.includes(call.user) && { user: { id: call.user.id } }),
    after_sale: goods.item.id % 2,
    rule: '<p style="padding:8px 12px">1. 参与人数达到后由系统随机抽取抢购成功的用户。</p><p style="padding:8px 12px">2. 未抢购成功的用户全额退款。</p>',
    ...goods.lucky,
  };
}

/**
 * Gives two shapes: a flat list for goods with fewer than two dimensions, and otherwise groups by
 * the first dimension. Goods without specifications give an empty list.
 */
export function specList({ item, dimensions, skus }: LocalGoods) {
  // `price` is the selling price with the coupon added back, so it is the higher of the two.
  const entry = ({ id, attr, price, stock }: LocalGoods['skus'][number]) => ({
    id,
    spec_info: attr.map((spec_value, at) => ({ spec_text: dimensions[at], spec_value })),
    stock,
    sales_price: price.toFixed(2),
    price: (price + item.coupon).toFixed(2),
  });
  if (dimensions.length < 2) return skus.map(entry);
  // Red/large, red/small and blue/large become red with two children and blue with one. Groups
  // stand in order of first appearance, and the children still carry both attributes.
  return [...new Set(skus.map(({ attr }) => attr[0]))].map(name => ({
    name,
    children: skus.filter(({ attr }) => attr[0] === name).map(entry),
  }));
}

const html = (item: Goods) =>
  `<p style="line-height:1.8">${item.description}。每一份都用心准备，欢迎品尝体验。</p>${picturesOf(item)
    .map(address => `<p><img src="${address}" width="100%"></p>`)
    .join('')}`;

const manual = '<p>1. 请在有效期内使用；</p><p>2. 到店后向店员出示券码；</p><p>3. 节假日请提前电话确认。</p>';

/** One film, or two. */
const films: Record<number, string> = { 2001: picture.film, 2003: `${picture.film},${picture.film}` };
/** The shops' numbers come as a list, as a plain number and not at all. */
const contact = (shopId: number) =>
  [JSON.stringify([{ phone: `0731-8888${shopId}` }, { phone: `13800000${shopId}` }]), `13800000${shopId}`, ''][(shopId - 501) % 3];

/**
 * Open to visitors, so what depends on the user falls back to false or 0 without one.
 */
function detail(call: Call) {
  const goods = goodsOf(call);
  const { item, source_type, skus, points } = goods;
  const shop = shopById(goods.shop_id);
  const { shop_name: _, ...record } = goodsRecord(item, 2);
  const price = finalPrice(item);
  // The order of the spreads matters: fields in `goods.written` replace the computed ones above
  // them, and a running sale's fields replace both, including the stock.
  return {
    id: item.id,
    type: String(goods.type),
    type_name: ['到店', '配送', '服务'][goods.type - 1],
    title: item.title,
    introduction: item.description,
    description: html(item),
    manual: item.id % 5 === 0 ? '' : manual,
    price: item.price.toFixed(2),
    sales_price: price.toFixed(2),
    tip: `已售 ${item.sales}`,
    panic: item.id % 2 ? '' : '随时退',
    left: source_type === 1 ? '每人限购 2 份' : '',
    stock: goods.stock,
    discount: (points?.[1] ?? 0).toFixed(2),
    credit: points?.[0] ?? 0,
    show_credit: points ? 1 : 0,
    share_commission: record.share_commission,
    self_buy_commission: record.self_buy_commission,
    spec_list: specList(goods),
    sku_list: JSON.stringify(source_type === 2 && !goods.lucky ? [{ attr: ['标准装'] }] : skus),
    ...(source_type === 2 && { sku: [{ id: skus[0]?.id ?? item.id * 10 + 1 }], lucky_info: luckyOf(call, goods) }),
    image_list: picturesOf(item),
    video: films[item.id] ?? '',
    shop_id: shop.id,
    shop_name: shop.name,
    shop_logo: shop.logo,
    shop_address: `${shop.street_name}${shop.address}`,
    distance: shop.distance,
    average_spend: shop.average_spend.toFixed(2),
    contact_mobile: contact(shop.id),
    is_favorite: call.user?.favorites.some(({ item_id }) => item_id === String(item.id)) ?? false,
    cart_num: cartNum(call),
    is_booking: call.user?.saleReminders.includes(item.id) ?? false,
    ...offeredTask(call, item.id),
    upgrade_tips: {
      is_show: item.id % 100 === 3,
      level_name: '金牌会员',
      text_info: '升级#金牌会员#分享本商品可多赚¥',
      commission_amount: (price * 0.04).toFixed(2),
    },
    regional_agency: {
      regional_status: item.id % 100 === 3 ? 1 : 0,
      app_log: picture.logo(2),
      regional_title: '成为区域合伙人，一起服务街坊',
      regional_image_title: '长沙本地好店',
      regional_qrcode: picture.code(3),
    },
    return_info: item.id % 2 ? '未使用可随时退款' : '',
    subscribe_info: item.description.includes('预约') ? 1 : 0,
    buy_limit_info: source_type ? '每人限购 2 份' : '不限购',
    expire_info: goods.type === 1 ? '购买后 90 天内有效' : '',
    now: now(),
    ...goods.written,
    // A sale has a stock of its own.
    ...(source_type > 0 && timesOf(call, goods)),
  };
}

function timesOf(call: Call, goods: LocalGoods) {
  // The sale's `source_type` is dropped so that spreading the result cannot replace the goods'
  // own. Without a sale the result is an empty object, which leaves the fields before it alone.
  const { source_type: _, ...sale } = saleOf(goods, call.state.since) ?? { source_type: 0 };
  return sale;
}

/** With five, four and three stars. */
const opinions = ['和图片一样，服务热情，性价比很高。', '第二次买了，整体不错，就是周末人有点多。', '东西还可以，不过高峰期等得有点久。'];

/** What buyers wrote with their orders, before what the sandbox makes up. */
function reviews(call: Call) {
  const { item, dimensions, skus } = goodsOf(call);
  // Goes through the orders of all users, not just the caller's; an order without a review of
  // these goods adds nothing, as its empty array disappears in `flatMap`.
  const written = [...call.state.users.values()].flatMap(user =>
    user.localOrders.flatMap(({ goodsReviews, lines, evaluate_time = now() }) => {
      const review = goodsReviews[item.id];
      if (!review) return [];
      const { is_anonymised, score, content, images, reply } = review;
      // The anonymous flag hides both picture and name before the review leaves the server.
      return {
        avatar: is_anonymised ? picture.avatar(1) : user.avatar,
        nickname: is_anonymised ? '匿名用户' : user.nickname,
        score,
        content: content || '该用户没有填写评价',
        images,
        evaluate_time,
        goods_sku_spec: lines.find(({ goods_id }) => goods_id === item.id)?.spec ?? '',
        reply_content: reply?.content ?? null,
        reply_time: reply?.time ?? 0,
      };
    }),
  );
  // Goods with an id divisible by 7, and those outside `allLocalGoods`, get no made-up reviews, so
  // their list can be empty.
  const others = Array.from({ length: item.id % 7 === 0 || !allLocalGoods.some(({ id }) => id === item.id) ? 0 : 25 }, (_, index) => {
    // Counted back from `state.since` and not from now, so the dates stay put between requests:
    // 0.52 days before it for the first, 1.82 for the second, then 1.3 further each time.
    const time = Math.round(call.state.since - (index + 0.4) * 1.3 * day);
    const hasReply = index % 4 === 1;
    // Scores and opinions both repeat after three, which keeps each text with its number of stars:
    // 5, 4, 3, then 5 again.
    return {
      avatar: picture.avatar(index + 4),
      nickname: fanNames[index % fanNames.length],
      score: String(5 - (index % 3)),
      content: opinions[index % opinions.length],
      images:
        index % 3 === 2 ? undefined : Array.from({ length: index === 0 ? 5 : 2 }, (_, at) => picture.goods(item.symbol, (at % 3) + 1)),
      evaluate_time: time,
      goods_sku_spec: dimensions.length ? skus[index % skus.length]?.attr.join(' ') : '',
      reply_content: hasReply ? '谢谢支持，期待您再次光临！' : null,
      reply_time: hasReply ? time + 7200 : 0,
    };
  });
  const all = [...written, ...others];
  return { list: call.page(all, 10), total_count: String(all.length) };
}

function checkStock(call: UserCall) {
  const goods = goodsOf(call, 'goods_id', 4004);
  // A sale's own stock is used where it has one, otherwise that of the goods. Specifications play
  // no part in this check.
  const { stock = goods.stock } = timesOf(call, goods) as { stock?: number };
  if (call.number('num', 1) > stock) throw new Refusal(422, '库存不足');
  return true;
}

function luckyUsers(call: Call) {
  const goods = goodsOf(call);
  const { pay_num, buy_num } = luckyOf(call, goods);
  const real = joinedUsers(call, goods).map(({ avatar, nickname }) => ({ avatar, nickname }));
  // Fills up to the number shown as joined: with 12 joined and 2 real users, 10 are made up. A
  // negative length counts as 0.
  const others = Array.from({ length: pay_num - real.length }, (_, index) => ({
    avatar: picture.avatar(index + 3),
    nickname: fanNames[index % fanNames.length],
  }));
  const all = [...real, ...others];
  // Winners are simply the first `buy_num` of the list, and real users stand before the made-up
  // ones.
  const shown = call.number('is_win') === 1 ? all.slice(0, buy_num) : all;
  return { list: call.page(shown, 16), total_count: shown.length };
}

/** Goods as the lists of local shops and the recommendations show them. */
function listItem(call: Call, item: Goods) {
  // The cast assumes that `localGoodsById` knows the item, so lists may pass in only goods it can
  // find.
  const goods = localGoodsById(item.id) as LocalGoods;
  const { share_commission, upgrade_earn, discount, tip } = goodsRecord(item, 2);
  // The zero times stand for goods without a sale; `timesOf` comes later in the object and
  // overwrites them where a sale has its own.
  return {
    id: item.id,
    title: item.title,
    introduction: item.description,
    image: item.image,
    price: item.price.toFixed(2),
    sales_price: finalPrice(item).toFixed(2),
    sales_num: item.sales,
    stock: goods.stock,
    share_commission,
    upgrade_earn,
    // The market shows this one, whatever the user's level.
    upgrade_share_commission: share_commission,
    discount,
    tip,
    source_type: goods.source_type,
    spec_list: JSON.stringify(specList(goods)),
    sku_list: JSON.stringify(goods.skus),
    type: goods.type,
    shop_id: goods.shop_id,
    publish_start_at: 0,
    publish_end_at: 0,
    ...timesOf(call, goods),
    ...(goods.source_type === 2 && { luckyInfo: luckyOf(call, goods) }),
  };
}

/** The first shop's menu has headings of its own. */
const headings = [
  { id: 11, title: '热菜', is_category: 1, from: 0, to: 12 },
  { id: 12, title: '小吃', is_category: 1, from: 12, to: 17 },
  { id: 13, title: '主食饮品', is_category: 1, from: 17, to: menuGoods.length },
];

function shopCategories(call: Call) {
  const shop = shopById(call.text('shop_id'));
  // The kinds 0, 1 and 2 asked of `offersOf` become three flags for whether the shop has such
  // offers.
  const [regular, hot, lucky] = [0, 1, 2].map(kind => offersOf(shop, kind).length > 0);
  // These ids must agree with `shopGoods`, where category 0 picks the hot offers, 1 everything and
  // 2 the lucky ones.
  const fixed = [
    { id: 1, title: '推荐', is_category: 0 },
    ...(hot ? [{ id: 0, title: '爆品', is_category: 0 }] : []),
    ...(lucky ? [{ id: 2, title: '幸运拼团', is_category: 0 }] : []),
  ];
  const own = shop.id === 501 ? headings.map(({ from: _, to: __, ...heading }) => heading) : [];
  // Without `is_basic`, a shop with no offers gets an empty list, not a lone heading that leads
  // nowhere.
  if (!call.number('is_basic')) return regular || hot || lucky ? [...fixed, ...own] : [];
  // For what is delivered a shop without headings has one for all.
  const delivers = offersOf(shop).some(({ id }) => localGoodsById(id)?.type === 2);
  return delivers && !own.length ? fixed.slice(0, 1) : own;
}

function shopGoods(call: Call) {
  const shop = shopById(call.text('shop_id'));
  const category = call.number('category_id', 1);
  // `is_category` tells a menu heading from a fixed category, so the id alone is not enough to
  // choose the list.
  const heading = call.number('is_category') ? headings.find(({ id }) => id === category) : undefined;
  // The first heading also takes the added goods, ahead of its slice of the menu.
  const list = heading
    ? [...(heading === headings[0] ? addedGoods() : []), ...menuGoods.slice(heading.from, heading.to)]
    : category === 1
      ? [...offersOf(shop), ...menuGoods]
      : offersOf(shop, category === 0 ? 1 : 2);
  // The menu goods are mixed in whichever shop is asked for, so the filter by shop name is what
  // keeps them out of other shops. An empty `goods_type` lets all types through.
  const found = onShelf(list)
    .filter(item => item.shop === shop.name)
    .filter(({ id }) => !call.text('goods_type') || localGoodsById(id)?.type === call.number('goods_type'));
  return {
    list: call.page(found, 10).map(item => listItem(call, item)),
    total_count: String(found.length),
    now: now(),
    cart_num: cartNum(call),
  };
}

function recommended(call: Call) {
  const { item } = goodsOf(call);
  // The goods being looked at are left out of their own recommendations, and the total is counted
  // after that.
  const others = onShelf([...localGoods, ...hotGoods.slice(0, 4), ...luckyLocalGoods.slice(0, 4)]).filter(({ id }) => id !== item.id);
  return { list: call.page(others, 10).map(other => listItem(call, other)), now: now(), total_count: others.length };
}

/**
 * Handlers under `open` run with or without a user, whereas the booking handler below reads
 * `call.user` directly.
 */
export const localGoodsRoutes: Routes = {
  open: {
    'GET /o2o/good/detail': detail,
    'GET /o2o/good/rate-list': reviews,
    'GET /o2o/good/recommend-list': recommended,
    'GET /o2o/good/lucky-users': luckyUsers,
    'GET /o2o/shop/goods-category': shopCategories,
    'GET /o2o/shop/goods-list': shopGoods,
  },
  signedIn: {
    'POST /o2o/good/vp': call => Boolean(goodsOf(call, 'good_id')),
    'GET /o2o/good/check-stock': checkStock,
    'GET /o2o/good/booking': call => {
      const { item } = goodsOf(call, 'goods_id', 4004);
      const { user } = call;
      // Removing first means that adding twice keeps a single reminder. Any action other than
      // `add` ends here, as a removal.
      user.saleReminders = user.saleReminders.filter(id => id !== item.id);
      if (call.text('action') === 'add') user.saleReminders.push(item.id);
      return true;
    },
  },
};
