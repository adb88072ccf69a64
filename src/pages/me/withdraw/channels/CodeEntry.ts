const settleTime = 300;

/** Sends off each completed code once the typing has paused, one at a time. */
export class CodeEntry {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private code = '';
  private isSending = false;
  private isClosed = false;

  /** `submit` resolves whether the code was accepted. */
  constructor(
    readonly length: number,
    readonly submit: (code: string) => Promise<boolean>,
  ) {}

  take = (code: string) => {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.code = code;
      void this.send();
    }, settleTime);
  };

  mount = () => {
    this.isClosed = false;
    return () => {
      this.isClosed = true;
      clearTimeout(this.timer);
    };
  };

  private async send() {
    const { code } = this;
    if (this.isSending || code.length !== this.length) return;
    this.isSending = true;
    const isAccepted = await this.submit(code);
    this.isSending = false;
    // What was typed meanwhile had to wait.
    if (!isAccepted && !this.isClosed && this.code !== code) await this.send();
  }
}
