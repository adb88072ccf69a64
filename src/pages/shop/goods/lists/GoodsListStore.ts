/*
 * Loads one filtered list of goods page by page, keeps the ids that are ticked and sends
 * operations on goods to the service. An operation passes from the ticks or from a single row
 * through a confirmation, where one is needed, and through a lock to the request. On success the
 * goods leave the loaded rows without a reload; on failure rows and ticks stay for another try.
 * Screens read the derived ticked goods rather than the raw ids.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import { ShopDialog } from '~/component/dialog/ShopDialog';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { tellOfChange } from '~/http/tellOfChange';
import { type GoodsOperation, type ListedGoods, type MerchantGoodsQuery, shopGoodsService } from '~/services/shopGoodsService';
import { PagedStore } from '~/stores/PagedStore';
import { merchantGoodsChanged } from '~/utils/appEvents';
import { withAsyncLock } from '~/utils/asyncLock';

const questions: Partial<Record<GoodsOperation, string>> = {
  delete: '是否确认所选商品删除，确认后商品将需重新添加',
  down: '是否确认所选商品下架，确认后商品将会下架不再售卖',
};
const successes: Record<GoodsOperation, string> = { up: '上架成功', delete: '删除成功', down: '下架成功' };

interface GoodsListOptions {
  /** Goods on sale can't be ticked. */
  onlyOffShelf?: boolean;
}

/** A list of the merchant's goods, the ticks in it, and what is done with them. */
export class GoodsListStore {
  isManaging = false;
  /**
   * May hold ids of goods that are no longer loaded or may no longer be ticked, so read it through
   * ticked. MobX makes the set observable, and the getters follow its changes.
   */
  private readonly ticks = new Set<number>();
  private readonly runOnce = withAsyncLock((task: () => Promise<void>) => task(), { fromStart: true });
  /** Each query adds to the filter of the list. */
  readonly list = new PagedStore<ListedGoods, number, MerchantGoodsQuery>(1, async (number, _, query) => {
    const { list, page } = await shopGoodsService.getGoodsIndex({ ...this.filter, ...query, page: number });
    // With nothing left to tick, managing ends. Only the first page tells this.
    if (number === 1 && list.length === 0) this.manage(false);
    return { rows: list, next: number < page.page_count ? number + 1 : undefined };
  });

  constructor(
    readonly filter: MerchantGoodsQuery & { source_type: number },
    private readonly options: GoodsListOptions = {},
  ) {
    // Binding lets methods be handed over bare, as in filter(this.canTick) or onRefresh.
    makeAutoObservable<this, 'options' | 'runOnce'>(
      this,
      { filter: false, list: false, options: false, runOnce: false },
      { autoBind: true },
    );
  }

  manage(isManaging: boolean) {
    this.isManaging = isManaging;
  }

  reset(query: MerchantGoodsQuery) {
    this.ticks.clear();
    return this.list.reset(query);
  }

  /** The list anew from its first page. */
  refresh() {
    this.ticks.clear();
    void this.list.refresh();
  }

  canTick({ is_sale }: ListedGoods) {
    return !(this.options.onlyOffShelf && is_sale === 1);
  }

  isTicked({ id }: ListedGoods) {
    return this.ticks.has(id);
  }

  tick(goods: ListedGoods) {
    if (!this.canTick(goods)) return;
    // delete returns false if the id wasn't there, which makes this a toggle.
    if (!this.ticks.delete(goods.id)) this.ticks.add(goods.id);
  }

  get ticked() {
    return this.list.rows.filter(goods => this.canTick(goods) && this.isTicked(goods));
  }

  get isAllTicked() {
    // The first condition keeps a list without tickable goods from counting as all ticked, since 0
    // equals 0. With rows 1, 2 and 3, of which 2 is on sale and can't be ticked, ticks on 1 and 3
    // give 2 of 2.
    return this.ticked.length > 0 && this.ticked.length === this.list.rows.filter(this.canTick).length;
  }

  tickAll() {
    // Must be read before the clearing, which would make it false and let a second tap tick
    // everything again.
    const { isAllTicked } = this;
    this.ticks.clear();
    if (!isAllTicked) for (const goods of this.list.rows.filter(this.canTick)) this.ticks.add(goods.id);
  }

  operateTicked(category: GoodsOperation) {
    if (this.ticked.length === 0) Toast.show('您还没有选择商品');
    else this.operate(this.ticked, category);
  }

  /** Asks first, but for goods that go on the shelf. */
  operate(goods: readonly ListedGoods[], category: GoodsOperation) {
    // Taken before the dialog opens, so later changes to the ticks don't alter what is confirmed.
    const ids = goods.map(({ id }) => id);
    const run = () => void this.runOnce(() => this.send(ids, category));
    const contentText = questions[category];
    if (contentText) ShopDialog.confirm({ contentText, cancelText: '取消', confirmText: '确定', confirmPress: run });
    else run();
  }

  private async send(ids: number[], category: GoodsOperation) {
    Loading.show();
    try {
      await tellOfChange(shopGoodsService.goodsOperate({ ids, category }), () => merchantGoodsChanged(this.filter.source_type));
    } catch (error) {
      // Leaves before the rows are touched; the finally block still hides the loading sign.
      return Toast.errorHandle(error);
    } finally {
      Loading.hide();
    }
    // Whatever is done with goods takes them out of the list that they were in.
    runInAction(() => {
      this.ticks.clear();
      this.list.edit(rows => rows.filter(({ id }) => !ids.includes(id)));
    });
    Toast.show(successes[category]);
  }
}
