/*
 * Draws the host's native map with its markers, or a notice in its place when the host has no such
 * view. The native components are created at their first use and kept in module variables that all
 * maps share. Events are unwrapped on the way back: a move becomes a plain coordinate, a press on
 * a marker becomes that marker's id.
 */
import type { ComponentType, ReactNode } from 'react';
import { type NativeSyntheticEvent, requireNativeComponent, StyleSheet, Text, UIManager, View } from 'react-native';
import { notSupported } from '../nativeModule';
import type { Coordinate, MapMarker, MapViewProps } from './types';

/**
 * Markers are passed as children, so their props are left out here, and `onMoveEnd` gets the
 * native event instead of the coordinate.
 */
interface NativeMapProps extends Omit<MapViewProps, 'onMoveEnd' | 'markers' | 'onMarkerPress'> {
  onMoveEnd?(event: NativeSyntheticEvent<Coordinate>): void;
  children?: ReactNode;
}

interface NativeMarkerProps extends Pick<MapMarker, 'title'> {
  coordinate: Coordinate;
  active?: boolean;
  infoWindowDisabled: boolean;
  onPress(): void;
  children: ReactNode;
}

const nativeName = 'AmapView';

// A view name may be required only once, and only where the host has the view.
let nativeMap: ComponentType<NativeMapProps> | undefined;
let nativeMarker: ComponentType<NativeMarkerProps> | undefined;

function Marker({ marker, onPress }: { marker: MapMarker; onPress: () => void }) {
  // Needs no check of its own: markers are drawn only inside a map, after `MapView` has found the
  // host's map view.
  nativeMarker ??= requireNativeComponent<NativeMarkerProps>('AmapMarker');
  const NativeMarker = nativeMarker;
  const { latitude, longitude, title, isActive, picture } = marker;
  return (
    <NativeMarker coordinate={{ latitude, longitude }} title={title} active={isActive} infoWindowDisabled onPress={onPress}>
      {picture}
    </NativeMarker>
  );
}

export function MapView({ onMoveEnd, markers = [], onMarkerPress, style, ...map }: MapViewProps) {
  if (!UIManager.hasViewManagerConfig(nativeName)) {
    return (
      <View style={[styles.missing, style]}>
        <Text>{notSupported}</Text>
      </View>
    );
  }
  nativeMap ??= requireNativeComponent<NativeMapProps>(nativeName);
  const NativeMap = nativeMap;
  // Markers are keyed by id, so two with the same id on one map would confuse React's matching.
  // Without `onMoveEnd` or `onMarkerPress` the events are dropped.
  return (
    <NativeMap
      {...map}
      style={style}
      onMoveEnd={({ nativeEvent }) => onMoveEnd?.({ latitude: nativeEvent.latitude, longitude: nativeEvent.longitude })}
    >
      {markers.map(marker => (
        <Marker key={marker.id} marker={marker} onPress={() => onMarkerPress?.(marker.id)} />
      ))}
    </NativeMap>
  );
}

const styles = StyleSheet.create({ missing: { alignItems: 'center', justifyContent: 'center' } });
