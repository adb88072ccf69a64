// biome-ignore lint/correctness/useReactNativePlatformComponents: only asked on Android
import { PermissionsAndroid, Platform } from 'react-native';
import type { Permissions } from './types';

/** From Android 13 on the system always refuses this one, and saving the app's own pictures needs no permission. */
const isObsolete = (permission: string) => permission === 'WRITE_EXTERNAL_STORAGE' && Number(Platform.Version) >= 33;

export const permissions: Permissions = {
  async request(permission, rationale) {
    if (isObsolete(permission)) return 'granted';
    return PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS[permission], rationale);
  },
};
