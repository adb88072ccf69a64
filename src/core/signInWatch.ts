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
  let turn = 0;
  let wasOpen = false;
  const signIn = {
    isOpen,
    /** How often it has opened or closed. Called whenever other screens show, so that it misses none. */
    turn() {
      if (isOpen() !== wasOpen) turn += 1;
      wasOpen = isOpen();
      return turn;
    },
    /** Noted with each request. */
    asker: (token: string): Asker => ({ token, turn: signIn.turn() }),
    isPresent: (asker: Asker, token: string) => asker.token === token && (token !== '' || (asker.turn === signIn.turn() && !isOpen())),
  };
  return signIn;
}

const signInRoutes: readonly string[] = Object.values(AuthPageName);
/** Other pages may lie above it for a moment. */
export const signInWatch = watch(() => openRoutes().some(name => signInRoutes.includes(name)));

export const merchantLogin = 'ShopAuthLogin';
/** It stays below the dashboard, so only the top counts. */
export const merchantLoginWatch = watch(() => openRoutes().at(-1) === merchantLogin);
