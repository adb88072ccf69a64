import { makeAutoObservable, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { configApi } from '~/services/configApi';
import { type OtoOrderGoodsLine, orderConfirm } from '~/services/otoOrderApi';
import type { Amount } from '~/services/userCenterTypes';
import { isNewTotal } from '~/stores/isNewTotal';
import { serverFault } from '~/utils/failureText';
import { money } from '~/utils/money';
import { newest } from '~/utils/newest';
import { OrderInHand, type OrderPayment } from '../checkout/OrderInHand';

const limit = 100000;
const amountText = /^(0|[1-9]\d*)(\.\d{0,2})?$/;
const wrongAmount = '金额错误请重新输入';
/** After the last key. */
const typingPause = 700;

/** A bill as the user types it in, and what the server makes of it. */
export class BillDraft {
  allPrice = '';
  /** The part that takes no discount. */
  sutPrice = '';
  /** Whether there is such a part. */
  check = false;
  /** The user spends points. */
  switch = true;

  total_amount: Amount = 0;
  credit_amount: Amount = 0;
  credit_number: Amount = 0;
  /** 1 while the shop's offer runs. */
  checkBill = 1;
  /** "stale": the amounts above belong to what was typed before. */
  priced: 'no' | 'stale' | 'yes' = 'no';
  isSubmitting = false;

  /** 2: points pay back; any other: they lower the price. */
  rebate_mode = 1;

  private readonly turn = newest();
  private timer: ReturnType<typeof setTimeout> | undefined = undefined;
  private readonly created = new OrderInHand();

  constructor(readonly shop_id: number | string) {
    makeAutoObservable<this, 'turn' | 'timer' | 'created'>(
      this,
      { shop_id: false, turn: false, timer: false, created: false },
      { autoBind: true },
    );
  }

  get toPay() {
    return this.priced === 'yes' && !this.isSubmitting;
  }

  async loadMode() {
    const config = await configApi.IntegralConfig().catch(() => undefined);
    if (config) runInAction(() => (this.rebate_mode = Number(config.app_config_credit.rebate_mode)));
  }

  type(field: 'allPrice' | 'sutPrice', text: string) {
    if (text !== '' && !(amountText.test(text) && Number(text) < limit)) {
      Toast.show(Number(text) >= limit ? '金额不可大于等于十万' : wrongAmount);
      return;
    }
    this[field] = text;
    this.outdate();
    this.timer = setTimeout(this.confirm, typingPause);
  }

  toggleCheck() {
    this.check = !this.check;
    void this.confirm();
  }

  toggleSwitch() {
    this.switch = !this.switch;
    void this.confirm();
  }

  leave() {
    this.outdate();
  }

  /** What is still to come belongs to an earlier amount. */
  private outdate() {
    clearTimeout(this.timer);
    this.turn();
    if (this.priced === 'yes') this.priced = 'stale';
  }

  private forget() {
    this.priced = 'no';
    this.total_amount = 0;
  }

  private get isWrong() {
    const { allPrice, sutPrice, check } = this;
    const discounted = money(allPrice).minus(check ? money(sutPrice) : 0);
    return discounted.lt(0) || allPrice === '0' || allPrice.endsWith('.') || (check && sutPrice.endsWith('.'));
  }

  private request(usesPoints: boolean) {
    return {
      goods_list: [{ num: 1, goods_id: 0, use_credit: usesPoints ? 1 : 0 } as OtoOrderGoodsLine],
      category: 4,
      address_id: 0,
      shop_id: this.shop_id,
      origin_price: this.allPrice || '0',
      not_deduct: (this.check && this.sutPrice) || '0',
    };
  }

  async confirm() {
    this.outdate();
    if (this.allPrice === '') return this.forget();
    if (this.isWrong) {
      Toast.show(wrongAmount);
      return this.forget();
    }
    const isNewest = this.turn();
    const answer = await orderConfirm(this.request(this.switch)).catch(() => undefined);
    if (!isNewest()) return;
    runInAction(() => {
      if (!answer) return this.forget();
      const { total_amount, credit_amount, credit_number, checkBill } = answer;
      Object.assign(this, { total_amount, credit_amount, credit_number, checkBill: Number(checkBill), priced: 'yes' });
    });
  }

  /** Gives the order and its payment; nothing when it was refused, which the user is told. */
  async submit(): Promise<OrderPayment | undefined> {
    if (!this.toPay) return undefined;
    this.isSubmitting = true;
    try {
      return await this.order();
    } catch (error) {
      Toast.errorHandle(error);
      return undefined;
    } finally {
      runInAction(() => (this.isSubmitting = false));
    }
  }

  private order() {
    const request = this.request(this.switch && Number(this.credit_number) !== 0);
    return this.created.payment({ request, beforeRepeat: this.checkPrice });
  }

  /** Rejects when the bill costs another amount by now. */
  private async checkPrice() {
    const { total_amount } = this;
    await this.confirm();
    if (this.priced !== 'yes') throw { message: serverFault };
    if (isNewTotal(total_amount, this.total_amount)) throw { message: '' };
  }
}
