export interface ImageCache {
  /** Starts loading pictures that are shown soon; failures don't matter. */
  preload(urls: string[]): void;
}
