/*
 * Serves the mall's goods search, its categories and a user's search history. A search narrows the
 * goods by title, category and shop, then sorts them, cuts out the asked page and shapes it with
 * `mallListItem`, while the totals count all that was found. The same search stores the word that
 * the signed-in routes list and clear.
 */
import type { Call, Routes } from '../call';
import { categories, kindsOf, symbolsOf } from '../data/categories';
import { finalPrice, type Goods, goods, mallShopNames, memberTenths } from '../data/goods';
import { now } from '../time';

/** A goods as the mall's lists hold it. */
export const mallListItem = (item: Goods) => ({
  id: item.id,
  title: item.title,
  img: item.image,
  price: finalPrice(item).toFixed(2),
  origin_price: item.price.toFixed(2),
  sale_num: String(item.sales % 1000),
  base_sale_num: String(item.sales - (item.sales % 1000)),
  predict_price: (finalPrice(item) * 0.08).toFixed(2),
  jf_price: item.id % 3 ? (finalPrice(item) * 0.05).toFixed(2) : 0,
  level_discount: memberTenths(item),
  is_group_buy: 0,
  source_type: 0,
});

/**
 * Keyed by the `sort` number sent. Any other number finds no comparator, and the goods keep their
 * stored order.
 */
const orders: Record<number, (a: Goods, b: Goods) => number> = {
  10: (a, b) => b.sales - a.sales,
  11: (a, b) => a.sales - b.sales,
  20: (a, b) => finalPrice(a) - finalPrice(b),
  21: (a, b) => finalPrice(b) - finalPrice(a),
};

function searchGoods(call: Call) {
  const word = call.text('keyword');
  // A repeated word moves to the front instead of standing twice, and the oldest drops out beyond
  // ten.
  if (word && call.user) call.user.mallSearchWords = [word, ...call.user.mallSearchWords.filter(old => old !== word)].slice(0, 10);
  const symbols = symbolsOf(call.number('category_id'));
  const shop = call.number('shop_id');
  // An empty word matches every title. Shop ids count from 1, so shop 1 is `mallShopNames[0]`. The
  // filter makes a new array, so sorting it leaves the shared `goods` in order.
  const found = goods.filter(
    item => item.title.includes(word) && (!symbols || symbols.includes(item.symbol)) && (!shop || item.shop === mallShopNames[shop - 1]),
  );
  const order = orders[call.number('sort')];
  if (order) found.sort(order);
  return {
    list: call.page(found, 10).map(mallListItem),
    total_count: String(found.length),
    page_count: Math.ceil(found.length / call.number('page_size', 10)),
    cur_timestamp: now(),
  };
}

export const mallSearchRoutes: Routes = {
  open: {
    'POST /maker/good/search-list': searchGoods,
    'POST /maker/good/category': call => {
      const pid = call.number('pid');
      // Without a `pid` the top categories are sent; with one, its kinds except the first entry.
      const list = pid ? kindsOf(pid).slice(1) : categories;
      return list.map(({ id, name, icon }) => ({ id, name, icon, parent_id: pid }));
    },
  },
  signedIn: {
    'POST /maker/good/search-history': call => ({ keyword: call.user.mallSearchWords }),
    'POST /maker/good/search-history-delete': call => {
      call.user.mallSearchWords = [];
      return true;
    },
  },
};
