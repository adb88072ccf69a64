/*
 * Checks when the payments of the mall and of local life place an order, use one again or refuse,
 * and how they read an order's status. The store is real and is filled by `open`, while the API
 * calls answer as each test sets them. The two subjects differ in timing: the mall places its
 * order in `prepare`, local life only when the payment itself is asked for.
 */
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import { makerOrderApi } from '~/services/makerOrderApi';
import * as otoOrders from '~/services/otoOrderApi';
import { enterModal } from '~/stores/enterModal';
import { tellOfOrder } from '../entryOrders';
import { entryPayment } from './entryPayments';

jest.mock('../entryOrders', () => ({ tellOfOrder: jest.fn() }));
jest.mock('~/services/otoOrderApi', () => ({ orderDetail: jest.fn() }));

const texts = { images: '', content: '', description: '', synopsis: '', agreement: '' };
const offer = { type: 1, goods_id: 11, price: '1000.00', origin_price: '0', ...texts };

/**
 * The store has to be filled first, since `entryPayment` reads the order and the chosen package
 * once, when it is called. Each call gives a payment that knows of no order yet.
 */
function open(subject: 'zy' | 'oto') {
  enterModal.subjectChange(subject);
  enterModal.enterinfo = [offer];
  enterModal.orderChange({ goods: offer, balance: '2000' });
  const payment = entryPayment(subject);
  if (!payment) throw new Error('no payment');
  return payment;
}

/**
 * Sets the server's answer for both subjects, so that tests that run over both need no branch.
 */
const hasOrder = (order: number) => {
  jest.spyOn(makerEnterApi, 'seeOrder').mockResolvedValue({ order });
  jest.spyOn(otoEnterApi, 'seeEnterOrder').mockResolvedValue({ order });
};

beforeEach(() => {
  jest.clearAllMocks();
  hasOrder(0);
});

// The first `prepare` places order 7. The second finds an order waiting and holds its id, so it
// places nothing, and the password then goes out with id 7.
test('in the mall a mistyped password costs no second order', async () => {
  const place = jest.spyOn(makerEnterApi, 'payPlace').mockResolvedValue({ order_id: 7, order_sn_id: 8 });
  const payment = open('zy');
  await expect(payment.prepare(0)).resolves.toBe(true);
  hasOrder(1);
  await expect(payment.prepare(0)).resolves.toBe(true);
  await payment.payFromBalance('123456');
  expect(place.mock.calls.map(([params]) => [params?.order_id, params?.password])).toEqual([
    [undefined, undefined],
    [7, '123456'],
  ]);
});

// Here the server knows of no waiting order, so the status decides. Status 3 in the mall and 0 in
// local life are unpaid: the order is taken as cancelled, and the second press places another.
// Status 2 and 20 are paid, so the one order stays.
test.each([
  ['zy', 3, 2],
  ['oto', 0, 2],
  ['zy', 2, 1],
  ['oto', 20, 1],
] as const)('an order that is gone gives way to another, unless it is paid: %s, status %s', async (subject, status, orders) => {
  const placeMall = jest.spyOn(makerEnterApi, 'payPlace').mockResolvedValue({ order_id: 7, order_sn_id: 8 });
  const placeLocal = jest.spyOn(otoEnterApi, 'orderCreat').mockResolvedValue({ id: 5 });
  jest.spyOn(otoEnterApi, 'orderPay').mockResolvedValue({});
  jest.spyOn(makerOrderApi, 'fetchOrderDetail').mockResolvedValue({ status } as never);
  jest.mocked(otoOrders.orderDetail).mockResolvedValue({ status } as never);
  const payment = open(subject);
  for (let press = 0; press < 2; press++) {
    await expect(payment.prepare(0)).resolves.toBe(true);
    // For local life `prepare` only forgets the old order; the new one is placed by this call.
    if (subject === 'oto') await payment.payFromBalance('123456');
  }
  expect((subject === 'zy' ? placeMall : placeLocal).mock.calls.length).toBe(orders);
});

// An answer without `order_id` fails in `prepare`, before the cashier can ask for a password.
test('in the mall nothing is paid without the id of an order', async () => {
  jest.spyOn(makerEnterApi, 'payPlace').mockResolvedValue({});
  await expect(open('zy').prepare(0)).rejects.toEqual({ message: '服务器异常' });
});

// The order id is kept before the payment is tried, so the refused password leaves order 5 in
// place for the next one.
test('in local life the next password is for the order that is placed already', async () => {
  const place = jest.spyOn(otoEnterApi, 'orderCreat').mockResolvedValue({ id: 5 });
  const pay = jest.spyOn(otoEnterApi, 'orderPay').mockRejectedValueOnce({ message: '支付密码错误' }).mockResolvedValueOnce({});
  const payment = open('oto');
  await expect(payment.payFromBalance('111111')).rejects.toEqual({ message: '支付密码错误' });
  // The waiting order is now the payment's own; `prepare` must let it pass instead of pointing to
  // the order list.
  hasOrder(1);
  await expect(payment.prepare(0)).resolves.toBe(true);
  await payment.payFromBalance('123456');
  expect(place).toHaveBeenCalledTimes(1);
  expect(pay).toHaveBeenLastCalledWith({ id: 5, password: '123456' });
});

// A fresh payment holds no id, so a waiting order cannot be its own, whichever method is chosen.
test.each([
  ['zy', 0],
  ['zy', 1],
  ['oto', 0],
  ['oto', 2],
] as const)('an order from before stops the payment: %s by %s', async (subject, method) => {
  hasOrder(1);
  await expect(open(subject).prepare(method)).resolves.toBe(false);
  expect(tellOfOrder).toHaveBeenCalledTimes(1);
});

// Statuses may come as numbers or as strings, and both must read alike: '8' is paid, '10' is not.
// A missing status counts as 0 and so as unpaid.
test.each([
  ['zy', [1, 3, 5, undefined], [2, '8']],
  ['oto', ['0', '2', '10', undefined], ['20', 40]],
] as const)('tells a paid order of %s by its status', async (subject, unpaid, paid) => {
  jest.spyOn(makerEnterApi, 'payPlace').mockResolvedValue({ order_id: 7, order_sn_id: 8 });
  jest.spyOn(otoEnterApi, 'orderCreat').mockResolvedValue({ id: 5 });
  jest.spyOn(otoEnterApi, 'orderPay').mockResolvedValue('app_id=1');
  const payment = open(subject);
  // These two calls give each subject an order to ask about: the mall gets its id in `prepare`,
  // local life in `askAlipay`. Without an id `isPaid` answers false and never looks at the status.
  await payment.prepare(1);
  await payment.askAlipay();
  const ask = (status: unknown) => {
    jest.spyOn(makerOrderApi, 'fetchOrderDetail').mockResolvedValue({ status } as never);
    jest.mocked(otoOrders.orderDetail).mockResolvedValue({ status } as never);
    return payment.isPaid();
  };
  // The status is compared along with the answer, so a failing case names the status it belongs
  // to.
  for (const status of unpaid) expect([status, await ask(status)]).toEqual([status, false]);
  for (const status of paid) expect([status, await ask(status)]).toEqual([status, true]);
});
