import type { BlockEntry } from './blockTypes';

/** The blocks by component id. */
export const blockTable: Record<string, BlockEntry> = {};
