/*
 * Pins down the rules behind the after-sale screens with tables of cases: which button a goods
 * line gets and where it leads, what the refund form still asks for and finally sends, and which
 * cards and buttons a request shows. The functions get hand-built records and their results are
 * compared directly, with no screen or store taking part.
 */
import type { MallOrderGoodsLine } from '~/services/mallOrderTypes';
import { type AfterSaleEntry, afterSaleRoute, afterSaleState, afterSaleTitle } from './afterSaleEntry';
import { missingChoice, refundRequest } from './refundForm';
import { refundProgress, requestFields } from './refundProgress';

/**
 * A line paid with 20.00 and not refunded, so that a case names only the fields it is about. The
 * cast allows it to leave out other fields of the type.
 */
const line = (fields: Partial<MallOrderGoodsLine> = {}) =>
  ({
    goods_id: 1,
    sku_id: 0,
    title: '茶',
    logo: '',
    num: 1,
    pay_price: '20.00',
    post_fee: 0,
    refund_status: 0,
    ...fields,
  }) as MallOrderGoodsLine;

describe('the after-sale button of a goods line', () => {
  // A line that cost nothing gets no button, yet with refund_status 4 it still reads 已退款. The
  // other undefined cases are paid lines that are refused for their order's state or kind, or as
  // an upgrade.
  it.each([
    ['待发货', 0, line(), '申请售后'],
    ['待发货', 0, line({ pay_price: '0.00' }), undefined],
    ['待发货', 0, line({ pay_price: '0.00', refund_status: 4 }), '已退款'],
    ['已完成', 0, line(), undefined],
    ['待收货', 6, line(), undefined],
    ['待收货', 1, line(), undefined],
    ['待发货', 0, line({ is_upgrade: 1, status: 2 }), undefined],
  ])('%s, kind %s', (des, type, goods, title) => expect(afterSaleTitle(goods, { type }, des)).toBe(title));

  // An owed waybill matters by title and state: it turns 处理中 from LogisticsPage to notice, and it
  // stops a new request for 待发货 but not for 待收货.
  it.each([
    ['待收货', '申请售后', true, 'MyZYDaiSHbackPage'],
    ['待收货', '处理中', true, 'notice'],
    ['待收货', '处理中', false, 'LogisticsPage'],
    ['待发货', '申请售后', false, 'MyZYSaleDetail'],
    ['待发货', '申请售后', true, 'notice'],
    ['退款中', '退款中', false, 'LogisticsPage'],
  ])('%s, "%s", waybill owed: %s', (type, title, isOwed, route) => {
    // Owed is the pair of refund_status_sub 1 and refund_express 0; otherwise neither field is
    // set.
    const owed = isOwed ? { refund_status_sub: 1, refund_express: 0 } : {};
    expect(afterSaleRoute({ order_id: 1, type, title, ...owed })).toBe(route);
  });
});

describe('the refund form', () => {
  const choice = { goodsState: '', reason: '', remark: '' };
  const entry = (type: string, titledes?: AfterSaleEntry['titledes']): AfterSaleEntry => ({
    order_id: 7,
    goods_id: 1,
    type,
    titledes,
    title: '申请售后',
  });

  // The first gap is named, in the order goods state, reason, amount. The amount is 0.00
  // throughout, but only the refund of received goods complains about it, because only there does
  // the user type it. In the last two cases express_time decides whether a 退款中 order counts as
  // shipped and so needs a goods state.
  it.each([
    [entry('待发货'), choice, '请选择退款原因'],
    [entry('待收货', '退款'), choice, '请选择货物状态'],
    [entry('待收货', '退款'), { ...choice, goodsState: '已收到货' }, '请选择退款原因'],
    [entry('待收货', '退款'), { ...choice, goodsState: '已收到货', reason: '其他' }, '请输入退款金额'],
    [entry('待收货', '退货退款'), choice, '请选择退款原因'],
    [entry('退款中'), choice, '请选择退款原因'],
    [entry('退款中'), { ...choice, reason: '其他' }, undefined],
    [entry(afterSaleState('退款中', { express_time: 1 }), '退款'), choice, '请选择货物状态'],
    [entry(afterSaleState('退款中', { express_time: 0 }), '退款'), choice, '请选择退款原因'],
  ])('asks for what is missing (%#)', (about, chosen, text) => expect(missingChoice(about, chosen, '0.00')).toBe(text));

  const quote = { refund_money: '20.00' };
  // Two more than a request carries: of p0 to p9 only the first eight are expected.
  const pictures = Array.from({ length: 10 }, (_, index) => `p${index}`);
  it.each([
    [entry('待发货'), { type: '1' }],
    [entry('待收货', '退货退款'), { type: '2', express_status: '2' }],
    [entry('待收货', '退款'), { type: '1', price: '20.00', express_status: '1' }],
  ])('sends what its kind needs (%#)', (about, sent) => {
    // The quote is 20.00 and the typed amount 5; as the goods have not arrived, the refund alone
    // must ask for the quoted sum.
    const request = refundRequest(about, { ...choice, goodsState: '未收到货', reason: '其他' }, pictures, quote, '5');
    // The entry has no sku_id, so '0' is what a missing one becomes.
    expect(request).toMatchObject({ sku_id: '0', content: '其他', images: 'p0,p1,p2,p3,p4,p5,p6,p7' });
    const { type, price, express_status } = request;
    // toEqual treats an undefined property like an absent one, so the first case also proves that
    // neither price nor express_status is sent.
    expect({ type, price, express_status }).toEqual(sent);
  });

  // Same entry as above but with the goods received: now the typed 5 replaces the quoted 20.00,
  // and express_status changes from 1 to 2.
  it('asks for the typed amount of goods that the user keeps', () =>
    expect(refundRequest(entry('待收货', '退款'), { ...choice, goodsState: '已收到货' }, [], quote, '5')).toMatchObject({
      price: '5',
      express_status: '2',
    }));
});

describe('an after-sale request', () => {
  const titles = (record: Parameters<typeof refundProgress>[0]) => refundProgress(record).cards.map(({ title }) => title);

  // refund_apply_num limits the buttons: at 4 a waiting request can no longer be withdrawn, and a
  // new one is possible at 2 but not at 3. is_group_fail hides the return parcel although
  // is_express is 1.
  it.each([
    [{ status: 1, sub_status: 0 }, '等待平台审核中', { canWithdraw: true }],
    [{ status: 1, sub_status: 0, refund_apply_num: 4 }, '等待平台审核中', { canWithdraw: false }],
    [{ status: 1, sub_status: 1, is_express: 0 }, '退货地址信息：', { canWithdraw: true, needsWaybill: true }],
    [{ status: 1, sub_status: 1, is_express: 1 }, '等待平台审核中 退货物流信息：', {}],
    [{ status: 2, refund_apply_num: 2 }, '已撤销售后申请', { canResubmit: true }],
    [{ status: 5, refund_apply_num: 3 }, '平台已驳回售后申请', { canResubmit: false }],
    [{ status: 4, is_express: 1 }, '平台同意退款 退货物流信息：', {}],
    [{ status: 4, is_express: 1, is_group_fail: 1 }, '平台同意退款', {}],
    [{ status: 3 }, '', {}],
    [{}, '', {}],
  ])('shows its step (%#)', (record, cards, buttons) => {
    // Joining the titles checks their number and order as well as their words.
    expect(titles(record).join(' ')).toBe(cards);
    // Compares only the flags that a case names, so an empty object checks none.
    expect(refundProgress(record)).toMatchObject(buttons);
  });

  it('tells the amount asked for and the one that came back apart', () => {
    // Of 109.00 asked for, 50.00 came back: total feeds the request's own row, while price feeds
    // the line in the progress card.
    const record = { status: 4, is_part: 1, price: '50.00', total: '109.00', part_remark: '瑕疵' };
    expect(requestFields(record)[0]).toEqual(['退款金额', '¥109']);
    expect(refundProgress(record).cards[0]?.lines).toContain('实退金额：¥50');
  });
});
