import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { GoodsSpecItem } from '~/component/spec/specChoice';
import { appStore } from '~/core/appStore';
import { emptyAtSignIn } from '~/core/nextUser';
import { topScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { tellOfFailure } from '~/http/tellOfChange';
import { otoAddCartApi } from '~/services/otoGoodsApi';
import type { OtoShopGoods } from '~/services/otoGoodsTypes';
import { LineQuantities } from '~/stores/LineQuantities';
import { fixedMoney } from '~/utils/money';
import { newest } from '~/utils/newest';
import { onePerKey } from '~/utils/onePerKey';
import { totalOf, withInvalid } from './cartLines';
import { type OtoCartGroup, type OtoCartItem, otoCartApi } from './otoCartApi';
import { settle } from './settle';

type Id = number | string;

/** One goods in the cart, whatever its specs. */
interface GoodsCount {
  number: number;
  /** Its last line. */
  cart_id: Id;
}

const delivered = 2;

const removeOnce = onePerKey();

const countOf = (num: Id) => (num === '' ? 1 : Number(num));

/** What one local shop is to deliver, as its own page shows it. Changes go to the server, and the cart is read again. */
export class OtoShopCartStore {
  /** The shop's goods, and last what can't be bought any more. */
  shopList: OtoCartGroup[] = [];
  /** Until the first load of the run has ended. */
  loading = true;
  /** Whether this shop's cart has been loaded since it was emptied. */
  loaded: 'not yet' | 'yes' | 'failed' = 'not yet';
  shop_id: Id = '';

  /** The line whose spec is being changed, with its goods' specs. */
  specData: GoodsSpecItem[] = [];
  specId: Id = '';
  cart_id: Id = '';
  specImg = '';

  readonly quantities = new LineQuantities({
    field: 'goods_num',
    find: cart_id => this.find(cart_id),
    send: (cart_id, num) => otoCartApi.changeNum({ cart_id, num }),
    onAnswered: () => this.fetchGoods(),
  });
  private readonly loads = newest();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { specData: observableRef, quantities: false, loads: false }, { autoBind: true });
    emptyAtSignIn(this.clearAll);
  }

  get goods_id_map() {
    const map = new Map<string, GoodsCount>();
    for (const line of this.shopList.flatMap(({ goods, timeout }) => (timeout ? [] : goods))) {
      const number = (map.get(String(line.goods_id))?.number ?? 0) + countOf(this.quantities.shown(line.cart_id, line.goods_num));
      map.set(String(line.goods_id), { number, cart_id: line.cart_id });
    }
    return map;
  }

  get allMoney() {
    return fixedMoney(totalOf(this.lines));
  }

  get oldMoney() {
    return fixedMoney(totalOf(this.lines, 'price'));
  }

  get allNumber() {
    return [...this.goods_id_map.values()].reduce((sum, { number }) => sum + number, 0);
  }

  private get lines() {
    return this.shopList[0]?.goods ?? [];
  }

  /** Without a shop the same one's cart is read again. Nobody is signed in: there is none. */
  async fetchGoods(shop_id: Id = this.shop_id): Promise<void> {
    if (!appStore.token || String(shop_id) !== String(this.shop_id)) this.clearAll();
    this.shop_id = shop_id;
    const isNewest = this.loads();
    if (!appStore.token) {
      this.loading = false;
      this.loaded = 'yes';
      return;
    }
    const { taken } = this.quantities;
    const tell = failureTeller();
    const query = { goods_type: delivered, page_size: 30, page: 1, shop_id };
    try {
      const [groups, invalid] = await Promise.all([otoCartApi.fetchList(query), otoCartApi.fetchInvalidList(query)]);
      if (!isNewest()) return;
      // The answer may be older than what was changed meanwhile.
      if (taken !== this.quantities.taken) return await this.fetchGoods();
      const marked = (lines: OtoCartItem[], timeout: boolean) => lines.map(line => ({ ...line, timeout }));
      const valid = groups.map(group => ({ ...group, timeout: false, goods: marked(group.goods, false) }));
      runInAction(() => {
        this.quantities.reset();
        this.shopList = withInvalid(valid, marked(invalid, true));
        this.loaded = 'yes';
      });
    } catch (error) {
      if (!isNewest()) return;
      if (this.loaded === 'not yet') runInAction(() => (this.loaded = 'failed'));
      tell(error);
    } finally {
      runInAction(() => (this.loading = false));
    }
  }

  /** `id` 0: goods without specs. */
  addshopCart(goods: OtoShopGoods, { id }: { id: Id } = { id: 0 }, goods_num = 1) {
    const request = {
      goods_id: goods.id,
      goods_price: goods.sales_price,
      goods_image: goods.image,
      goods_sku: goods.sku_list || '[]',
      goods_num,
      goods_type: goods.type || delivered,
      shop_id: goods.shop_id || this.shop_id,
      sku_id: id,
    };
    return this.change(() => otoAddCartApi.addCart(request));
  }

  // By the goods' entry in `goods_id_map`.

  increaseNumber_list(cart_id: Id, number: number) {
    return this.quantities.ask(cart_id, number + 1);
  }

  /** At 1 the line goes. */
  decreaseNumber_list(cart_id: Id, number: number) {
    return this.quantities.ask(cart_id, number - 1);
  }

  async onChangeNumber_list(cart_id: Id, text: string) {
    if (/^\d+$/.test(text) && Number(text) > 0) await this.quantities.ask(cart_id, text);
  }

  // By the positions of a group and of a line in it.

  increaseNumber(group: number, line: number, cart_id: Id) {
    return this.quantities.ask(cart_id, this.numberAt(group, line) + 1);
  }

  /** At 1 the line goes. */
  decreaseNumber(group: number, line: number, cart_id: Id) {
    return this.quantities.ask(cart_id, Math.max(0, this.numberAt(group, line) - 1));
  }

  async onChangeNumber(_group: number, _line: number, cart_id: Id, text: string) {
    if (/^\d*$/.test(text)) await this.quantities.type(cart_id, text);
  }

  onBlur(group: number, line: number) {
    const item = this.shopList[group]?.goods[line];
    if (item) this.quantities.leave(item.cart_id);
  }

  deleteShop(cart_ids: Id) {
    return removeOnce(cart_ids, () =>
      this.change(async () => {
        await otoCartApi.deleteShop({ cart_ids: String(cart_ids) });
        Toast.show('删除成功');
      }),
    );
  }

  deleteAllShops(done?: () => void) {
    return removeOnce('all', () => this.clear(done));
  }

  private async clear(done?: () => void) {
    try {
      await tellOfFailure(otoCartApi.clearShop({ shop_id: this.shop_id, goods_type: delivered, is_valid: 2 }), this.fetchAgain);
    } catch (error) {
      return Toast.errorHandle(error);
    }
    Toast.show('删除成功');
    this.clearAll();
    runInAction(() => (this.loaded = 'yes'));
    done?.();
  }

  /** What can't be bought any more. */
  async deleteTimeout() {
    try {
      await tellOfFailure(otoCartApi.clearShop({ shop_id: this.shop_id, goods_type: delivered }), this.fetchAgain);
      runInAction(() => {
        this.quantities.taken += 1;
        this.shopList = this.shopList.slice(0, 1);
      });
    } catch (error) {
      Toast.errorHandle(error);
    }
  }

  /** Loads the specs of a goods, or of a line that is to get another one. */
  async showModal(line: Pick<OtoCartItem, 'goods_id'> & Partial<OtoCartItem>, open: () => void) {
    const { goods_id, sku_id = '', cart_id = '', goods_image = '' } = line;
    const screen = topScreen();
    try {
      const specData = await otoCartApi.getSpecList({ goods_id });
      runInAction(() => Object.assign(this, { specData, specId: sku_id, cart_id, specImg: goods_image }));
    } catch (error) {
      return Toast.errorHandle(error);
    }
    if (screen.isOnTop()) open();
  }

  setCartId(cart_id: Id) {
    this.cart_id = cart_id;
  }

  async selectSku(sku_id: Id, isForced = false) {
    if (String(sku_id) === String(this.specId) && !isForced) return;
    await this.change(() => otoCartApi.selectSku({ cart_id: this.cart_id, sku_id }));
  }

  clearAll() {
    this.loads(); // what is out was asked for another shop or user
    this.quantities.reset();
    this.specId = '';
    this.cart_id = '';
    this.specImg = '';
    this.shopList = [];
    this.loaded = 'not yet';
  }

  /** `isHere`: the buyer still looks at the cart when the order can be opened. */
  async submit(isHere: () => boolean) {
    const settlement = async () => {
      await this.quantities.saved();
      const lines = this.lines.filter(({ timeout }) => !timeout);
      return { lines: lines.map(line => ({ ...line, goods_num: countOf(line.goods_num) })), category: delivered };
    };
    await settle(settlement, isHere);
  }

  private find(cart_id: Id) {
    return this.shopList.flatMap(({ goods }) => goods).find(line => String(line.cart_id) === String(cart_id));
  }

  private numberAt(group: number, line: number) {
    const item = this.shopList[group]?.goods[line];
    return item ? Number(this.quantities.shown(item.cart_id, item.goods_num)) : 0;
  }

  private async change(ask: () => Promise<unknown>) {
    try {
      await tellOfFailure(ask(), this.fetchAgain);
    } catch (error) {
      return Toast.errorHandle(error);
    }
    await this.fetchAgain();
  }

  private fetchAgain() {
    this.quantities.taken += 1;
    return this.fetchGoods();
  }
}

export const otoShopCartStore = new OtoShopCartStore();
