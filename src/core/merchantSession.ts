import { makeAutoObservable, reaction } from 'mobx';
import { appStore } from './appStore';

/**
 * The merchant who is signed in to the back-office. The token is held twice: `appStore` keeps one through restarts, which
 * counts while "自动登录" is on, and this one ends with the run.
 */
class MerchantSession {
  ofRun = '';

  constructor() {
    makeAutoObservable(this, { onChange: false, ask: false }, { autoBind: true });
  }

  /** The one that counts; empty when no merchant is signed in. */
  get token() {
    return appStore.isAutoLogin ? appStore.shopToken : this.ofRun;
  }

  begin(token: string) {
    appStore.saveShopToken(token);
    this.ofRun = token;
  }

  end() {
    appStore.deleteShopToken();
    this.ofRun = '';
  }

  /** Ticking it keeps the merchant of this run signed in, and never brings back one of an earlier run. */
  changeAutoLogin() {
    appStore.changeAutoLogin();
    if (appStore.isAutoLogin && !this.ofRun) appStore.deleteShopToken();
  }

  /** For what belongs to one merchant: `empty` runs when another one signs in, and when the session ends. */
  onChange(empty: () => void) {
    return reaction(() => this.token, empty);
  }

  /** The answer to this session; nothing when it comes after the session has changed. */
  async ask<T>(request: () => Promise<T>): Promise<T | undefined> {
    const { token } = this;
    const answer = await request();
    return token === this.token ? answer : undefined;
  }
}

export const merchantSession = new MerchantSession();
