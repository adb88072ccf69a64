/*
 * Holds the rules for a list of specs, which is either flat or made of groups with children. The
 * functions take a list and return a new one without changing the old, so they can serve as state
 * updates. A spec carries its names in `spec_info`, the first level at 0 and the second at 1, and
 * the property names are repeated in each spec. Group names are kept twice, in the group and in
 * its specs, so they must be changed through `nameGroup`. Before a save, `trimNames` runs first
 * and `specFault` judges its result.
 */
import type { EditedGoods, GoodsSpecGroup, GoodsSpecItem, SpecPair } from '~/services/shopGoodsService';
import { isEmpty } from '~/utils/checks';

/** What can be bought, or with two levels its groups. */
export type SpecList = EditedGoods['spec_list'];

/** The amounts of a spec. */
export type SpecField = 'price' | 'sales_price' | 'stock' | 'warn_stock' | 'scale';
export type SpecAmounts = Record<SpecField, string>;

/** Where a spec stands: in the list, or with two levels in a group of it. */
export interface SpecPlace {
  /**
   * Undefined for a flat list, and that also tells `nameItem` which level to name.
   */
  group?: number;
  index: number;
}

/**
 * An empty string means not filled in: new specs start so, and `setAmounts` skips such fields.
 */
export const noAmounts: SpecAmounts = { price: '', sales_price: '', stock: '', warn_stock: '', scale: '' };
/**
 * `entries` limits the groups or the specs of a flat list, `children` the specs of all groups
 * together, and the other two the letters of a name.
 */
export const specLimits = { entries: 10, children: 20, valueName: 12, propertyName: 10 };

/**
 * Judged by the first entry alone, so a list must not mix groups and specs. An empty list counts
 * as flat.
 */
export const isGrouped = (list: SpecList): list is GoodsSpecGroup[] => list[0] !== undefined && 'children' in list[0];
const groupsOf = (list: SpecList) => (isGrouped(list) ? list : []);
/**
 * Keeps the order of the groups and, within them, of their children.
 */
export const specItems = (list: SpecList): GoodsSpecItem[] => (isGrouped(list) ? list.flatMap(({ children }) => children) : list);
/**
 * The first spec speaks for all, as `nameProperty` writes to every one. Without specs it is ''.
 */
export const propertyName = (list: SpecList, level: number) => specItems(list)[0]?.spec_info[level]?.spec_text ?? '';

/**
 * The id 0 marks a spec that has not been stored yet.
 */
const newItem = (...spec_info: SpecPair[]): GoodsSpecItem => ({ id: 0, ...noAmounts, spec_info });

/** What an editor of goods without specs starts with. */
export const firstSpecs = (spec_type: number): SpecList =>
  spec_type === 2
    ? [{ name: '', children: [newItem({ spec_text: '规格一', spec_value: '' }, { spec_text: '规格二', spec_value: '' })] }]
    : [newItem({ spec_text: '规格', spec_value: '规格1' })];

/** A changed copy, as of all that follows: the goods' form keeps its own list until this one is saved. */
function changeItems(list: SpecList, change: (item: GoodsSpecItem, place: SpecPlace) => GoodsSpecItem): SpecList {
  // The place has no group here, which is what `changeItem` compares with.
  if (!isGrouped(list)) return list.map((item, index) => change(item, { index }));
  // The groups are new objects each time, but a spec that `change` returns as it is keeps its
  // identity.
  return list.map((entry, group) => ({ ...entry, children: entry.children.map((item, index) => change(item, { group, index })) }));
}

/**
 * Both parts of the place must match. On a flat list both groups are undefined and so equal, and a
 * place that isn't there changes nothing.
 */
const changeItem = (list: SpecList, { group, index }: SpecPlace, change: (item: GoodsSpecItem) => GoodsSpecItem) =>
  changeItems(list, (item, place) => (place.group === group && place.index === index ? change(item) : item));

/**
 * Only replaces a pair that exists; a level the spec doesn't have is not added.
 */
const withPair = (item: GoodsSpecItem, level: number, change: Partial<SpecPair>): GoodsSpecItem => ({
  ...item,
  spec_info: item.spec_info.map((pair, index) => (index === level ? { ...pair, ...change } : pair)),
});

/**
 * With two levels the first pair belongs to the group, so a spec's own name is the second.
 */
export const nameItem = (list: SpecList, place: SpecPlace, spec_value: string) =>
  changeItem(list, place, item => withPair(item, place.group === undefined ? 0 : 1, { spec_value }));

export const setAmount = (list: SpecList, place: SpecPlace, field: SpecField, value: string) =>
  changeItem(list, place, item => ({ ...item, [field]: value }));

/** Fields without a value stay as they are. */
export function setAmounts(list: SpecList, amounts: SpecAmounts) {
  // With '30' as price and the rest '', only { price: '30' } is left to be spread over each spec.
  const filled = Object.fromEntries(Object.entries(amounts).filter(([, value]) => value !== ''));
  return changeItems(list, item => ({ ...item, ...filled }));
}

export const nameProperty = (list: SpecList, level: number, spec_text: string) =>
  changeItems(list, item => withPair(item, level, { spec_text }));

/**
 * A group that loses its last child stays as an empty group, so callers have to refuse that.
 */
export function removeItem(list: SpecList, { group, index }: SpecPlace): SpecList {
  if (!isGrouped(list)) return list.filter((_, place) => place !== index);
  return list.map((entry, place) =>
    place === group ? { ...entry, children: entry.children.filter((_, child) => child !== index) } : entry,
  );
}

/**
 * The number comes from the length, not from the names: after 规格2 of three is removed, the next
 * one is 规格3 again.
 */
export const addItem = (list: SpecList): SpecList => [
  ...specItems(list),
  newItem({ spec_text: propertyName(list, 0), spec_value: `规格${list.length + 1}` }),
];

/** The new group has no name yet; its first entry is named like the first one of all. */
export const addGroup = (list: SpecList): SpecList => [
  ...groupsOf(list),
  {
    name: '',
    children: [
      newItem(
        { spec_text: propertyName(list, 0), spec_value: '' },
        { spec_text: propertyName(list, 1), spec_value: specItems(list)[0]?.spec_info[1]?.spec_value ?? '' },
      ),
    ],
  },
];

/** Each entry repeats its group's name: they are sent without their groups. */
export const nameGroup = (list: SpecList, group: number, name: string): SpecList =>
  groupsOf(list).map((entry, place) =>
    place === group ? { name, children: entry.children.map(item => withPair(item, 0, { spec_value: name })) } : entry,
  );

/**
 * The new spec gets the group's name and both property names, but no name of its own, and stands
 * last in its group.
 */
export const addToGroup = (list: SpecList, group: number): SpecList =>
  groupsOf(list).map((entry, place) => {
    if (place !== group) return entry;
    const first = { spec_text: propertyName(list, 0), spec_value: entry.name };
    return { ...entry, children: [...entry.children, newItem(first, { spec_text: propertyName(list, 1), spec_value: '' })] };
  });

export const removeGroup = (list: SpecList, group: number): SpecList => groupsOf(list).filter((_, place) => place !== group);

/** Without white space around the names of properties and groups. */
export function trimNames(list: SpecList): SpecList {
  const trimmed = changeItems(list, item => ({
    ...item,
    spec_info: item.spec_info.map(pair => ({ ...pair, spec_text: pair.spec_text.trim() })),
  }));
  // Goes through `nameGroup` so that the group and its specs get the same trimmed name. A flat
  // list has no groups and comes back as `trimmed`. The specs' own names keep their spaces.
  return groupsOf(trimmed).reduce((result, { name }, group) => nameGroup(result, group, name.trim()), trimmed);
}

/**
 * The order decides which amount is named when several are missing.
 */
const needed = [
  ['price', '原价不可为空'],
  ['sales_price', '实际价格不可为空'],
  ['stock', '库存不可为空'],
] as const;

/** Why the specs can't be saved yet. */
export function specFault(list: SpecList, type: number): string | undefined {
  const items = specItems(list);
  const isTwoLevel = isGrouped(list);
  // Only two levels need all their names; a flat list passes even with an empty one.
  const unnamed = isTwoLevel && items.flatMap(item => item.spec_info).find(pair => !pair.spec_text || !pair.spec_value);
  // If a pair lacks both, the property's name is asked for first.
  if (unnamed) return unnamed.spec_text ? '一级或二级规格名称不可为空' : '一级或二级规格属性名称不可为空';

  const missing = (item: GoodsSpecItem) => needed.find(([field]) => isEmpty(item[field]))?.[1];
  const light = (item: GoodsSpecItem) => (type === 2 && isEmpty(item.scale) ? '重量不可为空' : undefined);
  // Compared as numbers, so '20' and '20.00' are equal and pass.
  const dear = (item: GoodsSpecItem) => (Number(item.price) < Number(item.sales_price) ? '实际价格的值必须小于或等于原价' : undefined);

  // Each check goes through all specs before the next one starts, so a missing stock in the last
  // spec is named before a too high price in the first. The order of weight and price differs
  // between the levels.
  for (const check of isTwoLevel ? [missing, dear, light] : [missing, light, dear]) {
    const item = items.find(check);
    if (!item) continue;
    const [first, second] = item.spec_info;
    // Two levels give both values, as in 红色;XL, and a flat list the property and the value, as in
    // 规格;小.
    const name = isTwoLevel ? [first?.spec_value, second?.spec_value] : [first?.spec_text, first?.spec_value];
    return `${name.join(';')} ${check(item)}`;
  }
}
