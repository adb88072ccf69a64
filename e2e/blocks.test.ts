/*
 * Tries blocks of the decorated pages: the category panel, the customer service button and the
 * menu of shortcuts. Each test opens the app afresh and follows a block to the request or the
 * screen it leads to.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();

it('leads from the panel of all categories to the goods of one', async () => {
  await app.open();
  const { page } = app;
  const more = page.getByLabel('全部分类');
  const close = page.getByLabel('收起');
  await more.click();
  await close.waitFor();
  // The bar above the panel stays in use.
  await more.click();
  await close.waitFor({ state: 'detached' });

  await more.click();
  // The word boundaries keep 372 from matching inside a longer number such as 3720.
  const goods = page.waitForRequest(/search\/super.*\b372\b/);
  await page.getByRole('button', { name: '美妆', exact: true }).click();
  await goods;
  await close.waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: '美妆', selected: true }).waitFor();
});

it('calls customer service once the user has agreed', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  const calls: string[] = [];
  // Only a POST counts as a call; a browser's OPTIONS preflight to the same address would not.
  page.on('request', request => void (request.url().includes('/user/call') && request.method() === 'POST' && calls.push(request.url())));
  const ask = page.getByLabel('联系客服');
  await ask.click();
  await page.getByText('取消').click();
  await page.getByText('取消').waitFor({ state: 'detached' });
  await ask.click();
  await page.getByText('确定').click();
  await page.getByText('已呼叫成功，我们将会稍后联系您').waitFor();
  // One call after two questions: declining the first sent nothing.
  assert.equal(calls.length, 1);
});

// Each row holds the tab's position, an entry its menu must have, the entry to press and a text on
// the screen behind it.
for (const [tab, own, entry, screen] of [
  [1, '商家中心', '卡券包', '待使用(5)'],
  [2, '商家入驻', '购物车', '已失效商品'],
] as const) {
  it(`offers the shortcuts of tab ${tab} in its menu`, async () => {
    await app.open({ token: 'sandbox-token' });
    const { page } = app;
    // The wait starts before the tap, or a quick response could be missed. For tab 1 it is
    // undefined, and awaiting that goes straight on.
    const ready = tab === 2 ? page.waitForResponse(/maker\/shop\/main/) : undefined;
    await page.getByTestId(`tab-${tab}`).click();
    await ready;
    await page.getByLabel('更多', { exact: true }).locator('visible=true').click();
    const menu = page.getByRole('menuitem');
    await menu.filter({ hasText: own }).waitFor();
    assert.equal(await menu.filter({ hasText: '首页' }).count(), 0);
    await menu.filter({ hasText: entry }).click();
    await page.getByText(screen).waitFor();
  });
}
