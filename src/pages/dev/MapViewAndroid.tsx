/*
 * Shows a map above a list of places and keeps the two in step through events. A located position
 * or a finished move of the map goes to `showCenter`, which starts a search and moves the centre.
 * The places found arrive later as an event of their own and replace the list.
 */
import { useCallback, useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { EmptyView } from '~/component/views/EmptyView';
import { eventManager, MapView } from '~/host/eventManager';
import type { Coordinate, PointOfInterest } from '~/host/eventManager/types';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { sampleCenter } from './sampleCenter';

const search = ({ latitude, longitude }: Coordinate) => eventManager.searchPOI('', '10', '1', String(latitude), String(longitude));

/** A map with the places around its centre. */
export default function MapViewAndroid() {
  const [center, setCenter] = useState<Coordinate>(sampleCenter);
  const [places, setPlaces] = useState<PointOfInterest[]>([]);
  // Has no dependencies and so keeps its identity; otherwise the effect below would resubscribe
  // and restart the location on every render.
  const showCenter = useCallback((next: Coordinate) => {
    search(next);
    setCenter(next);
  }, []);

  useEffect(() => {
    // Subscribing comes before `startLocation`, so an early result finds its listener. Search data
    // that isn't an array empties the list, which then shows the empty view.
    const stops = [
      eventManager.on('amap.location.onLocationResult', ({ data }) => showCenter(data)),
      eventManager.on('amap.onPOISearchDone', ({ data }) => setPlaces(Array.isArray(data) ? data : [])),
    ];
    eventManager.startLocation();
    // Leaving the screen ends both subscriptions, so late events no longer set its state.
    return () => {
      for (const stop of stops) stop();
    };
  }, [showCenter]);

  return (
    <View style={styles.page}>
      <MapView center={center} zoomLevel={13} onMoveEnd={showCenter} style={styles.map} />
      <FlatList
        data={places}
        keyExtractor={place => `${place.name}${place.latitude}${place.longitude}`}
        renderItem={({ item }) => (
          <View style={styles.place}>
            <Text>{item.name}</Text>
            <Text style={styles.address}>{item.address}</Text>
          </View>
        )}
        ListEmptyComponent={<EmptyView imgSource={Images.msg_empty} hitText="暂无数据" />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, map: { height: 300 }, place: { padding: 10 }, address: { marginTop: 10 } });
