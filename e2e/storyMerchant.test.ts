/*
 * Plays a whole trade between two phones that work on the same server: a merchant opens a shop and
 * writes goods, a buyer takes two vouchers, uses one and returns the other. The helpers take the
 * phone they act on, and the test passes the turn from one to the other, carrying the voucher code
 * across. The order is fixed: the shop must be approved before goods are written, and the goods
 * before they can be bought. After the steps that move money, the printed amounts on either side
 * are compared with the same sums.
 */
import { it } from 'node:test';
import { stepsOf } from './people';
import { type AppUnderTest, setUpApp } from './support';

const app = setUpApp();

/**
 * Written by the merchant and looked for by the buyer, whose search word 早茶点心 is a part of it.
 */
const goods = '广式早茶点心拼盘';
const picture = 'src/asset/images/paySuccess.png';

async function addPicture({ page, text }: AppUnderTest, source: string) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), text(source).click()]);
  await chooser.setFiles(picture);
}

async function applyForShop(merchant: AppUnderTest) {
  const { text, button, label } = merchant;
  await stepsOf(merchant).openTab(1);
  await text('商家入驻').click();
  await text('立即入驻').click();
  await text('支付宝').click();
  await text('确认支付').click();
  await text('认领店铺').click();
  await text('确认认领').click();
  for (const paper of ['企业营业执照', '身份证人像面', '身份证国徽面']) {
    await button(`上传${paper}`).click();
    await addPicture(merchant, '手机相册选择');
    // The delete button appears only when the picture is in place, so the next upload doesn't
    // overlap with this one.
    await button(`删除${paper}`).waitFor();
  }
  await text('下一步').click();
  await text('同意签约').click();
  await text('确认').click();
  // Returns with the application still under review; the caller has to let time pass before the
  // back office opens.
  await text('审核中').waitFor();
  await label('返回', -1).click();
}

async function enterBackOffice(merchant: AppUnderTest) {
  const { text, label } = merchant;
  await label('更多', -1).click();
  await text('商家中心').click();
  await text('确认登录').click();
  await text('获取验证码').click();
  await label('短信验证码').fill('1234');
  await text('确定').click();
  await text('经营数据').waitFor();
}

async function writeGoods(merchant: AppUnderTest) {
  const { page, text, button, label } = merchant;
  const choose = async (row: string, entry: string) => {
    // The blank after the title makes it match as a whole, so a row with a longer title isn't
    // taken for it.
    await button(new RegExp(`^${row} `)).click();
    await text(entry, -1).click();
    await text('确定').click();
    await text('确定').waitFor({ state: 'detached' });
  };
  await text('常规商品').click();
  await text('+ 上架商品').click();
  await text('添加商品').click();
  await label('添加图片').click();
  await addPicture(merchant, '从相册中选择');
  await label('第1张图片').waitFor();
  await label('商品名称').fill(goods);
  await choose('商品分类', '招牌推荐');
  await choose('设置规格', '单规格');

  await text('去添加').click();
  // The form already has one spec, and this adds the second that the loop below fills in.
  await text('+添加规格').click();
  for (const [standard, name, full, price, stock] of [
    ['规格1', '双人份', '58', '39.95', '10'],
    ['规格2', '四人份', '98', '76.5', '5'],
  ] as const) {
    // The name has to come first: the fields after it are then labelled with the new name, such as
    // 双人份原价(元).
    await label(`修改名称${standard}`).click();
    await label('规格名称', -1).fill(name);
    await label(`${name}原价(元)`).fill(full);
    await label(`${name}实际价格(元)`).fill(price);
    await label(`${name}库存(个)`).fill(stock);
  }
  await text('保存').click();

  await label('预警库存(个)').fill('2');
  await label('权重').fill('50');
  await text('点击编辑商品详情').click();
  await page.frameLocator('iframe').locator('[contenteditable=true]').fill('虾饺、烧卖、叉烧包与肠粉，现点现蒸');
  await text('保存').click();
  // The editor has a 保存 of its own; the form can be sent only when that page has gone.
  await text('保存').waitFor({ state: 'detached' });
  await text('确认创建').click();
  await text('保存成功').waitFor();
  await merchant.goBack(2);
}

/** Two vouchers of 39.95 each, 5 off: gives their code. */
async function buyTwo(buyer: AppUnderTest) {
  const { page, text, button, label } = buyer;
  await stepsOf(buyer).openTab(1);
  await text('输入商家/商品名称').click();
  await page.getByPlaceholder('粘贴宝贝标题/输入关键字搜索').fill('早茶点心');
  await text('搜索').click();
  await text('湘江早茶').click();
  // The coupon is fetched in the shop before ordering, because the order only offers those already
  // received.
  await button('领取').click();
  await text('已领取').waitFor();
  await text(goods).click();
  await button(/^自购省/, -1).click();
  // One press raises the amount from 1 to 2: 2 x 39.95 = 79.90. That is over the 50 the coupon
  // asks for, and less 5 it makes 74.90.
  await label('增加', -1).click();
  await text('确认').click();
  await text('合计 ¥79.90 提交订单').waitFor();
  await button(/^店铺优惠/).click();
  await text('满50可用').click();
  await text('确认', -1).click();
  await text('合计 ¥74.90 提交订单').click();
  await text('余额1288.6').click();
  await text(/确认支付$/).click();
  await text('请输入支付密码').waitFor();
  await page.keyboard.type('123456');
  await text('查看订单').click();
  await text('剩余可用：2/2').waitFor();
  // Keeps nothing but the digits, dropping the label and any blanks, so the code can be typed in
  // by the merchant.
  return (await text(/^凭证码：/).innerText()).replace(/\D/g, '');
}

/** The buyer's money, in the personal centre of the app opened anew. */
async function checkBalance({ page, address, text }: AppUnderTest, balance: string) {
  // Loads the app anew, so the balance is fetched and not one left on the screen. The caller then
  // goes on from the personal centre.
  await page.goto(address);
  await page.getByTestId('tab-4').click();
  await text(balance).waitFor();
}

it('a new shop sells two vouchers: one is used and reviewed, one refunded, and both sides count the same money', async () => {
  const merchant = app;
  const buyer = await app.otherPhone();
  for (const { page } of [merchant, buyer]) {
    // Set on both phones before either app opens. The position is written inside the function
    // because that runs in the page and can't reach variables out here.
    await page.addInitScript(() => {
      const fix = { latitude: 28.19, longitude: 112.98, cityCode: '0731', district: '芙蓉区', address: '湖南省长沙市', errorCode: 0 };
      Object.assign(window, { hostAnswers: { 'positioning.start': fix } });
    });
  }

  await merchant.open({ token: 'sandbox-token-3' });
  await applyForShop(merchant);
  // Passes enough time for the shop to be approved; the same wait further down is for the goods.
  await app.pass(60_000); // the review
  await enterBackOffice(merchant);
  await writeGoods(merchant);
  await app.pass(60_000);

  await buyer.open({ token: 'sandbox-token' });
  const code = await buyTwo(buyer);

  await merchant.text('快速核销').click();
  await merchant.text('手动输入').click();
  await merchant.label('请输入凭证码').fill(code);
  await merchant.button('确定').click();
  await merchant.button('确认核销').click();
  await merchant.text('核销成功').waitFor();
  await merchant.text('回到首页').click();
  // Paid today, and earned by the used one.
  await merchant.text('74.90').waitFor();
  // One of two vouchers is used, so half of the 74.90 paid is earned: 37.45.
  await merchant.text('37.45').waitFor();

  // 1288.6 - 74.90 = 1213.70, printed without the last zero.
  await checkBalance(buyer, '1213.7');
  await buyer.text('待使用').click();
  await buyer.text(goods, -1).click();
  await buyer.text('剩余可用：1/2').waitFor();
  await buyer.text('申请售后').click();
  // Only the unused voucher can go back, so the refund is 74.90 / 2 = 37.45, the coupon shared out
  // evenly.
  await buyer.text(/¥37\.45/).waitFor();
  await buyer.text('请选择').click();
  await buyer.text('买多了').click();
  await buyer.text('关闭').click();
  await buyer.text('提交').click();
  await buyer.text('我知道了').waitFor();

  await merchant.text('售后/退款').click();
  await merchant.text(goods).click();
  await merchant.text(/¥37\.45/).waitFor();
  await merchant.text('同意退款').click();
  await merchant.text('退款已成功').waitFor();
  await merchant.goBack(2);

  // 1213.7 + 37.45 = 1251.15, which is also 1288.6 less the one voucher used.
  await checkBalance(buyer, '1251.15');
  await buyer.text('全部订单', 1).click();
  await buyer.text('去评价').click();
  // Earlier pages may still hold such fields out of sight, so only visible ones count. The text
  // put into the last one is what the merchant looks for below.
  const review = buyer.page.getByPlaceholder(/^请输入具体评价/).locator('visible=true');
  await review.first().fill('环境安静，点心现蒸现上');
  await review.last().fill('虾饺皮薄馅足，两个人刚好');
  await buyer.text('发布').click();
  await buyer.text('评价成功', -1).waitFor();

  await merchant.text('全部订单', -1).click();
  await merchant.text('查看评价').click();
  await merchant.text('虾饺皮薄馅足，两个人刚好').waitFor();
  await merchant.button('回复评价').click();
  await merchant.label('回复评价', -1).fill('谢谢光临，下次试试凤爪');
  await merchant.button('发送').click();
  await merchant.text('谢谢光临，下次试试凤爪').waitFor();
  await merchant.goBack(2);
  await merchant.text('立即提现>>').click();
  // After the refund the wallet still lists the earnings of the used voucher, the same 37.45 that
  // the buyer is short of.
  await merchant.text('+37.45').waitFor();

  // The buyer's phone still stands where the review was sent, and goes from there to the shop to
  // find the merchant's reply in public.
  await buyer.text('我知道了').click();
  await buyer.text('湘江早茶').click();
  await buyer.text('湘江早茶', -1).click();
  await buyer.text('评价', -1).click();
  await buyer.text('谢谢光临，下次试试凤爪').waitFor();
});
