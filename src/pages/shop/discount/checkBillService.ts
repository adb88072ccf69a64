import { shopApiClient } from '~/http/shopApiClient';
import type { Amount } from '~/services/userCenterTypes';
import { isRecord } from '~/utils/checks';
import { type DaysOfWeek, daysOf } from '~/utils/dayRuns';
import { fromJson, listOf, recordOf, typed } from '~/utils/replies';

/** When buyers get the discount. */
export interface ValidTime {
  /** From 1, Monday, to 7. */
  week: number[];
  /** "08:30" */
  time_start: string;
  time_end: string;
}

/** What a shop offers to those who pay a bill there. */
export interface CheckBill {
  /** Absent until it is saved. */
  id?: number | string;
  title: string;
  credit_switch?: number | string;
  /** Percent of the bill that points may pay. */
  credit_deduct: Amount;
  /** Percent. */
  commission_rate: Amount;
  valid_time: ValidTime;
  /** 1: not in force. */
  is_forbidden: number;
  description: string;
  /** 1 plain, 2 with a random red envelope for the buyer out of `amount_pool`. */
  type: number;
  /** Whole yuan. */
  amount_pool?: Amount;
}

export const always: ValidTime = { week: [1, 2, 3, 4, 5, 6, 7], time_start: '00:00', time_end: '23:59' };

function validTimeOf(text: unknown): ValidTime {
  const time = fromJson(text);
  if (!isRecord(time)) return always;
  const { time_start, time_end } = always;
  return { ...recordOf<ValidTime>(time, { time_start, time_end }), week: daysOf((time.week as DaysOfWeek | null) ?? []) };
}

function checkBillOf(answer: unknown): CheckBill {
  const bill = recordOf<CheckBill>(answer, {
    title: '',
    credit_deduct: '',
    commission_rate: '',
    is_forbidden: 0,
    description: '',
    type: 1,
  });
  return { ...typed(bill, { is_forbidden: 'number', type: 'number' }), valid_time: validTimeOf(bill.valid_time) };
}

export const checkBillService = {
  checkBillList: () => shopApiClient.get('/api/check-bill/list').then(answer => listOf(answer).map(checkBillOf)),
  checkBillAdd: (bill: CheckBill) => shopApiClient.post('/api/check-bill/add', bill),
  checkBillSave: (bill: CheckBill) => shopApiClient.post('/api/check-bill/save', bill),
};
