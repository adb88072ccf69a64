export * from '../cells';
export { CommissionPill, GoodBPBtn } from './Commission';
export { CountDownBar, PinCountDown } from './CountDownBars';
export { CouponBadge, CouponPriceLabel, GoodBuyCount, GoodDiscountBtn, GoodLabel, GoodVolume } from './Labels';
export { GoodBPPoster, GoodPoster, GoodPTPoster } from './Poster';
export { GoodPrice, OtoGoodprece, ZyGoodPrece } from './Prices';
export { GoodDesc, GoodTitle, GoodTitleAuto, ShopTitle } from './Titles';
