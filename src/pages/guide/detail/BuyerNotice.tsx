/*
 * Fades a bubble with one buyer's picture and message in and out, then moves on to the next in a
 * ring. An effect drives the cycle: the animation's end starts a pause, and the pause's end
 * changes the index and starts the animation again.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { useNativeDriver } from '~/feedback/overlay/motion';
import { Diment } from '~/host/metrics';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/**
 * In milliseconds. A full round is 500 in, 1000 shown, 500 out and 2000 hidden, so 4000 for each
 * message.
 */
const fadeTime = 500;
const showTime = 1000;
const pauseTime = 2000;

/** Tells of the latest buyers, one after the other and round again. */
export function BuyerNotice({ messages }: { messages: readonly { avatar: string; msg: string }[] }) {
  const [index, setIndex] = useState(0);
  const [opacity] = useState(() => new Animated.Value(0));
  const { length } = messages;

  // Depends on the length, not on the array, so a new array of the same length doesn't restart the
  // fade.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const fade = (toValue: number, delay = 0) => Animated.timing(opacity, { toValue, delay, duration: fadeTime, useNativeDriver });
    const cycle = () => {
      Animated.sequence([fade(1), fade(0, showTime)]).start(({ finished }) => {
        // A stopped animation must not set a new timer, or the cycle would go on after the
        // cleanup.
        if (!finished) return;
        timer = setTimeout(() => {
          // Changed while the bubble is invisible. With 3 messages, index 2 gives 3 % 3 = 0.
          setIndex(now => (now + 1) % length);
          cycle();
        }, pauseTime);
      });
    };
    cycle();
    return () => {
      // Either the timer or the fade may be pending, so both are stopped.
      clearTimeout(timer);
      opacity.stopAnimation();
    };
  }, [opacity, length]);

  const message = messages[index];
  return (
    <Animated.View style={[styles.bubble, { opacity }]}>
      <Image source={message?.avatar} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.text}>
        {message?.msg}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    bubble: {
      position: 'absolute',
      top: px2dp._not(Diment.size.height * 0.3),
      left: 20,
      maxWidth: '80%',
      padding: 8,
      paddingRight: 24,
      borderRadius: 40,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: '#00000085',
      pointerEvents: 'none',
    },
    avatar: { width: 48, height: 48, borderRadius: 24 },
    text: { flexShrink: 1, marginLeft: 12, fontSize: 12, color: '#fff' },
  }),
);
