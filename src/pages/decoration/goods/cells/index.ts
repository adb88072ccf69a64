export { GoodsItemBaoPin, GoodsItemPinVer, GoodsItemVertical, GoodsItemZyDefaultV } from './HalfCell';
export { GoodsItemHorizontal, GoodsItemPinHor } from './RowCell';
