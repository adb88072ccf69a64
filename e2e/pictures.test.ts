/*
 * Handles the picture gallery by touch: swipes, a pinch, double taps, a long press and a closing
 * tap. touch sends the raw finger events, and the width of the picture on the screen, read by
 * widthOf, tells when a zoom has come to its end. Both tests reach the gallery from the demo page
 * that openGallery opens, without signing in.
 */
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();

type Place = [x: number, y: number];

/** Moves each finger along its places in step with the others. */
async function touch(...fingers: Place[][]) {
  // Playwright's own touchscreen can tap but not drag or pinch, so the events go through the
  // DevTools protocol.
  const session = await app.context.newCDPSession(app.page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', places: Place[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: places.map(([x, y], id) => ({ x, y, id })) });
  // Turns paths per finger into places per step: [A1, A2] and [B1, B2] become [A1, B1] and [A2,
  // B2]. The first finger sets the number of steps, so the others need as many places.
  const steps = fingers[0]?.map((_, step) => fingers.map(places => places[step] as Place)) ?? [];
  for (const [step, places] of steps.entries()) await send(step ? 'touchMove' : 'touchStart', places);
  await send('touchEnd', []);
  await session.detach();
}

const shown = (number: number) => app.page.getByRole('img', { name: `第${number}张图片` });
const widthOf = async (number: number) => Math.round((await shown(number).boundingBox())?.width ?? 0);

/** Waits for the end of a movement. */
const comesToWidth = (number: number, width: number) => app.until(async () => (await widthOf(number)) === width);

async function openGallery() {
  await app.open();
  await app.page.getByText('组件展示').first().click();
  await app.page.getByText('弹层与提示', { exact: true }).click();
}

it('pictures turn, grow under two fingers and two taps, can be saved, and close by a tap', async () => {
  const { page } = app;
  // Cutting off this request gives the gallery a picture that can't load; it is met on page 5.
  await page.route(/missing\.jpg/, route => route.abort());
  await openGallery();
  await page.getByText('带页码，长按保存').click();
  await page.getByText('1 / 5').waitFor();
  await touch([
    [300, 400],
    [200, 400],
    [100, 400],
  ]);
  await page.getByText('2 / 5').waitFor();

  // The fingers go from 35 to 175 apart, five times as far, but the picture stops at 1500, four
  // times its 375.
  await touch(
    [
      [170, 400],
      [100, 400],
    ],
    [
      [205, 400],
      [275, 400],
    ],
  );
  await comesToWidth(2, 1500);
  await app.still(async () => {
    await touch([[200, 400]]);
    await touch([[200, 400]]);
  });
  await comesToWidth(2, 375);

  await page.mouse.move(180, 400);
  // The button stays down until the menu appears, which makes it a long press.
  await page.mouse.down();
  await page.getByText('保存图片').waitFor();
  await page.mouse.up();
  // Listens before the press, so that the download can't slip by.
  const saved = page.waitForEvent('download');
  await page.getByText('保存图片').click();
  await saved;
  await page.getByText('已保存到系统相册').waitFor();
  await page.getByText('确定').click();
  // The dialog has to be gone, or the next swipe would land on it.
  await page.getByText('确定').waitFor({ state: 'detached' });

  for (const number of [3, 4, 5]) {
    await touch([
      [300, 400],
      [200, 400],
    ]);
    await page.getByText(`${number} / 5`).waitFor();
  }
  await page.getByText('图片加载失败').waitFor();
  await touch([[180, 400]]);
  await page.getByText('5 / 5').waitFor({ state: 'detached' });
});

it('a carousel’s video and pictures take turns; the back key leaves them open', async () => {
  const { page } = app;
  await openGallery();
  await page.getByText('视频与图片').click();
  await page.getByLabel('播放视频').last().waitFor();
  await page.getByRole('tab', { name: '图片' }).click();
  await shown(1).waitFor();
  await page.keyboard.press('Escape');
  // This press needs the gallery still open, and so proves that the key before it closed nothing.
  await page.getByLabel('关闭').click();
  await shown(1).waitFor({ state: 'detached' });
  await page.getByText('视频与图片').waitFor();
});
