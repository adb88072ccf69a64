/*
 * Draws the goods title; the four names are one component, so a change reaches them all.
 */
import { Text } from '~/component/Text';
import type { CellProps } from './cellProps';

export const GoodsItemVertical = ({ data }: CellProps) => <Text>{data.title}</Text>;
export const GoodsItemPinVer = GoodsItemVertical;
export const GoodsItemZyDefaultV = GoodsItemVertical;
export const GoodsItemBaoPin = GoodsItemVertical;
