/*
 * Holds back server answers or delays page openings, lets the user do something else meanwhile,
 * and checks what the app does once the answer arrives. The usual order is `hold`, the action,
 * `asked`, the interruption, and `release`. Waiting for `asked` matters, since an interruption
 * before the request is out would test nothing.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;
const tab = (index: number) => app.page.getByTestId(`tab-${index}`);

/**
 * Stands in for a tap on a system notification by emitting its event inside the page; the tests
 * expect the message page to open from it.
 */
const openMessages = async () =>
  (await app.phone()).evaluate(control => control.emit('push.notification', { notificationEventType: 'notificationOpened' }));

it('a late refusal leaves the form of a visitor who is signing in as it is', async () => {
  const path = '/tbk/hao-dan-ku/get-fast-buy';
  // The hold is set before the app opens, so that the request made at the start is caught.
  const late = await app.hold(path);
  await app.control('fail', { path, code: 401, message: '请登录' });
  await app.open();
  await late.asked;
  await tab(4).click();
  await label('请输入手机号码').fill('13800000001');
  // The wait begins before the release, because a response that came in between would be missed.
  const refusal = app.page.waitForResponse(reply => reply.url().includes(path));
  late.release();
  await (await refusal).finished();
  // The refusal has arrived in full by now; this extra second lets the app react to it before the
  // form is checked.
  await app.pass(1000);
  // The field groups the digits as 3-4-4. The number is still there, so the form was neither left
  // nor emptied by the 401.
  assert.equal(await label('请输入手机号码').inputValue(), '138 0000 0001');
});

it('a splash ad leads into the merchant entry, which asks the server first', async () => {
  const link = { type: 'functional', data: { name: 'EnterOne', type: 'zy' } };
  await app.control('config', { loading: { ad: { screen_advert: 1, display_time: 30, app_function: link } } });
  await app.open({ token: 'sandbox-token' });
  await label('广告').click();
  await text('个人入驻').waitFor();
});

it('a notification that is tapped while the app starts opens its page once the splash ad is over', async () => {
  await app.control('config', { loading: { ad: { screen_advert: 1, display_time: 30 } } });
  // While this answer is held the app can't finish starting, which is when the notification has to
  // come in.
  const start = await app.hold('/config/index');
  await app.open({ token: 'sandbox-token' });
  await start.asked;
  await openMessages();
  start.release();
  // The message page is awaited only after the ad is skipped, and one step back from it must lead
  // to the first tab.
  await text('跳过').click();
  await text('订单已发货').waitFor();
  await label('返回').click();
  await tab(0).waitFor();
});

it('staff see what became of a write-off, however long its answer takes', async () => {
  await app.control('order', { id: 8003, shop_id: 501, lines: [{ used: 0 }] });
  await openDashboard(app);
  await text('快速核销').click();
  await text('手动输入').click();
  await label('请输入凭证码').fill('600200800300');
  await button('确定').click();
  await button('确认核销').waitFor();
  const answer = await app.hold('/api/order/card-destroy');
  await button('确认核销').click();
  await answer.asked;
  // Escape is pressed while the write-off is still unanswered, and the result must be shown all
  // the same.
  await app.page.keyboard.press('Escape');
  answer.release();
  await text('核销成功').waitFor();
});

it('a page that opens late stays closed when comments were opened meanwhile', async () => {
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '邻里圈' };
  await app.control('config', { tabs: [{ key: 'vqcommunity', config, pages: 'vqcommunity' }] });
  await app.open({ token: 'sandbox-token' });
  const comments = button(/^评论 \d+$/);
  await comments.waitFor();
  // The notification page is asked for first and the comments second, so the comments are the
  // later wish and have to win.
  await app.still(async () => {
    await label('消息通知').click();
    await comments.click();
  });
  await text(/^全部评论/).waitFor();
  // Gives the notification page time to turn up late; only then does its absence below prove
  // anything.
  await app.pass(1500);
  await label('关闭').click();
  await comments.waitFor();
  assert.equal(await app.page.getByText('消息通知', { exact: true }).count(), 0);
});

// What is saved, by which request, the presses that lead there from the gallery, and what the page below the form shows.
for (const [name, path, way, below] of [
  ['a category of goods', '/api/goods-category/edit', ['商家后台', '商家中心', '商品分类', '编辑', '确认保存'], '添加分类'],
  ['a service at home', '/api/shop-category/save', ['商家后台', '商家中心', '服务设置', '修改', '保存'], '申请服务'],
  [
    "an order's receiver",
    '/api/order/change-address',
    ['商家后台', '商家中心', '待发货', '周小满', '修改地址', '确认修改'],
    '等待商家发货',
  ],
  ['a parcel', '/api/order/change-express', ['商家后台', '商家中心', '待发货', /^已发货/, '修改物流', '确认修改'], /^已发货/],
  ['the invoices', '/api/setting/set-invoice', ['需求任务', '商家：开票信息', '保存'], '商家：自建任务'],
  ['a taken task', '/api/task-order/process', ['需求任务', '商家：自建任务', '发布一条探店短视频', '同意接单', '确认'], '发布任务'],
  ['an address', '/maker/user-address/set', ['商城下单', '有规格', /^湖南省.*1204$/, '编辑', '保存'], '新增地址'],
] as const)
  it(`the form of ${name} is gone once it is saved, though a notification was opened meanwhile`, async () => {
    await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, shopToken: 'sandbox-shop-token' } });
    // Set after the app has opened but before the form is reached, so the save at the end of `way`
    // is the request that waits.
    const answer = await app.hold(path);
    await text('组件展示').click();
    for (const step of way) await text(step).click();
    await answer.asked;
    await openMessages();
    await text('订单已发货').waitFor();
    answer.release();
    // The form has to disappear from beneath the message page, so the app is given time to deal
    // with the answer before going back.
    await app.settled();
    await app.goBack();
    // A trial click checks that the element could be pressed without pressing it. It fails if the
    // form still covers the page, which mere visibility would not reveal.
    await text(below).click({ trial: true });
  });
