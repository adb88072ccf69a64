/*
 * Pins down how raw fields of shops, goods and workers are turned into what the pages show, above
 * all where the input is empty, broken or of another type than usual.
 */
import type { OtoShopDetail } from '~/services/otoShopApi';
import { experienceText, workerDistance } from '../workerTexts';
import { billOffer } from './billOffer';
import { openDays } from './openDays';
import { contactOf, goodsMedia, mediaOf, openTimesOf, shopDistance } from './shopRecord';

// The days may come unsorted. Sunday and Monday don't join across the end of the week: [7, 1]
// gives two single days.
test.each([
  ['1,2,3,4,5', '星期一至星期五'],
  [[6, 3, 1, 2, 7, 5], '星期一至星期三, 星期五至星期日'],
  ['1,3,5', '星期一, 星期三, 星期五'],
  [[7, 1], '星期一, 星期日'],
  ['', ''],
  [undefined, ''],
])('open on %j: %s', (days, text) => expect(openDays(days)).toBe(text));

// A bare phone number is valid JSON as well, but not an array, so its text is kept as the number.
// An empty list gives neither phones nor a number.
test.each([
  [JSON.stringify([{ phone: '0731-1' }, { phone: 138 }]), { phones: ['0731-1', '138'], number: '' }],
  ['0731-8888', { phones: [], number: '0731-8888' }],
  [13800000507, { phones: [], number: '13800000507' }],
  ['[]', { phones: [], number: '' }],
  [' ', { phones: [], number: '' }],
  [null, { phones: [], number: '' }],
])('how to reach %j', (contact, way) => expect(contactOf(contact)).toEqual(way));

test('opening hours in one list or the other, and what can not be read', () => {
  // Builds the JSON text a shop would send, so that a case differs in its hours alone.
  const range = (hour_range: unknown) => JSON.stringify({ week: [1, 2], hour_range });
  expect(openTimesOf(range({ single: ['9-12', '13-18'], double: ['8-20'] }))).toEqual({ week: [1, 2], hours: '9-12,13-18' });
  expect(openTimesOf(range({ single: [], double: ['8-20'] })).hours).toBe('8-20');
  // The last input can be parsed and has days, but no record of hours; it must read as empty like
  // the unreadable ones.
  for (const broken of ['', '{', 'null', range(null)]) expect(openTimesOf(broken).hours).toBe('');
});

test('videos come before pictures, and pictures without an address are left out', () => {
  // `at(-5)` is the character before ".mp4" or ".jpg", which is enough to tell the files apart and
  // to show their order.
  expect(
    mediaOf('http://a/1.mp4,http://a/2.mp4', ['', 'lost.jpg', null, 'http://a/3.jpg']).map(({ type, url }) => [type, url.at(-5)]),
  ).toEqual([
    ['video', '1'],
    ['video', '2'],
    ['img', '3'],
  ]);
  expect(mediaOf('', [])).toEqual([]);
});

// The empty picture gets no scheme, so it still has no "http" and drops out.
test('addresses of goods may lack their scheme', () => {
  expect(goodsMedia({ video: '//a/1.mp4', image_list: ['', '//a/2.jpg', 'http://a/3.jpg'] }).map(({ url }) => url)).toEqual([
    'https://a/1.mp4',
    'https://a/2.jpg',
    'http://a/3.jpg',
  ]);
});

// Exactly 1000 stays in metres, for both kinds of distance. They differ in their decimals: one for
// a shop, and for a worker none in metres and two in kilometres.
test.each([
  [800, '800.0m', '800m'],
  ['1000', '1000.0m', '1000m'],
  [1500, '1.5km', '1.50km'],
])('%j metres to a shop: %s, to a worker: %s', (metres, shop, worker) => {
  expect([shopDistance(metres), workerDistance(metres)]).toEqual([shop, worker]);
});

// Years are cut down, not rounded: 23 months are one year and 59 are four.
test('a worker without a distance, and the years in the trade', () => {
  expect(workerDistance(undefined)).toBe('0m');
  expect([0, 11, '12', 23, 30, ''].map(months => experienceText(months))).toEqual(['0个月', '11个月', '1年', '1年', '2年', '']);
  expect([experienceText(11, '月'), experienceText(59, '月'), workerDistance(1001, 1)]).toEqual(['11月', '4年', '1.0km']);
});

/**
 * Holds only the fields that billOffer reads, hence the cast. Each case lays its own changes over
 * it.
 */
const bill = { deduct: '9.5', credit_deduct: 5, credit_name: '禾珠', average_bill_deduct: '6.80', red_bag_amount: '500' } as OtoShopDetail;
const back = { rebateMode: '2', isAudit: false };
// toEqual ignores undefined properties, so a case lists just the texts it expects; one that
// shouldn't be there still fails. A `deduct` of 10 drops the tag but leaves the saving.
test.each<[string, Partial<OtoShopDetail>, Parameters<typeof billOffer>[1], Partial<ReturnType<typeof billOffer>>]>([
  ['points offset the price', { has_red_bag: true }, { rebateMode: 1, isAudit: false }, { tag: '禾珠9.5折' }],
  ['points pay back', {}, back, { tag: '商家返现5%', saving: '人均可省￥6.80' }],
  ['out of a pool', { has_red_bag: true }, back, { tag: '随机获得超大红包', pool: '商家已设立500红包池' }],
  ['no discount, but a saving', { deduct: 10 }, back, { saving: '人均可省￥6.80' }],
  ['no offers while the store examines the app', { average_bill_deduct: '0.00' }, { ...back, isAudit: true }, {}],
])('paying the bill: %s', (_, change, mode, offer) => expect(billOffer({ ...bill, ...change }, mode)).toEqual(offer));
