import { Toast } from '~/component/feedback/Toast';
import { apiClient } from '../apiClient';
import type { ApiError } from '../types';

/** Tells the server where this phone gets its notifications. Shows a failure and never rejects. */
export const uploadRegistionId = (id: string) =>
  apiClient.post('/tbk/jpush/registerid', { registionId: id }).catch((error: ApiError | string) => Toast.errorHandle(error));
