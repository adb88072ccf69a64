/*
 * Checks how the app starts and keeps running: consent and guide pages, restored sessions, the
 * splash ad, lost networks, expired sessions, reloads and the amount of script. Server failures
 * and settings are ordered through app.control before the step that meets them, and app.open then
 * starts the app with the given token and stored data. Where a request must be under way while the
 * user does something else, app.hold keeps its answer back until release. Checks that something
 * has not changed come after app.settled, since they don't wait by themselves.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { setUpApp } from './support';

const app = setUpApp();

/**
 * Matches tab-0 to tab-4. The index of nth is therefore the number in the test id.
 */
const tabs = (page: Page) => page.getByTestId(/^tab-\d$/);

async function swipe(page: Page) {
  await page.mouse.move(320, 400);
  await page.mouse.down();
  // The way is cut into steps, so the page gets a series of moves as from a finger and not one
  // jump of 280 pixels.
  await page.mouse.move(40, 400, { steps: 8 });
  await page.mouse.up();
}

async function pullDown(page: Page) {
  await page.mouse.move(180, 150);
  await page.mouse.down();
  // Goes 200 pixels down and only 4 aside, so it counts as a vertical pull and not as a swipe.
  await page.mouse.move(184, 350, { steps: 8 });
  await page.mouse.up();
}

it('leads a new user through consent and guide pages to the tabs, once', async () => {
  await app.open({ stored: null });
  const { page } = app;
  await page.getByRole('button', { name: '不同意' }).click();
  await page.getByText('去同意').click();
  // Without exact the name would also match 不同意, which contains it.
  await page.getByRole('button', { name: '同意', exact: true }).click();
  await page.getByText('温馨提示').waitFor({ state: 'detached' });
  const enter = page.getByLabel('进入首页');
  for (const next of [page.getByLabel('引导图2'), enter]) {
    await swipe(page);
    // A page that still slides has another x. The next swipe, or the tap on the button, waits
    // until it stands at 0.
    await app.until(async () => (await next.boundingBox())?.x === 0);
  }
  await enter.click();
  await tabs(page).first().waitFor();
  assert.equal(await tabs(page).count(), 5);

  // The reload keeps localStorage, so the consent given before must be found there.
  await page.reload();
  await tabs(page).first().waitFor();
  assert.equal(await page.getByText('温馨提示').count(), 0);
});

it('leaves the app when a new user refuses twice', async () => {
  await app.open({ stored: null });
  await app.page.getByRole('button', { name: '不同意' }).click();
  await app.page.getByText('暂不').click();
  await app.page.getByText('应用已退出').waitFor();
});

it('restores the session and what was stored', async () => {
  await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, hisSearchKeys: ['茶叶'] } });
  await tabs(app.page).nth(3).click();
  // A function page: signed out there would be a prompt.
  await app.page.getByText('已经连续签到3天').waitFor();
  const state = await app.page.evaluate(() => localStorage.getItem('tovi.LOCAL_INFO'));
  assert.deepEqual(JSON.parse(state ?? '{}').hisSearchKeys, ['茶叶']);
  // The token has a storage key of its own and must not leak into the general state.
  assert.ok(!state?.includes('sandbox-token'));
});

it('resumes at the failed step after a failed configuration fetch', async () => {
  await app.control('fail', { path: '/config/index', code: 500 });
  await app.open();
  await app.page.getByText('网络连接超时').waitFor();
  await app.page.getByText('刷新').click();
  await tabs(app.page).first().waitFor();
});

it('replaces the tabs by the error page when the network is lost, and comes back', async () => {
  await app.open({ token: 'sandbox-token' });
  await tabs(app.page).nth(1).waitFor();
  // The browser itself tries a cut connection again.
  await app.control('fail', { path: '/statistic/bottom-click', drop: true, times: 5 });
  await tabs(app.page).nth(1).click();
  await app.page.getByText('网络连接超时').waitFor();
  await app.page.getByText('刷新').click();
  await tabs(app.page).first().waitFor();
});

it('shows the picture of the error page without a network', async () => {
  // Has to be asked for before the app opens, or the response could be missed.
  const picture = app.page.waitForResponse(/net_error/);
  await app.open({ token: 'sandbox-token' });
  await tabs(app.page).nth(1).waitFor();
  // The picture must have arrived in full before the network goes, as nothing can be fetched
  // afterwards.
  await (await picture).finished();
  await app.settled();
  await app.context.setOffline(true);
  await tabs(app.page).nth(1).tap();
  await app.page.getByText('网络连接超时').waitFor();
  // A broken image has a naturalWidth of 0, so this proves that the picture was really decoded.
  await app.page.waitForFunction(() => [...document.images].some(image => /net_error/.test(image.currentSrc) && image.naturalWidth > 1));
});

it('returns to sign-in when the session expires', async () => {
  await app.open({ token: 'sandbox-token' });
  await tabs(app.page).nth(1).waitFor();
  // Pressing a tab sends this request. Its 401 must both open the sign-in and remove the stored
  // token.
  await app.control('fail', { path: '/statistic/bottom-click', code: 401, message: '登录已失效' });
  await tabs(app.page).nth(1).click();
  await app.page.getByText('手机验证码登录').waitFor();
  assert.equal(await app.page.evaluate(() => localStorage.getItem('tovi-secure.token')), null);
});

it('starts signed out when the session expired meanwhile', async () => {
  await app.open({ token: 'expired' });
  // The expired token neither stops the start nor opens the sign-in: only a tab that needs a
  // session asks for one.
  await tabs(app.page).nth(3).click();
  await app.page.getByText('请先登录后再查看内容').waitFor();
});

it('shows the splash ad once and opens its link above the tabs', async () => {
  const link = { type: 'static', id: 6, title: '今日疯抢榜' };
  // A display time of 30 leaves enough time to tap the ad; the next test uses 1 to let it run out.
  await app.control('config', { loading: { ad: { screen_advert: 1, display_time: 30, app_function: link } } });
  await app.open();
  await app.page.getByLabel('广告').click();
  await app.page.getByText('实时抢').waitFor();
  // Escape stands for the back key. Under the opened link the tabs must appear, and not the ad
  // again.
  await app.page.keyboard.press('Escape');
  await tabs(app.page).first().waitFor();
});

it('skips the splash ad when its time is over', async () => {
  await app.control('config', { loading: { ad: { screen_advert: 1, display_time: 1 } } });
  await app.open();
  await app.page.getByText('跳过').waitFor();
  await tabs(app.page).first().waitFor();
});

it('asks a second back press before it leaves the app', async () => {
  await app.open();
  await tabs(app.page).first().waitFor();
  await app.page.keyboard.press('Escape');
  await app.page.getByText('再按一次返回键退出').waitFor();
  await app.page.keyboard.press('Escape');
  await app.page.getByText('应用已退出').waitFor();
});

it('keeps a screen that is opened while a tab reloads', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  await page.getByText('设置', { exact: true }).first().waitFor();
  const reload = await app.hold('/template/detail');
  await pullDown(page);
  // Only now is the reload surely under way, and the screen is opened in the middle of it.
  await reload.asked;
  await page.getByText('设置', { exact: true }).first().click();
  await page.getByText('退出登录').waitFor();
  reload.release();
  await app.settled();
  assert.ok(await page.getByText('退出登录').isVisible());
});

it('keeps what a visitor types into the sign-in while a tab reloads', async () => {
  await app.open();
  const { page, text, label } = app;
  await text('设置').waitFor();
  const reload = await app.hold('/template/detail');
  await pullDown(page);
  await reload.asked;
  // For a visitor this tab leads to the sign-in form, which the late answer must not clear or
  // replace.
  await tabs(page).nth(4).click();
  await label('请输入手机号码').fill('13800000001');
  reload.release();
  await app.settled();
  // The field groups the digits by 3, 4 and 4, so the typed 13800000001 reads 138 0000 0001.
  assert.equal(await label('请输入手机号码').inputValue(), '138 0000 0001');
});

it('reloads a tab that is pulled down, and reopens on it', async () => {
  // The user never pressed this tab: the app opened on it.
  await app.control('config', { main_page: 3 });
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  // main_page counts from 1 and the test ids from 0: the configured 3 is tab-2.
  const selected = page.locator('[data-testid=tab-2][aria-selected=true]');
  const entry = page.getByText('领券中心', { exact: true });
  await entry.waitFor();
  // Created before the pull, so the request that the reload sends can't slip by.
  const reload = page.waitForRequest(/version\/check/);
  await pullDown(page);
  await reload;
  await entry.waitFor();
  assert.ok(await selected.isVisible());
  // What lies under the mouse was pulled, not tapped.
  assert.equal(await page.getByText('即将上线').count(), 0);
});

it('opens a screen whose scripts fail at first; the first page needs none of them', async () => {
  const { page } = app;
  let isLost = true;
  let lost = 0;
  // As long as isLost holds, the matching scripts are aborted and counted. The tabs must still
  // come up and take a press.
  await page.route(/\/(__common|TaskHome)-/, route => {
    if (!isLost) return route.continue();
    lost += 1;
    return route.abort();
  });
  await app.open({ token: 'sandbox-token' });
  await tabs(page).nth(3).click();
  // At least one load has to have failed before the scripts are let through, or the test would
  // prove nothing about trying again.
  await app.until(() => lost > 0);
  isLost = false;
  await page.getByText('每日任务', { exact: true }).locator('visible=true').waitFor();
});

it('starts with little script: what the first page can do without loads later', async () => {
  const sizes: number[] = [];
  app.page.on('response', async response => {
    if (response.request().resourceType() === 'script') sizes.push((await response.body()).length);
  });
  await app.open();
  await tabs(app.page).first().waitFor();
  const kibibytes = sizes.reduce((sum, size) => sum + size, 0) / 1024;
  // The lower bound catches a count that saw no scripts: a sum of 0 would pass the upper one. A
  // start with 1,536,000 bytes is 1500 KiB and passes, one with 1,740,800 is 1700 KiB and fails.
  assert.ok(kibibytes > 1000 && kibibytes < 1650, `${Math.round(kibibytes)} KiB`);
});
