export type Permission = 'READ_PHONE_STATE' | 'ACCESS_COARSE_LOCATION' | 'WRITE_EXTERNAL_STORAGE' | 'CAMERA';

/** What the system shows when it finds that the user should learn the reason. */
export interface Rationale {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative: string;
}

export type PermissionResult = 'granted' | 'denied' | 'never_ask_again';

/** Android's runtime permissions. */
export interface Permissions {
  request(permission: Permission, rationale: Rationale): Promise<PermissionResult>;
}
