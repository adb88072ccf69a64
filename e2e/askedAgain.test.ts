/*
 * Checks that a screen asks again for what it couldn't get or what may have changed. `openTabs`
 * sets the bottom tabs first and then opens the app, and the tests move between them by position:
 * `tab-0` is the first name passed.
 */
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button } = app;

async function openTabs(...pages: string[]) {
  const tabs = pages.map(page => ({
    key: page,
    config: { active_icon: '', unactive_icon: '', business_id: 3, business_alias: page },
    pages: page,
  }));
  await app.control('config', { tabs });
  await app.open({ token: 'sandbox-token' });
}

it('a session that could not be checked opens the tab, and its orders follow what happens elsewhere', async () => {
  await app.control('fail', { path: '/auth/check-token', code: 422, message: '服务器忙', times: 20 });
  await openTabs('zyOrder', 'me');
  await text('取消订单').waitFor();
  // Registered before leaving the tab, because `waitForRequest` sees only requests sent after it
  // is called. The orders were loaded once already, so this one is a reload.
  const asked = app.page.waitForRequest(request => request.url().includes('/maker/order/list'));
  await app.page.getByTestId('tab-1').click();
  await button('设置').waitFor();
  await app.page.getByTestId('tab-0').click();
  await asked;
});

it('the task home tells that no place is known, and looks again', async () => {
  await openTabs('me', 'dayTask');
  await button('设置').waitFor();
  // Refused at the start, the app would end.
  await (await app.phone()).evaluate(phone => phone.answer('permissions.ACCESS_COARSE_LOCATION', 'denied'));
  await app.page.getByTestId('tab-1').click();
  const retry = button(/定位失败，点我重试/);
  await retry.waitFor();
  await retry.scrollIntoViewIfNeeded();
  // Granting alone is not enough for this test: the button has to be pressed, and that press must
  // make the app look for the place anew.
  await (await app.phone()).evaluate(phone => phone.answer('permissions.ACCESS_COARSE_LOCATION', 'granted'));
  await retry.click();
  await text('剁椒鱼头').waitFor();
});
