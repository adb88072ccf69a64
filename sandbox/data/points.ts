import { dateText, now, startOfMonth } from '../time';
import { appConfig } from './config';

const unit = appConfig.credit_name;

/** A movement of points, with all that its own page tells. */
export interface CreditRecord {
  id: number;
  title: string;
  description: string;
  time: string;
  amount: number;
  /** "1" added, "2" deducted. */
  type: string;
  status: string;
  mode: string;
  category: number;
  order_id?: string;
  order_sn?: string;
  status_mode?: string;
  reason?: string;
  credit_amount?: string;
}

/** The kinds by which a history is filtered, from the second on; a status names its own. */
export const creditKinds = ['新增', '扣减', '充值', '返还'];

type Sample = Pick<CreditRecord, 'title' | 'amount' | 'mode' | 'category'> & Partial<CreditRecord> & { kind: string };

/** One for each way in which the app shows them. */
const samples: Sample[] = [
  { title: '每日签到', kind: '新增', amount: 8, mode: '签到奖励', category: 1 },
  { title: '商城下单抵扣', kind: '扣减', amount: 120, mode: '商城订单', category: 2, status_mode: '下单抵扣', credit_amount: '1.20' },
  { title: '充值卡充值', kind: '充值', amount: 100, mode: '充值卡', category: 3, order_id: 'HD20240018' },
  { title: '订单退款返还', kind: '返还', amount: 60, mode: '商城退款', category: 13 },
  { title: '本地订单返还', kind: '返还', amount: 35, mode: '本地生活退款', category: 14 },
  { title: '消费奖励', kind: '新增', amount: 26, mode: '订单完成', category: 10 },
  { title: '平台补发', kind: '新增', amount: 50, mode: '后台调整', category: 12, reason: '活动奖励补发' },
  { title: '平台扣减', kind: '扣减', amount: 20, mode: '后台调整', category: 12, reason: '重复发放的奖励已收回' },
  { title: '取消订单退回', kind: '新增', amount: 80, mode: '订单取消', category: 11 },
  { title: '活动返还', kind: '返还', amount: 5, mode: '活动', category: 15 },
  { title: '积分整理', kind: '合并', amount: 0, mode: '系统', category: 20 },
];

const recordOf = ({ kind, ...sample }: Sample, id: number, seconds: number): CreditRecord => ({
  id,
  type: kind === '扣减' ? '2' : '1',
  status: `${unit}${kind}`,
  description: sample.mode,
  time: dateText(seconds),
  order_id: `20240${88000 + id}`,
  order_sn: `20240${88000 + id}`,
  ...sample,
});

/** Newest first: 45 of this month, however far it has come, and some of the last. */
export function startCreditRecords(): CreditRecord[] {
  const [today, month] = [now(), startOfMonth(now())];
  return Array.from({ length: 53 }, (_, index) => {
    const seconds = index < 45 ? today - Math.floor(((today - month) * index) / 45) : month - (index - 44) * 40_000;
    return recordOf(samples[index % samples.length] as Sample, 53 - index, seconds);
  });
}

export const newCredit = (title: string, amount: number, id: number, order_id?: string) =>
  recordOf({ title, amount, kind: order_id ? '充值' : '新增', mode: order_id ? '充值卡' : title, category: 1, order_id }, id, now());
