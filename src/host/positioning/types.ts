export interface Fix {
  latitude: number;
  longitude: number;
  cityCode?: string;
  district?: string;
  address?: string;
  /** 1 together with no `cityCode`: positioning failed. */
  errorCode?: number;
}

/** Continuous positioning by the map service. */
export interface Positioning {
  /** The map service's keys of the app. */
  init(keys: { ios: string; android: string }): Promise<unknown>;
  /** Android: milliseconds between two fixes. */
  setInterval(milliseconds: number): void;
  /** iPhones: metres between two fixes. */
  setDistanceFilter(metres: number): void;
  /** iPhones: each fix carries its address. */
  setNeedsReGeocode(needed: boolean): void;
  start(): void;
  onFix(listener: (fix: Fix) => void): () => void;
}
