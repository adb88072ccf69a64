import { earnedBy, tiersReached } from './data/promotionTasks';
import { cents, moveMoney } from './routes/wallet';
import type { State } from './state';
import { dateText, now } from './time';
import type { User } from './user';

/**
 * Goods that were used or received count for who invited their buyer, else for the buyer, when that user had taken the
 * goods' promotion task before the order. `valid` is below zero for counted ones that were given back, `invalid` tells of
 * all that were. The red envelope follows at once, up and down.
 */
export function countPromoted(
  { users, promotionTasks, since }: State,
  buyer: User,
  { created_at }: { created_at: number },
  { goods_id }: { goods_id: number },
  { valid = 0, invalid = 0 },
) {
  const promoter = users.get(buyer.inviter) ?? buyer;
  for (const taken of promoter.takenTasks) {
    const task = promotionTasks.find(({ id }) => id === taken.id);
    if (task?.item.id !== goods_id || created_at < taken.taken_at || created_at >= since + task.end) continue;
    const before = Number(earnedBy(task, taken.valid_num));
    taken.valid_num += valid;
    taken.invalid_num += invalid;
    if (valid) taken.changes.unshift({ time: now(), name: buyer.nickname, number: valid });
    const reward = cents(Number(earnedBy(task, taken.valid_num)) - before);
    if (!reward) continue;
    moveMoney(promoter, reward, task.title, 'user', {
      category_key: 22,
      describe: '推广任务结算',
      status: reward > 0 ? '已结算' : '已扣除',
      method: '自动结算',
      source: '限时推广任务',
      finish_time: dateText(now()),
      publish_grade: tiersReached(task, taken.valid_num - Math.min(valid, 0)),
    });
  }
}
