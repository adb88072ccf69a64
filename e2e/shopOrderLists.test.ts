/*
 * Checks the merchant's lists of orders: narrowing them by state and kind, searching, cancelling,
 * refusing with a reason, and the limits of a staff role. The owner's tests begin at
 * openDashboard, while the staff test logs in itself to get its role. Texts open a filter or a
 * page, and buttons make the choice, so the kind of locator matters in these steps.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { loginAsMerchant, openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;
/**
 * Stands both as a text that opens the search and as the placeholder of the field there.
 */
const searchHint = '输入订单编号/收货人/手机号搜索订单';

it('a merchant narrows all orders down, finds one by its buyer and cancels it there', async () => {
  await openDashboard(app);
  await text('全部订单', -1).click();
  // The filters stand above, their choices are buttons of exactly this name.
  await text('全部状态').click();
  await button('待付款').click();
  await button('取消订单').waitFor();
  await text('全部订单').click();
  await button('幸运拼团订单').click();
  // The two filters work together: no lucky group-buy is unpaid. Lifting the state alone then
  // brings paid orders back.
  await text('暂无订单').waitFor();
  await text('待付款').click();
  await button('全部状态').click();
  await text('已支付').waitFor();

  await text(searchHint).click();
  await app.page.getByPlaceholder(searchHint).fill('周小满');
  await text('搜 索').click();
  const cancel = button('取消订单');
  await cancel.waitFor();
  // The label is kept before cancelling, to tell afterwards that the same order is still first.
  const card = await label(/^订单O/).getAttribute('aria-label');
  await cancel.click();
  await text('取消后用户将不可支付该笔订单').waitFor();
  await button('确定').click();
  // The order keeps its place.
  await text('已失效').waitFor();
  assert.equal(await label(/^订单O/).getAttribute('aria-label'), card);

  // The word stays for the next time.
  await text('周小满').click();
  await text('历史搜索记录').waitFor();
  await button('周小满').click();
  await text('已失效').waitFor();
});

it('an order is refused with a reason, which outlives a failure', async () => {
  await openDashboard(app);
  await text('待服务订单').click();
  await button('拒绝接单').click();
  await button('确定').click();
  // 确定 without a reason has left the sheet open, so it can be filled straight away.
  await app.page.getByPlaceholder('请输入拒单原因').fill('今天没有空闲的服务人员');
  // The counter shows characters used out of those allowed; the reason has 11.
  await text('11/30').waitFor();
  await app.control('fail', { path: '/api/order/refuse-order', code: 422, message: '系统繁忙' });
  await button('确定').click();
  await text('系统繁忙').waitFor();
  await button('拒绝接单').click();
  // The refused call closed the sheet but kept the reason, so nothing is typed twice.
  await text('11/30').waitFor();
  await button('确定').click();
  await text('待服务(0)').waitFor();
  await text('暂无订单').waitFor();
});

it('a member of staff sees no orders of timed sales, and no way into requests for refunds', async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('商家后台').click();
  await text('商家中心').click();
  await loginAsMerchant(app, 'staff');
  await text('待发货').click();
  // Of the 25 orders two are of timed sales and one is of a lucky group-buy.
  await text('待发货(22)').waitFor();
  await label('返回').click();
  await text('全部订单', -1).click();
  // Staff open the filter of kinds by 幸运拼团订单, where the owner taps 全部订单.
  await text('幸运拼团订单').click();
  await text('常规订单').waitFor();
  // Counted only after 常规订单 has shown that the choices are open.
  assert.equal(await text('爆品订单').count(), 0);
  await button('常规订单').click();
  await text('全部状态').click();
  await button('待使用').click();
  await text('退款中').waitFor();
  await label(/^订单O/, 0).click();
  await text('订单详情').waitFor();
  await text('退款中').waitFor();
  // The state can be read, but for this role it is no button that leads on to the refund.
  assert.equal(await button('退款中').count(), 0);
});
