/*
 * Holds the list from which regular goods are picked for copying, with the category filter and the
 * chooser of specs. A search fills the list with unselected rows; goods that need a spec go
 * through openChooser and takeSpec before pick accepts them. The selection and the chosen spec
 * live on the rows themselves, so picked is derived from the list and edits replace rows instead
 * of changing them.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import type { SpecResult } from '~/component/spec/specChoice';
import { failureTeller } from '~/feedback/failureTeller';
import { Toast } from '~/feedback/Toast';
import type { ApiError } from '~/http/types';
import { type ListedGoods, type MerchantGoods, type ShopGoodsCategory, shopGoodsService } from '~/services/shopGoodsService';
import { PagedStore } from '~/stores/PagedStore';
import { newest } from '~/utils/newest';
import type { PickedGoods } from '../routes';

interface Query {
  /** 0 for all. */
  category_id: ShopGoodsCategory['id'];
  title: string;
}

const serviceType = 3;
const unpicked = (goods: ListedGoods): PickedGoods => ({
  ...goods,
  selected: false,
  goods_sku_spec: '',
  goods_sku_spec_id: '',
  spec_list: [],
});

/**
 * Services are filtered out here, so a page can come back empty although more follow. With
 * page_count 3 and services alone on page 1, page 2 is requested at once; an empty answer also
 * ends the loop, whatever page_count says.
 */
async function loadGoods(first: number, _: number, query: Query) {
  for (let page = first; ; page += 1) {
    const answer = await shopGoodsService.getGoodsIndex({ page, page_size: 20, ...query, with_lucky_sku: 1, source_type: 0 });
    const rows = answer.list.filter(({ type }) => type !== serviceType).map(unpicked);
    const isLast = answer.list.length === 0 || page >= answer.page.page_count;
    // A page of services alone shows nothing, and the list reports its end only once.
    if (rows.length > 0 || isLast) return { rows, next: isLast ? undefined : page + 1 };
  }
}

/** The regular goods of which a merchant picks one to copy, and one of its specs unless all are taken. */
export class SelectGoodsStore {
  readonly list = new PagedStore(1, loadGoods);
  /** Marked in the filter; none marked stands for all. */
  category?: ShopGoodsCategory['id'] = 0;
  /** The goods whose specs are on their way. */
  asked?: PickedGoods['id'] = undefined;
  /** The goods whose specs are being chosen from. */
  chooser?: { goods: PickedGoods; detail: MerchantGoods } = undefined;
  private readonly turn = newest();

  constructor(private readonly isCloneAll = false) {
    makeAutoObservable<this, 'turn' | 'isCloneAll'>(
      this,
      { list: false, chooser: observableRef, turn: false, isCloneAll: false },
      { autoBind: true },
    );
  }

  search(title: string) {
    void this.list.startOver({ category_id: this.category ?? 0, title });
  }

  /**
   * Marking the same category again clears it. The list stays as it is until the next search,
   * which sends 0 when none is marked.
   */
  mark(id: ShopGoodsCategory['id']) {
    this.category = id === this.category ? undefined : id;
  }

  needsSpec({ lucky_sku }: PickedGoods) {
    return !this.isCloneAll && lucky_sku.length > 0;
  }

  get picked() {
    return this.list.rows.find(({ selected }) => selected);
  }

  /**
   * Selects one row at most: picking goods clears the others, and picking the selected goods again
   * clears them too. The argument must be the current row, since its selected flag and spec id are
   * read.
   */
  pick(goods: PickedGoods) {
    if (this.needsSpec(goods) && goods.goods_sku_spec_id === '') return Toast.show('请先选择规格');
    const isPicked = !goods.selected;
    this.list.edit(rows =>
      rows.map(row => {
        const selected = row.id === goods.id && isPicked;
        return row.selected === selected ? row : { ...row, selected };
      }),
    );
  }

  /**
   * Each call takes a turn, and an answer or failure counts only while no later call was made. The
   * same test guards asked, so an early request can't clear the mark of a later one.
   */
  async openChooser(goods: PickedGoods) {
    const isNewest = this.turn();
    const tell = failureTeller();
    this.asked = goods.id;
    try {
      const detail = await shopGoodsService.getGoodsDetail({ id: goods.id });
      if (!isNewest()) return;
      if (detail.spec_list.length === 0) Toast.show('该商品暂无可选规格');
      else runInAction(() => (this.chooser = { goods, detail }));
    } catch (error) {
      if (isNewest()) tell(error as ApiError);
    }
    if (isNewest()) runInAction(() => (this.asked = undefined));
  }

  closeChooser() {
    this.chooser = undefined;
  }

  /**
   * Must run while the chooser is still set, as its goods tell which row gets the spec; without it
   * no row matches. Values such as 大 and 原味 are joined to 大;原味. The row isn't selected by this, so
   * pick has to follow.
   */
  takeSpec({ id, specGoodData, specObj }: SpecResult) {
    const goodsId = this.chooser?.goods.id;
    const spec = {
      spec_list: [specObj] as PickedGoods['spec_list'],
      goods_sku_spec: (specGoodData?.spec_info ?? []).map(({ spec_value }) => spec_value).join(';'),
      goods_sku_spec_id: id as PickedGoods['goods_sku_spec_id'],
    };
    this.list.edit(rows => rows.map(row => (row.id === goodsId ? { ...row, ...spec } : row)));
  }
}
