import type { SecureStore } from './types';

// Loaded at its first use: in a host without the module the calls reject, and the app still starts.
const store = async () => require('expo-secure-store') as typeof import('expo-secure-store');

export const secureStore: SecureStore = {
  get: async key => (await store()).getItemAsync(key),
  set: async (key, text) => (await store()).setItemAsync(key, text),
  remove: async key => (await store()).deleteItemAsync(key),
};
