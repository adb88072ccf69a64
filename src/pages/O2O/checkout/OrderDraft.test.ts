/*
 * Drives an order draft from its first price to the cashier, with the order calls mocked and the
 * clock faked. `open` builds a draft, lets its first price arrive and then forgets that request,
 * so a test counts only the ones it causes itself. Tests go on to change rows, press `submit` or
 * move the clock, and compare the requests sent with what the draft shows and what the fake screen
 * was told. Stores and mocks are shared by the file, so `beforeEach` empties them and sets default
 * answers anew.
 */
import { fakeScreen } from '~/core/fakeScreen';
import { navigationService } from '~/core/navigationService';
import { emptyForNextUser } from '~/core/nextUser';
import { openDialog } from '~/feedback/openDialog';
import { Toast } from '~/feedback/Toast';
import { type ShippingAddress, userAddressService } from '~/services/addressApi';
import type { OtoOrderConfirmLine, OtoOrderConfirmShop, OtoOrderRequest } from '~/services/otoOrderApi';
import * as orderApi from '~/services/otoOrderApi';
import { otoOrderListService } from '~/services/otoOrderService';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { userCenterApi } from '~/services/userCenterApi';
import { addressStore } from '~/stores/addressStore';
import { appEvents } from '~/utils/appEvents';
import { OrderDraft, type SubmitOrdersParams } from './OrderDraft';

jest.mock('~/services/otoOrderApi');
jest.useFakeTimers();

const api = orderApi as unknown as Record<keyof typeof orderApi, jest.Mock>;
const screen = fakeScreen();

const defaultAddress = jest.spyOn(userAddressService, 'fetchDefaultAddress');
const home = { address_id: 1 } as ShippingAddress & Record<string, unknown>;
const office = { address_id: 2 } as ShippingAddress & Record<string, unknown>;
/**
 * At 33.30 a piece, 3 pieces make 99.90 and just reach the condition, while 2 make 66.60 and miss
 * it.
 */
const coupon = { coupon_id: 8, shop_id: 5, coupon_amount: '10.00', coupon_condition_money: '99.90' };

/** Three pieces cost exactly what the coupon asks for. */
const priceOf = ({ goods_list, address_id }: OtoOrderRequest) => ({
  list: [{ shop_id: 5, goods_list: goods_list.map(({ goods_id, sku_id, num }) => ({ id: goods_id, sku_id, num, sales_price: '33.30' })) }],
  total_amount: address_id === office.address_id ? '8.00' : '3.00',
});

/**
 * Moving the clock by 0 ms lets answered promises run their callbacks, while later timers stay
 * where they are.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
/**
 * One field of the first goods line from each price request since the last clear, in the order
 * they were sent.
 */
const asked = (field: 'num' | 'remark' | 'coupon_id' | 'use_credit') =>
  api.orderConfirm.mock.calls.map(([{ goods_list }]) => goods_list[0][field]);

/** The default address is edited. */
function editTo(show_address: string) {
  // The id stays the same, so the edit can be noticed only by the address's content.
  jest.spyOn(userAddressService, 'fetchAddressList').mockResolvedValue([{ ...home, show_address }]);
  return addressStore.fetchAddress();
}

async function open(params: Partial<SubmitOrdersParams> = {}, category = 2) {
  const line = { goods_id: 7, sku_id: 0, shop_id: 5, num: 3, coupon_id: 0, use_credit: 1, remark: '' };
  const draft = new OrderDraft({ data: { goods_list: [line], category, address_id: category === 1 ? 0 : 1 }, ...params }, screen);
  void draft.open();
  await settle();
  api.orderConfirm.mockClear();
  const shop = () => draft.result?.list[0] as OtoOrderConfirmShop;
  // Functions, not values: each price brings a new result with new rows, and a row kept from
  // before would be an old one.
  return { draft, shop, row: () => shop().goods_list[0] as OtoOrderConfirmLine };
}

beforeEach(() => {
  emptyForNextUser();
  // Takes the answers from spies and mocked modules alike, so those below have to be set again for
  // each test.
  jest.resetAllMocks();
  jest.spyOn(otoOrderListService, 'fetchOrders').mockResolvedValue({ list: [], total_count: 0 });
  jest.spyOn(Toast, 'show').mockReturnValue();
  jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  jest.spyOn(userCenterApi, 'getUserCenter').mockRejectedValue({});
  jest.spyOn(userCenterApi, 'getSingOnInfo').mockRejectedValue({});
  jest.spyOn(navigationService, 'goToRoute').mockReturnValue();
  addressStore.clearCurrentAddress();
  defaultAddress.mockResolvedValue(home);
  screen.isOnTop = () => true;
  api.otoCreditConfig.mockResolvedValue({ app_config_credit: { rebate_mode: 1 } });
  api.otoCancelPopularOrder.mockResolvedValue(null);
  api.orderConfirm.mockImplementation(async request => priceOf(request));
  api.orderCreate.mockResolvedValue({ order_sn: 'O1' });
  // An amount above 0 leads to the cashier. The test of an order that costs nothing answers '0.00'
  // instead.
  api.orderPayConfirm.mockResolvedValue({ pay_amount: '50.00', order_id: 1 });
});

test('the default address is priced when it is another than the opener sent', async () => {
  defaultAddress.mockResolvedValue(office);
  const { draft } = await open();
  // The opener sent address 1, which would cost 3.00. Only a request with address 2 gets 8.00.
  expect(draft.result?.total_amount).toBe('8.00');
});

test('only the newest answer counts, whichever comes last, and each change keeps the earlier ones', async () => {
  const { draft, shop, row } = await open();
  const answers: (() => void)[] = [];
  // Holds each answer back until the test calls for it, so answers can arrive in another order
  // than the requests.
  api.orderConfirm.mockImplementation(request => new Promise(done => answers.push(() => done(priceOf(request)))));
  draft.changeNum(row(), 4);
  draft.changeRemark(shop(), '少辣');
  draft.changeSwitch(shop(), false);
  // Read downwards, each column is one request: the second still has the 4 pieces, the third has
  // the 4 pieces and the remark. All three went out before any answer came.
  expect([asked('num'), asked('remark'), asked('use_credit')]).toEqual([
    [4, 4, 4],
    ['', '少辣', '少辣'],
    [1, 1, 0],
  ]);
  answers[2]?.();
  await settle();
  const newest = draft.result;
  answers[0]?.();
  await settle();
  // `toBe` compares identity. `priceOf` builds a new object each time, so a late answer that was
  // taken over would show even with equal content.
  expect(draft.result).toBe(newest);
});

// A code, and how often the screen is to close for it. Of these three only 4004 closes it.
test.each([
  [403, 0],
  [500, 0],
  [4004, 1],
])('a quantity refused with %s goes back to the priced one, what was written stays; the screen closes %s times', async (code, times) => {
  const { draft, shop, row } = await open();
  // The pricing of the remark fails as well, yet the remark has to outlive both this failure and
  // the refused quantity.
  api.orderConfirm.mockRejectedValueOnce({ code: 500, message: '网络不佳，请稍后再试' });
  draft.changeRemark(shop(), '少辣');
  await settle();
  expect(screen.close).not.toHaveBeenCalled();
  api.orderConfirm.mockRejectedValueOnce({ code, message: '库存不足' });
  draft.changeNum(row(), '50');
  await settle();
  expect([draft.numOf(row()), draft.remarkOf(shop())]).toEqual([3, '少辣']);
  expect(screen.close).toHaveBeenCalledTimes(times);
});

test('a refused coupon or switch shows what the order really has', async () => {
  const { draft, shop } = await open();
  api.orderConfirm.mockRejectedValueOnce({ code: 422, message: '优惠券不可用' });
  draft.changeCoupon(shop(), coupon);
  await settle();
  expect(draft.couponOf(shop()).coupon_id).toBe('');
  api.orderConfirm.mockRejectedValueOnce({ code: 422, message: '服务器异常' });
  draft.changeSwitch(shop(), false);
  await settle();
  // The request priced last had `use_credit` 1, so the refused switch is on again.
  expect(draft.usesPoints(shop())).toBe(true);
});

test('a coupon holds at exactly its sum, and goes with the quantity that falls below it', async () => {
  const { draft, shop, row } = await open();
  draft.changeCoupon(shop(), coupon);
  await settle();
  expect(asked('coupon_id')).toEqual([8]);
  draft.changeNum(row(), 2);
  await settle();
  // The quantity and the loss of the coupon travel in one request: a separate one would show as a
  // third entry.
  expect(asked('coupon_id')).toEqual([8, '']);
});

test.each([
  ['has been used up leaves the order', ''],
  ["isn't why the order is refused stays", 8],
])('a coupon that %s', async (_, coupon_id) => {
  const { draft, shop } = await open();
  draft.changeCoupon(shop(), coupon);
  await settle();
  api.orderCreate.mockRejectedValueOnce({ code: 422, message: '下单失败' });
  // In the first row only requests with the coupon are refused, so a price without it succeeds and
  // the coupon goes. In the second row a request without it is refused too, which shows that the
  // coupon isn't the reason, and 8 stays.
  api.orderConfirm.mockImplementation(async request => {
    if (coupon_id || request.goods_list[0].coupon_id) throw { code: 422, message: '下单失败' };
    return priceOf(request);
  });
  await draft.submit();
  await settle();
  expect(draft.couponOf(shop()).coupon_id).toBe(coupon_id);
});

test('a press waits for the price, and creates nothing that was refused', async () => {
  const { draft, row } = await open();
  api.orderConfirm.mockRejectedValueOnce({ code: 403, message: '库存不足' });
  draft.changeNum(row(), 9);
  // Pressed while the price for 9 pieces is still out. Its refusal has to reach the press before
  // an order is created.
  await draft.submit();
  expect(api.orderCreate).not.toHaveBeenCalled();
});

test('a first refusal leaves an order that is priced by the press', async () => {
  api.orderConfirm.mockRejectedValue({ code: 403, message: '该地址不在配送范围内' });
  const { draft } = await open();
  expect([draft.isLoading, draft.result]).toEqual([false, undefined]);
  await draft.submit();
  // The refused request of `open` was cleared there, so this one is the press's own attempt at a
  // price.
  expect(api.orderConfirm).toHaveBeenCalledTimes(1);
  expect(api.orderCreate).not.toHaveBeenCalled();
});

test('two presses make one order; a failed pay confirmation is made up for with the same one', async () => {
  const { draft, shop } = await open();
  api.orderPayConfirm.mockRejectedValueOnce({ code: 500, message: '网络不佳，请稍后再试' });
  // The second press comes while the first is still at work and must not create an order of its
  // own.
  await Promise.all([draft.submit(), draft.submit()]);
  // Not awaited, so that the clock can be moved on while the press is at work. It confirms the
  // payment of O1 and creates nothing.
  void draft.submit();
  await jest.advanceTimersByTimeAsync(500);
  expect(api.orderCreate).toHaveBeenCalledTimes(1);
  expect(screen.replace).toHaveBeenCalledWith('PaymentOptions', expect.objectContaining({ order_no: 'O1', TYPES: 2, shopLen: 1 }));
  // Another order now, and so it is when the first one can't be paid any more.
  draft.changeRemark(shop(), '少辣');
  void draft.submit();
  await jest.advanceTimersByTimeAsync(500);
  api.orderDetail.mockResolvedValue({ status: '0' });
  void draft.submit();
  await jest.advanceTimersByTimeAsync(500);
  // One for the presses before the change, one for the order with the remark, and one because the
  // detail of that second order answered status '0'.
  expect(api.orderCreate).toHaveBeenCalledTimes(3);
});

test.each([
  ['comes after the buyer has left', () => Promise.resolve({ order_sn: 'O1' }), true],
  ['is lost', () => Promise.reject({ code: 500, message: '网络不佳，请稍后再试' }), false],
  ['is a refusal', () => Promise.reject({ code: 422, message: '库存不足' }), false],
])('the cart reloads when the answer to an order %s', async (_, answer, leaves) => {
  const refresh = jest.fn();
  const stop = appEvents.on('RefreshOtoCar', refresh);
  const { draft } = await open();
  // Answers after 2000 ms, so the look at 1000 ms and the leaving both fall in between. `answer`
  // is called only after the wait, so no rejection exists before someone handles it.
  api.orderCreate.mockImplementation(async () => {
    await new Promise(done => setTimeout(done, 2000));
    return answer();
  });
  void draft.submit();
  await jest.advanceTimersByTimeAsync(1000);
  expect(draft.isCreating).toBe(true);
  if (leaves) draft.leave();
  await jest.advanceTimersByTimeAsync(1000);
  // One reload in each case, even after a refusal or when the buyer has left before the answer.
  expect([draft.isCreating, refresh.mock.calls.length]).toEqual([false, 1]);
  stop();
});

test('an order that can no longer be paid gives way to a new one', async () => {
  const { draft } = await open();
  api.orderPayConfirm.mockRejectedValueOnce({ code: 500, message: '网络不佳，请稍后再试' });
  await draft.submit();
  // The failure with 500 kept the order for this press, so nothing new is created. The 422 makes
  // the draft let go of it, and the next press starts another.
  api.orderPayConfirm.mockRejectedValueOnce({ code: 422, message: '订单已支付或已关闭' });
  await draft.submit();
  expect(api.orderCreate).toHaveBeenCalledTimes(1);
  void draft.submit();
  await jest.advanceTimersByTimeAsync(500);
  api.orderDetail.mockRejectedValue({ code: 404, message: '订单不存在' });
  void draft.submit();
  await jest.advanceTimersByTimeAsync(500);
  // The first order, the one after the 422, and one more because the detail of the second can't be
  // found any more.
  expect(api.orderCreate).toHaveBeenCalledTimes(3);
});

test('an order that costs nothing is paid at once, and not again when that answer was lost', async () => {
  const { draft } = await open({}, 1);
  api.orderPayConfirm.mockResolvedValue({ pay_amount: '0.00', order_id: 1 });
  api.orderPaySubmit.mockRejectedValueOnce({ code: 500, message: '网络不佳，请稍后再试' });
  await draft.submit();
  expect(api.orderCreate.mock.calls[0][0]).toMatchObject({ address_id: 0, source_type: '0', is_cart: 2 });
  // The pay call failed without saying whether it took effect. With this detail the next press
  // goes to the success screen and doesn't pay again.
  api.orderDetail.mockResolvedValue({ status: '20', pay_status: 1 });
  await draft.submit();
  expect(api.orderPaySubmit).toHaveBeenCalledTimes(1);
  expect(navigationService.goToRoute).toHaveBeenCalledWith('OtoPaySuccess', expect.objectContaining({ order_id: 1, isDetails: true }));
});

describe('hot goods', () => {
  // As long as this is the answer, the draft goes on waiting.
  const queued = { status: 0, handle_message: '' };
  const start = async () => {
    const { draft } = await open({ isHot: true }, 1);
    // For hot goods the creation answers with a bare number, the place in the queue. The same 70
    // is sent when the place is given up.
    api.orderCreate.mockResolvedValue(70);
    void draft.submit();
    return draft;
  };

  test('the queue shows at its first answer, and leads to the cashier', async () => {
    // Waits at the first question, then gets the order number as JSON text inside
    // `handle_message`.
    api.otoPopularOrder.mockResolvedValueOnce(queued).mockResolvedValue({ status: 1, handle_message: '{"order_sn":"O7"}' });
    const draft = await start();
    await jest.advanceTimersByTimeAsync(500);
    expect(draft.view).toBe('queue');
    await jest.advanceTimersByTimeAsync(1500);
    expect(screen.replace).toHaveBeenCalledWith('PaymentOptions', expect.objectContaining({ order_no: 'O7', isHot: true }));
    draft.leave();
    // Once the queue has led to an order there is no place left to give up.
    expect(api.otoCancelPopularOrder).not.toHaveBeenCalled();
  });

  test('a lost answer is no failure: the buyer is back at the order', async () => {
    const { draft } = await open({ isHot: true }, 1);
    // `setTimeout` passes its last argument on to `refuse`, so the creation fails after 5000 ms.
    // At 2000 ms it is still unanswered, and the queue has to show all the same.
    api.orderCreate.mockImplementation(
      () => new Promise((_, refuse) => setTimeout(refuse, 5000, { code: '500', message: '网络不佳，请稍后再试' })),
    );
    void draft.submit();
    await jest.advanceTimersByTimeAsync(2000);
    expect(draft.view).toBe('queue');
    await jest.advanceTimersByTimeAsync(3000);
    expect([draft.view, draft.isSubmitting]).toEqual(['order', false]);
    expect(Toast.errorHandle).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['while waiting', 600],
    ['before the place is known', 0],
  ])('leaving %s gives up the place once', async (_, time) => {
    api.otoPopularOrder.mockResolvedValue(queued);
    const draft = await start();
    // With 0 nothing runs between the press and the leaving, so the draft doesn't know its 70 yet
    // and has to cancel once that arrives.
    if (time) await jest.advanceTimersByTimeAsync(time);
    draft.leave();
    // Long enough for a late number to arrive and for a second cancel, if there were one, to be
    // counted.
    await jest.advanceTimersByTimeAsync(5000);
    expect(api.otoCancelPopularOrder.mock.calls).toEqual([[{ id: 70 }]]);
  });

  // The last column counts the cancels. Only a failed call gives up the place, as the queue has
  // then not said that it is over. `<html>` can't be parsed as JSON, so it ends like a refusal
  // although its status is 1.
  test.each([
    ['a refusal', { status: 2, handle_message: '商品已抢光' }, 0],
    ['an answer that nobody can read', { status: 1, handle_message: '<html>' }, 0],
    ['a failed call', undefined, 1],
  ])('%s is told, and the place given up %#', async (_, answer, cancels) => {
    if (answer) api.otoPopularOrder.mockResolvedValue(answer);
    else api.otoPopularOrder.mockRejectedValue({ code: 500, message: '网络不佳，请稍后再试' });
    const draft = await start();
    await jest.advanceTimersByTimeAsync(500);
    expect([draft.view, draft.isSubmitting]).toEqual(['order', false]);
    expect(Toast.errorHandle).toHaveBeenCalledTimes(1);
    expect(api.otoCancelPopularOrder).toHaveBeenCalledTimes(cancels);
  });
});

test('an edited address is priced anew, when the buyer comes back or at the latest before the order', async () => {
  const { draft } = await open();
  // Nothing has been edited yet, so coming back asks for no price.
  draft.checkAddress();
  expect(api.orderConfirm).not.toHaveBeenCalled();
  await editTo('拉萨');
  draft.checkAddress();
  await settle();
  // The edit is already priced, so a second look must not ask again.
  draft.checkAddress();
  expect(api.orderConfirm).toHaveBeenCalledTimes(1);
  // Edited without a `checkAddress` afterwards, so it is left to the press to notice.
  await editTo('喀什');
  api.orderConfirm.mockImplementation(async request => ({ ...priceOf(request), total_amount: '28.00' }));
  void draft.submit();
  await settle();
  expect(api.orderConfirm).toHaveBeenCalledTimes(2);
  expect(Toast.show).toHaveBeenCalledWith('应付金额已更新为¥28，请确认后继续');
  // The total rose from 3.00 to 28.00, so this press only tells the new amount. The next one finds
  // it unchanged and creates the order.
  expect(api.orderCreate).not.toHaveBeenCalled();
  void draft.submit();
  await settle();
  expect(api.orderCreate).toHaveBeenCalledTimes(1);
});

test('an address chosen for an order above changes nothing here', async () => {
  const { draft } = await open();
  // Stands for another screen being the one that uses the chosen address, so `changeCurrent` must
  // leave this draft alone.
  const isInUse = jest.spyOn(screen, 'isInUse').mockReturnValue(false);
  addressStore.changeCurrentAddress(office);
  draft.changeCurrent();
  // Restored before `checkAddress`, which therefore has to keep the old address without the help
  // of the mock.
  isInUse.mockRestore();
  draft.checkAddress();
  expect(draft.address).toEqual(home);
  void draft.submit();
  await settle();
  expect(api.orderCreate).toHaveBeenCalledWith(expect.objectContaining({ address_id: 1 }));
});

describe('after an order whose answer was lost', () => {
  const unpaid = (shop_id: number, category = '2') => ({ category, shop_id }) as OtoOrder;

  // The unpaid orders found, the new total, and how many creations there are in the end, the lost
  // one included. An order counts as the lost one only if both shop and category match: shop 6, or
  // shop 5 with category '1', doesn't.
  test.each([
    ['one of the same kind from its shop is there: the buyer is asked', [unpaid(5)], '3.00', 1],
    ['only others are there: it is sent again', [unpaid(6), unpaid(5, '1')], '3.00', 2],
    ['there is none, and the price has changed: the buyer decides', [], '9.00', 1],
  ])('%s', async (_, list, total_amount, creations) => {
    const { draft } = await open();
    const question = jest.spyOn(openDialog, 'confirm');
    api.orderCreate.mockRejectedValueOnce({ code: '500', message: '服务器异常' });
    await draft.submit();
    jest.spyOn(otoOrderListService, 'fetchOrders').mockResolvedValue({ list, total_count: list.length });
    api.orderConfirm.mockImplementation(async request => ({ ...priceOf(request), total_amount }));
    void draft.submit();
    await jest.advanceTimersByTimeAsync(500);
    expect(api.orderCreate).toHaveBeenCalledTimes(creations);
    // The creation that was lost never got as far as a pay confirmation, so there is one fewer of
    // these.
    expect(api.orderPayConfirm).toHaveBeenCalledTimes(creations - 1);
    // Only the first row has shop 5 at the head of its list. A changed price stops the press
    // without this question.
    expect(question).toHaveBeenCalledTimes(list[0]?.shop_id === 5 ? 1 : 0);
  });
});
