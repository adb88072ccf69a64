/*
 * Keeps the user's cart of local goods: listing it by shop, adding, changing number or
 * specification, and removing. A stored line holds little more than ids and a number; name, price
 * and stock are looked up again through `offerOf` whenever they are needed, so a cart follows
 * changes to the goods. Changes check the specification and stock first and write to
 * `user.localCart` afterwards, so a refusal leaves the cart as it was. Nothing here reserves
 * stock.
 */
import { Refusal, type Routes, type UserCall } from '../call';
import { finalPrice } from '../data/goods';
import { localGoodsById } from '../data/localGoods';
import { shopById } from '../data/shops';
import type { LocalCartItem } from '../user';
import { specList } from './localGoods';

/** What the line's goods are by now. */
function offerOf({ goods_id, sku_id }: Pick<LocalCartItem, 'goods_id' | 'sku_id'>) {
  const goods = localGoodsById(goods_id);
  if (!goods) throw new Refusal(404, '商品已下架');
  const sku = goods.skus.find(({ id }) => id === sku_id);
  // Goods that are gone count as stock 0. A `sku_id` of 0 is a valid choice only for goods without
  // specifications; an unknown one falls back to the goods' own stock, so callers test `hasSpec`
  // separately.
  return { goods, sku, stock: goods.isGone ? 0 : (sku ?? goods).stock, hasSpec: Boolean(sku) || (sku_id === 0 && goods.skus.length === 0) };
}

/**
 * `num` must be the total the line will have, not the number being added.
 */
function checkStock(line: Pick<LocalCartItem, 'goods_id' | 'sku_id' | 'num'>) {
  if (line.num > offerOf(line).stock) throw new Refusal(422, '库存不足');
}

function lineOf(line: LocalCartItem) {
  const { goods, sku, stock, hasSpec } = offerOf(line);
  const price = sku?.price ?? finalPrice(goods.item);
  return {
    cart_id: line.id,
    goods_id: line.goods_id,
    goods_name: goods.item.title,
    goods_image: goods.item.image,
    goods_price: price.toFixed(2),
    price: (price + goods.item.coupon).toFixed(2),
    goods_num: line.num,
    goods_sku_spec: sku?.attr.join('、') ?? '',
    spec_list: JSON.stringify(specList(goods)),
    sku_id: line.sku_id,
    shop_id: line.shop_id,
    stock,
    introduction: goods.item.description,
    is_valid: hasSpec,
    /** The goods of a promotion task. */
    is_promotion: line.goods_id % 100 === 4,
    invite_code: '',
  };
}

/** The user's lines of the asked kind, by whether they can be bought. */
function linesOf(call: UserCall) {
  const asked = call.user.localCart
    .filter(line => offerOf(line).goods.type === call.number('goods_type', 1))
    .filter(({ shop_id }) => !call.text('shop_id') || shop_id === call.number('shop_id'));
  // Goods marked as gone have stock 0 and so move to the invalid list instead of vanishing from
  // the cart.
  const isSold = (line: LocalCartItem) => offerOf(line).stock > 0;
  return { valid: asked.filter(isSold), invalid: asked.filter(line => !isSold(line)) };
}

function groups(call: UserCall) {
  const { valid } = linesOf(call);
  // The set keeps first appearance, so the shop of the newest line leads. Pages count shops, not
  // lines.
  const list = [...new Set(valid.map(({ shop_id }) => shop_id))].map(shop_id => ({
    shop_id,
    shop_name: shopById(shop_id).name,
    goods: valid.filter(line => line.shop_id === shop_id).map(lineOf),
  }));
  return { list: call.page(list) };
}

/**
 * Returns the stored line itself, so what a caller assigns to it changes the cart.
 */
function lineAsked(call: UserCall) {
  const line = call.user.localCart.find(({ id }) => id === call.number('cart_id'));
  if (!line) throw new Refusal(404, '商品已不在购物车');
  return line;
}

function remove({ user }: UserCall, ids: number[]) {
  user.localCart = user.localCart.filter(({ id }) => !ids.includes(id));
  return true;
}

function add(call: UserCall) {
  const { localCart } = call.user;
  const wanted = { goods_id: call.number('goods_id'), sku_id: call.number('sku_id') };
  const goods = localGoodsById(wanted.goods_id);
  // Checked ahead of `offerOf`, whose refusal would carry 404 instead of 4004.
  if (!goods) throw new Refusal(4004, '商品已下架');
  if (!offerOf(wanted).hasSpec) throw new Refusal(422, '请选择规格');
  const held = localCart.find(({ goods_id, sku_id }) => goods_id === wanted.goods_id && sku_id === wanted.sku_id);
  // Two held and three added make 5, and all five are compared with the stock.
  const num = call.number('goods_num', 1) + (held?.num ?? 0);
  checkStock({ ...wanted, num });
  // A new line goes to the front with an id one above the highest, so 6001 in an empty cart.
  if (held) held.num = num;
  else localCart.unshift({ ...wanted, num, id: Math.max(6000, ...localCart.map(({ id }) => id)) + 1, shop_id: goods.shop_id });
  return true;
}

export const localCartRoutes: Routes = {
  signedIn: {
    'GET /o2o/cart/list': groups,
    'GET /o2o/cart/invalid-list': call => ({ list: call.page(linesOf(call).invalid).map(lineOf) }),
    'GET /o2o/cart/add': add,
    'GET /o2o/cart/change-num': call => {
      const line = lineAsked(call);
      const num = call.number('num');
      if (num < 1) return remove(call, [line.id]);
      checkStock({ ...line, num });
      line.num = num;
      return true;
    },
    'GET /o2o/cart/select-sku': call => {
      const line = lineAsked(call);
      // A copy, so that a refusal leaves the stored line with its old specification.
      const wanted = { ...line, sku_id: call.number('sku_id') };
      if (!offerOf(wanted).hasSpec) throw new Refusal(422, '请选择规格');
      const same = call.user.localCart.find(
        other => other.id !== line.id && other.goods_id === line.goods_id && other.sku_id === wanted.sku_id,
      );
      // If another line already has the chosen specification the two merge: 2 and 3 become one
      // line of 5, and the other line is removed.
      checkStock({ ...wanted, num: line.num + (same?.num ?? 0) });
      line.num += same?.num ?? 0;
      line.sku_id = wanted.sku_id;
      return same ? remove(call, [same.id]) : true;
    },
    'GET /o2o/cart/delete': call => remove(call, call.text('cart_ids').split(',').map(Number)),
    /** What is sold out; with `is_valid` 2 all. */
    'GET /o2o/cart/clear': call => {
      // Clearing stays within the `goods_type` and `shop_id` of the request, as `linesOf` filters
      // by both.
      const { valid, invalid } = linesOf(call);
      const gone = call.number('is_valid') === 2 ? [...valid, ...invalid] : invalid;
      return remove(
        call,
        gone.map(({ id }) => id),
      );
    },
    'POST /o2o/cart/settlement': call => {
      // Only checks; the first line that fails refuses the whole settlement.
      for (const asked of call.list('data')) {
        const { goods_id, sku_id, goods_num } = asked as Record<string, string>;
        const line = { goods_id: Number(goods_id), sku_id: Number(sku_id), num: Number(goods_num) };
        if (!offerOf(line).hasSpec) throw new Refusal(422, '请重新选择商品规格');
        checkStock(line);
      }
      return true;
    },
    'GET /o2o/good/get-spec-list': call => {
      // The 0 merely fills the parameter, as only the goods are used from the result.
      const { goods } = offerOf({ goods_id: call.number('goods_id'), sku_id: 0 });
      return specList(goods);
    },
  },
};
