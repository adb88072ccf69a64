import { Toast } from '~/feedback/Toast';
import { makerEnterApi } from '~/services/enterApi';
import { enterModal } from '~/stores/enterModal';
import { submitApplication } from './submitApplication';

const screen = { isOnTop: () => false } as never;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an application that was accepted is not sent again when only its state is unknown', async () => {
  const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
  enterModal.subjectChange('zy');
  const submit = jest.spyOn(makerEnterApi, 'submitCom').mockResolvedValue(null);
  const reload = jest
    .spyOn(makerEnterApi, 'fetchMain')
    .mockRejectedValueOnce({ message: '网络不佳' })
    .mockResolvedValue({ step: 3, admin_account: {}, examine_step: [], data: {} });
  await Promise.all([submitApplication(screen), submitApplication(screen)]);
  expect(submit).toHaveBeenCalledTimes(1);
  expect(toast).toHaveBeenCalledWith({ message: '网络不佳' });
  jest.advanceTimersByTime(300);
  await submitApplication(screen);
  expect([submit.mock.calls.length, reload.mock.calls.length]).toEqual([1, 2]);
});
