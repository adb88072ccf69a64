/*
 * Checks the rules behind the refund screens as plain functions: how much comes back, what is
 * sent, which reasons are offered, and how a stored refund is worded. Small builders fill in a
 * complete input, so a table row names just the fields that decide its case. No screen is drawn
 * and no request leaves the test.
 */
import { refundReasons, refundReasonText } from '~/services/o2oRefundService';
import type { OtoOrderGoodsItem } from '~/services/otoOrderTypes';
import { type RefundParams, reasonList, refundable, refundRequest } from './refundForm';
import { awaitsParcel, refundDecision } from './refundRecord';

/**
 * The cast hides that only three fields are set. remain_goods_num is absent unless a row gives it,
 * and refundable takes that as a line without vouchers.
 */
const line = (fields: Partial<OtoOrderGoodsItem> = {}) => ({ id: 1, goods_num: 3, goods_type: '1', ...fields }) as OtoOrderGoodsItem;
const params = (fields: Partial<RefundParams> = {}): RefundParams => ({
  list: [line()],
  pay_amount: 10,
  order_id: 7,
  goods_id: 2,
  goods_sku_id: 5,
  ...fields,
});

describe('a refund before use', () => {
  // isWriteOff is set throughout, so refundable looks up id 1 in orderGoods. One of three left of
  // 10 gives 3.33; one of two left of 2.01 is 1.005 and becomes 1.01. A service gets everything
  // back although 0 remain, as its type is checked before the remainder counts. Id 9 is not found,
  // hence no count at all.
  it.each([
    ['the rest of a voucher', line({ remain_goods_num: 1 }), 10, { count: 1, amount: '3.33' }],
    ['half a cent up', line({ remain_goods_num: 1, goods_num: 2 }), 2.01, { count: 1, amount: '1.01' }],
    ['a service', line({ goods_type: '3', remain_goods_num: 0 }), 10, { count: 3, amount: '10' }],
    ['a line without vouchers', line(), 10, { count: 3, amount: '10' }],
    ['nothing of a line that the order lacks', line({ id: 9 }), 10, { amount: '0' }],
  ])('gives back %s', (_, goods, pay_amount, expected) =>
    expect(refundable(params({ isWriteOff: true, orderGoods: [goods], pay_amount }))).toEqual(expected),
  );

  // Without isWriteOff the count comes from the first entry of list, and orderGoods is not needed.
  it('gives back all of what is not used by vouchers', () => expect(refundable(params())).toEqual({ count: 3, amount: '10' }));
});

describe('a request for a refund', () => {
  // The amount is filled in for each form, so the AfterSale row also proves that request_amount is
  // left out there.
  const choice = { reason: 2, description: '', pictures: [], amount: '9.5' };

  // Refunds has goods_status 2 without being given a status, while AfterSale falls back to 1.
  it.each([
    ['AfterSale', undefined, { type: 1, goods_status: 1 }],
    ['ToBeReceived', 1, { type: 1, goods_status: 1, request_amount: '9.5' }],
    ['ToBeReceived', 2, { type: 1, goods_status: 2, request_amount: '9.5' }],
    ['Refunds', undefined, { type: 2, goods_status: 2, request_amount: '9.5' }],
  ] as const)('of %s, status %s', (form, status, expected) =>
    expect(refundRequest(form, params(), { ...choice, status })).toEqual({
      order_id: 7,
      goods_id: 2,
      sku_id: 5,
      reason: 2,
      description: '',
      image_list: [],
      ...expected,
    }),
  );

  // The order of the codes counts too, as arrays are compared place by place.
  it.each([
    ['AfterSale', true, undefined, [2, 4, 5, 1]],
    ['AfterSale', false, undefined, [2, 3, 4, 5, 1]],
    ['ToBeReceived', false, 1, [6, 7, 8, 9, 10, 11, 1]],
    ['ToBeReceived', false, 2, [13, 14, 15, 16, 17, 18, 19, 20, 1]],
    ['Refunds', false, undefined, [12, 13, 14, 15, 16, 17, 18, 19, 20, 1]],
  ] as const)('offers the reasons of its situation: %s', (form, isToUsed, status, codes) =>
    expect(refundReasons[reasonList(form, { isToUsed }, status)]).toEqual(codes),
  );
});

describe('a refund', () => {
  // A return that waits for its parcel. Each later row of the first table changes one field, and
  // that alone must end the waiting.
  const record = { status: 3, type: 2, goods_type: 2, express_id: 0, refuse_reason: '', created_at: 100, audit_time: 0 };

  it.each([
    [{}, true],
    [{ express_id: 101 }, false],
    [{ type: 1 }, false],
    [{ goods_type: 1 }, false],
    [{ status: 0 }, false],
  ])('waits for its parcel (%j): %s', (fields, expected) => expect(awaitsParcel({ ...record, ...fields })).toBe(expected));

  // toMatchObject leaves the time unchecked here. An unknown status such as 9 must give an empty
  // title, not undefined.
  it.each([
    [{ status: 0 }, '等待商家处理中', []],
    [{ status: 1, express_id: 101 }, '商家审核通过，退款完成', ['商家已同意退款，钱款已返还至您的账户余额。']],
    [{ status: 1, type: 1 }, '商家审核通过，退款完成', []],
    [{ status: 2, refuse_reason: '已使用' }, '商家已驳回售后申请', ['驳回原因：已使用']],
    [{ status: 2 }, '商家已驳回售后申请', []],
    [{ status: 9 }, '', []],
  ])('says what was decided (%j)', (fields, title, lines) =>
    expect(refundDecision({ ...record, ...fields })).toMatchObject({ title, lines }),
  );

  it('shows when it was asked for until it is decided, and no time that never was', () => {
    expect(refundDecision({ ...record, status: 0 }).time).toMatch(/^1970-01-01/);
    // The unchanged record has status 3, so audit_time is read, and its 0 must become an empty
    // text rather than a date in 1970.
    expect(refundDecision(record).time).toBe('');
  });

  it.each([
    [4, '选错商品，重拍'],
    [20, '未按约定时间发货'],
    [21, ''],
  ])('words reason %i as records do', (code, text) => expect(refundReasonText(code)).toBe(text));
});
