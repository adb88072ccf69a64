/** The goods of a shop as its merchant keeps them. */
import { picture } from '../pictures/address';
import type { Param } from '../protocol';
import { allLocalGoods, finalPrice } from './goods';
import { changedGoods, type LocalGoods, localGoodsById, saleOf } from './localGoods';
import { shopById } from './shops';

/**
 * The amounts start as texts or numbers and may come back from the merchant as texts, so code that
 * counts with them converts them with Number first.
 */
export interface MerchantSpec {
  id: number;
  price: Param | number;
  sales_price: Param | number;
  stock: Param | number;
  warn_stock: Param | number;
  scale: Param | number;
  /** First and second level. */
  spec_info: { spec_text: string; spec_value: string }[];
}

/** Fields that a merchant has saved are texts, as they came. */
export type MerchantRecord = Record<string, unknown> & { id: number; spec_list: MerchantSpec[] };

export interface MerchantCategory {
  id: number;
  title: string;
  weight: number;
  /** 1 enabled, 2 disabled. */
  is_enable: number;
}

const titles = ['招牌推荐', '双人套餐', '小吃饮品', '新品预告', '节日限定'];
export const startCategories = (): MerchantCategory[] =>
  titles.map((title, index) => ({ id: index + 1, title, weight: 90 - index * 10, is_enable: index === 4 ? 2 : 1 }));

/**
 * Gives a text with two decimals, as the record holds its prices: 12.5 becomes "12.50".
 */
const price = (amount: number) => amount.toFixed(2);

/**
 * Builds the merchant's record from what buyers see. The order of the spreads matters: plain
 * defaults come first, then the lucky fields, the validity and the sale's own values, and `fields`
 * last, so that a caller can override any of them, the id included. `status_name` is set to
 * undefined after the sale's values so that none of theirs remains.
 */
function record(goods: LocalGoods, since: number, fields: Record<string, unknown> = {}): MerchantRecord {
  const { item, type, source_type, stock, dimensions, skus } = goods;
  const isLucky = source_type === 2;
  // Only goods of type 1 with a source_type other than 0 get a period of validity, from one day
  // before `since` to 60 days after it. For the others the empty object leaves the zeros of the
  // defaults in place.
  const validity = source_type && type === 1 ? { publish_activated_at: since - 86400, publish_expired_at: since + 60 * 86400 } : {};
  return {
    id: item.id,
    title: item.title,
    category_id: 1,
    type,
    image_list: [item.image, picture.goods(item.symbol, (item.variant % 3) + 1)],
    video: item.id % 5 === 1 ? picture.film : '',
    price: price(item.price),
    sales_price: price(finalPrice(item)),
    stock,
    scale: '0.50',
    warn_stock: '10',
    weight: '50',
    commission_rate: '8',
    credit_discount_rate: '10',
    discount_int: 1,
    introduction: item.description,
    description: `<p><b>${item.title}</b></p><p>${item.description}</p><p><img src="${item.image}"></p>`,
    manual: '<p>请在营业时间内使用，节假日通用。</p>',
    freight_id: type === 2 ? 1 : 0,
    is_sale: 1,
    is_recommend: item.id % 7 === 0 ? 1 : 0,
    audit_status: 2,
    source_type,
    is_promotion: 0,
    limit_num: '0',
    subscribe_info: 0,
    publish_start_at: 0,
    publish_end_at: 0,
    publish_activated_at: 0,
    publish_expired_at: 0,
    publish_send_expired_time: 0,
    publish_area: isLucky ? '[["430000","430100","430102"],["430000","430100","430103"]]' : null,
    return_info: '',
    ...(isLucky && {
      lucky_rule: '<p>满员后随机抽取幸运用户，未抽中的用户全额退款。</p>',
      lucky_buy_num: '2',
      lucky_group_num_total: '10',
      lucky_after_sale: 1,
      lucky_source: 2,
    }),
    ...validity,
    ...saleOf(goods, since),
    status_name: undefined,
    spec_type: dimensions.length,
    spec_list: skus.map(sku => ({
      id: sku.id,
      price: price(sku.price + item.coupon),
      sales_price: price(sku.price),
      stock: sku.stock,
      warn_stock: 5,
      scale: '0.50',
      spec_info: dimensions.map((spec_text, index) => ({ spec_text, spec_value: sku.attr[index] ?? '' })),
    })),
    ...fields,
  };
}

const day = 86400;
/**
 * Each of these is laid over a record that is otherwise approved (audit_status 2) and on sale
 * (is_sale 1). By the test at the end of showToBuyers, one differing value is enough to hide the
 * goods, so waiting goods stay hidden although their is_sale is still 1.
 */
const [waiting, rejected, offShelf] = [{ audit_status: 1 }, { audit_status: 3, is_sale: 0 }, { is_sale: 0 }];
/**
 * Brings is_sale 0 along with the rejection; an entry that should be rejected while still marked
 * for sale has to set is_sale after spreading this.
 */
const reason = (audit_fail_reason: string) => ({ ...rejected, audit_fail_reason });

/** Beside what its buyers see, every shop has goods in all other states, made after offers of the neighbours. */
const others = (since: number): [offer: number, fields?: Record<string, unknown>][] => [
  [2009, { is_promotion: 1 }],
  [2006, { category_id: 2 }],
  [2007, { category_id: 3 }],
  [2005, { category_id: 2 }],
  [2013, { ...offShelf, category_id: 2 }],
  [2012, offShelf],
  [2007, { ...offShelf, category_id: 3, title: '鲜榨果茶家庭装 四杯任选 少糖去冰都可以 下单时请在备注里写明口味' }],
  [2005, { ...offShelf, title: '上门理发 长辈专享' }],
  [2008, waiting],
  [2014, reason('商品图片模糊，请更换清晰的实拍图后重新提交')],
  [2011, { ...reason('商品详情与商品名称不符'), is_sale: 1 }],
  [2103, { publish_start_at: since - 5 * day, publish_end_at: since - day, is_sale: 0 }],
  [2102, { publish_start_at: since - 9 * day, publish_end_at: since - 2 * day }],
  [2106, waiting],
  [2108, reason('售卖时间过长，建议不超过7天')],
  [2113, { ...reason('缺少购买须知'), is_sale: 1 }],
  [2203, { publish_start_at: since - 5 * day, publish_end_at: since - day }],
  [2206, waiting],
  [2207, reason('活动规则不完整，请补充开奖时间')],
];

/** Newest first. */
export function startMerchantGoods(shop: number, since: number): MerchantRecord[] {
  // An id without goods turns into an empty list, which flatMap drops, so the filter by shop never
  // meets undefined.
  const own = allLocalGoods.flatMap(({ id }) => localGoodsById(id) ?? []).filter(goods => goods.shop_id === shop);
  return [
    ...own.map(goods => record(goods, since)),
    ...others(since).flatMap(([offer, fields], index) => {
      // An offer that isn't found is left out, but its index is still used up, so the ids of the
      // entries after it don't shift.
      const goods = localGoodsById(offer);
      // The id comes after `fields` and so replaces the id of the offer copied: for shop 3 the
      // first entry gets 301 and the second 302. This keeps two copies of one offer apart, and
      // shops apart as long as the list has fewer than 100 entries.
      return goods ? [record(goods, since, { ...fields, id: shop * 100 + index + 1 })] : [];
    }),
  ];
}

interface Shops {
  merchantShop(id: number): { goods: MerchantRecord[] };
}

/** Sales that were there at the start keep their offers. */
const isFixedSale = ({ id, source_type }: MerchantRecord) => Number(source_type) !== 0 && allLocalGoods.some(goods => goods.id === id);

/** What was ordered lowers the stock, what is refunded raises it again. */
export function takeStock(shops: Shops, { shop_id }: { shop_id: number }, line: { goods_id: number; sku_id: number }, num: number) {
  // The merchant's record is what is changed here; the buyers' view is then made from it again.
  // Goods that this shop doesn't have, and fixed sales, are passed over without an error.
  const goods = shops.merchantShop(shop_id).goods.find(({ id }) => id === line.goods_id);
  if (!goods || isFixedSale(goods)) return;
  // Goods without specs, or a sku_id that matches none, use the stock of the record itself.
  const holder = goods.spec_list.find(({ id }) => id === line.sku_id) ?? goods;
  // With num 2 a stock of "10" becomes the number 8; a refund passes -2 and brings it back to 10.
  // Nothing here stops it from going below zero, so callers check the stock beforehand.
  holder.stock = Number(holder.stock) - num;
  showToBuyers(goods, shop_id);
  // Looked up only now, because showToBuyers has just stored a new item object; one fetched
  // earlier would be the object that was replaced. A negative num lowers the sales again.
  const item = localGoodsById(goods.id)?.item;
  if (item) item.sales += num;
}

/** Buyers find what the merchant has made of the goods. */
export function showToBuyers(goods: MerchantRecord, shop_id: number, isDeleted = false) {
  if (isFixedSale(goods)) return;
  const { name, street_name, distance } = shopById(shop_id);
  // Stands in for the item of goods that buyers haven't seen before. Known goods keep their own
  // symbol, sales and street instead.
  const fresh = {
    id: goods.id,
    symbol: 'pot',
    variant: 1,
    sales: 0,
    shop: name,
    street: street_name.replace('街道', ''),
    distance,
  } as const;
  // Read before the entry is replaced, so that the sales counted so far and the fields not set
  // below are carried over.
  const known = localGoodsById(goods.id);
  const { spec_list, image_list, description, manual, video } = goods;
  const source_type = Number(goods.source_type);
  const [first] = spec_list;
  // The first spec, if there is one, sets the price shown. The coupon is the difference: "30.00"
  // and "24.00" give a price of 30 and a coupon of 6, the reverse of what `record` does with a
  // spec.
  const [full, paid] = [Number((first ?? goods).price), Number((first ?? goods).sales_price)];
  const skus = spec_list.map(({ id, spec_info, sales_price, stock }) => ({
    id,
    attr: spec_info.map(({ spec_value }) => spec_value),
    price: Number(sales_price),
    stock: Number(stock),
  }));
  // Replaces the whole entry. `sale` and `lucky` are written even when undefined, as otherwise
  // those of the known goods would survive a change of source_type. With specs the stock is their
  // sum, so 3 and 4 show as 7, and the record's own stock is ignored.
  changedGoods.set(goods.id, {
    ...known,
    item: {
      ...(known?.item ?? fresh),
      title: String(goods.title),
      description: String(goods.introduction ?? ''),
      price: full,
      coupon: full - paid,
      image: String((image_list as unknown[])[0] ?? ''),
    },
    shop_id,
    type: Number(goods.type),
    source_type,
    dimensions: first?.spec_info.map(({ spec_text }) => spec_text) ?? [],
    skus,
    stock: first ? skus.reduce((sum, { stock }) => sum + stock, 0) : Number(goods.stock),
    written: { image_list, description, manual, video },
    sale: source_type
      ? {
          publish_start_at: Number(goods.publish_start_at),
          publish_end_at: Number(goods.publish_end_at),
          group_num_total: Number(goods.lucky_group_num_total),
          pay_num: 0,
        }
      : undefined,
    lucky:
      source_type === 2
        ? { buy_num: Number(goods.lucky_buy_num), after_sale: Number(goods.lucky_after_sale), rule: String(goods.lucky_rule) }
        : undefined,
    isGone: isDeleted || Number(goods.audit_status) !== 2 || Number(goods.is_sale) !== 1,
  });
}
