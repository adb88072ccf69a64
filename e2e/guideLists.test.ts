/*
 * Checks the guide's lists of goods and orders by what they show and by what they ask the server.
 * queriesTo collects the queries for one path while a test taps through sorting, filters,
 * categories and pages. The whole list is then compared, so a request too many fails as well as a
 * wrong one. The other tests look at which slot of the flash sale is open and at whose orders may
 * be seen.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Page } from 'playwright-core';
import { setUpApp } from './support';

const app = setUpApp();
const { text } = app;

/** The queries sent to a path from now on. */
function queriesTo(page: Page, path: string) {
  const queries: Record<string, string>[] = [];
  page.on('request', request => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname === path && request.method() === 'GET') queries.push(Object.fromEntries(searchParams));
  });
  // The array goes on filling after it was returned, so read it only when the last request has
  // been sent.
  return queries;
}

async function scrollDown(page: Page) {
  // The wheel acts on what lies below the mouse, so the mouse is put over the list first.
  await page.mouse.move(180, 600);
  // Far more than the list is long, to reach its end in one go.
  await page.mouse.wheel(0, 4000);
}

it('searches from the home page to the detail of a goods', async () => {
  await app.open();
  const { page } = app;
  const queries = queriesTo(page, '/tbk/search/super');
  await page.getByLabel('粘贴宝贝标题/输入关键字搜索').locator('visible=true').click();
  const field = page.getByPlaceholder('粘贴宝贝标题/输入关键字搜索').locator('visible=true');
  await field.fill('茶');
  await page.getByLabel('茶 礼盒装').click();
  await text('【礼盒装】明前龙井绿茶 250g 罐装 2024 新茶').waitFor();

  // The first tap sorts by falling sales, the second by rising ones, and each sends a query.
  await page.getByText('销量').locator('visible=true').click();
  await page.getByText('销量').locator('visible=true').click();
  await page.getByLabel('仅搜索优惠券商品').locator('visible=true').click();
  // Changes tk_search_range from 1 to 2, while the sorting and the coupon filter stay as they are.
  await text('站内').click();
  await page.keyboard.press('Escape');

  await text('京东').click();
  await text('茶 礼盒装').waitFor(); // Taobao and JD share their history
  await field.fill('耳机');
  await field.press('Enter');
  await text('头戴式无线降噪耳机 长续航 50 小时').click();
  await text('宝贝描述 4.8').waitFor();
  // The last row is the JD search: it starts with its own settings, without the sorting and filter
  // chosen for Taobao.
  assert.deepEqual(
    queries.map(({ sort, has_coupon, tk_search_range }) => [sort, has_coupon, tk_search_range]),
    [
      ['', 'false', '1'],
      ['total_sales_des', 'false', '1'],
      ['total_sales_asc', 'false', '1'],
      ['total_sales_asc', 'true', '1'],
      ['total_sales_asc', 'true', '2'],
      ['', 'false', '3'],
    ],
  );
});

it('asks for the goods of a local block where the user is, in every category and order and on every page', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  await page.getByTestId('tab-1').click();
  await text('附近好物').click();
  const queries = queriesTo(page, '/tbk/good-block/get-good-block');
  const goods = page.getByText('招牌口味虾 3 斤 + 凉菜 2 份').locator('visible=true');
  await goods.waitFor();
  await scrollDown(page);
  await page.getByText('没有更多商品').locator('visible=true').waitFor();
  await page.mouse.wheel(0, -9000);
  await text('美食').click();
  // The old goods must be gone before the order is changed, so that the query for the new category
  // comes first.
  await goods.waitFor({ state: 'detached' });
  await text('价格').click();
  // Lets the last query go out before the list is read.
  await app.settled();
  // Queries without a category are left aside.
  const pages = queries.filter(query => 'cat' in query);
  assert.deepEqual(
    pages.map(({ cat, sort, page_no }) => [cat, sort, page_no]),
    [
      ['0', 'total_sales_des', '1'],
      ['0', 'total_sales_des', '2'],
      ['391', '', '1'],
      ['391', 'price_asc', '1'],
    ],
  );
  // A missing latitude turns into NaN, which is not above 0, so it fails here too.
  for (const { lat, district_id } of pages) assert.ok(Number(lat) > 0 && district_id);
});

it('opens the flash sale on the next slot, ends a slot, and leads to the goods to buy', async () => {
  await app.open();
  const { page } = app;
  await text('限时抢购').click();
  await text('即将开抢').waitFor();
  const active = page.getByRole('tab', { selected: true }).locator('visible=true');
  // The sale opens on the slot to come, not on the one already running.
  assert.match((await active.last().textContent()) ?? '', /即将开抢/);

  await page.getByRole('tab', { name: '已开抢' }).locator('visible=true').last().click();
  await text('马上抢').waitFor();
  await scrollDown(page);
  await page.getByText('没有更多商品啦').locator('visible=true').waitFor();
  await page.mouse.wheel(0, -9000);
  await text('马上抢').click();
  await text('精选好货限时秒杀').waitFor();
  await text('领券购买').click();
  await text('宝贝描述 4.8').waitFor();
});

it("never shows the fans' orders among the user's own", async () => {
  const tab = {
    key: 'orders',
    config: { active_icon: '', unactive_icon: '', business_id: 1, business_alias: '导购订单' },
    pages: 'qdzOrder',
  };
  await app.control('config', { myConfig: { fans_order_privacy_mode: 1 }, tabs: [tab] });
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  await page
    .getByText(/^订单号：/)
    .locator('visible=true')
    .first()
    .waitFor();

  // The answer with the fans' orders comes when the user is back at the own ones.
  const fans = await app.hold('/tbk/order/list');
  await text('粉丝订单').click();
  await fans.asked;
  await text('我的订单').click();
  await page
    .getByText(/^订单号：/)
    .locator('visible=true')
    .first()
    .waitFor();
  // The late answer arrives while the own orders are in front, and must not be drawn among them.
  fans.release();
  await app.settled();
  assert.equal(await page.getByText('团队订单').locator('visible=true').count(), 0);

  await text('粉丝订单').click();
  const order = text('团队订单');
  // With this privacy mode a fan's order opens nothing when it is tapped.
  await order.click();
  await app.settled();
  assert.ok(await order.isVisible());
  // Nor may the list of the fans' orders show a single order number.
  assert.equal(
    await page
      .getByText(/^订单号：/)
      .locator('visible=true')
      .count(),
    0,
  );
});
