/*
 * Checks the user store against faked server replies, from loading and saving the profile to
 * signing out, income figures and payout data. Each test gets a new store, but `appStore`,
 * `merchantSession` and the balance kind live outside it and carry over between tests. Where
 * answers race, the test holds their resolvers in an array and releases them in an order of its
 * own.
 */
import { appStore } from '~/core/appStore';
import { merchantSession } from '~/core/merchantSession';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { wxGrant } from '~/native/wxGrant';
import { emptyWallet, noUser, userCenterApi } from '~/services/userCenterApi';
import { shopStore } from './shopStore';
import { UserStore } from './userStore';

jest.mock('~/native/wxGrant', () => ({ wxGrant: jest.fn() }));
jest.mock('~/core/navigationService', () => ({ navigationService: { resetMain: jest.fn() } }));
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const errorToast = jest.spyOn(Toast, 'errorHandle').mockImplementation();

const pathOf = ({ url }: SentRequest) => new URL(url).pathname;
const refusal = (message: string) => ({ body: { code: 500, message } });

let store: UserStore;
beforeEach(() => {
  // Forgets the recorded calls but keeps the stubbed implementations, so both toast spies stay
  // silent.
  jest.clearAllMocks();
  store = new UserStore();
});

describe('the user centre', () => {
  const answers: Record<string, unknown> = {
    '/ucenter': { user: { mobile: '13800000000' } },
    '/signin/main': { status: 1, jifen_name: '禾珠', credit_amount: 7 },
    '/user/order-num': { maker: { pay: '2' }, o2o: {} },
  };

  it('fills the user, the points and the order counts', async () => {
    fakeServer(request => reply(answers[pathOf(request)]));
    await expect(store.getUserCenter()).resolves.toBe(true);
    expect(store).toMatchObject({ userinfo: { user: { mobile: '13800000000' } }, jifen_name: '禾珠', credit_amount: 7 });
    expect(store.orderNum.maker.pay).toBe('2');
  });

  // `getSingOnInfo` catches its own failure and `getUserCenter` ignores the false it resolves to;
  // a refusal of the user or the order counts rejects the whole refresh.
  it.each([
    ['/signin/main', true],
    ['/user/order-num', false],
    ['/ucenter', false],
  ])('with %s refused succeeds: %s', async (path, succeeds) => {
    fakeServer(request => (pathOf(request) === path ? refusal('no') : reply(answers[pathOf(request)])));
    const result = store.getUserCenter();
    if (succeeds) await expect(result).resolves.toBe(true);
    else await expect(result).rejects.toMatchObject({ message: 'no' });
  });
});

describe('knowing the user', () => {
  // Installed while the tests are being collected, but it calls the real method until `beforeEach`
  // gives it an implementation, so the tests above still reach the fake server.
  const read = jest.spyOn(userCenterApi, 'getUserCenter');
  const userOf = (nickname: string) => ({ ...noUser, nickname });
  /** Each call waits for its own answer. */
  const answers: ((user: typeof noUser) => void)[] = [];
  beforeEach(() => {
    answers.length = 0;
    fakeServer(() => reply({}));
    appStore.saveToken('first');
    read.mockImplementation(() => new Promise(done => answers.push(done)));
  });
  afterAll(() => {
    read.mockRestore();
    appStore.clearLocal();
  });

  it('asks once, and again after a failure', async () => {
    // This one call takes no place in `answers`, so the resolver of the second request is the one
    // at index 0.
    read.mockRejectedValueOnce({ message: '超时' });
    const refused = [store.known(), store.known()];
    for (const wait of refused) await expect(wait).rejects.toEqual({ message: '超时' });
    expect([store.isKnown, read.mock.calls.length]).toEqual([false, 1]);
    const waiting = [store.known(), store.known()];
    answers[0]?.(userOf('小禾'));
    // The last `known()` runs before the released answer has been taken in, so it too joins the
    // pending request: two requests in all, the refused one included.
    for (const wait of [...waiting, store.known()]) await expect(wait).resolves.toMatchObject({ nickname: '小禾' });
    expect([store.isKnown, read.mock.calls.length]).toEqual([true, 2]);
  });

  it('does not wait for the points and the order counts', async () => {
    // Refuses the points and the order counts; the user comes from the spy. `known()` joins the
    // request that the refresh has already started, hence a single call.
    fakeServer(() => refusal('no'));
    const refresh = store.getUserCenter();
    const known = store.known();
    answers[0]?.(userOf('小禾'));
    await expect(known).resolves.toMatchObject({ nickname: '小禾' });
    await expect(refresh).rejects.toMatchObject({ message: 'no' });
    expect([store.isKnown, read.mock.calls.length]).toEqual([true, 1]);
  });

  it('keeps the newest answer', async () => {
    // Both requests go out at once, and the second takes the newer turn. The first answer arrives
    // last and is dropped.
    const refreshes = [store.getUserCenter(), store.getUserCenter()];
    answers[1]?.(userOf('新'));
    await refreshes[1];
    answers[0]?.(userOf('旧'));
    await refreshes[0];
    expect(store.userinfo.nickname).toBe('新');
  });

  it('takes nothing over from the last session', async () => {
    let pay: (wallet: typeof emptyWallet) => void = () => {};
    jest.spyOn(userCenterApi, 'getWalletData').mockReturnValueOnce(new Promise(done => (pay = done)));
    const wallet = store.updateWallet();
    const last = store.known();
    // The changed token puts the store's fields back to their first values, `asking` among them.
    // The next `known()` therefore sends its own request instead of joining the last user's.
    appStore.saveToken('second');
    const present = store.known();
    answers[0]?.(userOf('旧'));
    pay({ ...emptyWallet, balanceAmount: 88 });
    // `askUser` rejects with an empty message when the token changed on the way, as there is
    // nothing to tell the new user.
    await expect(last).rejects.toEqual({ message: '' });
    await wallet;
    expect(store).toMatchObject({ isKnown: false, userinfo: { nickname: '' }, userWallte: { balanceAmount: 0 } });
    answers[1]?.(userOf('新'));
    await expect(present).resolves.toMatchObject({ nickname: '新' });
  });
});

describe('saving the profile', () => {
  const file = new FormData();
  // After the title come the changes, the path that is refused, the paths expected to be called
  // and the toasts expected.
  it.each([
    ['nothing', {}, '', [], []],
    ['a name', { name: '小禾' }, '', ['/user/nickname'], ['保存成功']],
    ['both', { name: '小禾', file }, '', ['/user/nickname', '/user/avatar'], ['保存成功']],
    ['both, the name refused', { name: '小禾', file }, '/user/nickname', ['/user/nickname'], []],
    ['a picture that is refused', { file }, '/user/avatar', ['/user/avatar'], ['保存失败，请稍后重试']],
  ])('of %s', async (_, changes, refused, paths, toasts) => {
    const sent = fakeServer(request => (pathOf(request) === refused ? refusal('不行') : reply({ avatar_url: 'new.png' })));
    const saving = store.updateUserInfo(changes);
    // `updateUserInfo` runs up to its first request before it returns, so the flag is already
    // false here; with nothing to save it is true at once.
    expect(store.saveloadding).toBe(paths.length === 0);
    await saving;
    expect(store.saveloadding).toBe(true);
    expect(sent.map(pathOf)).toEqual(paths);
    expect(toast.mock.calls.flat()).toEqual(toasts);
    // A refused nickname goes to `errorHandle` with the server's error, a refused picture shows a
    // fixed text through `Toast.show`.
    expect(errorToast).toHaveBeenCalledTimes(refused === '/user/nickname' ? 1 : 0);
    expect(store.userinfo.user.avatar).toBe(toasts[0] === '保存成功' && 'file' in changes ? 'new.png' : undefined);
  });
});

it('signs out on this phone even when the server refuses', async () => {
  appStore.token = 'session';
  merchantSession.begin('merchant');
  // Without `business_name` the check below can pass only if the whole record is replaced by the
  // defaults, not just the nickname blanked.
  store.userinfo = { ...store.userinfo, nickname: '小禾', business_name: undefined as never };
  fakeServer(() => refusal('no'));
  await store.logout();
  expect([appStore.token, appStore.shopToken, shopStore.shopToken, store.userinfo.nickname]).toEqual(['', '', '', '']);
  expect(store.userinfo.business_name.mall_order_name).toBe('');
  expect(navigationService.resetMain).toHaveBeenCalledTimes(1);
  expect(hostControl.callsTo('nativeMethod.clearH5Data')).toHaveLength(1);
});

it('leaves nothing of a user to the next one, however the session ended', async () => {
  appStore.saveToken('first');
  Object.assign(store, { un_read_count: 3, userWallte: { balanceAmount: 88 }, userinfo: { ...store.userinfo, nickname: '小禾' } });
  fakeServer(() => reply({ un_read_count: 5 }));
  const counting = store.refreshUn_read_count();
  // Ends the session without `logout`: the clean-up hangs on the token itself. The count of 5
  // belongs to the old token and is dropped.
  appStore.clearLocal();
  await counting;
  expect(store).toMatchObject({ un_read_count: 0, userWallte: { balanceAmount: 0 }, userinfo: { nickname: '' } });
});

describe('binding WeChat', () => {
  it('takes over the WeChat profile', async () => {
    // The profile names the sex in words; the store keeps a code, here "2" for 女.
    jest.mocked(wxGrant).mockResolvedValue({ open_id: 'o', unionid: 'u', nickname: '小禾', sex: '女', headimgurl: 'h.png' });
    const sent = fakeServer(() => reply(null));
    await store.bindWechat();
    expect(sent.map(pathOf)).toEqual(['/weixin/oauth', '/weixin/bind']);
    expect(String(sent[1]?.body)).toContain('union_id=u');
    expect(store.userinfo).toMatchObject({
      user: { avatar: 'h.png', name: '小禾', sex: '2' },
      wechat: { nickname: '小禾', is_bind: true },
    });
  });

  it('writes nothing when the user goes back', async () => {
    jest.mocked(wxGrant).mockRejectedValue({ message: '已取消微信登录' });
    await store.bindWechat();
    expect(errorToast).toHaveBeenCalledWith({ message: '已取消微信登录' });
    expect(store.userinfo.wechat.is_bind).toBeUndefined();
  });
});

// Period 5 has no field of its own and falls back to `profit_today`.
it.each([
  [1, 'profit_today'],
  [4, 'profit_lastmoon'],
  [5, 'profit_today'],
] as const)('puts the income of period %s into %s', async (date, field) => {
  fakeServer(() => reply({ income_amount: '9.90' }));
  await store.getProfitDetail({ date });
  expect(store[field]).toMatchObject({ income_amount: '9.90' });
  store.clearProfitDetail();
  expect(store[field]).toEqual({});
});

it('keeps only the newest figures of a period, and none that come after the report was closed', async () => {
  const waiting: ((reply: object) => void)[] = [];
  const api = jest.spyOn(userCenterApi, 'getProfitDetail').mockImplementation(() => new Promise(resolve => waiting.push(resolve as never)));
  // Turns are counted by period, not by type: both requests have date 1, so the second overtakes
  // the first, which resolves undefined and writes nothing.
  const jd = store.getProfitDetail({ date: 1, type: 2 });
  const taobao = store.getProfitDetail({ date: 1, type: 1 });
  waiting[1]?.({ income_amount: '1' });
  waiting[0]?.({ income_amount: '2' });
  await expect(Promise.all([jd, taobao])).resolves.toEqual([undefined, true]);
  expect(store.profit_today).toEqual({ income_amount: '1' });

  const late = store.getProfitDetail({ date: 1, type: 0 });
  // Closing takes a turn in each period as well, so the answer still on its way is no longer the
  // newest.
  store.clearProfitDetail();
  waiting[2]?.({ income_amount: '3' });
  await late;
  expect(store.profit_today).toEqual({});
  api.mockRestore();
});

it('remembers each fan search once, the newest last', () => {
  // Goes from a to a, b; the empty text is ignored; the second a removes the first and is put at
  // the end.
  for (const text of ['a', 'b', '', 'a']) store.saveFansData(text);
  expect(store.searchFansRecord).toEqual(['b', 'a']);
});

it('asks for the unread count once in two seconds', async () => {
  jest.useFakeTimers();
  const sent = fakeServer(() => reply({ un_read_count: 3 }));
  // The first call sets `isLoading` before it waits, so the second returns without a request.
  await Promise.all([store.refreshUn_read_count(), store.refreshUn_read_count()]);
  expect(store.un_read_count).toBe(3);
  // The two seconds run from the handled answer, not from the request: at 1999 ms the store still
  // refuses, one more frees it.
  jest.advanceTimersByTime(1999);
  await store.refreshUn_read_count();
  expect(sent).toHaveLength(1);
  jest.advanceTimersByTime(1);
  await store.refreshUn_read_count();
  expect(sent).toHaveLength(2);
  jest.useRealTimers();
});

describe('the payout data', () => {
  // The kind is kept in `walletKind`, so a new store would not bring it back to "user".
  afterEach(() => {
    store.balance_type = 'user';
  });
  const infoOf = ({ query }: SentRequest) =>
    reply({ whole_money: new URLSearchParams(query).get('balance_type') === 'task' ? 66 : 1288, payment: [] });

  it('is never that of the other balance', async () => {
    fakeServer(infoOf);
    await store.getWithdrawalInfo();
    // Asked for the user balance and still on its way when the kind changes. The setter empties
    // the old data at once, and the late 1288 is dropped because its kind is no longer the current
    // one.
    const late = store.getWithdrawalInfo();
    store.balance_type = 'task';
    expect(store.withdrawalInfo.whole_money).toBe(0);
    await late;
    expect(store.withdrawalInfo.whole_money).toBe(0);
  });

  it('is kept by the step towards a withdrawal, for the screens that follow', async () => {
    fakeServer(infoOf);
    // The kind is switched before the request, so the answer of 66 matches the current balance and
    // is kept.
    await store.getPayoutStep('task');
    expect([store.balance_type, store.withdrawalInfo.whole_money, store.withdrawalInfo.payment]).toEqual(['task', 66, null]);
  });
});
