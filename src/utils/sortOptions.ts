/*
 * Puts labels on the sort options that the server sends. `getCategoryList` finds the bars of the
 * business kind, takes the one made for the list style or else the usual one, and looks up each
 * option's `field` in its labels. The server thus decides which options appear and in what order,
 * the bar only how they are called and whether the combined order leads.
 */
import { GoodItemType as Style } from '~/config/goodsLayouts';

export interface SortOption {
  /** The sort key; empty: the combined order. */
  field: string;
  /**
   * Undefined where the chosen bar has no label for the `field`.
   */
  name?: string;
}

interface SortBar {
  labels: Record<string, string>;
  /** The bar starts with the combined order. */
  combined?: boolean;
}

const guide: SortBar = { combined: true, labels: { total_sales: '销量', tk_rate: '收益比例', price: '价格', coupon_amount: '券额' } };
const local: SortBar = { combined: true, labels: { total_sales: '销量', price: '价格', distance: '距离' } };
const localHot: SortBar = {
  labels: {
    hot: '热门',
    distance_popular: '离我最近',
    popular_published: '限时抢购',
    popular_publishing: '抢购预告',
    popular_before: '往期爆品',
  },
};
const localLucky: SortBar = {
  labels: {
    recommend: '推荐',
    distance_popular: '离我最近',
    popular_published: '限时拼团',
    popular_publishing: '拼团预告',
    popular_before: '往期拼团',
  },
};
const mall: SortBar = { combined: true, labels: { price: '价格', total_sales: '销量' } };
/**
 * Shares its labels with `mall`, so a change there reaches both; only the leading combined order
 * is left out.
 */
const mallGroupBuy: SortBar = { labels: mall.labels };
const mallLucky: SortBar = { labels: { recommend: '推荐', reward_amount: '助力红包金额' } };

/**
 * Pairs each style with the same bar, as entries for a `Map`; `as const` keeps them tuples, which
 * its constructor needs.
 */
const forStyles = (bar: SortBar, ...styles: string[]) => styles.map(style => [style, bar] as const);

/** By business kind (1 affiliate guide, 2 local life, 3 mall): the usual bar and those of single cell layouts. */
const sortBars: Record<number, { usual: SortBar; byStyle: Map<string, SortBar> }> = {
  1: { usual: guide, byStyle: new Map() },
  2: {
    usual: local,
    byStyle: new Map([
      ...forStyles(localHot, Style.DefaultBp, Style.SearchHBp, Style.SearchVBp),
      ...forStyles(localHot, Style.DefaultZgBp, Style.SearchHZgBp, Style.SearchVZgBp),
      ...forStyles(localLucky, Style.OtoLuckyCritic1, Style.OtoLuckyCritic2, Style.OtoLuckyCritic3, Style.OtoLuckyCritic4),
    ]),
  },
  3: {
    usual: mall,
    byStyle: new Map([
      ...forStyles(mallGroupBuy, Style.HorPinShareShop, Style.HorPinShareDesc, Style.VerPinShareShop),
      ...forStyles(mallGroupBuy, Style.HorPinSelfShop, Style.HorPinSelfDesc, Style.VerPinSelfShop),
      ...forStyles(mallLucky, Style.ZyLuckyCritic1, Style.ZyLuckyCritic2, Style.ZyLuckyCritic3, Style.ZyLuckyCritic4),
    ]),
  },
};

/** The server's sort options with the labels of the sort bar; undefined for an unknown kind. */
export function getCategoryList<Option extends SortOption>(
  options: readonly Option[],
  listStyle: string,
  kind: number,
): (SortOption & Partial<Option>)[] | undefined {
  const bars = sortBars[kind];
  if (!bars) return undefined;
  // A style's own bar replaces the usual one as a whole: in kind 2, `price` has a label in `local`
  // but none under `Style.OtoLuckyCritic1`.
  const { labels, combined } = bars.byStyle.get(listStyle) ?? bars.usual;
  // `name` comes after the spread, so it overrides a name the option brought along, even with
  // undefined. The options themselves stay unchanged.
  const labelled = options.map(option => ({ ...option, name: labels[option.field] }));
  // Has none of the further fields of `Option`, which is why the result type makes them optional.
  const usual = { field: '', name: '综合' } as SortOption & Partial<Option>;
  return combined ? [usual, ...labelled] : labelled;
}
