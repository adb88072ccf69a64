/*
 * Bundles the iPhone permission checks and host constants into one object of plain functions. The
 * checks take no callback: an answer arrives as an event on the host's `privilegesCheck`, so
 * subscribe before calling one.
 */
import { privilegesCheck } from '~/host/privilegesCheck';

/** An iPhone's permissions and the constants of its host. */
export const PrivilegesCheck = {
  checkCamera: () => privilegesCheck.checkCamera(),
  checkPhotos: () => privilegesCheck.checkPhotos(),
  checkMicrophone: () => privilegesCheck.checkMicrophone(),
  checkLocation: () => privilegesCheck.checkLocation(),
  checkContact: () => privilegesCheck.checkContact(),
  requestAuthorization: () => privilegesCheck.requestAuthorizationForiOS(),
  // Read at each call, not when the module loads.
  getAppName: () => privilegesCheck.appName,
  getIsIPhoneX: () => privilegesCheck.isIPhoneX,
  getFileSizeForIos: (done: (size: string) => void) => privilegesCheck.getAllFilesSizeForIosWith(done),
};
