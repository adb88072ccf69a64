/*
 * Walks through the gallery of controls and tries those that need more than a look: embedded
 * server HTML, rows that slide aside and a panel for sorting. Each test opens the app and starts
 * from 组件展示. Layout is checked by position on the screen, the rest by texts that appear or leave
 * the page.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();

/** Each section with a text from its end, so that all of it was drawn. */
const sections = {
  跳转与会话: '未知页面',
  基础组件: '空页面',
  弹层与提示: '系统提示',
  商家组件: '物流进度',
  图片与图标: 'zysc_ysh',
  商品列表: '横向',
};

it('opens a link of server HTML in the in-app browser, and lets the HTML lead nowhere else', async () => {
  await app.open();
  const { page } = app;
  await page.getByText('组件展示').first().click();
  await page.getByText('商家组件', { exact: true }).click();
  // The block's frame comes first in the page; the browser opened from it adds a later one, which
  // is why last() is used for that.
  const block = page.frameLocator('iframe').first();
  await block.getByText('脚本没有运行').waitFor();
  await block.getByText('使用帮助').click();
  await page.getByText('网页', { exact: true }).waitFor();
  await page.frameLocator('iframe').last().getByText('帮助中心').first().waitFor();
  await page.getByLabel('返回').last().click();
  // The block still shows its own content, so the link has not replaced it.
  await block.getByText('脚本没有运行').waitFor();
});

it('shows every control of the kit', async () => {
  await app.open();
  const { page } = app;
  await page.getByText('组件展示').first().click();
  for (const [title, text] of Object.entries(sections)) {
    await page.getByText(title, { exact: true }).last().click();
    await page.getByText(text, { exact: true }).waitFor();
    await page.keyboard.press('Escape');
    // Waits until the section is really gone, because the next title is tapped on the screen
    // below.
    await page.getByText(text, { exact: true }).waitFor({ state: 'detached' });
  }
});

it('slides one row at a time aside, and closes a panel before the screen', async () => {
  await app.open();
  const { page } = app;
  await page.getByText('组件展示').first().click();
  await page.getByText('基础组件', { exact: true }).click();
  const row = (name: string) => page.getByText(name, { exact: true });
  // A missing row gives NaN, which equals nothing, so the until() checks simply go on waiting.
  const left = async (name: string) => (await row(name).boundingBox())?.x ?? Number.NaN;
  const drag = async (name: string) => {
    const box = await row(name).boundingBox();
    assert.ok(box);
    await page.mouse.move(250, box.y + 5);
    await page.mouse.down();
    // From 250 to 190 is 60 pixels to the left, the distance at which an open row rests. The
    // slight drop of 2 pixels must not turn the drag into a scroll.
    await page.mouse.move(190, box.y + 7, { steps: 5 });
    await page.mouse.up();
  };
  await row('纯棉短袖').scrollIntoViewIfNeeded();
  const closed = await left('纯棉短袖');
  await drag('纯棉短袖');
  await app.until(async () => (await left('纯棉短袖')) === closed - 60);
  await drag('牛奶整箱');
  // Opening the second row closes the first. Both start at the same left edge, so one measure
  // serves for the two.
  await app.until(async () => (await left('纯棉短袖')) === closed && (await left('牛奶整箱')) === closed - 60);
  // The first 删除 belongs to the row that has closed again.
  await page.getByText('删除', { exact: true }).nth(1).click();
  await row('牛奶整箱').waitFor({ state: 'detached' });
  assert.equal(await row('纯棉短袖').count(), 1);

  await row('综合排序').click();
  await page.keyboard.press('Escape');
  await row('离我最近').waitFor({ state: 'detached' });
  // Works only if Escape has closed the panel and left the screen open.
  await row('综合排序').click();
  await row('离我最近').click();
  await row('综合排序').waitFor({ state: 'detached' });
});
