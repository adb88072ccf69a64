/*
 * Opens links of many kinds from the gallery's list and checks where each leads: a screen, a
 * partner's page in a frame, a native call, a permission prompt or a message. Native calls are
 * read, and permission answers set, through the control object in the page. The text 未知页面 serves
 * throughout as the sign that the list is showing.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text } = app;

/** Opens the gallery's list of links as the test user. */
async function openLinks() {
  await app.open({ token: 'sandbox-token' });
  await app.page.getByText('组件展示').click();
  await app.page.getByText('跳转与会话').click();
  await text('未知页面').waitFor();
}

/**
 * Gives one entry per call, each a list of that call's arguments.
 */
const calls = async (name: string) => (await app.phone()).evaluate((control, wanted) => control.callsTo(wanted), name);
/**
 * `evaluate` passes a single argument into the page, so name and value travel as a pair and are
 * taken apart there.
 */
const answer = async (name: string, value: unknown) =>
  (await app.phone()).evaluate((control, [call, result]) => control.answer(call as string, result), [name, value]);

async function goBack() {
  await app.goBack();
  await text('未知页面').waitFor();
}

it('leads from links to a screen, a partner and a native action', async () => {
  await openLinks();
  await text('页面：今日疯抢榜').click();
  await app.page.getByText('实时抢').waitFor();
  await goBack();

  await text('合作方：充电').click();
  await app.page.getByText('打开充电页面').waitFor();
  // The default `[]` covers the case of no call: `mobile` is then undefined and the assertion
  // fails with a clear difference instead of a destructuring error.
  const [[mobile] = []] = await calls('nativeMethod.fastChargeETC');
  assert.equal(mobile, '13800000000');

  await text('合作方：电影票').click();
  await app.page.frameLocator('iframe').getByText('电影票').waitFor();
  await goBack();

  await text('原生：淘宝购物车').click();
  await app.page.getByText('打开淘宝购物车').waitFor();
  assert.equal((await calls('toviAlbc.openShopCar')).length, 1);
});

it('opens no partner over the screen to which the user has gone meanwhile, and one for two taps', async () => {
  await openLinks();
  const link = await app.hold('/ucenter');
  await text('合作方：电影票').click();
  await link.asked;
  // The user leaves the list while the partner's link is still on its way; the answer released
  // next must not open a frame.
  await app.goBack();
  link.release();
  await app.settled();
  assert.equal(await app.page.locator('iframe').count(), 0);

  await text('跳转与会话').click();
  // One hold for each tap. `asked` isn't awaited here, as the second tap need not send a request
  // at all.
  const links = [await app.hold('/ucenter'), await app.hold('/ucenter')];
  await text('合作方：电影票').dblclick();
  for (const { release } of links) release();
  await app.page.frameLocator('iframe').getByText('电影票').waitFor();
  await app.settled();
  // A single step back has to reach the list. Had both taps opened a page, the second would still
  // be in the way.
  await goBack();
});

it('stays where it is for a link to a page that does not exist', async () => {
  await openLinks();
  await text('未知页面').click();
  await text('提示：小程序').click();
  await app.page.getByText('App暂不支持该功能').waitFor();
  assert.ok(await text('未知页面').isVisible());
});

it('opens what needs the position only for a user who grants it', async () => {
  await openLinks();
  const shop = text('页面（需要定位）：本地商家');
  // Limited to visible matches, so a hidden element with the same title doesn't count as the
  // shop's page.
  const shopPage = app.page.getByText('商家详情', { exact: true }).locator('visible=true');

  await answer('permissions.ACCESS_COARSE_LOCATION', 'denied');
  await text('定位').click();
  await text('定位失败').waitFor();
  await shop.click();
  // Counting right after the shop's tap would be too early. This second link has a visible effect,
  // and waiting for it gives the first one time to go wrong.
  await text('提示：小程序').click();
  await app.page.getByText('App暂不支持该功能').waitFor();
  assert.equal(await shopPage.count(), 0);

  // With this answer the app can't ask again, so it offers the way to the system settings instead.
  await answer('permissions.ACCESS_COARSE_LOCATION', 'never_ask_again');
  await shop.click();
  await app.page.getByText('去设置').click();
  await app.page.getByText('打开系统设置').waitFor();

  await answer('permissions.ACCESS_COARSE_LOCATION', 'granted');
  await text('定位').click();
  await text('长沙市').waitFor();
  await shop.click();
  await shopPage.waitFor();
});

/**
 * The screens stand in the order of the steps: the entry link must open the screen at index 0
 * first, and the next one after each step forward.
 */
const entryScreens = {
  自营: ['立即入驻', '入驻签约', '审核中'],
  本地: ['立即入驻', '确认支付', '店铺认领', '审核中'],
};

for (const [subject, screens] of Object.entries(entryScreens)) {
  it(`leads an applicant (${subject}) to the screen of each step`, async () => {
    await openLinks();
    for (const [index, screen] of screens.entries()) {
      if (index > 0) {
        await text(`入驻下一步（${subject}）`).click();
        // At index 1 this waits for 1 → 2, so the step has been taken before the entry is opened
        // again.
        await app.page.getByText(`入驻步骤 ${index} → ${index + 1}`).waitFor();
      }
      await text(`商家入驻（${subject}）`).click();
      await text(screen).waitFor();
      if (screen === '确认支付') {
        // The back key does nothing there.
        await app.page.getByLabel('返回').locator('visible=true').last().click();
        await text('确认取消').click();
        await text('未知页面').waitFor();
      } else if (['入驻签约', '店铺认领'].includes(screen))
        await openLinks(); // from these the way back leads home
      else await goBack();
    }
  });
}
