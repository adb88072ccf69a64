/*
 * Chooses a province, city, district and street in a sheet whose levels are tabs, and changes the
 * district by swiping back on the way. The result on the page must name the second district, not
 * the first.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();

it('chooses a place through four levels, with a swipe back on the way', async () => {
  await app.open();
  const { page } = app;
  await page.getByText('组件展示').first().click();
  await page.getByText('商家组件').click();
  await page.getByText('省市区街道').click();
  const sheet = page.getByRole('dialog');
  const activeTab = (name: string) => sheet.locator('[role=tab][aria-selected=true]', { hasText: name });
  const choose = async (name: string) => {
    await sheet.getByRole('button', { name, exact: true }).click();
    // The tab for the next level becomes active once a name is taken, so the next choice meets the
    // right list.
    await activeTab('请选择').waitFor();
  };

  await choose('广西壮族自治区');
  await choose('南宁市');
  await choose('兴宁区');

  const touch = await page.context().newCDPSession(page);
  // Without positions the list of touch points is empty, as the end of a touch requires.
  const at = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: xs.map(x => ({ x, y: 700 })) });
  await app.still(async () => {
    await at('touchStart', 60);
    // Fourteen moves of 20 pixels, 16 ms apart, carry the finger from 60 to 340, to the right and
    // so back one level.
    for (let x = 80; x <= 340; x += 20) {
      await app.pass(16);
      await at('touchMove', x);
    }
    await at('touchEnd');
    // The tab turns before the pages have quite come to rest.
    await app.pass(800);
    await activeTab('兴宁区').waitFor();
  });

  await choose('青秀区');
  await sheet.getByRole('button', { name: /街道$/ }).last().click();
  await sheet.getByText('确定').click();
  await sheet.waitFor({ state: 'detached' });
  // Any street will do, but the levels above it must be the chosen ones.
  assert.match(await page.getByText(/^广西壮族自治区-/).innerText(), /^广西壮族自治区-南宁市-青秀区-.+街道$/);
});
