import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** In the view, in layout units that don't grow with the window. */
export interface ScanArea {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface CodeScannerProps {
  /** Codes outside it are left alone. */
  area: ScanArea;
  /** Gets the text of each bar code or QR code, again and again while it is held before the camera. */
  onCode(text: string): void;
  /** Lies over the camera's picture. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The back camera, reading codes. Whoever draws it has asked for the camera. */
export type CodeScanner = ComponentType<CodeScannerProps>;
