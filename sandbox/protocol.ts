/** The wire protocol as the operator's server sees it. Written apart from the app's client, so that each checks the other. */
import { createCipheriv, createHash } from 'node:crypto';
import { settings } from '../src/config/settings';

export type Param = string | Param[] | { [key: string]: Param };
export type Params = { [key: string]: Param };

/**
 * Without a prototype, a field named `__proto__` is a key like others, and lookups in `parseForm`
 * find nothing inherited.
 */
const emptyRecord = (): Params => Object.create(null);

/** Turns `filter[a]=1&list[0]=x&tags[]=y` into nested records and lists. */
export function parseForm(text: string): Params {
  const root = emptyRecord();
  for (const [name, value] of new URLSearchParams(text)) {
    const head = name.split('[', 1)[0] ?? name;
    const path = [head, ...[...name.slice(head.length).matchAll(/\[([^\]]*)\]/g)].map(match => match[1] ?? '')];
    const last = path.pop() ?? '';
    let target = root;
    for (const key of path) {
      // A plain value gives way to a record: `a=1&a[b]=2` keeps only `b`.
      if (typeof target[key] !== 'object') target[key] = emptyRecord();
      target = target[key] as Params;
    }
    // Empty brackets append: `tags[]=x&tags[]=y` gets the keys 0 and 1. A name that is empty as a
    // whole stays an empty key.
    target[last === '' && path.length > 0 ? String(Object.keys(target).length) : last] = value;
  }
  // Converts the members only, so the root stays a record even when its names are 0 and 1.
  for (const key of Object.keys(root)) root[key] = withLists(root[key] as Param);
  return root;
}

/** Records whose keys count up from 0 were lists, however long. */
function withLists(value: Param): Param {
  if (typeof value === 'string') return value;
  const entries = Object.entries(value).map(([key, member]) => [key, withLists(member)] as const);
  // Number keys come out in ascending order however they were sent, so `l[1]` before `l[0]` still
  // makes a list, while 0 and 2 stay a record.
  if (entries.every(([key], index) => key === String(index))) return entries.map(([, member]) => member);
  return Object.assign(emptyRecord(), Object.fromEntries(entries));
}

const byCodeUnit = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

function flatten(value: Param): string {
  if (typeof value === 'string') return value;
  const pairs = Object.entries(value).map(([key, member]) => `${key}=${flatten(member)}`);
  // Lists keep their order, since sorting as text would put `10=` before `2=`. Records are sorted,
  // so the order of sending does not change the sign.
  return (Array.isArray(value) ? pairs : pairs.sort(byCodeUnit)).join('&');
}

export function expectedSign(params: Params): string {
  return createHash('md5')
    .update(`${settings.tenantHash}${flatten(params)}${settings.tenantHash}`, 'utf8')
    .digest('hex');
}

export function encrypt(text: string): string {
  // This cipher takes a key and a vector of 16 bytes each and throws on other lengths.
  const cipher = createCipheriv('aes-128-cbc', Buffer.from(settings.tenantHash), Buffer.from(settings.cipherVector));
  return Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]).toString('base64');
}
