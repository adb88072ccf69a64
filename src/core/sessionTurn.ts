import { appStore } from './appStore';

/**
 * For a user's data that several callers refresh: an answer counts in the session that asked for it, and unless a later
 * request was answered before. `const turn = sessionTurn(); … const counts = turn(); const answer = await ask(); if (counts()) …`
 */
export function sessionTurn() {
  let asked = 0;
  let kept = 0;
  return () => {
    const own = ++asked;
    const { token } = appStore;
    return () => {
      if (own < kept || token !== appStore.token) return false;
      kept = own;
      return true;
    };
  };
}
