/*
 * Tests what the app lays over its pages: a web page in a frame, the handover of a payment to
 * another app, and a forced update. Before each test the app is opened afresh and led to the demo
 * page with these entries. The phone's side is played by a control object, which is told what to
 * answer and records the calls made to it.
 */
import assert from 'node:assert/strict';
import { beforeEach, it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const item = (title: string) => app.text(title, -1);

beforeEach(async () => {
  await app.open({ token: 'sandbox-token' });
  for (const title of ['组件展示', '网页与提醒']) await item(title).click();
});

it('opens the web page of a link, and goes back through its pages', async () => {
  await item('支付页面').click();
  const page = app.page.frameLocator('iframe');
  await page.getByText('支付说明').click();
  await page.getByText('帮助中心').waitFor();
  // Goes back inside the web page first; leaving it altogether takes the close button.
  await app.button('返回').click();
  await page.getByText('应付 ¥99.80').waitFor();
  await item('关闭').click();
  await item('链接打开网页').waitFor();
});

it('hands the payment of a web page to its app', async () => {
  await item('支付页面').click();
  const pay = app.page.frameLocator('iframe').getByText('支付宝支付');
  // Pressed before the phone has been given its answers, the payment must end in the hint that the
  // Alipay app may not be installed.
  await pay.click();
  await app.page.getByText('请检查手机是否安装了支付宝App').waitFor();

  const control = await app.phone();
  await control.evaluate(host => {
    host.answer('app.canOpenURL', true);
    host.answer('app.openURL', true);
    host.answer('nativeMethod.getUrlSchemes', 'tovipay');
  });
  await pay.click();
  await app.page.waitForFunction(host => host.callsTo('app.openURL').length > 0, control);
  // Exactly one address is opened, and its scheme is the one the phone has just given.
  assert.deepEqual(await control.evaluate(host => host.callsTo('app.openURL')), [['tovipay://alipayclient/?orderSuffix=sandbox-order']]);
  assert.ok(await pay.isVisible());
});

it('keeps a forced update open until the new version is installed', async () => {
  await item('强制更新').click();
  const update = app.page.getByRole('button', { name: '立即更新' });
  await update.waitFor();
  assert.equal(await app.page.getByText('残忍拒绝').count(), 0);
  // Neither the key nor a tap beside the dialog may close it; the press on its button below would
  // fail otherwise.
  await app.page.keyboard.press('Escape');
  await app.page.mouse.click(20, 400);
  await update.click();
  await app.page.getByText('安装新版本').waitFor();
  assert.ok(await update.isVisible());
});
