import { lazy, type ReactNode, type Ref, Suspense, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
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
  ref?: Ref<VideoRef>;
}

/** A video that starts paused; a tap plays and pauses it. */
export function Video({ containerStyle, playComponent = playMark, ref, ...player }: VideoProps) {
  const [paused, setPaused] = useState(true);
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

const playMark = <ControlIcon name="play" size={60} color="rgba(233,233,233,0.6)" />;

const styles = StyleSheet.create({
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
