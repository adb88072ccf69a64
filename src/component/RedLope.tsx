/*
 * Covers the screen with a red envelope that fades and grows in, shows an amount and offers two
 * places to press. The pictures come from the storage server, and the background picture shows
 * where to press. If it fails to load, one flag switches the whole component to drawn shapes and
 * texts in the same places. Both presses only call the owner back; nothing here hides the
 * envelope.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { settings } from '~/config/settings';
import { useNativeDriver } from '~/feedback/overlay/motion';
import { Diment } from '~/host/metrics';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image, ImageBackground } from './image/Image';

export interface RedLopeProps {
  /**
   * Shown as it is given, with the unit after it; no rounding or formatting takes place.
   */
  money: number | string;
  /** Opens the envelope. */
  todo?: () => void;
  close?: () => void;
}

const pictures = `${settings.storageUrl}/common/app/miniapp/oto`;

/** The full-screen red envelope. Its owner takes it away. */
export function RedLope({ money, todo = noop, close = noop }: RedLopeProps) {
  // Set once by the background's load error and never reset, so the drawn version stays until the
  // component is unmounted.
  const [noPicture, setNoPicture] = useState(false);
  // The lazy initializer makes one animated value for the component's whole life. A new one in
  // each render would start again at 0 and run the effect below again.
  const [grown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // One value drives both opacity and scale from 0 to 1. Both can run on the native driver,
    // which layout properties such as width cannot.
    Animated.timing(grown, { toValue: 1, duration: 400, useNativeDriver }).start();
  }, [grown]);

  return (
    <Animated.View style={[styles.layer, { opacity: grown, transform: [{ scale: grown }] }]}>
      <ImageBackground source={`${pictures}/redpacked.png`} style={styles.envelope} onError={() => setNoPicture(true)}>
        {noPicture && <View style={styles.ground} />}
        <View style={styles.column}>
          <Text style={styles.money}>
            {money}
            <Text style={styles.unit}>元</Text>
          </Text>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="打开红包"
            onPress={todo}
            containerStyle={[styles.open, noPicture && styles.shown]}
          >
            {noPicture && <Text style={styles.openText}>打开</Text>}
          </Touchable>
          <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={close} containerStyle={styles.close}>
            {noPicture ? (
              <Text style={styles.closeText}>×</Text>
            ) : (
              <Image source={`${pictures}/relopeclose.png`} style={styles.closePicture} />
            )}
          </Touchable>
        </View>
      </ImageBackground>
    </Animated.View>
  );
}

/**
 * Read once when the module loads, so the sizes below do not follow a later change of the window.
 */
const { width, height } = Diment.size;
/**
 * With a height of 800 the column starts at 320, the open button stands 96 below the amount and
 * the close button 120 below that. The drawn ground then leaves 160 free above and 192 below. Its
 * shadow spreads 1000px to dim the rest, and the layer's hidden overflow cuts it off at the edge.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, zIndex: 999, width, height: '100%', overflow: 'hidden' },
  envelope: { width, height: '100%' },
  column: { marginTop: height * 0.4, alignItems: 'center' },
  money: { fontSize: 50, fontWeight: '500', color: '#7B2320' },
  unit: { fontSize: 20, fontWeight: '500', color: '#7B2320' },
  open: { marginTop: height * 0.12, width: 200, height: 42 },
  close: { marginTop: height * 0.15 },
  // In place of the operator's pictures, which show where to press.
  ground: {
    position: 'absolute',
    top: height * 0.2,
    bottom: height * 0.24,
    left: width * 0.1,
    right: width * 0.1,
    borderRadius: 16,
    backgroundColor: '#F4C68B',
    boxShadow: '0 0 0 1000px rgba(0,0,0,0.5)',
  },
  shown: { borderRadius: 21, justifyContent: 'center', alignItems: 'center', backgroundColor: '#D8432E' },
  openText: { fontSize: 18, fontWeight: '600', color: '#FFE9C9' },
  closeText: { width: 36, fontSize: 36, lineHeight: 36, color: '#fff', textAlign: 'center' },
  closePicture: { width: 36, height: 36 },
});
