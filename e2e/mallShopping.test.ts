/*
 * Shops in the mall as a signed-in user: one test takes goods from the search through the cart to
 * the order form, the other collects a shop's coupon and looks it up in the wallet. Both begin
 * with findGoods, which ends on the page of the goods, where the cart can be reached.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

/** From the home page's search to a goods of the mall. */
async function findGoods(word: string) {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').waitFor();
  await label('粘贴宝贝标题/输入关键字搜索').click();
  await text('商城订单').click();
  await app.page.getByPlaceholder('粘贴宝贝标题/输入关键字搜索').fill(word);
  await text('搜索').click();
  await text('我也是有底线的~').waitFor();
  // The pattern matches the beginning of the title, so the rest of it may vary.
  await text(/^轻便透气跑步鞋/).click();
}

it('finds goods, puts a size of them into the cart, changes the quantity and settles', async () => {
  await findGoods('跑步鞋');
  await text('加入购物车').click();
  await text('白色').click();
  await text('41码').click();
  await text('￥149').waitFor();
  await text('确定').click();
  await label('购物车').click();

  await text('白色 41码').waitFor();
  await label('选择快步运动专卖店').click();
  await text('结算(1)').waitFor();
  await label('数量').fill('12');
  // Twelve times the 149 of the size sheet would be 1788. The cart is expected to show 1698.6,
  // which is 5 % less.
  await text('¥ 1698.6').waitFor();
  await label('数量').fill('999');
  await text('库存不足').waitFor();
  // A quantity beyond the stock is refused and the field returns to the last one accepted, 12,
  // which the order form then counts.
  assert.equal(await label('数量').inputValue(), '12');

  await text('结算(1)').click();
  await text('提交订单').waitFor();
  await text('共12件 合计:').waitFor();
});

it('takes a coupon of a shop and finds it among the own ones', async () => {
  await findGoods('跑步鞋');
  await label('购物车').click();
  await text('领券').click();
  await text('领取').click();
  await text('领取成功').waitFor();
  await text('知道了').click();
  await app.pass(1200); // the dialog's button waits for a second press
  await label('返回').click();
  await label('更多').click();
  await text('卡券包').click();
  await text('待使用(5)').waitFor();
});
