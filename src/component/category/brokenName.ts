/** Names of five or six characters stand in two lines. */
export function brokenName(name?: string | null) {
  const text = String(name ?? '');
  return text.length === 5 || text.length === 6 ? `${text.slice(0, 3)}\n${text.slice(3)}` : text;
}
