/*
 * Exercises the JSON storage on top of the key-value store that holds its texts. Most steps go
 * through `Storage` alone; `keyValue` is touched directly to plant an unreadable text or to make
 * single calls fail. Each test works on keys of its own, so none builds on what another left
 * behind.
 */
import { keyValue } from '~/host/keyValue';
import { Storage } from './storage';

afterEach(() => jest.restoreAllMocks());

test('what was set is read back; nothing stored is null, an unreadable text undefined', async () => {
  await Storage.set('record', { a: 1 });
  expect(await Storage.get('record')).toEqual({ a: 1 });
  await Storage.delete('record');
  expect(await Storage.get('record')).toBeNull();
  await keyValue.set('broken', '{');
  expect(await Storage.get('broken')).toBeUndefined();
});

test('a search history keeps its newest text first and once', async () => {
  await Storage.set('history', ['a', 'b']);
  // Putting 'b' in front gives b, a, b; of repeats the first is kept, so the older one goes.
  expect(await Storage.unshift('history', 'b')).toEqual(['b', 'a']);
  expect(await Storage.push('history', 'b', 'c')).toEqual(['b', 'a', 'c']);
  // A stored value that is no list counts as an empty one, so the push replaces the record.
  await Storage.set('history', { a: 1 });
  expect(await Storage.push('history', 'x')).toEqual(['x']);
});

test('calls made at once on one key lose nothing', async () => {
  await Promise.all([Storage.push('list', 1), Storage.push('list', 2), Storage.unshift('list', 3)]);
  expect(await Storage.get('list')).toEqual([3, 1, 2]);

  // Not awaited on purpose: the `get` below waits in the same key's queue behind both updates.
  void Storage.update('draft', { title: 'a' });
  void Storage.update('draft', { text: 'b' });
  expect(await Storage.get('draft')).toEqual({ title: 'a', text: 'b' });
  await Storage.update('draft', 'text');
  expect(await Storage.get('draft')).toBe('text');
});

test('a failing store rejects nothing and is not written over', async () => {
  await Storage.set('tasks', ['a']);
  // One rejection is for the read in `push`, one for the read in `update`; the `get` after them
  // reaches the real store again.
  jest.spyOn(keyValue, 'get').mockRejectedValueOnce(new Error('busy')).mockRejectedValueOnce(new Error('busy'));
  expect(await Storage.push('tasks', 'b')).toBeUndefined();
  await Storage.update('tasks', { b: 1 });
  expect(await Storage.get('tasks')).toEqual(['a']);

  jest.spyOn(keyValue, 'set').mockRejectedValueOnce(new Error('full'));
  await expect(Storage.set('tasks', [])).resolves.toBe(false);
});
