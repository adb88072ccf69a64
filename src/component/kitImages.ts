import type { ImageRequireSource } from 'react-native';

const table = {
  select_off: require('../pages/shop/imgs/goods/select_off.png'),
  select_on: require('../pages/shop/imgs/goods/select_on.png'),
  noSelect: require('../pages/shop/imgs/goods/noSelect.png'),
  empty: require('../pages/shop/imgs/empty.png'),
  sliceTip: require('../pages/shop/imgs/goods/sliceTip.png'),
  whatmean: require('../pages/shop/imgs/shopInfo/whatmean.png'),
  goods_del: require('../pages/shop/imgs/goods/goods_del.png'),
  goods_edit: require('../pages/shop/imgs/goods/goods_edit.png'),
} as const;

/** The pictures of the merchant screens' kit. */
export const kitImages: Readonly<Record<keyof typeof table, ImageRequireSource>> = table;
