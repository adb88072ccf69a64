import type { PublishAreaNode } from './areaTree';

type Nodes = readonly PublishAreaNode[];

/** Province, city and district code. */
export type PublishArea = [string, string, string];

/**
 * What is selected, and where the user is. A city is selected when one of its districts is, a province when one of
 * its cities is.
 */
export interface AreaSelection {
  provinceList: Nodes;
  /** Codes of all levels. */
  selected: ReadonlySet<string>;
  /** The province whose cities are shown, and the city whose districts are. */
  province?: PublishAreaNode;
  city?: PublishAreaNode;
}

const find = (nodes: Nodes, code: string) => nodes.find(node => node.value === code);

const mark = (selected: Set<string>, nodes: Nodes, on: boolean) => {
  for (const node of nodes) {
    if (on) selected.add(node.value);
    else selected.delete(node.value);
    mark(selected, node.children, on);
  }
};

/** Brings a parent in line with its children: selected with any of them, else cleared with all below it. */
const follow = (selected: Set<string>, parent: PublishAreaNode) => {
  if (parent.children.some(child => selected.has(child.value))) selected.add(parent.value);
  else mark(selected, [parent], false);
};

function edit(
  selection: AreaSelection,
  place: Pick<AreaSelection, 'province' | 'city'>,
  change: (selected: Set<string>) => void,
): AreaSelection {
  const selected = new Set(selection.selected);
  change(selected);
  return { ...selection, ...place, selected };
}

/** The selection as the picker opens. A stored code that the tree lacks is passed over; those above it still count. */
export function publishArea(provinceList: Nodes, areas: readonly PublishArea[]): AreaSelection {
  if (areas.length === 0) return { provinceList, selected: new Set() };
  const selected = new Set<string>();
  for (const area of areas) {
    let nodes = provinceList;
    for (const code of area) {
      const node = find(nodes, code);
      if (!node) break;
      selected.add(node.value);
      nodes = node.children;
    }
  }
  return { provinceList, selected, province: provinceList[0], city: provinceList[0]?.children[0] };
}

export const provinceClick = (selection: AreaSelection, province: PublishAreaNode) =>
  edit(selection, { province, city: province.children[0] }, selected => mark(selected, [province], !selected.has(province.value)));

export const cityClick = (selection: AreaSelection, city: PublishAreaNode) =>
  edit(selection, { city }, selected => {
    mark(selected, [city], !selected.has(city.value));
    if (selection.province) follow(selected, selection.province);
  });

export const areaClick = (selection: AreaSelection, area: PublishAreaNode) =>
  edit(selection, {}, selected => {
    mark(selected, [area], !selected.has(area.value));
    if (selection.city) follow(selected, selection.city);
    if (selection.province) follow(selected, selection.province);
  });

export function provinceAll(selection: AreaSelection, on: boolean) {
  const province = selection.provinceList[0];
  return edit(selection, { province, city: province?.children[0] }, selected => mark(selected, selection.provinceList, on));
}

export function cityAll(selection: AreaSelection, on: boolean) {
  const { province } = selection;
  return edit(selection, { city: province?.children[0] }, selected => province && mark(selected, [province], on));
}

export const areaAll = (selection: AreaSelection, on: boolean) =>
  edit(selection, {}, selected => {
    if (selection.city) mark(selected, [selection.city], on);
    if (selection.province) follow(selected, selection.province);
  });

/** The selected districts in the tree's order. */
export const definite = ({ provinceList, selected }: AreaSelection): PublishArea[] =>
  provinceList.flatMap(province =>
    province.children.flatMap(city =>
      city.children.filter(area => selected.has(area.value)).map((area): PublishArea => [province.value, city.value, area.value]),
    ),
  );
