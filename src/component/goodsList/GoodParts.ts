/** The parts and the cells that screens build their own goods lists from. */
export * as GoodParts from './parts';
