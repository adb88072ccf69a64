export interface Metrics {
  /** The app's window in layout units. */
  size: { width: number; height: number };
}
