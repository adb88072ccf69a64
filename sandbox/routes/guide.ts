/** The affiliate shopping guide, and the goods blocks that decorated pages of all three businesses show. */
import { type Call, Refusal, type Routes } from '../call';
import { categories, kindsOf, localCategories, symbolsOf } from '../data/categories';
import {
  channelGoods,
  finalPrice,
  type Goods,
  goods,
  goodsRecord,
  hotGoods,
  jdGoods,
  localGoods,
  luckyLocalGoods,
  manyGoods,
  type SaleKind,
  saleRecord,
} from '../data/goods';
import { luckyActivities } from '../data/lucky';
import { picture } from '../pictures/address';
import { now } from '../time';
import { luckyListItem } from './lucky';

const sortOptions = [
  { field: 'total_sales', name: '销量', def: 'des', is_sort: 1 },
  { field: 'price', name: '价格', def: 'asc', is_sort: 1 },
];

/** What a search asks for. A chosen category sends its name as the search text too. */
function find(call: Call, list: readonly Goods[] = goods): Goods[] {
  const cat = call.number('cat', call.number('mod'));
  const symbols = symbolsOf(cat);
  // The word for "all" is blanked. Splitting the empty text gives [''], which every title
  // contains, so an empty search finds the whole list.
  const words = call
    .text('q', call.text('keywords', call.text('keyword')))
    .replace(/^全部$/, '')
    .split(/\s+/);
  // With a known category the words are ignored, because they may only repeat its name. The filter
  // also makes a new array, so the sorting in place below leaves the shared list in its order.
  const found = list.filter(item =>
    symbols ? symbols.includes(item.symbol) : words.every(word => (item.title + item.shop).includes(word)),
  );
  const sort = call.text('sort');
  const value = sort.startsWith('price') ? finalPrice : (item: Goods) => item.sales;
  // 'price_asc' runs from cheap to dear; a key that does not end in asc runs downwards. Keys of
  // neither family keep the order of the list.
  if (/^(price|total_sales)/.test(sort)) found.sort((a, b) => (sort.endsWith('asc') ? value(a) - value(b) : value(b) - value(a)));
  // Nearest first, whatever the key ends in. Goods without a distance count as 0 and come in
  // front.
  if (sort.startsWith('distance')) found.sort((a, b) => (a.distance ?? 0) - (b.distance ?? 0));
  return found;
}

const jdRange = 3;

function search(call: Call) {
  const found = find(call, call.number('tk_search_range') === jdRange ? jdGoods : goods);
  // Goods without a coupon are dropped before paging, so they take up no room on a page.
  const offered = call.text('has_coupon') === 'true' ? found.filter(item => item.coupon > 0) : found;
  return call.page(offered, 10).map(item => goodsRecord(item));
}

const longList = 500;

/** The lucky group-buys of the mall have real periods. */
type BlockSale = SaleKind | 'luckyMall';

interface Block {
  title: string;
  business: number;
  list_style: number;
  goods: readonly Goods[];
  sale?: BlockSale;
  categories?: readonly object[];
  /** Its categories have two levels. */
  isBrowser?: boolean;
}

/**
 * One goods for each lucky activity: the goods at index 0 goes with activity number 1, which is
 * how saleOf pairs them.
 */
const luckyGoods = goods.slice(0, luckyActivities.length);

const localStyles = [6, 7, 8, 9, 10, 16];
const mallStyles = [11, 12, 13, 14, 15, 17];

/** A block for each cell layout, with goods that suit it. */
function styleBlock(list_style: number): Block {
  // The limits are tested from the highest down, so their order matters: 38 and up are lucky local
  // sales, 34 to 37 lucky mall sales, 28 to 33 group sales and 22 to 27 hot sales. Below that the
  // two lists decide, and what they leave out, 1 to 5 and 18 to 21, belongs to the guide.
  const title = `商品样式 ${list_style}`;
  if (list_style > 37) return { title, business: 2, list_style, goods: luckyLocalGoods, sale: 'luckyLocal' };
  if (list_style > 33) return { title, business: 3, list_style, goods: luckyGoods, sale: 'luckyMall' };
  if (list_style > 27) return { title, business: 3, list_style, goods, sale: 'group' };
  if (list_style > 21) return { title, business: 2, list_style, goods: hotGoods, sale: 'hot' };
  if (localStyles.includes(list_style)) return { title, business: 2, list_style, goods: localGoods };
  return { title, business: mallStyles.includes(list_style) ? 3 : 1, list_style, goods };
}

/** Blocks whose goods are all of one category. */
const themes: Record<number, [title: string, category: string]> = {
  102: ['数码焕新周', '数码家电'],
  103: ['美妆护肤节', '美妆'],
  302: ['美食', '美食'],
  304: ['美妆', '美妆'],
  305: ['居家', '居家'],
  306: ['数码', '数码家电'],
  307: ['母婴', '母婴'],
};

function themeBlock(id: number, [title, name]: [string, string]): Block {
  const symbols = categories.find(category => category.name === name)?.symbols ?? [];
  const found = goods.filter(({ symbol }) => symbols.includes(symbol));
  // The empty category list is set on purpose: goodsBlock falls back to the full categories only
  // when the field is missing, so themes 102 and 103 would otherwise get them. Block 102 takes
  // style 3 of the guide, 302 style 13 of the mall.
  return { title, ...(id < 200 ? { business: 1, list_style: 3 } : { business: 3, list_style: 13 }), goods: found, categories: [] };
}

/**
 * Blocks 100 to 199 belong to the guide, 200 to 299 to local life, 300 to 399 to the mall. 202, 203 and 303 are
 * timed sales, 110 holds goods of JD, 310 is browsed by categories of two levels, 400 + n shows the list style n, and
 * 500 is a very long list in one page.
 */
function blockOf(id: number): Block {
  // Single ids have to be tested before the ranges further down. Block 303 would otherwise be
  // caught by the test for 300 and up and lose its sale. Ids 442 to 499 do end there, as plain
  // mall blocks.
  if (id > longList) throw new Refusal(4003, '商品板块不存在');
  const theme = themes[id];
  if (theme) return themeBlock(id, theme);
  if (id === 110) return { title: '京东好物', business: 1, list_style: 2, goods: jdGoods };
  if (id === 310) return { title: '全部好物', business: 3, list_style: 7, goods, categories: browserCategories, isBrowser: true };
  if (id > 400 && id <= 441) return styleBlock(id - 400);
  if (id === longList) return { title: '两千件好物', business: 1, list_style: 3, goods: manyGoods(2000) };
  if (id === 303) return { title: '幸运评团', business: 3, list_style: 34, goods: luckyGoods, sale: 'luckyMall' };
  if (id === 202) return { title: '限时爆品', business: 2, list_style: 24, goods: hotGoods, sale: 'hot' };
  if (id === 203) return { title: '幸运拼团', business: 2, list_style: 38, goods: luckyLocalGoods, sale: 'luckyLocal' };
  if (id === 204) return { title: '附近好物', business: 2, list_style: 7, goods: localGoods, categories: localCategories };
  if (id >= 300) return { title: '商城优选', business: 3, list_style: 13, goods };
  if (id >= 200) return { title: '附近好物', business: 2, list_style: 7, goods: localGoods };
  return { title: '精选好物', business: 1, list_style: 3, goods };
}

/**
 * blockOf, though written above, reads this only when a request calls it, after the module has
 * loaded.
 */
const browserCategories = categories.map(item => ({ ...item, children: kindsOf(item.id).slice(1) }));

/** They stand under decorated pages, which show all of their goods. */
const withoutCategories = [101, 105, 106];

/** How lists of timed sales in local life are shared. */
const listSharing: Partial<Record<BlockSale, object>> = {
  hot: { popular_config: { popular_share_switch: '1', popular_goods_list_image: picture.floating('share-2') } },
  luckyLocal: {
    lucky_config: {
      group_goods_list_image: picture.floating('share-2'),
      group_goods_list_poster: picture.poster(4),
      group_goods_list_share_image: picture.banner(4),
      group_goods_list_share_content: '一起拼团，好运共享',
    },
  },
};

/**
 * A kind without an entry, such as group, makes goodsBlock offer the common sortOptions.
 */
const saleSorts: Partial<Record<BlockSale, string[]>> = {
  hot: ['hot', 'distance_popular', 'popular_published', 'popular_publishing', 'popular_before'],
  luckyLocal: ['recommend', 'distance_popular', 'popular_published', 'popular_publishing', 'popular_before'],
  luckyMall: ['recommend', 'reward_amount'],
};

/** Some sort keys of timed sales choose goods by where their sale stands. */
function isWanted(call: Call, item: Goods, kind: BlockSale, index: number) {
  const sort = call.text('sort');
  // This has to come first, since saleRecord takes no luckyMall kind.
  if (kind === 'luckyMall') return true;
  const time = now();
  const { publish_start_at: begin = 0, publish_end_at: end = 0 } = saleRecord(item, kind, index, call.state.since) as {
    publish_start_at?: number;
    publish_end_at?: number;
  };
  // With a sale from 100 to 200, time 50 gives popular_publishing, 150 popular_published and 250
  // popular_before. A record without a period counts as 0 to 0 and so as popular_before.
  const phase = begin > time ? 'popular_publishing' : end < time ? 'popular_before' : 'popular_published';
  // Only keys that begin with popular_ choose by phase, and they may carry a direction behind the
  // phase. 'hot' and 'distance_popular' let every goods through; the latter is handled by the
  // distance sort in find.
  return !sort.startsWith('popular_') || sort.startsWith(phase);
}

const saleOf = (call: Call, item: Goods, kind: BlockSale, index: number) =>
  kind === 'luckyMall' ? luckyListItem(call, index + 1) : saleRecord(item, kind, index, call.state.since);

function goodsBlock(call: Call) {
  const id = call.number('id');
  // From here on goods means the block's own list and hides the imported one.
  const { title, business, list_style, goods, sale, isBrowser, ...block } = blockOf(id);
  const category_list = block.categories ?? (id < 200 && !withoutCategories.includes(id) ? categories : []);
  const page = call.number('page_no', 1);
  // The index is the place in the block's own list, not in the sorted or filtered result. It feeds
  // the sale record, so a goods keeps the same sale under any sort and on any page, and the filter
  // here agrees with the records built below.
  const all = find(call, goods).filter(item => !sale || isWanted(call, item, sale, goods.indexOf(item)));
  // Block 500 gives everything on page 1 and an empty list from page 2 on.
  const found = id === longList ? all.slice(page > 1 ? all.length : 0) : call.page(all, 10);
  // The source type is told by the identity of the list, so a copy of jdGoods would be reported as
  // 'tb'. In each item the sale fields are spread last and win over the plain goods fields. Here
  // min_id grows even after an empty page, unlike in channelPage.
  return {
    title,
    business_id: business,
    now: now(),
    list_style,
    is_show_category: String(category_list.length > 0),
    is_show_sort: 'true',
    category_list,
    category_type: isBrowser ? 2 : 1,
    source_type: goods === jdGoods ? 'jd' : 'tb',
    ...(sale && listSharing[sale]),
    sort: (sale && saleSorts[sale]?.map(field => ({ field, name: '', def: 'des', is_sort: 0 }))) ?? sortOptions,
    arguments: '{"goods_source_type":0}',
    source_data: {
      item_list: found.map(item => ({ ...goodsRecord(item, business), ...(sale && saleOf(call, item, sale, goods.indexOf(item))) })),
      min_id: page + 1,
    },
  };
}

/** The channels page by a cursor; here it is the page number, and 0 behind the last page. */
function channelPage<T>(call: Call, list: readonly Goods[], convert: (item: Goods) => T) {
  // A list of 14 gives ten items with cursor 2, then four with cursor 3, then none with cursor 0.
  // A cursor below 1 is read as page 1.
  const page = Math.max(1, call.number('min_id', 1));
  const items = list.slice((page - 1) * 10, page * 10).map(convert);
  return { item_list: items, min_id: items.length > 0 ? page + 1 : 0 };
}

const slotStarts = [0, 8, 10, 15, 20];

/** Each slot has other goods. One is withdrawn, and one has films. */
function flashGoods(call: Call) {
  const slot = call.number('hour_type', 1);
  const list = Array.from({ length: 14 }, (_, index) => goods[(slot * 5 + index * 3) % goods.length] as Goods);
  // Slots 1 to 5 have always started and slots from 11 on never have. Slots 6 to 10 are looked up
  // in slotStarts: slot 8 reads index 2 and has started from 10 o'clock on.
  const isStarted = slot < 6 || (slot < 11 && (slotStarts[slot - 6] ?? 0) <= hour());
  const records = list.map((item, index) => ({
    ...channelGoods(item, isStarted),
    is_down: index === 2 ? 1 : 0,
    ...(index === 0 && { main_video_url: picture.film, detail_video_url: picture.film }),
  }));
  // Decorated pages show the whole first page.
  const pages = [records.slice(0, 4), records.slice(4)];
  const page = call.number('min_id', 1);
  // A page other than 1 or 2 gives an empty list and cursor 0, which ends the paging.
  const item_list = pages[page - 1] ?? [];
  return { item_list, min_id: item_list.length > 0 ? page + 1 : 0 };
}

const salesOrders: Record<string, (a: Goods, b: Goods) => number> = {
  2: (a, b) => b.coupon - a.coupon,
  4: (a, b) => b.sales - a.sales,
};

/**
 * The hour at UTC+8, whatever the time zone of the machine: 20 UTC gives 28 % 24 = 4.
 */
const hour = () => (new Date().getUTCHours() + 8) % 24;

export const guideRoutes: Routes = {
  open: {
    'GET /tbk/category/top': call => ({
      list: kindsOf(call.number('mod')),
      sort: sortOptions,
      is_show_category: 'true',
      is_show_sort: 'true',
      list_style: 1,
    }),
    'GET /tbk/category/module': () => categories,
    'GET /tbk/category/module-detail': () => ({ id: 15, sort: sortOptions }),
    'GET /tbk/home/brand': () => [1, 2, 3].map(id => ({ color: '#FFE000', img: picture.banner(id), url: '' })),
    'GET /tbk/home/headlines': () =>
      ['小满', '南风', '橙子', '青禾'].map((uname, index) => ({ uname, msg: '分享好物赚了', commission: (12.6 + index * 7.3).toFixed(2) })),
    'GET /tbk/home/headlinesorder': () =>
      ['小满', '阿茶', '大熊'].map((name, index) => ({ avatar: picture.avatar(index + 2), msg: `${name}刚刚购买了此商品` })),
    'GET /tbk/search/super': search,
    'GET /tbk/search/hot-words': () => ['春茶', '蓝牙耳机', '脐橙', '跑步鞋', '牛肉粉', '保湿精华'],
    'GET /tbk/search/suggest-keywords': call => ['', ' 礼盒装', ' 家庭装', ' 旗舰店'].map(end => call.text('keywords') + end),
    'GET /tbk/good-block/get-good-block': goodsBlock,
    'GET /tbk/hao-dan-ku/get-trill-category-list': () => categories.map(({ id, name }) => ({ id, name })),
    'GET /tbk/hao-dan-ku/get-trill-data': call => {
      // Without symbols for the category, all goods are shown.
      const symbols = symbolsOf(call.number('cat_id'));
      const list = goods.filter(item => !symbols || symbols.includes(item.symbol));
      return channelPage(call, list, item => ({
        ...channelGoods(item),
        is_favorite: call.user?.favorites.some(favorite => favorite.item_id === String(item.id)) ? 1 : 0,
      }));
    },
    'GET /tbk/hao-dan-ku/get-fast-buy-time-list': () =>
      slotStarts.map((start, index) => ({
        hour_type: 6 + index,
        time: `${String(start).padStart(2, '0')}:00`,
        status: start <= hour() ? 1 : 2,
      })),
    'GET /tbk/hao-dan-ku/get-fast-buy': flashGoods,
    'GET /tbk/hao-dan-ku/get-sales-list': call => {
      const order = salesOrders[call.text('sale_type')];
      // Other sale types keep the order of the list. toSorted works on a copy, which matters
      // because the other handlers share goods and pick from it by index.
      return channelPage(call, order ? goods.toSorted(order) : goods, item => goodsRecord(item));
    },
  },
};
