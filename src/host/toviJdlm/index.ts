/*
 * Binds the JD interface to its native module, with a fallback that answers -1.
 */
import { nativeModule, notSupported } from '../nativeModule';
import type { ToviJdlm } from './types';

export const toviJdlm = nativeModule<ToviJdlm>('ToviJdlm', { openJdAppByUrl: (_url, done) => done(-1, notSupported) });
