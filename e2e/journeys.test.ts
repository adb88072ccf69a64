import assert from 'node:assert/strict';
import { afterEach, it } from 'node:test';
import { setUpApp } from './support';

// What only shows where one feature leads to another and back.
const app = setUpApp();
afterEach(() => assert.deepEqual(app.errors, []));

const text = (title: string | RegExp) => app.page.getByText(title, { exact: true }).locator('visible=true');

it('the way back from a goods leads to the place in the list where it was found', async () => {
  await app.open({ token: 'sandbox-token' });
  await app.page.getByTestId('tab-2').click();
  await text(/^已参团/)
    .first()
    .waitFor();
  await app.page.mouse.move(180, 500);
  await app.page.mouse.wheel(0, 900);
  const goods = text(/^轻便透气跑步鞋/).last();
  await app.page.waitForTimeout(500);
  const place = await goods.boundingBox();
  await goods.click();
  await text('加入购物车').waitFor();
  await app.page.keyboard.press('Escape');
  await text('加入购物车').waitFor({ state: 'hidden' });
  await app.page.waitForTimeout(300);
  assert.deepEqual(await goods.boundingBox(), place);
});
