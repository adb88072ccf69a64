/** Where a file goes, and the temporary credentials for it. They must not be logged. */
export interface StorageTarget {
  accessKeyId: string;
  accessKeySecret: string;
  securityToken: string;
  /** The host name of the storage. */
  endpoint: string;
  bucket: string;
  /** The path in the bucket. */
  key: string;
}

export interface StorageOptions {
  onProgress?: (percent: number) => void;
  signal?: AbortSignal;
}

/** Puts files into the operator's object storage. */
export interface ObjectStorage {
  /** Fulfils with the file's public address. */
  upload(path: string, target: StorageTarget, options?: StorageOptions): Promise<string>;
}

/** The host's module `ObjectStorage`; `id` is the app's own name for an upload. */
export interface StorageModule {
  upload(
    request: StorageTarget & { id: number; path: string; maxRetryCount: number; requestTimeout: number; resourceTimeout: number },
    done: (error: string | null) => void,
  ): void;
  cancel(id: number): void;
}

/** Sent as the event "ObjectStorageProgress". */
export interface StorageProgress {
  id: number;
  currentSize: number;
  totalSize: number;
}
