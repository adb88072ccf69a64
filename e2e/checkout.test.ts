/*
 * Buys goods from the confirmation through the cashier to the order, with the wallet or Alipay,
 * and with answers that fail or get lost. `buy` brings the app to a filled confirmation, where
 * each test goes its own way. Sums on the page show what the server reckoned, while `requestsTo`
 * counts what was really sent. It has to be called before the press it should observe.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

/** The requests of a path so far, as forms. */
function requestsTo(path: string) {
  // The caller gets this very array, and it goes on growing with later requests. That is why tests
  // can check its length several times.
  const forms: URLSearchParams[] = [];
  app.page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith(path)) forms.push(new URLSearchParams(request.postData() ?? ''));
  });
  return forms;
}

async function buy(goods: string, token = 'sandbox-token') {
  await app.open({ token });
  await text('组件展示').click();
  await text('商城下单').click();
  await text(goods).click();
  await text('提交订单').waitFor();
}

it('buys from the wallet: quantity, address, remark and coupon changed, one wrong password', async () => {
  await buy('有规格');
  await label('增加数量').click();
  // One piece more adds ¥118, so two cost ¥236 before discounts.
  await text('¥236').waitFor();
  await label('订单备注').fill('请放门卫');
  await text(/^湖南省.*1204$/).click();
  await text(/麓谷大道 658 号/).click();
  await text(/麓谷大道 658 号/).waitFor();
  // Choosing an address led to another screen and back; the remark must have outlived that.
  assert.equal(await label('订单备注').inputValue(), '请放门卫');

  await text('活动优惠').click();
  await text('5元优惠').click();
  await text('关闭').click();
  // ¥5 more than the ¥220.8 that the same two pieces cost with the coupon chosen by default.
  await text('¥225.8').waitFor();
  await text('提交订单').click();

  await text('立即支付').click();
  await label('请输入支付密码').waitFor();
  await app.page.keyboard.type('111111');
  await text('支付密码错误').waitFor();
  // Typed without opening anything again: after a wrong password the entry stays open and starts
  // from empty.
  await app.page.keyboard.type('123456');
  await text('支付结果').waitFor();
  await text('查看订单').click();
  // The order writes the full-width ￥, the confirmation ¥, so the two searches can't be swapped.
  await text('￥225.8').waitFor();
  await text(/麓谷大道 658 号/).waitFor();
  await text(/请放门卫/).waitFor();
});

it('stays in the cashier while Alipay brings no payment; the order is paid later from the list', async () => {
  await app.control('payments', { arrive: false });
  await buy('限购 2 件');
  await text('提交订单').click();
  await text('支付宝').click();
  const handed = requestsTo('/maker/order/to-pay');
  await app.still(async () => {
    await text('立即支付').click();
    await app.page.getByText('支付宝付款').waitFor();
    await app.pass(300);
    await label('加载中').waitFor(); // the buyer is back
    await app.pass(1000);
    await label('加载中').waitFor({ state: 'hidden' });
    await text('立即支付').click(); // too soon after the first press
  });
  await app.settled();
  // Both presses together may hand over the order only once.
  assert.equal(handed.length, 1);

  await label('返回').click();
  await text('确认取消').click();
  await text('商城下单').waitFor(); // the confirmation has gone too
  // Payments must arrive again before the order is paid from the list, or its result would never
  // show.
  await app.control('payments', { arrive: true });
  await text('我的订单').click();
  await text('去付款').click();
  await text('支付宝').click();
  await text('立即支付').click();
  await text('支付结果').waitFor();
});

it('switches instalments on, off and on, and shows the unpaid order when Alipay refuses', async () => {
  await buy('可分期');
  const created = requestsTo('/maker/order/create');
  // Three taps end with instalments on, which choosing the number of stages below depends on.
  for (const isOn of [true, false, true]) {
    await text('花呗分期').click();
    await text(/^手续费￥/).waitFor({ state: isOn ? 'visible' : 'detached' });
  }
  await text(/^手续费￥/).click();
  await text(/× 6期$/).click();
  await text('确定').click();
  await text(/^手续费￥3/).waitFor();

  await app.control('payments', { arrive: false });
  await (await app.phone()).evaluate(phone => phone.answer('zarqPay.alipay', { resultStatus: '6001' }));
  await text('提交订单').click();
  await text('支付失败').waitFor();
  await text('订单详情').waitFor();
  await text('付款').waitFor();
  // Comparing the whole list checks two things: a single order was created, and it carries the six
  // stages chosen last.
  assert.deepEqual(
    created.map(form => form.get('stage_num')),
    ['6'],
  );
});

it('takes the first address of a new user, from the confirmation and back', async () => {
  await buy('有规格', 'sandbox-token-2');
  await text('提交订单').click();
  await text('未填写地址').waitFor();
  await text('添加收货地址').click();
  await text('您还没有添加收货地址哦～').waitFor();
  await text('添加收货地址').click();
  await label('联系人').fill('小禾');
  await label('手机号').fill('13800000001');
  await text('请选择地址').click();
  for (const area of ['湖南省', '长沙市', '芙蓉区', '文艺路街道']) await text(area).click();
  await text('确定').click();
  await label('详细地址').fill('文艺路 9 号');
  await text('设为默认地址').click();
  await text('保存').click();
  await text('地址保存成功').waitFor();
  await text('我的地址').waitFor();
  await label('返回').click(); // without choosing: the default address is read again
  await text('湖南省长沙市芙蓉区文艺路街道文艺路 9 号').waitFor();
  await text('提交订单').click();
  await text('收银台').waitFor();
});

it('keeps the coupon and the quantity when a check gets no answer', async () => {
  await buy('有规格');
  await text('¥102.8').waitFor();
  // Set once the price with the coupon is known, so that it is the check for the new quantity that
  // fails.
  await app.control('fail', { path: '/maker/order/confirm', code: 500, message: '服务器异常' });
  await label('增加数量').click();
  await text('服务器异常').waitFor();
  await text('提交订单').click();
  // 102.8 + 118 = 220.8: the second piece is added and the discount is unchanged. Had the failed
  // check dropped the coupon, the sum would be higher.
  await text('应付金额已更新为¥220.8，请确认后继续').waitFor();
});

it('who orders again after a look sees first what it costs without the coupon, which the lost order took', async () => {
  await buy('可分期');
  await text('花呗分期').click();
  await text(/^手续费￥/).waitFor();
  const created = requestsTo('/maker/order/create');
  const press = async () => {
    await app.settled();
    await app.pass(2000); // the button takes one tap in that time
    await text('提交订单').click();
  };
  // The order is carried out although its answer is a 502, so the app can't know that it exists.
  await app.control('fail', { path: '/maker/order/create', status: 502, isDone: true });
  await press();
  await text('服务器异常').waitFor();
  await press();
  await text('上次提交可能已成功，请先核对').waitFor();
  await text('取消').click();
  await press();
  await text(/^应付金额已更新为¥/).waitFor();
  // Two more presses sent nothing: the first brought the warning, the second the new amount. Only
  // the next one orders.
  assert.equal(created.length, 1);
  await press();
  await text('支付结果').waitFor();
  assert.equal(created.length, 2);
});
