import { registerRootComponent } from 'expo';
import { AppRegistry, AppState, BackHandler, Linking, Platform } from 'react-native';
import { appJson } from '~/config/appJson';
import type { HostApp } from './types';

// A host without one of these modules fails when the module is loaded, so they are loaded at their first use.
const application = () => require('expo-application') as typeof import('expo-application');
const splashScreen = () => require('expo-splash-screen') as typeof import('expo-splash-screen');

function fromHost<K extends 'nativeApplicationVersion' | 'applicationName'>(field: K) {
  try {
    return application()[field];
  } catch {
    return null;
  }
}

export const hostApp: HostApp = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',

  get version() {
    return fromHost('nativeApplicationVersion') ?? appJson.apiVersion;
  },

  get displayName() {
    return fromHost('applicationName') ?? appJson.displayName;
  },

  exitApp: () => BackHandler.exitApp(),

  onBackKey(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },

  onStateChange(listener) {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active' || state === 'background' || state === 'inactive') listener(state);
    });
    return () => subscription.remove();
  },

  hideSplash() {
    splashScreen()
      .hideAsync()
      .catch(() => {}); // already hidden
  },

  registerRoot(name, component) {
    // Without this the splash would go with the first frame, before start-up has ended.
    splashScreen()
      .preventAutoHideAsync()
      .catch(() => {});
    registerRootComponent(component); // the name that a plain Expo host runs
    AppRegistry.registerComponent(name, () => component);
  },

  // Android denies every app that the host's manifest doesn't name, even the dialler that each phone has.
  canOpenURL: async url => (Platform.OS === 'android' && url.startsWith('tel:')) || Linking.canOpenURL(url),

  async openURL(url) {
    await Linking.openURL(url);
  },
};
