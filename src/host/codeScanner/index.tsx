/*
 * Draws the host's native scanner with the children over its picture, or a notice in its place
 * when the host has no such view. The native component is created at the first drawing and then
 * shared by all scanners. A code arrives as a native event, of which only the text goes on to the
 * caller.
 */
import type { ComponentType } from 'react';
import { type NativeSyntheticEvent, requireNativeComponent, StyleSheet, Text, UIManager, View } from 'react-native';
import { notSupported } from '../nativeModule';
import type { CodeScannerProps } from './types';

const settings = { camera: 'back', autoFocus: true, flashMode: 'auto', ratio: '16:9', captureAudio: false } as const;

interface NativeScannerProps extends Omit<CodeScannerProps, 'onCode'> {
  onCode(event: NativeSyntheticEvent<{ text: string }>): void;
}

const nativeName = 'CodeScannerView';

// A view name may be required only once, and only where the host has the view.
let nativeScanner: ComponentType<NativeScannerProps & typeof settings> | undefined;

export function CodeScanner({ onCode, children, style, ...scanner }: CodeScannerProps) {
  if (!UIManager.hasViewManagerConfig(nativeName)) {
    return (
      <View style={[styles.missing, style]}>
        <Text style={styles.text}>{notSupported}</Text>
      </View>
    );
  }
  nativeScanner ??= requireNativeComponent<NativeScannerProps & typeof settings>(nativeName);
  const NativeScanner = nativeScanner;
  // The fixed settings are spread after the caller's props, so they win. `style` shapes the outer
  // view, which the camera fills.
  return (
    <View style={style}>
      <NativeScanner {...scanner} {...settings} style={StyleSheet.absoluteFill} onCode={({ nativeEvent }) => onCode(nativeEvent.text)} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ missing: { alignItems: 'center', justifyContent: 'center' }, text: { color: '#fff' } });
