/*
 * Runs the session against the real store it shares with `appStore`, where the token lives twice:
 * one copy for restarts, one for the run. The setup ticks the automatic login and ends the
 * session, so each test starts signed out and unticks the login itself where it needs to.
 */
import { appStore } from './appStore';
import { merchantSession } from './merchantSession';

/** The app starts again: what was kept is restored, the rest is new. */
const restart = () => {
  // Only the run's copy is emptied; `appStore.shopToken` stays, as if restored.
  merchantSession.ofRun = '';
};

beforeEach(() => {
  appStore.isAutoLogin = true;
  merchantSession.end();
});

it.each([
  ['on', true, 'merchant'],
  ['off', false, ''],
])('with the automatic login %s a restart keeps the merchant: %s', (_, isAutoLogin, token) => {
  appStore.isAutoLogin = isAutoLogin;
  merchantSession.begin('merchant');
  expect(merchantSession.token).toBe('merchant');
  restart();
  expect(merchantSession.token).toBe(token);
});

it('brings back no merchant of an earlier run when the automatic login is ticked', () => {
  // Unticks what the setup ticked, so the second call below is the ticking one.
  merchantSession.changeAutoLogin();
  merchantSession.begin('merchant');
  restart();
  merchantSession.changeAutoLogin();
  expect([merchantSession.token, appStore.shopToken]).toEqual(['', '']);
});

it('keeps the merchant of this run when the automatic login is ticked', () => {
  merchantSession.changeAutoLogin();
  merchantSession.begin('merchant');
  merchantSession.changeAutoLogin();
  restart();
  expect(merchantSession.token).toBe('merchant');
});

it("empties what was one merchant's for the next, and drops an answer that comes late", async () => {
  merchantSession.begin('first');
  const empty = jest.fn();
  const stop = merchantSession.onChange(empty);
  // `ask` notes the token before its first wait, so this request belongs to "first".
  const late = merchantSession.ask(async () => 'money');
  merchantSession.begin('second');
  expect(empty).toHaveBeenCalledTimes(1);
  expect(await late).toBeUndefined();
  expect(await merchantSession.ask(async () => 'money')).toBe('money');
  merchantSession.end();
  expect(empty).toHaveBeenCalledTimes(2);
  stop();
});
