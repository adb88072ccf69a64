/*
 * Loads a shop's discounts and settings, holds the one being edited and sends it back. `open` is
 * the only way to get a form: exactly one stored discount is edited, while none or several lead to
 * a new one. Edits go through `change`, and `save` then either overwrites the record or adds it,
 * with a check for an earlier attempt whose outcome is unknown.
 */
import { makeAutoObservable, observableRef } from 'mobx';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { type ShopBasicInfo, shopGoodsService } from '~/services/shopGoodsService';
import { cutMoney, money } from '~/utils/money';
import { always, type CheckBill, checkBillService } from './checkBillService';

/**
 * The minimum is cut to one decimal, so 0.55 starts as 0.5.
 */
export const newCheckBill = ({ check_bill_rate, bill_credit_range }: ShopBasicInfo): CheckBill => ({
  title: '',
  credit_switch: 1,
  credit_deduct: cutMoney(bill_credit_range.credit_deduct_rate_min, 1),
  commission_rate: check_bill_rate,
  valid_time: always,
  is_forbidden: 0,
  description: '',
  type: 1,
});

/** Why the discount can't be saved. */
export function checkBillFault({ title, type, amount_pool }: CheckBill) {
  if (!title) return '买单优惠名称不能为空';
  if (type !== 1 && money(amount_pool).eq(0)) return '红包池金额不可为0';
  return undefined;
}

/** A shop's discount while its merchant looks at it or changes it. */
export class DiscountForm {
  checkBill: CheckBill;
  /** It is a new one. */
  readonly isAddEdit: boolean;
  /** There is something to lose. */
  isEdit = false;
  /** An earlier attempt to add it had no answer, and may have got through. */
  private isDoubtful = false;

  private constructor(
    private readonly held: readonly CheckBill[],
    info: ShopBasicInfo,
    readonly creditName = info.credit.credit_name,
  ) {
    // With [a] `others` is empty and a is edited; with [] `only` is undefined, and with [a, b] it
    // is passed over.
    const [only, ...others] = held;
    const existing = others.length === 0 ? only : undefined;
    this.isAddEdit = !existing;
    this.checkBill = existing ?? newCheckBill(info);
    // `checkBill` is tracked by reference, so it has to be replaced, not mutated. `autoBind` lets
    // views take `change` off the form.
    makeAutoObservable<this, 'held' | 'isDoubtful'>(
      this,
      { checkBill: observableRef, isAddEdit: false, creditName: false, held: false, isDoubtful: false },
      { autoBind: true },
    );
  }

  static async open() {
    const held = await checkBillService.checkBillList();
    return new DiscountForm(held, await shopGoodsService.getCommonConfig());
  }

  change(fields: Partial<CheckBill>) {
    this.checkBill = { ...this.checkBill, ...fields };
    this.isEdit = true;
  }

  async save() {
    const bill = this.checkBill;
    if (!this.isAddEdit) await checkBillService.checkBillSave(bill);
    else await this.add(bill);
    this.isEdit = false;
  }

  private async add(bill: CheckBill) {
    // A failed look-up rejects here, before anything is added a second time.
    const added = this.isDoubtful ? await this.findAdded() : undefined;
    // `added` supplies the id, which a new bill lacks; the merchant's current fields win over the
    // stored ones.
    if (added) return checkBillService.checkBillSave({ ...added, ...bill });
    try {
      await checkBillService.checkBillAdd(bill);
    } catch (error) {
      // Once set, the doubt stays, even if a later attempt is plainly refused.
      this.isDoubtful ||= hasNoAnswer(error);
      throw error;
    }
  }

  private async findAdded() {
    const list = await checkBillService.checkBillList();
    // Ids are compared as strings, so 3 and '3' are the same record.
    return list.find(({ id }) => !this.held.some(old => String(old.id) === String(id)));
  }
}
