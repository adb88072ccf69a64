/*
 * Tests how CommunitySettingStore orders its requests and which answers it still accepts. Both
 * calls of the service are spied on: known gives a store that has read its settings, and hold
 * keeps each update open until the test accepts or refuses it. That lets a test place a new
 * choice, a reading or a change of user exactly between a request and its answer.
 */
import { appStore } from '~/core/appStore';
import { Toast } from '~/feedback/Toast';
import { type CommentSettings, socialService } from '../socialService';
import { CommunitySettingStore } from './communitySettingStore';

const getSetting = jest.spyOn(socialService, 'getSetting');
/**
 * The cast allows null as an answer and gives the recorded calls one argument, the settings.
 */
const updateSetting = jest.spyOn(socialService, 'updateSetting') as unknown as jest.SpyInstance<Promise<unknown>, [CommentSettings]>;
jest.spyOn(Toast, 'errorHandle').mockReturnValue();
const refusal = { code: 422, message: '设置失败' };
/**
 * setImmediate fires after the waiting promise callbacks, so the store has handled an answer and
 * sent its next request before the test looks.
 */
const settle = () => new Promise(done => setImmediate(done));

async function known() {
  const store = new CommunitySettingStore();
  getSetting.mockResolvedValue({ comment_policy: 0, comment_count_show: 1 });
  await store.init();
  return store;
}
const shown = ({ comment_policy, comment_count_show }: CommunitySettingStore) => [comment_policy, comment_count_show];

/** Each request waits until the test answers it. */
function hold() {
  const answers: { accept: () => void; refuse: (error?: object) => void }[] = [];
  updateSetting.mockImplementation(
    () => new Promise((done, fail) => answers.push({ accept: () => done(null), refuse: (error = refusal) => fail(error) })),
  );
  // The index follows the order in which the updates were sent, from 0.
  return async (index: number, how: 'accept' | 'refuse', error?: object) => {
    answers[index]?.[how](error);
    await settle();
  };
}

beforeEach(() => jest.clearAllMocks());

test('nothing is changed before the settings of the user are known', async () => {
  const store = new CommunitySettingStore();
  getSetting.mockRejectedValue(refusal);
  await store.init();
  // Ignored, as the failed reading left nothing accepted to change.
  store.setCount_show(1);
  expect(updateSetting).not.toHaveBeenCalled();
  expect([store.isKnown, store.hasFailed]).toEqual([false, true]);
});

// The first choice goes out as policy 1, count 1; the next two wait and go together as 2 and 0.
// When that is refused, the policy is still the refused 2 and returns to the accepted 1. The count
// has meanwhile become 1, not the refused 0, so it stays. The result equals what was accepted, so
// no third request follows.
test('one request at a time; a refusal takes back its own change and leaves a newer one', async () => {
  const store = await known();
  const answer = hold();
  store.setPolicy(1);
  store.setPolicy(2);
  store.setCount_show(0);
  expect(updateSetting.mock.calls).toEqual([[{ comment_policy: 1, comment_count_show: 1 }]]);
  await answer(0, 'accept');
  expect(updateSetting.mock.calls[1]).toEqual([{ comment_policy: 2, comment_count_show: 0 }]);
  store.setCount_show(1);
  await answer(1, 'refuse');
  expect(shown(store)).toEqual([1, 1]);
  expect(updateSetting).toHaveBeenCalledTimes(2);
});

// Here the reading begins first, and the change moves turn on, which makes its answer void.
test('settings that were asked for before a change come too late', async () => {
  const store = await known();
  const answer = hold();
  const reading = store.init();
  store.setPolicy(2);
  await reading;
  await answer(0, 'accept');
  expect(shown(store)).toEqual([2, 1]);
});

// Here turn is the same before and after the reading; isSending is what drops its answer.
test('settings that are read while a change is on its way do not undo it', async () => {
  const store = await known();
  const answer = hold();
  store.setPolicy(2);
  await store.init();
  expect(shown(store)).toEqual([2, 1]);
  await answer(0, 'accept');
  expect(shown(store)).toEqual([2, 1]);
});

// The refusal alone would put the policy back to the accepted 0, so the 2 must come from a second
// reading.
test('after a lost answer the server is asked what it holds', async () => {
  const store = await known();
  const answer = hold();
  store.setPolicy(2);
  getSetting.mockResolvedValue({ comment_policy: 2, comment_count_show: 1 });
  await answer(0, 'refuse', { code: 500, message: '网络不佳，请稍后再试' });
  expect(shown(store)).toEqual([2, 1]);
});

// The new token makes the store forget, which shows 2 and 0 again. The late acceptance then finds
// another token and stores nothing.
test('the next user starts anew, whatever is still on its way', async () => {
  const store = await known();
  const answer = hold();
  store.setPolicy(1);
  appStore.token = 'another';
  await answer(0, 'accept');
  expect([store.isKnown, ...shown(store)]).toEqual([false, 2, 0]);
});
