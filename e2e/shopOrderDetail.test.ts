/*
 * Checks what a merchant can do from the detail of an order: send it to another address and answer
 * its reviews. Both tests set one failing call on the way, to show that neither the typed address
 * nor a sent answer is lost by it. Both then go back to the list, so the change is seen outside
 * the page that made it.
 */
import { it } from 'node:test';
import { openDashboard, setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

it('a merchant sends an order to another place, which its detail and the list show', async () => {
  await openDashboard(app);
  await text('待发货').click();
  await label(/^订单O/).click();
  await text('等待商家发货').waitFor();
  await button(' 修改地址 ').click();

  // Seven digits are too few for a mobile number, so the form refuses them before anything else is
  // changed.
  await label('收货人电话').fill('1370000');
  await text('确认修改').click();
  await text('请填写正确的手机号').waitFor();
  await label('收货人姓名').fill('周大满');
  await label('收货人电话').fill('13700000010');
  // The row is found by its present value; only the district is picked anew, so province and city
  // stay.
  await text('湖南省-长沙市-岳麓区').click();
  await text('开福区').click();
  await text('确定').click();
  await label('详细地址').fill('芙蓉中路一段 88 号');
  await app.control('fail', { path: '/api/order/change-address', code: 422, message: '系统繁忙' });
  await text('确认修改').click();
  await text('系统繁忙').waitFor();
  // Once the message is gone the second tap follows without typing again, so the form must have
  // kept its content.
  await text('系统繁忙').waitFor({ state: 'hidden' });
  await text('确认修改').click();

  await text('等待商家发货').waitFor();
  // `\s+` allows a line break between phone and area.
  const receiver = /周大满 13700000010\s+湖南省长沙市开福区芙蓉中路一段 88 号/;
  await text(receiver).waitFor();
  await label('返回').click();
  await text(/^待发货\(\d+\)$/).waitFor();
  await text(receiver).waitFor();
});

it('a merchant answers the reviews of an order, each once', async () => {
  await openDashboard(app);
  await text('全部订单', -1).click();
  await text('全部状态').click();
  await button('已完成').click();
  await button('查看评价', 1).click();
  await text('店铺评价').waitFor();

  await button('回复评价').click();
  await button('发送').click();
  await text('请输入回复评价内容').waitFor();
  await button('回复评价').click();
  // The button and the field share this label, and the field is the last match.
  await label('回复评价', -1).fill('谢谢您，欢迎再来');
  // The answer stands although the reviews can't be read again.
  await app.control('fail', { path: '/api/order/get-evaluate', code: 500, message: '系统繁忙' });
  await button('发送').click();
  await text('谢谢您，欢迎再来').waitFor();
  await text('系统繁忙').waitFor({ state: 'hidden' });

  // The answered review has no such button any more, so this one belongs to the next review.
  await button('回复评价').click();
  await label('回复评价', -1).fill('下次少放些盐');
  await button('发送').click();
  await text('下次少放些盐').waitFor();
  await text('商家回复：', 1).waitFor();

  await label('返回').click();
  // Opening the reviews again reads both answers as they were stored.
  await button('查看评价', 1).click();
  await text('谢谢您，欢迎再来').waitFor();
  await text('下次少放些盐').waitFor();
});
