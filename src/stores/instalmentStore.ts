import { makeAutoObservable, observableRef } from 'mobx';
import { renewAtSignIn } from '~/core/nextUser';
import type { InstalmentOption } from '~/services/mallOrderTypes';
import { money, roundMoney } from '~/utils/money';

/** The fee of all periods together. */
export const instalmentFee = ({ poundage_price, number }: InstalmentOption) => roundMoney(money(poundage_price).times(number));

const isInterestFree = (plan: InstalmentOption) => Number(plan.is_interest_free) === 1;

/** The instalment plans of the goods at hand and the buyer's choice among them. It holds until other goods come. */
export class InstalmentStore {
  list: readonly InstalmentOption[] = [];
  /** Of the chosen plan. Without one nothing is paid in instalments. */
  index: number | undefined = undefined;
  good_ids: readonly (number | string)[] = [];
  isFree = false;
  /** The first plan without interest. */
  freeInfo: Partial<InstalmentOption> = {};

  constructor() {
    renewAtSignIn(this);
    const refs = { list: observableRef, good_ids: observableRef, freeInfo: observableRef };
    makeAutoObservable<this, 'planAt'>(this, { ...refs, planAt: false }, { autoBind: true });
  }

  /** The chosen plan. */
  get item() {
    return this.planAt(this.index);
  }

  changeInstalment(plans: readonly InstalmentOption[], good_ids: readonly (number | string)[]) {
    const sameGoods = good_ids.join() === this.good_ids.join();
    this.list = plans;
    if (sameGoods) {
      const free = plans.find(isInterestFree);
      this.isFree = free !== undefined;
      if (free) this.freeInfo = free;
      this.changeIndex(this.index);
      return;
    }
    this.good_ids = good_ids;
    this.index = undefined;
    this.isFree = false;
    this.freeInfo = {};
  }

  changeIndex(index?: number) {
    this.index = this.planAt(index) && index;
  }

  changeItem(plan?: InstalmentOption) {
    this.changeIndex(plan && this.list.indexOf(plan));
  }

  private planAt(index?: number) {
    return index === undefined ? undefined : this.list[index];
  }
}

export const instalmentStore = new InstalmentStore();
