/** An answer of the carriers' service; `code` can come as text. */
export interface ShanyanAnswer {
  code: number | string;
  result?: { token?: string };
}

export interface ShanyanEvents {
  /** 1000: signed in, `result.token` is the carrier's token. */
  onekeyLoginResult: ShanyanAnswer;
  otherLogin: undefined;
  /** 1000: the native page is open. */
  openAuthLoginResult: ShanyanAnswer;
  closeShanYan: undefined;
}

/** One-tap sign-in with the phone's own number. */
export interface ToviShanyan {
  getPhoneInfo(done: (...answer: unknown[]) => void): void;
  openLoginAuth(): void;
  finishAuthActivity(done: () => void): void;
  setOnClickPrivacyListener(): void;
  on<E extends keyof ShanyanEvents>(event: E, listener: (payload: ShanyanEvents[E]) => void): () => void;
}
