/*
 * Mounts a page in a real two-screen stack and drives it through the app's navigation service, so
 * that a test can check what the page shows once it is on top again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { navigationService } from '~/core/navigationService';

const Stack = createNativeStackNavigator<{ Entry: undefined; BusinessDetails: undefined }>();

/** For tests: opens a page of the entry and a shop above it, where something happens, and comes back. */
export async function comeBackTo(Page: ComponentType<never>, meanwhile: () => unknown) {
  await render(
    <NavigationContainer ref={navigationService.setTopLevelNavigator}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Entry" component={Page as ComponentType} />
        <Stack.Screen name="BusinessDetails">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Every step is awaited in an act of its own, so the renders and effects it causes are done
  // before the next step starts.
  await act(async () => navigationService.goToRoute('BusinessDetails'));
  // Runs while the page is covered but still mounted, so changes to shared stores can reach it.
  await act(async () => meanwhile());
  await act(async () => navigationService.goBack());
}
