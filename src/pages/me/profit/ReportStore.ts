import { makeAutoObservable, observableRef } from 'mobx';
import { userStore } from '~/stores/userStore';
import { allPlatforms, type Platform } from './platforms';

/** Today, yesterday, this month and last month, as the store keeps them. */
export const periodRecords = ['profit_today', 'profit_yesterday', 'profit_moon', 'profit_lastmoon'] as const;

type Source = Pick<typeof userStore, 'getProfitDetail' | (typeof periodRecords)[number]>;

/** Which platform's figures each tab of the income report shows. A refused choice goes back to that of the shown figures. */
export class ReportStore {
  /** What the tabs' pickers read. */
  chosen: readonly Platform[] = periodRecords.map(() => allPlatforms);
  /** Chosen last, on any tab. */
  platform = allPlatforms;
  /** Whose figures stand in each tab. */
  private shown = [...this.chosen];
  private waiting = new Set<number>();

  constructor(private readonly source: Source = userStore) {
    const plain = { source: false, shown: false, waiting: false } as const;
    makeAutoObservable<this, keyof typeof plain>(this, { ...plain, chosen: observableRef, platform: observableRef }, { autoBind: true });
  }

  /** Loads a tab that has no figures yet, for all platforms. */
  async visit(tab: number) {
    const name = periodRecords[tab];
    if (name && !this.waiting.has(tab) && Object.keys(this.source[name]).length === 0) await this.load(tab, allPlatforms);
  }

  async choose(tab: number, platform: Platform) {
    this.setPlatform(platform);
    const isLoaded = await this.load(tab, platform);
    if (isLoaded === false && this.platform === platform) this.setPlatform(this.shown[tab]);
  }

  private setPlatform(platform = allPlatforms) {
    this.platform = platform;
  }

  private setChosen(tab: number, platform = allPlatforms) {
    this.chosen = this.chosen.map((old, index) => (index === tab ? platform : old));
  }

  private async load(tab: number, platform: Platform) {
    this.setChosen(tab, platform);
    this.waiting.add(tab);
    const isLoaded = await this.source.getProfitDetail({ date: tab + 1, type: platform.code });
    if (isLoaded === undefined) return undefined; // a newer choice decides
    this.waiting.delete(tab);
    if (isLoaded) this.shown[tab] = platform;
    else this.setChosen(tab, this.shown[tab]);
    return isLoaded;
  }
}
