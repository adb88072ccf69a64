import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import { type ShopDataPeriod, type ShopDataReport, shopDataService } from '~/services/shopDataService';
import { newest } from '~/utils/newest';
import { type TrendKey, trendOf } from './trends';

/** The shop's figures of one period. */
export class ShopDataStore {
  /** What is shown, with its period: a refused change of the period leaves both. */
  shown?: { period: ShopDataPeriod; report: ShopDataReport } = undefined;
  /** The period that was asked for last. */
  wanted: ShopDataPeriod = 2;
  hasFailed = false;
  private readonly turn = newest();

  constructor() {
    makeAutoObservable<this, 'turn'>(this, { shown: observableRef, turn: false }, { autoBind: true });
  }

  /** The same trends until the next answer, so that their charts rest. */
  get trends() {
    const report = this.shown?.report;
    const trend = (key: TrendKey) => report && trendOf(report, key);
    return { pay: trend('pay'), order: trend('order'), view: trend('view') };
  }

  async load(period = this.wanted) {
    const isNewest = this.turn();
    this.wanted = period;
    const tell = failureTeller();
    try {
      const report = await shopDataService.getShopData({ type: period });
      if (isNewest()) runInAction(() => Object.assign(this, { shown: { period, report }, hasFailed: false }));
    } catch (error) {
      if (!isNewest()) return;
      runInAction(() => {
        this.wanted = this.shown?.period ?? period;
        this.hasFailed = true;
      });
      tell(error);
    }
  }
}
