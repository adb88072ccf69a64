/*
 * Loads one shop's details for ShopIndex and lets only the latest request have an effect, whether
 * it succeeds or fails.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { newest } from '~/utils/newest';
import { type MallShopInfo, zyShopApi } from './zyShopApi';

/** What one shop front knows of its shop. */
export class ZyShopStore {
  shopInfo: MallShopInfo | undefined = undefined;

  private readonly turn = newest();

  constructor() {
    makeAutoObservable<this, 'turn'>(this, { shopInfo: observableRef, turn: false }, { autoBind: true });
  }

  /** `onFailure` runs when the reason has been read. */
  async getShopInfo(params: { shop_id?: number | string }, onFailure: () => void) {
    const isNewest = this.turn();
    const tell = failureTeller();
    // Cleared first, so the name and pictures of the previous shop don't stand over the next one.
    this.shopInfo = undefined;
    try {
      const info = await zyShopApi.shopInfoData(params);
      // Code after an await no longer runs inside the MobX action, hence the wrapper.
      runInAction(() => {
        if (isNewest()) this.shopInfo = info;
      });
    } catch (error) {
      if (!isNewest()) return;
      tell(error);
      setTimeout(() => {
        // Asked again after the wait: a request begun within those two seconds cancels onFailure.
        if (isNewest()) onFailure();
      }, 2000);
    }
  }
}
