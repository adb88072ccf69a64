import type { ApiError } from './types';

/**
 * No refusal: the server may have done what it was asked for. A refusal is a record that the server sent; an `Error` comes
 * from an answer that can't be read.
 */
export const hasNoAnswer = (error: unknown) => error instanceof Error || Number((error as ApiError).code) === 500;
