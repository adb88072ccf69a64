export type PhotoSource = 'camera' | 'album';

export interface CropOptions {
  /** Of the picture after cropping. */
  width: number;
  height: number;
  /** The crop frame is a circle. */
  isRound?: boolean;
  confirmText: string;
  cancelText: string;
}

export interface PickedPicture {
  path?: string;
  filename?: string;
}

export interface PickedFile {
  path: string;
  filename: string;
}

export type Photo = PickedFile;

export interface PhotoOptions {
  /** A photo of a type that servers take stays as it is, however large. */
  fullSize?: boolean;
}

export interface ImagePicker {
  /** One photo, cropped by the user. Fulfils with nothing when the user goes back. */
  cropped(source: PhotoSource, options: CropOptions): Promise<PickedPicture | undefined>;
  /**
   * Whole photos, made small enough for an upload: at most `limit` from the album, one from the camera. Empty when the
   * user goes back. Rejects with a message for the user.
   */
  photos(source: PhotoSource, limit?: number, options?: PhotoOptions): Promise<Photo[]>;
  /** A video from the album; iPhones convert theirs to MP4. Nothing when the user goes back. Rejects with a message for the user. */
  video(): Promise<PickedFile | undefined>;
}
