/*
 * Checks where the one-tap sign-in screen leads after each event of the native page, and how two
 * of its screens share that page. Native events are emitted by hand through `hostControl`, and the
 * server's answer comes from `fakeServer`. Navigation is replaced by functions that write into
 * `went`, so a test can compare the whole way taken as a list of texts. `beforeEach` empties that
 * list and resets the native side and the store's local data.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { appStore } from '~/core/appStore';
import { navigationRef } from '~/core/navigationRef';
import { navigationService } from '~/core/navigationService';
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import { fakeServer, reply } from '~/http/fakeServer';
import OneTapLogin from './OneTapLogin';

// Replaces the focus effect by a plain one, so the screen runs without a navigator: it starts on
// mount and cleans up on unmount. React is required inside the factory, because Jest moves this
// call above the imports, where outer variables aren't ready yet.
jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

const went: string[] = [];
/**
 * The screen's own `replace` and `navigate` get different words, so a test can tell whether the
 * sign-in screen stays in the stack.
 */
const navigation = { replace: (name: string) => went.push(`replace ${name}`), navigate: (name: string) => went.push(`open ${name}`) };
jest.spyOn(navigationService, 'resetMain').mockImplementation(() => void went.push('main'));
jest.spyOn(navigationService, 'resetDefault').mockImplementation(() => void went.push('default'));
jest.spyOn(navigationService, 'goToRoute').mockImplementation((name, params) => void went.push(`open ${name} ${JSON.stringify(params)}`));
/**
 * Without the mock the real `exitApp` would be called; the spy only counts.
 */
const exitApp = jest.spyOn(hostApp, 'exitApp').mockImplementation();

const Screen = OneTapLogin as ComponentType<{ navigation: unknown }>;
/**
 * The key decides the identity: another key makes a second, independent screen, while the same key
 * keeps the mounted one through a rerender.
 */
const screenElement = (key: string) => <Screen key={key} navigation={navigation} />;
/**
 * Waits with a real timer inside `act`, so that promises and the state changes they cause are
 * finished before a check.
 */
const settle = (ms = 5) => act(() => new Promise(resolve => setTimeout(resolve, ms)));
const emit = async (event: string, payload?: object) => {
  act(() => hostControl.emit(`toviShanyan.${event}`, payload));
  await settle();
};
/**
 * Counts the calls since the last reset, so the numbers begin at 0 in each test.
 */
const opened = () => hostControl.callsTo('toviShanyan.openLoginAuth').length;
const closed = () => hostControl.callsTo('toviShanyan.finishAuthActivity').length;

beforeEach(() => {
  went.length = 0;
  hostControl.reset();
  // Opening succeeds by default. The reset before it comes first, as this answer has to be in
  // place when a test renders.
  hostControl.answer('toviShanyan.openLoginAuth', { code: 1000 });
  appStore.clearLocal();
  navigationRef.current = { isReady: () => true, getRootState: () => ({ routes: [{ name: 'sxLogin' }] }) } as never;
});

/**
 * The code is text here, while the failing events below carry numbers.
 */
const token = { code: '1000', result: { token: 'sy-1' } };

// Columns: title, event, payload, the server's refusal code and the expected way. A refusal of 0
// stands for a successful reply. A refusal with 4001 passes the token on to the invite code page,
// whereas 500 replaces the screen with the phone sign-in.
it.each<[string, string, object | undefined, number, string[]]>([
  ['a page that cannot open', 'openAuthLoginResult', { code: 1001 }, 0, ['replace phoneLogin']],
  ['the wish for another way', 'otherLogin', undefined, 0, ['open phoneLogin']],
  ['a failed tap', 'onekeyLoginResult', { code: 1003 }, 0, ['open phoneLogin']],
  ['a closed page', 'closeShanYan', undefined, 0, ['default']],
  ['a token', 'onekeyLoginResult', token, 0, ['main']],
  ['a refused token', 'onekeyLoginResult', token, 500, ['replace phoneLogin']],
  ['a new number', 'onekeyLoginResult', token, 4001, ['open inviteCode {"reqParam":{"access_token":"sy-1","category":"shanyan"}}']],
])('%s leads on', async (_, event, payload, refusal, way) => {
  fakeServer(() => (refusal ? { body: { code: refusal, message: '不行' } } : reply({ api_token: 't-1', user: {} })));
  render(screenElement('a'));
  await settle();
  await emit(event, payload);
  expect(went).toEqual(way);
  // A tap result and a closed page each finish the native page exactly once. For the wish for
  // another way, and for a page that couldn't open, it isn't finished at this point.
  expect(closed()).toBe(event === 'onekeyLoginResult' || event === 'closeShanYan' ? 1 : 0);
});

it('leaves the app with code 1011', async () => {
  render(screenElement('a'));
  await settle();
  await emit('onekeyLoginResult', { code: 1011 });
  // The exit is delayed: it hasn't happened after the first short wait, but has after 110 ms more.
  expect(exitApp).not.toHaveBeenCalled();
  await settle(110);
  expect([exitApp.mock.calls.length, went]).toEqual([1, []]);
});

it('an iPhone, which no app can leave, goes to the default route instead', async () => {
  hostApp.os = 'ios';
  render(screenElement('a'));
  await settle();
  await emit('onekeyLoginResult', { code: 1011 });
  // Set back before the expectation, so that a failure there doesn't leave the following tests on
  // iOS.
  hostApp.os = 'android';
  expect([closed(), went]).toEqual([1, ['default']]);
});

it('hands the native page over when a new screen opens before the old one closes', async () => {
  const view = render(<View>{[screenElement('old')]}</View>);
  await settle();
  expect(screen.queryByRole('progressbar')).toBeNull(); // the native page covers it
  view.rerender(<View>{[screenElement('old'), screenElement('new')]}</View>);
  await settle();
  // The second screen is mounted but doesn't open the page while the first still holds it. Only
  // when the old screen goes does the count rise to 2.
  expect(opened()).toBe(1);
  view.rerender(<View>{[screenElement('new')]}</View>);
  await settle();
  // The old screen's cleanup must not leave the flags false, as the page now belongs to the new
  // one. They fall only when that screen unmounts too.
  expect([opened(), appStore.isSy, appStore.hasShowSyLogin]).toEqual([2, true, true]);
  await emit('otherLogin');
  // A single entry shows that the event reached one screen only; a listener left by the old one
  // would have added a second.
  expect(went).toEqual(['open phoneLogin']);
  view.unmount();
  expect([appStore.isSy, appStore.hasShowSyLogin]).toEqual([false, false]);
});
