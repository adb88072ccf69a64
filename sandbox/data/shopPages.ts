/** What a local shop's own page shows beside its entry in the lists. */
import { picture } from '../pictures/address';
import type { ProductSymbol } from '../pictures/symbols';
import { now } from '../time';
import { fanNames } from './account';
import { type BillDiscount, billOffer, currentDiscount, discountTip } from './billDiscounts';
import { finalPrice, localGoods, menuGoods } from './goods';
import { offersOf } from './localGoods';
import { allShops, emptyShop, openedShops, type Shop, serviceShop, testShops } from './shops';
import { workers } from './workers';

/**
 * Seconds, the unit of the times that are reckoned with it below.
 */
const day = 86400;

/**
 * Gives JSON text, in which `week` keeps the form it came in: an array stays an array and '1,2,3'
 * stays a string. Shop 502 has the string and `allWeek` the array, so whoever parses the text must
 * take both.
 */
const hours = (week: number[] | string, ...single: string[]) => JSON.stringify({ week, hour_range: { single, double: [] } });
const allWeek = hours([1, 2, 3, 4, 5, 6, 7], '10:00-22:00');

/** What differs from the other shops. */
const special: Record<number, Record<string, unknown>> = {
  502: { contact_mobile: '13800000502', open_time_range: hours('1,2,3,5,6,7', '09:00-12:00', '13:30-21:00') },
  // Closed for today, and hard to reach.
  503: { contact_mobile: '', is_open: 0 },
  504: { contact_mobile: '0731-8888504', video: '' },
  507: { contact_mobile: 13800000507, business_license: '', notice: '', description: '' },
  [emptyShop]: { contact_mobile: '', open_time_range: '', image: '', video: '', business_license: '', notice: '', description: '' },
};

const introduction = (shop: Shop) => `${shop.name}开业多年，坚持用心做好每一单，欢迎到店体验。`;

/**
 * Lays the common values down first and spreads `special` last, so an entry there wins over them;
 * a shop without an entry spreads undefined, which adds nothing. This also changes types:
 * contact_mobile is JSON text by default, plain text for 504 and a number for 507. The second
 * picture of shop 501 is number 15, beyond the 1 to 14 that the rows use for their main pictures.
 */
export const shopInfo = (shop: Shop) => ({
  id: shop.id,
  name: shop.name,
  logo: shop.logo,
  image: JSON.stringify([shop.image, picture.shop(shop.id - 486), 'uploads/lost.jpg']),
  video: shop.id % 3 ? '' : picture.film,
  show_address: `湖南省长沙市芙蓉区${shop.street_name}${shop.address}`,
  latitude: (28.1941 + (shop.id % 7) * 0.003).toFixed(6),
  longitude: (112.9823 + (shop.id % 5) * 0.004).toFixed(6),
  distance: shop.distance,
  contact_mobile: JSON.stringify([{ phone: `0731-8888${shop.id}` }, { phone: `13800000${shop.id}` }]),
  open_time_range: allWeek,
  is_open: 1,
  business_license: picture.licence,
  description: introduction(shop),
  notice: '<p>1. 节假日请提前一天预约；</p><p>2. 外带包装另收 1 元；</p><p>3. 店内提供免费停车 2 小时。</p>',
  average_spend: shop.average_spend.toFixed(2),
  shop_stat: { comment_count: shop.comment_count, comment_score: shop.comment_score },
  rong_token: `shop_${shop.id}`,
  ...special[shop.id],
});

/**
 * Without a `userId` is_master is false, since it takes user 1 and one of `testShops`. The worker
 * list stops at five while its total counts them all.
 */
export function shopPage(shop: Shop, merchant: { discounts: BillDiscount[] }, userId?: number) {
  // May find nothing. Then has_bill is false and red_bag_amount is "0.00", because Number(false)
  // is 0; a discount of another type than '2' gives the same amount.
  const discount = currentDiscount(merchant);
  // Keys that `billOffer` returns replace those of the same name above the spread and give way to
  // those below it, so the order matters.
  return {
    shop_info: shopInfo(shop),
    is_master: userId === 1 && testShops.includes(shop.id),
    has_category: offersOf(shop).length > 0,
    has_popular: offersOf(shop, 1).length > 0,
    has_lucky: offersOf(shop, 2).length > 0,
    has_bill: Boolean(discount),
    bill_tip: discount && discountTip(discount),
    ...billOffer(merchant),
    credit_name: '禾珠',
    average_bill_deduct: '6.80',
    has_red_bag: discount?.type === '2',
    red_bag_amount: Number(discount?.type === '2' && discount.amount_pool).toFixed(2),
    recommend: {
      list: offersOf(shop).map(item => ({
        id: item.id,
        image: item.image,
        title: item.title,
        introduction: item.description,
        tip: `已售 ${item.sales}`,
        sales_price: finalPrice(item).toFixed(2),
        price: item.price.toFixed(2),
        upgrade_share_commission: (finalPrice(item) * 0.08).toFixed(2),
      })),
    },
    recommend_worker: workers.filter(worker => worker.shop_id === shop.id).slice(0, 5),
    recommend_worker_total: workers.filter(worker => worker.shop_id === shop.id).length,
  };
}

/** The coupons that the lists promise in words. Of three, one is gone. */
export const shopCoupons = () =>
  allShops().flatMap(shop =>
    shop.coupon_list.flatMap((text, index) => {
      // '满50减5' gives '50' and '5'. Words such as '第二杯半价' do not match, and the empty array then
      // leaves both undefined.
      const [, condition, money] = /^满(\d+)减(\d+)$/.exec(text) ?? [];
      if (!condition || !money) return [];
      // The index is the place in coupon_list, unmatched texts included. Shop 502 gets 5020, 5021
      // and 5022, the last of them gone; ids stay apart as long as a shop has at most ten texts.
      return [{ id: shop.id * 10 + index, shop, condition: Number(condition), money: Number(money), isOut: index === 2 }];
    }),
  );

const opinions: [score: number, content: string][] = [
  [5, '环境干净，服务热情，会再来的。'],
  [4, '很不错，就是周末人多，建议早点去。'],
  [5, '第三次来了，一如既往地好，推荐给同事都说赞。'],
  [3, '整体还可以，等的时间有点长。'],
];

/** Of work done at the buyer's home. */
const serviceOpinions: typeof opinions = [
  [5, '师傅准时上门，干活仔细，走之前还把地擦干净了。'],
  [4, '服务不错，就是周末要提前两天预约。'],
  [5, '第三次请他们了，一如既往地好，推荐给同事都说赞。'],
  [3, '整体还可以，师傅晚到了半小时。'],
];

/** What buyers photograph in a shop. */
function sightsOf(shop: Shop): ProductSymbol[] {
  if (shop.id === serviceShop) return ['towel', 'lamp', 'plant'];
  // Goods name their shop by its name and not by its id, so a renamed shop loses its sights here
  // unless its goods are renamed too.
  const symbols = [...localGoods, ...menuGoods].filter(item => item.shop === shop.name).map(({ symbol }) => symbol);
  // Repeated symbols are dropped, first ones kept. The result is never empty, so the modulo in
  // `startShopReviews` has a length to work with.
  return symbols.length > 0 ? [...new Set(symbols)] : ['plant'];
}

export interface ShopReview {
  user: { avatar: string; nickname: string };
  score: number;
  content: string;
  /** JSON text. */
  images: string;
  created_at: number;
  /**
   * Null without a reply, and reply_time is then 0.
   */
  reply_content: string | null;
  reply_time: number;
}

export function startShopReviews(shop: Shop): ShopReview[] {
  const { id } = shop;
  const texts = id === serviceShop ? serviceOpinions : opinions;
  const sights = sightsOf(shop);
  // None for the empty shop and for shops opened since the start, 45 for shop 501, seven for the
  // rest.
  return Array.from({ length: id === emptyShop || openedShops.has(id) ? 0 : id === 501 ? 45 : 7 }, (_, index) => {
    const [score, content] = texts[index % texts.length] as (typeof opinions)[number];
    // Newest first, 1.7 days apart: the first is 0.51 days old, the second 2.21. The first is thus
    // some 12 hours old, which keeps its reply, one hour later, in the past.
    const created_at = Math.round(now() - (index + 0.3) * 1.7 * day);
    // Nine pictures for the first review, two for those at 1, 4, 7 and so on, none for the others.
    const pictures = index === 0 ? 9 : index % 3 === 1 ? 2 : 0;
    const hasReply = index % 4 === 0;
    return {
      user: { avatar: picture.avatar(index + 3), nickname: fanNames[index % fanNames.length] ?? '' },
      score,
      content,
      images: JSON.stringify(
        Array.from({ length: pictures }, (_, at) => picture.goods(sights[at % sights.length] ?? 'plant', (at % 3) + 1)),
      ),
      created_at,
      reply_content: hasReply ? '感谢您的支持，期待下次光临！' : null,
      reply_time: hasReply ? created_at + 3600 : 0,
    };
  });
}

const needs: [title: string, content: string, amount: number][] = [
  ['拍一条 30 秒探店短视频', '到店实拍环境和招牌，剪成 30 秒竖屏短视频，发布后保留 30 天。', 88],
  ['周末店门口发放宣传单', '周六 10:00 至 14:00 在店门口发放 300 份宣传单，统一着装。', 120],
  ['写一篇图文点评', '不少于 200 字并配 6 张实拍图，内容真实。', 35],
  ['帮忙布置节日橱窗', '材料由店里准备，需要两小时左右，有经验者优先。', 150],
];

/** Two shops look for help: one for little, one for much. */
export const shopTasks = [
  ...Array.from({ length: 3 }, (_, index) => [501, index] as const),
  ...Array.from({ length: 23 }, (_, index) => [serviceShop, index] as const),
].map(([shop_id, index], place) => {
  const [title, content, amount] = needs[index % needs.length] as (typeof needs)[number];
  // Counts how often the list of needs has been used up. Index 22 gives round 5: the third need
  // again, titled as number 6, for 35 + 25 = 60.00.
  const round = Math.floor(index / needs.length);
  // `place` runs on across both shops and keeps the ids unique, while `age` restarts with each
  // shop's own index. It is in seconds: 27648 for the first task.
  return {
    id: 3101 + place,
    shop_id,
    title: round ? `${title}（第 ${round + 1} 期）` : title,
    content,
    amount: (amount + round * 5).toFixed(2),
    age: Math.round((index + 0.4) * 0.8 * day),
  };
});
