/** The shopping SDK of JD. */
export interface ToviJdlm {
  /** 200: the JD app is open; else `message` says why not. */
  openJdAppByUrl(url: string, done: (code: number, message: string) => void): void;
}
