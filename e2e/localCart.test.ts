/*
 * Exercises the cart of local shops: totals, typed quantities, specs, deletion and the separation
 * of its tabs, and in a last test the payment of a bill. The cart tests compare totals after each
 * change, so their numbers depend on the steps before them and the order of the presses can't be
 * altered freely.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { openLocalShops, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

/** The cart as a tab of the app. */
async function openCart() {
  const config = { active_icon: '', unactive_icon: '', business_id: 2, business_alias: '购物车' };
  // Configured before the app opens, which makes the cart the only tab.
  await app.control('config', { tabs: [{ key: 'car', config, pages: 'o2oCar' }] });
  await app.open({ token: 'sandbox-token' });
  await text('湘味小馆（文艺路店）').waitFor();
}

it('settles goods of two shops, one with a typed quantity', async () => {
  await openCart();
  await label('选择湘味小馆（文艺路店）').click();
  await label('选择拿铁 + 现烤可颂 双人下午茶').click();
  await text('¥ 186.00').waitFor();
  // More than the stock is refused, and the field must return to 1 instead of keeping 999 or
  // taking the largest possible number.
  await label('数量', 0).fill('999');
  await text('库存不足').waitFor();
  assert.equal(await label('数量', 0).inputValue(), '1');
  // Two presses take the first line from 1 to 3. Its goods cost 108, so the total grows by 216,
  // from 186 to 402.
  await label('增加', 0).click();
  await label('增加', 0).click();
  await text('¥ 402.00').waitFor();
  // Submitted straight after typing. The order must already show 12 pieces, not the quantity from
  // before.
  await label('数量', 2).fill('12');
  // The order waits for the quantity.
  await text('提交订单').click();
  await text(/^共3件/).waitFor();
  await text(/^共12件/).waitFor();
});

it('chooses specs anew, deletes goods and tells the tabs apart', async () => {
  await openCart();
  await text('上午场').click();
  await text('下午场').click();
  await text('确认').click();
  await text('¥ 198').waitFor();
  await text('重选').click();
  await text('库存：200').waitFor();
  await text('确认').click();
  await text('¥ 28').waitFor();
  await text('全选').click();
  await text('到家').click();
  // What was selected on one tab doesn't count on the other, so the total starts at zero here.
  await text('¥ 0.00').waitFor();
  await text('编辑').click();
  await text('全选').click();
  await button('删除', -1).click();
  await text('确认').click();
  await text('鲜果工坊').waitFor({ state: 'detached' });
  await text('已失效商品').waitFor();
  await text('到店').click();
  await text('完成').click();
  // Deleting on the other tab has left this tab's selection alone, and its total is back.
  await text('¥ 412.00').waitFor();
});

it('pays a bill with a part that takes no discount, and finds a red envelope', async () => {
  await app.control('config', { rebate_mode: 2 });
  await openLocalShops(app);
  await text('暖心花店').click();
  await text('去买单').click();
  await label('消费金额').fill('200');
  // The amount typed first shows undiscounted; its disappearance means that the discount has been
  // worked out.
  await text('¥200').waitFor({ state: 'hidden' });
  await text('输入不参与优惠金额(如套餐)').click();
  await label('不参与优惠金额').fill('100');
  await text('使用禾珠兑换红包').waitFor();
  // With 100 of the 200 kept out of the discount, 195 remains to be paid.
  await text('¥195').waitFor();
  await text('确认买单').click();
  await text(/确认支付/).click();
  await app.page.locator('input').last().fill('123456');
  await text('支付成功').waitFor();
  await text('5元').waitFor();
});
