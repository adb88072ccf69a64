import { makeAutoObservable, runInAction } from 'mobx';
import { emptyAtSignIn } from '~/core/nextUser';
import { Toast } from '~/feedback/Toast';
import { type CartLine, type CartShop, cartApi } from '~/services/cartApi';
import type { OrderRequestLine } from '~/services/mallOrderTypes';
import { money, roundMoney, sumMoney } from '~/utils/money';
import { newest } from '~/utils/newest';
import { listOf, recordOf } from '~/utils/replies';

type Id = number | string;

/** What is known of a line's quantity beside the line itself. Turns count all changes of the cart. */
interface Quantity {
  /** As the server holds it. */
  held: number | string;
  heldSince: number;
  /** The newest change, sent or not. */
  changed: number;
}

const untouched = (lines: CartLine[] | undefined, timeout: boolean) => listOf(lines).map(line => ({ ...line, select: false, timeout }));

/** The cart as the server holds it, with what the user has ticked. Its actions tell of failures themselves. */
export class CartStore {
  shopList: CartShop[] = [];
  /** Until the first answer. */
  loading = true;
  /** The newest load has failed: an empty list says nothing. */
  isFailed = false;

  private readonly loads = newest();
  private changes = 0;
  private quantities = new Map<string, Quantity>();
  private updates: Promise<unknown> = Promise.resolve();

  constructor() {
    makeAutoObservable<this, 'loads' | 'changes' | 'quantities' | 'updates'>(
      this,
      { loads: false, changes: false, quantities: false, updates: false },
      { autoBind: true },
    );
    emptyAtSignIn(this.empty);
  }

  private get lines() {
    return this.shopList.flatMap(({ product }) => product);
  }

  private get ticked() {
    return this.lines.filter(({ select }) => select);
  }

  get isSelectAll() {
    const valid = this.lines.filter(({ timeout }) => !timeout);
    return valid.length > 0 && valid.every(({ select }) => select);
  }

  /** The shops with a ticked line, each with all its lines. */
  get getSelectAll() {
    return this.shopList.filter(({ product }) => product.some(({ select }) => select));
  }

  /** The ticked lines, as the checkout asks for them. */
  get getSelect(): OrderRequestLine[] {
    return this.ticked.map(({ goods_id, num, sku_id, invite_code }) => ({ goods_id, num, sku_id, images: '', remark: '', invite_code }));
  }

  get getSelectAllMoney() {
    return Number(roundMoney(sumMoney(this.ticked.map(({ price, num }) => money(price).times(money(num)))), 3));
  }

  get getSelectLength() {
    return this.ticked.length;
  }

  /** Every load takes the ticks away. */
  async fetchCartlist() {
    const isNewest = this.loads();
    try {
      const { valid, invalid } = recordOf<{ valid: CartShop[]; invalid: CartLine[] }>(await cartApi.cartList(), { valid: [], invalid: [] });
      if (isNewest()) this.show(valid, untouched(invalid, true));
      return true;
    } catch (error) {
      if (isNewest()) {
        runInAction(() => {
          this.isFailed = true;
          this.loading = false;
        });
        Toast.errorHandle(error);
      }
      return false;
    }
  }

  private show(valid: CartShop[], gone: CartLine[]) {
    this.quantities.clear();
    this.loading = false;
    this.isFailed = false;
    this.shopList = valid.map(shop => ({ ...shop, product: untouched(shop.product, false) }));
    if (gone.length > 0) this.shopList.push({ timeout: true, shop_name: '已失效商品', product: gone });
  }

  private empty() {
    this.loads(); // what is out belongs to the last user
    this.quantities.clear();
    this.shopList = [];
    this.loading = true;
  }

  changeItem(shop: number, line: number) {
    const item = this.shopList[shop]?.product[line];
    if (item) item.select = !item.select;
  }

  /** `isTicked`: all lines of the shop are. */
  changeShopItem(shop: number, isTicked: boolean) {
    for (const line of this.shopList[shop]?.product ?? []) line.select = !isTicked;
  }

  changeSelectAll(isTicked: boolean) {
    for (const line of this.lines) if (!line.timeout) line.select = !isTicked;
  }

  /** One id, or several joined by ",". */
  async delete(cart_id: string) {
    try {
      await cartApi.cartDelete({ cart_id });
    } catch (error) {
      Toast.errorHandle(error);
      return;
    }
    await this.fetchCartlist();
  }

  /** Deletes the ticked lines. */
  async deleteByedit() {
    if (this.ticked.length === 0) return Toast.show('选择你要删除的商品！！！');
    await this.delete(this.ticked.map(({ id }) => id).join());
  }

  /** Deletes what is no longer for sale. */
  async deleteTimeout() {
    const gone = this.lines.filter(({ timeout }) => timeout);
    await this.delete(gone.map(({ id }) => id).join());
  }

  // An emptied quantity counts 0. Two quick presses ask for the same quantity, and get it.

  increaseNumber(shop: number, line: number, id: Id) {
    return this.update(id, this.shownNumber(shop, line) + 1);
  }

  async decreaseNumber(shop: number, line: number, id: Id) {
    const number = this.shownNumber(shop, line) - 1;
    if (number < 1) return Toast.show('数量不能小于1');
    await this.update(id, number);
  }

  async onChangeNumber(_shop: number, _line: number, id: Id, text: string) {
    if (Number(text) === 0) this.setLocally(id, '');
    else if (/^\d+(\.\d+)?$/.test(text)) await this.update(id, Number(text), text);
  }

  /** The field was left. One that stands empty shows 1; the server keeps what it has. */
  onBlur(shop: number, line: number, id: Id) {
    if (this.shopList[shop]?.product[line]?.num === '') this.setLocally(id, 1);
  }

  /** Settles when every changed quantity has its answer. */
  async saved() {
    let last: unknown;
    while (last !== this.updates) {
      last = this.updates;
      await last;
    }
  }

  private shownNumber(shop: number, line: number) {
    const item = this.shopList[shop]?.product[line];
    return Number(item?.typed ?? item?.num ?? 0);
  }

  private find(id: Id) {
    return this.lines.find(line => String(line.id) === String(id));
  }

  private quantityOf(id: Id) {
    const known = this.quantities.get(String(id)) ?? { held: this.find(id)?.num ?? 1, heldSince: 0, changed: 0 };
    this.quantities.set(String(id), known);
    return known;
  }

  private setLocally(id: Id, num: number | '') {
    this.quantityOf(id).changed = ++this.changes;
    const line = this.find(id);
    if (line) Object.assign(line, { num, typed: undefined });
  }

  private update(id: Id, num: number, typed?: string) {
    const turn = ++this.changes;
    this.quantityOf(id).changed = turn;
    const line = this.find(id);
    if (line) line.typed = typed;
    const request = this.send(id, num, turn);
    const earlier = this.updates;
    this.updates = request.then(() => earlier);
    return request;
  }

  /** The line shows the answer to its newest change; a refused one takes it back to what the server holds. */
  private async send(id: Id, num: number, turn: number) {
    let isTaken = true;
    try {
      await cartApi.cartUpdate({ cart_id: id, num });
    } catch (error) {
      isTaken = false;
      Toast.errorHandle(error);
    }
    const quantity = this.quantityOf(id);
    if (isTaken && turn > quantity.heldSince) Object.assign(quantity, { held: num, heldSince: turn });
    if (turn < quantity.changed) return;
    const line = this.find(id);
    if (line) runInAction(() => Object.assign(line, { num: quantity.held, typed: undefined }));
  }
}

export const cartStore = new CartStore();
