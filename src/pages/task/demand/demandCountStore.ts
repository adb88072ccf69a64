/*
 * Keeps five observable counts of tasks, one for each tab's `count` key. A summary overwrites all
 * five together, and `empty`, registered for sign-in and for changes of the merchant session, sets
 * them back to 0.
 */
import { makeAutoObservable } from 'mobx';
import { merchantSession } from '~/core/merchantSession';
import { emptyAtSignIn } from '~/core/nextUser';
import type { DemandTaskSummary } from './taskOrderService';

/** How many of the merchant's tasks there are in each state, as the newest page of any list told. */
class DemandCountStore {
  status_10 = 0;
  status_20 = 0;
  status_21 = 0;
  status_30 = 0;
  status_40 = 0;

  constructor() {
    // Has to run before `empty` is handed over below: `autoBind` lets it find `this` when called
    // as a bare function.
    makeAutoObservable(this, {}, { autoBind: true });
    emptyAtSignIn(this.empty);
    merchantSession.onChange(this.empty);
  }

  private empty() {
    this.status_10 = this.status_20 = this.status_21 = this.status_30 = this.status_40 = 0;
  }

  changeOrderStatusNum(summary: DemandTaskSummary) {
    this.status_10 = Number(summary.wait_receive_count);
    this.status_20 = Number(summary.wait_confirm_count);
    this.status_21 = Number(summary.wait_pay_count);
    this.status_30 = Number(summary.finish_count);
    this.status_40 = Number(summary.cancel_count);
  }
}

export const demandCountStore = new DemandCountStore();
