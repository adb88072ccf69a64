import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { navigationService } from '~/core/navigationService';
import { enterModal } from '~/stores/enterModal';
import Entersigning from './Entersigning';

const Stack = createNativeStackNavigator<{ Entersigning: undefined; BusinessDetails: undefined }>();

test('a personal application for a mall shop stays one after a local shop was opened above it', async () => {
  enterModal.subjectChange('zy');
  enterModal.typeChange(1);
  await render(
    <NavigationContainer ref={navigationService.setTopLevelNavigator}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Entersigning" component={Entersigning} />
        <Stack.Screen name="BusinessDetails">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigationService.goToRoute('BusinessDetails'));
  await act(async () => enterModal.subjectChange('oto'));
  await act(async () => navigationService.goBack());
  screen.getByPlaceholderText('请输入本人真实姓名');
  expect(enterModal).toMatchObject({ subjectType: 'zy', entertype: 1 });
});
