/*
 * Takes payout accounts from sign-up to withdrawal, through several channels and with failures on
 * the way. Each test first tells the sandbox server which channel or account applies, then opens a
 * wallet from the gallery and works through the forms like a user. Where 立即提现 leads depends on
 * that state, so pressing it again after a signing or an unbinding shows how the state has moved
 * on.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

async function openWallet(title: string, payout: object) {
  // Set before the app opens, so that it finds this setting from its first request on. The server
  // is reset before each test, so the setting lasts for one test only.
  await app.control('payout', payout);
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('收益与提现').click();
  await text(title).click();
  await text('立即提现').waitFor();
}

async function enterCode(code: string) {
  // The keys go to whatever has the focus, so the first box must be there; nothing is clicked.
  // Codes of four and of six digits both fit.
  await label('验证码第1位').waitFor();
  await app.page.keyboard.type(code, { delay: 30 });
}

/** A photo from the album for each side of the ID card. */
async function takeIdPhotos() {
  for (const side of ['身份证人像面', '身份证反面']) {
    // The wait starts before the taps and is awaited after them; started later, it could miss the
    // chooser. The upload below is handled the same way.
    const chooser = app.page.waitForEvent('filechooser');
    await label(side).click();
    await text('手机相册选择').click();
    const uploaded = app.page.waitForResponse(reply => reply.url().endsWith('/maker/upload/image'));
    await (await chooser).setFiles('src/asset/images/sfz_bg_1.png');
    await uploaded;
  }
}

const fill = async (values: Record<string, string>) => {
  for (const [name, value] of Object.entries(values)) await label(name).fill(value);
};

it('adds an Alipay account and withdraws all to it', async () => {
  await openWallet('钱包', { channel: 'alipay' });
  await text('立即提现').click();
  await text('个人提现').click();
  await text('设置').click();
  await fill({ 支付宝真实姓名: '李青禾', 支付宝账号: 'li@example.cn', 验证码: '1234' });
  await text('确认添加').click();

  await text('li@example.cn').waitFor();
  await text('全部提现').click();
  await text('提交申请').click();
  await text('确定').click();
  await text('您的提现申请已受理').waitFor();
  await text('确定').click();
  await text('全部金额  0').waitFor();
  await text('提交申请').click();
  await text('请先输入提现金额').waitFor();
  await label('返回').click();
  await text('可用余额明细').click();
  await text('-1288.60').click();
  await text('提现账号').waitFor();
  await text('li@example.cn').waitFor();
});

it('signs a contract for a bank card, which is then withdrawn to', async () => {
  await openWallet('钱包', { channel: 'vezediri' });
  await text('立即提现').click();
  await text('个人提现').click();
  await fill({ 真实姓名: '李青禾', 身份证号码: '430102199001011234' });
  await text('下一步').click();
  await text('请上传身份证正面').waitFor();
  await takeIdPhotos();
  await text('下一步').click();

  await text('《签约协议》').click();
  await app.page.frameLocator('iframe').getByText('自由职业者服务协议').waitFor();
  await label('返回').click();
  await fill({ 银行卡号: '6222000000001234', 预留手机号: '13800000000' });
  await text('开始签约').click();
  // The number 13800000000 is shown with its middle four digits masked, as 138****0000.
  await text(/138\*{4}0000/).waitFor();
  await enterCode('111111');
  await text('验证码错误').waitFor();
  await text('确定').click();
  // The wrong digits have to go first. From behind the last box, six presses of Backspace clear
  // the six digits back to the first box, where typing starts anew.
  await label('验证码第6位').click();
  await app.page.keyboard.press('End');
  for (let digit = 0; digit < 6; digit += 1) await app.page.keyboard.press('Backspace');
  await app.page.keyboard.type('123456', { delay: 30 });
  await text('电签信息已提交').waitFor();
  await text('确定').click();

  await text('立即提现').click();
  await text(/签约已受理/).waitFor();
  await text('确定').click();
  // The first press only tells that the signing has been accepted; this second one reaches the
  // form with the card.
  await text('立即提现').click();
  await text('6222000000001234').waitFor();
});

it('signs again after a failed signing, and ends at the wallet', async () => {
  const account = { withdraw_type: 5, sign_status: 5, fail_reason: '姓名与身份证号码不一致' };
  await openWallet('钱包', { channel: 'qiying', account });
  await text('立即提现').click();
  await text(/姓名与身份证号码不一致/).waitFor();
  await text('重新签约').click();
  await fill({ 真实姓名: '李青禾', 身份证号码: '430102199001011234' });
  await fill({ 银行账号: '6222 0000 0000 1234', 预留手机号: '13800000000' });
  await text('提交签约').click();
  await enterCode('1234');
  await text(/请查收电签短信进行签约/).waitFor();
  // The phone's back key passes the finished form like the button does.
  await app.page.keyboard.press('Escape');
  await text('立即提现').waitFor();
  await text('立即提现').click();
  await text(/请查收电签短信进行后续签约/).waitFor();
});

it('signs up from the task wallet and frees the account again', async () => {
  await openWallet('任务钱包', { channel: 'salary_help', account: null });
  await text('立即提现').click();
  await takeIdPhotos();
  await text('下一步').click();
  await fill({ 真实姓名: '李青禾', 证件号码: '430102199001011234', 银行账号: '6222000000001234' });
  await fill({ 银行名称: '工商银行', 预留手机号: '13800000000' });
  await text('提交签约').click();
  await enterCode('1234');
  await text(/等待短信链接进行实人认证/).waitFor();
  await text('确定').click();

  await text('立即提现').click();
  await text('工商银行').waitFor();
  await text('修改').click();
  await text('解绑提现信息').click();
  await text('确认解绑').click();
  await enterCode('1234');
  await text('解绑成功').waitFor();
  // With the account freed, withdrawing starts from the photos again, as at the beginning of the
  // test.
  await text('立即提现').click();
  await text('照片上传要求').waitFor();
});

it('shows the new balance when the answer to a withdrawal was lost', async () => {
  const account = { withdraw_type: 1, salary_account: 'li@example.cn', sign_name: '李青禾' };
  await openWallet('钱包', { account });
  await text('立即提现').click();
  await text('全部金额  1288.6').waitFor();
  // The withdrawal is carried out but answered with 502: 1288.6 - 1000 = 288.6 is left, though the
  // app is told of a failure.
  await app.control('fail', { path: '/reflect/add', status: 502, isDone: true });
  await label('提现金额').fill('1000');
  await text('提交申请').click();
  await text('确定').click();
  await text('提现结果未知，请以余额明细为准').waitFor();
  await text('全部金额  288.6').waitFor();
  // The field is emptied, so a hasty second press cannot send the 1000 again.
  assert.equal(await label('提现金额').inputValue(), '');
  await label('提现金额').fill('1000');
  await text('提交申请').click();
  await text('提现余额不足').waitFor();
});
