/*
 * Answers with a shop's public details, the banners as JSON text or an empty string when there are
 * none.
 */
import type { Routes } from '../call';
import { mallShopById } from '../data/mallShops';

export const mallShopRoutes: Routes = {
  open: {
    'POST /maker/shop/info': call => {
      const { name, logo, banners } = mallShopById(call.number('shop_id'));
      return { name, logo, description: `${name}，正品保障，七天无理由退换。`, banner: banners.length ? JSON.stringify(banners) : '' };
    },
  },
};
