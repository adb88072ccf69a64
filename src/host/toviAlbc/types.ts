/** The shopping SDK of Taobao. */
export interface ToviAlbc {
  /** Opens a Taobao address: authorisation, coupon or goods. */
  authByUrl(url: string): void;
  openShopCar(): void;
  getCoupon(argument: unknown): unknown;
}
