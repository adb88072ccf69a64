/*
 * Checks the requests that the payout and favourite services send, using a fake server that
 * records each request and gives a fixed reply.
 */
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { userStore } from '~/stores/userStore';
import { favoriteApi } from './favoriteApi';
import { withdrawApi } from './withdrawApi';

const pathOf = (request?: SentRequest) => new URL(request?.url ?? '').pathname;

test('the payout account is asked for the wallet that the user came from', async () => {
  const sent = fakeServer(() => reply({}));
  // Differs from the argument below on purpose: the wallet in the store has to win over the one
  // passed in.
  userStore.balance_type = 'task';
  await withdrawApi.getUserInfo({ balance_type: 'user' });
  // The store is shared, so the value is set back for the tests that follow.
  userStore.balance_type = 'user';
  expect(new URLSearchParams(sent[0]?.query).get('balance_type')).toBe('task');
});

test('the agreement text is found under its path', async () => {
  const sent = fakeServer(() => reply('协议'));
  await withdrawApi.vezeDiriAgreeMent({ key: 'Agreement', category: 'app_config_withdraw' });
  expect(pathOf(sent[0])).toBe('/config/index/get-field');
});

// Each row holds the old status, the expected path, the server's reply and the resulting status.
// The result is the opposite of the old status.
test.each([
  [false, '/favorite/add', 1, true],
  [true, '/favorite/delete', null, false],
])('a favourite that is one already: %s', async (oldStatus, path, data, result) => {
  const sent = fakeServer(() => reply(data));
  await expect(favoriteApi.doCollect({ oldStatus, item_id: 5, type: 'TB' })).resolves.toBe(result);
  expect(pathOf(sent[0])).toBe(path);
  expect(String(sent[0]?.body)).toContain('item_id=5');
  // `oldStatus` only selects the path and must not reach the server.
  expect(String(sent[0]?.body)).not.toContain('oldStatus');
});
