import { CommonActions, StackActions, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { navigationRef } from './navigationRef';
import type { RouteName } from './routeTypes';

/** One open screen, for whatever acts on it later. All of it does nothing once the screen has been left. */
export interface Screen {
  /** The user is on this screen: it is still open and nothing was opened above it. */
  isOnTop(): boolean;
  /** The user is on this screen or on the next one above it, where something is chosen for it. */
  isInUse(): boolean;
  /** It is open, and no other screen of its name lies above it. */
  isUppermost(): boolean;
  /** Closes this screen, and the screens directly below it as long as their names are among the given ones. */
  close(...withBelow: RouteName[]): void;
  /** Takes the screens directly below it away, as long as their names are among the given ones: they are done with. */
  dropBelow(...names: RouteName[]): void;
  /** Puts another screen in the place of this one. */
  replace(name: RouteName, params?: object): void;
}

const container = () => (navigationRef.current?.isReady() ? navigationRef.current : null);

function screenOf(key?: string): Screen {
  const stack = () => container()?.getRootState();
  // Without source and target the router acts on the top screen, whichever that is by then.
  const dispatch = (action: ReturnType<typeof StackActions.pop | typeof StackActions.replace>) =>
    container()?.dispatch({ ...action, source: key, target: stack()?.key });

  return {
    isOnTop() {
      // While a tab begins, the frame around it still passes for the current screen.
      return container()?.getCurrentRoute()?.key === key || stack()?.routes.at(-1)?.key === key;
    },

    isInUse() {
      return (
        stack()
          ?.routes.slice(-2)
          .some(route => route.key === key) ?? false
      );
    },

    isUppermost() {
      const routes = stack()?.routes ?? [];
      const own = routes.find(route => route.key === key);
      return own !== undefined && routes.findLast(({ name }) => name === own.name) === own;
    },

    close(...withBelow) {
      const routes = stack()?.routes ?? [];
      const index = routes.findIndex(route => route.key === key);
      if (index <= 0) return; // left already, or the app's last screen
      const staying = routes.slice(0, index).findLastIndex(route => !withBelow.some(name => name === route.name));
      dispatch(StackActions.pop(index - staying));
    },

    dropBelow(...names) {
      const state = stack();
      const index = state?.routes.findIndex(route => route.key === key) ?? -1;
      if (!state || index <= 0) return;
      const staying = state.routes.slice(0, index).findLastIndex(route => !names.some(name => name === route.name));
      // The app's first screen stays.
      const routes = [...state.routes.slice(0, Math.max(staying, 0) + 1), ...state.routes.slice(index)];
      if (routes.length < state.routes.length) {
        container()?.dispatch({ ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }), target: state.key });
      }
    },

    replace(name, params) {
      if (stack()?.routes.some(route => route.key === key)) dispatch(StackActions.replace(name, params));
    },
  };
}

/** The screen that the user is on right now, for code outside the screens. */
export const topScreen = () => screenOf(container()?.getCurrentRoute()?.key);

/**
 * The screen that calls it, also where a late answer or a dialog acts on it:
 * `await save(); screen.close();` closes no other screen when the user has gone back meanwhile. What a late answer opens
 * asks first: `if (screen.isOnTop()) navigationService.goToRoute(…)`. A tab page can't be closed or replaced.
 */
export function useScreen(): Screen {
  const { key } = useRoute();
  return useMemo(() => screenOf(key), [key]);
}
