/*
 * Binds the Taobao interface to the native module ToviAlbc.
 */
import { nativeModule } from '../nativeModule';
import type { ToviAlbc } from './types';

export const toviAlbc = nativeModule<ToviAlbc>('ToviAlbc');
