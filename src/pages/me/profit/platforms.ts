/** What the figures can be narrowed to, by the server's code. */
export interface Platform {
  code: number;
  title: string;
}

export const allPlatforms: Platform = { code: 0, title: '全部' };
const guide: Platform[] = [
  { code: 1, title: '淘宝' },
  { code: 2, title: '京东' },
];

/** Those of the businesses that the operator runs. Goods of the shopping platforms have no promotion tasks. */
export function platformsOf(
  { order, o2oOrder, mallOrder }: Partial<Record<'order' | 'o2oOrder' | 'mallOrder', { title?: string }>>,
  isPromotion: boolean,
): Platform[] {
  return [
    allPlatforms,
    ...(order && !isPromotion ? guide : []),
    ...(o2oOrder ? [{ code: 10, title: o2oOrder.title ?? '' }] : []),
    ...(mallOrder ? [{ code: 11, title: mallOrder.title ?? '' }] : []),
  ];
}
