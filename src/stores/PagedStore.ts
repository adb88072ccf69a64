import { actionBound, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { Toast } from '~/feedback/Toast';
import type { ApiError } from '~/http/types';

export interface Page<Row, Position> {
  rows: readonly Row[];
  /** Where the next page begins: a page number or the server's cursor. Without it the list has ended. */
  next?: Position;
}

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

  /** What the rows were asked with. */
  query?: Query = undefined;
  /** What the next first page is asked with. */
  private newQuery?: Query = undefined;
  /** An answer counts only while no newer request has gone out. */
  private turn = 0;

  /**
   * `held` is how many rows stand before the page asked for. Failures show as toasts unless `onFailure` says otherwise.
   */
  constructor(
    private readonly first: Position,
    private readonly load: (position: Position, held: number, query: Query) => Promise<Page<Row, Position> & Extra>,
    private readonly onFailure: (error: ApiError) => void = Toast.errorHandle,
  ) {
    makeObservable<this, 'newQuery'>(this, {
      rows: observableRef,
      state: observable,
      page: observableRef,
      query: observableRef,
      newQuery: observableRef,
      hasMore: computed,
      reset: actionBound,
      refresh: actionBound,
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

  /** Asks the first page of a new query, which later pages keep. The old rows stay until it is here. */
  reset(query: Query) {
    this.newQuery = query;
    return this.ask(true);
  }

  /** Asks the first page again. */
  refresh() {
    return this.ask(true);
  }

  /**
   * For the end of the list: asks the next page, or again a first one that has failed. Behind an empty
   * page too, where it left a position: new rows may have come.
   */
  async loadMore() {
    if (this.state === 'loading' || this.state === 'more') return;
    if (this.needsFirst || this.page?.next !== undefined) await this.ask(this.needsFirst);
  }

  /** Changes rows in place, as in `edit(rows => rows.filter(row => row.id !== id))`, without a request. */
  edit(change: (rows: readonly Row[]) => readonly Row[]) {
    this.rows = change(this.rows);
  }

  /** Back to the state before the first request; what is out is dropped. */
  clear() {
    this.turn += 1;
    this.rows = [];
    this.page = undefined;
    this.query = this.newQuery;
    this.state = 'loading';
  }

  private async ask(isFirst: boolean) {
    this.turn += 1;
    const { turn, newQuery } = this;
    const held = isFirst ? 0 : this.rows.length;
    const position = isFirst ? this.first : (this.page?.next as Position);
    this.state = isFirst ? 'loading' : 'more';
    try {
      const page = await this.load(position, held, newQuery as Query);
      if (turn !== this.turn) return;
      runInAction(() => {
        // After an empty page the list must not see new rows, or it would report its end again at once.
        if (isFirst) this.rows = page.rows;
        else if (page.rows.length > 0) this.rows = [...this.rows, ...page.rows];
        this.page = page;
        this.query = newQuery;
        this.state = 'ready';
      });
    } catch (error) {
      if (turn !== this.turn) return;
      runInAction(() => {
        this.state = 'failed';
      });
      this.onFailure(error as ApiError);
    }
  }
}
