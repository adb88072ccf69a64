import type { ApiError } from '~/http/types';

/** The server's answer for goods that aren't sold any more. */
export const isGone = (error: unknown) => Number((error as ApiError | undefined)?.code) === 4004;
