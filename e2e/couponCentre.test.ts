/*
 * Takes coupons in the coupon centre and follows where they lead: to goods and favourites, or to
 * the levels when the user's is too low. Both tests start from the user's own page, which
 * `openCentre` opens.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button } = app;

async function openCentre() {
  await app.open({ token: 'sandbox-token' });
  await app.page.getByTestId('tab-4').click();
  await text('我的服务').waitFor();
}

it('takes a coupon, finds goods for it and keeps one among the favourites until it is removed', async () => {
  await openCentre();
  await text('领券中心', -1).click();
  await text('等待开始').waitFor();
  await button('领取', 1).click();
  await text('领取成功').waitFor();
  await text('知道了').click();
  await button('去使用').click();

  await text('指定商品').waitFor();
  await text('全部分类').click();
  await text('汽车用品').click();
  await text('当前优惠券暂无可用商品～').waitFor();
  // The filter now bears the name of the chosen category, so that name opens it again.
  await text('汽车用品').click();
  await text('居家百货').click();
  const title = '头戴式无线降噪耳机 长续航 50 小时';
  await text(title).click();
  await text('收藏').click();
  await text('已收藏').waitFor();

  // Back over the goods, the coupon's goods and the centre to the user's page.
  await app.goBack(3);
  await text('我的收藏').click();
  await button('商城订单').click();
  const row = button(title);
  // The delete button lies outside the row, so the first one after it in the document is taken.
  const remove = row.locator('xpath=following::*[@role="button"][.="删除"][1]');
  await app.control('fail', { path: '/favorite/delete', code: 422, message: '操作太频繁' });
  await remove.click();
  await text('操作太频繁').waitFor();
  // A refused removal must leave the row in place; only the second try succeeds.
  await row.waitFor();
  await remove.click();
  await text('删除成功').waitFor();
  assert.equal(await row.count(), 0);
});

it('sends a user whose level is too low for a coupon to the levels', async () => {
  await openCentre();
  await text('领券中心', -1).click();
  await button('升级领取').click();
  await text('不符合领取条件').waitFor();
  await text('去升级').click();
  await text('我要升级').waitFor();
  await text('当前等级').waitFor();
  await text('注册即可成为普通会员').waitFor();
  await text('金牌会员').click();
  await text('团队粉丝满100人').waitFor();
  // This text belongs to the user's own level, so its absence shows that the other one is on
  // display.
  assert.equal(await text('当前等级').count(), 0);
});
