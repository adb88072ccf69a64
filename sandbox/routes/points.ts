/*
 * Runs a user's points: the daily sign-in, the tasks, the recharge cards and the list of records.
 * Whatever earns points here goes through addCredit, which raises the balance and writes the
 * record in one step. Sign-in, tasks and cards first check on the user whether the reward was
 * already taken. Tasks come from one fixed table with the same progress for everybody; what
 * differs between users is which ones they collected.
 */
import { Refusal, type Routes } from '../call';
import { appConfig } from '../data/config';
import { creditKinds, newCredit } from '../data/points';
import { picture } from '../pictures/address';
import type { User } from '../user';

const unit = appConfig.credit_name;

/**
 * The balance and its record change together here, so new ways to earn points should call this and
 * not touch the balance. The card number is passed along for recharges only.
 */
function addCredit(user: User, amount: number, title: string, card?: string) {
  user.credit += amount;
  user.creditRecords.unshift(newCredit(title, amount, user.creditRecords.length + 1, card));
}

/**
 * The columns are read by position: reward, goal and progress stand in the fifth column's
 * neighbourhood as 10, 3, 5 for a reward of 10 with 5 of 3 done. Ids come from the row's place, so
 * a row put in the middle would shift the ids that users have already collected.
 */
const tasks = [
  ['浏览商品', '浏览商品页 60 秒', 'eye', 5, 1, 1, '去浏览', 1],
  ['分享好物', '分享 3 件商品给好友', 'share-2', 10, 3, 5, '去分享', 2],
  ['到店消费', '在附近好店消费一次', 'store', 50, 1, 0, '去下单', 2],
  ['逛逛商城', '浏览商城商品 3 分钟', 'shopping-bag', 15, 3, 1, '去浏览', 3],
  ['分享好店', '分享 1 家店铺给好友', 'share-2', 10, 1, 0, '去分享', 4],
  ['邀请新人', '邀请 1 名好友注册', 'users', 40, 1, 0, '去邀请', 0],
].map(([title, describe, icon, reward_amount, goal, done, button, tag], index) => ({
  task_id: index + 1,
  title,
  describe,
  icon: String(icon),
  reward_amount: Number(reward_amount),
  goal: Number(goal),
  done: Number(done),
  button,
  tag,
}));

/**
 * In the sign-in list today is the fourth of seven days and the three before it count as signed.
 * In the task list a status of 1 means collected, 2 ready to collect and 0 unfinished.
 */
export const pointsRoutes: Routes = {
  signedIn: {
    'POST /signin/main': ({ user }) => ({
      status: 1,
      today_status: user.signedToday ? 1 : 0,
      jifen_name: unit,
      credit_amount: user.credit,
      user_continue_days: user.signedDays,
      rule_txt: '连续签到 7 天可获得额外奖励',
      list: Array.from({ length: 7 }, (_, index) => ({
        date: index === 3 ? '今天' : String(index + 1),
        status: index < 3 || (index === 3 && user.signedToday) ? 1 : 0,
        reward_amount: 5 + index,
      })),
    }),
    'POST /signin/receive': ({ user }) => {
      if (user.signedToday) throw new Refusal(422, '今天已经签到过了');
      user.signedToday = true;
      user.signedDays += 1;
      // The 8 agrees with what the list promises for today, 5 plus index 3. Change the two
      // together.
      addCredit(user, 8, '每日签到');
      return { user_continue_days: user.signedDays, reward_amount: 8, jifen_name: unit };
    },
    'POST /task/list': ({ user }) => ({
      unit,
      rule: ['每日任务在 0 点更新', `${unit}可在下单时抵扣现金`],
      list: tasks.map(({ done, goal, icon, ...task }, index) => ({
        ...task,
        icon: picture.entry(icon, index),
        notice: index === 5 ? '好友需通过您的邀请码注册' : '',
        finish_amount: goal,
        user_finish_amount: done,
        user_finish_status: user.collectedTasks.includes(task.task_id) ? 1 : done >= goal ? 2 : 0,
      })),
    }),
    'POST /task/receive': call => {
      const task = tasks.find(item => item.task_id === call.number('task_id'));
      // An unknown id gets the same refusal as an unfinished task. A goal of 3 with 1 done stops
      // here; with 5 done it passes.
      if (!task || task.done < task.goal) throw new Refusal(422, '任务尚未完成');
      if (call.user.collectedTasks.includes(task.task_id)) throw new Refusal(422, '奖励已领取');
      // Noted before the points are added, and it is this note that refuses a second collection.
      call.user.collectedTasks.push(task.task_id);
      addCredit(call.user, task.reward_amount, String(task.title));
      return null;
    },
    'POST /task/handle': () => null,
    'POST /recharge/index': () => ({
      charge_describe: '1. 充值卡请向商家购买#n2. 充值成功后立即到账',
      credit_describe: `1. ${unit}可在下单时抵扣现金#n2. 每日签到与任务均可获得${unit}`,
    }),
    'POST /recharge/detailed': call => {
      // The month may come with one digit: 5 is padded to 05 to fit the start of the record's
      // time.
      const [year, month = ''] = call.text('time').split('-');
      // Types count from 2, so type 2 picks the first of the kinds.
      const kind = creditKinds[call.number('type') - 2] ?? '';
      const found = call.user.creditRecords.filter(
        ({ time, status }) => time.startsWith(`${year}-${month.padStart(2, '0')}`) && status.includes(kind),
      );
      // Counts pages of the filtered records: 45 records at 20 a page make 3.
      return { detailed: call.page(found), page_count: Math.ceil(found.length / call.number('page_size', 20)) };
    },
    'POST /recharge/content': call => {
      const record = call.user.creditRecords.find(item => item.id === call.number('id'));
      if (!record) throw new Refusal(404, '记录不存在');
      // Adds the names that the detail page reads. A reason, where the record has one, takes the
      // place of its description.
      return { ...record, add: record.amount, description: record.reason ?? record.description };
    },
    'POST /recharge/credit': call => {
      const card = call.text('serial_number');
      if (call.text('password') !== '888888') throw new Refusal(422, '充值卡号或密码错误');
      // A card counts as used once one of the user's records carries its number as the order id.
      if (call.user.creditRecords.some(({ order_id }) => order_id === card)) throw new Refusal(422, '充值卡已使用');
      addCredit(call.user, 100, '充值卡充值', card);
      return null;
    },
  },
};
