import { AuthPageName, QdzPageName } from '~/config/pageNames';
import { navigationRef } from './navigationRef';

const openRoutes = () => (navigationRef.current?.isReady() ? navigationRef.current.getRootState()?.routes : undefined) ?? [];

export interface Asker {
  token: string;
  turn: number;
  /** The key of the top screen. */
  screen?: string;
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
    asker: (token: string): Asker => ({ token, turn: turn(), screen: openRoutes().at(-1)?.key }),
    isPresent(asker: Asker, token: string) {
      if (token !== '' || asker.token !== '') return asker.token === token;
      return asker.turn === turn() && !isOpen();
    },
  };
}

const signInRoutes = Object.values(AuthPageName);
const signInRoute = ({ name }: { name: string }) => signInRoutes.find(route => route === name);

/** Other pages may lie above it for a moment. */
export const signInWatch = watch(() => openRoutes().some(signInRoute));

/** The sign-in that a visitor has left open below the page that asked, as long as they are on that page. */
export function signInBelow(asker: Asker, token: string) {
  const routes = openRoutes();
  const top = routes.at(-1);
  if (token !== '' || asker.token !== '' || !top || top.key !== asker.screen) return undefined;
  // The agreements are read from the form.
  if (signInRoute(top) || top.name === QdzPageName.Linker) return undefined;
  return routes.map(signInRoute).findLast(Boolean);
}

export const merchantLogin = 'ShopAuthLogin';
/** It stays below the dashboard, so only the top counts. */
export const merchantLoginWatch = watch(() => openRoutes().at(-1)?.name === merchantLogin);
