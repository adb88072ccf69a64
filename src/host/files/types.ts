export type MediaKind = 'photo' | 'video';

export interface Download {
  /** The HTTP status: a refused download leaves a file too. */
  code: number;
  file: string;
}

/** The app's own files and the photo album. */
export interface Files {
  /** The part of a multipart form for a file; `append` takes it with its name. */
  formFile(path: string, name: string, type: string): Promise<Blob>;
  /** Bytes. */
  fileSize(path: string): Promise<number>;
  /**
   * Loads an address into the cache folder, over an older file of that name. Rejects when nothing arrives for 30 seconds.
   * `onProgress` gets a percentage, and is not called while the length is unknown.
   */
  download(url: string, name: string, onProgress?: (percent: number) => void): Promise<Download>;
  remove(path: string): Promise<void>;
  /** Whether the app made this file itself: a captured view or a file of its cache. */
  isOwn(path: string): boolean;
  /** Android: puts a picture into the album and gives its address there, which other apps can read. */
  copyToAlbum(path: string): Promise<string>;
  saveToAlbum(path: string, kind: MediaKind): Promise<void>;
}
