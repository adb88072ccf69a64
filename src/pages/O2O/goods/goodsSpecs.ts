import type { GoodsSpecItem } from '~/component/spec/specChoice';
import type { OtoSpecEntry } from '~/services/otoGoodsTypes';

const specValue = ({ spec_info }: OtoSpecEntry, dimension: number) => spec_info?.[dimension]?.spec_value;

/** The goods' specs as the chooser shows them: each entry named by its value in the last dimension. */
export function chooserSpecs(specs: readonly OtoSpecEntry[]): GoodsSpecItem[] {
  const isTwoLevel = Boolean(specs[0]?.children?.length);
  if (!isTwoLevel) return specs.map(({ children: _, ...entry }) => ({ name: specValue(entry, 0), ...entry }));
  return specs.map(entry => ({
    ...entry,
    name: entry.name ?? specValue(entry, 0) ?? '',
    children: (entry.children ?? []).map(child => ({ name: specValue(child, 1), ...child })),
  }));
}
