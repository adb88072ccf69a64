/** Local shops as their customers see them, with what they look for. */

import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { freeShops } from '../data/entry';
import { finalPrice, localGoods } from '../data/goods';
import { homeCategories, homeSpecs, institutionsOf } from '../data/homeServices';
import { localGoodsById } from '../data/localGoods';
import { shopCoupons, shopPage, shopTasks, startShopReviews } from '../data/shopPages';
import { findShop, serviceShop, testShops } from '../data/shops';
import { workers, workerTags } from '../data/workers';
import { picture } from '../pictures/address';
import { now } from '../time';
import { takeDemandTask } from './demandTasks';

const day = 86400;

function shopOf(call: Call) {
  const shop = findShop(call.number('shop_id'));
  if (!shop) throw new Refusal(404, '店铺不存在');
  return shop;
}

function takeCoupon(call: UserCall) {
  // An unknown coupon is refused with the same message as one that has run out.
  const coupon = shopCoupons().find(({ id }) => id === call.number('coupon_id'));
  const { localCoupons } = call.user;
  if (!coupon || coupon.isOut) throw new Refusal(422, '优惠券已被抢光');
  // A coupon can be taken once per user, as its id is looked for among all those the user holds.
  if (localCoupons.some(({ coupon_id }) => coupon_id === coupon.id)) throw new Refusal(422, '已领取过该优惠券');
  // Amounts, shop and dates are written into the user's own entry, newest first. It runs for 30
  // days from the moment of taking.
  localCoupons.unshift({
    coupon_id: coupon.id,
    coupon_amount: coupon.money.toFixed(2),
    coupon_condition_money: coupon.condition.toFixed(2),
    shop_id: coupon.shop.id,
    shop_name: coupon.shop.name,
    coupon_start_time: now(),
    coupon_end_time: now() + 30 * day,
    status: 0,
  });
  return true;
}

/**
 * The first request for a shop creates its starting reviews and stores them. Later calls get the
 * same array, which is why addReview can simply put a new entry into it.
 */
function reviewsOf(call: Call) {
  const shop = shopOf(call);
  const { shopReviews } = call.state;
  const reviews = shopReviews.get(shop.id) ?? startShopReviews(shop);
  shopReviews.set(shop.id, reviews);
  return reviews;
}

/** With those that came with orders since the start. */
function allReviews(call: Call) {
  const { since, users } = call.state;
  const ofOrders = [...users.values()].flatMap(({ avatar, nickname, localOrders }) =>
    localOrders.flatMap(({ shop_id, shopReview, evaluate_time = 0 }) => {
      // Orders that were never reviewed have no time and count as 0. Reviews older than the
      // state's start are left out, so only those written since then are added.
      if (!shopReview || shop_id !== call.number('shop_id') || evaluate_time < since) return [];
      const { is_anonymised, score, content, images, reply } = shopReview;
      return {
        user: is_anonymised ? { avatar: '', nickname: '匿名用户' } : { avatar, nickname },
        score,
        content,
        images: JSON.stringify(images),
        created_at: evaluate_time,
        reply_content: reply?.content ?? null,
        reply_time: reply?.time ?? 0,
      };
    }),
  );
  // Order reviews stand before the stored ones; the joined list isn't sorted by time.
  return [...ofOrders, ...reviewsOf(call)];
}

function addReview(call: UserCall) {
  // Spaces at both ends don't count towards the five characters, though the text is stored as
  // sent.
  if (call.text('content').trim().length < 5) throw new Refusal(422, { content: '请至少输入5个字' });
  const isHidden = call.number('is_anonymised') === 1;
  reviewsOf(call).unshift({
    user: { avatar: isHidden ? '' : call.user.avatar, nickname: isHidden ? '匿名用户' : call.user.nickname },
    score: call.number('score', 5),
    content: call.text('content'),
    images: JSON.stringify(call.list('image')),
    created_at: now(),
    reply_content: null,
    reply_time: 0,
  });
  return true;
}

/**
 * Turns the stored age into a time before `since`, so an age of 600 gives 600 seconds before the
 * start. The content is left out of the record, and the detail route adds it back.
 */
const taskRecord = ({ age, content, shop_id: _, ...task }: (typeof shopTasks)[number], since: number) => ({
  ...task,
  updated_at: since - age,
});

function taskOf(call: Call) {
  const task = shopTasks.find(({ id }) => id === call.number('task_id'));
  if (!task) throw new Refusal(404, '任务不存在');
  return task;
}

function openTasks(call: Call) {
  // Taken tasks are kept in the shared state, so a task taken by one user disappears from the list
  // for all.
  const open = shopTasks.filter(({ id, shop_id }) => shop_id === call.number('shop_id') && !call.state.takenShopTasks.has(id));
  return { list: call.page(open).map(task => taskRecord(task, call.state.since)), total: open.length };
}

function takeTask(call: UserCall) {
  // Demand tasks come first: if that function takes the request, the shop tasks aren't looked at,
  // so an id unknown to them doesn't end in a 404.
  if (takeDemandTask(call)) return true;
  const { id } = taskOf(call);
  if (call.state.takenShopTasks.has(id)) throw new Refusal(422, '该任务已被接单');
  call.state.takenShopTasks.add(id);
  return true;
}

/** Months by the filter's choices; 0: any. */
const experienceBands = [
  [0, Infinity],
  [0, 12],
  [12, 36],
  [36, 60],
  [60, Infinity],
] as const;

function searchWorkers(call: Call) {
  const ids = call.list('worker_ids').map(Number);
  // The lower bound belongs to the band and the upper one doesn't: 36 months falls into choice 3,
  // not 2. A choice outside the table is treated as 0, which lets every worker through.
  const [least, below] = experienceBands[call.number('experience')] ?? experienceBands[0];
  const found = workers
    .filter(worker => !ids.length || ids.includes(worker.id))
    .filter(worker => !call.text('tag_id') || worker.tag_id === call.number('tag_id'))
    .filter(worker => !call.text('shop_id') || worker.shop_id === call.number('shop_id'))
    .filter(worker => !call.text('gender') || worker.gender === call.number('gender'))
    .filter(worker => worker.name.includes(call.text('name')))
    .filter(worker => worker.experience >= least && worker.experience < below);
  // Reversing is done in place, which leaves the shared workers list alone because the filters
  // above made a new array.
  if (call.text('sort_distance') === 'desc') found.reverse();
  return { list: call.page(found), page: { total_count: found.length } };
}

/** Hot goods that every worker serves. */
const hotService = 2103;

function workerGoods(call: Call) {
  const hot = localGoodsById(hotService)?.item;
  // The number of goods follows from the worker's id, so each worker keeps the same list: id 12
  // gives 12 % 9 = 3, so the first 4 goods after the hot one.
  const found = [...(hot ? [hot] : []), ...localGoods.slice(0, 1 + (call.number('id') % 9))];
  // Sales are split so that both parts add up to the total: 1234 becomes 34 real and 1200 virtual.
  // The commission is 8% of the final price, so 50 gives "4.00".
  const list = call.page(found).map(item => ({
    id: item.id * 10,
    goods_id: item.id,
    goods: {
      title: item.title,
      introduction: item.description,
      image_list: item.image,
      sales_num: item.sales % 100,
      virtual_sales_num: item.sales - (item.sales % 100),
      price: item.price.toFixed(2),
      sales_price: finalPrice(item).toFixed(2),
      share_commission: (finalPrice(item) * 0.08).toFixed(2),
      rebate_name: '分享赚',
      source_type: item.id === hotService ? 1 : 0,
    },
  }));
  return { list, total: found.length };
}

/** Shows itself in a film. */
const filmedService = 72;

function homeCategory(call: Call) {
  // Callers may name the category by either field; `id` wins and category_id is the fallback.
  const id = call.number('id', call.number('category_id'));
  const category = homeCategories.find(item => item.id === id);
  if (!category) throw new Refusal(404, '服务已下架');
  return category;
}

function homeShops(call: Call) {
  const { id: category_id, name } = homeCategory(call);
  // The route is open, so there may be no user; the city is then undefined and passed on as such.
  const address = call.user?.addresses.find(({ address_id }) => address_id === call.number('address_id'));
  const list = institutionsOf(category_id, address?.city_id).map(({ id, logo, comment_score, comment_count, ...shop }) => ({
    shop_id: id,
    shop: { name: shop.name, logo, description: `提供${name}，最快 2 小时上门`, contact_mobile: `13800000${id}` },
    comment_score,
    comment_count,
  }));
  // Pages are counted from the full list and rounded up: 45 shops at 20 per page make 3.
  return { list: call.page(list), current_time: now(), page: { page_count: Math.ceil(list.length / call.number('page_size', 20)) } };
}

export const localShopRoutes: Routes = {
  open: {
    'POST /o2o/shop/detail': call => {
      const free = freeShops.find(({ id }) => id === call.number('shop_id'));
      // A free shop is answered with its bare entry only while findShop doesn't know its id; once
      // it does, the full page below is used.
      if (free && !findShop(free.id)) return { shop_info: free };
      const shop = shopOf(call);
      return shopPage(shop, call.state.merchantShop(shop.id), call.user?.id);
    },
    'GET /o2o/shop-coupon/list': call =>
      shopCoupons()
        .filter(({ shop }) => shop.id === call.number('shop_id'))
        .map(({ id, condition, money, isOut }) => ({
          id,
          condition_money: condition.toFixed(2),
          money: money.toFixed(2),
          has_receive: call.user?.localCoupons.some(({ coupon_id }) => coupon_id === id) ? 1 : 0,
          receive_out: isOut ? 1 : 0,
        })),
    'GET /o2o/shop-evaluate/list': call => call.page(allReviews(call)),
    'GET /o2o/shop-task/list': openTasks,
    'GET /o2o/shop-task/detail': call => {
      const task = taskOf(call);
      return { ...taskRecord(task, call.state.since), content: task.content };
    },

    'GET /o2o/shop/recommend-worker-list': call => {
      const ofShop = workers.filter(worker => worker.shop_id === call.number('shop_id'));
      return { list: call.page(ofShop), total_count: ofShop.length };
    },
    'GET /o2o/search/worker': searchWorkers,
    'GET /o2o/search/tag-list': () => ({ tag_list: workerTags }),
    'GET /o2o/worker/detail': call => {
      const worker = workers.find(({ id }) => id === call.number('id'));
      if (!worker) throw new Refusal(404, '服务人员不存在');
      return worker;
    },
    'GET /o2o/worker/goods-list': workerGoods,

    'GET /o2o/home-category/list': call => {
      // Without a shop_id all categories are offered. With one, only the service shop and the test
      // shops have them, and any other shop gets an empty list.
      const offered = call.text('shop_id') && ![serviceShop, ...testShops].includes(call.number('shop_id')) ? [] : homeCategories;
      return { list: call.page(offered), total_count: offered.length };
    },
    'GET /o2o/home-category/detail': call => {
      // The cover is taken out of the category because it goes out under another name, as a list
      // with one image.
      const { cover, ...category } = homeCategory(call);
      return {
        ...category,
        image: [cover],
        video: category.id === filmedService ? picture.film : '',
        advantage: ['持证上岗', '明码标价', '不满意重做'].map(name => ({ iocn: '', name })),
        detail: `<p>${category.introduction}。服务人员上门前会电话联系，请保持手机畅通。</p>`,
      };
    },
    'GET /o2o/search/home-shop': homeShops,
    'GET /o2o/search/home-spec': call => homeSpecs(homeCategory(call)),
  },
  signedIn: {
    'GET /o2o/shop-coupon/get': takeCoupon,
    'POST /o2o/shop-evaluate/add': addReview,
    'POST /o2o/shop-task/orders-add': takeTask,
  },
};
