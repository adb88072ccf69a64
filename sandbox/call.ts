import type { MerchantShop } from './merchantShop';
import type { Param, Params } from './protocol';
import type { MerchantRole, State } from './state';
import type { User } from './user';

/** By the file's first bytes, since the app names no type. */
function kindOf(bytes: Uint8Array): [type: string, ending: string] {
  const head = String.fromCharCode(...bytes.slice(0, 12));
  if (head.startsWith('<')) return ['image/svg+xml', 'svg'];
  if (head.startsWith('\x89PNG')) return ['image/png', 'png'];
  if (head.startsWith('\x1aE\xdf\xa3')) return ['video/webm', 'webm'];
  return head.slice(4, 8) === 'ftyp' ? ['video/mp4', 'mp4'] : ['image/jpeg', 'jpg'];
}

/** One request as the handlers see it. */
export class Call {
  constructor(
    readonly state: State,
    readonly params: Params,
    readonly files: Record<string, File>,
    /** The `X-Api-Key`; empty when signed out. */
    readonly token: string,
    readonly user: User | undefined,
    /** Of a merchant's session: the shop that it runs. */
    readonly shop: MerchantShop | undefined,
    readonly role: MerchantRole | undefined,
  ) {}

  text(name: string, absent = ''): string {
    const value = this.params[name];
    return typeof value === 'string' && value !== '' ? value : absent;
  }

  number(name: string, absent = 0): number {
    const value = Number(this.text(name, String(absent)));
    return Number.isFinite(value) ? value : absent;
  }

  list(name: string): Param[] {
    const value = this.params[name];
    return Array.isArray(value) ? value : [];
  }

  /** Keeps an uploaded picture or film and gives its address. */
  async upload(field: string): Promise<string> {
    const file = this.files[field];
    if (!file?.size) throw new Refusal(422, { [field]: '请选择文件' });
    const bytes = new Uint8Array(await file.arrayBuffer());
    const [type, ending] = kindOf(bytes);
    this.state.uploads.push({ type, bytes });
    return `{origin}/storage/uploads/${this.state.uploads.length}.${ending}`;
  }

  /** The page of a list that `page` (or `page_no`) and `page_size` ask for. */
  page<T>(items: readonly T[], size = 20): T[] {
    const length = Math.max(1, this.number('page_size', size));
    const start = (Math.max(1, this.number('page', this.number('page_no', 1))) - 1) * length;
    return items.slice(start, start + length);
  }
}

export type UserCall = Call & { readonly user: User };
export type MerchantCall = UserCall & { readonly shop: MerchantShop; readonly role: MerchantRole };

/** Handlers by "METHOD /path"; each returns the `data` of the reply or throws a `Refusal`. */
export interface Routes {
  open?: Record<string, (call: Call) => unknown>;
  signedIn?: Record<string, (call: UserCall) => unknown>;
  /** For the merchant server alone. */
  merchant?: Record<string, (call: MerchantCall) => unknown>;
  /**
   * Development-only switches: POST /__sandbox/NAME with a JSON body. A file that has some ends with `satisfies Routes` in
   * place of a type, so that the browser tests know their names.
   */
  controls?: Record<string, Control>;
}

/** Each names the fields of its own body. */
export type Control = (state: State, body: never) => void;

/** An answer with a failing code. A record of messages names the fields at fault. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly reply: string | Record<string, string>,
  ) {
    super(typeof reply === 'string' ? reply : Object.values(reply).join('\n'));
  }
}

/** An answer that is no envelope, such as the order text for the Alipay app. It always travels encrypted. */
export class PlainText {
  constructor(readonly text: string) {}
}
