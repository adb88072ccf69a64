/*
 * Checks the texts and rules for after-sale requests against a table of cases. Each case names
 * only the fields in which it differs from the request that `refund` builds, so the defaults there
 * matter to every expectation below.
 */
import type { ShopRefund } from '../shopOrderTypes';
import { cellText, deadlineOf, decisionOf, openStep, outcome, reasonRows, timeoutNotes } from './refundTexts';

/**
 * By default a return (type 2) that waits for the merchant, with an order under way. The three
 * deadlines are 1, 2 and 3, so a result shows which field it came from.
 */
const refund = (fields: Partial<ShopRefund>) =>
  ({
    type: 2,
    status: 0,
    audit_type: 1,
    refuse_type: 0,
    refuse_reason: '',
    goods_type: 2,
    goods_status: 2,
    express_id: 0,
    order: { status: '30' },
    audit_expire_time: 1,
    express_expire_time: 2,
    confirm_expire_time: 3,
    refund_time: 0,
    audit_time: 0,
    created_at: 0,
    ...fields,
  }) as ShopRefund;

// A paid order, status '20', or `goods_type` 1 reads as 退款 although the type is 2. In the third
// case the refund texts have no entry for status 3, which leaves just the prefix.
it.each([
  ['退款·退款待处理', { order: { status: '20' } }],
  ['退款·退款已拒绝', { goods_type: 1, status: 2 }],
  ['退款·', { goods_type: 1, status: 3 }],
  ['退货退款·仅退款已成功', { type: 1, status: 1 }],
  ['退货退款·退货待处理', {}],
  ['退货退款·等待买家上传物流信息', { status: 3 }],
  ['退货退款·等待商家确认收货退款', { status: 3, express_id: 5 }],
])('the list says %s', (text, fields) => expect(cellText(refund(fields))).toBe(text));

it('each step has its own deadline, kind and time left', () => {
  // The last two keep the default `goods_type` 2, which reads as 退款 at status 0, but at status 3
  // the kind is a return regardless.
  const steps = [{}, { type: 1, goods_type: 1 }, { goods_type: 1 }, { status: 3 }, { status: 3, express_id: 5 }].map(refund);
  expect(steps.map(step => [deadlineOf(step), openStep(step)?.kind, openStep(step)?.countdown])).toEqual([
    [1, '退款', '还剩 '],
    [1, '退货退款-仅退款', '还剩 '],
    [1, '退货退款', '还剩 '],
    [2, '退货退款', '等待用户上传物流信息，还剩 '],
    [3, '退货退款', '确认收到买家退货并退款，还剩余'],
  ]);
});

// The first two cases show what comes first: type 1 outweighs `audit_type` 2, and that in turn
// outweighs `refuse_type` 1.
it.each([
  ['退款已拒绝', { type: 1, audit_type: 2 }],
  ['退货退款售后终止，退款失败', { audit_type: 2, refuse_type: 1 }],
  ['退货退款已拒绝退款', { refuse_type: 1 }],
  ['退货退款已拒绝退货', {}],
])('a refused request ends as %s', (title, fields) => expect(outcome(refund({ status: 2, ...fields }))?.title).toBe(title));

it('offers a decision only while one is due', () => {
  // Status 3 needs both a return and a parcel: without `express_id`, or with type 1, there is
  // nothing to confirm.
  const due = [{}, { type: 1 }, { status: 3, express_id: 5 }, { status: 3 }, { status: 3, type: 1, express_id: 5 }, { status: 1 }];
  expect(due.map(fields => decisionOf(refund(fields))?.agree)).toEqual([
    '同意退货',
    '同意退款',
    '确认到货退款',
    undefined,
    undefined,
    undefined,
  ]);
});

it('tells what a deadline has decided', () => {
  // Status 3 gives two notes while the parcel is awaited and none once it is on its way. The line
  // after the table covers the default `audit_type` 1, which gives no notes.
  const cases = [{ status: 3 }, { status: 3, express_id: 5 }, { status: 1 }, { status: 2 }, { status: 0 }];
  expect(cases.map(fields => timeoutNotes(refund({ audit_type: 2, ...fields })).length)).toEqual([2, 0, 1, 1, 0]);
  expect(timeoutNotes(refund({ status: 1 }))).toEqual([]);
});

it('says whether goods under way have arrived only where they stay with the buyer', () => {
  // Looks the row up by its label, so undefined means that the row is left out.
  const state = (fields: Partial<ShopRefund>) => reasonRows(refund(fields)).find(([label]) => label === '货物状态：')?.[1];
  expect([state({ type: 1, goods_status: 1 }), state({ type: 1 }), state({}), state({ type: 1, order: { status: '20' } })]).toEqual([
    '未收到货',
    '已收到货',
    undefined,
    undefined,
  ]);
});
