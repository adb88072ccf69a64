interface Line {
  goods_id: number | string;
  sku_id?: number | string;
  num: number | string;
}

/** The same for all orders of the same goods, in whatever order their lines come. */
export const goodsText = (lines: readonly Line[]) =>
  lines
    .map(({ goods_id, sku_id, num }) => `${goods_id} ${sku_id || 0} ${num}`)
    .sort()
    .join();
