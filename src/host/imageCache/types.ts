export interface ImageCache {
  /** Starts loading pictures that are shown soon; failures don't matter. */
  preload(urls: string[]): void;
  /** Bytes. */
  size(): Promise<number>;
  clear(): Promise<void>;
}
