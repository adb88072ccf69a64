/*
 * Drives the merchant centre in a browser: an owner who changes shops, roles with fewer rights,
 * and a session that has ended. Every test goes in through openMerchantCentre, which opens the
 * shared app with a token and chosen stored values, then taps to an entry. From there the tests
 * read the page by its visible texts. The order matters, since counts are read at once and only
 * mean something after a wait.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { loginAsMerchant, setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

/**
 * The spread is shallow: `shopToken` is added beside `appConfig`, but a caller's own `appConfig`
 * would replace the default whole.
 */
async function openMerchantCentre(entry = '商家中心', stored = {}) {
  await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, ...stored } });
  await text('组件展示').click();
  await text('商家后台').click();
  await text(entry).click();
}

const loginAs = (name: string) => loginAsMerchant(app, name);

/** What stands in the card of the balance. */
const balance = () => text('店铺可用金额(元)').locator('xpath=following-sibling::*').first().innerText();

it('an owner signs in by their own phone, runs one shop and then the other', async () => {
  await openMerchantCentre('商家中心（已有店铺）');
  await text('确认登录').click();
  // Holds only the steps both logins share; 确认登录 is needed just for the first one.
  const signIn = async () => {
    await label('短信验证码').fill('1234');
    await text('确定').click();
    await text('湘味小馆（文艺路店）').click();
    await text('经营数据').waitFor();
  };
  await signIn();

  await text('退出登陆').click();
  await text('手机号码登录').waitFor();
  assert.equal(await label('短信验证码').inputValue(), '', 'nothing typed is left for the next one');
  await signIn();
  const first = await balance();

  await label('设置中心').click();
  await text('切换店铺').click();
  await text('山野咖啡（国金店）').click();
  await text('经营数据').waitFor();
  await text('山野咖啡（国金店）').waitFor();
  assert.notEqual(await balance(), first);

  // Neither the shops' list nor the login lies on the way back.
  await label('返回').click();
  await text('组件展示').waitFor();
});

it('a role with few rights sees little, and is told why an entry stays closed', async () => {
  await openMerchantCentre();
  await loginAs('staff');
  // count() doesn't wait, so without this line the zeros below would also hold for a page not
  // drawn yet.
  await text('订单管理').waitFor();
  for (const hidden of ['账户余额', '经营数据', '营销中心', '功能管理', '爆款商品', '售后/退款']) {
    assert.equal(await text(hidden).count(), 0, hidden);
  }
  await text('服务设置').click();
  await text('上门服务设置权限已关闭').waitFor();

  await text('退出登陆').click();
  await text('账户密码登录').waitFor();
  await loginAs('finance');
  await text('待付款').click();
  await text('订单权限已关闭').waitFor();
});

it('a session that has ended leads to a login that stays, and then on to the dashboard', async () => {
  // The dashboard's own first calls meet the end of the session.
  await openMerchantCentre('商家中心', { shopToken: 'of-last-year' });
  await text('手机号码登录').waitFor();
  // The login must outlast the calls still under way, so nobody signs in before the app is quiet.
  await app.settled();
  await loginAs('owner');
  await text('经营数据').waitFor();

  // The session now ends on a deeper page, after a good login.
  await app.control('fail', { path: '/api/role/get-user', code: 401, message: '登录已过期' });
  await label('设置中心').click();
  await text('账号管理').click();
  await text('登录已过期').waitFor();
  await text('手机号码登录').waitFor();
  await app.settled();
  await loginAs('owner');
  await text('经营数据').waitFor();
  await text('湘味小馆（文艺路店）').waitFor();
});
