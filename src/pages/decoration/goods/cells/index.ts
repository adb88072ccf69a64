export { GoodsItemBaoPin } from './BestSellerCell';
export { GoodsItemPinVer, GoodsItemVertical, GoodsItemZyDefaultV } from './HalfCell';
export { GoodsItemHorizontal, GoodsItemPinHor } from './RowCell';
