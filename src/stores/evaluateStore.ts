import { makeAutoObservable } from 'mobx';

/** The review of an order while the user writes it. */
export class EvaluateStore {
  /** Scores from 1 to 5. */
  delivery = 5;
  attitude = 5;
  shop_content = '';
  /** Addresses of the uploaded pictures, newest first. */
  shop_image: string[] = [];
  shop_is_anonymised = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  reset() {
    this.delivery = 5;
    this.attitude = 5;
    this.shop_content = '';
    this.shop_image = [];
    this.shop_is_anonymised = false;
  }
}

export const evaluateStore = new EvaluateStore();
