/*
 * Makes sure that an accidental double tap acts once, on buttons that send money or orders, close
 * screens, delete rows or move the page below the finger. Each test walks to a button and hands it
 * to tapTwice, together with a wait for what the first tap does. The second tap then lands on
 * whatever has come to that place. Afterwards the tests let time pass, so that a wrong second
 * effect could show, and then check that the screen or the number of requests fits a single tap.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import type { Locator } from 'playwright-core';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

/**
 * Two taps of one finger, the second once the first has done what `between` waits for. However long that takes, their events
 * tell the same time.
 */
async function tapTwice(button: Locator, between: () => Promise<unknown>) {
  // Measured once, before the first tap: the second one goes to the same place even if the button
  // has moved or gone.
  const box = await button.boundingBox();
  assert(box);
  const place = [box.x + box.width / 2, box.y + box.height / 2] as const;
  // Keeps the first tap apart from the tap that led here, as a second tap at once counts as a slip
  // of the finger.
  await app.pass(500);
  await app.page.evaluate(() => {
    // Only the first two presses get the shared time; a third keeps its own and so counts as a new
    // tap. The listener sits on the window in the capture phase, so it changes the event before
    // handlers further down read it.
    let taps = 0;
    const time = performance.now();
    addEventListener('mousedown', event => taps++ < 2 && Object.defineProperty(event, 'timeStamp', { value: time }), true);
  });
  await app.page.mouse.click(...place);
  await between();
  await app.page.mouse.click(...place);
}

it('closes one of two screens when "返回" is tapped twice', async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('收益与提现').click();
  await text('钱包').click();
  await text('立即提现').waitFor();
  await tapTwice(label('返回'), () => text('任务钱包').waitFor());
  await text('任务钱包').click(); // the lower screen is still there
  await text('立即提现').waitFor();
});

interface Payout {
  /** Up to the question. */
  ask: () => Promise<unknown>;
  answer: string;
  /**
   * Compared with the whole pathname, so it is written without a query.
   */
  path: string;
  /** What the server's answer brings up. */
  end: string;
}

const payouts: Record<string, Payout> = {
  'a withdrawal from the wallet': {
    async ask() {
      await app.control('payout', { account: { withdraw_type: 1, salary_account: 'li@example.cn', sign_name: '李青禾' } });
      await app.open({ token: 'sandbox-token' });
      for (const place of ['组件展示', '收益与提现', '钱包', '立即提现']) await text(place).click();
      await label('提现金额').fill('100');
      await text('提交申请').click();
    },
    answer: '确定',
    path: '/reflect/add',
    end: '您的提现申请已受理',
  },
  'a withdrawal from a shop': {
    async ask() {
      await openDashboard(app);
      for (const place of ['立即提现>>', '立即提现', '全部提现', '提交申请']) await text(place).click();
    },
    answer: '确定',
    path: '/api/shop-wallet-encash/edit',
    end: '提现成功!',
  },
  "a discount that the shop's customers get": {
    async ask() {
      await openDashboard(app);
      await text('买单优惠').click();
      await label('买单优惠名称').fill('工作日优惠');
      await text('确认生成').click();
    },
    answer: '确定',
    path: '/api/check-bill/add',
    end: '经营数据',
  },
  'joining each lucky group-buy to come': {
    async ask() {
      await app.open({ token: 'sandbox-token' });
      for (const place of ['组件展示', '商城下单', '我的订单', '输入关键词搜索我的订单']) await text(place).click();
      await app.page.getByPlaceholder('输入关键词搜索').fill('跑步鞋');
      await text('搜索').click();
      await text('42码').click();
      await label('当前活动自动参团').click();
    },
    answer: '确认开通',
    path: '/maker/lucky/auto-join',
    end: '订单编号',
  },
};

// Each entry becomes a test of its own, named after its key.
for (const [name, { ask, answer, path, end }] of Object.entries(payouts)) {
  it(`sends ${name} once when its answer is tapped twice`, async () => {
    let sent = 0;
    // Counting begins before the walk to the question, so a request sent too early would be
    // noticed as well.
    app.page.on('request', request => {
      if (request.method() === 'POST' && new URL(request.url()).pathname === path) sent += 1;
    });
    await ask();
    // The question is still fading out then.
    await tapTwice(text(answer), () => app.page.waitForResponse(reply => new URL(reply.url()).pathname === path));
    await text(end).waitFor();
    await app.pass(1000); // whatever the second tap has begun would have shown by now
    // The result must still be on the screen, not covered or left through the second tap.
    await text(end).waitFor();
    assert.equal(sent, 1);
  });
}

it('deletes one row when its mark is tapped twice, though the next row slides below the finger', async () => {
  await openDashboard(app);
  await text('推广任务').click();
  await text('添加推广任务').click();
  // The added rows hold 4 and 5. Once the fourth is deleted, the fifth moves up and takes its
  // name, so a 5 in 第四档 proves that one row went and the right one.
  for (const count of ['4', '5']) {
    await text('+增加推广奖励档次').click();
    await label(/^第.档推广份数$/, -1).fill(count);
  }
  await tapTwice(label('删除第四档'), () => label('删除第五档').waitFor({ state: 'hidden' }));
  await app.pass(1000);
  assert.equal(await label('第四档推广份数').inputValue(), '5');
  // A tap by itself deletes again.
  await label('删除第四档').click();
  await label('删除第四档').waitFor({ state: 'hidden' });
});

it('chooses a tab when it is tapped twice, though it makes the list scroll below the finger', async () => {
  await openDashboard(app);
  await text('推广任务').click();
  const tab = label('活动结束');
  const { y } = await app.placeOf(tab);
  // The second tap waits until the tab has moved up by more than 25 pixels, so that something else
  // lies below the finger.
  await tapTwice(tab, () => app.until(async () => (await app.placeOf(label('活动结束'))).y < y - 25));
  await app.pass(1000);
  await text('添加推广任务').click(); // no task was opened above the list
  await text('+增加推广奖励档次').waitFor();
});

it('cancels an order when its button is tapped twice, and opens none', async () => {
  await app.open({ token: 'sandbox-token' });
  for (const place of ['组件展示', '商城下单', '我的订单']) await text(place).click();
  await tapTwice(text('取消订单'), () => app.settled());
  await app.pass(1000);
  // This can be tapped only if the order list is still in front, with no order opened over it.
  await text('输入关键词搜索我的订单').click();
  await app.page.getByPlaceholder('输入关键词搜索').waitFor();
});
