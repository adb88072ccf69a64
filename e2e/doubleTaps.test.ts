import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Locator } from 'playwright-core';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

/**
 * Two taps of one finger, the second once the first has done what `between` waits for. However long that takes, their events
 * tell the same time.
 */
async function tapTwice(button: Locator, between: () => Promise<unknown>) {
  const box = await button.boundingBox();
  assert(box);
  const place = [box.x + box.width / 2, box.y + box.height / 2] as const;
  await app.pass(500);
  await app.page.evaluate(() => {
    let taps = 0;
    const time = performance.now();
    addEventListener('mousedown', event => taps++ < 2 && Object.defineProperty(event, 'timeStamp', { value: time }), true);
  });
  await app.page.mouse.click(...place);
  await between();
  await app.page.mouse.click(...place);
}

it('closes one of two screens when "返回" is tapped twice', async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('收益与提现').click();
  await text('钱包').click();
  await text('立即提现').waitFor();
  await tapTwice(label('返回'), () => text('任务钱包').waitFor());
  await text('任务钱包').click(); // the lower screen is still there
  await text('立即提现').waitFor();
});
