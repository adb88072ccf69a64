/*
 * Follows two journeys that cross several screens: from a goods list to a goods and back, and from
 * a search through signing out to a new sign-in. Each compares what is there at the end with what
 * was there before the detour, so the first state has to be established before the app moves on.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

// What only shows where one feature leads to another and back.
const app = setUpApp();
const { text, label } = app;

it('the way back from a goods leads to the place in the list where it was found', async () => {
  await app.open({ token: 'sandbox-token' });
  await app.page.getByTestId('tab-2').click();
  await text(/^已参团/).waitFor();
  // The wheel scrolls what lies under the pointer, so the pointer is put over the list first.
  await app.page.mouse.move(180, 500);
  await app.page.mouse.wheel(0, 900);
  const goods = text(/^轻便透气跑步鞋/, -1);
  const place = await app.placeOf(goods);
  await goods.click();
  await text('加入购物车').waitFor();
  await app.page.keyboard.press('Escape');
  // The goods page must be gone before the list is measured again, or the comparison could run
  // while it still covers the list.
  await text('加入购物车').waitFor({ state: 'hidden' });
  assert.deepEqual(await app.placeOf(goods), place);
});

it('who signs out leaves no searches behind', async () => {
  const { page } = app;
  const openSearch = async () => {
    await text('组件展示').waitFor();
    await label('粘贴宝贝标题/输入关键字搜索').click();
    await text('历史记录').waitFor();
  };
  await app.open({ token: 'sandbox-token' });
  await openSearch();
  await page.getByPlaceholder('粘贴宝贝标题/输入关键字搜索').fill('连衣裙');
  await text('搜索').click();
  await text('没有更多商品').waitFor();
  await page.keyboard.press('Escape');
  // Seeing the term in the history first gives the final count its meaning: without it, zero could
  // also mean that searches are never recorded.
  await text('连衣裙').waitFor();
  await page.keyboard.press('Escape');
  await text('设置', -1).click();
  await text('退出登录').click();
  await text('密码登录').click();
  await label('请输入手机号码').fill('13800000001');
  await label('请输入密码').fill('abc123');
  await label('同意协议').click();
  await text('确定').click();
  await openSearch();
  // `count` doesn't wait, but `openSearch` has already waited for the history's heading, so the
  // page is there to be counted.
  assert.equal(await text('连衣裙').count(), 0);
});
