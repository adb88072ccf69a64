/*
 * Binds the chat interface to the native module KeshRongCloud.
 */
import { nativeModule } from '../nativeModule';
import type { RongCloud } from './types';

export const rongCloud = nativeModule<RongCloud>('KeshRongCloud');
