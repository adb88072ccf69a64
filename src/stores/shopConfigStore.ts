/*
 * Holds the merchant server's basic shop configuration for observers, and goes back to
 * `noBasicInfo` at each change of the merchant session. A load swaps in the whole answer at once.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { merchantSession } from '~/core/merchantSession';
import { noBasicInfo, shopGoodsService } from '~/services/shopGoodsService';
import { newest } from '~/utils/newest';

/** The shop's configuration on the merchant server. */
class ShopConfigStore {
  shop_basic_info = noBasicInfo;
  private readonly turn = newest();

  constructor() {
    makeAutoObservable<this, 'turn'>(this, { shop_basic_info: observableRef, turn: false }, { autoBind: true });
    merchantSession.onChange(() => runInAction(() => (this.shop_basic_info = noBasicInfo)));
  }

  /** A failure leaves the old values. */
  async getCommonConfig() {
    // Taken before the request: of two overlapping loads the one started last wins, even when the
    // other's answer comes after it.
    const isNewest = this.turn();
    const info = await merchantSession.ask(shopGoodsService.getCommonConfig).catch(() => undefined);
    if (info && isNewest()) runInAction(() => (this.shop_basic_info = info));
  }
}

export const shopConfigStore = new ShopConfigStore();
