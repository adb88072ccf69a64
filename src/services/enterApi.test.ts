/*
 * Checks that both payment calls, made without decryption, resolve with a plain order text
 * unchanged, but reject with the parsed refusal when the reply is a refusal's JSON text.
 */
import { apiClient } from '~/http/apiClient';
import { makerEnterApi, otoEnterApi } from './enterApi';

it.each([
  ['self-run', makerEnterApi.payPlace],
  ['local-life', otoEnterApi.orderPay],
])('hands on the Alipay order text of a %s entry, but never a refusal', async (_, pay) => {
  const refusal = { code: 422, message: '订单已关闭' };
  jest.spyOn(apiClient, 'post').mockResolvedValueOnce('app_id=1&sign=abc').mockResolvedValueOnce(JSON.stringify(refusal));
  await expect(pay({}, { needDecrypt: false })).resolves.toBe('app_id=1&sign=abc');
  await expect(pay({}, { needDecrypt: false })).rejects.toEqual(refusal);
});
