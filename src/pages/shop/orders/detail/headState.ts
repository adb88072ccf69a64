/*
 * Decides what an order's detail says it waits for, from its status, then its category, and for
 * goods to be shipped from the source of the first line. The result is plain data for the header,
 * with undefined where there is nothing to wait for.
 */
import { isServiceOrder, OtoOrderCategory, OtoOrderStatus, OtoSourceType } from '~/services/otoOrderCodes';
import { Images } from '~/theme/icons/images';
import type { ShopOrder } from '../shopOrderTypes';

const { unpaid, paid, underWay } = OtoOrderStatus;
const { inStore, delivered, homeService } = OtoOrderCategory;

/**
 * An order without lines is not hot: the optional access gives undefined, which equals no source.
 */
export const isHotOrder = ({ orderGoods }: Pick<ShopOrder, 'orderGoods'>) => orderGoods[0]?.source_type === OtoSourceType.hot;

export interface HeadState {
  before: string;
  after?: string;
  /** The time between the two texts runs until then; nothing where no time runs. */
  deadline?: number;
  picture: number;
}

type Headed = Pick<ShopOrder, 'status' | 'category' | 'payable_time' | 'finishable_time'> & {
  orderGoods: readonly Pick<ShopOrder['orderGoods'][number], 'source_type' | 'delivery_expire_time'>[];
};

/** What an order waits for, at the top of its detail. */
export function headState({ status, category, payable_time, finishable_time, orderGoods }: Headed): HeadState | undefined {
  const [line] = orderGoods;
  // The first line speaks for the order. Without one there is no head, even for an unpaid order
  // that has a payable_time.
  if (!line) return undefined;
  const ends = (what: string, deadline: number) => ({
    before: '剩余 ',
    after: ` 后，\n订单自动${what}`,
    deadline,
    picture: Images.order_waits_payment as number,
  });
  if (status === unpaid) return ends('关闭', payable_time);
  if (status === underWay && isServiceOrder(category)) return ends('确认', finishable_time);
  // Orders under way that are no service end here as well, so the cases below deal with paid ones
  // alone.
  if (status !== paid) return undefined;
  if (category === homeService) return ends('取消', line.delivery_expire_time);
  if (category === inStore) return { before: '等待买家使用', picture: Images.order_waits_visit as number };
  if (category !== delivered) return undefined;
  const picture = Images.order_waits_parcel as number;
  // A hot sale has to be shipped by a deadline, and the sentence ends with the time; other goods
  // wait without one.
  return line.source_type === OtoSourceType.hot
    ? { before: '爆品商品发货时限\n还剩 ', deadline: line.delivery_expire_time, picture }
    : { before: '等待商家发货', picture };
}
