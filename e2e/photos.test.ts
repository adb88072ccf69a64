/*
 * Uploads pictures and a video through the app's photo page and compares what the sandbox's
 * storage then holds, or what the page shows. The first test makes its own large picture inside
 * the browser, adds a tiny one, and fetches both back over HTTP. The second follows a video from
 * its upload to its removal and then looks at the options left beside a picture.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();

/** A picture file as a phone's camera would leave it: far larger than a server takes. */
const largePng = async () =>
  Buffer.from(
    await app.page.evaluate(async () => {
      const canvas = new OffscreenCanvas(3000, 2000);
      const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
      // Noise hardly compresses, so the PNG stays near its raw size: 3000 × 2000 × 4 bytes are 24
      // million.
      const noise = context.createImageData(3000, 2000);
      // getRandomValues throws if asked for more than 65,536 bytes at once. Each subarray is a
      // view, so the bytes land directly in the image.
      for (let at = 0; at < noise.data.length; at += 65_536) crypto.getRandomValues(noise.data.subarray(at, at + 65_536));
      context.putImageData(noise, 0, 0);
      const bytes = new Uint8Array(await (await canvas.convertToBlob({ type: 'image/png' })).arrayBuffer());
      let text = '';
      // Done in pieces because each byte becomes an argument of the call, and the number of
      // arguments has a limit.
      for (let at = 0; at < bytes.length; at += 32_768) text += String.fromCharCode(...bytes.subarray(at, at + 32_768));
      // evaluate hands back serialised values, so the bytes travel as base64 text and become a
      // Buffer on the other side.
      return btoa(text);
    }),
    'base64',
  );

it('uploads chosen photos made small, small ones as they are, and says which file is no picture', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  await page.getByText('组件展示').first().click();
  await page.getByText('照片', { exact: true }).click();

  const choose = async (files: { name: string; mimeType: string; buffer: Buffer }[]) => {
    await page.getByText('选取图片').first().click();
    // The wait has to start before the press, or the chooser could open unnoticed.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('从相册中选择').click()]);
    await chooser.setFiles(files);
  };
  const small = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64');

  await choose([
    { name: 'IMG 1.PNG', mimeType: 'image/png', buffer: await largePng() },
    { name: '凭证#2.png', mimeType: 'image/png', buffer: small },
  ]);
  await page.getByText('2/9').waitFor();
  const stored = async (number: number) => {
    const reply = await fetch(`http://127.0.0.1:${app.sandbox.apiPort}/storage/uploads/${number}.jpg`);
    return Buffer.from(await reply.arrayBuffer());
  };
  // Two uploads at a time may be stored in either order. Sorted by length, the tiny picture comes
  // first whatever its number.
  const [kept, redrawn] = (await Promise.all([stored(1), stored(2)])).sort((one, other) => one.length - other.length);
  // The small file has to arrive byte for byte, though it is stored under a .jpg name.
  assert.deepEqual(kept, small);
  assert.ok(redrawn && redrawn.length < 6_000_000, `${redrawn?.length} bytes`);
  assert.equal(redrawn.toString('hex', 0, 2), 'ffd8'); // JPEG

  // Name and type claim a picture while the content is plain text, so the content has to decide.
  // The count stays at 2.
  await choose([{ name: 'notes.png', mimeType: 'image/png', buffer: Buffer.from('text') }]);
  await page.getByText('图片获取失败，请重试').waitFor();
  await page.getByText('2/9').waitFor();
});

it('puts a video into the storage, plays it over the whole screen, and offers none beside pictures', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  await page.getByText('组件展示').first().click();
  await page.getByText('照片', { exact: true }).click();

  const add = async (option: string, file: string) => {
    await page.getByLabel('添加图片或视频').click();
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText(option, { exact: true }).click()]);
    await chooser.setFiles(file);
  };
  await add('视频', 'sandbox/pictures/film.webm');
  await page.getByLabel('第1个视频', { exact: true }).click();
  // A time above 0 proves that the video is playing, not merely that its element exists.
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0);
  await page.keyboard.press('Escape');
  await page.locator('video').waitFor({ state: 'detached' });

  await page.getByLabel('删除第1个视频').click();
  await page.getByLabel('第1个视频', { exact: true }).waitFor({ state: 'detached' });
  await add('从相册中选择', 'src/asset/images/paySuccess.png');
  await page.getByLabel('第1张图片', { exact: true }).waitFor();
  await page.getByLabel('添加图片或视频').click();
  await page.getByText('拍照', { exact: true }).waitFor();
  // The option for the camera is awaited first, so the menu is open when the missing one is
  // counted.
  assert.equal(await page.getByText('视频', { exact: true }).count(), 0);
  assert.deepEqual(app.errors, []);
});
