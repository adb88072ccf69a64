/*
 * Loads the Metro runtime, hides two kinds of log message and registers the root component under
 * the configured name.
 */
import '@expo/metro-runtime';
import { LogBox } from 'react-native';
import { appJson } from '~/config/appJson';
import { hostApp } from '~/host/app';
import { AppRoot } from './src/app/AppRoot';

LogBox.ignoreLogs(['Require cycle:', 'Warning: findNodeHandle is deprecated']);

hostApp.registerRoot(appJson.name, AppRoot);
