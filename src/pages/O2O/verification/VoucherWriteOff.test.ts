import { merchantSession } from '~/core/merchantSession';
import { emptyForNextUser } from '~/core/nextUser';
import { Toast } from '~/feedback/Toast';
import { VoucherWriteOff } from './VoucherWriteOff';
import { voucherCalls } from './voucherCalls';

jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));
afterEach(() => jest.useRealTimers());

const goodsWith = (remain_goods_num: number) => ({
  goods_title: '下午茶',
  goods_image: '',
  goods_sku_spec: '',
  price: '68',
  remain_goods_num,
});

function shop(left = 3) {
  const calls = {
    lookUp: jest.fn(async () => goodsWith(left)),
    writeOff: jest.fn(async (): Promise<unknown> => true),
    unseen: new Map(),
  };
  const scan = (isOpen = () => true) => new VoucherWriteOff({ no: '6002', type: 2 }, calls, isOpen);
  return { calls, scan };
}

async function opened(left = 3) {
  const { calls, scan } = shop(left);
  const voucher = scan();
  await voucher.load();
  return { voucher, calls, scan };
}

test.each([
  ['as many as are left', '3', 3],
  ['more than are left', '4', 2],
  ['nothing', '', 1],
  ['a zero', '0', 0],
])('a count of %s', async (_, typed, count) => {
  const { voucher } = await opened();
  voucher.choose(2);
  voucher.choose(typed);
  expect(voucher.count).toBe(count);
});

test('two taps write off once', async () => {
  const { voucher, calls } = await opened();
  expect(await Promise.all([voucher.writeOff(), voucher.writeOff()])).toEqual(['done', 'open']);
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
});

const broken = { code: '500', message: '服务器异常' };
const late = { code: '500', message: '网络不佳，请稍后再试', mayStillRun: true };
const spent = { code: 422, message: '该券码已核销' };

test.each([
  // Uses before, written off, and what the look-up then says.
  ['just these are gone', 3, 2, async () => goodsWith(1), 'done', ''],
  ['they were the last ones, and the code is refused', 2, 2, () => Promise.reject(spent), 'done', ''],
  ['none is gone', 3, 2, async () => goodsWith(3), 'open', broken],
  ['others are gone', 3, 1, async () => goodsWith(1), 'changed', '可核销次数已变化，请核对后再操作'],
  ['the code is refused though some were left', 3, 1, () => Promise.reject(spent), 'refused', spent],
])('after a lost answer: %s', async (_, left, count, answer, outcome, told) => {
  const { voucher, calls } = await opened(left);
  voucher.choose(count);
  calls.writeOff.mockRejectedValueOnce(broken);
  calls.lookUp.mockImplementationOnce(answer);
  jest.mocked(Toast.errorHandle).mockClear();
  expect(await voucher.writeOff()).toBe(outcome);
  expect(jest.mocked(Toast.errorHandle).mock.calls.flat()).toEqual(told ? [told] : []);
  // All of this was seen: the next press writes off again.
  await voucher.writeOff();
  expect(calls.writeOff).toHaveBeenCalledTimes(2);
});

test('a server that is slower than the app is given its time', async () => {
  jest.useFakeTimers();
  const { voucher, calls } = await opened();
  calls.writeOff.mockRejectedValueOnce(late);
  const outcome = voucher.writeOff();
  await jest.advanceTimersByTimeAsync(9_900);
  expect(calls.lookUp).toHaveBeenCalledTimes(1);
  calls.lookUp.mockResolvedValueOnce(goodsWith(2));
  await jest.advanceTimersByTimeAsync(100);
  expect(await outcome).toBe('done');
});

test('as long as the look-up has no answer, a press only looks up again', async () => {
  const { voucher, calls } = await opened();
  calls.writeOff.mockRejectedValueOnce(broken);
  // The end of a session is no word on the voucher either.
  for (const failure of [broken, broken, { code: 401, message: '请登录' }]) {
    calls.lookUp.mockRejectedValueOnce(failure);
    expect(await voucher.writeOff()).toBe('open');
  }
  calls.lookUp.mockResolvedValueOnce(goodsWith(2));
  expect(await voucher.writeOff()).toBe('done');
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
});

test.each([
  ['is answered meanwhile', async () => true, 3, 'done'],
  ['was done without an answer', () => Promise.reject(broken), 2, 'done'],
  ['was refused', () => Promise.reject(spent), 3, 'open'],
])('a scan first settles a write-off whose screen is gone, and which %s', async (_, answer, left, outcome) => {
  const { calls, scan } = shop();
  let isOpen = true;
  const lostScreen = scan(() => isOpen);
  await lostScreen.load();
  let end: (answer: Promise<unknown>) => void = () => {};
  calls.writeOff.mockReturnValueOnce(
    new Promise(resolve => {
      end = resolve;
    }),
  );
  const first = lostScreen.writeOff();
  isOpen = false;
  const rescan = scan();
  const settled = rescan.load();
  calls.lookUp.mockResolvedValueOnce(goodsWith(left));
  end(answer());
  await first;
  expect(await settled).toBe(outcome);
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
  expect(await scan().load()).toBe('open');
});

test.each([
  ["merchant's", true, () => merchantSession.begin('next')],
  ["user's", false, emptyForNextUser],
])('a %s write-offs end with the session', (_, isShop, end) => {
  const { unseen } = voucherCalls(isShop);
  unseen.set('6002', { left: 3, count: 1, sentAt: 0, answer: Promise.resolve() });
  end();
  expect(unseen.size).toBe(0);
});
