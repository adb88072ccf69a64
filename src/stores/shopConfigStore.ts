import { makeAutoObservable, runInAction } from 'mobx';
import { shopApiClient } from '~/http/shopApiClient';
import { recordOf } from '~/utils/replies';

export interface ShopBasicInfo {
  /** 2: the shop's tasks run through the platform. */
  task_mode: number | string;
  /** Percent. */
  task_pay_rate: number | string;
  /** The account owns the shop, and may publish tasks. */
  is_master: boolean;
}

const noInfo: ShopBasicInfo = { task_mode: '1', task_pay_rate: '', is_master: false };

/** The shop's configuration on the merchant server. */
class ShopConfigStore {
  shop_basic_info = noInfo;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** A failure leaves the old values. */
  async getCommonConfig() {
    const answer = await shopApiClient.get('/api/common/config').catch(() => undefined);
    if (answer) {
      runInAction(() => {
        this.shop_basic_info = recordOf(answer, noInfo);
      });
    }
  }
}

export const shopConfigStore = new ShopConfigStore();
