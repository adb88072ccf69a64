/*
 * Searches local shops by a word and narrows the result step by step, each filter being proved by
 * a shop that leaves the list.
 */
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text } = app;

it('finds shops by a word, narrows them by district and distance, and opens one', async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').waitFor();
  await app.label('粘贴宝贝标题/输入关键字搜索').click();
  await text('本地订单').click();
  await app.page.getByPlaceholder('粘贴宝贝标题/输入关键字搜索').fill('店');
  await text('搜索').click();
  await text('智能排序').waitFor();
  // Where the user is.
  await text('湘味小馆（文艺路店）').waitFor();
  await text('已经到底了').waitFor();
  await text('芙蓉区').click();
  await text('岳麓区').click();
  // Waits for a row to go, because a shop found in both results couldn't show that the filter had
  // taken effect.
  await text('湘味小馆（文艺路店）').waitFor({ state: 'detached' });
  await text('甜甜烘焙（蔡锷路店）').waitFor();
  await text('岳麓区').click();
  await text('距离').click();
  await text('1km').click();
  await text('山野咖啡（国金店）').waitFor();
  await text('暖心花店').waitFor({ state: 'detached' });
  await text('已经到底了').waitFor();
  await text('山野咖啡（国金店）').click();
  await text('去买单').waitFor();
});
