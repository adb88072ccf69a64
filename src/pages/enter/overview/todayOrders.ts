import { type ReceivedOrder, zyShopApi } from '~/pages/mall/shop/zyShopApi';
import { PagedStore } from '~/stores/PagedStore';

const daySeconds = 86400;

/** A new list keeps to the day on which it was made, also past midnight. */
export function todayOrders() {
  const start_created = Math.floor(new Date().setHours(0, 0, 0, 0) / 1000);
  const day = { start_created, end_created: start_created + daySeconds - 1 };
  return new PagedStore<ReceivedOrder, number>(1, async page => {
    const { list, page_count } = await zyShopApi.fetchGoods({ page, page_size: 20, status: '0', keyword: '', ...day });
    return { rows: list, next: Number(page_count) > page ? page + 1 : undefined };
  });
}
