/*
 * Tests `NearbyStore` against a hand-driven service, and the two text helpers of `places`.
 * Searches stay open until a test answers or refuses them, which lets it choose the order in which
 * replies arrive. After each step `rest` gives the store's promises time to run before anything is
 * checked.
 */
import type { nearbyWorkerService, Worker } from '~/services/nearbyWorkerService';
import { NearbyStore } from './NearbyStore';
import { cutAt, positionOf } from './places';

/**
 * A null `lat` makes a worker without a usable place; leaving it out gives a valid one.
 */
const worker = (id: number, lat: unknown = '28.2') => ({ id, name: '王师傅', location: { lat, lon: '112.9' } }) as Worker;
/**
 * A timer fires only after the pending promise callbacks have run, so awaiting it lets a whole
 * chain of them finish.
 */
const rest = () => new Promise(done => setTimeout(done));
const here = { latitude: 28.1, longitude: 112.9 };

function newStore(tags = [{ id: 31, name: '保洁' }]) {
  // One entry per search, in the order asked, with the functions that settle it.
  const asked: { query: object; answer: (list: Worker[]) => void; refuse: () => void }[] = [];
  const api = {
    fetchWorkTags: jest.fn(async () => ({ tag_list: tags })),
    searchWorkers: (query: object) =>
      new Promise((resolve, reject) => {
        asked.push({ query, answer: list => resolve({ list, page: {} }), refuse: () => reject({ message: '忙' }) });
      }),
  };
  return { store: new NearbyStore(api as unknown as typeof nearbyWorkerService), asked, api };
}

const ids = ({ workers }: NearbyStore) => workers.map(({ id }) => id);

test('the newest place wins; a failure keeps its workers; those without a place get no marker', async () => {
  const { store, asked } = newStore();
  // No query with latitude 0 is expected below: the first search belongs to the second move.
  store.moveTo({ latitude: 0, longitude: 112 });
  store.moveTo(here);
  await rest();
  store.moveTo({ latitude: '28.3', longitude: '112.8' });
  await rest();
  // The second search is answered before the first, so the late answer with worker 1 has to be
  // dropped. Worker 3 has no latitude and is missing from the result.
  asked[1]?.answer([worker(2), worker(3, null)]);
  await rest();
  asked[0]?.answer([worker(1)]);
  await rest();
  expect(asked.map(({ query }) => query)).toEqual([
    { lat: 28.1, lon: 112.9, tag_id: 31 },
    { lat: 28.3, lon: 112.8, tag_id: 31 },
  ]);
  expect([ids(store), store.state]).toEqual([[2], 'ready']);
  store.choose(2);
  // The same tag again: the third search fails, and worker 2 is still listed, though no longer
  // chosen.
  store.chooseTag(0);
  await rest();
  expect(store.chosen).toBeUndefined();
  asked[2]?.refuse();
  await rest();
  expect([ids(store), store.state]).toEqual([[2], 'failed']);
  // Another place than the current tag's: after this failure the list is empty, unlike the one
  // before.
  store.chooseTag(1);
  await rest();
  asked[3]?.refuse();
  await rest();
  expect([ids(store), store.state]).toEqual([[], 'failed']);
});

test('without tags the workers are asked for without one, and the tags again at the next place', async () => {
  const { store, asked, api } = newStore([]);
  store.moveTo(here);
  await rest();
  store.moveTo(here);
  await rest();
  // The query has no `tag_id` key at all, and two moves have fetched the tags twice.
  expect([asked[0]?.query, api.fetchWorkTags.mock.calls.length]).toEqual([{ lat: 28.1, lon: 112.9 }, 2]);
});

test.each([
  [
    { location: '112.98,28.19', latitude: 1, longitude: 2 },
    { latitude: 28.19, longitude: 112.98 },
  ],
  [
    { latitude: '28.19', longitude: '112.98' },
    { latitude: 28.19, longitude: 112.98 },
  ],
  [{ location: 'x' }, undefined],
  [{}, undefined],
])('the position of %j', (place, position) => {
  // The first row shows that `location` wins over the two fields and is read longitude first. Text
  // without a comma, or no place at all, gives undefined.
  expect(positionOf({ name: '五一广场', ...place })).toEqual(position);
});

test('a keyword is marked where it occurs first', () => {
  expect(cutAt('芙蓉区芙蓉广场', '芙蓉')).toEqual(['', '芙蓉', '区芙蓉广场']);
  expect(cutAt('芙蓉区', '五一')).toEqual(['芙蓉区', '', '']);
});
