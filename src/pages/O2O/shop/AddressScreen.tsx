/*
 * Shows a shop on a map and passes the route to it on to a map app that the user picks. The shop's
 * place comes with the route params, the user's own from location events that are kept aside
 * without a redraw. A press on the button first settles the permission, then starts locating, then
 * opens the sheet of apps; the pick uses whatever position has arrived by that time.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformTouchable } from '~/component/buttons/PlatformTouchable';
import { Image } from '~/component/image/Image';
import { OptionSheet } from '~/component/modals/OptionSheet';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { eventManager, MapView } from '~/host/eventManager';
import type { Coordinate } from '~/host/eventManager/types';
import { statusBarHeight } from '~/host/metrics';
import { openSetting } from '~/native/nativeBridge';
import { requestLocation } from '~/native/permissions';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface AddressParams {
  latitude?: number | string;
  longitude?: number | string;
  shop_name?: string;
  address_info?: string;
  /** Ready to show. */
  current_distance?: string;
}

const isIphone = hostApp.os === 'ios';

/** Finds the user for the start of a route: the newest position counts. */
function useOwnPosition() {
  // A ref, since nothing on screen depends on it: it is read when an app is picked. Until the
  // first result it holds 0, 0.
  const position = useRef<Coordinate>({ latitude: 0, longitude: 0 });
  // Starts as noop so that it can be called before anything listens.
  const stopListening = useRef<() => void>(noop);
  // Reads the ref at unmount, not at mount, and so ends the listeners of the latest locate.
  useEffect(() => () => stopListening.current(), []);
  const locate = () => {
    // Ends the listeners of an earlier press, so repeated presses do not add up.
    stopListening.current();
    const ends = [
      eventManager.on('amap.location.onLocationResult', ({ data }) => {
        if (data) position.current = data;
      }),
      isIphone ? eventManager.on('amap.authorizationStatus', () => eventManager.requestAuthorization()) : noop,
    ];
    stopListening.current = () => {
      for (const end of ends) end();
    };
    // Comes after the listeners are in place, so that an early result is not missed.
    eventManager.startLocation();
  };
  return { position, locate };
}

/** Where a shop lies, and the way there in a map app. */
export default function AddressScreen({ route }: ScreenProps<{ shopAddress: { params?: AddressParams } | undefined }, 'shopAddress'>) {
  const { latitude = 0, longitude = 0, shop_name = '', address_info = '', current_distance = '' } = route.params?.params ?? {};
  const screen = useScreen();
  // Text such as '31.2' becomes a number; what cannot be read as one gives NaN and falls back to
  // 0.
  const place = { latitude: Number(latitude) || 0, longitude: Number(longitude) || 0 };
  const { position, locate } = useOwnPosition();
  const [apps, setApps] = useState<string[]>([]);
  const [isChoosing, setChoosing] = useState(false);
  // Asked once per visit. If it fails the list stays empty, which counts as no map app.
  useEffect(() => void eventManager.mapApps().then(setApps, noop), []);

  const go = async () => {
    // On an iPhone this step is skipped: there the authorization is requested from the listener
    // that locate sets up.
    if (!isIphone && !(await requestLocation())) {
      openSetting(text => text && Toast.show(text));
      return;
    }
    locate();
    // An iPhone gets the sheet even with an empty list, while elsewhere an empty list leads to the
    // toast.
    if (isIphone || apps.length > 0) setChoosing(true);
    else Toast.show('请先安装第三方地图软件');
  };
  return (
    <SafeAreaView top={false} contentBg={colors.elbg}>
      <MapView center={place} zoomLevel={14} showsUserLocation={!isIphone} marker={{ ...place, title: shop_name }} style={styles.map} />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="返回"
        onPress={() => screen.close()}
        containerStyle={[styles.back, { top: statusBarHeight() + 10 }]}
      >
        <Image source={Images.shadow_back} style={styles.backIcon} />
      </Touchable>
      <View style={styles.panel}>
        <View style={styles.head}>
          <Image source={Images.ziying_part_2} style={styles.pin} />
          <Text numberOfLines={1} style={styles.name}>
            {shop_name}
          </Text>
        </View>
        <Text numberOfLines={2} style={styles.address}>
          {address_info}
        </Text>
        <Text style={styles.distance}>距您{current_distance}</Text>
        <PlatformTouchable onPress={go} style={styles.button}>
          <Text style={styles.buttonText}>到这里去</Text>
        </PlatformTouchable>
      </View>
      <OptionSheet
        visible={isChoosing}
        title={isIphone ? '选择地图' : '地图导航'}
        options={apps}
        cancelOption
        onClose={() => setChoosing(false)}
        onChoose={app => eventManager.openRoute({ app, start: position.current, end: place, endAddress: address_info })}
      />
    </SafeAreaView>
  );
}

/**
 * The panel's negative margin equals its corner radius, so the map reaches behind the rounded
 * corners.
 */
const styles = StyleSheet.create({
  map: { flex: 1 },
  back: { position: 'absolute', left: 12 },
  backIcon: { width: 36, height: 36 },
  panel: {
    minHeight: px2dp._px2dp(300),
    marginTop: -14,
    padding: 14,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: colors.elbg,
  },
  head: { flexDirection: 'row', alignItems: 'center' },
  pin: { width: 18, height: 24, marginRight: 8 },
  name: { flex: 1, fontSize: 16, fontWeight: 'bold' },
  address: { marginTop: 6, marginLeft: 26, fontSize: 12, lineHeight: 17, color: colors.content },
  distance: { marginTop: 4, marginLeft: 26, fontSize: 12 },
  button: { height: 44, marginTop: 12, borderRadius: 22, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
  buttonText: { fontSize: 16, color: '#fff' },
});
