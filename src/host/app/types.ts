import type { ComponentType } from 'react';

export type AppState = 'active' | 'background' | 'inactive';

export interface HostApp {
  /** Read it at each use: tests and the browser can switch it. */
  os: 'android' | 'ios';
  /** The version name, as the app's store shows it. */
  readonly version: string;
  /** The app's name, as the phone shows it. */
  readonly displayName: string;
  exitApp(): void;
  /** The newest handler is asked first; true means that it took the press. Returns the function that removes it. */
  onBackKey(handler: () => boolean): () => void;
  onStateChange(listener: (state: AppState) => void): () => void;
  hideSplash(): void;
  /** Names the component that fills the app's window. */
  registerRoot(name: string, component: ComponentType): void;
  canOpenURL(url: string): Promise<boolean>;
  /** Hands an address to the app that serves it; rejects when none does. */
  openURL(url: string): Promise<void>;
}
