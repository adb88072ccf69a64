/*
 * Checks which place getDiffList picks: a chosen district first, then the chosen city if its name
 * differs from the located one, else the located city.
 */
import { appStore } from '~/core/appStore';
import { getDiffList } from './areaParams';

const none = { id: null, name: '定位失败' };
const position = { lat: 28.2, lon: 112.9 };

// Cities are compared by name. In the fourth row the chosen 长沙市 has no id, so the located id 7 is
// used; in the fifth, null differs from 定位中 and the missing id becomes empty text.
test.each([
  [
    'the chosen district',
    { id: 12, name: '芙蓉区' },
    { id: 5, name: '杭州市' },
    { id: 5, name: '杭州市' },
    { ...position, district_id: 12 },
  ],
  ['the chosen city, when the user was not located', none, { id: 5, name: '杭州市' }, none, { ...position, city_id: 5 }],
  ['the chosen city, when the user is elsewhere', none, { id: 5, name: '杭州市' }, { id: 7, name: '长沙市' }, { ...position, city_id: 5 }],
  [
    'the located city, when the user stays in it',
    none,
    { id: null, name: '长沙市' },
    { id: 7, name: '长沙市' },
    { ...position, city_id: 7 },
  ],
  ['no city yet, while the user is located', none, { id: null, name: null }, { id: 0, name: '定位中' }, { ...position, city_id: '' }],
  ['nothing without any place', none, none, none, {}],
])('%s', (_, district, chosen, located, expected) => {
  appStore.changeUserLocalInfo({ id: 7, name: '长沙市', latitude: 28.2, longitude: 112.9 });
  expect(getDiffList(district, chosen, located)).toEqual(expected);
});
