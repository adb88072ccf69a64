import { SubCategoryType } from '~/config/constants';
import { LoadListBaseModel } from '~/pages/guide/LoadListBaseModel';

/** The goods under a decorated page. */
export class TemplateGoodsStore extends LoadListBaseModel {
  /** The page has a goods list. */
  readonly isVertical: boolean;

  constructor(blockId: number | string = 0, sortKey = '') {
    super({ type: SubCategoryType.GoodModule, modId: blockId, sort: sortKey });
    this.isVertical = Boolean(blockId);
  }
}
