/*
 * Drives the local-life page in a browser and checks where rows stand while lists load, switch and
 * fail. A test first sets the position it needs, then openPage hands the page's blocks to
 * app.control and opens the app; from there the test scrolls, taps and measures pixel positions.
 * The position is planted by an init script, so it has to be set before the app opens. The last
 * tests put a tab of tasks beside the list and compare the places that both tabs show. One app
 * from setUpApp is shared by them all, and the helpers read its current page at each call.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();

/**
 * Wraps a block in the layout's form: component(27, module) gives id '27' as a string and one
 * setting whose config is { data: { id: 201 } }. Without a config the setting holds an empty
 * object.
 */
const component = (id: number, config: object = {}) => ({ id: String(id), config_list: [{ type: 'setting', businessType: 2, config }] });
const module = { data: { id: 201 } };
const services = component(84);
const shops = component(44);
const goods = component(27, module);
/**
 * Spreading module adds the same data key that goods has, so both blocks point at id 201.
 */
const shopsOrGoods = component(72, { shop_tab: '附近商家', goods_tab: '附近好物', ...module });
const goodsStrip = component(25, { data: { id: 202, field: 'hot' } });

/** Opens a local-life page with these blocks and lists. */
async function openPage(...body: object[]) {
  const { page } = app;
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '本地' };
  // Set before app.open, so that the first load already builds the page from this layout.
  await app.control('config', { tabs: [{ key: 'oto', config, pages: { head: [component(46)], body } }] });
  await app.open({ token: 'sandbox-token' });
  await page.getByTestId('tab-page').waitFor();
  // The wheel acts on whatever lies under the pointer, so the pointer is put over the page before
  // scrollUntil turns it.
  await page.mouse.move(180, 500);
}

/**
 * Hidden screens can hold the same words, so matches are narrowed to visible ones. Several may
 * still be left, which is why callers add first() or last().
 */
const shown = (text: string) => app.page.getByText(text, { exact: true }).locator('visible=true');
/**
 * An element without a box gives NaN. Comparisons with NaN are false, so a wait on this position
 * goes on instead of ending by chance.
 */
const topOf = async (text: string) => (await shown(text).first().boundingBox())?.y ?? Number.NaN;

const scrollUntil = (isThere: () => boolean | Promise<boolean>) => app.until(isThere, () => app.page.mouse.wheel(0, 100));

/**
 * An init script runs at the next navigation, before the page's own scripts, so call this ahead of
 * app.open. The answer is passed as an argument because the function runs in the browser, where
 * the test's variables don't exist.
 */
const locatedIn = (district: string) =>
  app.page.addInitScript(fix => Object.assign(window, { hostAnswers: { 'positioning.start': fix } }), {
    latitude: 28.19,
    longitude: 112.98,
    cityCode: '0731',
    district,
    address: '湖南省长沙市',
    errorCode: 0,
  });
/** Outside the known districts the whole city's shops are shown, in three pages. */
const inWholeCity = () => locatedIn('湘江新区');

/** Where the rows begin under the bar that sticks to the top. */
const isUnderBar = (row: string) =>
  app.until(async () => {
    // Both bounds are exclusive: a top of 140 passes, while 100 means the row has slid too far up
    // and 300 that the list isn't at its start.
    const top = await topOf(row);
    return top > 120 && top < 160;
  });

it('keeps the goods in their place while shops come in above them, and shows a new order from its start', async () => {
  await inWholeCity();
  await openPage(shops, goods);
  await shown('点击加载更多').first().waitFor();
  // Holding this request fixes the moment to measure: the next shops have been asked for but can't
  // have come in yet.
  const nextPage = await app.hold('/o2o/search/index');
  let isAsked = false;
  // Not awaited, since the scrolling has to go on meanwhile. The flag turns the promise into
  // something scrollUntil can check between two turns of the wheel.
  void nextPage.asked.then(() => {
    isAsked = true;
  });
  await scrollUntil(() => isAsked);
  const dish = app.text('常德牛肉粉 2 碗 + 卤蛋 2 个');
  const before = await app.placeOf(dish);
  nextPage.release();
  await app.settled();
  // Rounded because a layout can leave fractions of a pixel: 411.8 and 412.3 both count as 412.
  assert.equal(Math.round((await app.placeOf(dish)).y), Math.round(before.y));

  await shown('价格').last().click();
  await isUnderBar('鲜榨果茶任选 2 杯 可少糖去冰');
});

it('shows the chosen list from its start, below home services too', async () => {
  await inWholeCity();
  await openPage(services, shopsOrGoods);
  // The count comes first because boundingBox waits for its element, which would halt the very
  // scrolling that brings the row in. Going on until the row is above 100 leaves the list well
  // away from its start before the tab changes.
  await scrollUntil(async () => (await shown('甜甜烘焙（蔡锷路店）').count()) > 0 && (await topOf('甜甜烘焙（蔡锷路店）')) < 100);
  await shown('附近好物').last().click();
  const [dish, shop] = ['招牌口味虾 3 斤 + 凉菜 2 份', '甜甜烘焙（蔡锷路店）'];
  await isUnderBar(dish);
  await shown('附近商家').last().click();
  await isUnderBar(shop);
});

it('has one bar on a page that begins with a strip of goods, and keeps it in sight', async () => {
  await inWholeCity();
  await openPage(goodsStrip, shopsOrGoods);
  await shown('甜甜烘焙（蔡锷路店）').waitFor();
  // count answers at once without waiting, so the row of a shop is awaited before it.
  assert.equal(await shown('附近商家').count(), 1);
  await scrollUntil(async () => (await shown('鲜果工坊').count()) > 0 && (await topOf('鲜果工坊')) < 200);
  assert.ok((await topOf('附近商家')) < 100);
});

it('offers a failed list again in place of a spinner', async () => {
  await app.control('fail', { path: '/tbk/good-block/get-good-block', code: 422, message: '请稍后再试', times: 9 });
  await openPage(goods);
  await shown('加载失败，点击重试').waitFor();
  // Lifted before the tap, so that the request of the retry can succeed.
  await app.control('reset');
  await shown('加载失败，点击重试').click();
  await shown('招牌口味虾 3 斤 + 凉菜 2 份').waitFor();
});

/** Opens local life where the user is, with the daily tasks in the next tab. */
async function openBesideTasks(district: string) {
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '本地' };
  const local = { key: 'oto', config, pages: { head: [component(46)], body: [shops] } };
  await app.control('config', { tabs: [local, { key: 'tasks', config, pages: 'dayTask' }] });
  // Has to come before app.open, as the position is planted by an init script.
  await locatedIn(district);
  await app.open({ token: 'sandbox-token' });
}

// Where the user's district isn't known, the tasks are those of the chosen city.
for (const [district, shownPlace, taskPlace] of [
  ['芙蓉区', '芙蓉区', '芙蓉区'],
  ['湘江新区', '长沙市', '北京市'],
])
  it(`the tasks around ${taskPlace} leave local life in the city that was chosen there`, async () => {
    const { text, label, page } = app;
    // With 湘江新区 local life starts at 长沙市 and the tasks follow the later choice of 北京市. With 芙蓉区
    // the tasks stay in that district although 北京市 was chosen.
    await openBesideTasks(district as string);
    await label(`位置：${shownPlace}`).click();
    await text('北京市').click();
    await label('位置：北京市').waitFor();
    await page.getByTestId('tab-1').click();
    await text(taskPlace as string).waitFor();
    // Lets the tasks finish their work first: if they changed the place of local life late, the
    // check after the way back would still catch it.
    await app.settled();
    await page.getByTestId('tab-0').click();
    await label('位置：北京市').waitFor();
  });

for (const [kind, city, ...way] of [
  ['located', '长沙市', '位置：芙蓉区'],
  ['chosen', '北京市', '位置：芙蓉区', '北京市', '位置：北京市'],
])
  it(`the tasks are those of the whole ${kind} city once local life shows all of it`, async () => {
    const { text, label, page } = app;
    await openBesideTasks('芙蓉区');
    // Each step is either a label or a text, whichever is on show. The located case opens the
    // chooser once; the chosen case picks 北京市 in it and then opens it again from there.
    for (const name of way) await label(name).or(text(name)).click();
    await text('切换区县').click();
    await text('全城').click();
    await page.getByTestId('tab-1').click();
    await text(`${city}全城`).waitFor();
    await text('洗剪吹造型 总监级发型师').waitFor();
  });
