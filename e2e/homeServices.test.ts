/*
 * Walks through booking a home service, choosing a worker from the map, and moving the map by a
 * keyword search. The tabs are configured through `open` before the app starts, because each test
 * needs bottom tabs of its own. The booking test then reloads the app to find the same booking
 * from the merchant's side.
 */
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;

/**
 * `pages` is either a name such as 'me' or 'nearby', or a whole layout with `head` and `body`, as
 * in `services`.
 */
const tab = (key: string, name: string, pages: unknown) => ({
  key,
  config: { active_icon: '', unactive_icon: '', business_id: 2, business_alias: name },
  pages,
});
const services = { head: [], body: [{ id: '84', config_list: [{ type: 'setting', businessType: 2, config: {} }] }] };

async function open(...tabs: object[]) {
  // The tabs have to be configured before the app opens, so that it starts with them.
  await app.control('config', { tabs });
  await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, shopToken: 'sandbox-shop-token' } });
}

async function payFromWallet() {
  await button(/确认支付$/).click();
  // The digits below go to whatever has the focus, so typing before the password field is there
  // would lose them.
  await label('请输入支付密码').waitFor();
  await app.page.keyboard.type('123456');
  await text('支付结果').waitFor();
}

it('a service is booked for a place and a time, and its merchant has the booking', async () => {
  await open(tab('oto', '本地', services), tab('mine', '我的', 'me'));
  await text('日常保洁').click();
  await text('服务机构：').click();
  await text('请先选择地址～').waitFor();
  await text('请选择服务地址').click();
  await text(/文艺路 88 号/).click();

  await text('请挑选商品规格').click();
  await label('深度日常保洁').click();
  // Two presses raise the quantity from 1 to 3, so the line below reads 3 times 140.4, which is
  // 421.2.
  await label('增加数量', 1).click();
  await label('增加数量', 1).click();
  await text('确认选择').click();
  await text('深度日常保洁 / 3次 / 421.2元').waitFor();

  await text('请挑选服务机构').click();
  await label('选择 湘味小馆（文艺路店）').click();
  await text('确认选择').click();
  // Confirming with an organisation but no date is refused with this hint, and the form stays open
  // for the date and time.
  await text('请选择预约日期~').waitFor();
  await text('请选择预约日期').click();
  await text('确定').click();
  await text('请选择预约时间').click();
  await text('确定').click();
  await text('确认选择').click();
  await text('湘味小馆（文艺路店）').waitFor();

  await text('¥421.2 立即付款').click();
  await payFromWallet();
  await text('查看订单').click();
  await text('等待商家开始服务').waitFor();

  // The same person runs that shop.
  await label('返回').click();
  // The reload starts the app afresh. `tab-1` is then the second tab given to `open`, counted from
  // zero.
  await app.page.reload();
  await app.page.getByTestId('tab-1').click();
  await text('商家中心').click();
  await text('待服务订单').click();
  await text('深度日常保洁').waitFor();
});

it('a worker found on the map is chosen for a service, and the order names them', async () => {
  await open(tab('nearby', '附近', 'nearby'));
  await text('养护').click();
  await button('陈师傅').click();
  await text('预约').click();
  await text(/^洗剪吹造型/).click();
  await text('王师傅').waitFor(); // the nearest one
  await text('查看全部 >').click();
  // Index 1 takes the second worker in the list, so 李阿姨 replaces the one that was preselected.
  await text('选择', 1).click();
  await text('李阿姨').waitFor();
  await button(/^自购省/).click();
  await text('服务员工').waitFor();
  // The name has to be carried over to the order page, hence the second wait for it after the
  // purchase button.
  await text('李阿姨').waitFor();
});

it('the map moves to a place found by a keyword', async () => {
  await open(tab('nearby', '附近', 'nearby'));
  await text('湖南省长沙市芙蓉区五一大道').click();
  await app.page.getByPlaceholder('请输入搜索地址').fill('橘子洲');
  await text('搜索').click();
  await text('湖南省长沙市芙蓉区橘子洲景区').click();
  await text('芙蓉区橘子洲景区').waitFor();
  // Workers must still be offered around the new place, whoever they are, so the pattern accepts
  // either form of name.
  await button(/师傅|阿姨/).waitFor();
});
