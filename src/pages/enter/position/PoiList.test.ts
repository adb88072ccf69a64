import { PoiList } from './PoiList';

jest.mock('~/feedback/Toast', () => ({ Toast: { show: jest.fn() } }));
const places = (...names: string[]) => names.map(name => ({ name, address: '', latitude: 1, longitude: 1 }));

test('a further page continues the search that filled the list', () => {
  const found = new PoiList();
  found.receive(places('五一广场'), 'normal');
  found.search('茶馆');
  expect(found.nextPage()).toBeUndefined(); // its answer could not be told from the search's
  found.receive(places('茶馆一', '茶馆二'), 'search');
  expect(found.nextPage()).toEqual({ page: 2, keyword: '茶馆' });
  expect(found.receive(null, 'loadMore')).toBe(true);
  expect(found.nextPage()).toEqual({ page: 2, keyword: '茶馆' });
  found.receive(places('茶馆三'), 'loadMore');
  found.choose(2);
  expect(found.chosen?.name).toBe('茶馆三');

  found.search(); // the map was moved
  found.receive(places('橘子洲', '天心阁', '坡子街'), 'normal');
  expect(found.chosen?.name).toBe('橘子洲');
  expect(found.nextPage()).toEqual({ page: 2, keyword: '' });
  found.receive([], 'loadMore');
  expect(found.nextPage()).toBeUndefined();
  expect(found.receive('error', 'search')).toBe(false);
});
