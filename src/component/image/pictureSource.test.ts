/*
 * Covers two separate decisions about one address: what is loaded, and whether the grey ground
 * shows. They can differ: a file or data address is loaded as it stands and still counts as a
 * placeholder.
 */
import { isPlaceholder, pictureSource } from './pictureSource';

test.each([
  ['http://h/a.png', 'http://h/a.png', false],
  ['//h/a.png', 'https://h/a.png', true],
  ['h:8080/a.png', 'https:h:8080/a.png', true],
  ['file:///cache/poster.jpg', 'file:///cache/poster.jpg', true],
  ['content://media/7', 'content://media/7', true],
  ['data:image/png;base64,AA', 'data:image/png;base64,AA', true],
])('%s is loaded from %s', (text, uri, placeholder) => {
  expect(pictureSource(text)).toEqual({ uri });
  expect(isPlaceholder(text)).toBe(placeholder);
});

test("a missing address asks for nothing, and the app's own pictures pass unchanged", () => {
  expect(pictureSource('')).toBeUndefined();
  expect(pictureSource(7)).toBe(7);
  // An empty `uri` counts like a missing one, in a record as well.
  expect([undefined, '', { uri: '' }, { uri: undefined }].map(isPlaceholder)).toEqual([true, true, true, true]);
  expect([7, { uri: 'https://h/a.png' }].map(isPlaceholder)).toEqual([false, false]);
});
