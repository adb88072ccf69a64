import { earnedBy } from './data/promotionTasks';
import { cents, moveMoney } from './routes/wallet';
import type { State } from './state';
import { now } from './time';
import type { User } from './user';

/**
 * Goods that were used or received count for who invited their buyer, else for the buyer, when that user has taken the
 * goods' promotion task. A tier that this reaches is paid at once.
 */
export function countPromoted({ users, promotionTasks, since }: State, buyer: User, goods_id: number, num: number) {
  const promoter = users.get(buyer.inviter) ?? buyer;
  for (const taken of promoter.takenTasks) {
    const task = promotionTasks.find(({ id }) => id === taken.id);
    if (task?.item.id !== goods_id || since + task.end <= now()) continue;
    const before = Number(earnedBy(task, taken.valid_num));
    taken.valid_num += num;
    const reward = cents(Number(earnedBy(task, taken.valid_num)) - before);
    if (reward > 0) moveMoney(promoter, reward, '推广红包', 'user', { category: '推广红包', status: '已到账' });
  }
}
