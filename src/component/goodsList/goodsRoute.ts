import { GoodItemType } from '~/config/goodsLayouts';
import type { RouteName } from '~/core/routeTypes';
import type { GoodsItem } from './goodsItem';

export interface GoodsRoute {
  name: RouteName;
  params: Record<string, unknown>;
  /** The parameter by which an open screen of the same goods is known and returned to. Without it, a tap always opens a new one. */
  returnTo?: string;
}

/** The detail screen that suits the business of the goods. */
export function goodsRoute(data: GoodsItem, businessType: number, type: string): GoodsRoute | undefined {
  const { item_id, item_type } = data;
  const kind = Number(data.source_type);
  switch (businessType) {
    case 1:
      return {
        name: type === GoodItemType.FlashSale ? 'flashSaleDetail' : 'TaoDetails',
        params: { goodsId: item_id, goodInfo: data, simpleInfo: data, goodType: item_type },
      };
    case 2: {
      const params = { productDetailId: item_id };
      if (kind === 2) return { name: 'ExplosiveProductsDetails', params, returnTo: 'productDetailId' };
      return { name: kind === 1 ? 'ExplosiveProductsDetails' : 'ProductDetails', params };
    }
    case 3:
      if (kind === 3) return { name: 'ZYluckGoods', params: { cycle_id: item_id, type: 1 }, returnTo: 'cycle_id' };
      return { name: 'ZYGoodsDetail', params: { id: item_id } };
  }
}
