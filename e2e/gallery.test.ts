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

it('shows every control of the kit', async () => {
  await app.open();
  const { page } = app;
  await page.getByText('组件展示').first().click();
  for (const [title, text] of Object.entries(sections)) {
    await page.getByText(title, { exact: true }).last().click();
    await page.getByText(text, { exact: true }).waitFor();
    await page.keyboard.press('Escape');
    await page.getByText(text, { exact: true }).waitFor({ state: 'detached' });
  }
  assert.deepEqual(app.errors, []);
});
