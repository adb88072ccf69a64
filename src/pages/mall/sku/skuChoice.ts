/** The rules of the mall's spec chooser. Only the first two groups limit each other. */
import type { MallGoods, MallSku, MallSpecAttr, MallSpecGroup, MarkedSpecGroup } from '~/services/makerGoodsTypes';
import { money } from '~/utils/money';

export interface ChosenSpec {
  /** The group's name. */
  cname: string;
  id: string;
  /** The attribute's name. */
  sub: string;
}

/** What the chooser hands back. For goods without SKUs it is the quantity alone. */
export interface SkuChoice {
  data?: { data: readonly ChosenSpec[] };
  num: number;
  /** Of the SKU. */
  id?: number;
  /** Confirmed, and not just closed. */
  status?: boolean;
  Newspec_list?: readonly MarkedSpecGroup[];
}

const mapAttrs = (group: MarkedSpecGroup, change: (attr: MallSpecAttr) => Partial<MallSpecAttr>): MarkedSpecGroup => ({
  ...group,
  newAttr: group.newAttr.map(attr => ({ ...attr, ...change(attr) })),
});

/** Nothing is chosen yet. */
export const markGroups = (groups: readonly MallSpecGroup[]): MarkedSpecGroup[] =>
  groups.map(group => ({
    ...group,
    newAttr: Object.entries(group.attr)
      .sort(([a], [b]) => Number(a) - Number(b))
      .map(([id, name]) => ({ id, name, select: false, ifSel: true, ifEx: [] })),
  }));

/** What can be chosen in the groups at hand beside this attribute of the other one. */
const beside = (group: MarkedSpecGroup, other: MallSpecAttr) => mapAttrs(group, ({ ifEx }) => ({ ifSel: ifEx.includes(Number(other.id)) }));

const allOpen = (group: MarkedSpecGroup) => mapAttrs(group, () => ({ ifSel: true }));

/** Works out which attributes go together. What is chosen stays chosen. */
export function withCompanions(groups: readonly MarkedSpecGroup[], skus: readonly MallSku[]): readonly MarkedSpecGroup[] {
  if (skus.length === 0) return groups;
  const marked = groups.map(group =>
    mapAttrs(group, ({ id }) => ({ ifEx: skus.filter(({ spec }) => spec.includes(Number(id))).flatMap(({ spec }) => spec) })),
  );
  const [first, second] = marked;
  if (!first || !second) return marked;
  const [chosenFirst, chosenSecond] = [first, second].map(({ newAttr }) => newAttr.find(({ select }) => select));
  return [chosenSecond ? beside(first, chosenSecond) : first, chosenFirst ? beside(second, chosenFirst) : second, ...marked.slice(2)];
}

/** A tap on an attribute: chosen it gives way, else it takes the place of the one chosen in its group. */
export function tapAttribute(groups: readonly MarkedSpecGroup[], index: number, id: string): readonly MarkedSpecGroup[] {
  const attr = groups[index]?.newAttr.find(candidate => candidate.id === id);
  if (!attr?.ifSel) return groups;
  // Without the SKUs nothing is known to be missing.
  const isKnown = groups.some(({ newAttr }) => newAttr.some(({ ifEx }) => ifEx.length > 0));
  return groups.map((group, at) => {
    let next = group;
    if (attr.select && (index === 0 || (index === 1 && at === 0))) next = allOpen(group);
    else if (!attr.select && isKnown && index + at === 1) next = beside(group, attr);
    return at === index ? mapAttrs(next, other => ({ select: other.id === id && !attr.select })) : next;
  });
}

export const chosenSpecs = (groups: readonly MarkedSpecGroup[]): ChosenSpec[] =>
  groups.flatMap(({ name: cname, newAttr }) => newAttr.filter(({ select }) => select).map(({ id, name: sub }) => ({ cname, id, sub })));

export const specText = (chosen: readonly ChosenSpec[]) => chosen.map(({ id }) => id).join('-');

type Speclist = MallSku | '' | readonly [];

/** Before a lookup the goods' own stock counts; without a SKU there is none. */
export function stockOf({ stock }: Pick<MallGoods, 'stock'>, speclist: Speclist) {
  if (speclist === '') return Number(stock) || 0;
  return 'stock' in speclist ? Number(speclist.stock) || 0 : 0;
}

/** How many pieces the buyer may take. */
export function buyableMax(goods: Pick<MallGoods, 'stock' | 'limit_num' | 'buy_num'>, speclist: Speclist) {
  const stock = stockOf(goods, speclist);
  const rest = Math.max(0, goods.limit_num - goods.buy_num);
  return Math.max(0, goods.limit_num > 0 ? Math.min(stock, rest) : stock);
}

/** The deposit for all pieces; nothing when none is asked for. */
export function depositFor(goods: Pick<MallGoods, 'booking_type' | 'booking_price' | 'spec_list'>, speclist: Speclist, num: number) {
  if (goods.booking_type !== 2) return undefined;
  const sku = speclist !== '' && 'id' in speclist ? speclist : undefined;
  const each = money(goods.spec_list.length > 0 ? sku?.booking_price : goods.booking_price);
  return each.gt(0) ? each.times(num).toFixed() : undefined;
}
