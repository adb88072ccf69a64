/*
 * Calls one wrapped function on both paths: a count of 1 passes its result through, 2 rejects,
 * reaches the mocked toast and gives undefined.
 */
import { Toast } from './Toast';
import { withAsyncCatch } from './withAsyncCatch';

jest.mock('./Toast', () => ({ Toast: { errorHandle: jest.fn() } }));

test('a failure is shown and resolves undefined', async () => {
  const failure = { message: '库存不足' };
  const buy = withAsyncCatch(async (count: number) => (count > 1 ? Promise.reject(failure) : 'bought'));
  expect(await buy(1)).toBe('bought');
  expect(Toast.errorHandle).not.toHaveBeenCalled();
  expect(await buy(2)).toBeUndefined();
  expect(Toast.errorHandle).toHaveBeenCalledWith(failure);
});
