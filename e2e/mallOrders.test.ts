/*
 * Walks a signed-in user through the mall's order screens: receiving goods, deleting a review,
 * asking for a refund, sending goods back and paying too late. Each test opens the app anew
 * through findOrder, which narrows the order list to one goods, and goes on from the rows it finds
 * there. Presses and waits go by visible text, so a wait is also a check: if its text doesn't turn
 * up in time, the test fails.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

/** Opens the order list with the orders of one goods. */
async function findOrder(goods: string) {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('商城下单').click();
  await text('我的订单').click();
  await text('输入关键词搜索我的订单').click();
  // The word is typed with a space on either side, and the search has to find the goods all the
  // same.
  await app.page.getByPlaceholder('输入关键词搜索').fill(` ${goods} `);
  await text('搜索').click();
  // The text at the list's end marks the results as loaded; the callers press a row straight after
  // it.
  await text('没有更多订单').waitFor();
}

it('receives an order from its own screen', async () => {
  await findOrder('百花蜂蜜');
  await text('秦岭蜜语官方店').click();
  await text('订单编号').waitFor();
  await text('确认收货').click();
  await text('确定').click();
  await text('收货成功').waitFor();
  await text('去评价').waitFor();
});

it('reads and deletes the review of an order', async () => {
  await findOrder('短袖');
  await text('查看评价').click();
  await text(/^包装很仔细/).waitFor();
  await text('删除评价').click();
  await text('确认').click();
  await text('删除成功').waitFor();
  // Once the review is deleted, the order must no longer offer to show it, so the wait is for the
  // button to go.
  await text('查看评价').waitFor({ state: 'detached' });
});

it('asks for a part of the money back, withdraws and asks again', async () => {
  await findOrder('百花蜂蜜');
  await text('秦岭蜜语官方店').click();
  await text('申请售后').click();
  await text('我要退款（无需退货）').click();
  // The reason depends on the state of the goods. Pressed first, it has to answer with the hint to
  // choose that state.
  await text('退款原因').click();
  await text('先选择货物状态').waitFor();
  await text('货物状态').click();
  await text('已收到货').click();
  await text('关闭').click();
  await app.pass(1500); // the row takes one tap in that time
  await text('退款原因').click();
  await text('商品瑕疵').click();
  await text('关闭').click();
  const amount = label('退款金额');
  // 500 is more than this order can give back, so the form has to say so.
  await amount.fill('500');
  await text('不可大于最多退款金额').waitFor();
  await amount.fill('12.345');
  // A third decimal is cut off, not rounded up: 12.345 becomes 12.34, and that is the amount the
  // refund page shows later.
  assert.equal(await amount.inputValue(), '12.34');
  await text('提交').click();
  await text('您的售后申请已提交，我们将尽快为您处理！').waitFor();

  await text('我知道了').click();
  await text('退款中').click();
  await text('¥12.34').waitFor();
  await text('撤销售后申请').click();
  await text('继续撤销').click();
  await text('已撤销售后申请').waitFor();
  // The second request starts from the withdrawn one. It takes the other state of the goods with a
  // reason to match, and leaves the amount as the form has it.
  await text('重新提交').click();
  await text('货物状态').click();
  await text('未收到货').click();
  await text('关闭').click();
  await text('退款原因').click();
  await text('空包裹').click();
  await text('关闭').click();
  await text('提交').click();
  await text('我知道了').click();
  await text('退款中').waitFor();
});

it('sends goods back once the return is agreed', async () => {
  await findOrder('赣南脐橙');
  await text('果园里水果店').click();
  await text('处理中').click();
  await text('商家已同意您的售后申请，请按照商家退货地址寄出商品并填写物流单号').waitFor();
  await text('确认').click();
  await text('仓库李师傅').waitFor();
  await text('填写物流单号').click();
  // Pressed too early on purpose: without a delivery company the form must ask for one.
  await text('提交').click();
  await text('请选择物流公司').waitFor();
  await text('选择退货物流公司').click();
  await app.page.getByPlaceholder('请输入城市名查询').fill('圆通');
  // Another company leaving the list shows that the filter has taken hold before the wanted one is
  // pressed.
  await text('安能物流').waitFor({ state: 'detached' });
  await text('圆通速递').click();
  await app.page.getByPlaceholder('填写退货物流单号').fill('YT123');
  await text('提交').click();
  await text('已提交').waitFor();
  await text('粉丝订单').waitFor();
  // Opens the order a second time, to see that the number was kept and not just shown by the form.
  await text('果园里水果店').click();
  await text('处理中').click();
  await text('YT123').waitFor();
});

// Registers the test twice. Either the hour passes before the press on the list, or after the
// cashier is open and Alipay is chosen; both ways must end in the same message and a cancelled
// order.
for (const place of ['the list', 'the cashier'])
  it(`an order whose time has run out can no longer be paid, once ${place} has learnt it`, async () => {
    await findOrder('250g');
    const runOut = () => app.pass(3_600_000);
    if (place === 'the list') await runOut();
    await text('去付款').click();
    if (place === 'the cashier') {
      await text('支付宝').click();
      await runOut();
      await text('立即支付').click();
    }
    await text('订单已支付或已关闭').waitFor();
    // The cashier is a page of its own and asks before it is left; from the list there is nothing
    // to leave.
    if (place === 'the cashier') {
      await label('返回').click();
      await text('确认取消').click();
    }
    await text('已取消').waitFor();
  });
