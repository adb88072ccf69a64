/*
 * Covers both guards between two users: late answers are dropped, and kept data is emptied at the
 * next sign-in. Both turn on the token in the shared `appStore`, so each test sets it first.
 */
import { appStore } from './appStore';
import { ifSignedIn } from './ifSignedIn';
import { emptyAtSignIn } from './nextUser';

test('only a signed-in user is asked for, and gets no answer of another one', async () => {
  const ask = jest.fn(async () => 'cart');
  appStore.clearLocal();
  expect(await ifSignedIn(ask)).toBeUndefined();
  expect(ask).not.toHaveBeenCalled();
  appStore.saveToken('first');
  expect(await ifSignedIn(ask)).toBe('cart');
  // Not awaited yet: the token changes while the answer is pending.
  const late = ifSignedIn(ask);
  appStore.saveToken('second');
  expect(await late).toBeUndefined();
});

test('a store keeps its data through a sign-out and is empty for the next user', () => {
  appStore.saveToken('first');
  let addresses = ['家'];
  emptyAtSignIn(() => {
    addresses = [];
  });
  appStore.clearLocal();
  expect(addresses).toEqual(['家']);
  appStore.saveToken('second');
  expect(addresses).toEqual([]);
});
