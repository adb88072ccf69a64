/** The kinds whose state comes as an event. */
export type PrivilegeKind = 'CAMERA' | 'PHOTOS' | 'LOCATION';

/** An iPhone's permissions. 2 means denied, every other state allowed. */
export interface PrivilegesCheck {
  readonly appName: string;
  /** The phone has a home indicator, and screens need space below their bottom bars. */
  readonly isIPhoneX: boolean;
  checkCamera(): void;
  checkPhotos(): void;
  checkMicrophone(): void;
  checkLocation(): void;
  checkContact(): void;
  /** Opens the system's page where the user grants access. */
  requestAuthorizationForiOS(): void;
  /** The size of the app's cached files, as the host words it. */
  getAllFilesSizeForIosWith(done: (size: string) => void): void;
  on(kind: PrivilegeKind, listener: (state: number) => void): () => void;
}
