import type { ComponentType } from 'react';
import { type NativeSyntheticEvent, requireNativeComponent, StyleSheet, Text, UIManager, View } from 'react-native';
import { notSupported } from '../nativeModule';
import type { Coordinate, MapViewProps } from './types';

interface NativeMapProps extends Omit<MapViewProps, 'onMoveEnd'> {
  onMoveEnd?(event: NativeSyntheticEvent<Coordinate>): void;
}

const nativeName = 'AmapView';

// A view name may be required only once, and only where the host has the view.
let nativeMap: ComponentType<NativeMapProps> | undefined;

export function MapView({ onMoveEnd, style, ...map }: MapViewProps) {
  if (!UIManager.hasViewManagerConfig(nativeName)) {
    return (
      <View style={[styles.missing, style]}>
        <Text>{notSupported}</Text>
      </View>
    );
  }
  nativeMap ??= requireNativeComponent<NativeMapProps>(nativeName);
  const NativeMap = nativeMap;
  return (
    <NativeMap
      {...map}
      style={style}
      onMoveEnd={({ nativeEvent }) => onMoveEnd?.({ latitude: nativeEvent.latitude, longitude: nativeEvent.longitude })}
    />
  );
}

const styles = StyleSheet.create({ missing: { alignItems: 'center', justifyContent: 'center' } });
