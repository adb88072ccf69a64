/*
 * Answers permission requests in the browser through hostControl, with 'granted' as standard.
 */
import { hostControl } from '~/host/control';
import type { PermissionResult, Permissions } from './types';

export const permissions: Permissions = {
  request: async (permission, rationale) => hostControl.call<PermissionResult>(`permissions.${permission}`, [rationale], 'granted'),
};
