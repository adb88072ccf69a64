/*
 * Takes `countPromoted` through one promotion task with two tiers set for the purpose. The steps
 * share one state, so each expected balance builds on those before it.
 */
import { countPromoted } from './promotionReward';
import { State } from './state';
import { now } from './time';

it('pays whoever invited the buyer as tiers are reached, and takes back what refunds undo', () => {
  const state = new State();
  const buyer = state.addUser('13900000009');
  const [task] = state.promotionTasks;
  const promoter = state.userOf('sandbox-token-2');
  if (!task || !promoter) throw new Error('no sample data');
  buyer.inviter = promoter.mobile;
  promoter.takenTasks = [{ id: task.id, taken_at: now(), valid_num: 0, invalid_num: 0, changes: [] }];
  task.rules = [
    { goods_num: 2, red_packet: '5.10' },
    { goods_num: 3, red_packet: '9.30' },
  ];
  const line = { goods_id: task.item.id };
  // The counted goods go 1, 3, 2, 2. The balance follows the highest tier reached, 9.30 at three,
  // not the sum of both; the last step changes only `invalid` and moves no money.
  const steps: [change: { valid?: number; invalid?: number }, balance: number][] = [
    [{ valid: 1 }, 0],
    [{ valid: 2 }, 9.3],
    [{ valid: -1, invalid: 1 }, 5.1],
    [{ invalid: 1 }, 5.1],
  ];
  for (const [change, balance] of steps) {
    countPromoted(state, buyer, { created_at: now() }, line, change);
    expect(promoter.balance.user).toBe(balance);
  }
  expect(promoter.takenTasks[0]).toMatchObject({ valid_num: 2, invalid_num: 2 });
  // Ordered a minute before the task was taken, so it does not count; a third goods would have
  // paid 9.30.
  countPromoted(state, buyer, { created_at: now() - 60 }, line, { valid: 1 });
  expect(promoter.balance.user).toBe(5.1);
});
