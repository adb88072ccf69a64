/*
 * Drives a PoiList by hand through search, receive and nextPage, without a map or any rendering.
 * The cases check which page and keyword come next, when paging waits or ends, and what becomes of
 * malformed entries.
 */
import { PoiList } from './PoiList';

// An empty further page shows a toast, which is mocked so that the model can run alone.
jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn() } }));
const places = (name: string, count = 10) =>
  Array.from({ length: count }, (_, index) => ({ name: name + index, address: '', latitude: 1, longitude: 1 }));

test('a further page continues the search that filled the list', () => {
  const found = new PoiList();
  found.receive(places('五一广场'), 'normal');
  found.search('茶馆');
  expect(found.nextPage()).toBeUndefined(); // its answer could not be told from the search's
  found.receive(places('茶馆'), 'search');
  expect(found.nextPage()).toEqual({ page: 2, keyword: '茶馆' });
  expect(found.receive(null, 'loadMore')).toBe(true);
  expect(found.nextPage()).toEqual({ page: 2, keyword: '茶馆' });
  found.receive(places('茶楼', 2), 'loadMore');
  found.choose(10);
  expect(found.chosen?.name).toBe('茶楼0');

  found.search(); // the map was moved
  found.receive(places('橘子洲'), 'normal');
  expect(found.chosen?.name).toBe('橘子洲0');
  expect(found.nextPage()).toEqual({ page: 2, keyword: '' });
  found.receive([], 'loadMore');
  expect(found.nextPage()).toBeUndefined();
  found.receive(places('五一广场', 3), 'search');
  expect(found.nextPage()).toBeUndefined(); // a short list has no second page
  expect(found.receive('error', 'search')).toBe(false);
});

// The three unusable entries and seven good ones make ten. The page counts as full by what
// arrived, not by what was kept, so page 2 is still offered.
test('a place without a name is left out and costs no others', () => {
  const found = new PoiList();
  const rest = places('茶馆', 7);
  expect(found.receive([null, {}, { name: null }, ...rest], 'normal')).toBe(true);
  expect(found.list).toEqual(rest);
  expect(found.nextPage()).toEqual({ page: 2, keyword: '' });
});
