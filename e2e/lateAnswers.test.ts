import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;
const tab = (index: number) => app.page.getByTestId(`tab-${index}`);

const openMessages = async () =>
  (await app.phone()).evaluate(control => control.emit('push.notification', { notificationEventType: 'notificationOpened' }));

it('a late refusal leaves the form of a visitor who is signing in as it is', async () => {
  const path = '/tbk/hao-dan-ku/get-fast-buy';
  const late = await app.hold(path);
  await app.control('fail', { path, code: 401, message: '请登录' });
  await app.open();
  await late.asked;
  await tab(4).click();
  await label('请输入手机号码').fill('13800000001');
  const refusal = app.page.waitForResponse(reply => reply.url().includes(path));
  late.release();
  await (await refusal).finished();
  await app.pass(1000);
  assert.equal(await label('请输入手机号码').inputValue(), '138 0000 0001');
});

it('a splash ad leads into the merchant entry, which asks the server first', async () => {
  const link = { type: 'functional', data: { name: 'EnterOne', type: 'zy' } };
  await app.control('config', { loading: { ad: { screen_advert: 1, display_time: 30, app_function: link } } });
  await app.open({ token: 'sandbox-token' });
  await label('广告').click();
  await text('个人入驻').waitFor();
});

it('a notification that is tapped while the app starts opens its page once the splash ad is over', async () => {
  await app.control('config', { loading: { ad: { screen_advert: 1, display_time: 30 } } });
  const start = await app.hold('/config/index');
  await app.open({ token: 'sandbox-token' });
  await start.asked;
  await openMessages();
  start.release();
  await text('跳过').click();
  await text('订单已发货').waitFor();
  await label('返回').click();
  await tab(0).waitFor();
});

it('staff see what became of a write-off, however long its answer takes', async () => {
  await app.control('order', { id: 8003, shop_id: 501, lines: [{ used: 0 }] });
  await openDashboard(app);
  await text('快速核销').click();
  await text('手动输入').click();
  await label('请输入凭证码').fill('600200800300');
  await button('确定').click();
  await button('确认核销').waitFor();
  const answer = await app.hold('/api/order/card-destroy');
  await button('确认核销').click();
  await answer.asked;
  await app.page.keyboard.press('Escape');
  answer.release();
  await text('核销成功').waitFor();
});

it('a page that opens late stays closed when comments were opened meanwhile', async () => {
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '邻里圈' };
  await app.control('config', { tabs: [{ key: 'vqcommunity', config, pages: 'vqcommunity' }] });
  await app.open({ token: 'sandbox-token' });
  const comments = button(/^评论 \d+$/);
  await comments.waitFor();
  await app.still(async () => {
    await label('消息通知').click();
    await comments.click();
  });
  await text(/^全部评论/).waitFor();
  await app.pass(1500);
  await label('关闭').click();
  await comments.waitFor();
  assert.equal(await app.page.getByText('消息通知', { exact: true }).count(), 0);
});
