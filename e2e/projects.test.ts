/*
 * Plays both sides of a shared project with one user, who runs the shop on the first tab and is
 * the customer on the second. openBothSides sets up these tabs, and small steps lead into either
 * side, out again and through a payment. The long test goes back and forth between the sides, each
 * of which must show what the other has just done. The short one makes the payment status
 * unreadable for a while and counts how many payments are prepared.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

const tab = (index: number) => app.page.getByTestId(`tab-${index}`).click();
/**
 * Pages underneath stay in the document with their own back button, so the last match is the one
 * on top.
 */
const back = () => label('返回', -1).click();

/** The test user runs the shop, and is the customer of this project too. */
async function openBothSides() {
  const icons = { active_icon: '', unactive_icon: '', business_id: 2 };
  const shops = { id: '44', config_list: [{ type: 'setting', businessType: 2, config: {} }] };
  const tabs = [
    { key: 'oto', config: { ...icons, business_alias: '本地' }, pages: { head: [], body: [shops] } },
    { key: 'orders', config: { ...icons, business_alias: '订单' }, pages: 'o2oOrder' },
  ];
  // Has to come before the app is opened, which reads its tabs at the start. tab(0) and tab(1)
  // rely on the order of this list.
  await app.control('config', { tabs });
  await app.open({ token: 'sandbox-token' });
}

async function openShopProjects() {
  await tab(0);
  await text('湘味小馆（文艺路店）').click();
  await text('分享项目').click();
}

async function leaveShop() {
  await back();
  // Without this wait the second press could hit the page that is still leaving.
  await text(/项目区域/).waitFor({ state: 'hidden' });
  await back();
}

async function openCustomerProjects() {
  await tab(1);
  await text('项目订单').click();
}

async function payFromBalance() {
  await button(/确认支付/, -1).click();
  // The digits go to the keyboard and not to a field, so the password prompt must be there to take
  // them.
  await label('请输入支付密码').waitFor();
  await app.page.keyboard.type('123456');
  await text('支付结果').waitFor();
  await text('查看订单').click();
  await text('订单详情').waitFor();
}

it('a shop shares a plan of three instalments, changes the last one and confirms the work; the customer pays them', async () => {
  await openBothSides();
  await openShopProjects();
  await text('待付款(13)').waitFor();
  await button('分享项目', -1).click();

  await label('姓名').fill('李青禾');
  await label('电话').fill('13800000000');
  await label('项目区域').click();
  // The last entry is no area but the button that confirms the three before it.
  for (const area of ['湖南省', '长沙市', '芙蓉区', '确定']) await text(area, -1).click();
  await label('项目地址').fill('文艺路 1 号');
  await label('工期').fill('15');
  await label('施工内容', -1).fill('厨房翻新');
  await label('付款方式').click();
  await text('分期付款', -1).click();
  await text('确定').click();
  await label('首期款').fill('100.1');
  await label('中期款').fill('200.2');
  // Sent with the last instalment still empty, the form has to refuse.
  await button('分享项目', -1).click();
  await text('请完善分期金额,且金额大于0').waitFor();
  await label('尾款').fill('300');
  // The total adds up the instalments: 100.1 + 200.2 + 300.
  await text('600.3').waitFor();
  await label('保修时长').fill('24');
  await button('分享项目', -1).click();
  await text('确认').click();
  await text('待付款(14)').waitFor();
  const phone = await app.phone();
  const [card] = await phone.evaluate(control => control.callsTo('nativeMethod.shareMiniProgramForAndroid'));
  // The card must carry the shop's name, the project's id and the invite code, as the receiver
  // opens the project from it.
  assert.match(JSON.stringify(card), /湘味小馆（文艺路店）\(项目分享\).*share_page\/index\?id=\d+&inviteCode=TEST01&isApp=app/);
  await leaveShop();

  await openCustomerProjects();
  await text('去付款').click();
  // Pays the first of three instalments, and the lines below the second. The last stays open, so
  // the shop can still change it.
  await payFromBalance();
  await text('付款').click();
  await payFromBalance();
  await text('取消订单').waitFor({ state: 'hidden' });
  await back();

  await openShopProjects();
  await text('修改尾款').click();
  await label('尾款金额').fill('250.5');
  // The entry with a third decimal must not be taken: 100.1 + 200.2 + 250.5 gives the 550.80
  // awaited below, while 250.55 would give 550.85.
  await label('尾款金额').fill('250.555');
  await text('确认').click();
  await text('确定').click();
  await text('¥550.80').waitFor();
  await leaveShop();

  await openCustomerProjects();
  await text('分享项目').click();
  await text('付款').click();
  // The customer has to see the changed amount before paying it.
  await text(/250\.5/).waitFor();
  await payFromBalance();
  await text('删除订单').waitFor();
  await back();

  await openShopProjects();
  await text('已完成').click();
  // The changed total tells this order from the others that are completed.
  await text('¥550.80').click();
  await text('买家信息').waitFor();
  await button('确认竣工', -1).click();
  await text('确定').click();
  await text('确认竣工成功').waitFor();
  await button('查看项目', -1).click();
  await text(/保修结束时间/).waitFor();
  await back();
  await text(/保修结束时间/).waitFor({ state: 'hidden' });
  await back();
  await text('订单详情').waitFor({ state: 'hidden' });
  await leaveShop();

  await openCustomerProjects();
  await button('查看项目').click();
  await text('李青禾').waitFor();
  await text(/保修结束时间/).waitFor();
});

it('as long as nobody can tell whether an instalment was paid, the next one is not asked for', async () => {
  await openBothSides();
  await openCustomerProjects();
  await text('去付款', 1).click();
  await text(/12000/).waitFor();
  let payments = 0;
  app.page.on('request', request => {
    if (request.method() === 'POST' && request.url().includes('/o2o/project/prepare-pay')) payments += 1;
  });
  // Two failures: one for the query on the return from Alipay, one for the press after it. The
  // press that follows gets an answer and reaches the result.
  await app.control('fail', { path: '/o2o/project/query-order-status', code: 500, message: '系统繁忙', times: 2 });
  await text('支付宝').click();
  await button(/确认支付/, -1).click();
  // On the return from Alipay, and at the press after it.
  for (const _ of [1, 2]) {
    await text('系统繁忙').waitFor();
    // The message has to vanish, or the next round would take the old one for a new one.
    await text('系统繁忙').waitFor({ state: 'hidden' });
    await app.pass(2000); // the button takes no second press before
    await button(/确认支付/, -1).click();
  }
  await text('支付结果').waitFor();
  // The repeated presses asked for the status and prepared no second payment.
  assert.equal(payments, 1);
});
