/*
 * Gives a user saved goods to start with, each cut down from its goods record to the fields of a
 * favourite.
 */
import { allLocalGoods, type Goods, goods, goodsRecord } from './goods';

/** 23 goods of each business. */
export const startFavorites = (user_id: number): Record<string, unknown>[] =>
  [goods, allLocalGoods, goods].flatMap((items: readonly Goods[], index) =>
    items.slice(-23).map(item => {
      // Businesses count from 1, so the third pass turns the same goods as the first into type ZY.
      const record = goodsRecord(item, index + 1);
      return {
        user_id,
        item_id: record.item_id,
        type: record.item_type,
        title: record.title,
        description: record.item_description,
        pic_url: record.pict_url,
        final_price: record.zk_final_price,
        coupon: record.coupon_amount,
      };
    }),
  );
