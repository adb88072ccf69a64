/*
 * Tests the pages that are put together from blocks: scrolling and reloading, slide tabs, the city
 * of the local-life page, countdowns and failed or missing answers. Most tests steer by gestures
 * and count or await the requests that follow. Scripts and clocks for the page are installed
 * before `app.open`, since the app would otherwise start without them.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { tabbedTab, tabs } from '../sandbox/data/tabs';
import { setUpApp } from './support';

const app = setUpApp();

it('scrolls through the goods of the home page to their end, and reloads when pulled down', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  const entry = page.getByText('限时抢购', { exact: true });
  await entry.waitFor();
  const pages: string[] = [];
  page.on('request', request => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname.endsWith('/get-good-block') && searchParams.get('id') === '101') pages.push(searchParams.get('page_no') ?? '');
  });
  await app.scrollTo(app.text('没有更多商品'));
  assert.ok(pages.length >= 3);
  // The set drops repeats, so equal sizes mean that no page was asked for twice.
  assert.equal(new Set(pages).size, pages.length);

  await entry.scrollIntoViewIfNeeded();
  await page.mouse.wheel(0, -1000);
  // A pull only reloads from the top, so the entry has to be back in its place first.
  await app.placeOf(entry);
  const reload = page.waitForRequest(/template\/detail/);
  await page.mouse.move(180, 300);
  await page.mouse.down();
  // Moves in steps, as a finger does, 220 pixels down and only 4 sideways, so that it counts as a
  // pull and not as a swipe.
  await page.mouse.move(184, 520, { steps: 8 });
  await page.mouse.up();
  await reload;
  await entry.waitFor();
});

it('never moves the home page under the finger while it loads', async () => {
  const { page } = app;
  // Runs before the app's own scripts, and `buffered` also delivers shifts from before the
  // observer began. Their values are added up in `window.shift`, which the test reads once the
  // page has settled.
  await page.addInitScript(() => {
    Object.assign(window, { shift: 0 });
    new PerformanceObserver(list => {
      for (const entry of list.getEntries())
        (window as unknown as { shift: number }).shift += (entry as unknown as { value: number }).value;
    }).observe({ type: 'layout-shift', buffered: true });
  });
  // Awaited from before the opening, because the goods are asked for during it.
  const goods = page.waitForResponse(/get-good-block.*id=101/);
  await app.open({ token: 'sandbox-token' });
  await goods;
  await app.settled();
  const shift = await page.evaluate(() => (window as unknown as { shift: number }).shift);
  assert.ok(shift < 0.1, `layout shift ${shift}`);
});

it('shows the goods of a slide tab on a page of their own', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  const entry = page.getByText('限时抢购', { exact: true });
  await entry.waitFor();
  await page.getByRole('tab', { name: '箱包' }).click();
  await page
    .getByText(/双肩包/)
    .locator('visible=true')
    .first()
    .waitFor();
  await page.getByRole('tab', { name: '精选' }).click();
  await entry.click();
});

it('turns to the next slide tab by a swipe, but not by one on the carousel', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  const headline = page.getByText('头条播报');
  const swipeAt = async (y: number) => {
    await page.mouse.move(300, y);
    await page.mouse.down();
    await page.mouse.move(40, y, { steps: 8 });
    await page.mouse.up();
  };
  const isSelected = (name: string) => page.getByRole('tab', { name, selected: true });
  const { y = 0 } = (await headline.boundingBox()) ?? {};
  // This height lies on the carousel, which has to keep the swipe for itself.
  await swipeAt(150);
  // Gives a tab change begun by mistake the time to show.
  await app.pass(500);
  assert.ok(await isSelected('精选').isVisible());
  // Five pixels below the upper edge of the headline, outside the carousel, the same swipe turns
  // the tab.
  await swipeAt(y + 5);
  await isSelected('美食').waitFor();
});

it('moves the local-life page to the city in which the user arrives', async () => {
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  await page.getByTestId('tab-1').click();
  await page.getByText('芙蓉区', { exact: true }).waitFor();
  // The fix below names the city by its code 0571, while the goods must be asked for with
  // `city_id` 330100, so both the arrival and the translation are checked.
  const goods = page.waitForRequest(request => /get-good-block/.test(request.url()) && /city_id=330100/.test(request.url()));
  await (await app.phone()).evaluate(control => {
    const fix = { latitude: 30.25, longitude: 120.16, cityCode: '0571', district: '西湖区', address: '浙江省杭州市西湖区', errorCode: 0 };
    control.emit('positioning.fix', fix);
  });
  await goods;
  await page.getByText('西湖区', { exact: true }).waitFor();
});

it('puts a local-life page and the goods of its categories side by side on the tabbed page', async () => {
  await app.control('config', { tabs: [tabbedTab, tabs.at(-1)] });
  await app.open();
  const { page } = app;
  // Pages that were left can stay in the document unseen, so only visible matches count.
  const shown = (text: string | RegExp) => page.getByText(text).locator('visible=true').first();
  await shown('附近商家').click();
  await shown('湘味小馆（文艺路店）').waitFor();
  await shown('附近好物').click();
  await shown('招牌口味虾').waitFor();

  await page.getByRole('tab', { name: '箱包' }).click();
  await shown(/双肩包/).waitFor();
  await page.getByRole('tab', { name: '精选' }).click();
  await shown('招牌口味虾').waitFor();
});

it('ends a countdown in front of the user', async () => {
  // Has to come before the opening: timers the app had already started would not follow the
  // installed clock.
  await app.page.clock.install();
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  await page.getByTestId('tab-1').click();
  await page.getByText('距结束').first().waitFor();
  // Makes sure that the end seen below comes from the clock's leap and was not there already.
  assert.equal(await page.getByText('活动已结束').count(), 0);
  await page.clock.fastForward('47:00:00');
  await page.getByText('活动已结束').first().waitFor();
});

it('asks for a failed page of shops again when the user scrolls, not by itself', async () => {
  await app.control('fail', { path: '/o2o/search/index', code: 422, message: '请稍后再试', times: 100 });
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  let asked = 0;
  page.on('request', request => {
    if (request.method() === 'GET' && request.url().includes('/o2o/search/index')) asked += 1;
  });
  await page.getByTestId('tab-1').click();
  await page.getByText('请稍后再试').first().waitFor();
  await app.settled();
  await app.pass(1000);
  // An upper limit, not an exact number: a few requests at the start are fine, a loop of repeats
  // over the pause is not.
  assert.ok(asked <= 3, `asked ${asked} times`);

  // From here the server would answer, but the list asks only when the user scrolls.
  await app.control('reset');
  await page.mouse.move(180, 500);
  await page.mouse.wheel(0, 600);
  await page.getByText('湘味小馆').first().waitFor();
});

it('shows shops on a phone that never reports a position', async () => {
  // Set before the start, so that the very first request for a position gets an error code and no
  // place.
  await app.page.addInitScript(() => Object.assign(window, { hostAnswers: { 'positioning.start': { errorCode: 12 } } }));
  await app.page.clock.install();
  await app.open({ token: 'sandbox-token' });
  const { page } = app;
  await page.getByTestId('tab-1').click();
  await page.getByText('定位中', { exact: true }).waitFor();
  await app.scrollTo(app.text('正在加载中'));
  // Ten seconds on, the app stops waiting for a position and shows the shops without one.
  await page.clock.fastForward(10_000);
  await page.getByText('湘味小馆').first().waitFor();
});
