/** What a shop sells, as its merchant keeps it. */
import { type MerchantCall, Refusal, type Routes } from '../call';
import { localGoodsById } from '../data/localGoods';
import { type MerchantCategory, type MerchantRecord, type MerchantSpec, showToBuyers } from '../data/merchantGoods';
import type { Param, Params } from '../protocol';
import type { State } from '../state';
import { dateText, now, reviewSeconds } from '../time';

/**
 * Values of `audit_status`. Only approved goods can be put on sale.
 */
const [reviewing, approved] = [1, 2];
/**
 * Fields may hold numbers or the text that a form sent. Missing or unreadable values become 0,
 * which the callers take for "not set".
 */
const number = (value: unknown) => Number(value) || 0;

/** 1 to come, 2 running, 3 over. */
const saleStatus = ({ publish_start_at, publish_end_at }: MerchantRecord) =>
  now() < number(publish_start_at) ? 1 : now() < number(publish_end_at) ? 2 : 3;

const timeText = (seconds: unknown) => dateText(number(seconds)).slice(0, 16);
/**
 * Turns the pairs of a spec into one object: the text 'Size' with the value 'L' becomes {"Size":
 * "L"}.
 */
const specName = ({ spec_info }: MerchantSpec) => Object.fromEntries(spec_info.map(({ spec_text, spec_value }) => [spec_text, spec_value]));

/** Goods with specs have the prices of their first one and the stock of all. */
function row(goods: MerchantRecord) {
  // Taken apart to keep the specs, description and manual out of the row.
  const { spec_list, description, manual, ...fields } = goods;
  // Undefined for goods without specs, which then keep their own price and stock from `fields`.
  const [first] = spec_list;
  return {
    ...fields,
    ...(first && {
      price: first.price,
      sales_price: first.sales_price,
      stock: spec_list.reduce((sum, { stock }) => sum + number(stock), 0),
    }),
    publish_txt: number(goods.publish_end_at) ? `${timeText(goods.publish_start_at)} 至 ${timeText(goods.publish_end_at)}` : '',
    lucky_sku: spec_list.map(spec => ({ id: spec.id, spec_list: JSON.stringify(specName(spec)) })),
  };
}

function list(call: MerchantCall) {
  // A filter sent as 0 lets everything through; any other number must match.
  const wanted = (name: string, value: number) => [0, value].includes(call.number(name));
  const category = call.number('category_id');
  // `source_type` must match exactly and has no value for all. The sale status serves two filters:
  // 1, 2 and 3 are compared as they are for `publish_status`, and as 1, 2 and 4 for
  // `lucky_process_status`.
  const found = call.shop.goods.filter(
    goods =>
      number(goods.source_type) === call.number('source_type') &&
      wanted('audit_status', number(goods.audit_status)) &&
      wanted('is_sales', number(goods.is_sale) === 1 ? 1 : 2) &&
      wanted('type', number(goods.type)) &&
      wanted('publish_status', saleStatus(goods)) &&
      wanted('lucky_process_status', [0, 1, 2, 4][saleStatus(goods)] ?? 0) &&
      // Tasks promote what buyers see.
      (call.text('is_promote') !== '1' || localGoodsById(goods.id) !== undefined) &&
      (category <= 0 || number(goods.category_id) === category) &&
      String(goods.title).includes(call.text('title')),
  );
  // At least 1, or the page count would divide by zero.
  const size = Math.max(1, call.number('page_size', 10));
  return { list: call.page(found, size).map(row), page: { page_count: Math.ceil(found.length / size), total_count: found.length } };
}

function goodsOf(call: MerchantCall) {
  const goods = call.shop.goods.find(({ id }) => id === call.number('id'));
  if (!goods) throw new Refusal(404, '商品不存在');
  return goods;
}

/** Specs of two levels come in groups by the value of the first. */
function detail(call: MerchantCall) {
  const goods = goodsOf(call);
  // Goods whose `spec_type` isn't 2 go out with their flat list.
  if (number(goods.spec_type) !== 2) return goods;
  // A Map keeps the order in which its keys first came, so red/S, red/M and blue/S give the group
  // red with two children, then blue with one. The stored goods stay flat, as the answer is a
  // copy.
  const groups = new Map<string, MerchantSpec[]>();
  for (const spec of goods.spec_list) {
    const name = spec.spec_info[0]?.spec_value ?? '';
    groups.set(name, [...(groups.get(name) ?? []), spec]);
  }
  return { ...goods, spec_list: [...groups].map(([name, children]) => ({ name, children })) };
}

function check(call: MerchantCall) {
  // Faults are gathered by field and thrown together, so the merchant sees all of them at once.
  const faults: Record<string, string> = {};
  const refuse = (field: string, isWrong: boolean, message: string) => {
    if (isWrong) faults[field] = message;
  };
  const [source, type] = [call.number('source_type'), call.number('spec_type')];
  const specs = call.list('spec_list') as Params[];
  // With specs, each one's price must be above 0 and the price of the goods itself is ignored. An
  // empty list yields no prices, so only the `spec_list` fault is raised for it.
  const prices = type ? specs.map(({ sales_price }) => number(sales_price)) : [call.number('sales_price')];
  refuse('title', !call.text('title'), '商品名称不能为空');
  refuse('image_list', !call.list('image_list').length, '商品图片不能为空');
  refuse('spec_list', type > 0 && !specs.length, '商品规格不能为空');
  refuse(
    'sales_price',
    prices.some(price => price <= 0),
    '实际价格必须大于0',
  );
  // Regular goods, source 0, need no period. For the others an end equal to the start is refused
  // too.
  refuse('publish_end_at', source > 0 && call.number('publish_end_at') <= call.number('publish_start_at'), '结束时间必须晚于开始时间');
  refuse(
    'lucky_buy_num',
    source === 2 && call.number('lucky_buy_num') > call.number('lucky_group_num_total'),
    '幸运用户人数不能大于成团总人数',
  );
  if (Object.keys(faults).length) throw new Refusal(422, faults);
}

/** What was sent, with ids for new specs. An emptied list isn't sent at all. */
function sentFields({ params, shop }: MerchantCall) {
  // Looks at the specs of all the shop's goods, so that a new id is unique within the shop and not
  // just within these goods.
  const known = shop.goods.flatMap(goods => goods.spec_list.map(spec => spec.id));
  // The 0 covers a shop without specs, where `Math.max` would give -Infinity. With 7 as the
  // highest id, sent specs with the ids 3, none and none get 3, 8 and 9.
  let lastId = Math.max(0, ...known);
  // A list that wasn't sent must become an empty one here. Left undefined, it would let `update`
  // keep the old specs or pictures that the merchant had removed.
  const specs = (Array.isArray(params.spec_list) ? params.spec_list : []) as (Params & { spec_info?: Param })[];
  return {
    ...params,
    image_list: Array.isArray(params.image_list) ? params.image_list : [],
    spec_list: specs.map(spec => ({
      ...spec,
      id: number(spec.id) || ++lastId,
      spec_info: spec.spec_info ?? [],
    })) as unknown as MerchantSpec[],
  };
}

/** Pictures are kept without the address of the server, and sent back with it. */
const serverAddress = /(\{origin\}|https?:\/\/[^/"]+)(?=\/storage\/)/g;

/** All else may change without a new review. */
const reviewed = ['title', 'type', 'image_list', 'video', 'introduction', 'description', 'manual', 'return_info', 'lucky_rule'];
/**
 * Makes a text of the reviewed fields that `update` compares before and after. Single values are
 * compared as text, so 1 and '1' are equal and a missing field equals an empty one. Spec names
 * take part but their prices and stock don't, so these may change without a review.
 */
const content = (goods: Record<string, unknown>) =>
  JSON.stringify([
    ...reviewed.map(name => (Array.isArray(goods[name]) ? goods[name] : String(goods[name] ?? ''))),
    (goods.spec_list as MerchantSpec[]).map(specName),
  ]).replace(serverAddress, '');

function add(call: MerchantCall) {
  check(call);
  // The first goods of shop 501 gets 50101. Later ones count on from the highest id present.
  const id = Math.max(call.shop.id * 100, ...call.shop.goods.map(goods => goods.id)) + 1;
  // The fixed fields follow the sent ones, so that a form can't choose its own id or approve
  // itself. New goods stand first in the list.
  call.shop.goods.unshift({ ...sentFields(call), id, audit_status: reviewing, is_promotion: 0 });
  // Starts the wait that `approveGoods` ends.
  call.shop.sentIn.set(id, now());
  return true;
}

function update(call: MerchantCall) {
  const goods = goodsOf(call);
  check(call);
  const fields = sentFields(call);
  // Must be worked out before the assignment below, which overwrites the old content. Goods that
  // aren't approved, refused ones included, go back to review on each save.
  const needsReview = number(goods.audit_status) !== approved || content(fields) !== content(goods);
  const { id, is_promotion } = goods;
  // Works on the stored object itself. The id and the promotion mark are put back last, whatever
  // was sent.
  Object.assign(goods, fields, { id, is_promotion, audit_status: needsReview ? reviewing : approved });
  // Sending goods in again starts their wait anew.
  if (needsReview) call.shop.sentIn.set(id, now());
  // Comes after the assignment, so that it works from the new fields and status.
  showToBuyers(goods, call.shop.id);
  return true;
}

/** The goods that a shop starts with go on waiting. */
export function approveGoods(state: State) {
  for (const shop of state.merchantShops.values()) {
    // Deleting the current entry during the loop is fine for a Map and skips none of the others.
    for (const [id, sentAt] of shop.sentIn) {
      if (now() - sentAt < reviewSeconds) continue;
      shop.sentIn.delete(id);
      // Deleting goods leaves their entry in `sentIn`, so there may be nothing to find; the entry
      // has then simply been dropped.
      const goods = shop.goods.find(item => item.id === id);
      if (goods) showToBuyers(Object.assign(goods, { audit_status: approved }), shop.id);
    }
  }
}

function operate(call: MerchantCall) {
  const ids = call.list('ids').map(Number);
  const chosen = call.shop.goods.filter(({ id }) => ids.includes(id));
  const category = call.text('category');
  const isOnSale = (goods: MerchantRecord) => number(goods.audit_status) === approved && number(goods.is_sale) === 1;
  // Going up needs approved goods that aren't on sale yet. Going down needs goods on sale, and
  // deleting needs goods that are not, so they must be taken down first.
  const isPossible = (goods: MerchantRecord) =>
    category === 'up' ? number(goods.audit_status) === approved && !isOnSale(goods) : isOnSale(goods) === (category === 'down');
  // All or nothing: one unknown id or one goods in the wrong state refuses the whole request
  // before any change. An id sent twice is refused too, as it finds just one goods.
  if (!ids.length || chosen.length < ids.length || !chosen.every(isPossible)) throw new Refusal(422, '商品状态已变更');
  if (category === 'delete') call.shop.goods = call.shop.goods.filter(goods => !chosen.includes(goods));
  else for (const goods of chosen) goods.is_sale = category === 'up' ? 1 : 0;
  // Runs for deleted goods as well, with the last argument telling that they are gone.
  for (const goods of chosen) showToBuyers(goods, call.shop.id, category === 'delete');
  return true;
}

function categoryOf(call: MerchantCall) {
  const category = call.shop.categories.find(({ id }) => id === call.number('id'));
  if (!category) throw new Refusal(404, '商品分类不存在');
  return category;
}

function categoryFields(call: MerchantCall): Omit<MerchantCategory, 'id'> {
  const title = call.text('title').trim();
  if (!title) throw new Refusal(422, { title: '分类名称不能为空' });
  // The category's own id is left out, so that an edit may keep its title.
  if (call.shop.categories.some(category => category.title === title && category.id !== call.number('id')))
    throw new Refusal(422, { title: '分类名称已存在' });
  return { title, weight: call.number('weight'), is_enable: call.number('is_enable', 1) };
}

function categories(call: MerchantCall) {
  // An `is_enable` of 0 asks for all. The filter makes a new array, so the sort, highest weight
  // first, doesn't reorder the shop's own list.
  const found = call.shop.categories
    .filter(({ is_enable }) => [0, is_enable].includes(call.number('is_enable')))
    .sort((one, other) => other.weight - one.weight);
  return { list: call.text('no_limit') === '1' ? found : call.page(found), page: { total_count: found.length } };
}

const megabyte = 1024 * 1024;
async function upload(call: MerchantCall, field: 'image' | 'video', megabytes: number) {
  // Checked before anything is uploaded. A file of exactly the limit passes, and a missing one
  // counts as size 0 here.
  if ((call.files[field]?.size ?? 0) > megabytes * megabyte) throw new Refusal(422, `文件大小不能超过${megabytes}M`);
  return { upload_url: await call.upload(field) };
}

/**
 * `satisfies` checks the shape against `Routes` but keeps the exact type, so the signature of the
 * `goods` control isn't widened away. Editing a category and changing its status both write into
 * the stored object, and `Boolean` turns that object into the plain `true` of the other answers.
 */
export const merchantGoodsRoutes = {
  merchant: {
    'GET /api/goods/index': list,
    'GET /api/goods/detail': detail,
    'POST /api/goods/add': add,
    'POST /api/goods/update': update,
    'POST /api/goods/operate': operate,
    'GET /api/goods-category/list': categories,
    'POST /api/goods-category/add': call => {
      const { categories } = call.shop;
      if (categories.length >= 30) throw new Refusal(422, '商品分类最多添加30个');
      // Ids 1 and 4 give 5, and an empty list gives 1. `categoryFields` may still refuse, which
      // happens before the push.
      categories.push({ id: Math.max(0, ...categories.map(({ id }) => id)) + 1, ...categoryFields(call) });
      return true;
    },
    'POST /api/goods-category/edit': call => Boolean(Object.assign(categoryOf(call), categoryFields(call))),
    'POST /api/goods-category/delete': call => {
      const { id } = categoryOf(call);
      // Goods refer to their category by id, so one still in use must stay.
      if (call.shop.goods.some(goods => number(goods.category_id) === id)) throw new Refusal(422, '该分类下还有商品，不能删除');
      call.shop.categories = call.shop.categories.filter(category => category.id !== id);
      return true;
    },
    'POST /api/goods-category/change-status': call => Boolean(Object.assign(categoryOf(call), { is_enable: call.number('is_enable', 1) })),
    'GET /api/setting/default': call => ({ commission_rate: ['5', '8', '10'][call.number('source_type')] }),
    'GET /api/config/integral': call => ({ app_config_credit: { rebate_mode: call.state.config.rebate_mode ?? 1 } }),
    'GET /api/freight/available-list': ({ shop }) =>
      shop.id === 502 ? [] : ['全国包邮', '省内包邮，省外按重量计费', '同城配送'].map((name, index) => ({ id: index + 1, name })),
    'POST /api/common/upload-image': call => upload(call, 'image', 5),
    'POST /api/common/upload-video': call => upload(call, 'video', 30),
  },
  controls: {
    /**
     * The reviewer's answer: {"id": 50109, "audit_status": 2}, 3 with an `audit_fail_reason`, or 1 to let the goods wait on.
     * Lays any other field over the goods too.
     */
    goods: (state: State, { id, ...fields }: { id?: number; audit_status?: number; audit_fail_reason?: string }) => {
      // The control knows only the goods id, so every shop is searched for it.
      const shop = [...state.merchantShops.values()].find(({ goods }) => goods.some(item => item.id === id));
      const goods = shop?.goods.find(item => item.id === id);
      if (!shop || !goods) throw new Refusal(404, 'no such goods');
      // Any answer ends the automatic wait, even 1: the goods then stay in review until another
      // answer, as `approveGoods` no longer finds them in `sentIn`.
      if (fields.audit_status) shop.sentIn.delete(goods.id);
      showToBuyers(Object.assign(goods, fields), shop.id);
    },
  },
} satisfies Routes;
