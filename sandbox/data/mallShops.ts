import { Refusal } from '../call';
import { picture } from '../pictures/address';
import { mallShopNames } from './goods';

/** Every fourth has no banner. */
export const mallShops = mallShopNames.map((name, index) => ({
  id: index + 1,
  name,
  logo: picture.logo(index + 1),
  banners: index % 4 === 3 ? [] : [picture.banner(index + 1), picture.banner(index + 2)],
}));

export function mallShopById(id: number) {
  const shop = mallShops[id - 1];
  if (!shop) throw new Refusal(404, '店铺已关闭');
  return shop;
}
