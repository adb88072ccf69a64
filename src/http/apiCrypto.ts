/*
 * Signs outgoing parameters and decrypts replies. `GetSign` flattens a record to text through
 * `pairTexts` and `flatText`, which call each other for nested values, and hashes it between two
 * salts. `Decrypt` uses that same configured value as its AES key, so changing it affects both.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { md5 as md5Bytes } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { appJson } from '~/config/appJson';
import { settings } from '~/config/settings';

/** 32 lower-case hexadecimal digits. */
export const md5 = (text: string) => bytesToHex(md5Bytes(utf8ToBytes(text)));

function flatText(value: unknown): string {
  if (value === null || value === undefined) return '';
  if (typeof value !== 'object') return String(value);
  // List items keep their order, as sorting texts would put `10=` before `2=`. `{ ids: [5, 3] }`
  // gives `ids=0=5&1=3`.
  const pairs = pairTexts(value);
  return (Array.isArray(value) ? pairs : pairs.sort()).join('&');
}

const pairTexts = (record: object) => Object.entries(record).map(([key, value]) => `${key}=${flatText(value)}`);

/** Signature of a parameter record. Whole pairs are sorted, so `a2=1` comes before `a=1`. */
export function GetSign(record: object): string {
  const salt = appJson.CompanyhashId;
  return md5(salt + pairTexts(record).sort().join('&') + salt);
}

/** Value of an encrypted reply, or with `raw` its text. */
export function Decrypt(text: string, raw: true): string;
export function Decrypt(text: string, raw?: false): unknown;
export function Decrypt(text: string, raw = false): unknown {
  // `atob` yields one character per byte, so UTF-8 is decoded only after decryption.
  const bytes = Uint8Array.from(atob(text), char => char.charCodeAt(0));
  const plain = cbc(utf8ToBytes(appJson.CompanyhashId), utf8ToBytes(settings.cipherVector)).decrypt(bytes);
  const decoded = new TextDecoder().decode(plain);
  return raw ? decoded : JSON.parse(decoded);
}
