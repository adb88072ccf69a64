import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';

export type TopLevelNavigator = NavigationContainerRef<ParamListBase>;

/** The live navigation container. Empty before the first build and while the network-error page replaces the app. */
export const navigationRef: { current: TopLevelNavigator | null } = { current: null };
