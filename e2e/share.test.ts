/*
 * Shares goods and a shop, and checks what leaves the app: a poster saved as a file, or a card
 * handed to the phone. Both are pictures, so sizeOf reads their dimensions from the bytes
 * themselves. openShares brings each test to the demo page with the things to share.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text } = app;

async function openShares() {
  await app.open({ token: 'sandbox-token' });
  await app.page.getByText('组件展示').click();
  await text('分享').click();
}

/** Width and height of a JPEG picture. */
function sizeOf(picture: Buffer) {
  let place = 2;
  // Starts after the two opening bytes and hops from segment to segment: two bytes of marker, then
  // a length that counts itself. It stops at a frame header, C0 or C2, which holds the height at 5
  // and the width at 7.
  while (![0xc0, 0xc2].includes(picture[place + 1] ?? 0)) place += 2 + picture.readUInt16BE(place + 2);
  return [picture.readUInt16BE(place + 7), picture.readUInt16BE(place + 5)];
}

it('saves the poster of a goods, after the refused one of a goods that is gone', async () => {
  await openShares();
  await text('已下架的商品').click();
  await app.page.getByText('商品已下架').waitFor();

  await text('本地商品').click();
  await app.page.getByLabel('分享海报').waitFor();
  // The wait begins before the press, so the download isn't missed.
  const saving = app.page.waitForEvent('download');
  await text('保存海报').click();
  const poster = await readFile(await (await saving).path());
  assert.deepEqual(sizeOf(poster), [375, 590]);
  // The right size alone would also fit an empty picture.
  assert.ok(poster.length > 10_000, 'the poster is not blank');
  await text('已保存到系统相册').waitFor();
  await text('保存海报').waitFor({ state: 'hidden' });
});

it('hands a mini-program card to the phone', async () => {
  await openShares();
  await text('商城店铺').click();
  await text('小程序').click();
  await app.page.getByText('分享小程序：声动数码专营店').waitFor();
  const [card = []] = await (await app.phone()).evaluate(control => control.callsTo('nativeMethod.shareMiniProgramForAndroid'));
  // The file is read inside the page and returned as plain numbers, which survive the way out of
  // the browser.
  const picture = await app.page.evaluate(async file => [...new Uint8Array(await (await fetch(file)).arrayBuffer())], String(card[2]));
  assert.deepEqual(sizeOf(Buffer.from(picture)), [400, 320]);
  assert.equal(card[5], 'pages/mall/shop?scene=id=2');
});

it('closes with a tap beside the poster', async () => {
  await openShares();
  await text('本地商品').click();
  await app.page.getByLabel('分享海报').waitFor();
  await app.page.mouse.click(10, 300);
  await text('保存海报').waitFor({ state: 'detached' });
});
