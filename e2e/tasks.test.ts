import assert from 'node:assert/strict';
import { afterEach, beforeEach, it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
afterEach(() => assert.deepEqual(app.errors, []));

const text = (title: string | RegExp) => app.page.getByText(title, { exact: true }).locator('visible=true').first();

beforeEach(async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('任务').click();
  await text('每日任务').click();
});

it('signs in for the day and collects a reward: the points follow', async () => {
  await text('520').waitFor();
  await text('立即签到').click();
  await text('已连续签到4天').waitFor();
  await app.page.keyboard.press('Escape');
  await text('528').waitFor();
  await text('已签到').waitFor();
  await text('禾珠任务').click();
  await app.page.getByRole('button', { name: '领奖励' }).first().click();
  await text('恭喜完成任务，获得奖励5禾珠！').waitFor();
  await app.page.keyboard.press('Escape');
  await text('533').waitFor();
  await text('已领取').waitFor();
});
