/** What merchants read about orders. Buyers read other texts about the same states. */
import { isServiceOrder, OtoOrderCategory, OtoOrderStatus } from '~/services/otoOrderCodes';
import type { ShopOrder, ShopOrderGoodsLine } from './shopOrderTypes';

const { invalid, unpaid, held, paid, underWay, received, completed } = OtoOrderStatus;

const statusTexts: Record<string, string> = {
  [invalid]: '已失效',
  [unpaid]: '待付款',
  [held]: '已支付',
  [paid]: '待发货',
  [underWay]: '已发货',
  [received]: '待评价',
  [completed]: '已完成',
};

/** Without a category as for goods that are sent. */
export function shopStatusText(status: string, category?: string) {
  if (status === paid && category === OtoOrderCategory.inStore) return '待使用';
  if (isServiceOrder(category)) {
    if (status === paid) return '待服务';
    if (status === underWay) return '服务中';
  }
  return statusTexts[status] ?? '';
}

/** How an after-sale request stands, by a goods line's `refund_status` or by its own `status`. */
export function shopRefundText(status: string) {
  if (status === '0' || status === '3') return '退款中';
  return status === '1' ? '退款成功' : '退款拒绝';
}

/** Of the line with an after-sale request; the others' states mean nothing. */
export const refundStatusOf = ({ orderGoods }: { orderGoods: readonly Pick<ShopOrderGoodsLine, 'is_service' | 'refund_status'>[] }) =>
  orderGoods.find(({ is_service }) => is_service === '1')?.refund_status;

export const genderTitle = (gender: string) => (gender === '2' ? '女士' : '先生');

interface Total {
  amount: ShopOrder['amount'];
  /** 0: it isn't told. */
  count?: number;
  express_amount?: ShopOrder['amount'];
}

/** The last line of a card: how much, for how many, and the freight in it. */
export const totalTexts = ({ amount, count = 0, express_amount = 0 }: Total) => ({
  label: `${count > 0 ? `共${count}件  ` : ''}合计：`,
  price: `¥ ${amount}${Number(express_amount) > 0 ? `(含运费¥${express_amount})` : ''}`,
});
