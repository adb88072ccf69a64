import { lazy, type ReactNode, type Ref, Suspense, useCallback, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useWhileShown } from '~/core/useWhileShown';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Touchable } from '~/theme/Touchable';
import type { VideoPlayerProps } from './VideoPlayer';

const VideoPlayer = lazy(() => import('./VideoPlayer'));

export interface VideoRef {
  play: () => void;
  pause: () => void;
  /** Plays when paused, and the other way round. */
  trigger: () => void;
}

export interface VideoProps extends VideoPlayerProps {
  containerStyle?: StyleProp<ViewStyle>;
  /** Drawn over the video while it is paused. */
  playComponent?: ReactNode;
  /** Plays at once. */
  autoPlay?: boolean;
  ref?: Ref<VideoRef>;
}

/** A video that starts paused, unless told otherwise; a tap plays and pauses it. */
export function Video({ containerStyle, playComponent = playMark, autoPlay = false, ref, ...player }: VideoProps) {
  const [paused, setPaused] = useState(!autoPlay);
  // Nobody hears it below another screen.
  useWhileShown(useCallback(() => () => setPaused(true), []));
  const trigger = () => setPaused(now => !now);
  useImperativeHandle(
    ref,
    () => ({ play: () => setPaused(false), pause: () => setPaused(true), trigger: () => setPaused(now => !now) }),
    [],
  );
  return (
    <Touchable
      containerStyle={containerStyle}
      onPress={trigger}
      accessibilityRole="button"
      accessibilityLabel={paused ? '播放视频' : '暂停视频'}
    >
      <Suspense fallback={null}>
        <VideoPlayer {...player} paused={paused} />
      </Suspense>
      {paused ? <View style={styles.mark}>{playComponent}</View> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Pictures may be as white as the mark.
  disc: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.35)' },
  play: { marginLeft: 6 },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});

/** Lies over the still picture of a video. */
export const playMark = (
  <View style={styles.disc}>
    <ControlIcon name="play" size={34} color="rgba(255,255,255,0.9)" style={styles.play} />
  </View>
);
