/*
 * Two independent lists of materials grow by appending. A load sends the stored cursor, then adds
 * the items and stores the answer's cursor in one action. A refused request rejects to the caller
 * before either has changed, so the next call asks for the same page.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import { type HotMaterial, sucaiAPI } from '~/services/sucaiAPI';

/** Share materials, page by page; each answer names the cursor of the next page. */
export class SucaiStore {
  selectedlist: HotMaterial[] = [];
  hotlist: HotMaterial[] = [];
  selected_no: number | string = 1;
  hot_no: number | string = 1;

  constructor() {
    makeAutoObservable(this, { selected_no: false, hot_no: false }, { autoBind: true });
  }

  async loadSelectedList() {
    const { item_list, min_id } = await sucaiAPI.loadSlectedGoodsData({ min_id: this.selected_no });
    runInAction(() => {
      this.selectedlist.push(...item_list);
      this.selected_no = min_id;
    });
  }

  async loadHotList() {
    const { advise_list, min_id } = await sucaiAPI.loadHotGoodsData({ min_id: this.hot_no });
    runInAction(() => {
      this.hotlist.push(...advise_list);
      this.hot_no = min_id;
    });
  }
}

export const sucaiStore = new SucaiStore();
