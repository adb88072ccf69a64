import { it } from 'node:test';
import type { Locator } from 'playwright-core';
import { stepsOf } from './people';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;
const { clickOnPage, goBack, openTab } = stepsOf(app);

/** Goes on with the phone of somebody else; without a token of a user who is new. */
async function takePhoneOf(token: string, more = {}) {
  await app.page.evaluate(
    ([session = '', stored = '']) => {
      localStorage.clear();
      localStorage.setItem('tovi.LOCAL_INFO', stored);
      if (session) localStorage.setItem('tovi-secure.token', session);
    },
    [token, JSON.stringify({ appConfig: { isFirst: false }, ...more })],
  );
  await app.page.goto(app.address);
  await text('组件展示').waitFor();
}

const merchant = { shopToken: 'sandbox-shop-token', isAutoLogin: true };

/** Nobody taps faster, and the app drops what comes right after another tap or lies below something that just closes. */
async function press(target: Locator) {
  await target.waitFor();
  await app.page.waitForTimeout(500);
  await target.click();
}

async function openFromCentre(entry: string, name: string) {
  await openTab(4);
  await text(name).waitFor();
  await press(text(entry, -1));
}

/** What is opened by a link or a tab of the operator. */
async function openFromGallery(section: string, entry: string) {
  await press(text('组件展示'));
  await press(text(section));
  await press(text(entry));
}

/** In a wallet. */
async function withdrawAll(amount: string) {
  await press(text('立即提现'));
  await text(`全部金额  ${amount}`).waitFor();
  await press(text('全部提现'));
  await press(text('提交申请'));
  await press(text('确定'));
  await text('您的提现申请已受理').waitFor();
  await press(text('确定'));
  await text('全部金额  0').waitFor();
}

/** Confirms what the sheet of a row shows, or first turns it to next year. */
async function chooseTime(row: string, inNextYear = false) {
  await press(button(new RegExp(`^${row}`)));
  if (inNextYear) {
    const year = `${new Date().getFullYear() + 1}年`;
    await press(text(year));
    await app.page.locator(`[aria-valuetext="${year}"]`).waitFor();
  }
  await press(text('确定'));
  await text('确定').waitFor({ state: 'detached' });
}

it('a promoter takes what a merchant offers, a friend buys on their invitation: reward, report and withdrawal agree', async () => {
  const { page } = app;
  const title = '双人餐好友同享';
  const position = { latitude: 28.19, longitude: 112.98, cityCode: '0731', district: '芙蓉区', address: '湖南省长沙市', errorCode: 0 };
  await page.addInitScript(fix => Object.assign(window, { hostAnswers: { 'positioning.start': fix } }), position);

  // The merchant offers a promotion task, and a demand task to the promoter alone.
  await app.open({ token: 'sandbox-token', stored: { appConfig: { isFirst: false }, ...merchant } });
  await openFromCentre('商家中心', '测试用户');
  await press(text('推广任务'));
  await press(text('添加推广任务'));
  await label('任务名称').fill(title);
  await press(text('选择商品'));
  await press(text(/^湘菜双人餐/));
  await press(text('确认选择'));
  await text('重新选择').waitFor();
  for (const [index, tier] of ['第一档', '第二档', '第三档'].entries()) {
    await label(`${tier}推广份数`).fill(String(index + 1));
    await label(`${tier}累计红包`).fill(`${index + 1}2.35`);
  }
  await chooseTime('开始日期');
  await chooseTime('开始时间');
  await chooseTime('结束日期', true);
  await chooseTime('结束时间');
  await press(text('确认添加'));
  await press(text('确认'));
  await text('操作成功!').waitFor();
  await press(text('活动中'));
  await text(title).waitFor();
  await goBack();
  await press(text('需求任务'));
  await press(text('发布任务'));
  await press(page.getByRole('radio', { name: '指定任务' }));
  await press(label('阅读并同意'));
  await press(text('确定'));
  await label('任务标题').fill('转发双人餐海报');
  await label('任务内容').fill('发到朋友圈，保留一天');
  await label('指定手机号码').fill('13800000001');
  await label('奖励金额（用户实际到账）').fill('20.58');
  await press(text('确认发布'));
  await press(text(/^我发布的/));
  await text('转发双人餐海报').waitFor();

  // The promoter says where rewards go, takes both tasks and shares the goods.
  await takePhoneOf('sandbox-token-2');
  await openFromCentre('提现', '小禾');
  await press(text('立即提现'));
  await press(text('个人提现'));
  await press(text('设置'));
  for (const [name, value] of Object.entries({ 支付宝真实姓名: '小禾', 支付宝账号: 'he@example.cn', 验证码: '1234' }))
    await label(name).fill(value);
  await press(text('确认添加'));
  await text('全部金额  0').waitFor();
  await page.goto(app.address);
  await openFromCentre('每日任务', '小禾');
  await press(text(title));
  await press(text('领取任务'));
  await press(text('确定'));
  await press(text('继续推广'));
  await press(button(/^分享赚/, -1));
  await label('分享海报').waitFor();
  await page.goto(app.address);
  await openFromGallery('需求任务', '任务广场');
  await press(text('指定任务'));
  await text('转发双人餐海报').waitFor();
  await page.waitForTimeout(500);
  await clickOnPage('我要接单');
  await press(text('确认'));
  await text('接单成功').waitFor();

  // A friend signs up with the promoter's code, and buys two.
  await takePhoneOf('');
  await openTab(4);
  await press(label('同意协议'));
  await label('请输入手机号码').fill('13900000009');
  await press(text('获取验证码'));
  await label('短信验证码').fill('1234');
  await press(text('确定'));
  await label('请输入邀请码').fill('A1B2C3');
  await text('小**').waitFor();
  await press(text('确定'));
  await text('组件展示').waitFor();
  await openFromGallery('本地商品', '推广任务');
  await press(text('再想想'));
  await press(button(/^自购省/, -1));
  await label('数量').fill('2');
  await text(/^合计 ¥216/).waitFor();
  await press(text(/提交订单$/, -1));
  await press(text('支付宝'));
  await press(button(/确认支付$/, -1));
  await press(text('查看订单'));
  const code = (await text(/^凭证码：/).textContent())?.replace(/\D/g, '') ?? '';

  // The merchant writes the voucher off, and pays for the demand task.
  await takePhoneOf('sandbox-token', merchant);
  await openFromCentre('商家中心', '测试用户');
  await press(text('快速核销'));
  await press(text('手动输入'));
  await label('请输入凭证码').fill(code);
  await press(button('确定'));
  await label('数量').fill('2');
  await press(button('确认核销'));
  await text('核销成功').waitFor();
  await page.goto(app.address);
  await openFromCentre('商家中心', '测试用户');
  await press(text('需求任务'));
  await press(text('转发双人餐海报'));
  await press(text('同意接单'));
  await press(text('确认'));
  await text('待确认(45)').waitFor();
  await goBack();
  await press(text('推广任务'));
  await press(text('活动中'));
  await press(text('推广明细'));
  await text('有效份数').waitFor();
  await text('小禾').waitFor();

  // The promoter's progress, report, wallets and withdrawals tell the same.
  await takePhoneOf('sandbox-token-2');
  await openFromCentre('每日任务', '小禾');
  await press(text(title));
  await text(/^加油！还差1份/).waitFor();
  await text('禾友0009').waitFor();
  await page.goto(app.address);
  await openFromCentre('收益', '小禾');
  // Available and earned in all; settled and promoted today.
  await text('22.35', 3).waitFor();
  await press(text('推广数据'));
  await text('22.35', 4).waitFor();
  await press(text('推广记录'));
  await text('推广红包(元)').waitFor();
  await text('22.35').waitFor();
  await goBack();
  await press(text('余额明细'));
  await press(text('+22.35'));
  await text('第2档').waitFor();
  await goBack(2);
  await press(text('去提现'));
  await withdrawAll('22.35');
  await page.goto(app.address);
  await openFromCentre('收益', '小禾');
  // Withdrawn now, no longer available.
  await text('22.35', 3).waitFor();
  await page.goto(app.address);
  await openFromGallery('收益与提现', '任务钱包');
  await text('20.58').waitFor();
  await withdrawAll('20.58');
  await goBack();
  await press(text('任务余额明细'));
  await text('+20.58').waitFor();
  await text('-20.58').waitFor();
});
