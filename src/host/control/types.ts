/** Control over the browser's stand-ins for the phone: what they were asked, what they answer, which events they send. */
export interface HostControl {
  /** The latest calls, oldest first. `name` is "<facility>.<method>", for example "toviAlbc.authByUrl". */
  readonly calls: HostCall[];
  /** The arguments of each recorded call of that name. */
  callsTo(name: string): unknown[][];
  /** Sets what a call answers from now on. A function is run with the call's arguments, and may throw. */
  answer(name: string, value: unknown): void;
  /** Sends an event of the phone, for example `emit('zarqPay.APPLINKS', {…})`. */
  emit(event: string, payload?: unknown): void;
  /** Forgets calls and answers; listeners stay. */
  reset(): void;

  /** For stand-ins: records a call and gives its set answer, or `standard`. */
  call<T>(name: string, args: unknown[], standard: T): T;
  /** For stand-ins: subscribes to an event; returns the function that ends the subscription. */
  on<P>(event: string, listener: (payload: P) => void): () => void;
}

export interface HostCall {
  name: string;
  args: unknown[];
}
