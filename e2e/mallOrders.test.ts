import assert from 'node:assert/strict';
import { afterEach, it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
afterEach(() => assert.deepEqual(app.errors, []));

const text = (title: string | RegExp) => app.page.getByText(title, { exact: true }).locator('visible=true').first();
const field = (label: string) => app.page.getByLabel(label, { exact: true }).locator('visible=true').first();
/** Of the page in front, where the lists of other states lie beside it. */
const inView = (title: string) => app.page.getByText(title, { exact: true }).and(app.page.locator('css=:not([aria-hidden=true] *)'));

async function openOrders() {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('商城下单').click();
  await text('我的订单').click();
  await text('粉丝订单').waitFor();
}

it('receives an order; reads and deletes the review of another', async () => {
  await openOrders();
  await field('待收货').click();
  await inView('秦岭蜜语官方店').first().click();
  await text('订单详情').waitFor();
  await text('确认收货').click();
  await text('确定').click();
  await text('收货成功').waitFor();
  await field('待评价').click();
  await inView('秦岭蜜语官方店').first().waitFor();

  await text('输入关键词搜索我的订单').click();
  await app.page.getByPlaceholder('输入关键词搜索').fill(' 短袖 ');
  await text('搜索').click();
  await text('查看评价').click();
  await text(/^包装很仔细/).waitFor();
  await text('删除评价').click();
  await text('确认').click();
  await text('删除成功').waitFor();
  await text('查看评价').waitFor({ state: 'detached' });
});
