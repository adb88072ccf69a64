/*
 * Covers the pages of local goods: specs, section tabs, the cart's badge, timed sales, group-buys
 * and reviews. Sales depend on a clock that `openPlace` sets and `pass` moves on, so a test can
 * watch one begin without real waiting. Where the screen doesn't show what was sent, the tests
 * catch the request and read its form fields.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openLocalShops, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

/**
 * Reads the last match, the badge of the screen opened latest, and returns its text; callers
 * convert it to a number.
 */
const badge = () => label('购物车', -1).innerText();

/** `at` turns the sales' clock once the app has started. */
async function openPlace(place: string, token = 'sandbox-token', at = 0) {
  await app.open({ token });
  await text('组件展示').click();
  await text('本地商品').click();
  await text(place).waitFor();
  // Set between reaching the list and opening the goods, so that the goods page already starts
  // with the turned clock.
  await app.control('sales', { at });
  await text(place).click();
}

async function addPicture() {
  const { page } = app;
  await page.getByLabel('添加图片').locator('visible=true').first().click();
  // The chooser's event may fire during the click, so waiting for it has to begin at the same
  // time.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('从相册中选择').click()]);
  const buffer = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64');
  await chooser.setFiles([{ name: 'a.png', mimeType: 'image/png', buffer }]);
  await text('1/8').waitFor();
}

it('orders the chosen specs', async () => {
  await openPlace('两组规格');
  await button(/^自购省/, -1).click();
  await text('大杯').click();
  // The wait starts before the press that causes the request; afterwards it could come too late.
  const request = app.page.waitForRequest(/o2o\/order\/confirm/);
  await text('确认').click();
  const sent = new URLSearchParams((await request).postData() ?? '');
  // Builds form keys such as `goods_list[0][sku_id]`. A missing field gives null and fails the
  // comparison.
  const line = (name: string) => sent.get(`goods_list[0][${name}]`);
  assert.deepEqual(
    { goods: line('goods_id'), sku: line('sku_id'), shop: line('shop_id'), num: line('num'), category: sent.get('category') },
    { goods: '2007', sku: '20072', shop: '505', num: '1', category: '2' },
  );
  await button(/提交订单$/, -1).waitFor();
});

it('leads by its tabs to sections below pictures that load late', async () => {
  await openPlace('两组规格');
  await app.settled();
  await app.page.mouse.move(180, 500);
  // Scrolls away from the top first, so that the tabs have to bring the page to the right place
  // from somewhere else.
  await app.page.mouse.wheel(0, 500);
  for (const [tab, heading] of [
    ['评价', '商品评价'],
    ['推荐', '为你推荐'],
  ] as const) {
    await app.page.getByRole('tab', { name: tab }).locator('visible=true').click();
    const { y: top } = await app.placeOf(text(heading));
    // The heading must end up near the top of the screen but not above 92, or pictures loaded
    // meanwhile have pushed it off its place.
    assert.ok(top > 92 && top < 200, `${heading} stands at ${top}`);
  }
});

it('counts what goes into the cart, on the goods and in the market below', async () => {
  await openLocalShops(app);
  await text('山野咖啡（国金店）').click();
  await text('商家推荐').click();
  await text('拿铁 + 现烤可颂 双人下午茶').click();
  await text('商家信息').waitFor();
  const before = Number(await badge());
  await app.page.getByLabel('加入购物车').click();
  await text('添加成功，我在购物车等亲哦！').waitFor();
  await app.page
    .getByLabel('购物车', { exact: true })
    .getByText(String(before + 1), { exact: true })
    .locator('visible=true')
    .waitFor();
  await app.goBack();
  await app.settled();
  // The badge read here belongs to the market, which was open below the goods page and has to
  // learn of the addition too.
  assert.equal(Number(await badge()), before + 1);
});

it('reminds of a hot sale, and sells the goods once it has begun', async () => {
  // The clock is in seconds: 3 × 3600 − 600 is 10200, early enough for a reminder five minutes
  // ahead of the sale to be set.
  await openPlace('爆品未开始', 'sandbox-token', 3 * 3600 - 600);
  await text('距开抢').waitFor();
  await button(/^设置提醒/, -1).click();
  await text('我们已为你设定开抢提醒，系统将会在开抢前5分钟发送提醒通知').waitFor();
  await text('关闭').click();
  await button(/^取消提醒/, -1).waitFor();

  await app.page.keyboard.press('Escape');
  await text('爆品未开始').waitFor();
  // Now 11040, and the minute passed below makes it 11100, by which the sale has begun. So close
  // to the start, pressing to cancel the reminder only brings the notice to stay.
  await app.control('sales', { at: 3 * 3600 + 240 });
  await text('爆品未开始').click();
  await text('距开抢').waitFor();
  await button(/^取消提醒/, -1).click();
  await text('开抢即将开始，请不要走开哦').waitFor();
  await text('关闭').click();
  await app.pass(60_000);
  await text('距结束').waitFor();
  await button(/^自购省/, -1).click();
  await text('提交订单').waitFor();
});

it('offers nothing of sold-out hot goods', async () => {
  await openPlace('爆品已抢完');
  await text('商品已抢完').waitFor();
  assert.ok(await button(/^自购省/, -1).isDisabled());
});

it('joins a lucky group-buy that begins while it is open, pays and finds itself among those who joined', async () => {
  await openPlace('拼团未开始', 'sandbox-token', 3 * 3600 + 309 - 60);
  await text('距离开抢:').waitFor();
  // Before the start, not even the message that nobody has joined may appear.
  assert.equal(await text('暂无参与用户').count(), 0);
  // Moves the clock from 11049 to 11109 with the page open; the page has to change over to the
  // running sale by itself.
  await app.pass(60_000);
  await text('距离结束仅剩:').waitFor();
  await text(/位参与者$/).waitFor();
  await text('立即参与').click();
  await text('提交订单').waitFor();
  await text(/共需参与用户/).waitFor();
  await button(/提交订单$/, -1).click();
  await button(/确认支付$/, -1).click();
  await app.page.getByLabel('请输入支付密码').waitFor();
  await app.page.keyboard.type('123456');
  await text('支付结果').waitFor();
  await label('返回').click();
  await text(/^已参与/).waitFor();
});

it('reviews a local order with a picture, and leads back past the form', async () => {
  await openPlace('我的本地订单');
  const review = text('去评价');
  await text('待使用').waitFor();
  // An invisible button, or one without a box, counts as standing at 999, so it is never in view.
  // Otherwise its top must lie above 700.
  const isInView = async () => ((await review.isVisible()) ? ((await review.boundingBox())?.y ?? 999) : 999) < 700;
  await app.page.mouse.move(180, 500);
  await app.until(isInView, () => app.page.mouse.wheel(0, 250));
  await review.click();
  await addPicture();
  const fields = app.page.getByPlaceholder('请输入具体评价，不少于5个字…').locator('visible=true');
  // Two characters are fewer than the five required, so the form refuses them and stays open for a
  // longer text.
  await fields.nth(1).fill('太少');
  await text('发布').click();
  await text('请至少输入5个字').waitFor();
  await fields.nth(1).fill('味道很好，会再来');
  const sent = app.page.waitForRequest(/o2o\/order\/evaluate/);
  await text('发布').click();
  // The picture must have been uploaded by then: the review carries the path of the uploaded file.
  assert.match(new URLSearchParams((await sent).postData() ?? '').get('shop_image') ?? '', /uploads\/1\.png$/);
  await text('我知道了').click();
  // Closing the notice leads to the orders, not back to the form that has been sent.
  await text('我的订单').waitFor();
});

it('reviews a mall order', async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('商城下单').click();
  await text('我的订单').click();
  await text('输入关键词搜索我的订单').click();
  await app.page.getByPlaceholder('输入关键词搜索').fill('百花蜂蜜');
  await text('搜索').click();
  await text('秦岭蜜语官方店').click();
  await text('确认收货').click();
  await text('确定').click();
  await text('去评价').click();
  await text('服务态度').waitFor();
  // The first visible row of stars rates the delivery, as the field checked below shows.
  await app.page.getByLabel('2星').locator('visible=true').first().click();
  await app.page.getByPlaceholder('请输入具体评价，不少于5个字…').fill('蜂蜜很香很浓');
  const sent = app.page.waitForRequest(/maker\/order\/evaluate/);
  await text('发布').click();
  assert.equal(new URLSearchParams((await sent).postData() ?? '').get('delivery'), '2');
  await app.page.getByText('我知道了').waitFor();
  await app.page.keyboard.press('Escape');
  // Back at the order, the offer to write a review has turned into one to read it.
  await text('查看评价').waitFor();
});

it('reviews a shop, which shows it', async () => {
  await openLocalShops(app);
  await text('山野咖啡（国金店）').click();
  await text('评价').click();
  await text('我要评价').click();
  await app.page.getByPlaceholder('请输入具体评价，不少于5个字…').fill('手冲咖啡特别香');
  await addPicture();
  await button('发表评价', -1).click();
  await text('评论成功！').waitFor();
  // The shop's page must show the new review without being opened again.
  await text('手冲咖啡特别香').waitFor();
});
