/*
 * Runs DayOfTaskModel against a mocked api and checks what signing in, collecting rewards and
 * reloading leave in its state. makeModel fills a model through its two change methods, so most
 * cases start with data in place and then override single api mocks. The table at the end checks
 * which route a task's button and tag lead to.
 */
import { DayOfTaskModel } from './DayOfTaskModel';
import { taskRoute } from './PointsTaskPanel';

/**
 * Only the middle date isn't a number, and that is how the model finds today.
 */
const days = [
  { date: '3', status: 1, reward_amount: 5 },
  { date: '今天', status: 0, reward_amount: 8 },
  { date: '5', status: 0, reward_amount: 9 },
];
const signed = { user_continue_days: 4, reward_amount: '8', jifen_name: '禾珠' };

function makeModel(list = days) {
  const api = {
    doSignOn: jest.fn(async () => signed),
    doGetReward: jest.fn(async () => ({})),
    getSingOnInfo: jest.fn(async () => ({ status: 1, today_status: 0 })),
    taskList: jest.fn(async () => ({ list: [], unit: '', rule: [] })),
  };
  const model = new DayOfTaskModel(api);
  model.changeSignOnInfo({ status: 1, today_status: 0, credit_amount: 100, user_continue_days: 3, rule_txt: '规则', list });
  const task = { task_id: 1, user_finish_status: 2, reward_amount: 10 };
  model.changeTaskList({ list: [task, { ...task, task_id: 2 }], unit: '禾珠', rule: ['每日更新'] } as never);
  return { api, model };
}

it('signs in: the balance, the day and the button follow', async () => {
  const { model } = makeModel();
  await expect(model.doSignOn()).resolves.toEqual({ days: 4, score: '8', unit: '禾珠' });
  // The held 100 and the '8' of the answer are added as numbers, which gives 108.
  expect(model.signOnInfo).toMatchObject({ credit_amount: 108, today_status: 1, user_continue_days: 4 });
  expect(model.signOnInfo.list?.map(day => day.status)).toEqual([1, 1, 0]);
});

it('has signed in also when the calendar lacks today', async () => {
  const { model } = makeModel([days[0] as (typeof days)[number]]);
  await expect(model.doSignOn()).resolves.toMatchObject({ days: 4 });
  expect(model.signOnInfo).toMatchObject({ today_status: 1, list: [days[0]] });
});

it('shows what the server holds when it confirms nothing', async () => {
  const { api, model } = makeModel();
  api.doSignOn.mockRejectedValue({ message: '忙' });
  // The sign-in call fails although the server counts it, so the model has to read again to show
  // 1.
  api.getSingOnInfo.mockResolvedValue({ status: 1, today_status: 1 });
  await expect(model.doSignOn()).resolves.toBeUndefined();
  expect(model.signOnInfo).toMatchObject({ today_status: 1 });

  api.doGetReward.mockRejectedValue({ message: '忙' });
  api.taskList.mockResolvedValue({ list: [{ task_id: 1, user_finish_status: 1 }], unit: '', rule: [] } as never);
  await expect(model.getReward(1)).resolves.toBeUndefined();
  expect(model.taskList.list?.[0]?.user_finish_status).toBe(1);
});

it('reads again what failed, and all of it on another day', async () => {
  jest.useFakeTimers({ now: new Date(2026, 4, 1, 23) });
  const { api } = makeModel();
  const model = new DayOfTaskModel(api);
  const calls = () => [api.getSingOnInfo.mock.calls.length, api.taskList.mock.calls.length];
  api.taskList.mockRejectedValueOnce({ message: '忙' });
  // Two refreshes at once share one read, so each api function is called once.
  await Promise.all([model.refresh(), model.refresh()]);
  expect([model.hasFailed, ...calls()]).toEqual([true, 1, 1]);
  await model.refresh();
  await model.refresh();
  // The first refresh asks for both again, because the day is noted only once both answers have
  // come. The second finds nothing missing and asks for nothing.
  expect([model.hasFailed, ...calls()]).toEqual([false, 2, 2]);
  // Sets today_status to 1, which the read on the next day must replace with the server's 0.
  await model.doSignOn();
  jest.setSystemTime(new Date(2026, 4, 2, 8));
  await model.refresh();
  expect(model.signOnInfo.today_status).toBe(0);
  jest.useRealTimers();
});

it('collects the reward of one task', async () => {
  const { model } = makeModel();
  await expect(model.getReward(1)).resolves.toEqual({ unit: '禾珠', score: 10 });
  expect(model.taskList.list?.map(task => task.user_finish_status)).toEqual([1, 2]);
  expect(model.signOnInfo.credit_amount).toBe(110);
});

it('lists the sign-in rule only while the sign-in runs', () => {
  const { model } = makeModel();
  expect(model.rules).toEqual(['规则', '每日更新']);
  model.changeSignOnInfo({ status: 2, rule_txt: '规则' });
  expect(model.rules).toEqual(['每日更新']);
});

// The tag counts only under a shopping button: '4' opens tab3, 5 has no tab, and 去看看 isn't such a
// button.
it.each([
  ['去邀请', 9, 'InvitePage'],
  ['去浏览', 1, 'Home'],
  ['去下单', '4', 'tab3'],
  ['去分享', 5, undefined],
  ['去看看', 1, undefined],
])('"%s" with tag %s opens %s', (button, tag, route) => {
  expect(taskRoute({ button, tag: String(tag) })).toBe(route);
});
