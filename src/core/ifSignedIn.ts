import { appStore } from './appStore';

/**
 * For calls that nobody tapped for, such as whether the goods are a favourite: signed out there is no answer, where asking
 * would lead the visitor away to sign-in. `const status = await ifSignedIn(() => favoriteApi.getStatus(id)) ?? false`
 */
export async function ifSignedIn<T>(ask: () => Promise<T>): Promise<T | undefined> {
  const { token } = appStore;
  if (!token) return undefined;
  const answer = await ask();
  return token === appStore.token ? answer : undefined; // another user's by now
}
