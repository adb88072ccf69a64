/*
 * Follows a merchant through the entry into a shop: choosing a package, paying for it, waiting for
 * the audit and seeing the opened shop. The tests start from the gallery's links, whose 入驻下一步
 * entries move the application on without its forms. Through app.control they set the server's
 * side, such as the price, the audit or whether a payment arrives, before the step that depends on
 * it.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

/** Opens the gallery's links, two of which lead into opening a shop. */
async function openLinks() {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('跳转与会话').click();
  await text('商家入驻（自营）').waitFor();
}

/**
 * Call it before or together with the tap that causes the request; an answer that came earlier is
 * not seen.
 */
const isAsked = (path: string) => app.page.waitForResponse(reply => reply.url().includes(path));

it('a mistyped payment password costs the merchant no second order', async () => {
  await openLinks();
  await text('商家入驻（自营）').click();
  await text('个人入驻').click();
  await text('¥\u00a0299').waitFor();
  await text('企业入驻').click();
  await text('立即入驻').click();
  await text('确认支付').click();
  await text('请输入支付密码').waitFor();
  await app.page.keyboard.type('111111');
  await text('支付密码错误').waitFor();
  // Closing the password panel leaves the order open, and the next 确认支付 asks for the password
  // again.
  await label('关闭').click();
  await text('确认支付').click();
  await text('请输入支付密码').waitFor();
  await app.page.keyboard.type('123456');
  await text('支付成功').waitFor();
  await text('确认订单').waitFor({ state: 'hidden' });

  // It was paid once, and the router goes on from there.
  await app.page.goto(app.address);
  await text('组件展示').click();
  await text('跳转与会话').click();
  await text('入驻下一步（自营）').click();
  await text('入驻步骤 2 → 3').waitFor();
  await text('商家入驻（自营）').click();
  await text('审核中').waitFor();
});

it('an entry order that Alipay left unpaid is paid from the order list', async () => {
  await openLinks();
  await text('商家入驻（本地）').click();
  await text('立即入驻').click();
  await app.control('payments', { arrive: false });
  await text('支付宝').click();
  // The payment doesn't arrive, so the app asks for the order's state; the second press must come
  // after that answer.
  await Promise.all([isAsked('/o2o/order/detail'), text('确认支付').click()]);
  await app.pass(2000); // the button takes no second press before
  await text('确认支付').click();
  await text('您已申请入驻，请前往订单列表支付入驻订单').waitFor();
  await text('确认').click();

  await app.control('payments', { arrive: true });
  await text('去付款').click();
  await text('支付宝').click();
  // Anchored at the end only, as other text may stand before these words on the button.
  await text(/确认支付$/).click();
  await text('支付结果').waitFor();
});

it('the owner of a mall shop sees the day, and the first login data once', async () => {
  await openLinks();
  for (const step of ['1 → 2', '2 → 3']) {
    await text('入驻下一步（自营）').click();
    await text(`入驻步骤 ${step}`).waitFor();
  }
  await app.control('entry', { subject: 'zy', audit: 'passed' });
  await text('商家入驻（自营）').click();
  await text('今日订单').click();
  await text('待付款').waitFor();
  await app.page.keyboard.press('Escape');

  await text('查看商家管理地址').click();
  // The dot asks for at least one character after the colon, so an empty password would not do.
  await text(/^商家后台登录密码：./).waitFor();
  await label('返回', -1).click();
  await text('查看商家管理地址').click();
  await text('复制商家管理地址').click();
  await text('复制成功').waitFor();
  // The copied address shows that the second look is open; only then does a missing password mean
  // anything.
  assert.equal(await text(/^商家后台登录密码/).count(), 0);
});

it('a free package is taken at once, or not at all', async () => {
  await app.control('entry', { subject: 'zy', price: '0.00' });
  await openLinks();
  await text('商家入驻（自营）').click();
  await text('免费').waitFor();
  // The refusal holds for one request: the second tap goes through and the button disappears.
  await app.control('fail', { path: '/maker/enter/place', code: 422, message: '名额已满' });
  await text('立即入驻').click();
  await text('名额已满').waitFor();
  await text('名额已满').waitFor({ state: 'hidden' }); // a second tap at once counts as a slip of the finger
  await text('立即入驻').click();
  await text('立即入驻').waitFor({ state: 'hidden' });
});
