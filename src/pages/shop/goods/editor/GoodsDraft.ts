/*
 * Holds the goods behind the editor form and moves them between the form, the stored draft and the
 * service. open comes first: it may restore a draft, then load fetches the shop's settings and,
 * unless the goods are newly written, the goods themselves before the state becomes ready. The
 * form reads the derived flags and writes through change; save turns the record into a payload and
 * adds or updates it. After each wait, state is set inside runInAction, since the rest of an async
 * method no longer runs in its action.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { ShopDialog } from '~/component/dialog/ShopDialog';
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { tellOfChange } from '~/http/tellOfChange';
import {
  type EditedGoods,
  type FreightTemplate,
  noBasicInfo,
  type ShopBasicInfo,
  type ShopGoodsCategory,
  shopGoodsService,
} from '~/services/shopGoodsService';
import { merchantGoodsChanged } from '~/utils/appEvents';
import { isEmpty } from '~/utils/checks';
import { recordOf } from '~/utils/replies';
import { EditorDraft } from '../../editorDraft';
import type { ActivityEditorParams } from '../routes';
import { faultOf } from './checks';
import { cloneRecord } from './cloneRecord';
import type { EditorKind } from './editorKinds';
import { payload } from './payload';
import { pointsPreview } from './pointsPreview';

type Choices = 'templates' | 'categories';

/** Goods while their merchant writes, changes or reads them, with what the form needs to know of the shop. */
export class GoodsDraft {
  goods: EditedGoods;
  state: 'loading' | 'failed' | 'ready' = 'loading';
  /** There is something to lose. */
  isModified = false;
  config: ShopBasicInfo = noBasicInfo;
  /** Points lower the price; otherwise buyers earn them. */
  isDeduction = false;
  templates: readonly FreightTemplate[] = [];
  categories: readonly ShopGoodsCategory[] = [];
  /** Choices that didn't load. */
  missing: readonly Choices[] = [];
  private readonly kept: EditorDraft<EditedGoods>;

  constructor(
    readonly kind: EditorKind,
    private readonly params: ActivityEditorParams,
    private readonly screen: Pick<Screen, 'isOnTop' | 'close'>,
  ) {
    this.goods = kind.newGoods;
    this.kept = new EditorDraft(kind.draft);
    // Those held by reference are noticed when replaced, not when changed inside, so code here
    // assigns new objects and arrays. Binding lets methods such as load, change and tell be passed
    // on as plain callbacks.
    makeAutoObservable<this, 'params' | 'screen' | 'kept'>(
      this,
      {
        kind: false,
        params: false,
        screen: false,
        kept: false,
        goods: observableRef,
        config: observableRef,
        templates: observableRef,
        categories: observableRef,
        missing: observableRef,
      },
      { autoBind: true },
    );
  }

  get isClone() {
    return this.params.isClone === true;
  }

  /** Saving them adds them. */
  get isNew() {
    return this.params.isAddGoods === true || this.isClone;
  }

  /**
   * New goods and copies can be changed whatever isEdit says; existing ones need isEdit and must
   * not be in a promotion.
   */
  get isEditable() {
    return this.isNew || (this.params.isEdit === true && !this.goods.is_promotion);
  }

  get preview() {
    return pointsPreview(this.goods, this.config);
  }

  /**
   * Counts as the merchant's own change. Defaults set by load bypass it, so an untouched form asks
   * nothing on leaving.
   */
  change(fields: Partial<EditedGoods>) {
    this.goods = { ...this.goods, ...fields };
    this.isModified = true;
  }

  /** First asks whether to go on with the goods that were left half done. */
  async open() {
    const draft = this.params.isAddGoods ? await this.kept.load() : undefined;
    if (!draft) return this.load();
    // Reading the draft takes time, and the question must not appear over another screen.
    if (!this.screen.isOnTop()) return;
    ShopDialog.confirm({
      contentText: '是否需要加载原先保存草稿，取消后草稿信息将失效不再保存',
      cancelText: '取消',
      confirmText: '确定',
      confirmPress: () => {
        // Set before load, which then fills in default rates just where the draft has none.
        runInAction(() => (this.goods = recordOf<EditedGoods>(draft, this.kind.newGoods)));
        void this.load();
      },
      cancelPress: () => {
        void this.kept.remove();
        void this.load();
      },
    });
  }

  /**
   * Also serves as the retry after a failure. Settings are required: if either request fails, the
   * state becomes failed and neither choices nor goods are requested.
   */
  async load() {
    try {
      const [config, { commission_rate }] = await Promise.all([
        shopGoodsService.getCommonConfig(),
        shopGoodsService.getSettingDefault({ source_type: this.kind.source_type }),
      ]);
      runInAction(() => {
        this.config = config;
        const { goods } = this;
        if (isEmpty(goods.commission_rate)) this.goods = { ...this.goods, commission_rate };
        const credit_discount_rate = config.credit_range.credit_deduct_rate_min;
        // Spreads this.goods, not the goods read above, or the commission rate filled in just
        // before would be lost.
        if (isEmpty(goods.credit_discount_rate)) this.goods = { ...this.goods, credit_discount_rate };
      });
    } catch (error) {
      this.tell(error);
      runInAction(() => (this.state = 'failed'));
      return;
    }
    this.loadChoices();
    // Loaded goods replace the whole record, defaults included. If they can't be loaded, the state
    // stays loading while the screen closes.
    if (this.params.isAddGoods || (await this.loadGoods())) runInAction(() => (this.state = 'ready'));
  }

  /** Without them the form still shows. */
  private loadChoices() {
    void this.loadTemplates();
    if (this.kind.source_type === 0) void this.loadCategories();
    shopGoodsService
      .getConfigIntegral()
      .then(({ app_config_credit }) => runInAction(() => (this.isDeduction = Number(app_config_credit.rebate_mode) === 1)), this.tell);
  }

  loadTemplates() {
    return this.take('templates', shopGoodsService.getAvailableList(), templates => (this.templates = templates));
  }

  loadCategories() {
    const enabled = shopGoodsService.goodsCategoryList({ page: 1, page_size: 100, is_enable: 1 });
    return this.take('categories', enabled, ({ list }) => (this.categories = list));
  }

  /**
   * Keeps earlier choices when a reload fails. The name is removed before it is added, so two
   * failures of templates leave one entry in missing, and a later success removes it.
   */
  private async take<T>(name: Choices, answer: Promise<T>, keep: (value: T) => void) {
    try {
      const value = await answer;
      runInAction(() => {
        keep(value);
        this.missing = this.missing.filter(other => other !== name);
      });
    } catch (error) {
      this.tell(error);
      runInAction(() => (this.missing = [...this.missing.filter(other => other !== name), name]));
    }
  }

  private async loadGoods() {
    const { goods_id = 0, spec_list } = this.params;
    try {
      const goods = await shopGoodsService.getGoodsDetail({ id: goods_id });
      runInAction(() => (this.goods = this.isClone ? cloneRecord(goods, this.kind, spec_list) : goods));
      return true;
    } catch (error) {
      // Told before closing, because tell is silent once the screen isn't on top.
      this.tell(error);
      this.screen.close();
      return false;
    }
  }

  private tell(error: unknown) {
    if (this.screen.isOnTop()) Toast.errorHandle(error);
  }

  get fault() {
    return faultOf(this.goods, this.kind.checks);
  }

  /**
   * Doesn't look at fault, so the caller has to. If the request throws, the draft is not dropped
   * and can still be restored.
   */
  async save() {
    const { kind, isNew, isClone } = this;
    const goods = payload(this.goods, kind, { isNew, isClone });
    await tellOfChange(isNew ? shopGoodsService.goodsAdd(goods) : shopGoodsService.goodsUpdate(goods), () =>
      merchantGoodsChanged(kind.source_type),
    );
    if (isNew) await this.dropDraft();
  }

  /**
   * The result tells the caller whether the draft was kept.
   */
  saveDraft() {
    return this.kept.save(this.goods);
  }

  /** A copy of other goods has nothing to do with the draft of new ones. */
  async dropDraft() {
    if (!this.isClone) await this.kept.remove();
  }
}
