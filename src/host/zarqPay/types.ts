export interface WxPayRequest {
  partnerId: string;
  prepayId: string;
  package: string;
  nonceStr: string;
  timeStamp: string;
  sign: string;
}

/** "9000" means paid. */
export interface AliPayAnswer {
  resultStatus: string;
}

/** 0 means paid. */
export interface WxPayAnswer {
  errCode: number;
}

export interface ZarqPayEvents {
  /** Android. */
  AliPayResult: AliPayAnswer;
  /** Android. */
  WXPayResult: WxPayAnswer;
  /** iPhones: the app was opened by a link. */
  APPLINKS: Record<string, unknown>;
}

/** Hands payments to Alipay and WeChat. Only the server knows whether an order is paid: ask it when the app is active again. */
export interface ZarqPay {
  alipay(orderText: string, done: (answer: AliPayAnswer) => void): void;
  wxPay(request: WxPayRequest, done: (answer: WxPayAnswer) => void): void;
  /** Opens a WeChat mini program at a page. */
  openMiniProgramUserName(userName: string, path: string, miniType: number, extra: string, done: (...answer: unknown[]) => void): void;
  on<E extends keyof ZarqPayEvents>(event: E, listener: (payload: ZarqPayEvents[E]) => void): () => void;
}
