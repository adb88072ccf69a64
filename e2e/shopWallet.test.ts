/*
 * Checks the money pages of a merchant: paying out the balance, a discount for bills, and a payout
 * whose answer gets lost. The tests walk from the dashboard to a page and back, and compare the
 * amounts as they are printed there. The first pays out the whole 3268.50 and the last expects it
 * again, so every test needs fresh server data.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openDashboard, openLocalShops, setUpApp } from './support';

const app = setUpApp();
const { text, label, button } = app;

const back = () => label('返回').click();

it('all money is paid out: the log, the wallet and the dashboard agree', async () => {
  await openDashboard(app);
  await text('3268.50').waitFor();
  await text('立即提现>>').click();
  await text('到店订单结算').waitFor();
  await text('立即提现').click();
  await text('全部金额  3268.50').waitFor();
  await text('全部提现').click();
  await app.page.locator('input[value="3268.50"]').waitFor();
  await text('提交申请').click();
  await text('是否确认提交提现申请?').waitFor();
  await text('确定').click();
  await text('提现成功!').waitFor();
  await text('确定').click();

  // 3268.50 less 3268.50 leaves 0.00, and now the same button ends in a refusal, not in a
  // question.
  await text('全部金额  0.00').waitFor();
  await text('提交申请').click();
  await text('提现余额不足').waitFor();
  await back();
  await text('提现到支付宝').waitFor();
  await text('-3268.50').waitFor();
  await text('0.00').waitFor();
  await back();
  await text('经营数据').waitFor();
  await text('0.00').waitFor();
  // count doesn't wait, so it comes after 0.00 has shown.
  assert.equal(await text('3268.50').count(), 0);
});

it('a discount for bills is asked about before it is lost, and stands on the page of the shop once saved', async () => {
  await openDashboard(app);
  await text('买单优惠').click();
  await label('买单优惠名称').fill('工作日优惠');
  await label(/^星期段/).click();
  // These taps take days out: a full week without 周六 and 周日 leaves 周一至周五.
  for (const day of ['周六', '周日']) await text(day).click();
  await text('确定').click();
  await text('周一至周五').waitFor();

  await back();
  await text('您正在编辑的买单优惠信息还未保存，返回后将不会保存编辑内容').waitFor();
  // Cancelling stays on the form with its entries, so it can be saved next.
  await button('取消').click();
  await text('确认生成').click();
  await text('是否确认生成买单优惠？').waitFor();
  await button('确定').click();
  await text('添加成功').waitFor();
  await text('经营数据').waitFor();

  await openLocalShops(app);
  await text('湘味小馆（文艺路店）').click();
  await text('周一、周二、周三、周四、周五').waitFor();
});

it('after a lost answer nothing more is paid out before the balance is known', async () => {
  await openDashboard(app);
  await text('立即提现>>').click();
  await text('立即提现').click();
  await text('全部金额  3268.50').waitFor();
  await app.page.getByPlaceholder('请输入提现金额').fill('1000');
  // The payout is carried out although its answer is a 503: the balance later reads 3268.50 - 1000
  // = 2268.50.
  await app.control('fail', { path: '/api/shop-wallet-encash/edit', status: 503, isDone: true });
  await app.control('fail', { path: '/api/shop-wallet-encash/main', code: 422, message: '系统繁忙', times: 2 });
  await text('提交申请').click();
  await text('确定').click();
  await text('余额获取失败，请稍后再试').waitFor();
  await app.page.getByPlaceholder('请输入提现金额').fill('1000');

  // With the balance unknown, this press only fetches it. The question comes with the next press,
  // when the user has seen the new amount.
  await text('提交申请').click();
  await text('全部金额  2268.50').waitFor();
  assert.equal(await text('是否确认提交提现申请?').count(), 0);
  await text('提交申请').click();
  await text('是否确认提交提现申请?').waitFor();
});
