/*
 * Loads one period and keeps it as observable state with its participants, winners and reminder.
 * `load` works out the status from the device's clock and then starts the user lists which that
 * status calls for. When loads overlap, only the newest may change the period.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import { type LuckyCycle, LuckyCycleStatus, type LuckyUser, luckyApi } from '~/services/luckyApi';
import { PagedStore } from '~/stores/PagedStore';
import { newest } from '~/utils/newest';
import { statusAt } from './luckyClock';

const pageSize = 16;
/**
 * Winners are fetched as one page, so this is the most that can be shown.
 */
const mostWinners = 1000;

/** One period of a lucky group-buy, as its screen shows it. */
export class LuckyPeriod {
  /**
   * 'failed' is only for a period that never loaded.
   */
  state: 'loading' | 'failed' | 'ready' = 'loading';
  goodsData: LuckyCycle | undefined = undefined;
  luckUsers: readonly LuckyUser[] = [];
  isBooking = false;

  /** Failures show nothing: the grid keeps what it had. */
  readonly joinUsers = new PagedStore(
    1,
    async (page: number, held) => {
      // With 32 rows held, 16 more and a total of 50, page 4 follows; its two rows reach 50 and
      // end the list.
      const { list, total } = await luckyApi.FetchUsers({ cycle_id: this.id, page, page_size: pageSize });
      return { rows: list, next: held + list.length < total ? page + 1 : undefined };
    },
    noop,
  );

  private turn = newest();

  constructor(
    private id: number | string,
    private type: number | string = '1',
  ) {
    makeAutoObservable<this, 'id' | 'type' | 'turn'>(
      this,
      { goodsData: observableRef, luckUsers: observableRef, joinUsers: false, id: false, type: false, turn: false },
      { autoBind: true },
    );
  }

  /** Fulfils with the period, or with nothing after a failure, which leaves what is shown. */
  async load() {
    const isNewest = this.turn();
    // A retry shows loading again, but a period on show stays.
    if (this.state === 'failed') this.state = 'loading';
    try {
      const answer = await luckyApi.FetchGoodsDetail({ cycle_id: this.id, type: this.type });
      if (!isNewest()) return undefined;
      // Date.now() counts milliseconds, statusAt is given seconds.
      const cycle = { ...answer, status: statusAt(answer, Date.now() / 1000) };
      runInAction(() => {
        this.goodsData = cycle;
        this.isBooking = cycle.isBooking;
        this.state = 'ready';
      });
      // Must come before the lists are asked for, since they read this.id.
      this.id = cycle.id;
      this.type = 1;
      // Relies on the order of the status numbers.
      if (cycle.status >= LuckyCycleStatus.running) void this.joinUsers.refresh();
      if (cycle.status === LuckyCycleStatus.revealed) void this.loadWinners();
      return cycle;
    } catch {
      if (!isNewest()) return undefined;
      runInAction(() => {
        const { goodsData: shown } = this;
        // The period on show goes on by the clock.
        if (shown) this.goodsData = { ...shown, status: statusAt(shown, Date.now() / 1000) };
        else this.state = 'failed';
      });
      return undefined;
    }
  }

  /** The first participants again, or more of them. */
  getJoinUsers(reset: boolean) {
    void (reset ? this.joinUsers.refresh() : this.joinUsers.loadMore());
  }

  async toggleBooking() {
    // Type 2 cancels, 1 sets. The flag turns only after the service has accepted.
    const wasBooked = this.isBooking;
    try {
      await luckyApi.BookingAct({ cycle_id: this.id, type: wasBooked ? 2 : 1 });
    } catch (error) {
      return Toast.errorHandle(error);
    }
    Toast.show(wasBooked ? '活动开始提醒已取消，你可能会抢不到哦' : '我们已为你设定活动开始提醒，\n系统将会在开始后发送提醒通知');
    runInAction(() => (this.isBooking = !wasBooked));
  }

  /**
   * A failure keeps the winners already held.
   */
  private async loadWinners() {
    const answer = await luckyApi.FetchUsers({ cycle_id: this.id, page: 1, page_size: mostWinners, is_win: 1 }).catch(() => undefined);
    if (answer) runInAction(() => (this.luckUsers = answer.list));
  }
}
