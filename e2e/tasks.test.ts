import assert from 'node:assert/strict';
import { beforeEach, it } from 'node:test';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button } = app;

beforeEach(async () => {
  await app.open({ token: 'sandbox-token' });
  await text('组件展示').click();
  await text('任务').click();
  await text('每日任务').click();
});

it('signs in for the day and collects a reward: the points follow', async () => {
  await text('520').waitFor();
  await text('立即签到').click();
  await text('已连续签到4天').waitFor();
  await app.page.keyboard.press('Escape');
  await text('528').waitFor();
  await text('已签到').waitFor();
  await text('禾珠任务').click();
  await app.page.getByRole('button', { name: '领奖励' }).first().click();
  await text('恭喜完成任务，获得奖励5禾珠！').waitFor();
  await app.page.keyboard.press('Escape');
  await text('533').waitFor();
  await text('已领取').waitFor();
});

it('takes a service task of a chosen area, but none for a higher member level', async () => {
  const cake = '动物奶油生日蛋糕 6 寸 可写祝福语';
  await app.page.getByRole('button', { name: '选择地区' }).click();
  for (const area of ['湖南省', '长沙市', '全城', '确定']) await text(area).click();
  await text('湖南省-长沙市-全城').waitFor();

  await text('洗剪吹造型 总监级发型师').click();
  await text('领取任务').click();
  await text('当前可领任务最低会员等级为金牌会员').waitFor();
  await text('取消').click();
  await button('返回').click();

  await text('鲜榨果茶任选 2 杯 可少糖去冰').click();
  await text('领取任务').click();
  await text('你已领取限时推广任务').waitFor();
  await text('确定').click();
  await text('继续推广').waitFor();
  await button('返回').click();

  await text('查看全部 >').click();
  await app.page.getByPlaceholder('请输入推广任务名称查询').fill('果茶');
  await text('搜索').click();
  await text('常德牛肉粉 2 碗 + 卤蛋 2 个').waitFor({ state: 'detached' });
  await text('鲜榨果茶任选 2 杯 可少糖去冰').waitFor();
  await text('活动结束').click();
  await text('暂无活动结束相关数据').waitFor();
  await app.page.getByRole('button', { name: '清空' }).click();
  await text('搜索').click();
  await text(cake).waitFor();
});

it('shows each tab from its top', async () => {
  const head = text('立即签到');
  const top = (await app.placeOf(head)).y;
  for (const tab of ['禾珠任务', '推广任务']) {
    await app.page.mouse.move(180, 500);
    await app.until(
      async () => ((await head.boundingBox())?.y ?? 0) < -100,
      () => app.page.mouse.wheel(0, 1000),
    );
    await text(tab).click();
    assert.equal((await app.placeOf(head)).y, top);
  }
});
