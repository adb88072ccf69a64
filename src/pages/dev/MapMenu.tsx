/*
 * Offers two buttons for the two map screens. The chosen screen replaces this menu on the stack,
 * so going back from a map skips the menu.
 */
import { StackActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import type { ScreenProps } from '~/core/routeTypes';
import { gStyle } from '~/theme/gStyle';
import { px2dp } from '~/theme/px2dp';
import type { MapParams } from './routes';

export default function MapMenu({ navigation }: ScreenProps<MapParams, 'gaodeMap'>) {
  // Returns a handler instead of navigating at once, so `show('gaodeMapView')` can be passed to
  // `onPress` during render.
  const show = (route: keyof MapParams) => () => navigation.dispatch(StackActions.replace(route));
  return (
    <View style={[styles.page, gStyle.vhCenter]}>
      <Button text="高德地图" style={styles.button} onPress={show('gaodeMapView')} />
      <Button text="高德地图-android" style={styles.button} onPress={show('gaodeMapViewAndroid')} />
    </View>
  );
}

const styles = StyleSheet.create(px2dp({ page: { flex: 1 }, button: { width: 420, marginBottom: 20 } }));
