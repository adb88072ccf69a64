/*
 * Runs `SmsCountdown` without a component, on fake timers and emitted app states. `start` mounts
 * and enables it as the button would, and `look` reads the two values that the button shows.
 */
import { hostControl } from '~/host/control';
import { SmsCountdown } from './SmsCountdown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant also lets promises settle, so `seconds(0)` is enough to finish a pending send.
 */
const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);
/**
 * The countdown leaves on 'background' only where the host is not iOS; the tests rely on that.
 */
const away = async (count: number) => {
  hostControl.emit('app.state', 'background');
  await seconds(count);
  hostControl.emit('app.state', 'active');
};

function start(asyncDo = jest.fn(async () => true)) {
  const button = new SmsCountdown(asyncDo);
  const remove = button.mount();
  button.setupDisabled(false);
  return { button, remove, asyncDo, look: () => [button.label, button.disabled] };
}

// The second press comes while the first still runs, and the lock keeps it from sending again.
it('counts down from the send and can then send again', async () => {
  const { button, asyncDo, look } = start();
  void button.press();
  void button.press();
  await seconds(0);
  expect(asyncDo).toHaveBeenCalledTimes(1);
  expect(look()).toEqual(['获取验证码', true]);
  await seconds(1);
  button.setupDisabled(false); // the mobile field reports, but the countdown decides
  expect(look()).toEqual(['59s后重发', true]);
  await seconds(58);
  expect(look()).toEqual(['1s后重发', true]);
  await seconds(1);
  expect(look()).toEqual(['获取验证码', false]);
});

// A rejection is caught and counts as false, so both cases enable the button without a countdown.
it.each([
  ['false', async () => false],
  ['a failure', () => Promise.reject(new Error())],
])('is ready again at once after %s', async (_, asyncDo) => {
  const { button, look } = start(jest.fn(asyncDo));
  await button.press();
  await seconds(2);
  expect(look()).toEqual(['获取验证码', false]);
});

// One tick leaves 59, and 25 seconds away leave 34 without touching the label. The next tick then
// shows 33. Being away for 70 seconds goes below zero and resets.
it('counts on while the app is away', async () => {
  const { button, look } = start();
  await button.press();
  await seconds(1);
  await away(25);
  expect(button.label).toBe('59s后重发');
  await seconds(1);
  expect(button.label).toBe('33s后重发');
  await away(70);
  expect(look()).toEqual(['获取验证码', false]);
});

it('starts no countdown for a button that is gone', async () => {
  let answer = (_: boolean) => {};
  const { button, remove } = start(jest.fn(() => new Promise<boolean>(resolve => (answer = resolve))));
  void button.press();
  remove();
  answer(true);
  await seconds(5);
  expect(button.label).toBe('获取验证码');
});
