/*
 * Passes text to and from expo-clipboard, which is loaded at its first use.
 */
import type { Clipboard } from './types';

const system = async () => require('expo-clipboard') as typeof import('expo-clipboard');

export const clipboard: Clipboard = {
  get: async () => (await system()).getStringAsync(),
  async set(text) {
    await (await system()).setStringAsync(text);
  },
};
