/*
 * Keeps one observable record that starts as loading and that the four methods replace whole, so
 * their flags change together. The methods are bound and can be passed on as callbacks.
 */
import { actionBound, makeObservable, observable } from 'mobx';

/** Which of loading view, error view, empty view and list a list screen shows. */
export interface LoadConf {
  loading: boolean;
  isLoaded: boolean;
  isError: boolean;
  isEmpty: boolean;
  /**
   * Only the initial record carries one; the records that the methods build leave it out, so
   * readers must allow for undefined.
   */
  doRefresh?: () => void;
}

/** Base of the list stores. */
export class LoadConfStore {
  loadConf: LoadConf = { loading: true, isLoaded: false, isError: false, isEmpty: false, doRefresh: () => {} };

  constructor() {
    makeObservable(this, {
      loadConf: observable,
      resetLoadConf: actionBound,
      doneError: actionBound,
      doneEmpty: actionBound,
      doneList: actionBound,
    });
  }

  resetLoadConf() {
    this.loadConf = { loading: true, isLoaded: false, isError: false, isEmpty: false };
  }

  doneError() {
    this.loadConf = { loading: false, isLoaded: true, isError: true, isEmpty: false };
  }

  doneEmpty() {
    this.loadConf = { loading: false, isLoaded: true, isError: false, isEmpty: true };
  }

  doneList() {
    this.loadConf = { loading: false, isLoaded: true, isError: false, isEmpty: false };
  }
}
