import { apiClient } from '~/http/apiClient';

/** Tells the server where this phone gets its notifications. */
export const uploadRegistionId = (id: string) => apiClient.post('/tbk/jpush/registerid', { registionId: id });
