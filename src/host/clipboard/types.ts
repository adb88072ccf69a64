export interface Clipboard {
  /** The copied text; empty when there is none. */
  get(): Promise<string>;
  set(text: string): Promise<void>;
}
