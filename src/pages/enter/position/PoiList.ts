import { makeAutoObservable, observableRef } from 'mobx';
import type { PoiKind } from '~/component/GaodeMap';
import { Toast } from '~/feedback/Toast';
import type { PointOfInterest } from '~/host/eventManager/types';
import { isRecord } from '~/utils/checks';

const pageSize = 10;

/** Without a name there is nothing to choose by. */
const isPlace = (entry: unknown) => isRecord(entry) && typeof entry.name === 'string' && entry.name !== '';

/** The places around the map's pin, as one search after the other brings them. */
export class PoiList {
  list: readonly PointOfInterest[] = [];
  /** Goes up with each new list. */
  round = 0;
  active = 0;
  /** Nothing has answered yet. */
  isLoading = true;
  /** The text that was typed last, and the one that found the list. */
  private typed = '';
  private keyword = '';
  private page = 1;
  private isEnd = false;
  /** Searches that are out. An answer doesn't name its own, so a further page waits for all of them. */
  private pending = 0;

  constructor() {
    makeAutoObservable<this, 'typed' | 'keyword' | 'page' | 'isEnd' | 'pending'>(
      this,
      { list: observableRef, typed: false, keyword: false, page: false, isEnd: false, pending: false },
      { autoBind: true },
    );
  }

  get chosen() {
    return this.list[this.active];
  }

  choose(index: number) {
    this.active = index;
  }

  endLoading() {
    this.isLoading = false;
  }

  /** A search begins anew, for a keyword or where the map was moved to. */
  search(keyword = '') {
    this.typed = keyword;
    this.pending += 1;
  }

  /** The page to ask for with its keyword, unless there is none. */
  nextPage() {
    if (this.isEnd || this.pending > 0 || this.list.length === 0) return undefined;
    this.pending += 1;
    return { page: this.page + 1, keyword: this.keyword };
  }

  /** False when a first page is no list: then nothing can be chosen here. */
  receive(found: unknown, kind: PoiKind): boolean {
    this.pending = Math.max(0, this.pending - 1);
    this.isLoading = false;
    if (!Array.isArray(found)) return kind === 'loadMore';
    const places: PointOfInterest[] = found.filter(isPlace);
    if (kind !== 'loadMore') {
      this.list = places;
      this.round += 1;
      this.active = 0;
      this.page = 1;
      // Nobody has scrolled a short list: its end is no news.
      this.isEnd = found.length < pageSize;
      this.keyword = this.typed;
    } else if (found.length > 0) {
      this.list = [...this.list, ...places];
      this.page += 1;
    } else {
      this.isEnd = true;
      Toast.show('没有数据了！！！');
    }
    return true;
  }
}
