import type { FitText } from './types';

/** Phones do it by themselves. */
export const fitText: FitText | undefined = undefined;
