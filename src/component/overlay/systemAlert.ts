import { Alert, type AlertButton } from 'react-native';

/** The system's own alert. Only its buttons close it. */
export function systemAlert(title: string, message = '', buttons: AlertButton[] = [{ text: '确定' }]) {
  Alert.alert(title, message, buttons, { cancelable: false });
}
