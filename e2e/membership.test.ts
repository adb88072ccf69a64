/*
 * Tests the points and levels of a member, starting from the personal centre that openCentre
 * brings up. The balance shown there is itself the button to the points history, so the tests
 * press it by its number, and that number has to be right for them to go on.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

async function openCentre() {
  await app.open({ token: 'sandbox-token' });
  await app.page.getByTestId('tab-4').click();
  await text('我的服务').waitFor();
}

it('takes a recharge card once and tells of it among the points', async () => {
  await openCentre();
  await text('立即充值 >>').click();
  // The space, the hyphen and the Chinese character have to drop out of the number; the record
  // read at the end shows HD2024_7.
  await label('充值卡号').fill('HD 2024-卡_7');
  await label('充值密码').fill('888888');
  const charge = async () => {
    await text('提交申请').click();
    await text('是否确认充值？').waitFor();
    await text('确定').click();
  };
  await charge();
  await text('充值成功').waitFor();
  await app.pass(1100); // the button leaves out presses that follow each other closely
  await charge();
  await text('充值卡已使用').waitFor();
  await button('返回').click();

  // The other tests find a balance of 520 here, so 620 means that the card has added 100.
  await text('620').click();
  await text('前往获取禾珠').waitFor();
  await text('充值卡充值').click();
  await text('充值详情').waitFor();
  await text('HD2024_7').waitFor();
});

it('asks for the points of a kind, and again when they could not be read', async () => {
  await openCentre();
  await text('520').click();
  await text('每日签到').waitFor();
  await text('全部').click();
  await text('禾珠新增').click();
  await app.pass(600); // the wheel turns
  // Set after the first list has loaded, so that the failure meets the request for the chosen
  // kind.
  await app.control('fail', { path: '/recharge/detailed', code: 422, message: '操作太频繁' });
  await text('确定').click();
  await text('操作太频繁').waitFor();
  assert.equal(await text('商城下单抵扣').count(), 0);
  await text('刷新').click();
  await text('每日签到').waitFor();
  // The second try must keep the chosen kind: a record of points spent is still absent.
  assert.equal(await text('商城下单抵扣').count(), 0);
});

it('keeps the place in the points history while one of its records is read', async () => {
  await openCentre();
  await text('520').click();
  await text('每日签到').waitFor();
  // Starts at 1 because the first page had arrived before the listener was attached. Two more
  // replies make it 3 and end the scrolling.
  let pages = 1;
  app.page.on('response', reply => {
    if (reply.url().endsWith('/recharge/detailed')) pages += 1;
  });
  await app.page.mouse.move(180, 500);
  await app.until(
    () => pages === 3,
    () => app.page.mouse.wheel(0, 600),
  );
  await app.settled();
  // Gives the text of the pressable row under one fixed point of the window, or undefined if there
  // is none. The same text before and after the visit proves that the list hasn't moved.
  const seen = () => app.page.evaluate(() => document.elementFromPoint(100, 500)?.closest('[role=button]')?.textContent);
  const record = await seen();
  assert.ok(record);
  await app.page.mouse.click(100, 500);
  // Another text under the point tells that the record's page now covers the list.
  await app.until(async () => (await seen()) !== record);
  await app.settled();
  await app.goBack();
  await app.settled();
  assert.equal(await seen(), record);
});

it('lists all goods that lead to a level', async () => {
  await openCentre();
  await label('升级会员').click();
  await text('银牌会员').click();
  await text('升级商品').waitFor();
  await app.scrollTo(text('我也是有底线的~'));
});
