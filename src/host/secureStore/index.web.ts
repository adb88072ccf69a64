import { webStore } from '../webStore';

/** A browser has no keychain: the texts lie in its storage in the clear, which serves development only. */
export const secureStore = webStore('tovi-secure.');
