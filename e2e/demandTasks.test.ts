/*
 * Plays the life of a demand task in a browser, from publishing and taking to payment, review and
 * bulk cancelling, along with the screens around it. The tests share one app object, and each
 * begins with openFromGallery, which opens the app signed in and taps down to one gallery entry.
 * From there they go by visible text: a wait for the text that a step brings up comes before the
 * next step. Checks with count() look only once, so they stand behind something that has already
 * waited.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { stepsOf } from './people';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;
const { clickOnPage } = stepsOf(app);

const back = () => label('返回').click();

async function openFromGallery(entry: string, section = '需求任务') {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text(section).click();
  await text(entry).click();
}

it('an appointed task is published, taken, agreed to and paid', async () => {
  await openFromGallery('任务广场');
  await text('发布任务').click();
  await app.page.getByRole('radio', { name: '指定任务' }).click();
  await text('确定').click();
  await text('请先勾选阅读发布须知').waitFor();
  // The notice leaves by itself; nothing is tapped to close it.
  await text('请先勾选阅读发布须知').waitFor({ state: 'detached' });
  await label('阅读并同意').click();
  await text('确定').click();

  await label('任务标题').fill('帮忙浇花');
  await label('任务内容').fill('周五下午，店里有水壶');
  await label('指定手机号码').fill('13800000000');
  // An amount with three decimals is refused while it is typed; 20.5 is accepted and comes back as
  // 20.5元 on the publisher's side.
  await label('奖励金额（用户实际到账）').fill('1.234');
  await text('金额错误请重新输入').waitFor();
  await label('奖励金额（用户实际到账）').fill('20.5');
  await text('确认发布').click();

  await text('指定任务').click();
  await text('帮忙浇花').waitFor();
  await clickOnPage('我要接单');
  await text('确认').click();
  await text('接单成功').waitFor();
  await text('再次接单').waitFor();

  await label('管理我发布的任务').click();
  await text('帮忙浇花').click();
  await text('奖金金额：20.5元').waitFor();
  await text('同意接单').click();
  await text('确认').click();
  await text('待确认(45)').waitFor();
  await back();
  await text('我的任务').click();
  await text('已完成').waitFor();

  // Two screens have to be closed before the gallery's list, with 收益与提现 on it, can be tapped
  // again.
  await back();
  await back();
  await text('收益与提现').click();
  await text('任务钱包').click();
  await text('86.5').waitFor();
});

it('a task of the platform is paid by transfer and goes into review', async () => {
  await openFromGallery('商家：平台任务');
  await text('待审核(2)').waitFor();
  await text('同意接单').click();
  await text('确认').click();
  await text('93.28').waitFor();
  await text('提交信息').click();
  await text('请上传转账截图').waitFor();

  // Listening starts before the taps, because a chooser that opens earlier than the wait would be
  // missed.
  const chooser = app.page.waitForEvent('filechooser');
  await label('添加图片').click();
  await text('从相册中选择').click();
  await (await chooser).setFiles('src/asset/images/paySuccess.png');
  await label('删除第1张图片').waitFor();
  // One picture fills the field, so the tile for adding another must be gone.
  assert.equal(await label('添加图片').count(), 0);
  await text('提交信息').click();
  await text('返回需求列表').click();
  await text('待确认(44)').waitFor();
  await text('待审核(2)').click();
  await text('支付奖金').waitFor();
});

it("a shop's task whose answer was lost stays the shop's after a look at the list", async () => {
  const path = '/api/task-order/send';
  await openFromGallery('商家：自建任务');
  await text('发布任务').click();
  await label('阅读并同意').click();
  await text('确定').click();
  for (const [field, value] of Object.entries({ 任务标题: '帮忙浇花', 任务内容: '店里有水壶', '奖金金额(元）': '20.5' }))
    await label(field).fill(value);
  // The first sending ends in a 502, after which the next press offers 去核对, a look at the
  // published tasks, instead of simply sending again.
  await app.control('fail', { path, status: 502, isDone: true });
  await text('确认发布').click();
  await text('服务器异常').waitFor();
  await text('确认发布').click();
  await text('去核对').click();
  await text(/^我发布的/).click();
  await text('帮忙浇花').waitFor();
  await back();
  // Only the shop's own path counts. If the look at the list had turned the form into a user's,
  // the request would go elsewhere and this wait would time out.
  const sent = app.page.waitForRequest(request => new URL(request.url()).pathname === path);
  await text('确认发布').click();
  await sent;
});

it('many takings are cancelled at once', async () => {
  await openFromGallery('商家：自建任务');
  await text('待确认(45)').waitFor();
  await text('管理').click();
  await text('取消接单').waitFor();
  await label('全选').click();
  await text('取消接单', -1).click();
  await text('确认').click();
  await text('操作成功!').waitFor();
  // 45 less 25: one confirmation has cancelled 20 takings.
  await text('待确认(25)').waitFor();
  await text('管理').waitFor();
  await text('已取消(22)').waitFor();
});

it('who has no account for the reward signs up first', async () => {
  await app.control('payout', { channel: 'vezediri', account: null });
  await openFromGallery('任务广场');
  const asked = app.page.waitForRequest(/reflect\/index\?.*balance_type=task/);
  await text('我要接单').click();
  await asked;
  await label('身份证人像面').waitFor();
  // The sign-up form is already up here, so a question about taking the task would have been seen.
  assert.equal(await text('是否确定接单？').count(), 0);
});

it('the company name is typed in Chinese, kept and shown again', async () => {
  await openFromGallery('商家：开票信息');
  await label('公司名称').click();
  const input = await app.context.newCDPSession(app.page);
  // Pinyin letters under composition are not yet the field's final text, so they must not raise
  // the warning about Chinese characters.
  for (const letters of ['g', 'gong', 'gong si']) {
    await input.send('Input.imeSetComposition', { text: letters, selectionStart: letters.length, selectionEnd: letters.length });
  }
  await app.pass(200);
  assert.equal(await text('只可输入汉字').count(), 0);
  // Ends the composition with the chosen characters, as an input method does.
  await input.send('Input.insertText', { text: '公司' });
  await label('税号').fill('91430100MA');
  await text('保存').click();
  await text('商家：开票信息').click();
  await label('公司名称').waitFor();
  assert.equal(await label('公司名称').inputValue(), '公司');
  // Mixed text is refused as a whole: the field keeps 公司 rather than 公司abc.
  await label('公司名称').fill('公司abc');
  await text('只可输入汉字').waitFor();
  assert.equal(await label('公司名称').inputValue(), '公司');
});

it('a promotion task that was offered is taken', async () => {
  await openFromGallery('商品任务（只提示一次）', '网页与提醒');
  await text('我要领取').click();
  await text('领取任务').click();
  await text('你已领取限时推广任务').waitFor();
  await text('确定').click();
  await text('继续推广').waitFor();
  await text('暂无推广~').waitFor();
});
