/** One buyable combination of specs. Servers send counts and prices as numbers or texts. */
export interface SpecSku {
  id: string | number;
  name?: string;
  stock?: string | number | null;
  sales_price?: string | number;
  /** Before the discount. */
  price?: string | number;
  spec_info?: { spec_text: string; spec_value: string }[];
}

/** A value of the first dimension with its combinations. */
export interface SpecGroup {
  name: string;
  children: SpecSku[];
}

export type GoodsSpecItem = SpecSku | SpecGroup;

/** The chosen index of each row, -1 for none, and the quantity. */
export interface SpecChoice {
  first: number;
  second: number;
  count: number;
}

/** What a step gives: the new choice, or the text that says why it is refused. */
export type SpecStep = SpecChoice | string;

const noStock = '当前规格没有库存了';
const notChosen = '请选择规格';
const tooFew = '商品数量不能小于1';
const tooMany = '库存不足了';

export const isGroup = (item?: GoodsSpecItem): item is SpecGroup => Boolean(item && 'children' in item && item.children);

const stockOf = (sku: SpecSku) => Number(sku.stock ?? 0);

export const isInStock = (item: GoodsSpecItem) => (isGroup(item) ? item.children.some(sku => stockOf(sku) > 0) : stockOf(item) !== 0);

/** The combinations of the second row; those of the first entry while nothing is chosen. */
export function secondRow(list: readonly GoodsSpecItem[], first: number): SpecSku[] {
  const entry = list[first] ?? list[0];
  return isGroup(entry) ? entry.children : [];
}

export function chosenSku(list: readonly GoodsSpecItem[], { first, second }: SpecChoice): SpecSku | undefined {
  const entry = list[first];
  return isGroup(entry) ? entry.children[second] : entry;
}

function find(list: readonly GoodsSpecItem[], fits: (sku: SpecSku) => boolean) {
  for (const [first, entry] of list.entries()) {
    if (!isGroup(entry)) {
      if (fits(entry)) return { first, second: -1 };
      continue;
    }
    const second = entry.children.findIndex(fits);
    if (second >= 0) return { first, second };
  }
}

/** Chooses the wanted combination, or without a wish the first one in stock. */
export function preselect(list: readonly GoodsSpecItem[], wantedId: string | number, choice: SpecChoice): SpecChoice {
  return { ...choice, ...find(list, sku => (wantedId !== '' ? sku.id === wantedId : stockOf(sku) > 0)) };
}

export function pressFirst(list: readonly GoodsSpecItem[], choice: SpecChoice, index: number): SpecStep {
  const entry = list[index];
  if (!entry || !isInStock(entry)) return noStock;
  return { first: index === choice.first ? -1 : index, second: -1, count: 1 };
}

export function pressSecond(list: readonly GoodsSpecItem[], choice: SpecChoice, index: number): SpecStep {
  const sku = secondRow(list, choice.first)[index];
  if (!sku || !isInStock(sku)) return noStock;
  if (choice.first < 0) return '请选择上级规格';
  return { ...choice, second: index === choice.second ? -1 : index, count: 1 };
}

export const decrease = (choice: SpecChoice): SpecStep => (choice.count <= 1 ? tooFew : { ...choice, count: choice.count - 1 });

export const increase = (list: readonly GoodsSpecItem[], choice: SpecChoice): SpecStep => setCount(list, choice, choice.count + 1);

export function typeCount(list: readonly GoodsSpecItem[], choice: SpecChoice, text: string): SpecStep {
  const digits = text.replace(/\D/g, '');
  return digits ? setCount(list, choice, Number(digits)) : choice;
}

function setCount(list: readonly GoodsSpecItem[], choice: SpecChoice, count: number): SpecStep {
  const sku = chosenSku(list, choice);
  if (!sku) return notChosen;
  if (count < 1) return tooFew;
  return stockOf(sku) < count ? tooMany : { ...choice, count };
}

export interface SpecResult {
  id: string | number;
  specGoodData?: SpecSku;
  /** The combination itself, or its group with this one combination in it. */
  specObj?: GoodsSpecItem;
}

export function confirmChoice(list: readonly GoodsSpecItem[], choice: SpecChoice): SpecResult | string {
  const sku = chosenSku(list, choice);
  if (!sku) return notChosen;
  const entry = list[choice.first];
  return { id: sku.id, specGoodData: sku, specObj: isGroup(entry) ? { name: entry.name, children: [sku] } : sku };
}
