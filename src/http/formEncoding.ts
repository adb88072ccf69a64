/**
 * Form encoding with nesting in brackets: `key[sub]=value`, `key[0]=value`. A null is sent as an empty value, an
 * empty list or record not at all.
 */
export function encodeForm(params: object): string {
  const pairs: string[] = [];
  const add = (key: string, value: unknown) => {
    if (value === undefined || typeof value === 'function') return;
    if (value instanceof Date) add(key, value.toISOString());
    else if (typeof value === 'object' && value !== null) {
      for (const [name, member] of Object.entries(value)) add(`${key}[${name}]`, member);
    } else pairs.push(`${encodeURIComponent(key)}=${encodeURIComponent(String(value ?? ''))}`);
  };
  for (const [key, value] of Object.entries(params)) add(key, value);
  return pairs.join('&');
}
