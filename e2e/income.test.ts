/*
 * Checks the income report and the team lists, both reached from the gallery by the same opening
 * steps before each test. The report test follows one filter through a successful change, a
 * refused one and a change of period. The team test works on the second of two lists that are in
 * the page together.
 */
import { beforeEach, it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button } = app;

beforeEach(async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('收益与提现').click();
});

it('narrows the income report to a platform, turns to another period and explains a figure', async () => {
  await text('收益报表').click();
  await text('18.40').waitFor();
  await button('平台：全部').click();
  await app.page.getByRole('menuitem', { name: '淘宝' }).click();
  await text('7.36').waitFor();
  // Refused, the report stays with the figures that it shows.
  await app.control('fail', { path: '/report/detail', code: 500, message: '服务器繁忙' });
  // The button is named after the platform in force, so its name tells which filter the figures
  // belong to.
  await button('平台：淘宝').click();
  await app.page.getByRole('menuitem', { name: '京东' }).click();
  await text('服务器繁忙').waitFor();
  // After the refusal for 京东 the button must still say 淘宝, matching the figures left on the
  // screen.
  await button('平台：淘宝').waitFor();
  await text('昨日收益').click();
  await text('36.80').waitFor();
  await button('付款笔数说明').click();
  await text('昨日付款笔数').waitFor();
  await text('所有已付款订单数,只包含有效订单').waitFor();
  await text('确定').click();
  await text('余额明细').click();
  await text('收益扣除').click();
  await text('导购订单').waitFor();
});

it('sorts the team, loads its second page, and finds a fan by name', async () => {
  await text('我的团队').click();
  await text('全部粉丝').click();
  await text('南风').waitFor();
  // Both lists stand side by side.
  await app.page.getByText('订单数', { exact: true }).nth(1).click();
  await text('老周22').waitFor();
  // Scrolling down to this fan is what makes the list load further entries; the button back to the
  // top is pressed from there.
  await app.scrollTo(text('阿茶14'));
  await button('回到顶部').click();
  await app.page.getByText('输入昵称或手机号查询', { exact: true }).nth(1).click();
  await app.page.getByPlaceholder('请输入昵称或手机号查询').pressSequentially('小满12');
  await text('小满12').click();
  await text('直属粉丝').waitFor();
  await text('他的粉丝').waitFor();
  // The phone number may be shown masked or in full, and either one satisfies the wait.
  await text('138****5512').or(text('13800005512')).waitFor();
});
