/*
 * Turns the list of shop names into shop records whose ids count from 1 in list order, so position
 * and id must stay in step for lookups by id.
 */
import { Refusal } from '../call';
import { picture } from '../pictures/address';
import { mallShopNames } from './goods';

const icons = [
  'leaf',
  'headphones',
  'droplets',
  'sparkles',
  'footprints',
  'citrus',
  'briefcase',
  'cooking-pot',
  'wheat',
  'shirt',
  'armchair',
  'puzzle',
  'umbrella',
  'cake-slice',
  'soup',
  'milk',
  'book-open',
];

/** Every fourth has no banner. */
export const mallShops = mallShopNames.map((name, index) => ({
  id: index + 1,
  name,
  logo: picture.logo(index + 1, icons[index]),
  banners: index % 4 === 3 ? [] : [picture.banner(index + 1), picture.banner(index + 2)],
}));

export const mallLogo = (shop: string) => mallShops.find(({ name }) => name === shop)?.logo ?? picture.logo(1, 'store');

export function mallShopById(id: number) {
  // Id 1 is index 0; id 0 or one past the end finds nothing and is refused.
  const shop = mallShops[id - 1];
  if (!shop) throw new Refusal(404, '店铺已关闭');
  return shop;
}
