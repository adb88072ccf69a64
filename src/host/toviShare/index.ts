/*
 * Binds sharing to its native module, with fallbacks that answer -1.
 */
import { nativeModule, notSupported } from '../nativeModule';
import type { ShareDone, ToviShare } from './types';

/**
 * The share methods differ in their number of arguments, but each takes its callback last.
 */
const fail = (...args: unknown[]) => (args.at(-1) as ShareDone)(-1, notSupported);

export const toviShare = nativeModule<ToviShare>('ToviShare', {
  share: fail,
  shareboard: fail,
  shareForIosSystemWithImageUrl: fail,
  shareMiniProgramToPlatformType: fail,
  auth: (_platform, done) => done(-1, {}),
  isInstall: (_platform, done) => done(-1, false),
});
