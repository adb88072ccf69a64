/*
 * Plays one sale through three people on a single page. Each takes over by a swap of the browser's
 * storage, while the sandbox servers keep what the others did. The merchant offers two tasks, the
 * promoter takes them, a friend buys, the merchant settles, and then the promoter's figures must
 * agree. The steps form one chain: the voucher code read on the friend's phone, for one, is typed
 * in on the merchant's.
 */
import { it } from 'node:test';
import { stepsOf } from './people';
import { setUpApp } from './support';

const app = setUpApp();
/**
 * These are arrow functions that look up `app.page` on each call, so they can be taken off the
 * object here, before the page exists.
 */
const { text, button, label } = app;
const { chooseTime, clickOnPage, openTab } = stepsOf(app);

/** Goes on with the phone of somebody else; without a token of a user who is new. */
async function takePhoneOf(token: string, more = {}) {
  await app.page.evaluate(
    ([session = '', stored = '']) => {
      localStorage.clear();
      // Written for everybody, even without a token: the script that `app.open` left behind runs
      // on each load and would put the merchant's session back into an empty storage.
      localStorage.setItem('tovi.LOCAL_INFO', stored);
      if (session) localStorage.setItem('tovi-secure.token', session);
    },
    [token, JSON.stringify({ appConfig: { isFirst: false }, ...more })],
  );
  await app.page.goto(app.address);
  await text('组件展示').waitFor();
}

const merchant = { shopToken: 'sandbox-shop-token', isAutoLogin: true };

async function openFromCentre(entry: string, name: string) {
  await openTab(4);
  await text(name).waitFor();
  await text(entry, -1).click();
}

/** What is opened by a link or a tab of the operator. */
async function openFromGallery(section: string, entry: string) {
  await text('组件展示').click();
  await text(section).click();
  await text(entry).click();
}

/** In a wallet. */
async function withdrawAll(amount: string) {
  // Needs a payout account that is already set up, and a balance of exactly this amount. The first
  // 确定 confirms the request, the second closes the notice.
  await text('立即提现').click();
  await text(`全部金额  ${amount}`).waitFor();
  await text('全部提现').click();
  await text('提交申请').click();
  await text('确定').click();
  await text('您的提现申请已受理').waitFor();
  await text('确定').click();
  await text('全部金额  0').waitFor();
}

it('a promoter takes what a merchant offers, a friend buys on their invitation: reward, report and withdrawal agree', async () => {
  const { page } = app;
  const title = '双人餐好友同享';
  const position = { latitude: 28.19, longitude: 112.98, cityCode: '0731', district: '芙蓉区', address: '湖南省长沙市', errorCode: 0 };
  // An init script runs again on every load, so the position outlasts each change of phone. It has
  // to be in place before the app is first opened.
  await page.addInitScript(fix => Object.assign(window, { hostAnswers: { 'positioning.start': fix } }), position);

  // The merchant offers a promotion task, and a demand task to the promoter alone.
  await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, ...merchant } });
  await openFromCentre('商家中心', '测试用户');
  await text('推广任务').click();
  await text('添加推广任务').click();
  await label('任务名称').fill(title);
  await text('选择商品').click();
  await text(/^湘菜双人餐/).click();
  await text('确认选择').click();
  await text('重新选择').waitFor();
  for (const [index, tier] of ['第一档', '第二档', '第三档'].entries()) {
    await label(`${tier}推广份数`).fill(String(index + 1));
    // The digit is put in front of the text 2.35: the first tier pays 12.35 for one portion, the
    // second 22.35 for two, the third 32.35 for three. The friend's two portions thus earn 22.35.
    await label(`${tier}累计红包`).fill(`${index + 1}2.35`);
  }
  await chooseTime('开始日期');
  await chooseTime('开始时间');
  await chooseTime('结束日期', true);
  await chooseTime('结束时间');
  await text('确认添加').click();
  await text('确认').click();
  await text('操作成功!').waitFor();
  await text('活动中').click();
  await text(title).waitFor();
  await app.goBack();
  await text('需求任务').click();
  await text('发布任务').click();
  await page.getByRole('radio', { name: '指定任务' }).click();
  await label('阅读并同意').click();
  await text('确定').click();
  await label('任务标题').fill('转发双人餐海报');
  await label('任务内容').fill('发到朋友圈，保留一天');
  await label('指定手机号码').fill('13800000001');
  await label('奖励金额（用户实际到账）').fill('20.58');
  await text('确认发布').click();
  await text(/^我发布的/).click();
  await text('转发双人餐海报').waitFor();

  // The promoter says where rewards go, takes both tasks and shares the goods.
  await takePhoneOf('sandbox-token-2');
  await openFromCentre('提现', '小禾');
  await text('立即提现').click();
  await text('个人提现').click();
  await text('设置').click();
  for (const [name, value] of Object.entries({ 支付宝真实姓名: '小禾', 支付宝账号: 'he@example.cn', 验证码: '1234' }))
    await label(name).fill(value);
  await text('确认添加').click();
  // Nothing is there before the sale, so the 22.35 found later can only come from it.
  await text('全部金额  0').waitFor();
  await page.goto(app.address);
  await openFromCentre('每日任务', '小禾');
  await text(title).click();
  await text('领取任务').click();
  await text('确定').click();
  await text('继续推广').click();
  await button(/^分享赚/, -1).click();
  await label('分享海报').waitFor();
  await page.goto(app.address);
  await openFromGallery('需求任务', '任务广场');
  await text('指定任务').click();
  await text('转发双人餐海报').waitFor();
  await clickOnPage('我要接单');
  await text('确认').click();
  await text('接单成功').waitFor();

  // A friend signs up with the promoter's code, and buys two.
  await takePhoneOf('');
  await openTab(4);
  await label('同意协议').click();
  // The last four digits come back as 禾友0009 on the promoter's task page.
  await label('请输入手机号码').fill('13900000009');
  await text('获取验证码').click();
  await label('短信验证码').fill('1234');
  await text('确定').click();
  await label('请输入邀请码').fill('A1B2C3');
  // The masked name of 小禾 tells that the code has been matched to the promoter before it is
  // confirmed.
  await text('小**').waitFor();
  await text('确定').click();
  await text('组件展示').waitFor();
  await openFromGallery('本地商品', '推广任务');
  await text('再想想').click();
  await button(/^自购省/, -1).click();
  await label('数量').fill('2');
  await text(/^合计 ¥216/).waitFor();
  await text(/提交订单$/, -1).click();
  await text('支付宝').click();
  await button(/确认支付$/, -1).click();
  await text('查看订单').click();
  // Only the digits are kept, so the label and gaps drop out: 凭证码：6002 0080 would become 60020080.
  // The code lives on in this variable while the phone's storage is cleared.
  const code = (await text(/^凭证码：/).textContent())?.replace(/\D/g, '') ?? '';

  // The merchant writes the voucher off, and pays for the demand task.
  await takePhoneOf('sandbox-token', merchant);
  await openFromCentre('商家中心', '测试用户');
  await text('快速核销').click();
  await text('手动输入').click();
  await label('请输入凭证码').fill(code);
  await button('确定').click();
  await label('数量').fill('2');
  await button('确认核销').click();
  await text('核销成功').waitFor();
  await page.goto(app.address);
  await openFromCentre('商家中心', '测试用户');
  await text('需求任务').click();
  await text('转发双人餐海报').click();
  await text('同意接单').click();
  await text('确认').click();
  await text('待确认(45)').waitFor();
  await app.goBack();
  await text('推广任务').click();
  await text('活动中').click();
  await text('推广明细').click();
  await text('有效份数').waitFor();
  await text('小禾').waitFor();

  // The promoter's progress, report, wallets and withdrawals tell the same.
  await takePhoneOf('sandbox-token-2');
  await openFromCentre('每日任务', '小禾');
  await text(title).click();
  // Two of the three portions of the top tier are sold: 3 - 2 = 1 to go.
  await text(/^加油！还差1份/).waitFor();
  await text('禾友0009').waitFor();
  await page.goto(app.address);
  await openFromCentre('收益', '小禾');
  // Available and earned in all; settled and promoted today.
  await text('22.35', 3).waitFor();
  await text('推广数据').click();
  // Places count from 0, so 4 asks for a fifth visible 22.35; more of them would pass too.
  await text('22.35', 4).waitFor();
  await text('推广记录').click();
  await text('推广红包(元)').waitFor();
  await text('22.35').waitFor();
  await app.goBack();
  await text('余额明细').click();
  await text('+22.35').click();
  await text('第2档').waitFor();
  await app.goBack(2);
  await text('去提现').click();
  await withdrawAll('22.35');
  await page.goto(app.address);
  await openFromCentre('收益', '小禾');
  // Withdrawn now, no longer available.
  await text('22.35', 3).waitFor();
  await page.goto(app.address);
  // The pay for the demand task is a balance of its own: withdrawing 22.35 has left the 20.58
  // whole.
  await openFromGallery('收益与提现', '任务钱包');
  await text('20.58').waitFor();
  await withdrawAll('20.58');
  await app.goBack();
  await text('任务余额明细').click();
  await text('+20.58').waitFor();
  await text('-20.58').waitFor();
});
