/*
 * Tests the business school, shown as the only bottom tab: its films, its lists by topic and its
 * search. `openSchool` sets the tab before the app opens and returns once the first list is there.
 * The film test reads the state of the `video` element itself, since the page's texts don't tell
 * whether it plays.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

/** The business school as a tab of the app. */
async function openSchool() {
  const config = { active_icon: '', unactive_icon: '', business_id: 0, business_alias: '商学院' };
  await app.control('config', { tabs: [{ key: 'school', config, pages: 'businessSchool' }] });
  await app.open({ token: 'sandbox-token' });
  await text('三分钟看懂佣金怎么算').waitFor();
}

/** The film has come at least this far, in seconds. */
const playsFrom = (second: number) =>
  app.page.waitForFunction(from => {
    // This function runs in the browser and can't see `second`, which is therefore passed as an
    // argument. A paused film doesn't count, however far it has come.
    const film = document.querySelector('video');
    return film && !film.paused && film.currentTime > from;
  }, second);

it('plays a film of a later page, over the whole screen too, and goes on where that ended', async () => {
  await openSchool();
  const { page } = app;
  const film = button('第一单怎么来：从分享给家人开始（二）');
  await app.scrollTo(film);
  await film.click();
  await text('视频播放').waitFor();
  await button('播放').click();
  await playsFrom(0.2);
  const line = await page.getByRole('slider').boundingBox();
  assert.ok(line);
  // A tap on the middle of the slider jumps ahead, past the 25 seconds that the next checks ask
  // for.
  await page.mouse.click(line.x + line.width / 2, line.y + line.height / 2);
  await playsFrom(25);

  await button('全屏').click();
  await playsFrom(25);
  const size = await page.locator('video').boundingBox();
  assert.equal(size?.height, 812);
  await page.mouse.click(180, 300);
  await button('退出全屏').click();

  await text('视频播放').waitFor();
  await button('播放').click();
  // Play was pressed again after leaving the whole screen; a film that began anew would not be
  // here yet.
  await playsFrom(25);
  await button('返回').click();
  await film.waitFor();
  assert.equal(await page.locator('video').count(), 0);
});

it('changes tabs with their lists, also after a refused page', async () => {
  await openSchool();
  // The refusal is used up by opening the tab, so the refresh below gets its list.
  await app.control('fail', { path: '/business-college/content-list', code: 500, message: '服务器开小差了' });
  await text('选品技巧').click();
  await text('服务器开小差了').waitFor();
  await button('刷新').click();
  await text('如何挑出复购率高的日用品').waitFor();
  await text('三分钟看懂佣金怎么算').waitFor({ state: 'detached' });
  await text('直播公开课').click();
  await text('内容正在制作中，敬请期待').waitFor();
});

it('searches in the tab that was shown, and keeps the words', async () => {
  await openSchool();
  await text('选品技巧').click();
  await text('如何挑出复购率高的日用品').waitFor();
  await text('输入视频/音频标题搜索').click();
  // The same words are first a text on the school's page that opens the search, then the
  // placeholder of its field.
  const field = app.page.getByPlaceholder('输入视频/音频标题搜索');
  await field.fill('清单');
  await field.press('Enter');
  await text('社群开团前要准备的清单').waitFor();
  await text('没有更多视频').waitFor();
  await text('新手入门').click();
  // No word was typed again, so this result shows that the search went along to the other tab.
  await text('社群开团前要准备的清单（二）').waitFor();
  await button('返回').click();

  await text('输入视频/音频标题搜索').click();
  await button('清单').click();
  await text('社群开团前要准备的清单').waitFor();
  await button('返回').click();
  await text('输入视频/音频标题搜索').click();
  await label('清空历史搜索').click();
  await button('清单').waitFor({ state: 'detached' });
});
