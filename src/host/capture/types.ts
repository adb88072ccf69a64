import type { View } from 'react-native';

export interface CaptureOptions {
  /** Pixels of the picture. */
  width: number;
  height: number;
  /** All that the screen's pixels hold, in place of the size above. */
  isSharp?: boolean;
  /** 0 to 1. */
  quality: number;
}

/** Makes a JPEG picture of a view, whether the user can see it or not. Gives the file's address. */
export type CaptureView = (view: View, options: CaptureOptions) => Promise<string>;
