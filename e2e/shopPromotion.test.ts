/*
 * Follows a promotion task from the merchant who sets it to the user who takes it, and checks the
 * draft of one left half done. Before each test the app is opened on 组件展示 with a merchant's
 * session already stored, so no login stands in the way. Both sides run in the same app, so the
 * test must walk back over every open page before it changes sides.
 */
import assert from 'node:assert/strict';
import { beforeEach, it } from 'node:test';
import { stepsOf } from './people';
import { setUpApp } from './support';

const app = setUpApp();
const { text, button, label } = app;
const { chooseTime } = stepsOf(app);

const title = '招牌菜开春推广';

/**
 * Has to be called from 组件展示, where 商家后台 is offered, and ends once the list of tasks is there.
 */
async function openTasks() {
  await text('商家后台').click();
  await text('商家中心').click();
  await text('推广任务').click();
  await text('添加推广任务').waitFor();
}

beforeEach(async () => {
  // With `shopToken` and `isAutoLogin` stored, 商家中心 opens without asking who is there.
  const stored = { appConfig: { isFirst: false }, shopToken: 'sandbox-shop-token', isAutoLogin: true };
  await app.open({ token: 'sandbox-token', stored });
  await text('组件展示').click();
});

it('a merchant sets a promotion task, a user takes it, and it can be changed no more', async () => {
  await openTasks();
  await text('添加推广任务').click();
  await label('任务名称').fill(title);
  await text('选择商品').click();
  await text('剁椒鱼头').click();
  await text('确认选择').click();
  await text('重新选择').waitFor();
  await text('+增加推广奖励档次').click();
  // Copies and reward rise together from tier to tier: index 0 gives 1 and 1.50, index 3 gives 4
  // and 4.50.
  for (const [index, tier] of ['第一档', '第二档', '第三档', '第四档'].entries()) {
    await label(`${tier}推广份数`).fill(String(index + 1));
    await label(`${tier}累计红包`).fill(`${index + 1}.50`);
  }
  await chooseTime('开始日期');
  await chooseTime('开始时间');
  await chooseTime('结束日期', true);
  // The end time is left out on purpose; the form objects only after the question has been
  // confirmed.
  await text('确认添加').click();
  await text('确认').click();
  await text('请设置结束时间！').waitFor();
  await chooseTime('结束时间');
  await text('确认添加').click();
  await text('确认').click();
  await text('操作成功!').waitFor();
  await text('活动中').click();
  await text(title).waitFor();

  // Two steps back lead out of the merchant's pages, so the next taps are those of an ordinary
  // user.
  await button('返回').click();
  await text('营销中心').waitFor();
  await button('返回').click();
  await text('组件展示').click();
  await text('任务').click();
  await text('每日任务').click();
  await button('选择地区').click();
  // 全城 takes the whole city in place of a district, then 确定 closes the choice.
  for (const area of ['湖南省', '长沙市', '全城', '确定']) await text(area).click();
  await text(title).click();
  await text('领取任务').click();
  await text('你已领取限时推广任务').waitFor();
  await text('确定').click();
  await text('继续推广').waitFor();
  // Each page opened as the user is left again, with a wait between the taps so that none hits a
  // page that is still going away.
  await button('返回').click();
  await text('查看全部 >').waitFor();
  await button('返回').click();
  await text('每日任务').waitFor();
  await button('返回').click();

  await openTasks();
  await text('活动中').click();
  await text(title).waitFor();
  const edit = button('编辑');
  // The user has taken the task, and from then on its terms are fixed.
  assert.ok(await edit.isDisabled());
  // A tap on it doesn't open the card either.
  await edit.click({ force: true });
  // This entry belongs to the list, so finding it also shows that the forced tap led nowhere.
  await text('推广明细').click();
  await text('有效份数').waitFor();
});

it('a task that is left half done comes back as a draft', async () => {
  await openTasks();
  await text('添加推广任务').click();
  await label('第一档推广份数').fill('5');
  await label('任务名称').fill(title);
  await button('返回').click();
  // The back key answers nothing.
  await text(/您正在编辑的推广任务信息还未保存/).waitFor();
  await app.page.keyboard.press('Escape');
  await text('保存草稿').waitFor();
  // The form still stands after Escape, so the way out is taken again, and only 确认 saves the
  // draft.
  await button('返回').click();
  await text('确认').click();
  await text('保存草稿成功').waitFor();

  await text('添加推广任务').click();
  await text(/是否需要加载原先保存草稿/).waitFor();
  await text('确认').click();
  // The function runs in the page and can't see the test's variables, so the title is handed over
  // as an argument. It is polled, as the draft may fill the fields a moment later.
  await app.page.waitForFunction(name => document.querySelector<HTMLInputElement>('[aria-label="任务名称"]')?.value === name, title);
  await app.page.waitForFunction(() => document.querySelector<HTMLInputElement>('[aria-label="第一档推广份数"]')?.value === '5');
});
