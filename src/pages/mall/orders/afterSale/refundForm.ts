import type { RefundQuote, RefundRequest } from '~/services/mallOrderTypes';
import { money } from '~/utils/money';
import type { AfterSaleEntry } from './afterSaleEntry';

export const goodsStates = ['未收到货', '已收到货'];

export const ZyRefundReasons = {
  /** Not shipped yet. */
  dfh_tkyy: ['我不想要了', '卖家不发货', '选错规格/尺寸，重拍', '买多了', '其他'],
  dsh_hwzt: goodsStates,
  dsh_tkyy_nogoods: [
    '不喜欢，不想要',
    '空包裹',
    '未按约定时间发货',
    '快递/物流一直未送到',
    '快递/物流无跟踪记录',
    '货物破损已拒收',
    '其他',
  ],
  dsh_tkyy: ['颜色/尺寸/参数不符', '退运费', '商品瑕疵', '质量问题', '少件/漏发', '收到商品时有划痕或破损', '未按约定时间发货', '其他'],
  /** The goods go back. */
  dsh_just_tkyy: [
    '七天无理由',
    '颜色/尺寸/参数不符',
    '不喜欢，不想要',
    '退运费',
    '商品瑕疵',
    '质量问题',
    '少件/漏发',
    '收到商品时有划痕或破损',
    '假冒品牌',
    '未按约定时间发货',
    '其他',
  ],
};

/** Goods not shipped yet, shipped ones that the user keeps or never got, and those that go back. */
export type RefundKind = 'unshipped' | 'refundOnly' | 'return';

export function refundKind({ type, titledes }: Pick<AfterSaleEntry, 'type' | 'titledes'>): RefundKind {
  if (type !== '待收货') return 'unshipped';
  return titledes === '退款' ? 'refundOnly' : 'return';
}

/** What the user has filled in. */
export interface RefundChoice {
  /** Asked for a refund without return only. */
  goodsState: string;
  reason: string;
  remark: string;
}

const isReceived = ({ goodsState }: Pick<RefundChoice, 'goodsState'>) => goodsState === '已收到货';

/** Only goods that the user keeps can be refunded in part. */
export const canEditAmount = isReceived;

export function reasonsFor(kind: RefundKind, choice: Pick<RefundChoice, 'goodsState'>) {
  if (kind === 'unshipped') return ZyRefundReasons.dfh_tkyy;
  if (kind === 'return') return ZyRefundReasons.dsh_just_tkyy;
  return isReceived(choice) ? ZyRefundReasons.dsh_tkyy : ZyRefundReasons.dsh_tkyy_nogoods;
}

/** What the user still has to fill in. */
export function missingChoice(entry: AfterSaleEntry, choice: RefundChoice, amount: RefundRequest['price']) {
  const isRefundOnly = refundKind(entry) === 'refundOnly';
  if (isRefundOnly && !choice.goodsState) return '请选择货物状态';
  if (!choice.reason) return '请选择退款原因';
  return isRefundOnly && isReceived(choice) && money(amount).lte(0) ? '请输入退款金额' : undefined;
}

const mostPictures = 8;

export function refundRequest(
  entry: AfterSaleEntry,
  choice: RefundChoice,
  pictures: readonly string[],
  quote: Partial<RefundQuote>,
  amount: RefundRequest['price'],
): RefundRequest {
  const kind = refundKind(entry);
  return {
    goods_id: entry.goods_id ?? '',
    sku_id: entry.sku_id || '0',
    order_id: entry.order_id,
    type: kind === 'return' ? '2' : '1',
    content: choice.reason,
    remark: choice.remark,
    images: pictures.slice(0, mostPictures).join(','),
    ...(kind === 'return' && { express_status: '2' }),
    ...(kind === 'refundOnly' && {
      express_status: isReceived(choice) ? '2' : '1',
      price: isReceived(choice) ? amount : quote.refund_money,
    }),
  };
}
