import type { KeyValue } from './types';

// The package throws while loading when its native half is missing; here that becomes a rejection of the call.
const store = async () =>
  (require('@react-native-async-storage/async-storage') as typeof import('@react-native-async-storage/async-storage')).default;

export const keyValue: KeyValue = {
  get: async key => (await store()).getItem(key),
  set: async (key, text) => (await store()).setItem(key, text),
  remove: async key => (await store()).removeItem(key),
};
