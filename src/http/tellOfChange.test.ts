/*
 * Counts the calls of `tell` for each way a change can end: one each, and none for code 401.
 */
import { tellOfChange } from './tellOfChange';

test.each([
  ['a change that was made', Promise.resolve(true), 1],
  ['one whose answer was lost', Promise.reject({ code: '500', message: '网络异常' }), 1],
  ['a refused one', Promise.reject({ code: 1001, message: '订单状态已变更' }), 1],
  ['nobody after the session has ended', Promise.reject({ code: 401, message: '请先登录' }), 0],
])('tells of %s', async (_, request, times) => {
  const tell = jest.fn();
  // The rejection is passed on to the caller, and only the count matters here.
  await tellOfChange<unknown>(request, tell).catch(() => undefined);
  expect(tell).toHaveBeenCalledTimes(times);
});
