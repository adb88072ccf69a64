/*
 * Takes local orders through payment, timeout, change of address, delivery, review and deletion,
 * as a user would from the order list. Each test starts with findOrders, which brings up the
 * orders of one shop, and then moves by visible texts; app.control changes an order or breaks a
 * call on the server's side in between. Steps wait for a text of the next screen before they act,
 * because key presses and taps go to whatever is on top at that moment. Escape is used as the way
 * back, so these tests also check which screens are left in the stack.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { now } from '../sandbox/time';
import { findLocalOrders, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

/**
 * Asks for the last match, since a screen lower in the stack may hold a button of the same name.
 */
const press = (name: string | RegExp) => button(name, -1).click();

const findOrders = (shop: string) => findLocalOrders(app, shop);

it('an order is paid from the list, and its voucher copied; the way back leads past the payment', async () => {
  await findOrders('老街');
  await text('去付款').click();
  await press(/确认支付$/);
  // The keyboard types into whatever has the focus, so the password field has to be there first.
  await label('请输入支付密码', -1).waitFor();
  await app.page.keyboard.type('123456');
  await text('支付结果').waitFor();
  await text('查看订单').click();
  await text('凭证二维码').waitFor();
  await label('复制凭证码', -1).click();
  await text('复制成功').waitFor();
  // The voucher awaited above shows that the paid order has loaded; count itself doesn't wait.
  // Exact matching keeps a longer name such as 去付款 out.
  assert.equal(await app.page.getByRole('button', { name: '付款', exact: true }).locator('visible=true').count(), 0);
  // One step back has to reach the list, so neither the payment nor its result may be left in
  // between.
  await app.page.keyboard.press('Escape');
  await text('我的订单').waitFor();
});

it('a payment from the wallet whose answer is lost leads to its result', async () => {
  await findOrders('甜甜');
  await text('甜甜烘焙（蔡锷路店）').click();
  await text('付款').click();
  // With isDone the payment is carried out although the answer is a 504, so the app has to show
  // the result rather than leave the user at the payment.
  await app.control('fail', { path: '/o2o/pay/submit', status: 504, isDone: true });
  await press(/确认支付$/);
  await label('请输入支付密码', -1).waitFor();
  await app.page.keyboard.type('123456');
  await text('支付结果').waitFor();
});

it('a failed first load of a voucher order offers another try, and no buttons of an order that is over', async () => {
  await findOrders('津市');
  await app.control('fail', { path: '/o2o/order/detail', status: 504 });
  await text('常德津市牛肉粉').click();
  await text('刷新').waitFor();
  // An order that couldn't be loaded must not pass for a closed one, which does offer its
  // deletion, as the next test shows.
  assert.equal(await text('删除订单').count(), 0);
  await text('刷新').click();
  await text('剩余可用：2/2').waitFor();
});

it('an order closes when its time to pay is over', async () => {
  await findOrders('老街');
  // payable_time is in seconds and app.pass takes milliseconds: the 60 seconds added here are used
  // up by the 60_000 below.
  await app.control('order', { id: 8001, payable_time: now() + 60 });
  await text('老街口味虾馆').click();
  await text('超时订单将自动关闭').waitFor();
  // Checked before the time passes, so that the later change is known to come from the timeout.
  await text('付款').waitFor();
  await app.pass(60_000);
  await text('删除订单').waitFor();
  await text('超时订单将自动关闭').waitFor({ state: 'hidden' });
});

it('an unpaid order goes to another address of the city, once, and is paid from its own screen', async () => {
  await findOrders('甜甜');
  await text('甜甜烘焙（蔡锷路店）').click();
  await text('修改地址').click();
  await text(/^湖南省长沙市/).click();
  // This address lies outside the order's city, so the confirmation is refused and the choice
  // stays open for another one.
  await text(/泰山路 16 号/).click();
  await text('确认修改').click();
  await text('仅支持修改同城地址').waitFor();
  await text('仅支持修改同城地址').waitFor({ state: 'hidden' }); // the button takes no second press at once
  await text(/泰山路 16 号/).click();
  await text(/麓谷大道 658 号/).click();
  await text('确认修改').click();
  await text('订单信息').waitFor();
  await text(/麓谷大道 658 号/).waitFor();
  // An order takes one change of address, so the entry has to go after the first.
  await text('修改地址').waitFor({ state: 'hidden' });

  await text('付款').click();
  await press(/确认支付$/);
  await label('请输入支付密码', -1).waitFor();
  await app.page.keyboard.type('123456');
  await text('查看订单').click();
  await text('申请售后').waitFor();
  await app.page.keyboard.press('Escape');
  await text('我的订单').waitFor();
});

it('delivered goods are tracked, received and reviewed; the review and then the order can be deleted', async () => {
  await findOrders('暖心');
  await text('查看物流').click();
  await text('在途中').waitFor();
  await label('返回', -1).click();
  await text('我的订单').waitFor();
  await text('确认收货').click();
  await text('确认').click();
  await text('收货成功').waitFor();
  await app.control('order', { id: 8006, settled: true });
  await text('去评价').click();
  await app.page.getByRole('textbox').locator('visible=true').first().fill('花很新鲜');
  await text('发布').click();
  await text('我知道了').click();

  await text('暖心花店').click();
  await text('查看评价').click();
  await text('花很新鲜').waitFor();
  await text('删除评价').click();
  await text('确定').click();
  await text('评论删除成功').waitFor();
  // The screen must have dropped this review before the next deletion, or the second tap could
  // meet the same one.
  await text('花很新鲜').waitFor({ state: 'detached' });
  // The order held a review besides the one written here, which is why the screen stayed open
  // after the first deletion.
  await text('删除评价').click();
  await text('确定').click();

  // With the last review its screen closes.
  await text('订单详情').waitFor();
  await text('查看评价').waitFor({ state: 'hidden' });
  await text('删除订单').click();
  await text('确认').click();
  await text('删除成功').waitFor();
  await text('暂无订单').waitFor();
});

it('two orders of one stack each show their own voucher', async () => {
  // Reads the code anew at each call. The last visible match belongs to the order on top when two
  // of them are stacked.
  const code = () =>
    app.page
      .getByText(/^凭证码：\d+$/)
      .locator('visible=true')
      .last()
      .textContent();
  await findOrders('津市');
  await text('常德津市牛肉粉').click();
  const first = await code();
  await text('常德牛肉粉 2 碗 + 卤蛋 2 个').click();
  await press(/自购省/);
  await press(/提交订单$/);
  await press(/确认支付$/);
  await label('请输入支付密码', -1).waitFor();
  await app.page.keyboard.type('123456');
  await text('查看订单').click();
  await text('剩余可用：1/1').waitFor();
  assert.notEqual(await code(), first);
  await app.page.keyboard.press('Escape');
  // Waiting for the screen in between makes sure that the first Escape has done its work before
  // the second is sent.
  await text('商家信息').waitFor();
  await app.page.keyboard.press('Escape');
  await text('剩余可用：2/2').waitFor();
  // The first order was kept in the stack under the second, so this shows that the newer voucher
  // hasn't replaced its code.
  assert.equal(await code(), first);
});
