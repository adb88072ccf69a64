/*
 * Runs the page in a real navigation stack, since the balance is put back by a focus event, which
 * needs another screen to open above and close again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigationService } from '~/core/navigationService';
import { userStore } from '~/stores/userStore';
import { WithdrawPage } from './WithdrawPage';

const Stack = createNativeStackNavigator();
const Form = () => <WithdrawPage title="修改/解绑">{null}</WithdrawPage>;
const Other = () => null;

it('acts on its own balance again after the wallet of the other one was open above it', async () => {
  // Must come before the render: the page reads its balance once, when it is first drawn.
  userStore.balance_type = 'task';
  await render(
    <NavigationContainer ref={navigationService.setTopLevelNavigator}>
      <Stack.Navigator>
        <Stack.Screen name="form" component={Form} />
        <Stack.Screen name="walletPage" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigationService.goToRoute('walletPage'));
  // Does what the other wallet would do while the form stays mounted below.
  userStore.balance_type = 'user';
  await act(async () => navigationService.goBack());
  expect(userStore.balance_type).toBe('task');
});
