import { makeAutoObservable } from 'mobx';

/** The merchant token of this run. It stands alone because both HTTP clients read it and `shopStore` builds on one of them. */
class MerchantToken {
  value = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  save(token: string) {
    this.value = token;
  }

  clear() {
    this.value = '';
  }
}

export const merchantToken = new MerchantToken();
