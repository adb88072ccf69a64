/*
 * Runs a real `ShopStore` against a fake server, screen and host, and checks what it holds, what
 * it sends and when it closes the screen. A test that needs other answers, a token or a host reply
 * sets them before `opened`, because loading starts at once in `open`. `opened` leaves the ending
 * function in `close`, which also runs after each test.
 */
import { appStore } from '~/core/appStore';
import { fakeScreen } from '~/core/fakeScreen';
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { fakeServer, reply } from '~/http/fakeServer';
import { appEvents } from '~/utils/appEvents';
import { ShopStore } from './ShopStore';

/**
 * Waits in real time, so that the chained fake requests can finish before anything is checked.
 */
const settle = () => new Promise(done => setTimeout(done, 20));
const screen = { ...fakeScreen(), isOnTop: jest.fn(() => true) };
/**
 * Keyed by URL path. The values are functions looked up at each request, so a test can swap one
 * between two loads.
 */
let answers: Record<string, () => unknown>;
let sent: ReturnType<typeof fakeServer>;
let toast: jest.SpyInstance;
let close: () => void;

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps return values, so a value changed by a test would
  // otherwise last into the next.
  screen.isOnTop.mockReturnValue(true);
  appStore.changeUserLocalInfo({ name: '长沙市', id: 1, latitude: 28, longitude: 112 });
  answers = {
    '/o2o/shop/detail': () => ({ shop_info: { id: 501, name: '湘味小馆' } }),
    '/o2o/shop-coupon/list': () => [{ id: 1 }],
    '/o2o/shop-evaluate/list': () => [{ content: '好', images: '[' }],
  };
  sent = fakeServer(async ({ url }) => {
    const answer = (answers[new URL(url).pathname] ?? (() => null))();
    // An `Error` in the table becomes a refusal with code 422 and its message. A path that is not
    // in the table is answered with null.
    return answer instanceof Error ? { body: { code: 422, message: answer.message } } : reply(answer);
  });
  toast = jest.spyOn(Toast, 'errorHandle').mockImplementation(() => undefined as never);
});
afterEach(() => {
  close();
  appStore.token = '';
  hostControl.reset();
});

const opened = async () => {
  const store = new ShopStore(501, screen, true);
  close = store.open();
  await settle();
  return store;
};
const sentTo = (path: string) => sent.filter(({ url }) => url.endsWith(path));

it('opens for a visitor without asking for a session; damaged pictures cost no review', async () => {
  const store = await opened();
  expect(store.detail?.shop_info.name).toBe('湘味小馆');
  expect(store.coupons).toHaveLength(1);
  // The default review carries `[` as its pictures, which is not valid JSON; the review must
  // arrive all the same, with an empty list.
  expect(store.reviews[0]).toMatchObject({ content: '好', images: [] });
  expect(sentTo('/auth/check-token')).toEqual([]);
  expect(sentTo('/statistic/bottom-click')).toEqual([]);
});

it('opens also when the session can not be checked', async () => {
  appStore.token = 'a';
  answers['/auth/check-token'] = () => new Error('稍后再试');
  const store = await opened();
  expect(toast).not.toHaveBeenCalled();
  // With a token set, the visit is counted although the check of the session was refused.
  expect(sentTo('/statistic/bottom-click')).toHaveLength(1);
  expect(store.detail).toBeDefined();
  expect(screen.close).not.toHaveBeenCalled();
});

it('closes when its first load fails; a later failure leaves what is shown', async () => {
  const store = await opened();
  answers['/o2o/shop/detail'] = () => new Error('稍后再试');
  // The event makes the open store load again, now with a refusal, while the earlier detail is
  // still held.
  appEvents.emit('shopNeedsListRefresh', {});
  await settle();
  expect(toast).toHaveBeenCalledTimes(1);
  expect(screen.close).not.toHaveBeenCalled();
  expect(store.detail).toBeDefined();
  close();

  // The refusal is still in place, so this new store has no detail to fall back on and must close
  // its screen.
  await opened();
  expect(screen.close).toHaveBeenCalledTimes(1);
});

describe('without a position', () => {
  // Runs after the outer `beforeEach` and replaces its position. Zeros count as no position.
  beforeEach(() => appStore.changeUserLocalInfo({ name: '', id: 0, latitude: 0, longitude: 0 }));

  it('finds the user first, and loads again with each position', async () => {
    hostControl.answer('eventManager.startLocation', { data: { latitude: 28.5, longitude: 112.5 } });
    const store = await opened();
    expect(store.detail).toBeDefined();
    // The position sent must be the one the host has just found, not the stored zeros.
    expect(new URLSearchParams(String(sentTo('/o2o/shop/detail')[0]?.body)).get('lat')).toBe('28.5');
    expect(sentTo('/statistic/bottom-click')).toHaveLength(1);

    close();
    // Sent after closing, so it must not cause a second request.
    hostControl.emit('eventManager.amap.location.onLocationResult', { data: { latitude: 29, longitude: 113 } });
    await settle();
    expect(sentTo('/o2o/shop/detail')).toHaveLength(1);
  });

  it('closes when the user refuses to tell it', async () => {
    hostControl.answer('permissions.ACCESS_COARSE_LOCATION', 'denied');
    await opened();
    expect(screen.close).toHaveBeenCalled();
    expect(sentTo('/o2o/shop/detail')).toEqual([]);
  });
});
