import { makeAutoObservable, runInAction } from 'mobx';
import { emptyAtSignIn } from '~/core/nextUser';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { tellOfFailure } from '~/http/tellOfChange';
import { type CartLine, type CartShop, cartApi } from '~/services/cartApi';
import type { OrderRequestLine } from '~/services/mallOrderTypes';
import { LineQuantities } from '~/stores/LineQuantities';
import { money, roundMoney, sumMoney } from '~/utils/money';
import { newest } from '~/utils/newest';
import { onePerKey } from '~/utils/onePerKey';
import { listOf, recordOf } from '~/utils/replies';

type Id = number | string;

const deleteOnce = onePerKey();

const untouched = (lines: CartLine[] | undefined, timeout: boolean) => listOf(lines).map(line => ({ ...line, select: false, timeout }));

/** The cart as the server holds it, with what the user has ticked. Its actions tell of failures themselves. */
export class CartStore {
  shopList: CartShop[] = [];
  /** Until the first answer. */
  loading = true;
  /** The newest load has failed: an empty list says nothing. */
  isFailed = false;

  readonly quantities = new LineQuantities({
    field: 'num',
    find: id => this.lines.find(line => String(line.id) === String(id)),
    send: (cart_id, num) => cartApi.cartUpdate({ cart_id, num }),
  });
  private readonly loads = newest();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { quantities: false, loads: false }, { autoBind: true });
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

  /** The ticked lines, as `delete` takes them. */
  get selectedIds() {
    return this.ticked.map(({ id }) => id).join();
  }

  get getSelectAllMoney() {
    return Number(roundMoney(sumMoney(this.ticked.map(({ price, num }) => money(price).times(money(num)))), 3));
  }

  get getSelectLength() {
    return this.ticked.length;
  }

  /** Every load takes the ticks away. */
  async fetchCartlist(): Promise<boolean> {
    const isNewest = this.loads();
    const { taken } = this.quantities;
    const tell = failureTeller();
    try {
      const { valid, invalid } = recordOf<{ valid: CartShop[]; invalid: CartLine[] }>(await cartApi.cartList(), { valid: [], invalid: [] });
      // The answer may be older than what was changed meanwhile.
      if (isNewest() && taken !== this.quantities.taken) return await this.fetchCartlist();
      if (isNewest()) this.show(valid, untouched(invalid, true));
      return true;
    } catch (error) {
      if (isNewest()) {
        runInAction(() => {
          this.isFailed = true;
          this.loading = false;
        });
        tell(error);
      }
      return false;
    }
  }

  private show(valid: CartShop[], gone: CartLine[]) {
    this.quantities.reset();
    this.loading = false;
    this.isFailed = false;
    this.shopList = valid.map(shop => ({ ...shop, product: untouched(shop.product, false) }));
    if (gone.length > 0) this.shopList.push({ timeout: true, shop_name: '已失效商品', product: gone });
  }

  private empty() {
    this.loads(); // what is out belongs to the last user
    this.quantities.reset();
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
  delete(cart_id: string) {
    return deleteOnce(cart_id, async () => {
      try {
        await tellOfFailure(cartApi.cartDelete({ cart_id }), this.fetchCartlist);
      } catch (error) {
        Toast.errorHandle(error);
        return;
      }
      await this.fetchCartlist();
    });
  }

  /** Deletes the ticked lines. */
  async deleteByedit() {
    if (this.ticked.length === 0) return Toast.show('选择你要删除的商品！！！');
    await this.delete(this.selectedIds);
  }

  /** Deletes what is no longer for sale. */
  async deleteTimeout() {
    const gone = this.lines.filter(({ timeout }) => timeout);
    if (gone.length > 0) await this.delete(gone.map(({ id }) => id).join());
  }

  // An emptied quantity counts 0.

  increaseNumber(shop: number, line: number, id: Id) {
    return this.quantities.ask(id, this.numberAt(shop, line) + 1);
  }

  async decreaseNumber(shop: number, line: number, id: Id) {
    const number = this.numberAt(shop, line) - 1;
    if (number < 1) return Toast.show('数量不能小于1');
    await this.quantities.ask(id, number);
  }

  async onChangeNumber(_shop: number, _line: number, id: Id, text: string) {
    if (text === '' || /^\d+(\.\d+)?$/.test(text)) await this.quantities.type(id, text);
  }

  onBlur(_shop: number, _line: number, id: Id) {
    this.quantities.leave(id);
  }

  private numberAt(shop: number, line: number) {
    const item = this.shopList[shop]?.product[line];
    return item ? Number(this.quantities.shown(item.id, item.num)) : 0;
  }
}

export const cartStore = new CartStore();
