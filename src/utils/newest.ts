/**
 * For requests of which only the newest counts:
 * `const turn = newest(); … const isNewest = turn(); const answer = await ask(); if (isNewest()) show(answer);`
 */
export function newest() {
  let last = 0;
  return () => {
    const own = ++last;
    return () => own === last;
  };
}
