import assert from 'node:assert/strict';
import { afterEach, it } from 'node:test';
import { openLocalShops, setUpApp } from './support';

const app = setUpApp();
afterEach(() => assert.deepEqual(app.errors, []));

const text = (title: string | RegExp) => app.page.getByText(title, { exact: true }).locator('visible=true').first();
const back = () => app.page.getByLabel('返回').locator('visible=true').last().click();

async function openShop(name: string, token = 'sandbox-token') {
  await openLocalShops(app, token);
  await text(name).click();
  await text('商家详情').waitFor();
}

it('takes a coupon of a shop once, and finds its goods', async () => {
  await openShop('山野咖啡（国金店）');
  await text('领取').click();
  await text('领取成功').waitFor();
  await text('领取成功').waitFor({ state: 'detached' });
  await text('已领取').click();
  await text('已领取过该优惠券').waitFor();
  await text('更多优惠券').click();
  await text('已抢光').waitFor();

  await text('查看更多').click();
  await text('爆品').click();
  await text('围炉煮茶 4 人位 含 6 样茶点').waitFor();
  await back();
  await text('评价').click();
  await text('更多评论').click();
  await text('阿茶').waitFor();
  await app.page.mouse.move(180, 500);
  await app.page.mouse.wheel(0, 5000);
  await text('没有更多评价').waitFor();
});

it('shows a shop to a visitor, and asks for the sign-in when a coupon is taken', async () => {
  await openShop('山野咖啡（国金店）', '');
  await text('幸运拼团专区').waitFor();
  await text('领取').click();
  await app.page.getByText(/登录/).locator('visible=true').first().waitFor();
});

it('a need that somebody takes leaves the list', async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('本地生活').click();
  await text('查看更多需求 >').click();
  const need = '周末店门口发放宣传单';
  await text(need).click();
  await text('我要接单').click();
  await text('确定').click();
  await text('接单成功').waitFor();
  await text(need).waitFor({ state: 'detached' });
  await text('写一篇图文点评').waitFor();
});
