/*
 * Follows orders between a merchant and the buyer: parcels with their numbers, delivery in person,
 * services, returns and refused refunds. The signed-in user is on both sides, so a test can act in
 * the merchant's lists and then open the same order through openAsBuyer. Orders are first brought
 * into the needed state by app.control. The numbers in the tabs are checked after each change, so
 * a list that isn't brought up to date fails the test.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { tabs } from '../sandbox/data/tabs';
import { now } from '../sandbox/time';
import { findLocalOrders, openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

/** An order of the signed-in user in the shop whose merchant they are, put on top of its lists. */
const own = 8007;
/**
 * Clears the courier and the number too, so the parcel starts with nothing an earlier shipment
 * left.
 */
const toShip = { status: '20', delivery_type: '1', express_id: 0, express_no: '' };
/**
 * The present time makes the order the newest. `fields` is spread last, so a caller may override
 * the time as well.
 */
const putOnTop = (id: number, fields: object = {}) => app.control('order', { id, created_at: now(), ...fields });

/**
 * Stands in for the camera: the code is typed and then handed to the app as if it had been read.
 */
async function scan(code: string) {
  await label('条码内容').fill(code);
  await button('扫描').click();
}

/** Goes on as the buyer, in the order with these goods. */
async function openAsBuyer(goods: string) {
  await findLocalOrders(app, '湘味小馆');
  await text(goods).click();
  await text('订单信息').waitFor();
}

it('a parcel is shipped by its scanned number, corrected later, and its buyer can follow it', async () => {
  // Adds one order to the 25 that the next test finds, hence the 26; being the newest, it is the
  // first card that the buttons below hit.
  await putOnTop(own, toShip);
  await openDashboard(app);
  await text('待发货').click();
  await text('待发货(26)').waitFor();
  await button('物流配送').click();
  const searches: string[] = [];
  // Listens from before the scan, so that a repeated search for the same number would be counted
  // too.
  app.page.on('request', request => request.url().includes('get-express?') && searches.push(request.url()));
  await scan('SF1234567890');
  await text('顺丰速运').waitFor();
  assert.equal(searches.length, 1);
  await app.control('fail', { path: '/api/order/delivery', code: 422, message: '系统繁忙' });
  await button('确认发货').click();
  await text('系统繁忙').waitFor();
  await text('系统繁忙').waitFor({ state: 'hidden' });
  // The second tap scans nothing, so courier and number must have outlived the refused call.
  await button('确认发货').click();
  await text('发货成功').waitFor();
  await text('待发货(25)').waitFor();

  await text(/^已发货\(/).click();
  await button('修改物流').click();
  await text('顺丰速运').waitFor();
  await button('扫描快递单号').click();
  await scan('JD-77');
  // No courier is found for this code: the earlier one is dropped, yet the number stays for
  // choosing by hand.
  await text('请选择快递').waitFor();
  assert.equal(await label('快递单号').inputValue(), 'JD-77');
  await button('确认修改').click();
  await text('请先选择快递').waitFor();
  await text('请选择快递').click();
  await text('圆通速递').click();
  await button('确认修改').click();
  // The number is checked against the chosen courier as well: JD-77 is refused for 圆通速递, YT77 is
  // taken.
  await text('请填写正确的物流单号').waitFor();
  await label('快递单号').fill('YT77');
  await button('确认修改').click();
  await text('修改成功').waitFor();
  // At once, before its card has the new number.
  await button('查看物流').click();
  await text('圆通速递YT77').waitFor();
  await button('返回').click();
  await button('修改物流').click();
  await text('圆通速递').waitFor();
  // The form to correct the parcel begins with the new number, not the one first scanned.
  assert.equal(await label('快递单号').inputValue(), 'YT77');

  await openAsBuyer('剁椒鱼头');
  await button('查看物流').click();
  await text('圆通速递YT77').waitFor();
});

it('the merchant delivers in person and begins a service, each seen in the lists at once', async () => {
  await openDashboard(app);
  await text('待发货').click();
  await text('待发货(25)').waitFor();
  // The newest one can't be shipped yet.
  await button('商家配送', 1).click();
  await button('发货').click();
  await text('商家配送中').waitFor();
  await button('返回').click();
  // One of the 25 is on its way, and the list shows it on return without being opened anew.
  await text('待发货(24)').waitFor();

  await text(/^待服务\(/).click();
  await button('开始服务').click();
  await text('是否确认开始服务？').waitFor();
  await button('确定').click();
  await text('待服务(0)').waitFor();
  await text(/^服务中\(/).click();
  // The service that left 待服务 has to turn up here, not just vanish from its old tab.
  await text('服务中(2)').waitFor();
});

it('a return goes from the merchant’s consent over the buyer’s parcel to the refund', async () => {
  const request = { status: 0, audit_time: 0, created_at: now() };
  // Gives the order a new request, which nobody has looked at, for the merchant to answer.
  await app.control('order', { id: 8009, refund: request });
  await openDashboard(app);
  await text('售后/退款').click();
  await text('进行中(5)').waitFor();
  await button('查看详情').click();
  await button('同意退货').click();
  // Consent alone pays nothing back: the merchant now waits until the buyer has sent the goods.
  await text(/^等待用户上传物流信息/).waitFor();

  await openAsBuyer('毛氏红烧肉');
  await button('退款中').click();
  await text(/^商家已同意您的售后申请/).waitFor();
  await button('确定').click();
  await button('填写退货物流单号').click();
  await text('请选择退货物流公司').click();
  await text('中通快递').click();
  // The same number is looked for later on the merchant's side, which ties the two halves
  // together.
  await app.page.getByPlaceholder('填写退货物流单号').fill('ZT123');
  await button('提交').click();
  await text(/^您的售后申请已提交/).waitFor();

  await app.control('config', { tabs });
  await openDashboard(app);
  await text('售后/退款').click();
  await button('查看详情').click();
  await text('快递单号：ZT123').click();
  await text('中通快递ZT123').waitFor();
  await button('返回').click();
  await button('确认到货退款').click();
  await text('退货退款成功').waitFor();
  await text('退货退款已成功').waitFor();
  await button('返回').click();
  // The finished return leaves the open ones, so 5 become 4.
  await text('进行中(4)').waitFor();

  // Opened without the merchant's part, to see the money arrive in the buyer's own wallet.
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('收益与提现').click();
  await text('钱包').click();
  await text('可用余额明细').click();
  await text('订单退款').waitFor();
});

it('a buyer reads why a refund was refused', async () => {
  await app.control('order', { id: 8009, refund: { status: 0, type: 1, created_at: now() } });
  await openDashboard(app);
  await text('售后/退款').click();
  await button('查看详情').click();
  await button('拒绝退款').click();
  // The reason typed here is what the buyer must read word for word at the end.
  await label('请输入拒绝原因').fill('商品送达时完好');
  await button('确定').click();
  await text('拒绝退款成功').waitFor();
  await text('退款已拒绝').waitFor();

  await openAsBuyer('毛氏红烧肉');
  // Only the beginning is matched, because the rest of the button's text depends on the state of
  // the request.
  await button(/^退款/).click();
  await text('驳回原因：商品送达时完好').waitFor();
});
