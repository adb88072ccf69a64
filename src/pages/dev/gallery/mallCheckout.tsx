/*
 * Lists sample purchases and opens the order page with the one that is pressed. The goods do not
 * travel in the route parameters: they go into the goodsDetail store first, and only the tag and
 * any extras are passed along with the navigation.
 */
import { View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { navigationService } from '~/core/navigationService';
import { type BuyNowBlock, goodsDetail } from '~/stores/goodsDetail';

/**
 * Derived from the store's own type, so the samples stop compiling if the shape of a purchase
 * changes.
 */
type Product = BuyNowBlock['product'];

/** Goods for each road through the checkout. */
const purchases: [string, Product, object?][] = [
  ['有规格', [{ goods_id: 1001, num: 1, sku_id: 11 }]],
  ['可分期', [{ goods_id: 1002, num: 1 }]],
  ['限购 2 件', [{ goods_id: 1006, num: 1 }]],
  ['积分全额抵扣', [{ goods_id: 1001, num: 1, sku_id: 13 }]],
  ['预约，无需配送', [{ goods_id: 1017, num: 1 }]],
  ['无需配送', [{ goods_id: 1022, num: 1 }]],
  ['升级礼包', [{ goods_id: 1021, num: 1 }]],
  ['拼团', [{ goods_id: 1007, num: 1 }], { isGroupBuy: true, groupId: 0 }],
  ['库存不足', [{ goods_id: 1014, num: 1 }]],
  [
    '多店铺',
    [
      { goods_id: 1002, num: 1 },
      { goods_id: 1010, num: 1, sku_id: 21 },
      { goods_id: 1006, num: 2 },
    ],
  ],
];

export default function MallCheckout() {
  // Extras are spread after the tag, so an entry could override it; absent extras add nothing. The
  // group-buy entry gives { tag: 1, isGroupBuy: true, groupId: 0 }.
  const buy = (product: Product, params?: object) => {
    // Saved before navigating, so the store already holds these goods when the order page opens.
    goodsDetail.saveData({ product });
    navigationService.goToRoute('OrderOKPages', { tag: 1, ...params });
  };
  return (
    <View>
      {purchases.map(([title, product, params]) => (
        <ListItem key={title} title={title} onPress={() => buy(product, params)} />
      ))}
      <ListItem title="我的订单" top={20} onPress={() => navigationService.goToRoute('MyZYOrderPage')} />
    </View>
  );
}
