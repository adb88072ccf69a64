import type { ApiError } from './types';

/** No refusal: the server may have done what it was asked for. */
export const hasNoAnswer = (error: unknown) => Number((error as ApiError).code) === 500;
