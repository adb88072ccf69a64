/*
 * Visits local shops as a signed-in user and as a visitor, from coupons and reviews to the order
 * form. openShop is the common start; an empty token makes the visit one without sign-in. The
 * tests then go by visible texts, and one reads the order request itself to see that the chosen
 * size and shop arrive in it.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openLocalShops, setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

const back = () => label('返回', -1).click();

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
  // Tapping a coupon that is already held has to be answered with a message, not with a second
  // coupon.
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
  // The pointer has to lie over the list for the wheel to scroll it; 5000 pixels are meant to
  // reach past the last review.
  await app.page.mouse.move(180, 500);
  await app.page.mouse.wheel(0, 5000);
  await text('没有更多评价').waitFor();
});

const cakeShop = '甜甜烘焙（蔡锷路店）';
/** The cake that is always on sale; others are in timed sales. */
const openCake = () => text('已售 2640').click();
/** Reviews below the chooser name sizes too. */
const chooseSize = () => app.page.getByText('8寸', { exact: true }).last().click();

it('leads from a shop by its goods and a spec to the right order', async () => {
  await openShop(cakeShop);
  await openCake();
  await text(/^自购省/).click();
  await chooseSize();
  // Listening starts before the tap that sends the request, or it could be missed.
  const order = app.page.waitForRequest(/order\/confirm$/);
  await text('确认').click();
  const form = new URLSearchParams((await order).postData() ?? '');
  // A field may stand at the top of the form or inside its first goods: for num the second lookup
  // is goods_list[0][num]. A field in neither place gives null and fails the comparison.
  const field = (name: string) => form.get(name) ?? form.get(`goods_list[0][${name}]`);
  // Goods 2006 with the size 8寸 is sku 20062, so a wrong spec or shop shows up here even if the
  // screen looks right.
  assert.deepEqual(['goods_id', 'sku_id', 'num', 'shop_id', 'category'].map(field), ['2006', '20062', '1', '503', '2']);
  await text('提交订单').waitFor();
  await text('¥ 188.00').waitFor();
});

it('shows shops and goods to a visitor, and asks for the sign-in when something is bought', async () => {
  await openShop(cakeShop, '');
  await openCake();
  await text(/^自购省/).click();
  await chooseSize();
  await text('确认').click();
  await text('首次用手机号登录将自动为您注册').waitFor();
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
  // The list has to drop the need by itself, without being opened again.
  await text(need).waitFor({ state: 'detached' });
  await text('写一篇图文点评').waitFor();
});
