/*
 * Gathers the required pictures in one table and exports it with its own names as the only keys,
 * so that a misspelt name fails type checking while callers see plain image sources instead of the
 * literal table.
 */
import type { ImageRequireSource } from 'react-native';

const table = {
  select_off: require('~/asset/shopImages/goods/select_off.png'),
  select_on: require('~/asset/shopImages/goods/select_on.png'),
  noSelect: require('~/asset/shopImages/goods/noSelect.png'),
  empty: require('~/asset/shopImages/empty.png'),
  sliceTip: require('~/asset/shopImages/goods/sliceTip.png'),
  whatmean: require('~/asset/shopImages/shopInfo/whatmean.png'),
  goods_del: require('~/asset/shopImages/goods/goods_del.png'),
  goods_edit: require('~/asset/shopImages/goods/goods_edit.png'),
} as const;

/** The pictures of the merchant screens' kit. */
export const kitImages: Readonly<Record<keyof typeof table, ImageRequireSource>> = table;
