/*
 * Checks that a voucher is written off as often as the staff mean it, also when the answer to a
 * write-off gets lost. Orders are set up on the sandbox server, and codes are then fed as text to
 * the camera screen. For a lost answer, `loseConnection` sets the server's count by hand and
 * breaks the app's call; what the app shows afterwards tells how it deals with the difference.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

const back = () => label('返回', -1).click();

async function scan(code: string) {
  await label('条码内容', -1).fill(code);
  await button('扫描').click();
}

it("a shop's staff write off two uses of three, and the buyer has one left", async () => {
  // The merchant's own order, so that one phone shows both sides.
  await app.control('order', { id: 8003, shop_id: 501, lines: [{ used: 0 }] });
  await openDashboard(app);
  await text('快速核销').click();
  await text('请将"付款凭证"二维码放入框中').waitFor();
  await scan('600200800300');
  await text('剩余可核销次数').waitFor();
  // An emptied field takes what is typed next, not a digit before it.
  await label('数量').fill('');
  // Typed key by key, since `fill('2')` would replace whatever is left: a 1 that had stayed would
  // show up as 12.
  await label('数量').pressSequentially('2');
  assert.equal(await label('数量').inputValue(), '2');
  await back();

  await text('手动输入').click();
  await button('确定').click();
  await text('请输入凭证码').waitFor();
  await label('请输入凭证码').click();
  await app.page.keyboard.type('600200800300');
  await button('确定').click();
  // One press takes the quantity from 1 to 2, which leaves 3 - 2 = 1 for the buyer at the end.
  await button('增加数量').click();
  await button('确认核销').click();
  await text('核销成功').waitFor();
  await button('回到首页').click();

  // The list ends with the phone's own time, which on a slow machine is behind the server's.
  await app.pass(60_000);
  await text('核销记录').click();
  await text('核销数  2').click();
  await text('核销明细').waitFor();
  await text('1次').waitFor();
  await text('更多信息').click();
  await text('付款时间').waitFor();
  await back();
  await back();
  await back();
  await text('组件展示').click();
  await text('本地商品').click();
  await text('我的本地订单').click();
  await text('湘味小馆（文艺路店）').click();
  await text('剩余可用：1/3').waitFor();
});

it('a refused code closes its screen, and the camera reads again after a pause', async () => {
  await openDashboard(app);
  await text('快速核销').click();
  await scan('1234');
  await text('券码不存在').waitFor();
  await text('商家核销').waitFor();
  // Comes within the pause after the refusal; the test relies only on the same code scanned 2.5 s
  // later.
  await scan('600200800400');
  await app.pass(2500);
  await scan('600200800400');
  await text('非本店券码').waitFor();
});

const card = { id: 8003, shop_id: 501 };

/** The server writes one use off, and the app loses the connection before the answer. */
const loseConnection = (path: string, { used = 1, wait = 0 } = {}) =>
  app.context.route(
    url => url.pathname === path,
    async route => {
      // The app's call never reaches the server; its effect is set here instead, before the abort.
      // `used` is the total of uses, not an increment. Only one call is caught, so a repeated one
      // gets through.
      await app.control('order', { ...card, lines: [{ used }] });
      await app.pass(wait);
      await route.abort();
    },
    { times: 1 },
  );

it('a write-off that the server finishes after the app has given up is no second one', async () => {
  await app.control('order', { ...card, lines: [{ used: 0 }] });
  await openDashboard(app);
  await text('快速核销').click();
  await scan('600200800300');
  await loseConnection('/api/order/card-destroy', { wait: 5000 });
  await button('确认核销').click();
  // `until` pushes the clock on by 100 ms a round, so that timers of the app come due with little
  // real waiting.
  await app.until(() => text('核销成功').isVisible());
});

const byMerchant = { path: '/api/order/card-destroy', way: ['商家后台', '商家中心', '快速核销'] };
const byManager = { path: '/o2o/manager/card/destroy', way: ['跳转与会话', '核销券码'] };

/** A use is written off, its answer and the screen get lost, and the code is scanned again after this time. */
async function scanOnceMore({ path, way }: typeof byMerchant, used: number, time: number) {
  const openCamera = async () => {
    for (const entry of ['组件展示', ...way]) await text(entry).click();
  };
  await app.control('order', { ...card, lines: [{ used }] });
  await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, shopToken: 'sandbox-shop-token' } });
  await openCamera();
  await scan('600200800300');
  await button('确认核销').waitFor();
  // Counts one use more than before, as the write-off would have done: 0 becomes 1, and 2 becomes
  // 3.
  await loseConnection(path, { used: used + 1 });
  await button('确认核销').click();
  await button('刷新').click();
  await openCamera();
  await app.pass(time);
  await scan('600200800300');
}

const hours = 3_600_000;

for (const [who, mode, when, time, choice] of [
  ['merchant', byMerchant, 'at once', 10_000, '完成'],
  ['manager who is no merchant', byManager, 'hours later', 4 * hours, '继续核销'],
] as const) {
  it(`a ${who} whose connection was lost while writing off scans again ${when}, and says whether that was all`, async () => {
    const scanNext = async () => {
      await text('核销成功').waitFor();
      await button('继续核销').click();
      await app.pass(2500);
      await scan('600200800300');
    };
    await scanOnceMore(mode, 0, time);
    await text('该券码上次已核销1次，还可核销2次').waitFor();
    await button(choice).click();
    // With 完成 the write-off counts as finished and the code has to be scanned afresh; 继续核销 goes
    // straight on to the two uses left.
    if (choice === '完成') await scanNext();
    await text('剩余可核销次数').waitFor();
    await text('2', -1).waitFor();
    // Of three uses one was lost from sight and one is written off here, so the next scan offers
    // 1.
    await button('确认核销').click();
    await scanNext();
    await text('剩余可核销次数').waitFor();
    await text('1', -1).waitFor();
  });
}

it('a voucher whose last use was written off unseen is not accepted again hours later', async () => {
  await scanOnceMore(byMerchant, 2, 4 * hours);
  const told = text(/^该券码已于.+核销1次，已无剩余次数$/);
  await told.waitFor();
  await app.goBack();
  // The back key must not close the notice; the button below does.
  assert.ok(await told.isVisible());
  await button('确定').click();
  await text('商家核销').waitFor();
  await app.pass(2500);
  await scan('600200800300');
  await text('该券码已核销').waitFor();
});
