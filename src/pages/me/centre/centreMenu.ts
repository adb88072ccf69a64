import { countText } from '~/component/views/CountBadge';
import { hasInviteCodes } from '~/core/appConfig';
import type { Amount, CentreMenuBlock, OrderCounts, UserInfo, WalletSummary } from '~/services/userCenterTypes';
import { isOn } from '~/utils/replies';

/** 1 orders on the shopping platforms, 2 in local life, 3 in the mall; 4 what the user's level opens. */
export type BlockType = 1 | 2 | 3 | 4;

/** The tab on which the entry at each place opens its screen. */
const tags: Record<BlockType, number[]> = { 1: [0, 1, 3, 4], 2: [1, 2, 3, 5], 3: [1, 2, 3, 4], 4: [0, 1, 3, 4] };

/** What the entry at each place counts. By name: servers send the counts in any order. */
const counted = { o2o: ['pay', 'use', 'deliver', 'receive'], maker: ['pay', 'deliver', 'receive', 'evaluate'] } as const;

/** The entries of a block, each with the tab that it opens and how many orders wait there. */
export function shortcutsOf(type: BlockType, block: CentreMenuBlock, orderNum: OrderCounts, register_invitation_type: number | string) {
  const { o2o, maker } = orderNum;
  const counts: unknown[] = { 1: [], 2: counted.o2o.map(name => o2o[name]), 3: counted.maker.map(name => maker[name]), 4: [] }[type];
  return block.subMenus
    .map((entry, place) => {
      const tag = tags[type][place];
      const count = Number(counts[place]) || 0;
      return { ...entry, place, params: tag === undefined ? undefined : { tag }, badge: count > 0 ? countText(count) : undefined };
    })
    .filter(({ title }) => hasInviteCodes({ register_invitation_type }) || title !== '粉丝');
}

/** Which wallet a withdrawal opens: 2 that of the tasks, 1 the user's own. */
export type WithdrawKind = 1 | 2;

export interface BalanceLine {
  label: string;
  amount: Amount;
  kind: WithdrawKind;
  /** Empty: no withdrawal from here. */
  button: string;
}

export function balancesOf({ myConfig, balance }: Pick<UserInfo, 'myConfig' | 'balance'>, wallet: WalletSummary): BalanceLine[] {
  const lines: BalanceLine[] = [];
  if (isOn(myConfig.show_task_balance_module)) {
    lines.push({ label: '任务余额￥', amount: wallet.taskBalanceAmount, kind: 2, button: '立即提现' });
  }
  if (isOn(myConfig.show_balance_module)) {
    lines.push({ label: '账户余额￥', amount: wallet.balanceAmount, kind: 1, button: balance?.showHeadWithdraw ?? '' });
  }
  return lines;
}

const isZero = (value: unknown) => Number(value ?? Number.NaN) === 0;

/** The way to the daily tasks disappears when both the tasks and the sign-in are known to be switched off. */
export const offersDailyTask = ({ credit, task }: Pick<UserInfo, 'credit' | 'task'>, isSignon: unknown) =>
  isOn(credit.is_show) && !(isZero(task?.is_show) && isZero(isSignon));
