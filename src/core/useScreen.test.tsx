import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigationRef } from './navigationRef';
import { navigationService } from './navigationService';
import { type Screen, useScreen } from './useScreen';

const Stack = createNativeStackNavigator();
const names = ['App', 'order', 'cashier', 'result', 'goods'];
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
  for (const name of ['order', 'cashier', 'result']) await act(async () => navigationService.goToRoute(name));
});

test.each<[string, () => void, string[]]>([
  ['the top one', () => at('result').close(), ['App', 'order', 'cashier']],
  ['a covered one', () => at('cashier').close(), ['App', 'order', 'result']],
  ['one with named screens directly below', () => at('result').close('cashier', 'order'), ['App']],
  ['one without a named screen further below', () => at('result').close('order'), ['App', 'order', 'cashier']],
  ['the first one, which stays', () => at('App').close(), ['App', 'order', 'cashier', 'result']],
  ['a covered one, replaced', () => at('cashier').replace('goods'), ['App', 'order', 'goods', 'result']],
])('closes %s', async (_, act_, left) => {
  await act(async () => act_());
  expect(open()).toEqual(left);
});

test('a screen that was left acts on no other', async () => {
  const late = at('result');
  expect([late.isOnTop(), at('cashier').isOnTop()]).toEqual([true, false]);
  await act(async () => late.close());
  expect([late.isOnTop(), at('cashier').isOnTop()]).toEqual([false, true]);
  await act(async () => {
    late.close('cashier', 'order');
    late.replace('goods');
  });
  expect(open()).toEqual(['App', 'order', 'cashier']);
});

test('knows whether it is the upper one of two screens of its name', async () => {
  const lower = at('result');
  await act(async () => navigationService.goToRoute('result', { id: 2 }));
  await act(async () => navigationService.goToRoute('goods'));
  expect([lower.isUppermost(), at('result').isUppermost()]).toEqual([false, true]);
});
