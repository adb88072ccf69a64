/*
 * Checks that `makeOnce` never repeats an order blindly after its answer was lost. `shop` plays
 * the server: its `press` runs one creation against a list of orders and turns failures into short
 * texts that can be compared. Most tests make a first press with an unsure end, move the fake
 * clock, and look at what the second press does. All presses share the name `order`, so they meet
 * in the same note.
 */
import { emptyForNextUser } from '~/core/nextUser';
import { topScreen } from '~/core/useScreen';
import { openDialog } from '~/feedback/openDialog';
import { type Creation, isAsked, makeOnce } from './makeOnce';

// Each call gives a new screen with its own `isOnTop`, so a test can make one press lose its
// screen without touching later ones.
jest.mock('~/core/useScreen', () => ({ topScreen: jest.fn(() => ({ isOnTop: jest.fn(() => true) })) }));

/**
 * Code 500 counts as no answer, so the note stays. After this failure the tests expect a wait
 * until ten seconds after sending, after `broken` none.
 */
const late = { code: '500', message: '网络不佳，请稍后再试', mayStillRun: true };
const broken = { code: '500', message: '服务器异常' };
/**
 * Neither an `Error` nor code 500, so it is a refusal: the note is dropped and the next press
 * sends at once.
 */
const refused = { code: 1001, message: '库存不足' };

interface Order {
  id: number;
  goods: number;
}

/** The server with its orders, and presses that order there. */
function shop() {
  const orders: Order[] = [];
  const confirm = jest.spyOn(openDialog, 'confirm').mockReturnValue({ destroy: () => {}, update: () => {}, isOpen: true });
  /** One press: an order comes into being unless nothing `arrives`, and the answer is lost if there is an `error`. */
  const press = (
    goods: number,
    { error, arrives = true, ...more }: { error?: object; arrives?: boolean } & Partial<Creation<Order>> = {},
  ) =>
    makeOnce<Order>({
      name: 'order',
      request: { goods },
      // The order is stored before the error is thrown, which is how a made order with a lost
      // answer looks.
      send: async () => {
        if (arrives) orders.push({ id: orders.length + 1, goods });
        if (error) throw error;
        return orders[orders.length - 1] as Order;
      },
      mayExist: async () => orders.some(order => order.goods === goods),
      showAll: () => {},
      ...more,
    }).catch(failure => (isAsked(failure) ? 'asked' : (failure.message as string)));
  return { orders, press, confirm };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // Notes live in the module and outlast a test; one left over would hold up the first press of
  // the next.
  emptyForNextUser();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  // What became of the first press, what the second asks for, and how it ends.
  ['was made', { error: broken }, 7, 'asked'],
  ['never arrived', { error: broken, arrives: false }, 7, { id: 1, goods: 7 }],
  ['was refused', { error: refused, arrives: false }, 7, { id: 1, goods: 7 }],
  ['was made, and the form has changed', { error: broken }, 8, { id: 2, goods: 8 }],
  ['was answered', {}, 7, { id: 2, goods: 7 }],
])('the press after one that %s', async (_, first, goods, end) => {
  const { orders, press, confirm } = shop();
  await press(7, first);
  const known = orders.length;
  expect(await press(goods)).toEqual(end);
  expect(orders).toHaveLength(end === 'asked' ? known : known + 1);
  expect(confirm).toHaveBeenCalledTimes(end === 'asked' ? 1 : 0);
  // The user has looked.
  if (end === 'asked') expect(await press(goods)).toEqual({ id: known + 1, goods });
});

test('after a time-out nothing is asked or sent before the server must be done', async () => {
  const { orders, press } = shop();
  await press(7, { error: late, arrives: false });
  jest.advanceTimersByTime(5000);
  const second = press(7);
  // Nine seconds after sending, one is left. Asking the server already now would find nothing and
  // lead to a second order.
  await jest.advanceTimersByTimeAsync(4000);
  expect(orders).toHaveLength(0);
  orders.push({ id: 9, goods: 7 }); // it was only slow
  await jest.advanceTimersByTimeAsync(1000);
  expect(await second).toBe('asked');
});

test('a user who has left meanwhile gets no order and no question, and decides at the next press', async () => {
  const { orders, press, confirm } = shop();
  await press(7, { error: late });
  const second = press(7);
  // `press` has called `topScreen` before its first wait, so the last result belongs to the second
  // press.
  jest.mocked(topScreen).mock.results.at(-1)?.value.isOnTop.mockReturnValue(false);
  await jest.advanceTimersByTimeAsync(10_000);
  expect([await second, orders.length, confirm.mock.calls.length]).toEqual(['', 1, 0]);
  expect(await press(7)).toBe('asked');
});

test('nothing is sent while the question fails, or a new price waits for the user', async () => {
  const { orders, press } = shop();
  await press(7, { error: broken, arrives: false });
  expect(await press(7, { mayExist: () => Promise.reject(late) })).toBe(late.message);
  // The server holds nothing like it, so only the rejecting `beforeRepeat` stops the sending. The
  // note survives both failures.
  expect(await press(7, { beforeRepeat: () => Promise.reject({ message: '价格有变' }) })).toBe('价格有变');
  expect(orders).toHaveLength(0);
  expect(await press(7)).toEqual({ id: 1, goods: 7 });
});

test('who presses again after the question sees a new price first', async () => {
  const { orders, press } = shop();
  const seen = { price: 10 };
  const beforeRepeat = async () => {
    const isNew = seen.price !== 12;
    seen.price = 12;
    if (isNew) throw { message: '价格有变' };
  };
  await press(7, { error: late });
  const asked = press(7, { beforeRepeat });
  await jest.advanceTimersByTimeAsync(10_000);
  // The price is still 10 because the question ends the press before `beforeRepeat` runs.
  expect([await asked, seen.price]).toEqual(['asked', 10]);
  expect([await press(7, { beforeRepeat }), orders.length]).toEqual(['价格有变', 1]);
  expect(await press(7, { beforeRepeat })).toEqual({ id: 2, goods: 7 });
});

test('a clock that was set back makes no wait longer', async () => {
  const { press } = shop();
  await press(7, { error: late });
  // Measured plainly, the request would now lie an hour ahead, and the wait would be an hour and
  // ten seconds.
  jest.setSystemTime(Date.now() - 3_600_000);
  const second = press(7);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await second).toBe('asked');
});

test.each([
  ['the same takes its answer', 7, 1],
  ['something else is sent after it', 8, 2],
])('a press on a new screen waits for a request that is on its way: %s', async (_, goods, sent) => {
  const { orders, press } = shop();
  let answer = () => {};
  const first = press(7, {
    send: async () => {
      // The executor runs during the first press, so `answer` already holds the resolver when the
      // test calls it.
      await new Promise<void>(done => (answer = done));
      orders.push({ id: 1, goods: 7 });
      return orders[0] as Order;
    },
  });
  const second = press(goods);
  await jest.advanceTimersByTimeAsync(3000);
  expect(orders).toHaveLength(0);
  answer();
  // For goods 7 both presses give order 1; for goods 8 the second gives order 2, sent after the
  // first had ended.
  expect(await Promise.all([first, second])).toEqual([{ id: 1, goods: 7 }, orders.at(-1)]);
  expect(orders).toHaveLength(sent);
});
