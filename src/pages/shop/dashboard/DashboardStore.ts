import { makeAutoObservable, observableRef } from 'mobx';
import { merchantSession } from '~/core/merchantSession';
import { shopConfigStore } from '~/stores/shopConfigStore';
import { isShopRouteHidden, shopStore } from '~/stores/shopStore';
import { newest } from '~/utils/newest';
import { loadRights } from '../loadRights';
import { type ShopGeneralRecord, shopLoginService } from '../login/shopLoginService';
import { orderSource } from './shopDashboardMenus';

/** The dashboard's figures, and with them the merchant's rights. */
export class DashboardStore {
  /** Nothing before the first load of a merchant's session has succeeded. */
  record?: ShopGeneralRecord = undefined;
  /** The user has pulled the page down. */
  isPulled = false;
  private isLoading = false;
  /** The session that the record belongs to. */
  private token = '';
  private readonly turn = newest();

  constructor(
    /** `isFirst`: there is nothing else to show. */
    private readonly onFailure: (error: unknown, isFirst: boolean) => void,
    private readonly onPulled: () => void,
  ) {
    makeAutoObservable<this, 'turn' | 'onFailure' | 'onPulled'>(
      this,
      { record: observableRef, turn: false, onFailure: false, onPulled: false },
      { autoBind: true },
    );
  }

  /** What the wallet holds; zero there may only mean that it hasn't answered. */
  get money() {
    const { money } = shopStore.shopInfo;
    return Number(money) ? money : this.record?.money;
  }

  pull() {
    this.isPulled = true;
    return this.refresh();
  }

  /** Takes up a first load that failed while another screen covered the dashboard. */
  resume() {
    if (!this.record && !this.isLoading) void this.refresh();
  }

  async refresh() {
    if (!this.record || this.token !== merchantSession.token) this.begin();
    const isNewest = this.turn();
    this.isLoading = true;
    void shopStore.updateShopWallet();
    try {
      const record = await this.ask();
      if (isNewest() && record) this.show(record);
    } catch (error) {
      if (isNewest()) this.onFailure(error, !this.record);
    }
    if (isNewest()) this.end();
  }

  /** Nothing of one shop may be seen as another's. */
  private begin() {
    this.record = undefined;
    this.token = merchantSession.token;
    void shopConfigStore.getCommonConfig();
  }

  private async ask() {
    if (!(await loadRights())) return undefined;
    return merchantSession.ask(() => shopLoginService.getGeneral({ source_type: orderSource(isShopRouteHidden) }));
  }

  private show(record: ShopGeneralRecord) {
    this.record = record;
    if (this.isPulled) this.onPulled();
  }

  private end() {
    this.isLoading = false;
    this.isPulled = false;
  }
}
