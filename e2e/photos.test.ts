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
      const noise = context.createImageData(3000, 2000);
      for (let at = 0; at < noise.data.length; at += 65_536) crypto.getRandomValues(noise.data.subarray(at, at + 65_536));
      context.putImageData(noise, 0, 0);
      const bytes = new Uint8Array(await (await canvas.convertToBlob({ type: 'image/png' })).arrayBuffer());
      let text = '';
      for (let at = 0; at < bytes.length; at += 32_768) text += String.fromCharCode(...bytes.subarray(at, at + 32_768));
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
  const [kept, redrawn] = (await Promise.all([stored(1), stored(2)])).sort((one, other) => one.length - other.length);
  assert.deepEqual(kept, small);
  assert.ok(redrawn && redrawn.length < 6_000_000, `${redrawn?.length} bytes`);
  assert.equal(redrawn.toString('hex', 0, 2), 'ffd8'); // JPEG

  await choose([{ name: 'notes.png', mimeType: 'image/png', buffer: Buffer.from('text') }]);
  await page.getByText('图片获取失败，请重试').waitFor();
  await page.getByText('2/9').waitFor();
});
