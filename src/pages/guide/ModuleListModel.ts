import { runInAction } from 'mobx';
import { noop, SubCategoryType } from '~/config/constants';
import type { ApiError } from '~/http/types';
import { LoadListBaseModel } from './LoadListBaseModel';

const missingBlock = 4003;

/** The goods of one block, or of one top category of the affiliate guide. */
export class ModuleListModel extends LoadListBaseModel {
  override async initLoad(onLoaded: (answer: { sourceType: number }) => void = noop, onMissing: () => void = noop, extra: object = {}) {
    try {
      await this.loadCategory();
    } catch (error) {
      // Without categories their placeholders would stay.
      runInAction(() => {
        this.config = { ...this.config, isShowCategory: false };
      });
      const code = Number((error as ApiError).code);
      if (this.type === SubCategoryType.GoodModule && code === missingBlock) onMissing();
      else if (code === 500) this.doneError();
      else this.doneEmpty();
      return;
    }
    await this.reloadData(false, extra);
    onLoaded({ sourceType: this._searchType });
  }
}
