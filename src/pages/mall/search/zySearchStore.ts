/*
 * Holds the user's past search words for GoodSearchPage, and loads or clears them through one
 * private method, ask. Both actions share one turn, so the answer to an earlier request is dropped
 * once a later one has begun.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { ifSignedIn } from '~/core/ifSignedIn';
import { renewAtSignIn } from '~/core/nextUser';
import { makerGoodSearchApi } from '~/services/makerGoodSearchApi';
import { newest } from '~/utils/newest';

/** What the user has searched for in the mall. The server keeps it; a failure leaves what is shown. */
class ZySearchStore {
  recordsList: readonly string[] = [];

  private readonly turn = newest();

  constructor() {
    renewAtSignIn(this);
    makeAutoObservable<this, 'turn' | 'ask'>(this, { recordsList: observableRef, turn: false, ask: false }, { autoBind: true });
  }

  fetchRecords() {
    return this.ask(() => ifSignedIn(async () => (await makerGoodSearchApi.fetchRecords()).keyword));
  }

  deleteRecords() {
    return this.ask(async () => {
      await makerGoodSearchApi.DeleteRecords();
      return [];
    });
  }

  private async ask(request: () => Promise<string[] | undefined>) {
    // Taken before the request starts: a slow fetch can't bring back words that a later deletion
    // has cleared.
    const isNewest = this.turn();
    const words = await request().catch(() => undefined);
    // A failure gives undefined and changes nothing, whereas the empty list of a deletion is
    // truthy and is stored.
    if (words && isNewest()) runInAction(() => (this.recordsList = words));
  }
}

export const zySearchStore = new ZySearchStore();
