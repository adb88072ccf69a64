import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { ProgressRing, useFill } from '~/feedback/ProgressRing';
import { statusBarHeight } from '~/host/metrics';
import { jumpFn } from '~/links/jump';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

const ringSize = px2dp._px2dp(88);

/** The full-screen splash ad. It is left once only: by a tap, by skipping, or when its time is over. */
export default function Ad() {
  const { duration = 0, poster, jumpConf } = appStore.appConfig.adConf;
  const [fill] = useState(() => new Animated.Value(0));
  const isLeft = useRef(false);

  const leave = useRef((open: boolean) => {
    if (isLeft.current) return;
    isLeft.current = true;
    fill.stopAnimation();
    navigationService.showTabs();
    // After the reset, or it would wipe the screen that the link opens.
    if (open) jumpFn(jumpConf);
  }).current;

  useEffect(() => {
    const countdown = Animated.timing(fill, { toValue: 100, duration, easing: Easing.linear, useNativeDriver: false });
    countdown.start(({ finished }) => finished && leave(false));
    // A reset from elsewhere takes the countdown with it.
    return () => countdown.stop();
  }, [fill, duration, leave]);

  return (
    <View style={styles.screen}>
      <Touchable containerStyle={styles.screen} onPress={() => leave(true)} accessibilityRole="link" accessibilityLabel="广告">
        <Image source={poster} resizeMode="cover" style={styles.poster} />
      </Touchable>
      <Touchable containerStyle={styles.skip} onPress={() => leave(false)} accessibilityRole="button" accessibilityLabel="跳过">
        <View style={styles.ring}>
          <Countdown fill={fill} />
        </View>
        <Text style={styles.label}>跳过</Text>
      </Touchable>
    </View>
  );
}

/** Apart, so that the poster isn't drawn again with each step of the ring. */
const Countdown = ({ fill }: { fill: Animated.Value }) => (
  <ProgressRing percent={useFill(fill)} size={ringSize} width={2} color={colors.mainColor} />
);

const styles = StyleSheet.create(
  px2dp({
    screen: { flex: 1 },
    poster: { width: '100%', height: '100%' },
    skip: {
      position: 'absolute',
      top: px2dp._not(statusBarHeight() + px2dp._px2dp(40)),
      right: 40,
      width: 88,
      height: 88,
      borderRadius: 44,
      backgroundColor: 'rgba(0,0,0,0.7)',
      alignItems: 'center',
      justifyContent: 'center',
    },
    ring: { position: 'absolute', top: 0, left: 0 },
    label: { color: '#fff', fontSize: 12 },
  }),
);
