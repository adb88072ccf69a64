/*
 * Checks what the personal centre shows and how it keeps up with changes made elsewhere: points,
 * order counts, a privacy switch, a failed load and a change of user. Each test opens the app
 * itself, with a token or as a visitor, and enters the centre by its tab. Failures of the server
 * are ordered through app.control just before the step that should meet them.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label, button } = app;

const openCentre = () => app.page.getByTestId('tab-4').click();

it('shows the points that the daily sign-in has just brought, and the next user nothing of them', async () => {
  await app.open({ token: 'sandbox-token' });
  await openCentre();
  await text('测试用户').waitFor();
  await text('520').waitFor();
  await text('做任务').click();
  await text('立即签到').click();
  await text('已连续签到4天').waitFor();
  await app.page.keyboard.press('Escape');
  await button('返回').click();
  // The sign-in has brought 8 points, 520 + 8, and the centre must show them on the return.
  await text('528').waitFor();

  await label('设置').click();
  await text('退出登录').click();
  await text('密码登录').click();
  await label('请输入手机号码').fill('13800000001');
  await label('请输入密码').fill('abc123');
  await label('同意协议').click();
  await text('确定').click();
  await text('组件展示').waitFor();
  await openCentre();
  await text('小禾').waitFor();
  await text('邀请码 A1B2C3').waitFor();
  // Counting doesn't wait, and a page not yet drawn would give 0 as well. So the new user's name
  // and code are awaited first.
  assert.equal(await text('测试用户').count(), 0);
  assert.equal(await text('528').count(), 0);
});

it('leads to the orders that wait to be received, and counts one less when one is', async () => {
  await app.open({ token: 'sandbox-token' });
  await openCentre();
  // A locator looks the button up again at each use, so this one finds the 4 at first and the 3
  // after the order is received.
  const received = app.page.getByRole('button', { name: '待收货' }).last();
  await received.getByText('4', { exact: true }).waitFor();
  await received.click();
  await text('确认收货').click();
  await text('确认').click();
  await text('收货成功').waitFor();
  await button('返回').click();
  await received.getByText('3', { exact: true }).waitFor();
});

it('takes back a privacy switch that the server refuses', async () => {
  await app.open({ token: 'sandbox-token' });
  await openCentre();
  await label('设置').click();
  await text('隐私设置').click();
  const phone = app.page.getByRole('switch', { name: '手机号对上下级可见' });
  assert.ok(await phone.isChecked());
  await app.control('fail', { path: '/setup/privacy-edit', code: 422, message: '操作太频繁' });
  await phone.click();
  await text('操作太频繁').waitFor();
  // The message is awaited first because isChecked reads the state at once. The switch has to be
  // on again by then, as the server has changed nothing.
  assert.ok(await phone.isChecked());
  // The failure was used up by the first press, so this one goes through.
  await phone.click();
  await text('修改成功').waitFor();
  assert.ok(!(await phone.isChecked()));
});

it('offers another try when the user could not be read', async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').waitFor();
  // Nine failures leave room for repeated requests; the reset below lifts those that are left.
  await app.control('fail', { path: '/ucenter', status: 500, times: 9 });
  await openCentre();
  await text('刷新').waitFor();
  await app.control('reset');
  await text('刷新').click();
  await text('我的服务').waitFor();
});

it('asks a visitor to sign in', async () => {
  await app.open();
  await openCentre();
  await text('手机验证码登录').waitFor();
});
