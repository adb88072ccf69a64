/*
 * Makes the short texts that describe a shop in a list. shopOffers builds at most one row each for
 * recommended goods, hot goods and tasks, in that order, with hot goods taking the place of
 * recommended ones. A row names two items side by side or, when tasks stand beside goods, one item
 * and a count.
 */
import type { OtoShopListItem } from '~/services/otoSearchApi';

type Amount = number | string;

export interface ShopOffer {
  tag: '买' | '荐' | '爆' | '限';
  text: string;
  /** Two offers side by side may take a second line. */
  isPair?: boolean;
  /**
   * Set only when tasks stand beside goods.
   */
  count?: string;
  /** Yuan off, shown beside the row. */
  saving?: number;
}

/**
 * `length` decides whether to cut and `kept` how much remains, so the dots can take the room of a
 * dropped character.
 */
const cut = (text: string, length: number, kept: number) => (text.length > length ? `${text.slice(0, kept)}...` : text);

/** Price and name, short enough for two side by side. */
export function subName(price: Amount | undefined, name: string) {
  const priceText = String(price ?? '');
  // Two characters of the price take the room of one in the name. "99.00" has five, rounded up to
  // three, which leaves four for the name.
  const budget = 7 - Math.ceil(priceText.length / 2);
  return `${priceText}元${cut(name, budget, budget - 1)}`;
}

const shortTitle = (title = '') => cut(title, 7, 7);
/**
 * Number() drops trailing zeros, so "99.00" reads 99元; subName keeps the price as it came.
 */
const priced = (price: Amount | undefined, name: string) => `${Number(price ?? 0)}元${name}`;

export function distanceText(distance: Amount) {
  return Number(distance) > 1000 ? `${Math.round(Number(distance) / 100) / 10} km` : `${distance} m`;
}

/**
 * Without a bill there is no text. In mode 2 a red envelope goes before the percentage.
 */
export function billText({ bill, has_red_bag }: OtoShopListItem, rebateMode: number, creditName: string) {
  if (!bill) return undefined;
  if (Number(rebateMode) !== 2) return `买单${creditName}${bill.deduct}折`;
  return has_red_bag ? '买单可获随机红包' : `买单商家返现${Number(bill.credit_deduct)}%`;
}

/** The rows below the coupons. With tasks beside goods, each row shows its first item and how many there are. */
export function shopOffers(shop: OtoShopListItem): ShopOffer[] {
  const { goods_list, popular_list, promotion_list, coupon_list, bill } = shop;
  const populars = Number(shop.popular_list_count);
  const tasks = Number(shop.promotion_list_count);
  // True when tasks share the card with goods of either kind. It turns pairs off and counts on for
  // all rows.
  const isSeveral = tasks > 0 && (goods_list.length > 0 || populars > 0);
  const count = (number: number, unit: string) => (isSeveral ? `共${number}${unit}` : undefined);
  const rows: ShopOffer[] = [];

  const [goods, otherGoods] = goods_list;
  if (goods && populars === 0) {
    const isPair = !isSeveral && otherGoods !== undefined;
    const text = isPair
      ? `${subName(goods.sales_price, goods.name)}; ${subName(otherGoods.sales_price, otherGoods.name)}`
      : priced(goods.sales_price, goods.name);
    rows.push({ tag: '荐', text, isPair, count: count(goods_list.length, '个推荐') });
  }

  const [popular, otherPopular] = popular_list;
  if (popular && populars > 0) {
    // The count decides on a pair, but the names come from the list. If it holds just one item,
    // flatMap leaves the other out and no separator appears.
    const isPair = !isSeveral && populars >= 2;
    const pair = [popular, otherPopular].flatMap(item => (item ? subName(item.sales_price, item.title) : []));
    // The saving is shown only beside a single item and only if the shop has coupons or a bill.
    const saving = Number(popular.has_deduct);
    rows.push({
      tag: '爆',
      text: isPair ? pair.join('; ') : priced(popular.sales_price, popular.title),
      isPair,
      count: count(populars, '个爆品'),
      saving: saving > 0 && !isPair && (coupon_list.length > 0 || bill) ? saving : undefined,
    });
  }

  const [task, otherTask] = promotion_list;
  if (task && tasks > 0) {
    const isPair = !isSeveral && tasks >= 2;
    const pair = [task, otherTask].flatMap(item => (item ? shortTitle(item.title) : []));
    // Titles are shortened in a pair only; a single one is passed on whole.
    rows.push({ tag: '限', text: isPair ? pair.join('; ') : task.title, isPair, count: count(tasks, '个任务') });
  }
  return rows;
}
