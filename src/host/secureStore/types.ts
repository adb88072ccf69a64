/** The same operations as the key-value store, for secrets. Keys: letters, digits, ".", "-" and "_". */
export type { KeyValue as SecureStore } from '../keyValue/types';
