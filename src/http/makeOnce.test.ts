import { emptyForNextUser } from '~/core/nextUser';
import { topScreen } from '~/core/useScreen';
import { type Creation, makeOnce, sinceNow } from './makeOnce';

jest.mock('~/core/useScreen', () => ({ topScreen: jest.fn(() => ({ isOnTop: jest.fn(() => true) })) }));

const late = { code: '500', message: '网络不佳，请稍后再试', mayStillRun: true };
const broken = { code: '500', message: '服务器异常' };
const refused = { code: 1001, message: '库存不足' };

interface Order {
  id: number;
  goods: number;
}

/** The server with its list of orders, and an app that has just opened its order form. */
function shop() {
  const orders: Order[] = [{ id: 1, goods: 7 }];
  const find = sinceNow(
    async () => [...orders],
    ({ id }) => id,
  );
  const showAll = jest.fn();
  const tell = jest.fn();
  /** One press: `made` orders come into being, and the answer is lost if there is an `error`. */
  const press = (goods: number, made: number, error?: object, more: Partial<Creation<Order>> = {}) =>
    makeOnce<Order>({
      name: 'order',
      request: { goods },
      send: async () => {
        for (let count = 0; count < made; count += 1) orders.push({ id: orders.length + 1, goods });
        if (error) throw error;
        return orders[orders.length - 1] as Order;
      },
      find: () => find(order => order.goods === goods),
      showAll,
      tell,
      ...more,
    }).catch(failure => failure.message as string);
  return { orders, press, showAll, tell };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  emptyForNextUser();
  jest.useRealTimers();
});

test.each([
  // What became of the first press, what the second asks for, and how it ends.
  ['was made', { made: 1, error: broken }, 7, { id: 2, goods: 7 }, 2],
  ['was not made', { made: 0, error: broken }, 7, { id: 2, goods: 7 }, 2],
  ['was refused', { made: 0, error: refused }, 7, { id: 2, goods: 7 }, 2],
  ['was made twice', { made: 2, error: broken }, 7, '', 3],
  ['was made, and the form has changed', { made: 1, error: broken }, 8, '', 2],
  ['was answered', { made: 1, error: undefined }, 7, { id: 3, goods: 7 }, 3],
])('the press after one that %s', async (_, { made, error }, goods, end, total) => {
  const { orders, press, showAll, tell } = shop();
  await press(7, made, error);
  expect(tell).toHaveBeenCalledTimes(1);
  expect(await press(goods, 1)).toEqual(end);
  expect(orders).toHaveLength(total);
  expect(showAll).toHaveBeenCalledTimes(end === '' ? 1 : 0);
  // The user has decided.
  if (end === '') expect(await press(goods, 1)).toEqual({ id: total + 1, goods });
});

test('after a time-out nothing is sent again before the server must be done', async () => {
  const { orders, press } = shop();
  await press(7, 0, late);
  jest.advanceTimersByTime(5000);
  const second = press(7, 1);
  await jest.advanceTimersByTimeAsync(4000);
  expect(orders).toHaveLength(1);
  orders.push({ id: 9, goods: 7 }); // it was only slow
  await jest.advanceTimersByTimeAsync(1000);
  expect(await second).toEqual({ id: 9, goods: 7 });
});

test('nothing is sent for a user who has left while it was looked up', async () => {
  const { orders, press, showAll } = shop();
  await press(7, 0, late);
  const second = press(7, 1);
  await jest.advanceTimersByTimeAsync(5000);
  jest.mocked(topScreen).mock.results.at(-1)?.value.isOnTop.mockReturnValue(false);
  await jest.advanceTimersByTimeAsync(10_000);
  expect([await second, orders.length, showAll.mock.calls.length]).toEqual(['', 1, 0]);
  expect(await press(7, 1)).toEqual({ id: 2, goods: 7 });
});

test('nothing is sent while the look-up fails, or a new price waits for the user', async () => {
  const { orders, press } = shop();
  await press(7, 0, broken, { find: () => Promise.reject(late) });
  expect(await press(7, 1)).toBe(late.message);
  emptyForNextUser();
  await press(7, 0, broken);
  expect(await press(7, 1, undefined, { beforeRepeat: () => Promise.reject({ message: '价格有变' }) })).toBe('价格有变');
  expect(orders).toHaveLength(1);
});

test('a press on a new screen takes the answer that the first one still waits for', async () => {
  const { orders, press } = shop();
  let answer = (_: Order) => {};
  const first = press(7, 0, undefined, { send: () => new Promise<Order>(done => (answer = done)) });
  const second = press(7, 1);
  answer({ id: 5, goods: 7 });
  expect(await Promise.all([first, second])).toEqual([
    { id: 5, goods: 7 },
    { id: 5, goods: 7 },
  ]);
  expect(orders).toHaveLength(1);
});

test('without a first reading the user decides', async () => {
  const find = sinceNow<Order>(
    () => Promise.reject(late),
    ({ id }) => id,
  );
  expect(await find(() => true)).toBeUndefined();
});
