/*
 * Pins down what becomes of the addresses that a page wants to open. The first table judges each
 * address twice on Android, once as a channel page and once as another page. The second sets
 * Android against other systems for pages that pick files, and the last test covers the schemes
 * that `isForbidden` stops.
 */
import { isForbidden, judgePageRequest, type PageRequest } from './pageRequest';

/**
 * For web addresses the code also returns `opens: undefined`; `toEqual` takes that as equal to a
 * missing key.
 */
const loads: PageRequest = { loads: true };
const refused: PageRequest = { loads: false };

// In a platform's channel page, in any other page.
test.each<[string, PageRequest, PageRequest]>([
  ['https://m.tmall.example/item?id=5', loads, loads],
  ['https://shop.example/?next=alipays://alipayclient', loads, loads],
  ['alipays://alipayclient/?order=1', { loads: false, opens: 'alipay' }, { loads: false, opens: 'alipay' }],
  ['alipay://alipayclient/?order=http://x', { loads: false, opens: 'alipay' }, { loads: false, opens: 'alipay' }],
  ['weixin://wap/pay?prepayid=1', { loads: false, opens: 'wechat' }, { loads: false, opens: 'wechat' }],
  ['weixin://dl/scan', loads, loads],
  ['tmall://page?id=5', refused, loads],
  ['tbopen://m.taobao.com?url=https://x&id=5', refused, loads],
  ['taobao://item?id=123', { loads: false, opens: { goodsId: '123' } }, loads],
  ['taobao://item%3Fitem_id%3D7%26x%3D1', { loads: false, opens: { goodsId: '7' } }, loads],
  ['taobao://item?item_id=&id=5', { loads: false, opens: { goodsId: '5' } }, loads],
  ['taobao://item?id=5&name=%E4%', loads, loads],
  ['taobao://item?shop_id=5', loads, loads],
])('%s', (address, inChannel, elsewhere) => {
  // Goods ids are sought in the decoded address and need a digit: in `item_id=&id=5` the empty
  // `item_id` does not match, so the search goes on to `id=5` and gives "5". A broken escape gives
  // no id, and the page loads.
  expect(judgePageRequest(address, { isChannel: true, isAndroid: true })).toEqual(inChannel);
  expect(judgePageRequest(address, { isChannel: false, isAndroid: true })).toEqual(elsewhere);
});

// The parameter must follow `?` or `&` and end at `&`, `#` or the end of the address, hence no
// match for `files` or for a path. The true rows also need `fileHosts` in the settings to be empty
// or to name this host.
test.each([
  ['https://shop.example/upload?load_type=file', true],
  ['https://shop.example/#/upload?a=1&load_type=file&b=2', true],
  ['https://shop.example/load_type=file', false],
  ['https://shop.example/?load_type=files', false],
  ['http://shop.example/?load_type=file', false],
])('%s picks files on Android: %s', (address, picks) => {
  expect(judgePageRequest(address, { isChannel: false, isAndroid: true }).opens).toBe(picks ? 'filePage' : undefined);
  expect(judgePageRequest(address, { isChannel: false, isAndroid: false }).opens).toBeUndefined();
});

test('no page leads to files, scripts or hidden app calls', () => {
  // The leading blank and the capitals are deliberate: the check skips white space and ignores
  // case.
  const addresses = ['file:///data/x', 'content://x', ' JavaScript:alert(1)', 'intent://x#Intent;end', 'data:text/html,x'];
  // Keeps the addresses that got through, so a failure names them.
  expect(addresses.filter(address => !isForbidden(address))).toEqual([]);
  // `data:` is refused in the top frame only; the second argument says that this one is a frame
  // inside the page.
  expect(isForbidden('data:text/html,x', false)).toBe(false);
  expect(isForbidden('https://shop.example/file:')).toBe(false);
});
