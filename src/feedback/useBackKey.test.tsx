/*
 * Mounts real navigation containers and checks what the back key's handler answers. No key is
 * pressed: a spy on `hostApp.onBackKey` keeps the handler that `useBackKey` registers, and the
 * tests call that handler themselves. Between the presses the first test opens a dialog and
 * changes screens, the second changes a component's state.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { navigationService } from '~/core/navigationService';
import { hostApp } from '~/host/app';
import { overlay } from './overlay/overlay';
import { useBackKey } from './useBackKey';

const Stack = createNativeStackNavigator();
const onFormBack = jest.fn(() => true);

function Form() {
  useBackKey(onFormBack);
  return null;
}

test('only the screen with the focus hears the back key, and what lies over it comes first', async () => {
  const listen = jest.spyOn(hostApp, 'onBackKey');
  await render(
    <NavigationContainer ref={navigationService.setTopLevelNavigator}>
      <Stack.Navigator>
        <Stack.Screen name="form" component={Form} />
        <Stack.Screen name="search">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Calls the handler registered last. "search" registers none, so the form's handler is still the
  // one asked there.
  const press = () => listen.mock.lastCall?.[0]();
  expect([press(), onFormBack.mock.calls.length]).toEqual([true, 1]);

  const onDialogBack = jest.fn();
  const dialog = overlay.mount(<View />, 'dialog', { onBack: onDialogBack });
  // The form's count stays at 1. `onDialogBack` returns undefined, yet the press counts as taken.
  expect([press(), onFormBack.mock.calls.length, onDialogBack.mock.calls.length]).toEqual([true, 1, 1]);
  dialog.destroy();

  await act(async () => navigationService.goToRoute('search'));
  // The form stays mounted below "search", so its handler still runs, but without the focus it
  // answers false before `onFormBack` is reached.
  expect([press(), onFormBack.mock.calls.length]).toEqual([false, 1]);
  await act(async () => navigationService.goBack());
  expect([press(), onFormBack.mock.calls.length]).toEqual([true, 2]);
});

const Editor = observer(function Editor() {
  const [isChanged, setIsChanged] = useState(false);
  // The effect in `useBackKey` registers once, at mount, so a new `isChanged` reaches the handler
  // only through `useStable`.
  useBackKey(() => isChanged);
  return <Pressable testID="field" onPress={() => setIsChanged(true)} />;
});

test('the back key acts on what an observer component shows now', async () => {
  const listen = jest.spyOn(hostApp, 'onBackKey');
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="editor" component={Editor} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const press = () => listen.mock.lastCall?.[0]();
  expect(press()).toBe(false);
  fireEvent.press(screen.getByTestId('field'));
  expect(press()).toBe(true);
});
