import { Alert, type AlertButton } from 'react-native';

// A .tsx file like its browser twin: the bundler would take a plain .ts before any .web.tsx.
/** The system's own alert. Only its buttons close it, unless it is `cancelable`: then a tap beside it does too. */
export function systemAlert(title: string, message = '', buttons: AlertButton[] = [{ text: '确定' }], { cancelable = false } = {}) {
  Alert.alert(title, message, buttons, { cancelable });
}
