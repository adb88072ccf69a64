/*
 * Gives access to the PrivilegesCheck module: its functions, its events by kind and two of its
 * constants. Without the module the check functions only warn.
 */
import { nativeConstant, nativeModule, onNativeEvent } from '../nativeModule';
import type { PrivilegesCheck } from './types';

const name = 'PrivilegesCheck';
const module = nativeModule<Omit<PrivilegesCheck, 'on' | 'appName' | 'isIPhoneX'>>(name, {
  // Passes a text, where the default would call done with nothing.
  getAllFilesSizeForIosWith: done => done(''),
});

export const privilegesCheck: PrivilegesCheck = {
  // A getter, so the constant is read at each access and not while loading.
  get appName() {
    return String(nativeConstant(name, 'appName') ?? '');
  },
  get isIPhoneX() {
    return Boolean(nativeConstant(name, 'isIPhoneX'));
  },
  checkCamera: () => module.checkCamera(),
  checkPhotos: () => module.checkPhotos(),
  checkMicrophone: () => module.checkMicrophone(),
  checkLocation: () => module.checkLocation(),
  checkContact: () => module.checkContact(),
  requestAuthorizationForiOS: () => module.requestAuthorizationForiOS(),
  getAllFilesSizeForIosWith: done => module.getAllFilesSizeForIosWith(done),
  on: (kind, listener) => onNativeEvent(name, kind, listener),
};
