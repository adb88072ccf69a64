import type { ImageRequireSource } from 'react-native';

type Table = Record<string, () => ImageRequireSource>;

/** Each picture is a module of its own, so it is loaded when it is read. */
export const picturesOf = <Key extends string>(table: Record<Key, () => ImageRequireSource>) =>
  new Proxy(table as unknown as Readonly<Record<Key, ImageRequireSource>>, { get: (_, key) => (table as Table)[key as string]?.() });
