/*
 * Shows workers as markers on a map, with a header for the chosen address, a bar of work tags,
 * notices and a card for the tapped worker. A store made once per mount is shared by these parts.
 * The place chosen in `appStore` reaches it through a reaction, and a map that was moved reports
 * its new middle straight to the store, so both ways end in the same `moveTo` and a new load.
 * Tapping a marker sets `chosen`, which enlarges that marker and raises the card; tapping the map
 * clears it.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { useComeBack } from '~/core/useComeBack';
import { MapView } from '~/host/eventManager';
import type { PointOfInterest } from '~/host/eventManager/types';
import { noPosition } from '~/stores/otoLocationStore';
import { startRequestLocation } from '~/stores/position';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { NearbyCard } from './NearbyCard';
import { NearbyStore, type PlacedWorker } from './NearbyStore';
import { useMapPlaces } from './useMapPlaces';
import { WorkTagBar } from './WorkTagBar';

const longest = 15;
/**
 * A text of 15 characters stays whole; one of 16 becomes its first 15 and three dots.
 */
const short = (text: string) => (text.length > longest ? `${text.slice(0, longest)}...` : text);

/** Workers on a map around the chosen place. */
export default observer(function NearByPage() {
  const [store] = useState(() => new NearbyStore());
  const places = useMapPlaces(store);

  // Runs once on mount, and asks for the position only if no address has been chosen yet, so an
  // earlier choice is kept.
  useEffect(() => {
    if (!appStore.nearByLocation.address) startRequestLocation();
  }, []);
  useComeBack(() => {
    // Without a centre there is no map to move, so coming back to the screen is another chance to
    // get a position.
    if (!store.center) startRequestLocation(noop, false);
  });
  // Choosing the same place again brings a map back that was moved on.
  useEffect(() => reaction(() => appStore.nearByLocation, store.moveTo, { fireImmediately: true }), [store]);

  return (
    <SafeAreaView>
      <AddressHeader address={appStore.nearByLocation.address} places={places} />
      <View style={styles.body}>
        <WorkTagBar tags={store.tags} index={store.tagIndex} onChange={store.chooseTag} />
        <View style={styles.map}>
          <WorkerMap store={store} />
          <Notice store={store} />
          <NearbyCard worker={store.chosen} onClose={store.hideCard} />
        </View>
      </View>
    </SafeAreaView>
  );
});

const AddressHeader = observer(({ address, places }: { address?: string; places: readonly PointOfInterest[] }) => {
  const [first] = places;
  // The first place around the map names the user's own spot. Without one, the text tells a
  // position known to be missing from one that is still being looked for.
  const ownPlace = first ? first.name : appStore.userLocalInfo.name === noPosition ? noPosition : '定位中';
  const open = () => {
    // With nothing to name the spot, a press asks for the position again instead of opening the
    // search.
    if (!ownPlace) return startRequestLocation();
    // Stays undefined while there are no places, and the search then opens with an empty list and
    // no point to search around.
    const around = first && { addressList: places, locationLat: first.latitude, locationLon: first.longitude };
    navigationService.goToRoute('NearbySearch', around);
  };
  return (
    <Touchable accessibilityRole="button" onPress={open} containerStyle={styles.header}>
      <Image source={Images.oto_location} style={styles.pin} />
      <Text numberOfLines={1} style={styles.address}>
        {short(address || ownPlace)}
      </Text>
      <Image source={Images.search_more} style={styles.down} />
    </Touchable>
  );
});

const WorkerMap = observer(({ store }: { store: NearbyStore }) => {
  const { center, workers, chosen } = store;
  // The markers hold rendered pictures, so they are rebuilt only when the workers or the chosen
  // one change, not on each new centre.
  const markers = useMemo(
    () =>
      workers.map(worker => {
        // Compared by id, not by object, since a new load makes new worker objects for the same
        // people.
        const isActive = worker.id === chosen?.id;
        const { id, latitude, longitude, name } = worker;
        return { id, latitude, longitude, title: name, isActive, picture: <Marker worker={worker} isActive={isActive} /> };
      }),
    [workers, chosen],
  );
  // There is no map until the store has its first usable centre; hooks stay above this return so
  // that their order doesn't change.
  if (!center) return null;
  return (
    <>
      <MapView
        center={center}
        zoomLevel={13}
        showsUserLocation
        markers={markers}
        onMarkerPress={store.choose}
        onPress={store.hideCard}
        onMoveEnd={store.moveTo}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.centre}>
        <Image source={Images.icon_location_red} style={styles.centrePin} />
      </View>
    </>
  );
});

const Marker = ({ worker, isActive }: { worker: PlacedWorker; isActive: boolean }) => (
  <View style={isActive ? styles.activeMarker : styles.marker}>
    <Image source={Images.map_bg} style={StyleSheet.absoluteFill} />
    <Image source={worker.avatar} style={isActive ? styles.activeAvatar : styles.avatar} />
  </View>
);

/**
 * The order of the cases matters: a failed load is told first, then a missing position, and last
 * an answer without workers.
 */
const Notice = observer(({ store }: { store: NearbyStore }) => {
  if (store.state === 'failed') {
    return (
      <Touchable accessibilityRole="button" onPress={store.load} containerStyle={styles.pill}>
        <Text style={styles.grey}>加载失败，点击重试</Text>
      </Touchable>
    );
  }
  const isLocated = appStore.userLocalInfo.latitude !== null;
  // While the store is idle or loading an empty list proves nothing, so the out of range text
  // waits for `ready`.
  if (isLocated && (store.state !== 'ready' || store.workers.length > 0)) return null;
  if (!isLocated) {
    return (
      <Touchable accessibilityRole="button" onPress={() => startRequestLocation()} containerStyle={styles.pill}>
        <Text style={styles.grey}>请查看是否打开gps定位，稍后重试</Text>
      </Touchable>
    );
  }
  // This notice offers no action, so it lets touches through and the map beneath can still be
  // dragged to another place.
  return (
    <View style={[styles.pill, styles.through]}>
      <Text style={styles.red}>已超出服务范围，请重新选择地址</Text>
    </View>
  );
});

/**
 * The fixed pin is 28 high with a bottom margin of 28. Centring that block of 56 puts the
 * picture's lower edge exactly on the middle of the map.
 */
const styles = StyleSheet.create({
  header: { height: 44, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  pin: { width: 18, height: 18 },
  address: { flexShrink: 1, marginHorizontal: 6, fontSize: 15, fontWeight: 'bold' },
  down: { width: 16, height: 16 },
  body: { flex: 1 },
  map: { flex: 1, overflow: 'hidden', backgroundColor: colors.minebg },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  // The tip of the pin marks the centre.
  centrePin: { width: 20, height: 28, marginBottom: 28 },
  marker: { width: 40, height: 48 },
  avatar: { position: 'absolute', left: 6, top: 6, width: 28, height: 28, borderRadius: 14 },
  activeMarker: { width: 52, height: 63 },
  activeAvatar: { position: 'absolute', left: 8, top: 8, width: 36, height: 36, borderRadius: 18 },
  pill: {
    position: 'absolute',
    top: 12,
    left: 12,
    right: 12,
    paddingVertical: 10,
    borderRadius: 20,
    alignItems: 'center',
    backgroundColor: colors.elbg,
  },
  through: { pointerEvents: 'none' },
  red: { fontSize: 13, color: colors.theme },
  grey: { fontSize: 13, color: colors.content },
});
