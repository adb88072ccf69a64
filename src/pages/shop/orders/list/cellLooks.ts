/*
 * Decides how an order's card looks and which deadline it shows. `cellLook` picks one of five
 * fixed looks by category and source, and `deadlineOf` needs that look along with the order. Both
 * are plain functions without state.
 */
import { OtoOrderCategory, OtoOrderStatus, OtoSourceType } from '~/services/otoOrderCodes';
import type { ShopOrder } from '../shopOrderTypes';

const { delivered, bill, serviceGoods, homeService } = OtoOrderCategory;

export interface CellLook {
  /** At the card's corner. */
  tag?: string;
  /**
   * 'lines' shows goods with spec and price, 'service' adds a block on who is served, 'first'
   * shows only the first line.
   */
  goods: 'lines' | 'service' | 'first';
  /** Categories whose address shows in a block of its own. */
  addressed: readonly string[];
  /**
   * Whether the total also names the number of goods.
   */
  isCounted: boolean;
}

const looks = {
  regular: { goods: 'lines', addressed: [delivered, serviceGoods], isCounted: true },
  hot: { tag: '爆品', goods: 'lines', addressed: [delivered], isCounted: true },
  lucky: { tag: '幸运拼团', goods: 'lines', addressed: [delivered], isCounted: false },
  service: { goods: 'service', addressed: [], isCounted: false },
  compact: { goods: 'first', addressed: [], isCounted: false },
} satisfies Record<string, CellLook>;

/**
 * Category goes before source: a service at home keeps the service look, without a tag, even if
 * its source is hot. An unknown source looks regular.
 */
export function cellLook({ category, source_type }: Pick<ShopOrder, 'category' | 'source_type'>): CellLook {
  if (category === homeService) return looks.service;
  if (category === bill) return looks.compact;
  if (source_type === OtoSourceType.lucky) return looks.lucky;
  return source_type === OtoSourceType.hot ? looks.hot : looks.regular;
}

interface Deadline {
  /**
   * In seconds since 1970, by the server's clock.
   */
  time: number;
  before: string;
  /** Of the countdown; a default one when missing. */
  title?: string;
  after?: string;
}

/** Until when the merchant has to ship, or when a service is confirmed by itself. */
export function deadlineOf(
  order: Pick<ShopOrder, 'status' | 'category' | 'finishable_time' | 'orderGoods'>,
  look: CellLook,
): Deadline | undefined {
  const { status, category, finishable_time, orderGoods } = order;
  // The title ' ' replaces the countdown's default '还剩:', which `before` already says.
  if (look.goods === 'service' && status === OtoOrderStatus.underWay && finishable_time > 0)
    return { time: finishable_time, before: '订单还剩', title: ' ', after: ' 自动确认服务' };
  // The first line's time stands for the whole order. Only a look with a tag goes on from here, so
  // a regular order shows no deadline even when a time is set.
  const time = orderGoods[0]?.delivery_expire_time ?? 0;
  if (look.tag && status === OtoOrderStatus.paid && category === delivered && time > 0)
    return { time, before: `${look.tag}商品下单付款发货  ` };
  return undefined;
}
