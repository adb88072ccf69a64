/*
 * Checks that `useBalance` drops a failed read, so that a later call can still fetch the amount.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Toast } from '~/feedback/Toast';
import { otoEnterApi } from '~/services/enterApi';
import { useBalance } from './useBalance';

// The hook reports a failure only while its screen is on top.
jest.mock('~/core/useScreen', () => ({ useScreen: () => ({ isOnTop: () => true }) }));

test('a balance that could not be read is not taken for an empty wallet: the next press asks again', async () => {
  const tell = jest.spyOn(Toast, 'errorHandle').mockReturnValue();
  const ask = jest.spyOn(otoEnterApi, 'fetchPaymethod').mockRejectedValueOnce({ message: '网络不佳' });
  const { result } = renderHook(() => useBalance());
  // Lets the read started on mount fail and its handler run before anything is checked.
  await act(async () => {});
  expect(tell).toHaveBeenCalledTimes(1);
  expect(result.current.balance).toBeUndefined();
  ask.mockResolvedValue({ balance: { user_balance: '80.00' } });
  await act(async () => expect(await result.current.readBalance()).toBe('80.00'));
  expect(result.current.balance).toBe('80.00');
});
