/*
 * Draws the goods title; both names share one component.
 */
import { Text } from '~/component/Text';
import type { CellProps } from './cellProps';

export const GoodsItemHorizontal = ({ data }: CellProps) => <Text>{data.title}</Text>;
export const GoodsItemPinHor = GoodsItemHorizontal;
