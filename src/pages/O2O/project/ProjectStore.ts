import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { newest } from '~/utils/newest';
import type { ProjectOrder } from './projectOrderApi';

/** One order on its own screen. Only the newest answer counts, and a failed one leaves the order that is shown. */
export class ProjectStore {
  order?: ProjectOrder = undefined;
  /** There is no order to show. */
  hasFailed = false;
  private readonly turn = newest();

  constructor(private readonly read: () => Promise<ProjectOrder>) {
    makeAutoObservable<this, 'turn' | 'read'>(this, { order: observableRef, turn: false, read: false }, { autoBind: true });
  }

  /** Rejects when the newest request has failed. */
  async load() {
    const isNewest = this.turn();
    try {
      const order = await this.read();
      if (isNewest()) runInAction(() => Object.assign(this, { order, hasFailed: false }));
    } catch (error) {
      if (!isNewest()) return;
      runInAction(() => {
        this.hasFailed = !this.order;
      });
      throw error;
    }
  }
}
