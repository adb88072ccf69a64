/*
 * Runs the app in a browser page and checks how a session and the messages behave together. A test
 * opens the app with or without a token, often goes to the messages by a notification event, and
 * compares what the page shows or which requests it sends. All tests share one `app` handle for
 * the page and for the server's answers. Failures are set after the app has started, so that they
 * hit the step under test and not the start.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();

/** By tapping a notification. */
const openMessages = async () =>
  (await app.phone()).evaluate(control => control.emit('push.notification', { notificationEventType: 'notificationOpened' }));

it('an ended session leads from a page for users to the sign-in, with the reason', async () => {
  await app.open({ token: 'sandbox-token' });
  await app.text('设置').waitFor();
  // The app has started with a working session by now, so this 401 ends it in the middle of use.
  // Its message must reappear as the reason at the sign-in.
  await app.control('fail', { path: '/tbk/notice/messagelist', code: 401, message: '登录已失效' });
  await openMessages();
  await app.text('登录已失效').waitFor();
  await app.label('请输入手机号码').waitFor();
});

it('leads a visitor from the messages to the sign-in, and back to its form as they left it', async () => {
  const { text, label } = app;
  const reason = text('您当前未登陆，请前往登陆');
  await app.open();
  await app.page.getByTestId('tab-0').waitFor();
  await openMessages();
  await reason.waitFor();
  await label('请输入手机号码').fill('13800000001');
  await app.settled();
  await app.pass(2000);
  // The old reason has to go first. Otherwise the next wait for it would be met by the message
  // still on show, not by a second refusal.
  await reason.waitFor({ state: 'hidden' });

  await openMessages();
  await reason.waitFor();
  await text('系统消息').waitFor({ state: 'detached' });
  await app.settled();
  // The eleven digits filled in above are shown in groups of 3, 4 and 4. Finding them again proves
  // that the second visit ended at the same form and not at an empty one.
  assert.equal(await label('请输入手机号码').inputValue(), '138 0000 0001');
});

it('keeps a changed nickname over a restart', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  const openSettings = () => page.getByText('设置', { exact: true }).first().click();
  const name = page.getByPlaceholder('1-32个字符');
  await openSettings();
  await page.getByLabel('清空昵称').click();
  await name.fill('青禾的小店');
  await page.getByText('保存', { exact: true }).click();
  await page.getByText('保存成功').waitFor();
  await page.reload();
  await openSettings();
  await page.getByLabel('清空昵称').waitFor();
  assert.equal(await name.inputValue(), '青禾的小店');
});

it('asks once for a page of messages that fails, and again when the user returns to the end', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  let asked = 0;
  page.on('request', request => {
    if (/messagelist\?page=2&message_type=1/.test(request.url())) asked += 1;
  });
  await page.getByText('设置', { exact: true }).first().waitFor();
  await openMessages();
  await page.getByText('订单已发货').first().waitFor();
  await app.settled();
  // The first page is loaded, so only later ones fail, and 100 failures outlast the test: a
  // needless repeat would fail too and be counted.
  await app.control('fail', { path: '/tbk/notice/messagelist', code: 500, message: '服务器忙', times: 100 });
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 6000);
  await page.getByText('服务器忙').waitFor();
  await app.settled();
  // Without this pause a repeat that comes a little later would escape the count.
  await app.pass(1500);
  assert.equal(asked, 1);
  await page.mouse.wheel(0, -800);
  await app.pass(300);
  await page.mouse.wheel(0, 6000);
  await app.until(() => asked > 1);
  await app.settled();
  // `until` ends at the second request; after settling, a third would show here.
  assert.equal(asked, 2);
});

it('shows the messages to the last one, also after reopening', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  // A set keeps the order of insertion, so the comparison below also proves that the pages were
  // first asked for in the order 1, 2, 3.
  const asked = new Set<string | null>();
  page.on('request', request => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.endsWith('/messagelist') && searchParams.get('message_type') === '1') asked.add(searchParams.get('page'));
  });
  await page.getByText('设置', { exact: true }).first().waitFor();
  for (const _ of [1, 2]) {
    asked.clear();
    await openMessages();
    await page.getByText('系统消息').waitFor();
    await page.mouse.move(180, 400);
    await app.until(
      () => asked.has('3'),
      () => page.mouse.wheel(0, 1500),
    );
    await app.settled();
    assert.deepEqual([...asked], ['1', '2', '3']);
    await page.getByLabel('返回').last().click();
    // The second round waits for the same title and would find the closing screen if it were still
    // there.
    await page.getByText('系统消息').waitFor({ state: 'detached' });
  }
});
