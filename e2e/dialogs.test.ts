/*
 * Checks two dialogs that the app draws itself: the consent question at the start and the system
 * alert. Each test opens the app anew and ends when its dialog has left the page.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();

it('asks for consent with two equal buttons, and again after a refusal', async () => {
  await app.open({ stored: null });
  const { page } = app;
  // Without an exact match, 同意 would also find 不同意 and 去同意.
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // The layout's own widths: the dialog still grows as it comes in.
  const widths = await Promise.all(['不同意', '同意'].map(name => button(name).evaluate(element => (element as HTMLElement).offsetWidth)));
  assert.equal(widths[0], widths[1]);
  await button('不同意').click();
  await button('去同意').click();
  await button('同意').click();
  await button('同意').waitFor({ state: 'detached' });
});

it('draws the system alert, which browsers lack', async () => {
  await app.open();
  const { page } = app;
  for (const text of ['组件展示', '弹层与提示', '系统提示']) await page.getByText(text, { exact: true }).last().click();
  const alert = page.getByRole('dialog');
  await alert.getByText('您的设备不支持该功能').waitFor();
  // Escape must not close the alert: its button is still there to be clicked afterwards.
  await page.keyboard.press('Escape');
  await alert.getByRole('button', { name: '确定' }).click();
  await alert.waitFor({ state: 'detached' });
});
