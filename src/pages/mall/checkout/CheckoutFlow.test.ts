/*
 * Drives `CheckoutFlow` without rendering a screen, against the shared stores and mocked services,
 * and checks what is sent to the server and what the buyer is told. `beforeEach` empties the
 * stores, gives the services their usual answers and opens a checkout for one piece. `previewOf`
 * plays the server's pricing, so totals follow from the quantity and address requested. Tests then
 * replace single answers: `holdPreviews` lets them settle in a chosen order, and rejected calls
 * stand for refusals or lost answers. After a placed order the fake clock must move on before the
 * next submit.
 */
import { navigationService } from '~/core/navigationService';
import { emptyForNextUser } from '~/core/nextUser';
import { Toast } from '~/feedback/Toast';
import { userAddressService } from '~/services/addressApi';
import { cartApi } from '~/services/cartApi';
import { makerOrderApi } from '~/services/makerOrderApi';
import { userCenterApi } from '~/services/userCenterApi';
import { zyOrderListService } from '~/services/zyOrderService';
import { addressStore } from '~/stores/addressStore';
import { goodsDetail } from '~/stores/goodsDetail';
import { instalmentStore } from '~/stores/instalmentStore';
import { userStore } from '~/stores/userStore';
import { cartStore } from '../cart/cartStore';
import { CheckoutFlow } from './CheckoutFlow';
import { toAliPay } from './toAliPay';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

jest.mock('~/services/makerOrderApi', () => ({
  makerOrderApi: { fetchOrderConfirm: jest.fn(), orderCreate: jest.fn(), getPayInfo: jest.fn(), fetchOrderDetail: jest.fn() },
}));
jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));
jest.mock('~/feedback/Loading', () => ({ Loading: { show: jest.fn(), hide: jest.fn() } }));
jest.mock('./toAliPay', () => ({ toAliPay: jest.fn() }));

const api = makerOrderApi as unknown as Record<keyof typeof makerOrderApi, jest.Mock>;
const home = { address_id: 1, name: '李青禾', phone: '13800000000', show_address: '文艺路' };
/**
 * Differs from `home` in the id alone; `previewOf` charges a postage of 8 for it.
 */
const office = { ...home, address_id: 2 };
const plans = [3, 6].map(number => ({ number, pay_price: 40, principal_price: 40, poundage_price: 1 }));

interface Asked {
  goods_list: string;
  address_id?: number;
  coupon_id?: number;
}

/** What the server says to a request, with the quantity that it asks for. */
function previewOf({ goods_list, address_id }: Asked, changes: object = {}) {
  // One piece sent home costs 100 + 0 postage - 10 coupon = 90; two to the office cost 200 + 8 -
  // 10 = 198. The quantity is read from the request, so a wrong request shows in the total.
  const [line] = JSON.parse(goods_list);
  return {
    list: [{ shop_id: 1, shop_name: '山间茶事', goods_list: [{ ...line, num: Number(line.num) }], total_price: line.num * 100 }],
    total_price: line.num * 100,
    total_post_fee: address_id === office.address_id ? 8 : 0,
    is_stage: 1,
    stage_list: plans,
    good_ids: [7],
    coupon_id: 5,
    coupon_name: '通用券',
    coupon_money: 10,
    is_inspect: 0,
    ...changes,
  };
}

// A submit stays closed for two seconds.
jest.useFakeTimers({ doNotFake: ['nextTick'] });

let flow: CheckoutFlow;
const goods = { goods_id: 7, sku_id: 0 };
const isHere = () => true;
const screen = { isInUse: isHere };
/**
 * The quantity in the shown preview, which can lag behind the one that the buyer has set and
 * `numOf` returns.
 */
const quantity = () => zyOrderConfirmStore.orderData.list[0]?.goods_list[0]?.num;
const lastRequest = (call: jest.Mock) => call.mock.calls.at(-1)?.[0];

beforeEach(async () => {
  // This removes implementations too, so the answers must be given anew below.
  jest.resetAllMocks();
  emptyForNextUser();
  jest.spyOn(zyOrderListService, 'fetchOrders').mockResolvedValue({ list: [], total_count: 0 });
  // `open` swallows this failure: a checkout goes on without the user's data.
  jest.spyOn(userCenterApi, 'getUserCenter').mockRejectedValue({ message: '服务器异常' });
  jest.spyOn(userAddressService, 'fetchDefaultAddress').mockResolvedValue(home);
  jest.spyOn(userAddressService, 'delAddress').mockResolvedValue(null);
  jest.spyOn(navigationService, 'goToRoute').mockReturnValue();
  jest.spyOn(navigationService, 'payRoute').mockReturnValue();
  jest.spyOn(navigationService, 'payfail').mockReturnValue();
  api.fetchOrderConfirm.mockImplementation(async request => previewOf(request));
  api.orderCreate.mockResolvedValue({ order_no: 'M1', order_id: 1, order_type: 0, pay_money: '90.00' });
  api.getPayInfo.mockResolvedValue({ payment: '90.00' });
  // Must precede `open`, which reads the goods to buy from here.
  goodsDetail.saveData({ product: [{ goods_id: 7, num: 1 }] });
  flow = new CheckoutFlow({ tag: 1 }, screen);
  await flow.open();
});

/** The default address is edited. */
function editTo(show_address: string) {
  // The id stays and the text changes, so the flow has to notice an edit by more than the id.
  jest.spyOn(userAddressService, 'fetchAddressList').mockResolvedValue([{ ...home, show_address }]);
  return addressStore.fetchAddress();
}

/** Answers in an order of the test's own. */
function holdPreviews() {
  const answers: { give: (changes?: object) => Promise<void>; refuse: () => Promise<void> }[] = [];
  api.fetchOrderConfirm.mockImplementation(
    request =>
      new Promise((resolve, reject) => {
        // Waits a tick after settling, so that the flow has worked off the answer before the test
        // looks. `nextTick` is left real for this.
        const settled = (settle: () => void) => async () => {
          settle();
          await new Promise(process.nextTick);
        };
        answers.push({
          give: changes => settled(() => resolve(previewOf(request, changes)))(),
          refuse: settled(() => reject({ message: '库存不足' })),
        });
      }),
  );
  return answers;
}

// Request 0 asks for two pieces at home, request 1 for two at the office. The first answer is
// outdated when it comes, so the shown quantity stays 1 until the second.
test('only the newest preview counts, and a submit waits for it', async () => {
  const answers = holdPreviews();
  void flow.changeNum(goods, 2);
  addressStore.changeCurrentAddress(office);
  void flow.changeCurrent();
  const submit = flow.submit(isHere);
  await answers[0]?.give();
  expect(quantity()).toBe(1);
  expect(api.orderCreate).not.toHaveBeenCalled();
  await answers[1]?.give();
  await submit;
  expect(flow.total).toBe('198');
  // The postage to the other address is new to the buyer.
  expect(Toast.show).toHaveBeenCalledWith('应付金额已更新为¥198，请确认后继续');
  expect(api.orderCreate).not.toHaveBeenCalled();
  // The stopped submit reopened at once, so no time has to pass here.
  await flow.submit(isHere);
  expect(lastRequest(api.orderCreate)).toMatchObject({ address_id: 2, coupon_id: '5' });
  expect(JSON.parse(lastRequest(api.orderCreate).goods_list)[0].num).toBe(2);
  // The coupon is checked with the quantity, though an address was chosen last.
  expect(lastRequest(api.fetchOrderConfirm).coupon_id).toBe(5);
});

// The refusal sets the lines back to those of the last answered preview, and drops the coupon
// because nothing confirmed it for the quantity asked.
test('a refused quantity goes back to the one shown, and the next address is asked for with that', async () => {
  const answers = holdPreviews();
  void flow.changeNum(goods, 99);
  expect(flow.numOf({ ...goods, num: 1 } as never)).toBe(99);
  await answers[0]?.refuse();
  expect(flow.numOf({ ...goods, num: 1 } as never)).toBe(1);
  expect(flow.coupon).toEqual({ coupon_id: 0, coupon_name: '请选择', couponMoney: 0 });
  void flow.changeCurrent();
  expect(JSON.parse(lastRequest(api.fetchOrderConfirm).goods_list)[0].num).toBe(1);
});

// The preview proposes coupon 5 and the points are switched on, so both zeros in the order come
// from the deposit alone.
test('a deposit uses up neither the coupon nor the points that the server proposes', async () => {
  userStore.userinfo.credit.is_show = 1;
  api.fetchOrderConfirm.mockImplementation(async request => previewOf(request, { booking_type: 2, can_credit: 1 }));
  await flow.open();
  await flow.submit(isHere);
  expect(lastRequest(api.orderCreate)).toMatchObject({ coupon_id: '0', is_deduction: '0', order_type: 6 });
});

test('remarks outlive new previews, but not the checkout', async () => {
  zyOrderConfirmStore.addRemark({ remark: '请发顺丰', index: 0 });
  zyOrderConfirmStore.addRemarkImg({ images: ['a'], index: 0, isDel: false });
  zyOrderConfirmStore.addRemarkImg({ images: ['b', 'c'], index: 0, isDel: false });
  await flow.changeNum(goods, 3);
  // Newer images go in front of older ones: a, then b and c, give b,c,a.
  expect(zyOrderConfirmStore.orderData.list[0]).toMatchObject({ remark: '请发顺丰', images: 'b,c,a' });
  await new CheckoutFlow({ tag: 1 }, screen).open();
  expect(zyOrderConfirmStore.orderData.list[0]).toMatchObject({ remark: '', images: '' });
});

test('the same request again goes on with the order it created, unless that is closed', async () => {
  const submit = async () => {
    const done = flow.submit(isHere);
    await jest.advanceTimersByTimeAsync(2000);
    await done;
  };
  // The order is created but its payment data fails, so the flow keeps it in hand and the next
  // press asks for its status. With 1 it is used again, with 3 a new one is created, and a changed
  // remark makes a different request and so a third order.
  api.getPayInfo.mockRejectedValueOnce({ message: '网络不佳' });
  await submit();
  expect(navigationService.goToRoute).not.toHaveBeenCalled();

  api.fetchOrderDetail.mockResolvedValue({ status: 1 });
  await submit();
  expect(api.orderCreate).toHaveBeenCalledTimes(1);
  expect(navigationService.goToRoute).toHaveBeenCalledWith('ZYPay', { tagfrom: 1 });

  api.fetchOrderDetail.mockResolvedValue({ status: 3 });
  await submit();
  expect(api.orderCreate).toHaveBeenCalledTimes(2);

  zyOrderConfirmStore.addRemark({ remark: '改主意了', index: 0 });
  await submit();
  expect(api.orderCreate).toHaveBeenCalledTimes(3);
});

// An order with nothing to pay still needs a settling request with `payment_type` 1; the result
// opens if that succeeds.
test.each([
  ['settled', { payment: '0' }, 1],
  ['refused', undefined, 0],
])('an order that costs nothing and is %s', async (_, answer, results) => {
  api.orderCreate.mockResolvedValue({ order_no: 'M1', order_id: 1, order_type: 0, pay_money: '0.00' });
  if (answer) api.getPayInfo.mockResolvedValue(answer);
  else api.getPayInfo.mockRejectedValue({ message: '网络不佳' });
  await flow.submit(isHere);
  expect(lastRequest(api.getPayInfo).payment_type).toBe(1);
  expect(navigationService.payRoute).toHaveBeenCalledTimes(results);
});

// The first press settles the order but loses the answer. The second finds it paid and shows the
// result without creating another.
test('an order that costs nothing is settled once though the answer was lost', async () => {
  api.orderCreate.mockResolvedValue({ order_no: 'M1', order_id: 1, order_type: 0, pay_money: '0.00' });
  api.getPayInfo.mockRejectedValueOnce({ code: '500', message: '服务器异常' });
  api.fetchOrderDetail.mockResolvedValue({ status: 2, pay_status: true });
  for (const _ of ['lost', 'again']) {
    const done = flow.submit(isHere);
    await jest.advanceTimersByTimeAsync(2000);
    await done;
  }
  expect(api.orderCreate).toHaveBeenCalledTimes(1);
  expect(navigationService.payRoute).toHaveBeenCalledTimes(1);
});

// Code 422 is an answer, unlike a lost one, so the flow asks for a new preview; `is_inspect` 1 in
// it takes the coupon away.
test('an order that is refused is priced anew: its coupon may be gone', async () => {
  api.orderCreate.mockRejectedValueOnce({ code: 422, message: '优惠券已失效' });
  api.fetchOrderConfirm.mockImplementation(async request => previewOf(request, { is_inspect: 1 }));
  await flow.submit(isHere);
  expect(flow.coupon.coupon_id).toBe(0);
});

test('instalments are on as long as a plan is chosen', async () => {
  // On and off again: the preview that follows must not bring a plan back.
  flow.toggleInstalments();
  flow.toggleInstalments();
  await flow.changeNum(goods, 2);
  expect(flow.plan).toBeUndefined();
  flow.toggleInstalments();
  expect(flow.plan?.number).toBe(3);
  // False from `toAliPay` leads to the failure screen with the id of the created order.
  (toAliPay as jest.Mock).mockResolvedValue(false);
  await flow.submit(isHere);
  expect(lastRequest(api.orderCreate).stage_num).toBe(3);
  expect(navigationService.payfail).toHaveBeenCalledWith({ des: '待付款', id: 1 });

  const next = new CheckoutFlow({ tag: 1, stage_num: 6 }, screen);
  await next.open();
  expect(next.plan?.number).toBe(6);
  // The plan lies in a shared store, so a checkout opened without `stage_num` must clear the 6
  // periods left there.
  await new CheckoutFlow({ tag: 1 }, screen).open();
  expect(instalmentStore.item).toBeUndefined();
});

// The submit stops before it sends a request and opens again at once, with no delay to wait out.
test('a deleted address is ordered to no longer', async () => {
  addressStore.addressId = home.address_id;
  await addressStore.deleteAddress();
  await flow.submit(isHere);
  expect(Toast.show).toHaveBeenCalledWith('未填写地址');
  expect(flow.isSubmitting).toBe(false);
});

// The upper checkout overwrites the shared stores, so the lower one calls `cover` first and
// `reclaim` on return. A flow takes an address change while its `isInUse` holds, which the
// variable `inUse` decides here.
test('a checkout that another one has covered goes on as it was left, and takes its own rows out of the cart', async () => {
  const cart = async (id: number) => {
    const row = { id, goods_id: id * 10, sku_id: 0, num: 1, price: '100' };
    jest.spyOn(cartApi, 'cartList').mockResolvedValue({ valid: [{ shop_id: 1, product: [row] }], invalid: [] } as never);
    await cartStore.fetchCartlist();
    // Leaves the row selected, as the goods and the `cart_id` expected below show.
    cartStore.changeSelectAll(false);
    const opened = new CheckoutFlow({ tag: 2 }, { isInUse: () => inUse === opened });
    inUse = opened;
    await opened.open();
    return opened;
  };
  let inUse: CheckoutFlow | undefined;
  const choose = async (address: typeof home) => {
    addressStore.changeCurrentAddress(address);
    // Both checkouts are told, and the one not in use must ignore it.
    for (const each of [lower, upper]) await each?.changeCurrent();
  };
  const remove = jest.spyOn(cartApi, 'cartDelete').mockResolvedValue(null as never);
  let upper: CheckoutFlow | undefined;
  const lower = await cart(1);
  await choose(office);
  lower.toggleInstalments();
  lower.chooseCoupon({ coupon_id: 6, coupon_name: '小券', couponMoney: 5 });
  zyOrderConfirmStore.addRemark({ remark: '请发顺丰', index: 0 });
  lower.cover();

  upper = await cart(2);
  expect(upper.address).toEqual(home);
  // A third address, chosen for the upper checkout: the lower one must still order to address 2.
  await choose({ ...home, address_id: 3 });
  upper.cover();

  inUse = lower;
  lower.reclaim();
  // A plan is chosen: that says nothing about the address.
  await lower.changeCurrent();
  await lower.submit(isHere);
  const { goods_list, ...order } = lastRequest(api.orderCreate);
  expect(order).toMatchObject({ address_id: 2, coupon_id: '6', stage_num: 3 });
  expect(JSON.parse(goods_list)).toMatchObject([{ goods_id: 10, remark: '请发顺丰' }]);
  // Row 2 belongs to the upper checkout, which ordered nothing, and stays in the cart.
  expect(remove.mock.calls).toEqual([[{ cart_id: '1' }]]);
});

test('a check without an answer changes nothing that the buyer has chosen; the next press checks again', async () => {
  const lost = { code: '500', message: '网络不佳，请稍后再试' };
  api.fetchOrderConfirm.mockRejectedValueOnce(lost);
  await flow.changeNum(goods, 2);
  // Unlike a refusal, a lost answer keeps quantity 2 and coupon 5.
  expect([flow.numOf({ ...goods, num: 1 } as never), flow.coupon.coupon_id]).toEqual([2, 5]);
  api.fetchOrderConfirm.mockRejectedValueOnce(lost);
  await flow.submit(isHere);
  expect(api.orderCreate).not.toHaveBeenCalled();
  jest.advanceTimersByTime(2000);
  // The new total, 200 - 10 = 190, is compared with the 90 shown so far, so this press informs and
  // the next one orders.
  await flow.submit(isHere);
  // Until now the buyer saw what one piece costs.
  expect(Toast.show).toHaveBeenCalledWith('应付金额已更新为¥190，请确认后继续');
  expect(lastRequest(api.fetchOrderConfirm).coupon_id).toBe(5);
  expect(api.orderCreate).not.toHaveBeenCalled();
  await flow.submit(isHere);
  expect(api.orderCreate).toHaveBeenCalledTimes(1);
});

// The submit compares the count of failures before and after its wait; one more means that the
// quantity the buyer wanted was refused, so no order goes out.
test('a quantity refused while a submit waits for it ends that submit', async () => {
  api.fetchOrderConfirm.mockRejectedValueOnce({ message: '库存不足' });
  void flow.changeNum(goods, 3);
  await flow.submit(isHere);
  expect(api.orderCreate).not.toHaveBeenCalled();
});

test('an edited address is priced anew, when the buyer comes back or at the latest before the order', async () => {
  // Sets the count back to zero after the preview of `open`, but keeps the answers.
  api.fetchOrderConfirm.mockClear();
  await editTo('拉萨');
  flow.reclaim();
  // Lets the new preview arrive. The second `reclaim` then finds it priced for the edited address
  // and asks nothing.
  await new Promise(process.nextTick);
  flow.reclaim();
  expect(api.fetchOrderConfirm).toHaveBeenCalledTimes(1);
  await editTo('喀什');
  // The new total is still 90, so the order goes out with the same press.
  await flow.submit(isHere);
  expect(api.fetchOrderConfirm).toHaveBeenCalledTimes(2);
  expect(api.orderCreate).toHaveBeenCalledTimes(1);
});

test('an order whose answer was lost and that was not made is priced again before it is sent again', async () => {
  const submit = async () => {
    const done = flow.submit(isHere);
    await jest.advanceTimersByTimeAsync(2000);
    await done;
  };
  // The order list is empty here, so nothing shows that the lost order was made. Before it is sent
  // again a new preview is taken: 120 - 10 = 110 differs from 90, so that press stops and the next
  // one sends the order.
  api.orderCreate.mockRejectedValueOnce({ code: '500', message: '服务器异常' });
  await submit();
  api.fetchOrderConfirm.mockImplementation(async request => previewOf(request, { total_price: 120 }));
  await submit();
  expect(Toast.show).toHaveBeenCalledWith('应付金额已更新为¥110，请确认后继续');
  expect(api.orderCreate).toHaveBeenCalledTimes(1);
  await submit();
  expect(api.orderCreate).toHaveBeenCalledTimes(2);
});
