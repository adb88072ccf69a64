import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions, NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { TabName } from './tabState';

/** How a feature registers a screen: its code loads when the route is first opened. */
export interface RouteEntry {
  // biome-ignore lint/suspicious/noExplicitAny: a screen's own properties are checked where it is written, see ScreenProps
  load: () => Promise<{ default: ComponentType<any> }>;
  options?: NativeStackNavigationOptions;
  /** Given to the screen besides its parameters. */
  initialParams?: object;
}

/** The table of all routes. `app/routes.ts` fills it in, so that this folder knows the names and imports no screen. */
// biome-ignore lint/suspicious/noEmptyInterface: declared again where the routes are known
export interface Routes {}

/** A route to open: one of the stack, the tab frame or one of its tabs. */
export type RouteName = keyof Routes | 'App' | TabName;

/** One entry for each route of a feature's parameter list. */
export type RouteMap<Params> = { [Name in keyof Params]: RouteEntry };

export interface ScreenProps<Params extends object, Name extends keyof Params> {
  navigation: NativeStackNavigationProp<Params & ParamListBase, Extract<Name, string>>;
  route: RouteProp<Params & ParamListBase, Extract<Name, string>>;
}
