import { useEvent, useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '../image/Image';
import type { PictureSource } from '../image/pictureSource';
import './overtakenPlay';

const fits = { stretch: 'fill', cover: 'cover', contain: 'contain' } as const;

export interface VideoPlayerProps {
  source?: string | number | { uri?: string } | null;
  /** Shown until the first picture of the film, and all the time with `audioOnly`. */
  poster?: PictureSource;
  resizeMode?: keyof typeof fits;
  posterResizeMode?: keyof typeof fits;
  repeat?: boolean;
  audioOnly?: boolean;
  /** In seconds, four times a second; `playableDuration` is how far the film is loaded. */
  onProgress?: (progress: { currentTime: number; playableDuration: number }) => void;
  muted?: boolean;
  /** Once for each source, with its length in seconds. */
  onLoad?: (duration: number) => void;
  onEnd?: () => void;
  /** The source plays no more: another try needs a new element. */
  onError?: () => void;
}

export interface FilmRef {
  /** To a second of the film. */
  seek: (second: number) => void;
}

/** In a file of its own because the video library loads with it. */
export default function VideoPlayer(props: VideoPlayerProps & { paused: boolean; ref?: Ref<FilmRef> }) {
  const {
    source = null,
    paused,
    poster,
    resizeMode = 'contain',
    posterResizeMode = 'contain',
    repeat = false,
    audioOnly,
    onProgress,
    muted = false,
    onLoad,
    onEnd,
    onError,
    ref,
  } = props;
  const [hasPicture, setHasPicture] = useState(false);
  const player = useVideoPlayer(source);
  // A layout effect, for it ends before the player is released. In a browser nothing else ends the player's timer.
  useLayoutEffect(() => {
    player.timeUpdateEventInterval = 0.25;
    return () => {
      player.timeUpdateEventInterval = 0;
    };
  }, [player]);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  useImperativeHandle(
    ref,
    () => ({
      seek(second) {
        player.currentTime = second;
      },
    }),
    [player],
  );
  const loaded = useRef<typeof player>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: tells of the film, not of new listeners
  useEffect(() => {
    if (status === 'error') onError?.();
    // A player is ready again after each wait for more of the film.
    if (status !== 'readyToPlay' || loaded.current === player) return;
    loaded.current = player;
    onLoad?.(player.duration);
  }, [player, status]);
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) => {
    // A browser may have loaded the first picture before the view listens for it.
    if (currentTime > 0) setHasPicture(true);
    onProgress?.({ currentTime, playableDuration: Math.max(bufferedPosition, currentTime) });
  });

  useEffect(() => {
    player.loop = repeat;
  }, [player, repeat]);
  useEffect(() => {
    player.muted = muted;
  }, [player, muted]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);

  const started = hasPicture && status !== 'error';
  return (
    <View style={styles.fill}>
      <VideoView
        player={player}
        nativeControls={false}
        // Android's other kind of view ignores round corners and fades, and shows the film of a page below through a newer one.
        surfaceType="textureView"
        contentFit={fits[resizeMode]}
        onFirstFrameRender={() => setHasPicture(true)}
        style={styles.fill}
      />
      {poster && (audioOnly || !started) ? <Image source={poster} resizeMode={posterResizeMode} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
