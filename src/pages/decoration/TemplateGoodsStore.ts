import { SubCategoryType } from '~/config/constants';
import { LoadListBaseModel } from '~/pages/guide/LoadListBaseModel';

/** The goods under a decorated page. A page without a goods list never asks for any. */
export class TemplateGoodsStore extends LoadListBaseModel {
  /** The page has a goods list. */
  readonly isVertical: boolean;

  constructor(blockId: number | string = 0, sortKey = '') {
    super({ type: SubCategoryType.GoodModule, modId: blockId, sort: sortKey });
    this.isVertical = Boolean(blockId);
    // Else the list would open in its refreshing state.
    this.loadConf.loading = false;
  }

  override async initLoad(extra: object = {}) {
    if (!this.isVertical) return;
    try {
      await this.loadCategory();
    } catch {
      this.doneError();
      return;
    }
    await this.loadGoodData(extra);
  }

  override async loadGoodData(extra: object = {}) {
    if (this.isVertical) await super.loadGoodData(extra);
  }
}
