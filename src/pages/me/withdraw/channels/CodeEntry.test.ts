/*
 * Drives a four-character entry under fake timers and records what it submits, while each
 * submission stays pending until the test answers it. The tests thus control both the pause after
 * typing and the moment a refusal or an acceptance arrives.
 */
import { CodeEntry } from './CodeEntry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function entry() {
  const answers: ((isAccepted: boolean) => void)[] = [];
  const submit = jest.fn((_: string) => new Promise<boolean>(resolve => answers.push(resolve)));
  const code = new CodeEntry(4, submit);
  const close = code.mount();
  // The default pause of 300 just reaches the settle time. After 299 the timer is still pending,
  // so the next text cancels it and the earlier one is never sent.
  const type = async (text: string, pause = 300) => {
    code.take(text);
    await jest.advanceTimersByTimeAsync(pause);
  };
  const answer = async (isAccepted: boolean) => {
    // The oldest pending submission is answered first; with none pending this does nothing.
    answers.shift()?.(isAccepted);
    await jest.advanceTimersByTimeAsync(0);
  };
  return { type, answer, close, sent: () => submit.mock.calls.map(([text]) => text) };
}

it('sends a code that is complete and stays so', async () => {
  const { type, sent } = entry();
  await type('123');
  await type('1234', 299);
  await type('1235', 299);
  expect(sent()).toEqual([]);
  await type('1235');
  expect(sent()).toEqual(['1235']);
});

it('sends what was corrected meanwhile only after a refusal', async () => {
  const { type, answer, sent } = entry();
  await type('1234');
  await type('123');
  await type('1235');
  expect(sent()).toEqual(['1234']);
  await answer(false);
  expect(sent()).toEqual(['1234', '1235']);
  await type('1236');
  await answer(true);
  expect(sent()).toEqual(['1234', '1235']);
});

it('sends nothing once it is closed', async () => {
  const { type, answer, close, sent } = entry();
  await type('1234');
  await type('1235');
  await type('1236', 0);
  close();
  await answer(false);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent()).toEqual(['1234']);
});
