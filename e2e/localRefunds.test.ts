/*
 * Follows refunds of vouchers and goods, and the outcome of a lucky order, from the buyer's side.
 * openOrder picks an order by its goods and catches its id from the request, and app.control uses
 * that id to play the merchant's or the draw's part. A changed order is then looked at on a screen
 * opened afresh. Taps go to the last button of a name, as several screens can be stacked.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { findLocalOrders, setUpApp } from './support';

const app = setUpApp();
const { text, button } = app;

const press = (name: string) => button(name, -1).click();

/** Opens an order of the list by its goods, and gives its id. */
async function openOrder(goods: string) {
  // The wait begins before the tap and is awaited after it, since a request sent earlier would be
  // missed. A query with order_id=8001 gives 8001; without the parameter Number(null) would give
  // 0.
  const request = app.page.waitForRequest(/order\/detail\?/);
  await text(goods).click();
  const id = new URL((await request).url()).searchParams.get('order_id');
  await text('订单信息').waitFor();
  return Number(id);
}

it('vouchers are refunded before their use, once, and the way back leads to their order', async () => {
  await findLocalOrders(app, '津市');
  const id = await openOrder('常德津市牛肉粉');
  // Counts the applications from here on, so that the refused and the doubled press are both
  // covered by the check below.
  let requests = 0;
  app.page.on('request', request => {
    if (request.method() === 'POST' && request.url().includes('refund/apply')) requests += 1;
  });
  await press('申请售后');
  // Pressed without a reason on purpose: the form has to ask for one and send nothing.
  await press('提交');
  await text('请选择退款原因').waitFor();
  await text('退款原因').click();
  await text('买多了').click();
  await press('关闭');
  await app.pass(500); // the button lies where the sheet was just closed
  // Two quick taps stand for an impatient user; together they may send one application.
  await app.page.getByRole('button', { name: '提交' }).locator('visible=true').last().dblclick();
  await text(/^您的售后申请已提交/).waitFor();
  assert.equal(requests, 1);
  await app.page.keyboard.press('Escape');
  await press('退款中');
  await text('等待商家处理中').waitFor();
  await text('买多了').waitFor();
  await press('返回');

  // The merchant's refusal is played on the server, and opening the refund again has to fetch it.
  await app.control('order', { id, refund: { status: 2, refuse_reason: '已过有效期' } });
  await press('退款中');
  await text('驳回原因：已过有效期').waitFor();
});

it('goods go back once the merchant agrees: the record asks for the parcel, and the order is next behind it', async () => {
  await findLocalOrders(app, '湘味小馆');
  await openOrder('毛氏红烧肉');
  await press('退款中');
  await text(/^商家已同意您的售后申请/).waitFor();
  await app.page.keyboard.press('Escape');
  await press('确定');
  await press('填写退货物流单号');
  await text('请选择退货物流公司').click();
  await text('中通快递').click();
  await app.page.getByPlaceholder('填写退货物流单号').fill('ZT-123');
  await press('提交');
  await text(/^您的售后申请已提交/).waitFor();
  await app.page.keyboard.press('Escape');
  await text('订单信息').waitFor();
  await press('退款中');
  await text('退货中').waitFor();
  await text('中通快递').waitFor();
  // The number typed as ZT-123 is shown without its hyphen.
  await text('ZT123').waitFor();
});

it('a lucky order tells how its group stands, and shows its voucher to the winner alone', async () => {
  await findLocalOrders(app, '围炉煮茶');
  const goods = '围炉煮茶 4 人位 含 6 样茶点';
  const id = await openOrder(goods);
  await text('正在拼团').waitFor();
  const vouchers = app.page.getByText('凭证二维码').locator('visible=true');

  // Goes back to the list and in again, so that the order is loaded with the change. Call it while
  // the order is on top.
  const reopen = async (change: object) => {
    await press('返回');
    await app.control('order', { id, ...change });
    await openOrder(goods);
  };
  await reopen({ lucky: { process_status: 4 }, luckyUser: { is_win: '0', return_amount_type: '2' } });
  // The \s* allows for a line break or space between the two halves of the sentence.
  await text(/很遗憾抢购失败，\s*钱款已返还至您的余额。/).waitFor();
  assert.equal(await vouchers.count(), 0);
  // Turns the same order into a won one, so the voucher's presence depends on the changed fields
  // and not on the goods.
  await reopen({ status: '20', luckyUser: { is_win: '1' } });
  await text('恭喜您，抢购成功！').waitFor();
  assert.equal(await vouchers.count(), 1);
});
