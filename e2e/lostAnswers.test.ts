import assert from 'node:assert/strict';
import { it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, label } = app;

/** The server carries the next call out, and its answer never comes. */
const loseAnswer = (path: string) => app.control('fail', { path, status: 502, isDone: true });

it('pays a withdrawal out once though its answer was lost', async () => {
  await app.control('payout', { channel: 'alipay' });
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('收益与提现').click();
  await text('钱包').click();
  await text('立即提现').click();
  await text('个人提现').click();
  await text('设置').click();
  for (const [name, value] of Object.entries({ 支付宝真实姓名: '李青禾', 支付宝账号: 'li@example.cn', 验证码: '1234' }))
    await label(name).fill(value);
  await text('确认添加').click();

  const withdraw = async () => {
    await label('提现金额').fill('100');
    await text('提交申请').click();
    await text('确定').click();
  };
  await loseAnswer('/reflect/add');
  await withdraw();
  await text('提现结果未知，请以余额明细为准').waitFor();
  await text('全部金额  1188.6').waitFor();
  assert.equal(await label('提现金额').inputValue(), '');
  await withdraw();
  await text('您的提现申请已受理').waitFor();
  await text('确定').click();
  await text('全部金额  1188.6').waitFor();
  // Another one of the same amount is another withdrawal.
  await withdraw();
  await text('您的提现申请已受理').waitFor();
  await text('确定').click();
  await text('全部金额  1088.6').waitFor();
});
