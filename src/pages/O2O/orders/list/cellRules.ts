import {
  isServiceOrder,
  OtoCommissionStatus,
  OtoInvalidType,
  OtoOrderCategory,
  OtoOrderStatus,
  OtoSourceType,
  refundText,
} from '~/services/otoOrderCodes';
import type { OtoOrder, OtoOrderGoodsItem, ProjectOrder } from '~/services/otoOrderTypes';
import { money } from '~/utils/money';
import { confirmButton, logisticsButton, type OrderButton } from '../orderButtons';

const { inStore, delivered, entryFee, serviceGoods, homeService } = OtoOrderCategory;
const { invalid, unpaid, paid, underWay, received, completed } = OtoOrderStatus;

interface ListButtons {
  /** From left to right; the last one is `main` where there is one. */
  buttons: OrderButton[];
  /** The highlighted one. */
  main?: OrderButton;
}

function mainButton(order: OtoOrder): OrderButton | undefined {
  const { status, category, has_evaluate } = order;
  switch (status) {
    case invalid:
      return category === homeService ? '再来一单' : undefined;
    case unpaid:
      return '去付款';
    case paid:
      return category === inStore ? '去核销' : undefined;
    case underWay:
      return confirmButton(order);
    case received:
      return '去评价';
    case completed:
      return has_evaluate ? '查看评价' : undefined;
    default:
      return undefined;
  }
}

/** The buttons of an order in the list. */
export function listButtons(order: OtoOrder): ListButtons {
  const { status, category, commission_status } = order;
  const isOver = status === received || status === completed;
  const main = mainButton(order);
  const rows: [isShown: boolean, button: OrderButton | undefined][] = [
    [status === invalid || (isOver && commission_status === OtoCommissionStatus.settled), '删除订单'],
    [status === unpaid, '取消订单'],
    [category === delivered && (status === underWay || isOver), logisticsButton(order)],
    [category === homeService && status === completed, '再来一单'],
    [true, main],
  ];
  return { buttons: rows.flatMap(([isShown, button]) => (isShown && button ? [button] : [])), main };
}

/** How an order's cell differs. */
export interface CellLook {
  card: 'own' | 'lucky';
  sum: string;
  /** Says how many pieces there are. */
  isCounted: boolean;
  hasFreight: boolean;
  /** After the name of the income. */
  colon: string;
}

const ownLook: CellLook = { card: 'own', sum: '合计：', isCounted: true, hasFreight: true, colon: ':' };
const serviceLook: CellLook = { ...ownLook, hasFreight: false };
const homeLook: CellLook = { ...serviceLook, sum: '实付：', isCounted: false };
const luckyLook: CellLook = { card: 'lucky', sum: '实付款：', isCounted: false, hasFreight: false, colon: '：' };

export function cellLook({ category, source_type }: Pick<OtoOrder, 'category' | 'source_type'>): CellLook {
  if (category === homeService) return homeLook;
  if (category === serviceGoods) return serviceLook;
  return source_type === OtoSourceType.lucky ? luckyLook : ownLook;
}

/** What the buyer earns, as "本单收益:¥1.20"; nothing for orders that bring nothing. */
export function incomeOf({ category, status, commission_fee }: OtoOrder) {
  if (category === entryFee || status === invalid || money(commission_fee).eq(0)) return undefined;
  return { label: status === unpaid ? '预估收益' : '本单收益', amount: `¥${commission_fee}` };
}

/** What a goods line says of refunds: its own, and that of the whole order. */
export function refundNotes(line: OtoOrderGoodsItem, { invalid_type }: Pick<OtoOrder, 'invalid_type'>, { card }: CellLook): string[] {
  const own = Number(line.is_service) ? refundText(line.refund_status, 'list') : '';
  const whole = card === 'own' && invalid_type === OtoInvalidType.refunded ? '已退款' : '';
  return [...new Set([own, whole])].filter(Boolean);
}

/** Goods whose refund is open keep an order from being confirmed. */
export const hasOpenRefund = ({ is_service, orderGoods }: OtoOrder) =>
  is_service === '1' && orderGoods.some(line => line.is_service === '1' && ['0', '3'].includes(line.refund_status));

export const openRefundNotice = ({ category }: Pick<OtoOrder, 'category'>) =>
  `该订单仍有商品处于售后中，不可确认${isServiceOrder(category) ? '服务' : '收货'}`;

export type ProjectButton = '取消订单' | '去付款' | '查看项目' | '删除订单';

/** The buttons of a project's cell; only one that is to pay highlights its "查看项目". */
export function projectButtons({ status, is_pay, final_pay }: ProjectOrder): ProjectButton[] {
  if (status === 2 || status === 3) return ['删除订单', '查看项目'];
  if (status !== 1) return [];
  const rows: [isShown: boolean, button: ProjectButton][] = [
    [!is_pay, '取消订单'],
    [!final_pay, '去付款'],
    [true, '查看项目'],
  ];
  return rows.filter(([isShown]) => isShown).map(([, button]) => button);
}

export const projectStatusText = (status: number) => ['', '待付款', '已完成', '已失效'][status] ?? '';
export const fansStatusText = (status: number) => ['已失效', '已付款', '已完成', '已结算'][status] ?? '';
