/*
 * Walks through the ways to sign in: SMS code, password, WeChat, one tap, and registration with or
 * without an invite code. Most tests open the form with openSignIn, fill it with enterCode, send
 * it with submit and end in expectSignedIn, which also looks at the stored token. Server settings
 * and prepared phone answers have to be in place before the step that reads them.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;
/**
 * Gives null while nobody is signed in, as localStorage does for a key that isn't set.
 */
const storedToken = () => app.page.evaluate(() => localStorage.getItem('tovi-secure.token'));

const openGatedTab = () => app.page.getByTestId('tab-3').click();

/** Opens the sign-in as a signed-out user meets it, with the agreement ticked. */
async function openSignIn() {
  await app.open();
  await openGatedTab();
  await text('立即登录').click();
  // This is a toggle: a second click, as in the first test, takes the tick away again.
  await label('同意协议').click();
}

/**
 * Waits for the notice that the code was sent before it types one. The default 1234 is accepted by
 * the test server, while 4321 is refused.
 */
async function enterCode(mobile: string, code = '1234') {
  await label('请输入手机号码').fill(mobile);
  await text('获取验证码').click();
  await text('验证码发送成功').waitFor();
  await label('短信验证码').fill(code);
}

async function submit() {
  await text('确定').click();
}

async function expectSignedIn(message: string) {
  await text(message).waitFor();
  await text('组件展示').waitFor(); // the home tab
  assert.ok(await storedToken());
}

it('signs in by SMS code, after a wrong one, and only with the agreement ticked', async () => {
  await openSignIn();
  await label('同意协议').click();
  // The code is wrong too, yet the first complaint is about the agreement: it is checked before
  // the code.
  await enterCode('13800000001', '4321');
  await submit();
  await text('请勾选协议～').waitFor();
  await label('同意协议').click();
  await submit();
  await text('验证码错误').waitFor();
  await label('短信验证码').fill('1234');
  await submit();
  await expectSignedIn('登录成功');
});

it('signs in by password, out, and in again', async () => {
  await openSignIn();
  await text('密码登录').click();
  await label('请输入手机号码').fill('13800000001');
  await label('请输入密码').fill('abc123');
  await submit();
  await expectSignedIn('登录成功');

  await text('设置').click();
  await text('退出登录').click();
  await text('手机验证码登录').waitFor();
  assert.equal(await storedToken(), null);
  // The agreement isn't ticked again here, and the sign-in still goes through.
  await enterCode('13800000001');
  await submit();
  await expectSignedIn('登录成功');
});

it('a sign-in answered late leaves the page that the user has gone on to', async () => {
  await openSignIn();
  await enterCode('13800000001');
  // The hold has to stand before submit sends the request. asked resolves when it has arrived, and
  // release lets the answer go.
  const user = await app.hold('/ucenter');
  await submit();
  await user.asked;
  await label('返回').click();
  await text('设置').click();
  await text('退出登录').waitFor();
  user.release();
  await text('登录成功').waitFor();
  // isVisible doesn't wait, so a late change of page must have had its time before the check.
  await app.settled();
  assert.ok(await text('退出登录').isVisible());
});

it('lets a digit in the middle of the mobile be corrected', async () => {
  await openSignIn();
  const mobile = label('请输入手机号码');
  await mobile.fill('13800000001');
  await mobile.evaluate(input => (input as HTMLInputElement).setSelectionRange(4, 4)); // behind the blank
  // In 138 0000 0001 the first Backspace steps over the blank, the second removes the 8, and the 9
  // takes its place.
  for (const key of ['Backspace', 'Backspace', '9']) await mobile.press(key);
  assert.equal(await mobile.inputValue(), '139 0000 0001');
});

it('turns an unknown mobile into a registration by invite code', async () => {
  await openSignIn();
  await enterCode('13900000009');
  await submit();
  // The code is looked up as soon as it is filled in, without submit. The right one must be
  // answered before the form is sent.
  await label('请输入邀请码').fill('A1B2C4');
  await text('邀请码不存在').waitFor();
  await label('请输入邀请码').fill('A1B2C3');
  await text('小**').waitFor();
  await submit();
  await expectSignedIn('注册成功');
});

it('registers an unknown mobile at once where no invite code is asked for', async () => {
  // Set before the app opens, since it reads its configuration at the start.
  await app.control('config', { register_invitation_type: 2 });
  await openSignIn();
  await enterCode('13900000009');
  await submit();
  await expectSignedIn('注册成功');
});

it('ties a new WeChat user to the account of a mobile number', async () => {
  await openSignIn();
  await text('微信登录').click();
  await text('绑定手机号').waitFor();
  await enterCode('13800000001');
  await submit();
  await expectSignedIn('微信绑定成功');
});

it('signs in with one tap, or by SMS code where that fails', async () => {
  const startSignIn = async () => {
    await openGatedTab();
    await text('立即登录').click();
  };
  // The event and its payload go in as an argument, because a function run in the page can't see
  // the variables of the test.
  const emit = async (event: string, payload?: object) =>
    (await app.phone()).evaluate((control, [name, data]) => control.emit(`toviShanyan.${name}`, data), [event, payload] as const);

  await app.control('config', { login: { shanyan: true } });
  await app.open();
  await startSignIn();
  await text('手机验证码登录').waitFor(); // a browser has no SIM card
  await label('返回').click();

  // From now on the phone reports that its own sign-in page has opened, so no SMS form appears
  // until otherLogin is emitted.
  await (await app.phone()).evaluate(control => control.answer('toviShanyan.openLoginAuth', { code: 1000 }));
  await startSignIn();
  await text('立即登录').waitFor({ state: 'hidden' });
  await emit('otherLogin');
  await label('请输入手机号码').waitFor();
  await label('返回').click();
  await label('请输入手机号码').waitFor({ state: 'hidden' });
  // The user has come back from the SMS form, and the one tap must still count.
  await emit('onekeyLoginResult', { code: '1000', result: { token: 'sy-1' } });
  await expectSignedIn('登录成功');
});
