/*
 * Checks buying, sharing and collecting as the user would meet them: which app or route opens,
 * what is sent, and what is left on the screen. Navigation and toasts are silenced spies, the
 * host's calls are recorded by hostControl, and the server answers from a table that a test may
 * change before it starts a flow. Whether the screen is in front is a plain variable, so a test
 * can take the user away in the middle of a request.
 */
import { appStore } from '~/core/appStore';
import { fakeScreen } from '~/core/fakeScreen';
import { navigationService } from '~/core/navigationService';
import { overlay } from '~/feedback/overlay/overlay';
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { DetailStore } from './DetailStore';
import { goodsFlows } from './goodsFlows';

const goToRoute = jest.spyOn(navigationService, 'goToRoute').mockImplementation();
const resetMain = jest.spyOn(navigationService, 'resetMain').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();

const goods = { item_id: '1', item_type: 'TM', title: '茶', jump_url: 'https://coupon', pict_url: 'https://pic/main', share_commission: 3 };

let isOnTop: boolean;
let sent: SentRequest[];
let answers: Record<string, unknown>;
// Sets up everything the tests change anew: recorded calls, the screen's place, the answers and
// the server.
beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
  isOnTop = true;
  answers = {
    'check-token': true,
    copywriting: { copywriting: '文案', copy_content: '口令' },
    poster: { poster_url: 'https://pic/poster' },
    'taobao-coupon': { is_bind: true, coupon_url: 'https://own-coupon', auth_url: 'https://bind' },
  };
  sent = fakeServer(async ({ url }) => {
    const name = url.split('/').at(-1) ?? '';
    const answer = answers[name];
    // A function as answer runs at the moment of the request, which lets a test make something
    // happen while the flow is waiting.
    if (typeof answer === 'function') return reply(answer());
    // A number stands for a refusal with that code.
    return typeof answer === 'number' ? { body: { code: answer, message: '请求失败' } } : reply(answer);
  });
});

/**
 * The record is passed as the list's knowledge, so the flows have their data without a fetchInfo.
 */
function open(type = 'TM', record: object = goods) {
  const store = new DetailStore('1', type, record);
  return {
    store,
    flows: goodsFlows(store, { ...fakeScreen(), isOnTop: () => isOnTop }),
  };
}
/**
 * Keeps the first argument of each call, the address.
 */
const openedIn = (app: string) => hostControl.callsTo(app).map(([address]) => address);

test.each([
  ['Taobao, with the user’s own coupon', 'TM', true, 'toviAlbc.authByUrl', 'https://own-coupon'],
  ['Taobao’s page for binding the account', 'JDZY', false, 'toviAlbc.authByUrl', 'https://bind'],
  ['the JD app', 'JD', true, 'toviJdlm.openJdAppByUrl', 'https://coupon'],
])('buying opens %s', async (_, type, is_bind, app, address) => {
  // Both addresses are offered each time, so is_bind alone decides between them for Taobao; JD is
  // expected to open the goods' own link.
  answers['taobao-coupon'] = { is_bind, coupon_url: 'https://own-coupon', auth_url: 'https://bind' };
  const { flows } = open(type);
  // Two taps at once must open the app a single time.
  await Promise.all([flows.buy(), flows.buy()]);
  expect(openedIn(app)).toEqual([address]);
});

test('buying needs a session, a link, and the user on the screen', async () => {
  answers['check-token'] = false;
  await open().flows.buy();
  expect(resetMain).toHaveBeenCalledTimes(1);
  // Emptied in place, because the fake server goes on writing to this same array.
  sent.length = 0;
  await open('TM', { ...goods, jump_url: '' }).flows.buy();
  // Without a link not even the session is checked.
  expect(sent).toEqual([]);
  // The user leaves during the check: the session is fine, yet nothing may open any more.
  answers['check-token'] = () => {
    isOnTop = false;
    return true;
  };
  await open().flows.buy();
  expect(openedIn('toviAlbc.authByUrl')).toEqual([]);
});

test('a session that could not be checked counts on', async () => {
  appStore.token = 'a';
  // Differs from the answer false above: a refused check says nothing about the session, so it
  // must not send the user back to the start.
  answers['check-token'] = 422;
  await open().flows.buy();
  expect(openedIn('toviAlbc.authByUrl')).toEqual(['https://own-coupon']);
  expect(resetMain).not.toHaveBeenCalled();
});

// The poster is drawn with the first picture and then takes its place, so a and b are shared as
// poster and b. The empty record of a banner that hasn't loaded is no picture, and the main one
// steps in.
test.each([
  ['the goods’ pictures behind the poster', ['https://pic/a', 'https://pic/b'], 'https://pic/a', ['https://pic/poster', 'https://pic/b']],
  ['the main picture while there are no others', [{}], 'https://pic/main', ['https://pic/poster']],
])('a share takes %s', async (_, banner, drawnWith, imgs) => {
  const { store, flows } = open();
  Object.assign(store, { banner });
  await flows.share();
  expect(new URLSearchParams(String(sent.find(({ url }) => url.endsWith('/poster'))?.body)).get('pict_url')).toBe(drawnWith);
  expect(goToRoute).toHaveBeenCalledWith('share', { type: 'TM', imgs, copywriting: '文案', tpwd: '口令', share_commission: 3 });
  // The overlay shown during the share has to be gone at the end.
  expect(overlay.entries()).toEqual([]);
});

test('a share without Taobao’s consent asks for it', async () => {
  answers.poster = 404;
  answers['taobao-coupon'] = { is_bind: false, coupon_url: '', auth_url: 'https://bind' };
  await open().flows.share();
  // The binding page opens after share itself has ended, hence the extra turn of the event loop.
  await new Promise(setImmediate);
  expect(toast).toHaveBeenCalledWith('请先授权');
  expect([openedIn('toviAlbc.authByUrl'), overlay.entries()]).toEqual([['https://bind'], []]);
});

test('the back key gives a share up', async () => {
  const back = jest.spyOn(navigationService, 'goBack').mockImplementation(() => {
    isOnTop = false;
  });
  // Presses back while the first request is under way; the flow must then neither ask for the
  // poster nor open the share page.
  answers.copywriting = () => {
    overlay.handleBack();
    return {};
  };
  await open().flows.share();
  expect(back).toHaveBeenCalled();
  expect([goToRoute.mock.calls, overlay.entries(), sent.some(({ url }) => url.endsWith('/poster'))]).toEqual([[], [], false]);
});

test('the heart follows a favourite that was kept, not one that was refused', async () => {
  const { store, flows } = open();
  await flows.collect();
  // The record says nothing about the favourite, and while that is unknown a tap sends nothing.
  expect(sent).toEqual([]);
  store.collectDone(false);
  const { flows: again } = open('TM', { ...goods, isCollect: true });
  await again.collect();
  expect(sent.at(-1)?.url).toContain('/favorite/delete');
  answers.add = 422;
  // Uses the first store, now known to be no favourite: the request goes to add, is refused, and
  // the state must remain false.
  await goodsFlows(store, fakeScreen()).collect();
  expect([sent.at(-1)?.url.includes('/favorite/add'), store.bottomMenuInfo.isCollect]).toEqual([true, false]);
  expect(toast).toHaveBeenLastCalledWith('收藏失败');
});
