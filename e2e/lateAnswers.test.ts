import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;
const tab = (index: number) => app.page.getByTestId(`tab-${index}`);

/** Holds the next answer of this path back until it is let go, as `body` if one is given. */
async function holdBack(path: RegExp, body?: object) {
  let letGo = () => {};
  const isFree = new Promise<void>(free => {
    letGo = free;
  });
  const asked = app.page.waitForRequest(path);
  await app.page.route(
    path,
    async route => {
      await isFree;
      if (body) await route.fulfill({ json: body, headers: { 'access-control-allow-origin': '*' } });
      else await route.fallback();
    },
    { times: 1 },
  );
  return {
    asked,
    async arrive() {
      const answer = app.page.waitForResponse(path);
      letGo();
      await (await answer).finished();
      await app.page.waitForLoadState('networkidle');
    },
  };
}

const openMessages = async () =>
  (await app.phone()).evaluate(control => control.emit('push.notification', { notificationEventType: 'notificationOpened' }));

it('a late refusal leaves the form of a visitor who is signing in as it is, and brings nobody back who left it', async () => {
  const late = await holdBack(/get-fast-buy(\?|$)/, { code: 401, message: '请登录' });
  await app.open();
  await late.asked;
  await tab(4).click();
  await label('请输入手机号码').fill('13800000001');
  await late.arrive();
  assert.equal(await label('请输入手机号码').inputValue(), '138 0000 0001');

  // Still without a session, the personal centre leads to the sign-in again.
  const next = await holdBack(/get-fast-buy(\?|$)/, { code: 401, message: '请登录' });
  await app.page.keyboard.press('Escape');
  await next.asked;
  await tab(4).click();
  await label('请输入手机号码').waitFor();
  await app.page.keyboard.press('Escape');
  await tab(0).waitFor();
  await next.arrive();
  await tab(0).click();
  assert.equal(await label('请输入手机号码').count(), 0);
});

it('a splash ad leads into the merchant entry, which asks the server first', async () => {
  const link = { type: 'functional', data: { name: 'EnterOne', type: 'zy' } };
  await app.control('config', { loading: { ad: { screen_advert: 1, display_time: 30, app_function: link } } });
  await app.open({ token: 'sandbox-token' });
  await label('广告').click();
  await text('商家入驻').waitFor();
});

it('a notification that is tapped while the app starts opens its page once the splash ad is over', async () => {
  await app.control('config', { loading: { ad: { screen_advert: 1, display_time: 30 } } });
  const start = await holdBack(/config\/index/);
  await app.open({ token: 'sandbox-token' });
  await start.asked;
  await openMessages();
  await start.arrive();
  await text('跳过').click();
  await text('订单已发货').waitFor();
  await label('返回').click();
  await tab(0).waitFor();
});

it('staff learn of a write-off however long its answer takes', async () => {
  await app.control('order', { id: 8003, shop_id: 501, lines: [{ used: 0 }] });
  await openDashboard(app);
  await text('快速核销').click();
  await text('手动输入').click();
  await label('请输入凭证码').fill('600200800300');
  await button('确定').click();
  await button('确认核销').waitFor();
  const answer = await holdBack(/card-destroy/);
  await button('确认核销').click();
  await answer.asked;
  await app.page.keyboard.press('Escape');
  await answer.arrive();
  await text('核销成功').waitFor();
});

it('what was tapped just before another screen opened stays closed', async () => {
  const config = { active_icon: '', unactive_icon: '', business_id: 0, business_alias: '邻里圈' };
  await app.control('config', { tabs: [{ key: 'vqcommunity', config, pages: 'vqcommunity' }] });
  await app.open({ token: 'sandbox-token' });
  const comments = button(/^评论 \d+$/);
  await comments.waitFor();
  await comments.click();
  await openMessages();
  await text('订单已发货').waitFor();
  await app.page.waitForTimeout(1200); // the tap acts after a second
  assert.equal(await text(/^全部评论/).count(), 0);
});
