import { actionBound, compareStructural, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { failureTeller } from '~/feedback/failureTeller';
import type { ApiError } from '~/http/types';
import { idOf } from '~/utils/idOf';

export interface Page<Row, Position> {
  rows: readonly Row[];
  /** Where the next page begins: a page number or the server's cursor. Without it the list has ended. */
  next?: Position;
}

type Change<Row> = (rows: readonly Row[]) => readonly Row[];

type Request = 'first' | 'next' | 'renewal';

/**
 * The rows of a list, page by page. One request is out at a time; rows and position change only with its answer, so a
 * failed page is asked again.
 *
 * ```ts
 * const orders = new PagedStore(1, async (page, held, { status }: Query) => {
 *   const { list, total_count } = await orderApi.list({ status, page });
 *   return { rows: list, next: held + list.length < total_count ? page + 1 : undefined };
 * });
 * orders.reset({ status: 2 });
 * ```
 */
export class PagedStore<Row, Position, Query = void, Extra = unknown> {
  rows: readonly Row[] = [];
  /** "loading" awaits the first page, "more" a later one. */
  state: 'loading' | 'more' | 'ready' | 'failed' = 'loading';
  /** The newest page, with whatever else `load` returned beside its rows. */
  page?: Page<Row, Position> & Extra = undefined;

  /** What the rows were asked with; nothing after another query has failed. */
  query?: Query = undefined;
  /** What the next first page is asked with. */
  private newQuery?: Query = undefined;
  /** An answer counts only while no newer request has gone out. */
  private turn = 0;
  /** How many pages the rows came in. */
  private pages = 0;
  /** How many of their rows were left out because they came again. */
  private repeated = 0;
  /** How many pages the request that is out has to bring. */
  private wanted = 0;
  private request?: Request = undefined;
  /** Rows may have moved on the server, so the next page can't be told from the ones held. */
  private isStale = false;
  /** They have moved since the request that is out began. */
  private hasMoved = false;
  /** What was changed in place while a request was out. */
  private changes: Change<Row>[] = [];

  /**
   * `held` is how many rows stand before the page asked for. Failures show as toasts unless `onFailure` says otherwise.
   * Later pages leave out rows that are held already, as new ones in front push old ones into the next page. `keyOf` tells
   * them by something other than their `id`; rows without a key are all kept.
   */
  constructor(
    private readonly first: Position,
    private readonly load: (position: Position, held: number, query: Query) => Promise<Page<Row, Position> & Extra>,
    private readonly onFailure?: (error: ApiError) => void,
    private readonly keyOf: (row: Row) => unknown = idOf,
  ) {
    makeObservable<this, 'newQuery'>(this, {
      rows: observableRef,
      state: observable,
      page: observableRef,
      query: observableRef,
      newQuery: observableRef,
      hasMore: computed,
      reset: actionBound,
      startOver: actionBound,
      refresh: actionBound,
      renew: actionBound,
      loadMore: actionBound,
      edit: actionBound,
      clear: actionBound,
    });
  }

  private get needsFirst() {
    return !this.page || this.newQuery !== this.query;
  }

  /** Rows are expected below the last one. An empty page ends the list, whatever the server's counts say. */
  get hasMore() {
    return this.needsFirst || (this.page?.next !== undefined && this.page.rows.length > 0);
  }

  /**
   * Asks the first page of a new query, which later pages keep. The old rows stay until it is here. When it fails they go,
   * unless the query was the same: they would pass for what was asked for.
   */
  reset(query: Query) {
    this.newQuery = query;
    return this.ask('first');
  }

  /** The same for rows that must not stand under another query, not even until its answer is here. */
  startOver(query: Query) {
    this.clear();
    return this.reset(query);
  }

  /** Asks the first page again. */
  refresh() {
    return this.ask('first');
  }

  /**
   * After a change on the server: asks again for all pages held and replaces them together, so that the reader keeps
   * their place. A failure keeps the rows. Nothing happens before the first request, which will bring the change anyway.
   */
  async renew() {
    const { request } = this;
    if (!request && this.pages === 0 && this.state !== 'failed') return;
    if (request === 'first' || this.needsFirst || this.rows.length === 0) await this.ask('first');
    else await this.ask('renewal', request ? this.wanted : this.pages);
  }

  /**
   * For the end of the list: asks the next page, or again a first one that has failed. Behind an empty
   * page too, where it left a position: new rows may have come.
   */
  async loadMore() {
    if (this.request === 'renewal') this.wanted = this.pages + 1;
    if (this.state === 'loading' || this.state === 'more') return;
    if (this.needsFirst) await this.ask('first');
    else if (this.isStale) await this.ask('renewal', this.pages + 1);
    else if (this.page?.next !== undefined) await this.ask('next', this.pages + 1);
  }

  /**
   * Changes rows in place, as in `edit(rows => rows.filter(row => row.id !== id))`, without a request. An answer that is
   * on its way may not know of it yet: the change is made again on what that one brings.
   */
  edit(change: Change<Row>) {
    this.rows = change(this.rows);
    if (this.request) this.changes.push(change);
  }

  /** Rows were removed on the server, so all behind them have moved up: the next page is asked together with the ones held. */
  markMoved() {
    this.isStale = true;
    this.hasMoved = true;
  }

  /** Back to the state before the first request; what is out is dropped. */
  clear() {
    this.turn += 1;
    this.request = undefined;
    this.pages = 0;
    this.isStale = false;
    this.rows = [];
    this.page = undefined;
    this.query = this.newQuery;
    this.state = 'loading';
  }

  private async ask(request: Request, wanted = 1) {
    this.turn += 1;
    const { turn, newQuery } = this;
    const isNext = request === 'next';
    this.request = request;
    this.wanted = wanted;
    this.changes = [];
    this.hasMoved = false;
    const tell = this.onFailure ?? failureTeller();
    this.state = request === 'first' ? 'loading' : 'more';
    let pages = isNext ? this.pages : 0;
    let position = isNext ? (this.page?.next as Position) : this.first;
    let repeated = isNext ? this.repeated : 0;
    let added: readonly Row[] = [];
    /** Read anew each time: the rows may be edited meanwhile. */
    const held = () => (isNext ? [...this.rows, ...added] : added);
    try {
      let page: Page<Row, Position> & Extra;
      do {
        page = await this.load(position, held().length + repeated, newQuery as Query);
        if (turn !== this.turn) return;
        pages += 1;
        position = page.next as Position;
        const fresh = this.newOf(page.rows, held());
        repeated += page.rows.length - fresh.length;
        added = [...added, ...fresh];
        // After as many pages of nothing but held rows as the list has, the server has begun anew: the list ends.
        if (added.length === 0 && pages >= 2 * this.wanted) page = { ...page, next: undefined };
        // One such page would leave the list waiting, since it reports its end only once.
      } while (page.next !== undefined && page.rows.length > 0 && (pages < this.wanted || added.length === 0));
      runInAction(() => {
        // After an empty page the list must not see new rows, or it would report its end again at once.
        if (!isNext || added.length > 0) {
          this.rows = this.changes.reduce((rows, change) => change(rows), held());
        }
        this.page = page;
        this.pages = pages;
        this.repeated = repeated;
        this.query = newQuery;
        this.state = 'ready';
        this.request = undefined;
        this.isStale = this.hasMoved;
      });
    } catch (error) {
      if (turn !== this.turn) return;
      runInAction(() => {
        this.state = 'failed';
        this.request = undefined;
        if (request === 'renewal') this.isStale = true;
        if (compareStructural(newQuery, this.query)) return;
        // An empty list must not see new rows either.
        if (this.rows.length > 0) this.rows = [];
        this.query = undefined;
      });
      tell(error as ApiError);
    }
  }

  private newOf(rows: readonly Row[], held: readonly Row[]) {
    const { keyOf } = this;
    const keys = new Set(held.map(keyOf));
    return rows.filter(row => {
      const key = keyOf(row);
      return !key || !keys.has(key);
    });
  }
}
