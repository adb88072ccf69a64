import { AuthPageName } from '~/config/pageNames';
import { navigationRef } from './navigationRef';

const openRoutes = () =>
  (navigationRef.current?.isReady() ? navigationRef.current.getRootState()?.routes : undefined)?.map(({ name }) => name) ?? [];

export interface Asker {
  token: string;
  turn: number;
}

/**
 * Tells for a 401 whether it speaks of the present. That of an earlier session doesn't. A visitor who has come to the
 * sign-in or left it since they asked isn't sent there again: it would empty the form, or bring back what they closed.
 */
function watch(isOpen: () => boolean) {
  let turns = 0;
  let wasOpen = false;
  /** How often it has opened or closed. Called whenever other screens show, so that it misses none. */
  function turn() {
    if (isOpen() !== wasOpen) turns += 1;
    wasOpen = isOpen();
    return turns;
  }
  return {
    isOpen,
    turn,
    /** Noted with each request. */
    asker: (token: string): Asker => ({ token, turn: turn() }),
    isPresent(asker: Asker, token: string) {
      if (token !== '' || asker.token !== '') return asker.token === token;
      return asker.turn === turn() && !isOpen();
    },
  };
}

const signInRoutes: readonly string[] = Object.values(AuthPageName);
/** Other pages may lie above it for a moment. */
export const signInWatch = watch(() => openRoutes().some(name => signInRoutes.includes(name)));

export const merchantLogin = 'ShopAuthLogin';
/** It stays below the dashboard, so only the top counts. */
export const merchantLoginWatch = watch(() => openRoutes().at(-1) === merchantLogin);
