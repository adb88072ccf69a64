/** Names of five or six characters stand in two lines. */
export const brokenName = (name = '') => (name.length === 5 || name.length === 6 ? `${name.slice(0, 3)}\n${name.slice(3)}` : name);
