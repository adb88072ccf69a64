import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { noop } from '~/config/constants';
import { otoGoodsApi } from '~/services/otoGoodsApi';
import type { OtoGoodsDetail, OtoLuckyUser } from '~/services/otoGoodsTypes';
import { PagedStore } from '~/stores/PagedStore';
import { HotState, LuckyState, luckyState } from './activityState';
import type { OtoGoodsStore } from './OtoGoodsStore';

const page_size = 16;
const allWinners = { page: 1, page_size: 10_000, is_win: 1 } as const;

/** Where a hot sale or a lucky group-buy stands, and who takes part in it. */
export class TimedSale {
  /** A `HotState` or a `LuckyState`. */
  state: number = HotState.before;
  winners: readonly OtoLuckyUser[] = [];
  readonly participants: PagedStore<OtoLuckyUser, number>;

  constructor(private readonly goodsStore: Pick<OtoGoodsStore, 'goods_id' | 'goods' | 'load'>) {
    const { goods_id } = goodsStore;
    this.participants = new PagedStore(
      1,
      async (page: number, held) => {
        const { list, total_count } = await otoGoodsApi.getLuckUsers({ goods_id, page, page_size });
        return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
      },
      noop,
    );
    makeAutoObservable<this, 'goodsStore'>(this, { winners: observableRef, participants: false, goodsStore: false }, { autoBind: true });
  }

  /** For each record that has been loaded. */
  follow(goods: OtoGoodsDetail) {
    if (!this.readState(goods)) return;
    void this.participants.refresh();
    if (this.state === LuckyState.drawn) void this.loadWinners();
  }

  /** A countdown has entered a new state: the server knows more about it. */
  async changed(state: number) {
    this.state = state;
    if (await this.goodsStore.load()) return;
    // Without an answer the times of the old record tell where it stands.
    if (this.goodsStore.goods) this.readState(this.goodsStore.goods);
  }

  /** The state of hot goods comes from their countdown alone. */
  private readState({ lucky_info, ...times }: OtoGoodsDetail) {
    if (lucky_info) this.state = luckyState({ ...times, lucky_info });
    return Boolean(lucky_info);
  }

  private async loadWinners() {
    try {
      const { list } = await otoGoodsApi.getLuckUsers({ goods_id: this.goodsStore.goods_id, ...allWinners });
      runInAction(() => (this.winners = list));
    } catch {
      // The block then names nobody.
    }
  }
}
