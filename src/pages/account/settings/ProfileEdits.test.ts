/*
 * Runs ProfileEdits with a real UserStore against a fake server. The tests follow an edit from
 * typing or picking to what is sent, and check what the screen would show after a WeChat binding
 * that succeeded or failed.
 */
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply, type SentRequest } from '~/http/fakeServer';
import { wxGrant } from '~/native/wxGrant';
import { UserStore } from '~/stores/userStore';
import { ProfileEdits } from './ProfileEdits';

jest.mock('~/native/wxGrant', () => ({ wxGrant: jest.fn() }));
// A picked picture has no real file here, so a small Blob stands in for what would be uploaded.
jest.mock('~/host/files', () => ({ files: { formFile: async () => new Blob(['picture']) } }));
const toast = jest.spyOn(Toast, 'show').mockImplementation();
jest.spyOn(Toast, 'errorHandle').mockImplementation();

const pathOf = ({ url }: SentRequest) => new URL(url).pathname;
/**
 * The record of "/ucenter" already has the WeChat name and picture, as after a binding; other
 * paths succeed with an empty answer.
 */
const server = () =>
  fakeServer(request => reply(pathOf(request) === '/ucenter' ? { user: { nickname: '微信名', avatar: 'wx.png' }, wechat: {} } : {}));

let store: UserStore;
let edits: ProfileEdits;
beforeEach(() => {
  store = new UserStore();
  store.userinfo.user = { nickname: '旧名', avatar: 'old.png', mobile: '1' };
  edits = new ProfileEdits(store);
});

// Sixteen Chinese characters count 16 × 2 = 32 and just fit; one more "a" makes 33, and the
// earlier text stays. The emoji is two 16-bit units, so 29 + 4 = 33 is refused too.
test('a name over the limit is refused whole', () => {
  const full = '好'.repeat(16);
  edits.filterName(full);
  edits.filterName(`${full}a`);
  expect(edits.name).toBe(full);
  expect(toast).toHaveBeenLastCalledWith('最多输入32个字符');
  edits.filterName('a'.repeat(32));
  edits.filterName(`${'a'.repeat(29)}😀`);
  expect(edits.name).toBe('a'.repeat(32));
});

// The second tap comes while the first saving runs and sends nothing. An emptied name causes no
// request either, so the count stays at one.
test('saving sends what has changed, once for two taps', async () => {
  const sent = server();
  edits.filterName('新名');
  await Promise.all([edits.save(), edits.save()]);
  expect(sent.map(pathOf)).toEqual(['/user/nickname']);
  edits = new ProfileEdits(store);
  edits.filterName('');
  await edits.save();
  expect(sent).toHaveLength(1);
});

test.each([
  ['refused', false, '改过', 'picked.png'],
  ['granted', true, '微信名', 'wx.png'],
])('after WeChat was %s', async (_, isGranted, name, avatar) => {
  const sent = server();
  jest.mocked(wxGrant).mockImplementation(async () => {
    if (!isGranted) throw { message: '已取消微信登录' };
    return { nickname: '微信名', headimgurl: 'wx.png' } as Awaited<ReturnType<typeof wxGrant>>;
  });
  // The refused case gets the old record from the server, so the edits must win over it to pass.
  if (!isGranted) fakeServer(() => reply({ user: { nickname: '旧名', avatar: 'old.png' }, wechat: {} }));
  edits.filterName('改过');
  edits.takePicture({ path: 'picked.png' });
  // Going back from the picker without a choice must not drop the picture taken before.
  edits.takePicture(undefined);
  await edits.bindWechat();
  expect(edits).toMatchObject({ name, avatarSource: avatar });
  expect(sent.map(pathOf).includes('/weixin/bind')).toBe(isGranted);
});
