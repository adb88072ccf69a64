/*
 * Runs `failureText` over texts, plain records, thrown errors, a cancelled axios call and nothing
 * at all.
 */
import axios from 'axios';
import { failureText } from './failureText';

// Among the thrown errors, a Chinese character in the message decides whether it is shown or
// replaced.
test.each([
  ['a text', '库存不足', '库存不足'],
  ['a server’s refusal', { code: 422, message: '库存不足' }, '库存不足'],
  ['a refusal without a word', { code: 422, message: null }, ''],
  ['a fault of the code', new TypeError("Cannot read properties of null (reading 'list')"), '服务器异常'],
  ['an error written for users', new Error('下载超时，请稍后再试'), '下载超时，请稍后再试'],
  ['a cancelled call', new axios.CanceledError(), ''],
  ['nothing', undefined, ''],
])('%s reads %j', (_, error, text) => expect(failureText(error)).toBe(text));
