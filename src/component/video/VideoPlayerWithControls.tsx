import { NavigationContext } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { lazy, type Ref, Suspense, useCallback, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useWhileShown } from '~/core/useWhileShown';
import { hostApp } from '~/host/app';
import { orientation } from '~/host/orientation';
import type { Amount } from '~/services/userCenterTypes';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import type { FilmRef } from '../modals/VideoPlayer';
import { formatTime } from './formatTime';
import { Playback } from './Playback';
import { defaultVideoHeight, notchInset, screenWidth } from './playerSizes';
import { Slider } from './Slider';

const Film = lazy(() => import('../modals/VideoPlayer'));

/** What is played: of a content of the business school its `id` counts the play. */
export interface PlayedInfo {
  id?: Amount;
  file_path?: string;
  title?: string;
  type?: string;
}

export interface VideoPlayerRef {
  updateLayout: (width: number, height: number, isFullScreen: boolean) => void;
  /** Gives the film back and shows the play button. */
  stop: () => void;
  /** In seconds. */
  position: () => number;
}

export interface VideoPlayerProps<Info extends PlayedInfo = PlayedInfo> {
  /** This and the next four are read once: another film needs another player, so give it a `key`. */
  videoURL?: string;
  videoCover?: string;
  /** Shown over the whole screen only. */
  videoTitle?: string;
  videoWidth?: number;
  videoHeight?: number;
  /** The second at which the film starts whenever it is loaded. */
  currentTime?: number;
  /** Starts as soon as the film is loaded. */
  isUnPaused?: boolean;
  /** False for films that are no content of the business school: their plays aren't counted. */
  notPull?: boolean;
  info?: Info;
  /** Handed back to the owner. */
  index?: number;
  isAudio?: boolean;
  /** The button at the right end of the bar: the whole screen, or there the sound. */
  enableSwitchScreen?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The viewer wants to enter or leave the whole screen. The player has stopped; the owner opens or closes the screen. */
  onChangeOrientation?: (isFullScreen: boolean, info: Info | undefined, position: number, index?: number) => void;
  /** The back arrow over the whole screen. */
  onChangeSmall?: (position: number, index?: number) => void;
  /** After each tap on a play or pause button. */
  onPlayButton?: () => void;
  ref?: Ref<VideoPlayerRef>;
}

/** A film or a sound in a page, or over the whole screen when the owner says so with `updateLayout`. */
export const VideoPlayer = observer(function VideoPlayer<Info extends PlayedInfo>(props: VideoPlayerProps<Info>) {
  const { currentTime = 0, isUnPaused = false, isAudio = false, enableSwitchScreen = true, info, index, style, ref } = props;
  const [{ videoURL = '', videoCover, videoTitle = '', videoWidth = screenWidth, videoHeight = defaultVideoHeight }] = useState(props);
  const film = useRef<FilmRef>(null);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  const [playback] = useState(
    () =>
      new Playback({
        hasCover: Boolean(videoCover),
        seek: second => film.current?.seek(second),
        contentId: () => (latest.current.notPull === false ? undefined : latest.current.info?.id),
      }),
  );
  useEffect(() => playback.end, [playback]);
  useWhileShown(useCallback(() => playback.pause, [playback]));
  const isInFront = useIsInFront();
  const navigation = useContext(NavigationContext);

  const [pageSize, setPageSize] = useState({ width: videoWidth, height: videoHeight });
  useImperativeHandle(
    ref,
    () => ({
      updateLayout(width, height, isFullScreen) {
        playback.fill(isFullScreen ? { width, height } : undefined);
        if (!isFullScreen) setPageSize({ width, height });
      },
      stop: playback.stop,
      position: () => playback.position,
    }),
    [playback],
  );

  const { isPaused, areControlsShown, fullScreen } = playback;
  const inset = fullScreen ? notchInset : 0;

  const press = () => {
    playback.toggle();
    props.onPlayButton?.();
  };
  const change = () => {
    const { position } = playback;
    playback.stop();
    props.onChangeOrientation?.(Boolean(fullScreen), info, position, index);
  };
  const goBack = () => {
    orientation.turn('portrait', navigation);
    props.onChangeSmall?.(playback.position, index);
  };

  return (
    <View style={[styles.box, fullScreen ?? pageSize, style]}>
      {playback.hasFilm && (
        <View style={[styles.film, { left: inset, right: inset }]}>
          <Suspense fallback={null}>
            <Film
              key={playback.load}
              ref={film}
              source={videoURL}
              paused={isPaused || !isInFront}
              muted={playback.isMuted}
              onLoad={duration => playback.loaded(duration, currentTime, isUnPaused)}
              onProgress={progress => playback.progressed(progress.currentTime)}
              onEnd={playback.ended}
              onError={playback.failed}
            />
          </Suspense>
        </View>
      )}
      {playback.isCoverShown && <Image source={videoCover} resizeMode="cover" style={StyleSheet.absoluteFill} />}
      {isAudio && !isPaused && (
        <View style={styles.waves}>
          <Image source={Images.audio_play} style={styles.wave} />
        </View>
      )}
      <Touchable accessible={false} onPress={playback.toggleControls} containerStyle={[styles.layer, isPaused && styles.shaded]}>
        {isPaused && (
          <Touchable accessibilityRole="button" accessibilityLabel="播放" onPress={press}>
            <Image source={Images.icon_video_play} style={styles.play} />
          </Touchable>
        )}
      </Touchable>
      {areControlsShown && !isPaused && (
        <View style={[styles.bottom, { paddingHorizontal: inset }]}>
          <Image source={Images.img_bottom_shadow} resizeMode="stretch" style={StyleSheet.absoluteFill} />
          <Control label="暂停" icon="icon_control_pause" onPress={press} />
          <Progress playback={playback} />
          {enableSwitchScreen && fullScreen && (
            <Control
              label={playback.isMuted ? '打开声音' : '静音'}
              icon={playback.isMuted ? 'icon_video_muted' : 'icon_video_mute'}
              onPress={playback.toggleSound}
            />
          )}
          {enableSwitchScreen && !fullScreen && !isAudio && <Control label="全屏" icon="icon_control_full_screen" onPress={change} />}
        </View>
      )}
      {areControlsShown && fullScreen && (
        <View style={[styles.top, { paddingHorizontal: inset }]}>
          <Image source={Images.img_top_shadow} resizeMode="stretch" style={StyleSheet.absoluteFill} />
          <Control label="返回" icon="icon_back" size={26} onPress={goBack} />
          <Text numberOfLines={1} style={styles.title}>
            {videoTitle}
          </Text>
          <Control label="退出全屏" icon="icon_control_shrink_screen" size={24} onPress={change} />
        </View>
      )}
    </View>
  );
}) as <Info extends PlayedInfo>(props: VideoPlayerProps<Info>) => React.ReactElement;

/** Apart from the player, which need not be drawn anew four times a second. */
const Progress = observer(function Progress({ playback }: { playback: Playback }) {
  const { position, duration, seek } = playback;
  return (
    <>
      <Text style={styles.time}>{formatTime(position)}</Text>
      <Slider label="播放进度" value={position} max={duration} onChange={seek} style={styles.slider} />
      <Text style={[styles.time, styles.length]}>{formatTime(duration)}</Text>
    </>
  );
});

interface ControlProps {
  label: string;
  icon: keyof typeof Images;
  size?: number;
  onPress: () => void;
}

const Control = ({ label, icon, size = 20, onPress }: ControlProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} containerStyle={styles.control}>
    <Image source={Images[icon]} style={{ width: size, height: size }} />
  </Touchable>
);

/** Nothing plays while the user is in another app. */
function useIsInFront() {
  const [isInFront, setIsInFront] = useState(true);
  useEffect(() => hostApp.onStateChange(state => setIsInFront(state === 'active')), []);
  return isInFront;
}

const corner = px2dp._px2dp(8);

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderTopLeftRadius: corner, borderTopRightRadius: corner, backgroundColor: '#000' },
  film: { position: 'absolute', top: 0, bottom: 0 },
  waves: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  wave: { width: '100%', aspectRatio: 7 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  shaded: { backgroundColor: 'rgba(0,0,0,0.2)' },
  play: { width: 50, height: 50 },
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 50, flexDirection: 'row', alignItems: 'center' },
  top: { position: 'absolute', left: 0, right: 0, top: 10, height: 50, flexDirection: 'row', alignItems: 'center' },
  control: { width: 40, height: 50, alignItems: 'center', justifyContent: 'center' },
  time: { fontSize: 11, color: '#fff', fontVariant: ['tabular-nums'] },
  // Sounds have no button after it.
  length: { marginRight: 8 },
  slider: { flex: 1, marginHorizontal: 4 },
  title: { flex: 1, fontSize: 15, color: '#fff' },
});
