import { Toast } from '~/feedback/Toast';
import { apiClient } from '~/http/apiClient';
import type { ApiError } from '~/http/types';

/** Tells the server where this phone gets its notifications. Shows a failure and never rejects. */
export const uploadRegistionId = (id: string) =>
  apiClient.post('/tbk/jpush/registerid', { registionId: id }).catch((error: ApiError | string) => Toast.errorHandle(error));
