/** Phones have nothing to mend here. */
export {};
