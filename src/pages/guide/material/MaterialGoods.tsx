import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import type { MaterialGoodsEntry, MaterialRecord } from '~/services/sucaiAPI';
import { PictureTiles } from './MaterialParts';

/** The detail of a material's goods; nothing for other businesses than local life and the mall. */
function detailOf({ goods_id, source_type }: MaterialGoodsEntry, business?: number): { name: RouteName; params: object } | undefined {
  if (!Number(goods_id)) return undefined;
  if (Number(business) === 3) return { name: 'ZYGoodsDetail', params: { id: goods_id } };
  if (Number(business) !== 2) return undefined;
  return { name: source_type === '1' ? 'ExplosiveProductsDetails' : 'ProductDetails', params: { productDetailId: goods_id } };
}

interface MaterialGoodsProps {
  items?: Partial<MaterialRecord>;
  goods_list?: readonly MaterialGoodsEntry[];
}

/** The pictures of a material's goods; a tap opens the goods. */
export function MaterialGoods({ items = {}, goods_list = [] }: MaterialGoodsProps) {
  const tiles = goods_list.flatMap(goods => {
    const detail = detailOf(goods, items.business_type);
    const onPress = detail && (() => navigationService.goToRoute(detail.name, detail.params));
    return [goods.image].flat().map(image => ({ image, price: goods.price, onPress }));
  });
  return <PictureTiles tiles={tiles} />;
}
