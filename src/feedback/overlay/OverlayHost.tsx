import { memo, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { hostApp } from '~/host/app';
import { Text } from '~/theme/Text';
import { ErrorBoundary } from '../ErrorBoundary';
import { holdGround } from './ground';
import { OverlayProgress, useNativeDriver } from './motion';
import { type OverlayEntry, overlay, overlayLayers } from './overlay';
import { SystemBox } from './SystemBox';

/** Else a sheet or dialog that can't be drawn would lock the screens below. */
function FailedOverlay({ entry: { id, layer, onBack } }: { entry: OverlayEntry }) {
  if (layer === 'toast' || layer === 'busy') return null;
  const close = () => {
    onBack?.();
    overlay.remove(id);
  };
  return (
    <SystemBox buttons={[{ text: '确定', onPress: close }]} onOutside={close}>
      <Text style={styles.failed}>组件加载失败</Text>
    </SystemBox>
  );
}

const OverlaySlot = memo(function OverlaySlot({ entry }: { entry: OverlayEntry }) {
  const { id, layer, animated, closing } = entry;
  const [progress] = useState(() => new Animated.Value(animated ? 0 : 1));

  useEffect(() => {
    if (!animated) return;
    const fade = Animated.timing(progress, {
      toValue: closing ? 0 : 1,
      duration: closing ? 140 : 200,
      easing: closing ? Easing.in(Easing.quad) : Easing.out(Easing.cubic),
      useNativeDriver,
    });
    fade.start(() => closing && overlay.remove(id));
    return () => fade.stop();
  }, [animated, closing, id, progress]);

  // The newest back handler runs first, so every element that opens puts the host in front of the screens' own. It has
  // to be a new function each time: phones take the same one only once.
  useEffect(() => (layer === 'toast' ? undefined : hostApp.onBackKey(() => overlay.handleBack())), [layer]);

  // Toasts let touches through; a busy overlay stops them; the rest decide by what they draw.
  const touches = layer === 'toast' || closing ? styles.untouchable : layer === 'busy' ? undefined : styles.through;
  return (
    <View
      style={[StyleSheet.absoluteFill, touches]}
      aria-hidden={closing}
      importantForAccessibility={closing ? 'no-hide-descendants' : 'auto'}
    >
      <OverlayProgress.Provider value={progress}>
        <ErrorBoundary name="Overlay" fallback={<FailedOverlay entry={entry} />}>
          {entry.element}
        </ErrorBoundary>
      </OverlayProgress.Provider>
    </View>
  );
});

/** Draws what `overlay` holds. Stands once in the app, after the navigator. */
export function OverlayHost() {
  const entries = useSyncExternalStore(overlay.subscribe, overlay.entries, overlay.entries);
  const host = useRef<View>(null);
  // A busy overlay is no reason to close the keyboard of whoever is typing.
  const holds = entries.some(({ layer, closing, keepsScreens }) => !closing && !keepsScreens && (layer === 'sheet' || layer === 'dialog'));
  useEffect(() => holdGround(host.current, holds), [holds]);
  return (
    <View ref={host} style={styles.host}>
      {overlayLayers.flatMap(layer =>
        entries.filter(entry => entry.layer === layer).map(entry => <OverlaySlot key={entry.id} entry={entry} />),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  // React Native for Web knows this value in style sheets only.
  through: { pointerEvents: 'box-none' },
  failed: { color: '#030303', fontSize: 15, textAlign: 'center' },
  host: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 1000, elevation: 1000 },
});
