/*
 * Shows a map of fixed size around the sample centre, with the user's location and a compass.
 */
import { StyleSheet } from 'react-native';
import { MapView } from '~/host/eventManager';
import { sampleCenter } from './sampleCenter';

export default function MapViewIos() {
  return <MapView center={sampleCenter} zoomLevel={12} showsUserLocation showsCompass style={styles.map} />;
}

const styles = StyleSheet.create({ map: { width: 500, height: 400 } });
