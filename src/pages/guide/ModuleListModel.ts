import { makeObservable, observable, runInAction } from 'mobx';
import { SubCategoryType } from '~/config/constants';
import type { ApiError } from '~/http/types';
import { type GoodsListOptions, LoadListBaseModel } from './LoadListBaseModel';

const missingBlock = 4003;

/** The goods of one block, or of one top category of the affiliate guide. */
export class ModuleListModel extends LoadListBaseModel {
  /** The server knows no such block. */
  isMissing = false;

  constructor(options: GoodsListOptions) {
    super(options);
    makeObservable(this, { isMissing: observable });
  }

  protected override async prepare() {
    try {
      await this.loadCategory();
    } catch (error) {
      runInAction(() => {
        // Without categories their placeholders would stay.
        this.config = { ...this.config, isShowCategory: false };
        this.isMissing = this.type === SubCategoryType.GoodModule && Number((error as ApiError).code) === missingBlock;
      });
      throw error;
    }
  }
}
