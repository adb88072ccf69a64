/*
 * Runs the handles from `useScreen` against a real native stack and checks which routes stay open.
 * Each page stores its handle in a shared record while it is drawn. Every test starts with four
 * screens open, calls one or more handles and compares what they answer, or the route names in the
 * root state from bottom to top.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigationRef } from './navigationRef';
import { navigationService } from './navigationService';
import { type Screen, useScreen } from './useScreen';

const Stack = createNativeStackNavigator();
const names = ['App', 'SubmitOrders', 'PaymentOptions', 'OtoPaySuccess', 'ProductDetails'] as const;
/**
 * Kept by route name: a second screen of the same name overwrites the handle of the first.
 */
const screens: Record<string, Screen> = {};

function Page({ route }: { route: { name: string } }) {
  screens[route.name] = useScreen();
  return null;
}

const open = () => navigationRef.current?.getRootState()?.routes.map(route => route.name);
const at = (name: string) => screens[name] as Screen;

beforeEach(async () => {
  await render(
    <NavigationContainer ref={navigationService.setTopLevelNavigator}>
      <Stack.Navigator>
        {names.map(name => (
          <Stack.Screen key={name} name={name} component={Page} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // One `act` per step, so each page is drawn and has stored its handle before the next one opens.
  // `ProductDetails` is registered but stays unopened here.
  for (const name of ['SubmitOrders', 'PaymentOptions', 'OtoPaySuccess'] as const) await act(async () => navigationService.goToRoute(name));
});

// Each row holds a label, the action and the names left. With `close('SubmitOrders')` on index 3,
// `PaymentOptions` at index 2 is not named and stays, so 3 - 2 = 1 screen is popped. With both
// names given only index 0 stays, and 3 are popped.
test.each<[string, () => void, string[]]>([
  ['the top one', () => at('OtoPaySuccess').close(), ['App', 'SubmitOrders', 'PaymentOptions']],
  ['a covered one', () => at('PaymentOptions').close(), ['App', 'SubmitOrders', 'OtoPaySuccess']],
  ['one with named screens directly below', () => at('OtoPaySuccess').close('PaymentOptions', 'SubmitOrders'), ['App']],
  ['one without a named screen further below', () => at('OtoPaySuccess').close('SubmitOrders'), ['App', 'SubmitOrders', 'PaymentOptions']],
  ['the first one, which stays', () => at('App').close(), ['App', 'SubmitOrders', 'PaymentOptions', 'OtoPaySuccess']],
  [
    'a covered one, replaced',
    () => at('PaymentOptions').replace('ProductDetails'),
    ['App', 'SubmitOrders', 'ProductDetails', 'OtoPaySuccess'],
  ],
  [
    'those directly below that are done with',
    () => at('OtoPaySuccess').dropBelow('PaymentOptions'),
    ['App', 'SubmitOrders', 'OtoPaySuccess'],
  ],
  ['all below but the first', () => at('OtoPaySuccess').dropBelow('App', 'SubmitOrders', 'PaymentOptions'), ['App', 'OtoPaySuccess']],
  [
    'none below an unnamed one',
    () => at('OtoPaySuccess').dropBelow('SubmitOrders'),
    ['App', 'SubmitOrders', 'PaymentOptions', 'OtoPaySuccess'],
  ],
])('closes %s', async (_, act_, left) => {
  await act(async () => act_());
  expect(open()).toEqual(left);
});

test('a screen that was left acts on no other', async () => {
  const late = at('OtoPaySuccess');
  expect([late.isOnTop(), at('PaymentOptions').isOnTop()]).toEqual([true, false]);
  await act(async () => late.close());
  expect([late.isOnTop(), at('PaymentOptions').isOnTop()]).toEqual([false, true]);
  await act(async () => {
    // Both names are still open below, so a handle that didn't look for its own key first would
    // take them away.
    late.close('PaymentOptions', 'SubmitOrders');
    late.replace('ProductDetails');
  });
  expect(open()).toEqual(['App', 'SubmitOrders', 'PaymentOptions']);
});

test('is in use up to the first screen above it', () => {
  // Only the last two routes count as in use, which leaves out `SubmitOrders` at index 1 of 4.
  expect(['SubmitOrders', 'PaymentOptions', 'OtoPaySuccess'].map(name => at(name).isInUse())).toEqual([false, true, true]);
});

test('knows whether it is the upper one of two screens of its name', async () => {
  // Taken before the second screen of this name opens and overwrites the entry.
  const lower = at('OtoPaySuccess');
  await act(async () => navigationService.goToRoute('OtoPaySuccess', { id: 2 }));
  await act(async () => navigationService.goToRoute('ProductDetails'));
  // `ProductDetails` lies above both, so neither is on top: only screens of the same name are
  // compared.
  expect([lower.isUppermost(), at('OtoPaySuccess').isUppermost()]).toEqual([false, true]);
});
