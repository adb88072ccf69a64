/*
 * Tables of cases hold down how a receiver's area becomes two joined texts and which message a
 * faulty form gets.
 */
import { areaOf, receiverFault } from './receiverForm';

const area = { province_name: '湖南省', city_name: '长沙市', district_name: '岳麓区' };
/**
 * The ids mix numbers with a text, as `ShopOrderReceiver` allows both.
 */
const ids = { province_id: 430000, city_id: '430100', district_id: 430104 };

it.each([
  [{ ...area, ...ids }, '湖南省-长沙市-岳麓区', '430000-430100-430104'],
  [area, '', ''],
  [{ ...area, ...ids, district_id: 0 }, '', ''],
  [undefined, '', ''],
])('an area counts with all its ids: %j', (receiver, address, addressCode) => {
  expect(areaOf(receiver)).toEqual({ address, addressCode });
});

const form = { name: '周小满', phone: '13700000009', address: '湖南省-长沙市-岳麓区', addressCode: '1-2-3', addressInfo: '潇湘中路 1 号' };

// A row spoils a single field of a form that passes as it stands, which the empty row shows.
it.each([
  [{}, undefined],
  [{ name: '' }, '请填写收货人姓名'],
  [{ phone: '12700000009' }, '请填写正确的手机号'],
  [{ address: '' }, '请编辑详细收货地址'],
  [{ addressInfo: '' }, '请编辑详细收货地址'],
])('says what is missing: %j', (fields, fault) => {
  expect(receiverFault({ ...form, ...fields })).toBe(fault);
});
