type Id = number | string;

/** What a cart's list draws: each shop's head, then its goods. Positions are those that the stores' actions take. */
export type CartRow<Shop, Line> =
  | { type: 'shop'; key: string; shop: Shop; shopIndex: number }
  | { type: 'line'; key: string; line: Line; shopIndex: number; lineIndex: number; isLast: boolean };

/** A shop without goods has no rows. */
export const cartRows = <Shop extends { shop_id?: Id }, Line extends object>(
  shops: readonly Shop[],
  linesOf: (shop: Shop) => readonly Line[],
  idOf: (line: Line) => Id,
): CartRow<Shop, Line>[] =>
  shops.flatMap((shop, shopIndex): CartRow<Shop, Line>[] => {
    const lines = linesOf(shop);
    if (lines.length === 0) return [];
    return [
      { type: 'shop', key: `shop-${shop.shop_id ?? 'gone'}`, shop, shopIndex },
      ...lines.map((line, lineIndex): CartRow<Shop, Line> => {
        const isLast = lineIndex === lines.length - 1;
        return { type: 'line', key: `line-${idOf(line)}`, line, shopIndex, lineIndex, isLast };
      }),
    ];
  });

export const cartRowKey = ({ key }: CartRow<unknown, unknown>) => key;
export const cartRowType = ({ type }: CartRow<unknown, unknown>) => type;
