import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { settings } from '~/config/settings';
import { Diment } from '~/host/metrics';
import { Image, ImageBackground } from './image/Image';
import { Text } from './Text';
import { Touchable } from './Touchable';

export interface RedLopeProps {
  money: number | string;
  /** Opens the envelope. */
  todo?: () => void;
  close?: () => void;
}

const pictures = `${settings.storageUrl}/common/app/miniapp/oto`;

/** The full-screen red envelope. Its owner takes it away. */
export function RedLope({ money, todo = noop, close = noop }: RedLopeProps) {
  const [grown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(grown, { toValue: 1, duration: 400, useNativeDriver: true }).start();
  }, [grown]);

  return (
    <Animated.View style={[styles.layer, { opacity: grown, transform: [{ scale: grown }] }]}>
      <ImageBackground source={`${pictures}/redpacked.png`} style={styles.envelope}>
        <View style={styles.column}>
          <Text style={styles.money}>
            {money}
            <Text style={styles.unit}>元</Text>
          </Text>
          <Touchable accessibilityRole="button" accessibilityLabel="打开红包" onPress={todo} containerStyle={styles.open} />
          <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={close} containerStyle={styles.close}>
            <Image source={`${pictures}/relopeclose.png`} style={styles.closePicture} />
          </Touchable>
        </View>
      </ImageBackground>
    </Animated.View>
  );
}

const { width, height } = Diment.size;
const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, zIndex: 999, width, height: '100%', overflow: 'hidden' },
  envelope: { width, height: '100%' },
  column: { marginTop: height * 0.4, alignItems: 'center' },
  money: { fontSize: 50, fontWeight: '500', color: '#7B2320' },
  unit: { fontSize: 20, fontWeight: '500', color: '#7B2320' },
  open: { marginTop: height * 0.12, width: 200, height: 42 },
  close: { marginTop: height * 0.15 },
  closePicture: { width: 36, height: 36 },
});
