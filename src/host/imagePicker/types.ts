export interface PickOptions {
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

/** One photo, cropped by the user. Fulfils with nothing when the user goes back. */
export interface ImagePicker {
  fromCamera(options: PickOptions): Promise<PickedPicture | undefined>;
  fromAlbum(options: PickOptions): Promise<PickedPicture | undefined>;
}
