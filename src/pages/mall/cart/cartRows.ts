import type { CartLine, CartShop } from '~/services/cartApi';

/** What the cart's list draws: each shop's head, then its goods. Positions are those that the store's actions take. */
export type CartRow =
  | { type: 'shop'; key: string; shop: CartShop; shopIndex: number }
  | { type: 'line'; key: string; line: CartLine; shopIndex: number; lineIndex: number; isLast: boolean };

/** A shop without goods has no rows. */
export const cartRows = (shops: readonly CartShop[]): CartRow[] =>
  shops.flatMap((shop, shopIndex): CartRow[] => {
    const { product, shop_id } = shop;
    if (product.length === 0) return [];
    return [
      { type: 'shop', key: `shop-${shop_id ?? 'gone'}`, shop, shopIndex },
      ...product.map((line, lineIndex): CartRow => {
        const isLast = lineIndex === product.length - 1;
        return { type: 'line', key: `line-${line.id}`, line, shopIndex, lineIndex, isLast };
      }),
    ];
  });
