/*
 * Fills in the forms with which a company, a person or the claimant of a listed shop applies, and
 * follows the audit's answer. The helpers are the steps these forms share: addPhoto, fill and
 * chooseRegion put in the data, and sign sends it off. skip and openFromOrders bring an
 * application to the form without the screens of package and payment. The audit is steered in two
 * ways, by app.control or by the data that is sent: in these tests a name with 驳回 in it is
 * refused.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label, button } = app;

/**
 * Put into the app's storage at the start. The claim test relies on this city, as it finds the
 * list of shops under 长沙市.
 */
const stored = { appConfig: { isFirst: false }, userLocalInfo: { name: '长沙市', id: 430100, latitude: 28.1941, longitude: 112.9823 } };
/**
 * Playwright accepts a file as name, type and buffer, so the picture needn't lie on the disk.
 */
const licence = {
  name: '营业执照.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAMAAAAECAIAAADETxJQAAAAF0lEQVR42mP48OgaBDFce/EBghiwiAEAf+IgBRHGdDEAAAAASUVORK5CYII=',
    'base64',
  ),
};

/** Opens the gallery's links, two of which lead into opening a shop. */
async function openLinks() {
  await app.open({ token: 'sandbox-token', stored });
  await text('组件展示').click();
  await text('跳转与会话').click();
  await text('商家入驻（自营）').waitFor();
}

/** Takes the applicant on without the screens. */
async function skip(subject: string, ...steps: string[]) {
  // Each step is awaited before the next tap, since it starts from the state that the last one has
  // reached.
  for (const step of steps) {
    await text(`入驻下一步（${subject}）`).click();
    await text(`入驻步骤 ${step}`).waitFor();
  }
}

/** The paid entry order of local life leads on, too. */
async function openFromOrders() {
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '本地订单' };
  await app.control('config', { tabs: [{ key: 'orders', config, pages: 'o2oOrder' }] });
  // Loads the app anew after the tabs were set, so that it starts with the order tab.
  await app.page.goto(app.address);
  await text('本地商家入驻').click();
  await text('填写入驻信息').click();
}

async function addPhoto(name: string) {
  await button(`上传${name}`).click();
  // The wait is set up before the tap on the album, which opens the chooser.
  const chooser = app.page.waitForEvent('filechooser');
  await text('手机相册选择').click();
  await (await chooser).setFiles(licence);
  await button(`删除${name}`).waitFor();
}

async function fill(fields: Record<string, string>) {
  for (const [name, value] of Object.entries(fields)) {
    // A field that was left empty shows a warning until it is tapped.
    if ((await label(name).getAttribute('role')) === 'button') await label(name).click();
    await label(name).fill(value);
  }
}

async function chooseRegion(...names: string[]) {
  // The forms name this button differently, hence the two alternatives.
  await button(/所在的省|地理位置/).click();
  // The names go from the largest area to the smallest, because each choice brings up the next
  // list.
  for (const name of names) await text(name, -1).click();
  await text('确定').click();
}

async function sign() {
  await text('下一步').click();
  await text('同意签约').click();
  await text('确认').click();
}

it('a company files its papers for a mall shop, which opens', async () => {
  await openLinks();
  await skip('自营', '1 → 2');
  await text('商家入驻（自营）').click();
  // Sent empty on purpose. The fields then show their warnings as buttons, which is the case that
  // fill has to tap away first.
  await text('下一步').click();
  await text('请输入合法的公司名称').waitFor();
  await fill({ 请输入您的公司名称: '湘味餐饮有限公司', 请输入信用代码: '91430100MA4L000000' });
  for (const name of ['企业营业执照', '身份证人像面', '身份证国徽面']) await addPhoto(name);
  await fill({
    请输入法人授权人姓名: '王芳',
    请输入法人授权人二代身份证号码: '11010519491231002X',
    请输入商铺详细地址: '五一大道1号',
  });
  await chooseRegion('湖南省', '长沙市', '芙蓉区');
  await sign();
  await text('审核中').waitFor();

  // The form that was sent is gone from the way back.
  await label('返回', -1).click();
  await text('组件展示').waitFor();
  await app.control('entry', { subject: 'zy', audit: 'passed' });
  await text('组件展示').click();
  await text('跳转与会话').click();
  await text('商家入驻（自营）').click();
  await text('今日订单').waitFor();
});

it('a person corrects what the audit has refused', async () => {
  // A free package leads from 立即入驻 straight to the form, with no payment in between.
  await app.control('entry', { subject: 'zy', price: '0.00' });
  await openLinks();
  await text('商家入驻（自营）').click();
  await text('个人入驻').click();
  await text('立即入驻', -1).click();
  for (const name of ['身份证人像面', '身份证国徽面']) await addPhoto(name);
  await fill({ 请输入本人真实姓名: '王驳回', 请输入本人二代身份证号码: '11010519491231002X', 请输入商铺详细地址: '五一大道1号' });
  await chooseRegion('湖南省', '长沙市', '芙蓉区');
  await sign();
  await text('审核未通过').waitFor();

  await text('修改资料').click();
  // The refused form comes back filled in, so only the name has to be changed before it is signed
  // again.
  await text('湖南省-长沙市-芙蓉区').waitFor();
  await fill({ 请输入本人真实姓名: '王芳' });
  await sign();
  await text('审核中').waitFor();
});

it('a listed shop of another district is claimed, and refused, and released', async () => {
  await openLinks();
  await skip('本地', '1 → 2', '2 → 3');
  await openFromOrders();
  await text('湘江早茶').waitFor();
  // The picker is opened twice, once to choose the city itself and once to go on to its districts.
  await text('长沙市').click();
  await button('长沙市').click();
  await text('长沙市').click();
  await text('切换区县').click();
  await button(/^岳麓/).click();
  await text(/岳麓区桃子湖路/).waitFor();
  // Index 1 would be a second match. There is none, so the tap below can only mean the one shop
  // that is open to a claim.
  assert.equal(await text('认领店铺', 1).count(), 0);
  await text('认领店铺').click();
  await text('确认认领').click();

  await button(/桃子湖路/).click();
  await text('黄兴路步行街').waitFor();
  await text('输入城市名查询').click();
  await label('输入城市名查询', -1).fill('天心阁');
  // Screens further down may hold the same text, so the last visible match is taken.
  await app.page.getByRole('radio', { name: '天心阁' }).locator('visible=true').last().click();
  await button('天心阁').waitFor();
  for (const name of ['企业营业执照', '身份证人像面', '身份证国徽面']) await addPhoto(name);
  await fill({ 请输入商铺名称: '驳回早茶' });
  await sign();
  await text('审核未通过').waitFor();

  // A corrected application needs no second signature. When only the look at its state fails, it is not sent twice.
  await text('修改资料').click();
  await fill({ 请输入商铺名称: '湘江早茶' });
  // Only the question about the state fails; the application itself has arrived by then.
  await app.control('fail', { path: '/o2o/shop/apply-info', code: 500, message: '系统繁忙' });
  // Counted from here, so the first application, sent with a signature above, is not included.
  let sent = 0;
  app.page.on('request', request => {
    if (request.method() === 'POST' && request.url().includes('/o2o/shop/add')) sent += 1;
  });
  await text('提交').click();
  await text('系统繁忙').waitFor();
  await text('系统繁忙').waitFor({ state: 'hidden' }); // a second tap at once counts as a slip of the finger
  await text('提交').click();
  await text('审核中').waitFor();
  assert.equal(sent, 1);

  // A refused claim whose shop was released offers 重新认领, which leads back to the list of shops.
  await app.control('entry', { subject: 'oto', audit: 'rejected', released: true });
  await openFromOrders();
  await text('修改资料').click();
  await text('重新认领').click();
  await text('店铺认领').waitFor();
});

it('a second shop begins with an empty form', async () => {
  await openLinks();
  await app.control('entry', { subject: 'oto', audit: 'passed' });
  await skip('本地', '1 → 2', '2 → 3', '3 → 5');
  // Set after the first shop has passed, so that the second application gets a free package and
  // reaches the form without payment.
  await app.control('entry', { subject: 'oto', price: '0.00' });
  await text('商家入驻（本地）').click();
  await text('立即入驻').click();
  await text('创建店铺').click();
  await label('请输入商铺名称').waitFor();
  // Nothing of the first shop may be carried over, neither its name nor, as the placeholder below
  // shows, its region.
  assert.equal(await label('请输入商铺名称').inputValue(), '');
  await text('请选择商铺所在的省/市/区/街道').waitFor();

  await app.page.keyboard.press('Escape');
  // Escape doesn't leave the form at once; it asks first.
  await text('退出').click();
  await text('组件展示').waitFor();
});
