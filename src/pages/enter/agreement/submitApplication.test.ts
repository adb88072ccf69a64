/*
 * Checks that an application is sent once, whatever becomes of the look at its state afterwards.
 * The API calls are mocked while the stores are the real ones, so `isSent` outlives a test.
 */
import { Toast } from '~/feedback/Toast';
import { makerEnterApi } from '~/services/enterApi';
import { enterFormStore } from '~/stores/enterFormStore';
import { enterModal } from '~/stores/enterModal';
import { submitApplication } from './submitApplication';

/**
 * Never on top, so no test navigates to the audit page.
 */
const screen = { isOnTop: () => false } as never;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an application that was accepted is not sent again when only its state is unknown', async () => {
  const toast = jest.spyOn(Toast, 'errorHandle').mockImplementation();
  enterModal.subjectChange('zy');
  const submit = jest.spyOn(makerEnterApi, 'submitCom').mockResolvedValue(null);
  // The first look at the state fails and later ones succeed.
  const reload = jest
    .spyOn(makerEnterApi, 'fetchMain')
    .mockRejectedValueOnce({ message: '网络不佳' })
    .mockResolvedValue({ step: 3, admin_account: {}, examine_step: [], data: {} });
  // Both calls start before `isSent` is set, so the lock alone keeps the second from sending.
  await Promise.all([submitApplication(screen), submitApplication(screen)]);
  expect(submit).toHaveBeenCalledTimes(1);
  expect(toast).toHaveBeenCalledWith({ message: '网络不佳' });
  // With the clock moved on, a later call gets through the lock.
  jest.advanceTimersByTime(300);
  await submitApplication(screen);
  // The retry reads the state a second time but sends nothing.
  expect([submit.mock.calls.length, reload.mock.calls.length]).toEqual([1, 2]);
});

test('an application that is refused because an earlier one arrived leads on to its audit', async () => {
  const toast = jest.spyOn(Toast, 'errorHandle').mockClear();
  enterModal.subjectChange('zy');
  // The test above left this true, which would skip the sending altogether.
  enterFormStore.isSent = false;
  jest.spyOn(makerEnterApi, 'submitCom').mockRejectedValue({ code: 422, message: '请勿重复提交入驻申请' });
  jest.spyOn(makerEnterApi, 'fetchMain').mockResolvedValue({ step: 3, admin_account: {}, examine_step: [], data: {} });
  jest.advanceTimersByTime(300);
  await submitApplication(screen);
  expect(toast).not.toHaveBeenCalled();
  expect(enterModal.enterstep).toBe(3);
});
