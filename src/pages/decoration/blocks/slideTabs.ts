import { settings } from '~/config/settings';
import type { DecorationProp } from '~/core/appTypes';

export interface SlideTab {
  id: number | string;
  name: string;
  icon?: string;
}

const sampleNames: [id: number, name: string][] = [
  [356, '女装'],
  [375, '美食'],
  [391, '美妆'],
  [411, '居家'],
  [424, '男装'],
  [439, '鞋品'],
  [452, '数码家电'],
  [465, '母婴'],
  [475, '箱包'],
  [486, '文娱车品'],
  [495, '配饰'],
  [505, '内衣'],
  [514, '家装家纺'],
  [525, '户外运动'],
];

/**
 * The categories of a slide-tab component, without the bar's own first tab "精选". The bar and the page's pager both
 * take them from here, so that no tab can lack its page.
 */
export function slideTabs(config: DecorationProp[] = []): SlideTab[] {
  const data = config[0]?.config?.data;
  if (Array.isArray(data)) return data;
  return sampleNames.map(([id, name]) => ({ id, name, icon: `${settings.storageUrl}/category/${id}.png` }));
}
