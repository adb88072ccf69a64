/** Phones know no clicks. */
export function dropClicks(_isStray: () => boolean) {}
