/*
 * Checks, with a cart reload that the test releases by hand, that a quantity asked for during the
 * reload is still sent and that saved() waits for it.
 */
import { LineQuantities } from './LineQuantities';

test('what is asked for while the cart reloads is sent too, before the cart counts as saved', async () => {
  const line = { num: 1 };
  const sent: number[] = [];
  let reload = () => {};
  const quantities = new LineQuantities({
    field: 'num',
    find: () => line,
    send: async (_, num) => sent.push(num),
    onAnswered: () => new Promise<void>(resolve => (reload = resolve)),
  });
  void quantities.ask(7, 2);
  await new Promise(setImmediate);
  void quantities.ask(7, 3);
  const saved = quantities.saved();
  reload();
  await new Promise(setImmediate);
  // Sending 3 began a second reload, which put a new function into reload; without this call
  // saved() would never settle.
  reload();
  await saved;
  expect([sent, line.num, quantities.shown(7, line.num)]).toEqual([[2, 3], 3, 3]);
});
