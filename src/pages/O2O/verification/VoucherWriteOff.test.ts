/*
 * Checks VoucherWriteOff against mocked calls, mostly for write-offs whose answer is lost or comes
 * after the screen has gone. The vouchers of one test share the `unseen` map, which is how a new
 * scan learns of an old write-off. Tests script the answers of `lookUp` and `writeOff`, then
 * compare outcomes, messages and the number of write-offs sent. The last test uses the real
 * `voucherCalls` to see its map emptied.
 */
import { merchantSession } from '~/core/merchantSession';
import { emptyForNextUser } from '~/core/nextUser';
import { Toast } from '~/feedback/Toast';
import { VoucherWriteOff } from './VoucherWriteOff';
import { voucherCalls } from './voucherCalls';

// Messages for the staff go through `errorHandle`, so its recorded calls show what they were told.
jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn(), errorHandle: jest.fn() } }));
afterEach(() => jest.useRealTimers());

const goodsWith = (remain_goods_num: number) => ({
  goods_title: '下午茶',
  goods_image: '',
  goods_sku_spec: '',
  price: '68',
  remain_goods_num,
});

/**
 * `lookUp` keeps answering `left` whatever is written off; a test that needs another number
 * scripts it. Each `scan` makes a new voucher for the same code over the same calls.
 */
function shop(left = 3) {
  const calls = {
    lookUp: jest.fn(async () => goodsWith(left)),
    writeOff: jest.fn(async (): Promise<unknown> => true),
    unseen: new Map(),
  };
  const scan = (isOpen = () => true) => new VoucherWriteOff({ no: '6002', type: 2 }, calls, isOpen);
  return { calls, scan };
}

/**
 * Loading comes first because `writeOff` returns "open" without sending anything until the state
 * is "ready".
 */
async function opened(left = 3) {
  const { calls, scan } = shop(left);
  const voucher = scan();
  await voucher.load();
  return { voucher, calls, scan };
}

// With 3 left and 2 chosen before, "3" is taken, "4" is ignored and leaves 2, an empty field means
// 1, and "0" passes as it isn't more than 3.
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
  // The first call sets "writing" before it waits for anything, so the second finds the voucher
  // busy and gets "open".
  expect(await Promise.all([voucher.writeOff(), voucher.writeOff()])).toEqual(['done', 'open']);
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
});

const broken = { code: '500', message: '服务器异常' };
/**
 * Has the same code as `broken`; `mayStillRun` is what makes the voucher wait before it looks up.
 */
const late = { code: '500', message: '网络不佳，请稍后再试', mayStillRun: true };
const spent = { code: 422, message: '该券码已核销' };

// The look-up is held against uses before minus uses sent. 3 - 2 = 1 matches, and so does 2 - 2 =
// 0, as a refusal counts as none left. Still 3 means nothing happened, so the first error is told.
// 3 - 1 = 2 against 1 found fits neither, hence "changed".
test.each([
  // Uses before, written off, and what the look-up then says.
  ['just these are gone', 3, 2, async () => goodsWith(1), 'done', ''],
  ['they were the last ones, and the code is refused', 2, 2, () => Promise.reject(spent), 'done', ''],
  ['none is gone', 3, 2, async () => goodsWith(3), 'open', broken],
  ['others are gone', 3, 1, async () => goodsWith(1), 'changed', '可核销次数已变化，请核对后再操作'],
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

test('a refused look-up though some uses were left: it may have other reasons, so nothing is written off yet', async () => {
  const { voucher, calls, scan } = await opened();
  calls.writeOff.mockRejectedValueOnce(broken);
  // The refusal counts as 0 left, but 3 - 1 = 2 was expected, so the entry stays in `unseen`. The
  // next scan finds 2, which fits, and reports the write-off as an earlier one.
  calls.lookUp.mockRejectedValueOnce(spent).mockResolvedValue(goodsWith(2));
  expect(await voucher.writeOff()).toBe('refused');
  expect(await scan().load()).toBe('earlier');
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
});

test('a server that is slower than the app is given its time', async () => {
  // Set before the voucher is opened, so that the time of sending and the waiting run on the same
  // faked clock.
  jest.useFakeTimers();
  const { voucher, calls } = await opened();
  calls.writeOff.mockRejectedValueOnce(late);
  const outcome = voucher.writeOff();
  await jest.advanceTimersByTimeAsync(9_900);
  // The one call is from the opening. The second comes between 9.9 and 10 seconds after sending
  // and finds 2 = 3 - 1.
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
    // Each failed look-up leaves the entry in `unseen`, so the next press settles that one instead
    // of sending another.
    calls.lookUp.mockRejectedValueOnce(failure);
    expect(await voucher.writeOff()).toBe('open');
  }
  calls.lookUp.mockResolvedValueOnce(goodsWith(2));
  expect(await voucher.writeOff()).toBe('done');
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
});

test('a press for another number than the last one is not answered by that one', async () => {
  const { voucher, calls } = await opened();
  calls.writeOff.mockRejectedValueOnce(broken);
  calls.lookUp.mockRejectedValueOnce(broken).mockResolvedValue(goodsWith(2));
  await voucher.writeOff();
  // The entry was sent for 1 and the staff now ask for 2. The look-up shows that the 1 went
  // through (3 - 1 = 2), but calling that "done" would pass it off as the 2.
  voucher.choose(2);
  expect(await voucher.writeOff()).toBe('earlier');
  expect(voucher.earlier?.text).toBe('该券码上次已核销1次，还可核销2次');
  voucher.forgetEarlier();
  expect(await voucher.writeOff()).toBe('done');
  expect(calls.writeOff.mock.calls).toEqual([
    [expect.anything(), 1],
    [expect.anything(), 2],
  ]);
});

const some = '该券码上次已核销1次，还可核销2次';
const none = '该券码已于14:03核销1次，已无剩余次数';

// The expected text follows from the same sum: 3 - 1 = 2 left gives `some`, 1 - 1 = 0 gives
// `none`, whether the 0 is read or stands for a refusal. A refused write-off used nothing up, so
// there is nothing to tell.
test.each([
  // Uses before, the answer to the write-off, and what the look-up then says.
  ['is answered meanwhile', 3, async () => true, async () => goodsWith(2), some],
  ['was done without an answer', 3, () => Promise.reject(broken), async () => goodsWith(2), some],
  ['was refused', 3, () => Promise.reject(spent), async () => goodsWith(3), undefined],
  ['took the last use', 1, async () => true, () => Promise.reject(spent), none],
  ['took the last use without an answer', 1, () => Promise.reject(broken), async () => goodsWith(0), none],
])('a scan first settles a write-off whose screen is gone, and which %s', async (_, left, answer, lookUp, told) => {
  jest.useFakeTimers({ now: new Date('2026-03-12T14:03:20'), advanceTimers: true });
  const { calls, scan } = shop(left);
  let isOpen = true;
  const lostScreen = scan(() => isOpen);
  await lostScreen.load();
  // Takes over the promise's `resolve`, so the test decides when the write-off ends. Resolving
  // with a rejected promise makes it fail.
  let end: (answer: Promise<unknown>) => void = () => {};
  calls.writeOff.mockReturnValueOnce(
    new Promise(resolve => {
      end = resolve;
    }),
  );
  const first = lostScreen.writeOff();
  // From here the first voucher can't mark its outcome as seen, and the entry is left for the
  // scans that follow.
  isOpen = false;
  const rescan = scan();
  // Waits for the answer of the first voucher's write-off, so the look-ups can still be scripted
  // below before it reaches them.
  const settled = rescan.load();
  // Without an answer to the look-up nobody knows what is left.
  calls.lookUp.mockRejectedValueOnce(broken).mockImplementation(lookUp);
  end(answer());
  await first;
  await expect(settled).rejects.toBe(broken);
  expect(rescan.earlier).toBeUndefined();

  // Hours later, so the 14:03 in `none` can come from the time of sending but not from the time of
  // the scan.
  jest.setSystemTime(new Date('2026-03-12T18:30:00'));
  const later = scan();
  expect(await later.load()).toBe(told ? 'earlier' : 'open');
  expect(later.earlier?.text).toBe(told);
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
});

test('an earlier write-off is told of until the staff have read it, and passes for no new one', async () => {
  const { calls, scan } = shop();
  // Planted as if another screen had sent it: 1 of 3 uses, answered. The look-up's 2 fits. This
  // first scan never calls `forgetEarlier`, so the second is told as well.
  calls.unseen.set('6002', { left: 3, count: 1, sentAt: Date.now(), answer: Promise.resolve() });
  calls.lookUp.mockResolvedValue(goodsWith(2));
  await scan().load();
  const voucher = scan();
  expect(await voucher.load()).toBe('earlier');
  expect(await voucher.writeOff()).toBe('earlier');
  expect(calls.writeOff).not.toHaveBeenCalled();
  voucher.forgetEarlier();
  // With the entry forgotten, this press sends a write-off of its own; its "done" is seen and
  // clears the map, so the last scan is "open".
  expect(await voucher.writeOff()).toBe('done');
  expect(calls.writeOff).toHaveBeenCalledTimes(1);
  expect(await scan().load()).toBe('open');
});

test.each([
  ["merchant's", true, () => merchantSession.begin('next')],
  ["user's", false, emptyForNextUser],
])('a %s write-offs end with the session', (_, isShop, end) => {
  // The test holds on to the map itself, so the session's end has to empty it in place; swapping
  // in a new map would leave this one filled.
  const { unseen } = voucherCalls(isShop);
  unseen.set('6002', { left: 3, count: 1, sentAt: 0, answer: Promise.resolve() });
  end();
  expect(unseen.size).toBe(0);
});
