/** Texts by key that outlive the app's run. */
export interface KeyValue {
  /** Null when nothing is stored. */
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}
