/*
 * Buys goods of the mall in their several ways, with specs, in groups and in lucky group-buys, and
 * checks that the order holds what was chosen. openGoods is the common start: it opens the app,
 * turns the clock of the sales and only then taps the goods. Some tests hold or break the lookup
 * of a spec to see what the confirm button does meanwhile. The others go on to the order screen,
 * where the chosen spec, group or address has to show up.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;
const confirm = () => button('确定');

/** `at` turns the sales' clock once the app has started. */
async function openGoods(goods: string, token = 'sandbox-token', at = 0) {
  await app.open({ token });
  await text('组件展示').click();
  await text('商城商品').click();
  // The list has to be on show before the clock is turned, as the app must have started by then.
  await text(goods).waitFor();
  await app.control('sales', { at });
  await text(goods).click();
}

/** Reviews and buyers stand under the details; what is bought is at the foot. */
const buy = () =>
  app.page
    .getByRole('button', { name: /^(自购省|立即购买)/ })
    .locator('visible=true')
    .first()
    .click();

it('never orders another choice than the one on show, however slow its lookup is', async () => {
  await openGoods('两组规格');
  await buy();
  await text('红色').click();
  await text('40码').click();
  await text('￥159').waitFor();
  // Keeps the answer for 蓝色 back, so that the app has a choice on show whose price it doesn't know
  // yet.
  const blue = await app.hold('/maker/good/spec-list');
  await text('蓝色').click();
  await blue.asked;
  assert.ok(await confirm().getAttribute('aria-disabled'));
  // Playwright would wait for a disabled button to become enabled; force taps it regardless. The
  // quantity row still on show afterwards means that no order was begun.
  await confirm().click({ force: true });
  await text('购买数量').waitFor();

  await text('白色').click(); // answered before the blue one
  await text('￥149').waitFor();
  blue.release();
  await app.settled();
  // The answer for 蓝色 came after that for 白色 and has to be dropped: the price stays at 149 and the
  // order below names 白色;40码.
  await text('￥149').waitFor();
  await label('增加数量').click();
  await confirm().click();
  await text('提交订单').waitFor();
  await text('白色;40码').waitFor();
  await text('x 2').waitFor();
});

it('looks a choice up again when its lookup has failed', async () => {
  await openGoods('两组规格');
  await buy();
  await text('红色').click();
  await text('￥159').waitFor();
  await app.control('fail', { path: '/maker/good/spec-list', code: 500, message: '服务器开小差了' });
  await text('41码').click();
  await text('服务器开小差了').waitFor();
  // After the failure this tap looks the choice up again instead of ordering; the stock of 60
  // shows that the answer is in, and the next tap orders.
  await confirm().click();
  await text('库存60').waitFor();
  await confirm().click();
  await text('红色;41码').waitFor();
});

it('keeps the specs of a goods while another one lies above it', async () => {
  await openGoods('两组规格');
  await text('轻便透气跑步鞋 男女同款 软底减震').waitFor();
  await label('购物车').click();
  await text('头戴式无线降噪耳机 长续航 50 小时').click();
  await text('主动降噪，久戴不夹耳').waitFor();
  // Two screens lie above the goods, the cart and the headphones, so two steps lead back to it.
  await app.goBack(2);
  await buy();
  await text('蓝色').click();
  await text('42码').click();
  await text('￥169').waitFor();
  await confirm().click();
  await text('蓝色;42码').waitFor();
});

it('joins an open group, tells of a full one, and starts one', async () => {
  await openGoods('拼团进行中');
  await text('查看全部').click();
  const joins = app.page.getByText('去拼单', { exact: true }).locator('visible=true');
  await text('仅显示10个可参与的拼单').waitFor();
  // nth counts from zero, so this is the fourth group in the dialog, the one that is full. The
  // others stay open to join.
  await app.page.getByRole('dialog').getByText('去拼单').nth(3).click();
  await text('该团已满员').waitFor();

  // The locator is evaluated again here and takes the first group that is visible after the
  // refusal.
  await joins.first().click();
  await text('提交订单').click();
  await text('支付宝').click();
  await text('立即支付').click();
  await text('查看订单').click();
  await text('拼团成功').waitFor();

  await openGoods('拼团有规格');
  await app.page.getByRole('button', { name: /^发起拼团/ }).click();
  await text('黑色').click();
  await text('L').click();
  await confirm().click();
  await text('黑色;L').waitFor();
  await text('提交订单').click();
  await text('支付宝').click();
  await text('立即支付').click();
  await text('查看订单').click();
  await text('正在拼团').waitFor();
});

it('joins a lucky group-buy that starts while it is open, with another address', async () => {
  // At 30 the sale is still counting down; the minute that passes below carries it over its start
  // while the screen stays open.
  await openGoods('幸运拼团即将开始', 'sandbox-token', 30);
  await text('距离开抢').waitFor();
  await app.pass(60_000);
  await text('立即参与').click();
  await text('提交订单').waitFor();
  await text(/^湖南省.*1204$/).click();
  await text(/麓谷大道 658 号/).click();
  await text('合计:').waitFor();
  // The order screen has to return with the new address, and the paid order at the end is checked
  // for it as well.
  await text(/麓谷大道 658 号/).waitFor();
  await text('提交订单').click();
  await text('支付宝').click();
  await text('立即支付').click();
  await text('查看订单').click();
  await text('正在拼团').waitFor();
  await text(/麓谷大道 658 号/).waitFor();
});

it('shows visitors goods and lucky group-buys, and leads them to sign-in when they buy', async () => {
  await openGoods('幸运拼团进行中', '');
  await text('活动详情').waitFor();
  await text('参团人数已满~').waitFor();
  // Leaves the lucky group-buy for the list, from which ordinary goods are opened without a
  // sign-in.
  await app.page.keyboard.press('Escape');
  await text('无规格').click();
  await text('商品详情').waitFor();
  await buy();
  // The phone number field belongs to the sign-in, which comes in place of the choice or the
  // order.
  await label('请输入手机号码').waitFor();
});
