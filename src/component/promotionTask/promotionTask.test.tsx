/*
 * Tests the offer of a promotion task from the call to TaskStorage through the stored list to the
 * popup on a real OverlayHost. The helpers wait on real timers, because getTaskStorage returns
 * nothing that could be awaited. The last test drives the popup directly under fake timers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '~/feedback/overlay/OverlayHost';
import { keyValue } from '~/host/keyValue';
import { PromotionTaskPopup } from './PromotionTaskPopup';
import { TaskStorage } from './TaskStorage';

const push = jest.fn();
const stored = () => keyValue.get('TaskStorage');

/**
 * Makes one offer and tells whether its popup came up. The 20 ms leave room for reading the list,
 * writing it and importing the popup.
 */
async function offer(taskId: number, goodsId: number, businessId: number) {
  await act(async () => {
    TaskStorage.getTaskStorage(taskId, goodsId, businessId, '8.80', { push });
    await new Promise(resolve => setTimeout(resolve, 20));
  });
  // Read before closePopup, which takes the popup away again.
  const shown = screen.queryByText('限时推广任务') !== null;
  await closePopup();
  return shown;
}

async function closePopup() {
  // Without `show: true` the call closes what is open.
  act(() => void PromotionTaskPopup.show({}));
  await act(async () => void (await new Promise(resolve => setTimeout(resolve, 250)))); // fades out
}

// An offer left over from one test would keep the same offer from showing in the next.
beforeEach(async () => {
  await keyValue.remove('TaskStorage');
  render(<OverlayHost />);
});

test('each task of each goods is offered once', async () => {
  expect(await offer(12, 5, 2)).toBe(true);
  expect(await stored()).toBe('["bussnissId=2&goodsId=5&taskId=12"]');
  expect(await offer(12, 5, 2)).toBe(false);
  // A different task id or business id makes a different text, so the offer counts as new. With
  // the refused repeat that leaves three entries.
  expect(await offer(1, 5, 2)).toBe(true);
  expect(await offer(12, 5, 3)).toBe(true);
  expect(JSON.parse((await stored()) ?? '')).toHaveLength(3);
});

test('offers made at once are all remembered', async () => {
  await act(async () => {
    // The calls do not wait for one another. The third repeats goods 2 and must find it already in
    // the list, hence two entries and not three or one.
    for (const goodsId of [1, 2, 2]) TaskStorage.getTaskStorage(12, goodsId, 3, '8.80', { push });
    await new Promise(resolve => setTimeout(resolve, 50));
  });
  expect(JSON.parse((await stored()) ?? '')).toHaveLength(2);
  await closePopup();
});

// The first text parses but is no array, the second makes JSON.parse throw. Both reject before the
// write and the popup, and getTaskStorage swallows the error.
test.each(['{"a":1}', 'no json'])('what is stored stays when it is no list: %s', async text => {
  await keyValue.set('TaskStorage', text);
  expect(await offer(12, 5, 2)).toBe(false);
  expect(await stored()).toBe(text);
});

test('the newest popup is the only one, and its button leads to the task', () => {
  jest.useFakeTimers();
  const first = jest.fn();
  const second = jest.fn();
  act(() => void PromotionTaskPopup.show({ show: true, type: 3, option: { money: 1 }, callback: first }));
  // Type 3 has the button 我要领取, type 2 has 确定, so the labels tell which popup is on screen.
  act(() => void PromotionTaskPopup.show({ show: true, type: 2, option: { level_name: '黄金会员' }, callback: second }));
  act(() => jest.advanceTimersByTime(500));
  expect(screen.queryByText('我要领取')).toBeNull();
  fireEvent.press(screen.getByText('确定'));
  act(() => jest.advanceTimersByTime(1500));
  // The replaced popup's callback must not run, neither on replacement nor on the press.
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  expect(screen.queryByText('确定')).toBeNull();

  act(() => void PromotionTaskPopup.show({ show: true, type: 3, callback: first }));
  fireEvent.press(screen.getByText('我要领取'));
  act(() => jest.advanceTimersByTime(900));
  // A press beside the popup closes it without its callback, so `first` has no call from the whole
  // test.
  fireEvent.press(screen.getByTestId('overlay-backdrop'));
  act(() => jest.advanceTimersByTime(1500));
  expect(first).not.toHaveBeenCalled();
  // The waits in the helpers would not end on their own under fake timers.
  jest.useRealTimers();
});
