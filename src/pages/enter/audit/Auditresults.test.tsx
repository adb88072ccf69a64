import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import { enterModal } from '~/stores/enterModal';
import Auditresults from './Auditresults';

const Stack = createNativeStackNavigator<{ Auditresults: undefined; EnterOtoOrder: undefined }>();
const underAudit = { step: 3, admin_account: {}, examine_step: [], data: {}, info: null };
const fetchMain = jest.spyOn(makerEnterApi, 'fetchMain');
jest.spyOn(makerEnterApi, 'enterIndex').mockResolvedValue({});
// As a number, the step of a refused application for a mall shop.
jest.spyOn(otoEnterApi, 'appleInfo').mockResolvedValue({ info: null, step: 4, admin_account: {} });
const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();

it.each([
  ['and its state is read again', () => fetchMain.mockResolvedValue(underAudit), 0],
  ['and its state could not be read again', () => fetchMain.mockRejectedValue({ message: '系统繁忙' }), 1],
])('a mall application under audit stays so after a local-life entry was opened above it, %s', async (_, answer, failures) => {
  enterModal.subjectChange('zy');
  fetchMain.mockResolvedValue(underAudit);
  await enterModal.fetchEntering();
  await render(
    <NavigationContainer ref={navigationService.setTopLevelNavigator}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Auditresults" component={Auditresults} />
        <Stack.Screen name="EnterOtoOrder">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigationService.goToRoute('EnterOtoOrder'));
  await act(async () => {
    enterModal.subjectChange('oto');
    await enterModal.fetchEntering();
  });
  answer();
  await act(async () => navigationService.goBack());
  screen.getByText('审核中');
  expect(toast).toHaveBeenCalledTimes(failures);
});
