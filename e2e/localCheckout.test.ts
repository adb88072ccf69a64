/*
 * Takes orders from local shops through the checkout to payment, by wallet and by Alipay,
 * including the ways in which that can go wrong: a wrong password, a payment not yet arrived, a
 * failed confirmation and a queue. The helpers press the last matching button, since several
 * screens may hold one of the same name. `countOf` watches requests where the screen alone can't
 * show whether something was sent twice.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openLocalShops, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

const press = (name: string | RegExp) => button(name, -1).click();
const submit = () => press(/提交订单$/);
const pay = () => press(/确认支付$/);

const menu = '湘味小馆（文艺路店）';

/** What a shop delivers. */
async function openGoods(shop: string) {
  await openLocalShops(app);
  await text(shop).click();
  await text('到家商品').click();
}

/** How often the server is asked for this. */
function countOf(path: string) {
  const count = { requests: 0 };
  app.page.on('request', request => {
    // A browser may send an OPTIONS request ahead of the real one, which would count a single call
    // twice.
    if (request.method() !== 'OPTIONS' && request.url().includes(path)) count.requests += 1;
  });
  return count;
}

it('orders from two shops with a coupon, a remark and a changed quantity, and pays from the wallet', async () => {
  await openLocalShops(app);
  await text(menu).click();
  await text('查看更多').click();
  await label('购物车').click();
  await text('全选').click();
  await submit();

  await text(/^合计 ¥359/).waitFor();
  await label('数量', -1).fill('3');
  await text(/^合计 ¥398/).waitFor();
  await label('订单备注').fill('少辣');
  await text('店铺优惠').click();
  // The first shop's part contains promoted goods and gets this message instead of coupons; the
  // last shop's part, pressed next, offers them.
  await text('当前订单中包含推广商品，如需使用优惠券可分开下单哦！').waitFor();
  await text('店铺优惠', -1).click();
  await text('选择优惠券').waitFor();
  await text(/满0/).click();
  await text('确认').click();
  // The coupon takes 5 off: 398 becomes 393.
  await text(/^合计 ¥393/).waitFor();
  await submit();

  await pay();
  await label('请输入支付密码').waitFor();
  await app.page.keyboard.type('111111');
  await text('支付密码错误').waitFor();
  // Typed without touching the field again, so after the refusal it has to be empty and ready for
  // six new digits.
  await app.page.keyboard.type('123456');
  await text('支付结果').waitFor();
  await text('查看订单').click();
  await text('支付结果').waitFor({ state: 'hidden' });
});

it('another address changes the fee; the order is paid by Alipay at the second return', async () => {
  await openGoods(menu);
  await label('加入购物车 小炒黄牛肉').click();
  await text('去结算').click();
  await text(/^合计 ¥65/).waitFor();
  await text(/^湖南省.*1204$/).click();
  await text(/麓谷大道 658 号/).click();
  // The goods are the same; only the address differs, and the total goes from 65 to 70.
  await text(/^合计 ¥70/).waitFor();
  await submit();

  await app.control('payments', { arrive: false });
  await text('支付宝').click();
  const isAsked = () => app.page.waitForResponse(reply => reply.url().includes('/o2o/order/detail'));
  // The wait is set up together with the press, so the order's query can't slip by unnoticed. With
  // the payment not arrived, this first return must not end the checkout.
  await Promise.all([isAsked(), pay()]);
  await text('确认要离开？').waitFor({ state: 'hidden' });
  await app.control('payments', { arrive: true });
  await app.pass(2000); // the button takes no second press before
  await pay();
  await text('支付结果').waitFor();
});

it('a failed pay confirmation is made up for without a second order', async () => {
  await openGoods(menu);
  await label('加入购物车 小炒黄牛肉').click();
  await text('去结算').click();
  // Begins before the first submission, so that it includes the order which that one creates.
  const created = countOf('/o2o/order/create');
  await app.control('fail', { path: '/o2o/pay/confirm', code: 500, message: '服务器异常' });
  await text(/^合计 ¥65/).waitFor();
  await submit();
  await text('服务器异常').waitFor();
  // The order exists already and only its confirmation failed. Submitting again must repeat the
  // confirmation alone, which the count of one proves.
  await submit();
  await text('支付').waitFor();
  assert.equal(created.requests, 1);
});

it("collects goods on a shop's page, mends a line and orders; the cart has the same goods", async () => {
  await openGoods('甜甜烘焙（蔡锷路店）');
  await text('已售 2640').click();
  await text(/^自购省/).waitFor();
  await app.goBack();
  await label('增加').click(); // one with another spec
  await text('8寸').click();
  await text('选好了').click();
  assert.equal(await app.page.locator('button button').count(), 0, 'browsers allow no button within another');
  await label('购物车').click();
  await text('¥ 188').waitFor();
  await text('重选').click();
  await text('已选“6寸”').waitFor();
  await text('选好了').click();
  // The link for choosing anew disappears once the line has a valid spec, and only then is the
  // cart settled.
  await text('重选').waitFor({ state: 'hidden' });
  await text('去结算', -1).click();
  await text('我知道了').click();
  await text('提交订单').waitFor();
  await text(/^合计 ¥447/).waitFor();
  await label('返回', -1).click();
  await text('已失效').waitFor({ state: 'hidden' });
  await text('¥ 188').waitFor();

  // A click goes to the middle of an element by default, where the cart's panel may lie over the
  // backdrop; a point near the corner avoids it.
  await app.page.getByTestId('cart-backdrop').click({ position: { x: 20, y: 20 } });
  await text('活动优惠').click();
  await text('查看更多').click();
  await label('购物车').click();
  await text('到家').click();
  await text('8寸').waitFor();
});

it('waits in the queue for hot goods: once given up, once to the end', async () => {
  await openLocalShops(app);
  await text('老街口味虾馆').click();
  // The same goods can be listed more than once on the page, so the first one after the heading of
  // the hot goods is taken.
  await app.page.locator('//*[text()="爆品专区"]/following::*[text()="招牌口味虾 3 斤 + 凉菜 2 份"]').first().click();
  const cancelled = countOf('/o2o/order/cancel-popular-order');
  const buy = async () => {
    await text(/^自购省/).click();
    await submit();
    await text('商品太火爆了').waitFor();
  };
  await buy();
  await text('取消抢购').click();
  await text('购买须知').waitFor();
  await buy();
  await text(/确认支付$/).waitFor();
  // Only the attempt that was given up sends a cancellation; the one that waited to the end adds
  // none.
  assert.equal(cancelled.requests, 1);

  // The unpaid order opens in the cashier's place, and leads back to the goods.
  await label('返回', -1).click();
  await text('确认取消').click();
  // Either title will do, as the order may be shown as one for hot goods or as an ordinary one.
  await text(/^爆品.*详情$|^订单详情$/).waitFor();
});
