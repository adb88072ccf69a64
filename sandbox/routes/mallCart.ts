/*
 * Keeps the signed-in user's shopping cart in `user.cart`. The cart stores only ids and numbers,
 * and `offerOf` looks up goods, stock and price anew on each request, so a line can turn invalid
 * or change its price while it lies there. Adding and updating both pass through `checkNumber`
 * before they change the cart.
 */
import { Refusal, type Routes, type UserCall } from '../call';
import { memberPrice } from '../data/goods';
import { mallGoodsById } from '../data/mallGoods';
import { mallShops } from '../data/mallShops';
import type { CartItem } from '../user';

/** What the line's goods are by now. */
function offerOf({ goods_id, sku_id }: Pick<CartItem, 'goods_id' | 'sku_id'>) {
  const goods = mallGoodsById(goods_id);
  const sku = goods?.skus.find(({ id }) => id === sku_id);
  // Stock becomes 0 for goods that are gone or not on sale, and for an unknown SKU of goods that
  // have SKUs. Goods without SKUs use their own stock.
  const isSold = goods?.status === 1 && goods.isOnSale;
  return {
    goods,
    sku,
    stock: (isSold && (goods.skus.length ? sku?.stock : goods.stock)) || 0,
    price: goods ? memberPrice(goods.item, sku?.price) : 0,
  };
}

function checkNumber(item: Omit<CartItem, 'id'>) {
  const { goods, stock } = offerOf(item);
  // Written as a negation so that NaN is refused too, which `item.num < 1` would let through.
  if (!(item.num >= 1)) throw new Refusal(422, '数量不能小于1');
  if (item.num > stock) throw new Refusal(422, '库存不足');
  // A limit of 0 means no limit.
  if (goods?.limit && item.num > goods.limit) throw new Refusal(422, '超出限购数量');
}

function lineOf(item: CartItem) {
  const { goods, sku, price } = offerOf(item);
  return {
    ...item,
    title: goods?.item.title,
    img: goods?.item.image,
    price: price.toFixed(2),
    spec_value: sku?.spec ?? '',
    invite_code: '',
  };
}

function list({ user }: UserCall) {
  // An empty cart is answered with a bare array instead of the object with `valid` and `invalid`.
  if (user.cart.length === 0) return [];
  const isValid = (item: CartItem) => offerOf(item).stock > 0;
  const shopOf = (item: CartItem) => mallGoodsById(item.goods_id)?.shop_id;
  const valid = user.cart.filter(isValid);
  // Shops appear in the order of their first valid line, each once.
  return {
    valid: [...new Set(valid.map(shopOf))].map(shop_id => ({
      shop_id,
      shop_name: mallShops.find(({ id }) => id === shop_id)?.name,
      product: valid.filter(item => shopOf(item) === shop_id).map(lineOf),
    })),
    invalid: user.cart.filter(item => !isValid(item)).map(lineOf),
  };
}

function add(call: UserCall) {
  const { cart } = call.user;
  const wanted = { goods_id: call.number('goods_id'), sku_id: call.number('sku_id'), num: call.number('num', 1) };
  const { goods, sku } = offerOf(wanted);
  if (!goods) throw new Refusal(404, '商品已下架');
  if (goods.skus.length && !sku) throw new Refusal(422, '请选择规格');
  const held = cart.find(({ goods_id, sku_id }) => goods_id === wanted.goods_id && sku_id === wanted.sku_id);
  // The check must see the sum: with 2 held, 3 more and a stock of 4, the total of 5 is refused.
  const num = wanted.num + (held?.num ?? 0);
  checkNumber({ ...wanted, num });
  // Ids start at 5001 and otherwise follow the highest in the cart, so 5001 and 5004 lead to 5005.
  if (held) held.num = num;
  else cart.unshift({ ...wanted, id: Math.max(5000, ...cart.map(({ id }) => id)) + 1 });
  return true;
}

export const mallCartRoutes: Routes = {
  signedIn: {
    'POST /maker/cart/list': list,
    'POST /maker/cart/add': add,
    'POST /maker/cart/update': call => {
      const item = call.user.cart.find(({ id }) => id === call.number('cart_id'));
      if (!item) throw new Refusal(404, '商品已不在购物车');
      const num = call.number('num');
      // Here the number replaces the old one instead of adding to it, and it is stored only after
      // passing the check.
      checkNumber({ ...item, num });
      item.num = num;
      return true;
    },
    'POST /maker/cart/delete': call => {
      const ids = call.text('cart_id').split(',').map(Number);
      call.user.cart = call.user.cart.filter(({ id }) => !ids.includes(id));
      return true;
    },
  },
};
