import { observable, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';

type Id = number | string;

interface Cart<Field extends string> {
  /** Where a line keeps its quantity: as the server holds it, or empty while the user clears it. */
  field: Field;
  find(id: Id): { [Name in Field]: Id } | undefined;
  send(id: Id, num: number): Promise<unknown>;
  /** The server has answered all that was asked for a line. */
  onAnswered?(): unknown;
}

/**
 * The quantities that the user asks for in a cart. A line has one request out at a time; what is asked for meanwhile
 * follows it, the newest number only. Fields show that number until the server has refused it.
 */
export class LineQuantities<Field extends string> {
  /** Asked for without an answer yet, by the line's id: a number, or the digits as they were typed. */
  private readonly wanted = observable.map<string, Id>();
  /** What the server holds of lines whose field was emptied. */
  private readonly held = new Map<string, Id>();
  private readonly requests = new Map<string, Promise<void>>();
  /** How many changes the server has taken. A list that was asked for before the last one may be out of date. */
  taken = 0;

  constructor(private readonly cart: Cart<Field>) {}

  /** What the line's field shows, and what steps count from. */
  shown(id: Id, held: Id) {
    return this.wanted.get(String(id)) ?? held;
  }

  /** Settles when the server has answered. */
  ask(id: Id, num: Id): Promise<void> {
    const key = String(id);
    runInAction(() => this.wanted.set(key, num));
    const request = this.requests.get(key) ?? this.send(id).finally(() => this.requests.delete(key));
    this.requests.set(key, request);
    return request;
  }

  /** Without a number above 0 the field stands empty, and nothing is sent. */
  async type(id: Id, digits: string) {
    if (Number(digits) > 0) return this.ask(id, digits);
    const line = this.cart.find(id);
    if (!line) return;
    const key = String(id);
    if (line[this.cart.field] !== '' && !this.held.has(key)) this.held.set(key, line[this.cart.field]);
    runInAction(() => {
      this.wanted.delete(key);
      line[this.cart.field] = '';
    });
  }

  /** An empty field that is left shows 1. The server keeps what it has. */
  leave(id: Id) {
    const line = this.cart.find(id);
    if (line && this.shown(id, line[this.cart.field]) === '') runInAction(() => (line[this.cart.field] = 1));
  }

  /** Settles when nothing is out any more. */
  async saved() {
    while (this.requests.size > 0) await Promise.all(this.requests.values());
  }

  /** The lines come anew from the server. */
  reset() {
    this.held.clear();
  }

  private async send(id: Id) {
    const key = String(id);
    do {
      await this.sendWanted(id, key);
      await this.cart.onAnswered?.();
    } while (this.wanted.has(key)); // the user has gone on meanwhile
  }

  private async sendWanted(id: Id, key: string) {
    for (let num = this.wanted.get(key); num !== undefined; num = this.wanted.get(key)) {
      try {
        await this.cart.send(id, Number(num));
        this.held.set(key, Number(num));
        this.taken += 1;
      } catch (error) {
        if (this.wanted.get(key) === num) Toast.errorHandle(error);
      }
      if (this.wanted.get(key) === num) this.show(id);
    }
  }

  private show(id: Id) {
    const key = String(id);
    const line = this.cart.find(id);
    runInAction(() => {
      this.wanted.delete(key);
      if (line) line[this.cart.field] = this.held.get(key) ?? line[this.cart.field];
    });
    this.held.delete(key);
  }
}
