/*
 * Turns a balance record into the labelled lines of its detail screen. layoutOf picks a layout by
 * category or title, the layout lists rows in display order, and recordLines drops the hidden ones
 * and marks those to be cut. The layouts are pure functions of the record and its context, so a
 * new kind of record needs a layout and an entry in `rules`.
 */
import type { WalletRecord } from '~/services/userCenterTypes';
import { datefmt } from '~/utils/format';

/** One line of a record: `oneLine` values are cut, others take up to three lines. */
export interface RecordLine {
  label: string;
  value: unknown;
  oneLine?: boolean;
}

export interface RecordContext {
  /** 1 for the task balance. */
  pageType: number;
  /** The list's description. */
  describe?: string;
}

/**
 * Leaving out `isShown` means shown; an explicit false hides the row. An empty value doesn't hide
 * it.
 */
type Row = [label: string, value: unknown, isShown?: boolean];
type Layout = (record: WalletRecord, context: RecordContext) => Row[];

const balance = ({ balance: amount }: WalletRecord): Row => ['当前可用余额', amount];
/**
 * Amounts may be text with a sign: '+5.00' is a gain, while '-5.00', zero and unreadable text are
 * not.
 */
const isGain = ({ amount }: WalletRecord) => Number(amount) > 0;
/**
 * Covers 0 as well as '0', since both become the same text. '0.00' does not count as none.
 */
const isNone = (number: unknown) => number === undefined || number === null || ['', '0'].includes(String(number));

/**
 * `way` and `source` are arguments because the kinds of payment take them from different places:
 * the record, the list's description or a fixed text.
 */
const payment = (record: WalletRecord, way: unknown, source: unknown): Row[] => [
  ['付款状态', record.status],
  ['付款方式', way],
  ['订单来源', source],
  ['交易订单号', record.order_sn],
  ['付款时间', record.reflect_time],
  balance(record),
];

/**
 * Three rows depend on the state: a failed withdrawal gives its reason, a successful one its time,
 * and a fee appears only above zero. With `payment_type` 3 and a fee of '2.00' the label is 技术服务费,
 * with another type 税费; a missing fee becomes NaN and stays hidden.
 */
const withdrawal: Layout = (record, { pageType }) => [
  ['提现状态', record.category],
  ['驳回原因', record.audit_fail_reason, record.category === '提现失败'],
  ['提现方式', record.mode],
  ['提现账号', record.account],
  ['提现金额', record.amount],
  [Number(record.payment_type) === 3 ? '技术服务费' : '税费', record.tax_amount, Number(record.tax_amount) > 0],
  ['申请时间', record.apply_time],
  ['提现时间', record.reflect_time, record.category === '提现成功'],
  ['当前可用余额', record.balance, pageType === 0],
];

/**
 * Category 1 goes without an order number. A record matched by title alone has no such key and
 * keeps the row.
 */
const settlement: Layout = record => [
  ['结算状态', record.status],
  ['结算方式', record.category],
  ['订单编号', record.order_sn, Number(record.category_key) !== 1],
  ['结算时间', record.reflect_time],
  balance(record),
];

const deduction: Layout = record => [
  ['扣除原因', record.title],
  ['对应来源', record.mode],
  ['订单号', record.order_sn],
  ['扣除时间', record.reflect_time],
  balance(record),
];

const refund: Layout = record => [
  ['退款状态', record.status],
  ['退款方式', record.category],
  ['订单来源', record.mode],
  ['订单编号', record.order_sn],
  ['退款编号', record.refund_no, !isNone(record.refund_no)],
  ['退款时间', record.reflect_time],
  balance(record),
];

const balanceChange: Layout = record => [
  ['余额状态', isGain(record) ? '增加' : '扣除'],
  ['变动方式', record.mode],
  ['变动时间', record.reflect_time],
  balance(record),
];

const taskSettlement: Layout = record => [
  ['结算状态', record.status],
  ['结算方式', record.method],
  ['任务来源', record.source],
  ['结算任务', record.title],
  ['结算档次', `第${record.publish_grade ?? ''}档`],
  ['结算时间', record.finish_time],
  balance(record),
];

const freeze: Layout = record => [
  ['余额状态', isGain(record) ? '增加' : '扣除'],
  ['冻结方式', isGain(record) ? '解冻金额' : '冻结金额'],
  [isGain(record) ? '解冻原因' : '冻结原因', record.reason],
  ['冻结时间', record.finish_time],
  balance(record),
];

const activityCharge: Layout = record => [
  ['扣除状态', record.status],
  ['扣除方式', record.mode],
  ['活动名称', record.active_name],
  ['订单编号', record.order_sn],
  ['扣除时间', record.finish_time],
];

const groupBuy: Layout = record => [
  ['参团状态', record.status],
  ['结算方式', record.mode],
  ['结算活动', record.active_name],
  ['结算时间', record.finish_time],
  balance(record),
];

const plainSettlement: Layout = record => [
  ['结算状态', record.status],
  ['结算方式', record.category],
  ['结算时间', record.time],
  balance(record),
];

/**
 * Without the isNone test a missing or zero `created_at` would be formatted as if it were a real
 * time.
 */
const cashback: Layout = record => [
  ['返现状态', record.status],
  ['返现方式', record.mode],
  ['使用积分数', record.credit_num],
  ['订单来源', record.shop_name],
  ['订单编号', record.order_sn],
  ['返现时间', isNone(record.created_at) ? '' : datefmt(Number(record.created_at))],
  balance(record),
];

/**
 * The first two values are fixed texts, not taken from the record.
 */
const demandTask: Layout = record => [
  ['到账状态', '已到账'],
  ['到账方式', '任务余额'],
  ['到账时间', record.reflect_time],
  ['需求任务名称', record.task_title],
  ['发布任务店铺', record.mode],
];

/** By the record's category or title. The last rule that fits counts. */
const rules: { keys: readonly number[]; title?: string; layout: Layout }[] = [
  { keys: [2, 5, 6], title: '提现金额', layout: withdrawal },
  { keys: [1, 7, 10], title: '结算收益', layout: settlement },
  { keys: [3], title: '收益扣除', layout: deduction },
  { keys: [11, 20], title: '退款金额', layout: refund },
  { keys: [8, 9, 12, 13, 21], title: '付款金额', layout: record => payment(record, record.mode, record.shop_name) },
  { keys: [4], title: '付款成功', layout: record => payment(record, record.mode, '入驻订单') },
  { keys: [100], title: '余额变动', layout: balanceChange },
  { keys: [22], layout: taskSettlement },
  { keys: [23], layout: freeze },
  { keys: [24], layout: activityCharge },
  { keys: [25], layout: groupBuy },
  { keys: [26], layout: plainSettlement },
  { keys: [27, 28], layout: cashback },
  { keys: [29], layout: demandTask },
];

/** Unlike the other keys it must come as a number. */
const describedPayment = 30;

/**
 * findLast makes the order of `rules` matter: title 提现金额 with category 3 fits the first rule and
 * the third, and the third wins. A missing category becomes NaN, which is in no list, so the title
 * alone decides. The check that `rule.title` exists keeps a record without a title from matching
 * rules that have none.
 */
function layoutOf({ category_key, title }: WalletRecord): Layout | undefined {
  // Strict comparison: the text '30' passes on to `rules`, where no list holds 30, so only its
  // title could still match.
  if (category_key === describedPayment) return (record, { describe }) => payment(record, describe, record.shop_name);
  return rules.findLast(rule => rule.keys.includes(Number(category_key)) || (rule.title && rule.title === title))?.layout;
}

/**
 * Matched by label, so these have to stay the same as the labels in `demandTask`.
 */
const oneLiners = ['需求任务名称', '发布任务店铺'];

/** What a balance record tells beside its sum. */
export function recordLines(record: WalletRecord, context: RecordContext): RecordLine[] {
  // An unknown kind of record gives an empty list, not an error.
  const rows = layoutOf(record)?.(record, context) ?? [];
  return rows.filter(([, , isShown = true]) => isShown).map(([label, value]) => ({ label, value, oneLine: oneLiners.includes(label) }));
}
