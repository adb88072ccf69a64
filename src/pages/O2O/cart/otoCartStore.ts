import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { GoodsSpecItem } from '~/component/spec/specChoice';
import { emptyAtSignIn } from '~/core/nextUser';
import { topScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import { tellOfFailure } from '~/http/tellOfChange';
import { LineQuantities } from '~/stores/LineQuantities';
import { fixedMoney } from '~/utils/money';
import { newest } from '~/utils/newest';
import { onePerKey } from '~/utils/onePerKey';
import { totalOf, withInvalid } from './cartLines';
import { type OtoCartGroup, type OtoCartItem, otoCartApi } from './otoCartApi';

type Id = number | string;
type ShopType = '1' | '2';

interface CartTab {
  label: string;
  list: OtoCartGroup[];
}

const removeOnce = onePerKey();

const tabs = [
  { label: '到店', goods_type: 1, shopType: '1' },
  { label: '到家', goods_type: 2, shopType: '2' },
] as const;
const emptyTabs = (): CartTab[] => tabs.map(({ label }) => ({ label, list: [] }));

async function loadTab({ goods_type, shopType }: (typeof tabs)[number]) {
  const query = { goods_type, page_size: 30, page: 1 };
  const [groups, invalid] = await Promise.all([otoCartApi.fetchList(query), otoCartApi.fetchInvalidList(query)]);
  const marked = (lines: OtoCartItem[], timeout: boolean) => lines.map(line => ({ ...line, timeout, shopType, select: timeout }));
  return withInvalid(
    groups.map(group => ({ ...group, timeout: false, goods: marked(group.goods, false) })),
    marked(invalid, true),
  );
}

/** The local-life cart as the server holds it, with what the user has ticked. Its actions tell of failures themselves. */
export class OtoCartStore {
  /** 0 in the shop, 1 delivered. */
  selectIndex = 0;
  shopList = emptyTabs();
  /** Ticked lines of each tab, kept over a reload. */
  selectList_1: Id[] = [];
  selectList_2: Id[] = [];
  /** Until the first load of the run has ended. */
  loading = true;
  /** Whether the cart has been loaded since it was emptied. */
  loaded: 'not yet' | 'yes' | 'failed' = 'not yet';

  /** The line whose spec is being changed, with its goods' specs. */
  specData: GoodsSpecItem[] = [];
  specId: Id = '';
  cart_id: Id = '';
  specImg = '';

  readonly quantities = new LineQuantities({
    field: 'goods_num',
    find: cart_id => this.find(cart_id),
    send: (cart_id, num) => otoCartApi.changeNum({ cart_id, num }),
  });
  private readonly loads = newest();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { specData: observableRef, quantities: false, loads: false }, { autoBind: true });
    emptyAtSignIn(this.clearAll);
  }

  get isEmpty() {
    return this.shopList.every(({ list }) => list.length === 0);
  }

  /** Those of the current tab that can still be bought. */
  private get lines() {
    return this.groupsOf(this.selectIndex).flatMap(({ goods, timeout }) => (timeout ? [] : goods));
  }

  get isSelectAll() {
    return this.lines.length > 0 && this.lines.every(({ select }) => select);
  }

  /** The ticked lines, ready to be ordered. */
  get getSelectAll() {
    return this.lines.filter(({ select }) => select).map(line => ({ ...line, goods_num: Number(line.goods_num) || 1 }));
  }

  get allMoney() {
    return fixedMoney(totalOf(this.lines.filter(({ select }) => select)));
  }

  async fetchGoods(): Promise<void> {
    const isNewest = this.loads();
    const { taken } = this.quantities;
    const tell = failureTeller();
    try {
      const lists = await Promise.all(tabs.map(loadTab));
      if (!isNewest()) return;
      // The answer may be older than what was changed meanwhile.
      if (taken !== this.quantities.taken) return await this.fetchGoods();
      this.show(lists);
    } catch (error) {
      if (!isNewest()) return;
      if (this.loaded === 'not yet') runInAction(() => (this.loaded = 'failed'));
      tell(error);
    } finally {
      runInAction(() => (this.loading = false));
    }
  }

  private show(lists: OtoCartGroup[][]) {
    this.quantities.reset();
    this.keepTicks();
    const ticked = [this.selectList_1, this.selectList_2].map(ids => new Set(ids.map(String)));
    for (const [tab, groups] of lists.entries()) {
      for (const line of groups.flatMap(({ goods, timeout }) => (timeout ? [] : goods))) {
        line.select = line.is_valid && Boolean(ticked[tab]?.has(String(line.cart_id)));
      }
    }
    this.shopList = tabs.map(({ label }, tab) => ({ label, list: lists[tab] ?? [] }));
    this.loaded = 'yes';
  }

  /** A tab without goods keeps the ticks that it had. */
  private keepTicks() {
    const tickedIn = (tab: number) =>
      this.groupsOf(tab).flatMap(({ goods, timeout }) => (timeout ? [] : goods.filter(({ select }) => select).map(line => line.cart_id)));
    if (this.groupsOf(0).length > 0) this.selectList_1 = tickedIn(0);
    if (this.groupsOf(1).length > 0) this.selectList_2 = tickedIn(1);
  }

  clearAll() {
    this.loads(); // what is out was asked for by an earlier screen or user
    this.quantities.reset();
    this.selectIndex = 0;
    this.selectList_1 = [];
    this.selectList_2 = [];
    this.specId = '';
    this.cart_id = '';
    this.specImg = '';
    this.shopList = emptyTabs();
    this.loaded = 'not yet';
  }

  changeTabbar(index: number) {
    this.selectIndex = index;
  }

  // Positions are those of a group in its tab and of a line in its group.

  changeItem(group: number, line: number, shopType?: ShopType) {
    const item = this.groupsOf(tabOf(shopType))[group]?.goods[line];
    if (item) item.select = !item.select;
  }

  /** `isTicked`: the shop's head shows a tick. */
  changeShopItem(group: number, isTicked: boolean, shopType?: ShopType) {
    for (const line of this.groupsOf(tabOf(shopType))[group]?.goods ?? []) if (line.is_valid) line.select = !isTicked;
  }

  changeSelectAll(isTicked: boolean) {
    for (const line of this.lines) if (line.is_valid) line.select = !isTicked;
  }

  increaseNumber(group: number, line: number, cart_id: Id, shopType?: ShopType) {
    return this.quantities.ask(cart_id, this.numberAt(group, line, shopType) + 1);
  }

  async decreaseNumber(group: number, line: number, cart_id: Id, shopType?: ShopType) {
    const number = this.numberAt(group, line, shopType);
    if (number <= 1) return Toast.show('商品数量不能小于1');
    await this.quantities.ask(cart_id, number - 1);
  }

  onChangeNumber(_group: number, _line: number, cart_id: Id, text: string) {
    return this.quantities.type(cart_id, text.replace(/\D/g, ''));
  }

  onBlur(_group: number, _line: number, cart_id: Id) {
    this.quantities.leave(cart_id);
  }

  /** A line that the user has slid aside. */
  async deleteShop(cart_id: Id, _group: number) {
    const tab = this.selectIndex;
    await this.remove(
      cart_id,
      () => otoCartApi.deleteShop({ cart_ids: String(cart_id) }),
      () => this.keep(tab, line => String(line.cart_id) !== String(cart_id)),
    );
  }

  /** What can't be bought any more. */
  async deleteTimeout() {
    const tab = this.selectIndex;
    await this.remove(
      `gone ${tab}`,
      () => otoCartApi.clearShop({ goods_type: tab + 1 }),
      () => this.keep(tab, line => !line.timeout),
    );
  }

  /** The ticked lines. Without any the server is asked all the same, and a failure isn't shown. */
  async deleteByedit() {
    const tab = this.selectIndex;
    const ids = this.getSelectAll.map(({ cart_id }) => cart_id);
    await this.remove(
      ids.join(),
      () => otoCartApi.deleteShop({ cart_ids: ids.join() }),
      () => this.keep(tab, line => line.timeout || !ids.includes(line.cart_id)),
      false,
    );
  }

  /** `open` runs when the goods' specs are there. Fulfils with whether they came. */
  async showModal({ goods_id, sku_id, cart_id, goods_image }: OtoCartItem, open: () => void) {
    const screen = topScreen();
    try {
      const specData = await otoCartApi.getSpecList({ goods_id });
      runInAction(() => Object.assign(this, { specData, specId: sku_id, cart_id, specImg: goods_image }));
    } catch (error) {
      if (screen.isOnTop()) Toast.errorHandle(error);
      return false;
    }
    if (!screen.isOnTop()) return false;
    open();
    return true;
  }

  /** For goods without specs. */
  setCartId(cart_id: Id) {
    this.cart_id = cart_id;
  }

  async selectSku(sku_id: Id, isForced = false) {
    if (String(sku_id) === String(this.specId) && !isForced) return;
    try {
      await tellOfFailure(otoCartApi.selectSku({ cart_id: this.cart_id, sku_id }), this.fetchGoods);
    } catch (error) {
      Toast.errorHandle(error);
      return;
    }
    await this.fetchGoods();
  }

  private groupsOf(tab: number) {
    return this.shopList[tab]?.list ?? [];
  }

  private find(cart_id: Id) {
    const lines = this.shopList.flatMap(({ list }) => list).flatMap(({ goods }) => goods);
    return lines.find(line => String(line.cart_id) === String(cart_id));
  }

  private numberAt(group: number, line: number, shopType?: ShopType) {
    const item = this.groupsOf(tabOf(shopType))[group]?.goods[line];
    return item ? Number(this.quantities.shown(item.cart_id, item.goods_num)) : 0;
  }

  private remove(what: Id, ask: () => Promise<unknown>, taken: () => void, tellsFailure = true) {
    return removeOnce(what, async () => {
      try {
        await tellOfFailure(ask(), this.fetchGoods);
      } catch (error) {
        if (tellsFailure) Toast.errorHandle(error);
        return;
      }
      this.quantities.taken += 1;
      runInAction(taken);
      Toast.show('删除成功');
    });
  }

  /** A shop without goods goes too. */
  private keep(tab: number, stays: (line: OtoCartItem) => boolean) {
    const page = this.shopList[tab];
    if (!page) return;
    for (const group of page.list) group.goods = group.goods.filter(stays);
    page.list = page.list.filter(({ goods }) => goods.length > 0);
  }
}

const tabOf = (shopType?: ShopType) => (shopType === '1' ? 0 : 1);

export const otoCartStore = new OtoCartStore();
