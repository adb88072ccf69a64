/*
 * Checks that `searchedName` names the area that was picked, even when the store holds a city and
 * a district at once.
 */
import { runInAction } from 'mobx';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { searchedName } from './ClaimStore';

it.each([
  ['the whole city, though the user was located in one of its districts', 430100, '长沙市'],
  ['a district', 430102, '芙蓉区'],
])('names %s', (_, id, name) => {
  runInAction(() => {
    otoLocationStore.localData = { id: 430100, name: '长沙市' };
    otoLocationStore.district = { id: 430102, name: '芙蓉区' };
  });
  expect(searchedName(id)).toBe(name);
});
