export interface PublishAreaNode {
  /** The six-digit division code. */
  value: string;
  label: string;
  children: readonly PublishAreaNode[];
}

/** The provinces with their cities and districts. Loaded when first asked for: the data is large. */
export async function loadAreaTree(): Promise<readonly PublishAreaNode[]> {
  const { useCascaderAreaData: readAreas } = await import('@vant/area-data');
  type Area = ReturnType<typeof readAreas>[number];
  const toNode = ({ value, text, children = [] }: Area): PublishAreaNode => ({ value, label: text, children: children.map(toNode) });
  // From 71 on: Taiwan, Hong Kong and Macao, which are not on offer.
  return readAreas()
    .filter(({ value }) => value < '710000')
    .map(toNode);
}
