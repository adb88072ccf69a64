/*
 * Turns the codes of an after-sale request into what the list, the detail page and the audit bar
 * show, and into the rules for what is due. Nothing here keeps state; the functions read the
 * request's fields and return texts, rows or undefined. Status leads in most of them, and at
 * status 3 `express_id` splits the wait for the buyer's parcel from the wait for the merchant's
 * confirmation.
 */
import type { DetailRow } from '~/component/orders/detailRow';
import { refundReasonText } from '~/services/o2oRefundService';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import { datefmt } from '~/utils/format';
import type { ShopRefund } from '../shopOrderTypes';

/** 0 waits for the merchant, 1 refunded, 2 refused or ended, 3 return under way. */
type Status = ShopRefund['status'];

/**
 * Status 3 is left out on purpose of the lookup: `cellText` then falls back on whether a parcel is
 * known.
 */
const cellTexts: Record<'refund' | 'refundOnly' | 'return', Partial<Record<Status, string>>> = {
  refund: { 0: '退款待处理', 1: '退款已成功', 2: '退款已拒绝' },
  refundOnly: { 0: '仅退款待处理', 1: '仅退款已成功', 2: '仅退款已拒绝' },
  return: { 0: '退货待处理', 1: '退货退款已成功', 2: '退货退款已拒绝' },
};

type Stated = Pick<ShopRefund, 'status' | 'type' | 'goods_type' | 'order' | 'express_id'>;

/** In the list. The detail tells refunds from returns by another `goods_type`. */
export function cellText({ status, type, goods_type, order, express_id }: Stated) {
  // Tested before the type, so a paid order reads as a plain refund even with type 2.
  if (order.status === OtoOrderStatus.paid || goods_type === 1) return `退款·${cellTexts.refund[status] ?? ''}`;
  const text = cellTexts[type === 1 ? 'refundOnly' : 'return'][status];
  // Only a status without a text gets this far. At status 3, `express_id` 5 waits for the merchant
  // and 0 for the buyer.
  return `退货退款·${text ?? (express_id > 0 ? '等待商家确认收货退款' : '等待买家上传物流信息')}`;
}

export const isSettled = ({ status }: Pick<ShopRefund, 'status'>) => status === 1 || status === 2;

type Deadlines = Pick<ShopRefund, 'status' | 'express_id' | 'audit_expire_time' | 'express_expire_time' | 'confirm_expire_time'>;

/** Until when the next step has to be done; 0 for ever. */
export function deadlineOf({ status, express_id, audit_expire_time, express_expire_time, confirm_expire_time }: Deadlines) {
  // While the merchant has yet to answer, the audit time counts, whatever `express_id` says.
  if (status === 0) return audit_expire_time;
  // Also reached by settled requests, for which the result means nothing, so callers check for
  // those first.
  return express_id > 0 ? confirm_expire_time : express_expire_time;
}

type Kind = Pick<ShopRefund, 'type' | 'goods_type' | 'order'>;

function kindOf({ type, goods_type, order }: Kind) {
  // As in the list, a paid order outweighs the type. Otherwise type 1 gives the money back without
  // the goods.
  if (order.status === OtoOrderStatus.paid || goods_type === 2) return '退款';
  return type === 1 ? '退货退款-仅退款' : '退货退款';
}

/** What the merchant has to do, with the title of the time left for it; nothing where all is settled. */
export function openStep(refund: Kind & Pick<ShopRefund, 'status' | 'express_id'>) {
  if (refund.status === 0) return { kind: kindOf(refund), countdown: '还剩 ' };
  if (refund.status !== 3) return undefined;
  const countdown = refund.express_id > 0 ? '确认收到买家退货并退款，还剩余' : '等待用户上传物流信息，还剩 ';
  // At status 3 goods are on their way back, so the kind is fixed and `kindOf` isn't asked.
  return { kind: '退货退款', countdown };
}

/**
 * The order of the tests matters: a refund without goods has one title, then comes an end brought
 * about by the system, and only what is left depends on `refuse_type`.
 */
function refusalTitle({ type, audit_type, refuse_type }: Pick<ShopRefund, 'type' | 'audit_type' | 'refuse_type'>) {
  if (type === 1) return '退款已拒绝';
  if (audit_type === 2) return '退货退款售后终止，退款失败';
  return refuse_type === 1 ? '退货退款已拒绝退款' : '退货退款已拒绝退货';
}

/**
 * A time of 0 stands for none and gives an empty text instead of a formatted date.
 */
const timeText = (time: number) => (time > 0 ? datefmt(time) : '');

/** How a request has ended. */
export function outcome(refund: ShopRefund): { title: string; rows: DetailRow[] } | undefined {
  const { status, type, refund_time, refuse_reason, audit_time } = refund;
  if (status === 1) return { title: type === 2 ? '退货退款已成功' : '退款已成功', rows: [['通过时间：', timeText(refund_time)]] };
  if (status !== 2) return undefined;
  // A refusal without a reason drops the whole row, so no label stands without a value.
  const reason: DetailRow[] = refuse_reason === '' ? [] : [['驳回原因：', refuse_reason]];
  return { title: refusalTitle(refund), rows: [...reason, ['处理时间：', timeText(audit_time)]] };
}

/** What the system has decided in place of who was late. */
export function timeoutNotes({ audit_type, status, express_id }: Pick<ShopRefund, 'audit_type' | 'status' | 'express_id'>) {
  // Only `audit_type` 2 marks a decision made by the system.
  if (audit_type !== 2) return [];
  if (status === 1) return ['由于您未能在规定时间内按时处理，系统已自动同意退款给买家'];
  if (status === 2) return ['由于买家逾期未上传物流信息，系统自动终止售后流程'];
  // Once a parcel is known, the warning about a late upload no longer applies.
  if (status !== 3 || express_id > 0) return [];
  return [
    '由于您未能在规定时间内按时处理，系统已自动同意；退货开始退货流程，买家将会上传退货物流信息；',
    '买家逾期未上传物流信息，系统将会自动终止售后流程。',
  ];
}

interface Decision {
  notice: string;
  refuse: string;
  agree: string;
  /** Said when the merchant has agreed. */
  agreed?: string;
}

/**
 * Breaks off in mid-sentence: each notice adds what the system will do when the time is up.
 */
const ask = '如未有异常情况，请点击同意退款给买家\n逾期未响应，系统将会自动';

/** What the merchant can decide now. */
export function decisionOf({ status, type, express_id }: Pick<ShopRefund, 'status' | 'type' | 'express_id'>): Decision | undefined {
  if (status === 0) {
    const notice = `${ask}退款给买家`;
    // Agreeing to a return has no `agreed` text, as the goods must still come back before the
    // refund, and the audit bar then shows no toast.
    return type === 2
      ? { notice, refuse: '拒绝退货', agree: '同意退货' }
      : { notice, refuse: '拒绝退款', agree: '同意退款', agreed: '退款成功' };
  }
  // The second decision is due only for a return whose parcel is known; for the rest there is
  // nothing to choose.
  if (status !== 3 || type !== 2 || express_id <= 0) return undefined;
  return { notice: `${ask}同意确认到货退款给买家`, refuse: '拒绝退款', agree: '确认到货退款', agreed: '退货退款成功' };
}

export function reasonRows(refund: ShopRefund): DetailRow[] {
  const { amount, goods_num, reason, goods_status, order, type, created_at, no, description } = refund;
  // Asked only for an order under way whose goods stay with the buyer. A `goods_status` of 1 means
  // not received, and any other value reads as received.
  const received: DetailRow[] =
    order.status === OtoOrderStatus.underWay && type === 1 ? [['货物状态：', goods_status === 1 ? '未收到货' : '已收到货']] : [];
  return [
    ['退款金额：', `¥${amount}`],
    ['退款商品数：', String(goods_num)],
    ['退款原因：', refundReasonText(reason)],
    ...received,
    ['申请时间：', timeText(created_at)],
    ['退款编号：', no],
    ['退款说明：', description || '暂无说明'],
  ];
}
