/*
 * Answers the permission checks in a browser. Each check is recorded through hostControl and
 * counts as allowed unless the control answers otherwise. The state isn't returned but emitted, so
 * a caller has to register with `on` before it checks.
 */
import { appJson } from '~/config/appJson';
import { hostControl } from '~/host/control';
import { notice } from '../notice';
import type { PrivilegeKind, PrivilegesCheck } from './types';

const allowed = 1;

function check(method: keyof PrivilegesCheck, kind?: PrivilegeKind) {
  const state = hostControl.call(`privilegesCheck.${method}`, [], allowed);
  // Emitted in a microtask, after the caller's own code has run on. Microphone and contacts pass
  // no kind, so no event follows them.
  if (kind) Promise.resolve().then(() => hostControl.emit(`privilegesCheck.${kind}`, state));
}

export const privilegesCheck: PrivilegesCheck = {
  appName: appJson.displayName,
  isIPhoneX: false,
  checkCamera: () => check('checkCamera', 'CAMERA'),
  checkPhotos: () => check('checkPhotos', 'PHOTOS'),
  checkMicrophone: () => check('checkMicrophone'),
  checkLocation: () => check('checkLocation', 'LOCATION'),
  checkContact: () => check('checkContact'),
  requestAuthorizationForiOS() {
    hostControl.call('privilegesCheck.requestAuthorizationForiOS', [], undefined);
    notice('打开系统授权页面');
  },
  getAllFilesSizeForIosWith(done) {
    const size = hostControl.call('privilegesCheck.getAllFilesSizeForIosWith', [], '0 KB');
    Promise.resolve().then(() => done(size));
  },
  on: (kind, listener) => hostControl.on(`privilegesCheck.${kind}`, listener),
};
