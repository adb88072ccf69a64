/*
 * Makes the store behind an order screen, with `count` lists that load page by page from the order
 * service.
 */
import { FollowedLists, page_size } from '../FollowedLists';
import { shopOrderService } from '../shopOrderService';
import type { ShopOrder } from '../shopOrderTypes';
import type { ShopOrderFilter } from './orderKinds';

/** The order lists of one screen. */
export const newOrderLists = (count: number) =>
  new FollowedLists<ShopOrder, ShopOrderFilter>(
    count,
    async (page, held, filter) => {
      const { list, total_count } = await shopOrderService.getOrderList({ ...filter, page, page_size });
      // With 10 rows held and 10 new ones of 25, 20 < 25 asks for another page; at 25 the list
      // ends.
      return { rows: list, total_count, next: held + list.length < total_count ? page + 1 : undefined };
    },
    'RefreshOrderList',
  );

export type ShopOrderLists = ReturnType<typeof newOrderLists>;
