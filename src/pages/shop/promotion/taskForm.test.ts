/*
 * Checks the rules for reward tiers and the ways a task form is validated, sent, compared and
 * filled again from a saved task or a draft. Most form cases start from a complete form or a saved
 * task and change a field or two, so a failure points at the rule for that field. Days and times
 * are deliberately taken from different dates, to show that one half of each value is ignored.
 */
import { parserDateString } from '~/utils/format';
import type { PromoteTaskDetail } from './promoteService';
import { emptyForm, formFault, formOfDraft, formOfTask, isSameForm, type TaskForm, taskOfForm } from './taskForm';
import { goodsNumText, redPacketText, tierFault } from './tierRules';

const at = parserDateString;

const tiers = (...pairs: [string, string][]) => pairs.map(([goods_num, red_packet]) => ({ goods_num, red_packet }));

// Values are typed text but compared as numbers: '007' is below '8', and '5' equals '5.00', which
// isn't a rise. The third row has faults in both columns and expects the one of the copies, which
// are checked first.
test.each([
  [tiers(['0', '0'], ['007', '5'], ['8', '5.01']), undefined],
  [tiers(['1', '1'], ['', '2'], ['3', '3']), '请输入推广份数！'],
  [tiers(['10', ''], ['20', ''], ['20', '']), '输入推广份数不正确！'],
  [tiers(['9', '1'], ['10', '2'], ['11', '']), '请输入累计推广红包！'],
  [tiers(['1', '5'], ['2', '5.00'], ['3', '6']), '输入推广红包不正确！'],
])('tiers rise by value: %j', (rules, fault) => expect(tierFault(rules)).toBe(fault));

test('a field keeps a whole number or an amount, else nothing', () => {
  expect(['12', '007', '12a', '1.5', ''].map(goodsNumText)).toEqual(['12', '007', '', '', '']);
  // '0.' has to pass, or the field would be emptied on the way to typing 0.5.
  const amounts = ['0', '0.', '0.5', '12.34'];
  expect(amounts.map(redPacketText)).toEqual(amounts);
  // Leading zeros, a missing whole part, a third decimal and a sign each empty the field.
  expect(['00', '01', '.5', '1.234', '-1'].map(redPacketText)).toEqual(['', '', '', '', '']);
});

/**
 * Each day field has a time of day, and each time field a January date, that must not reach the
 * saved task.
 */
const whole: TaskForm = {
  ...emptyForm,
  title: '新品',
  goods_id: 7,
  gradeDatas: tiers(['1', '1'], ['2', '2'], ['3', '3']),
  publish_start_at_date: at('2026-03-12 18:20:30'),
  publish_start_at_time: at('2026-01-01 09:05:59'),
  publish_end_at_date: at('2026-03-31 23:59:00'),
  publish_end_at_time: at('2026-01-31 00:00:10'),
};

test('the first thing that is missing is told', () => {
  expect(formFault(whole)).toBeUndefined();
  expect(formFault(emptyForm)).toBe('请输入任务名称！');
  expect(formFault({ ...emptyForm, title: '新品' })).toBe('请选择推广商品！');
  // A single 0 among otherwise filled times is enough to be told.
  expect(formFault({ ...whole, publish_end_at_time: 0 })).toBe('请设置结束时间！');
});

test('a task starts and ends on the days and at the times of the form, for users from a level on', () => {
  const levels = ['普通会员', '金牌会员', '金牌会员'].map((name, id) => ({ name, id }));
  // March 12 comes from the day field and 09:05 from the time field, whose 59 seconds are dropped.
  // The empty level name gives id 0.
  const task = taskOfForm(whole, levels);
  expect(task).toMatchObject({
    status: 1,
    publish_start_at: at('2026-03-12 09:05:00'),
    publish_end_at: at('2026-03-31 00:00:00'),
    level_id: 0,
  });
  expect(task).not.toHaveProperty('promote_id');
  // Two levels share this name, with ids 1 and 2, and the last one wins.
  expect(taskOfForm({ ...whole, status: '停用', level_name: '金牌会员' }, levels, 5)).toMatchObject({
    promote_id: 5,
    status: 0,
    level_id: 2,
  });
  // A name that is no longer in the list gives -1, not the base level's 0.
  expect(taskOfForm({ ...whole, level_name: '旧等级' }, levels).level_id).toBe(-1);
});

/**
 * The tier holds its copies as a number, 5, which the form must turn into the text '5'.
 */
const saved = {
  status: 0,
  title: '旧任务',
  goods_id: '7',
  rules: '[{"goods_num":5,"red_packet":"3.00"}]',
  level_name: '普通会员',
  publish_start_at: at('2026-03-12 09:05:30'),
  publish_end_at: at('2026-03-31 10:00:00'),
} as PromoteTaskDetail;

test('a saved task fills the form, with room for the fewest tiers when it is edited', () => {
  const form = formOfTask(saved, false);
  expect(form.status).toBe('停用');
  expect(form.gradeDatas).toEqual(tiers(['5', '3.00'], ['', ''], ['', '']));
  // Read-only, the one saved tier stays alone, without empty ones to fill in.
  expect(formOfTask(saved, true).gradeDatas).toHaveLength(1);
});

test('only what the user sees changed is a change', () => {
  const form = formOfTask(saved, false);
  // An empty level name shows as the base level, and 20:00 on the same day shows the same date, so
  // neither counts.
  expect(isSameForm({ ...form, level_name: '', publish_start_at_date: at('2026-03-12 20:00:00') }, form)).toBe(true);
  const changes: Partial<TaskForm>[] = [
    { gradeDatas: tiers(['6', '3.00'], ['', ''], ['', '']) },
    { level_name: '金牌会员' },
    { publish_start_at_time: at('2026-03-12 09:06:00') },
  ];
  for (const change of changes) expect(isSameForm({ ...form, ...change }, form)).toBe(false);
});

test('a draft comes back as it was, and a broken one as far as it can be read', () => {
  // The round trip through JSON leaves plain data, as a stored text would.
  expect(formOfDraft(JSON.parse(JSON.stringify(whole)))).toEqual(whole);
  // Null tiers and a number for the goods give way to the values of emptyForm, while the readable
  // title is kept.
  expect(formOfDraft({ title: '半个', gradeDatas: null, selectData: 3 })).toEqual({ ...emptyForm, title: '半个' });
});
