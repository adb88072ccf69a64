import { observable, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import { type OtoCartItem, otoCartApi } from './otoCartApi';

type Id = number | string;

/**
 * The quantities that the user asks for. A line has one request out at a time; what is asked for meanwhile follows it, the
 * newest number only. Fields show that number until the server has refused it.
 */
export class LineQuantities {
  /** Asked for without an answer yet, by the line's id: a number, or the digits as they were typed. */
  private readonly wanted = observable.map<string, Id>();
  /** What the server holds of lines whose field was emptied. */
  private readonly held = new Map<string, Id>();
  private readonly requests = new Map<string, Promise<void>>();
  /** How many changes the server has taken. A list that was asked for before the last one may be out of date. */
  taken = 0;

  constructor(
    private readonly find: (cart_id: Id) => OtoCartItem | undefined,
    private readonly onTaken: () => unknown = () => {},
  ) {}

  /** What the line's field shows, and what steps count from. */
  shown({ cart_id, goods_num }: Pick<OtoCartItem, 'cart_id' | 'goods_num'>) {
    return this.wanted.get(String(cart_id)) ?? goods_num;
  }

  /** Settles when the server has answered. */
  ask(cart_id: Id, num: Id): Promise<void> {
    const key = String(cart_id);
    runInAction(() => this.wanted.set(key, num));
    const request = this.requests.get(key) ?? this.send(cart_id).finally(() => this.requests.delete(key));
    this.requests.set(key, request);
    return request;
  }

  /** Without a number above 0 the field stands empty, and nothing is sent. */
  async type(cart_id: Id, text: string) {
    const digits = text.replace(/\D/g, '');
    if (Number(digits) > 0) return this.ask(cart_id, digits);
    const line = this.find(cart_id);
    if (!line) return;
    const key = String(cart_id);
    if (line.goods_num !== '' && !this.held.has(key)) this.held.set(key, line.goods_num);
    runInAction(() => {
      this.wanted.delete(key);
      line.goods_num = '';
    });
  }

  /** An empty field that is left shows 1. The server keeps what it has. */
  leave(cart_id: Id) {
    const line = this.find(cart_id);
    if (line && this.shown(line) === '') runInAction(() => (line.goods_num = 1));
  }

  /** Settles when nothing is out any more. */
  async saved() {
    while (this.requests.size > 0) await Promise.all(this.requests.values());
  }

  /** The lines come anew from the server. */
  reset() {
    this.held.clear();
  }

  private async send(cart_id: Id) {
    const key = String(cart_id);
    for (let num = this.wanted.get(key); num !== undefined; num = this.wanted.get(key)) {
      try {
        await otoCartApi.changeNum({ cart_id, num: Number(num) });
        this.held.set(key, num);
        this.taken += 1;
      } catch (error) {
        if (this.wanted.get(key) === num) Toast.errorHandle(error);
      }
      if (this.wanted.get(key) === num) this.show(cart_id);
    }
    await this.onTaken();
  }

  private show(cart_id: Id) {
    const key = String(cart_id);
    const line = this.find(cart_id);
    runInAction(() => {
      this.wanted.delete(key);
      if (line) line.goods_num = this.held.get(key) ?? line.goods_num;
    });
    this.held.delete(key);
  }
}
