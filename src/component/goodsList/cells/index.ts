export { GoodsItemBaoPin } from './BestSellerCell';
export { GoodsItemPinVer, GoodsItemVertical, GoodsItemZyDefaultV } from './HalfCell';
export { GoodItemOtoLuckyItem, GoodItemZyLuckyItem } from './LuckyCell';
export { GoodItemOtoLuckyItemHor, GoodItemZyLuckyItemHor } from './LuckyStripCard';
export { GoodsItemHorizontal, GoodsItemPinHor } from './RowCell';
