/*
 * Checks the form's draft and the rules for orders as plain functions, without a screen or a
 * server. The cases for buttons, labels and colours build an answer and pass it through
 * readProject, so they also cover the reading of texts as numbers and flags. paidInstalments gets
 * the raw answer instead. The draft cases chain edits on one draft, then check the faults and the
 * request made from a filled form.
 */
import {
  amountText,
  faultOf,
  newDraft,
  type ProjectDraft,
  requestOf,
  totalOf,
  withFewerInstalments,
  withMoreInstalments,
  withPayType,
} from './projectDraft';
import { readProject } from './projectOrderApi';
import {
  awaitsFirstPayment,
  customerActions,
  instalmentColours,
  instalmentLabel,
  paidInstalments,
  progressText,
  shopActions,
  shopBarActions,
} from './projectRules';

/** As the server may send it: codes and times as texts. */
const order = (status: number, payed: number[], fields: object = {}) =>
  readProject({
    status: String(status),
    pay_type: payed.length > 1 ? '2' : '1',
    period_data: payed.map(at => ({ price: '10.00', payed_at: String(at) })),
    confirm_at: '0',
    has_confirm_complete: '0',
    ...fields,
  });

// In the payment lists 9 is a time above 0 and makes an instalment paid, while 0 leaves it unpaid.
// With [9, 9, 0] the last but one is paid and the last isn't, so 修改尾款 is offered; a confirm_at of
// 9 takes it away again.
test.each([
  ['a sum to pay', order(1, [0]), '取消订单 查看项目', undefined, true],
  ['a plan without a payment', order(1, [0, 0, 0]), '取消订单 查看项目', '首期款', true],
  ['a plan under way', order(1, [9, 0, 0]), '提前结束 查看项目', '中期款', false],
  ['the last instalment is due', order(1, [9, 9, 0]), '提前结束 修改尾款 查看项目', '尾款', false],
  ['it has been changed', order(1, [9, 9, 0], { confirm_at: '9' }), '提前结束 查看项目', '尾款', false],
  ['done', order(2, [9]), '确认竣工 查看项目', undefined, false],
  ['ended early', order(2, [9, 0, 0]), '确认竣工 查看项目', undefined, false],
  ['the work is done too', order(2, [9, 9, 9], { has_confirm_complete: '1' }), '查看项目', undefined, false],
  ['lapsed', order(3, [0]), '查看项目', undefined, false],
])('the shop: %s', (_name, project, actions, progress, counts) => {
  expect([shopActions(project).join(' '), progressText(project), awaitsFirstPayment(project)]).toEqual([actions, progress, counts]);
});

test('the bar of the detail has an order of its own', () => {
  expect(shopBarActions(order(1, [9, 9, 0]))).toEqual(['修改尾款', '提前结束', '查看项目']);
});

// An answer without is_pay and final_pay reads as if both were true, so the third row offers
// neither 取消订单 nor 付款.
test.each([
  ['nothing paid', { status: 1, is_pay: false, final_pay: false }, '取消订单 付款 查看项目'],
  ['a part paid', { status: 1, is_pay: 1, final_pay: '0' }, '付款 查看项目'],
  ['the server says nothing of payments', { status: '1' }, '查看项目'],
  ['done', { status: 2, is_pay: true, final_pay: true }, '删除订单 查看项目'],
  ['lapsed', { status: '3', is_pay: false, final_pay: false }, '删除订单 查看项目'],
])('the customer: %s', (_name, answer, actions) => {
  expect(customerActions(readProject(answer)).join(' ')).toBe(actions);
});

// A done order counts as fully paid even without payment fields, and final_pay outranks final_num:
// the fourth row gives infinity, not 3.
test.each([
  ['nothing', { status: '1', pay_type: '1', is_pay: '0', final_pay: '0' }, 0],
  ['one sum', { status: 1, pay_type: 1, is_pay: 1 }, 1],
  ['two instalments', { status: '1', pay_type: '2', is_pay: '1', final_pay: '0', final_num: '2' }, 2],
  ['all', { status: 1, pay_type: 2, final_pay: true, final_num: 3 }, Number.POSITIVE_INFINITY],
  ['all, and the order is done', { status: '2' }, Number.POSITIVE_INFINITY],
])('paid so far: %s', (_name, answer, paid) => {
  expect(paidInstalments(answer)).toBe(paid);
});

test('instalments are named by their place, and the one that is due stands out', () => {
  expect([0, 1, 2, 3, 4].map(index => instalmentLabel(index, 5))).toEqual(['首期款', '中期款', '中期款', '中期款', '尾款']);
  // Both sides find index 1 due, but by different fields: the shop by the first payed_at of 0, the
  // customer by final_num. Only the shop greys a paid instalment once the order has lapsed.
  const colours = (status: number, side: 'shop' | 'customer') =>
    [0, 1, 2].map(index => instalmentColours(order(status, [9, 0, 0], { final_num: '1' }), index, side).dot);
  const [paid, due, dull] = ['#676767', '#EF5837', '#CCCCCC'];
  expect([colours(1, 'shop'), colours(2, 'shop'), colours(3, 'shop')]).toEqual([
    [paid, due, dull],
    [paid, dull, dull],
    [dull, dull, dull],
  ]);
  expect([colours(1, 'customer'), colours(3, 'customer')]).toEqual([
    [paid, due, dull],
    [paid, dull, dull],
  ]);
});

// Surplus decimals are cut, not rounded. 100000000 is the first whole amount that is too large, so
// it loses its last digit.
test.each([
  ['00', ''],
  ['.5', ''],
  ['1.2.', ''],
  ['01', '01'],
  ['1.', '1.'],
  ['12.345', '12.34'],
  ['100000000', '10000000'],
  ['12345678901', '12345678'],
  ['￥12a', '12'],
])('an amount typed as %s stands as %s', (typed, kept) => {
  expect(amountText(typed)).toBe(kept);
});

test('a plan has three to five instalments, and starts anew after another choice', () => {
  let draft = { ...withPayType(newDraft(), 2), instalments: ['675.03', '1304.91', '8857.29'] } as ProjectDraft;
  expect(totalOf(draft)).toBe('10837.23');
  // toBe compares identity: at the limit the same object comes back, not an equal copy.
  expect(withFewerInstalments(draft)).toBe(draft);
  draft = withMoreInstalments(withMoreInstalments(draft));
  expect(draft.instalments).toEqual(['675.03', '1304.91', '', '', '8857.29']);
  expect(withMoreInstalments(draft)).toBe(draft);
  expect(withFewerInstalments(draft).instalments).toEqual(['675.03', '1304.91', '', '8857.29']);
  // Going to one sum empties the list, so coming back finds three blank amounts and none of the
  // five.
  expect(withPayType(withPayType(draft, 1), 2).instalments).toEqual(['', '', '']);
});

/**
 * Passes the checks as it stands, so a row below fails only through the fields it replaces.
 */
const filled: ProjectDraft = {
  name: '周小满',
  mobile: '13700000009',
  addressName: '湖南省-长沙市-芙蓉区',
  addressCode: '430000-430100-430102',
  address: '文艺路 1 号',
  start_day: 1,
  construction_days: '10',
  content: '翻新',
  pay_type: 1,
  price: '0.5',
  instalments: [],
  warranty_months: '24',
};

// The third row breaks two rules and expects the message of the earlier one, which pins their
// order.
test.each([
  [{}, undefined],
  [{ addressCode: '' }, '请选择项目地址区域'],
  [{ construction_days: '', content: '' }, '请输入工期时长'],
  [{ construction_days: '0' }, '工期必须大于等于1天'],
  [{ price: '0.00' }, '请输入金额且金额大于0'],
  [{ pay_type: 2, instalments: ['1', '', '2'] }, '请完善分期金额,且金额大于0'],
  [{ warranty_months: '0' }, '保修时长需大于0'],
])('checks of the form: %j', (fields, fault) => {
  expect(faultOf({ ...filled, ...fields }, 501)).toBe(fault);
});

test('a plan is sent without the sum that was typed before it was chosen', () => {
  // toMatchObject compares the listed fields only; city_id, for one, isn't looked at.
  expect(requestOf(filled, 501)).toMatchObject({
    price: '0.5',
    period_data: [],
    province_id: '430000',
    district_id: '430102',
    shop_id: 501,
  });
  expect(requestOf({ ...filled, pay_type: 2, instalments: ['1', '2', '3'] }, 501)).toMatchObject({
    price: '',
    period_data: ['1', '2', '3'],
  });
});
