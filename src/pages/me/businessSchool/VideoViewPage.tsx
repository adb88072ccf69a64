import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type PlayedInfo, VideoPlayer, type VideoPlayerRef } from '~/component/video/VideoPlayerWithControls';
import { navigationService } from '~/core/navigationService';
import type { RouteName, ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { useBackKey } from '~/feedback/useBackKey';
import { orientation } from '~/host/orientation';
import { SchoolContentType } from '~/services/businessCollegeService';

export interface VideoViewParams {
  info?: PlayedInfo;
  /** In seconds. */
  currentTime?: number;
  /** Handed back to the opener. */
  index?: number;
  /** False for films that are no content of the business school: their plays aren't counted. */
  notPull?: boolean;
  /** The screen to return to. It gets `index` and `currentTime` as parameters. */
  routeName?: RouteName;
  /** The back arrow returns without parameters. */
  isBack?: boolean;
  /** Gets the second that the film has reached, however the viewer leaves. */
  onLeave?: (position: number) => void;
}

/** The screen turns this long after the page has come to rest, and again before it closes. */
const turnDelay = 500;
const slideIn = 350;

/** A film over the whole screen, in landscape. */
export default function VideoViewPage({ route, navigation }: ScreenProps<{ VideoViewPage: VideoViewParams }, 'VideoViewPage'>) {
  const { info = {}, currentTime = 0, index = 0, notPull, routeName, isBack = false, onLeave } = route.params ?? {};
  const [isShown, setIsShown] = useState(false);
  const player = useRef<VideoPlayerRef>(null);
  const area = useRef({ width: 0, height: 0 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const screen = useScreen();

  useEffect(() => {
    timer.current = setTimeout(() => {
      orientation.turn('landscape', navigation);
      setIsShown(true);
    }, slideIn + turnDelay);
    return () => {
      clearTimeout(timer.current);
      orientation.turn('portrait', navigation);
    };
  }, [navigation]);

  const fill = useCallback(() => {
    const { width, height } = area.current;
    if (width > 0) player.current?.updateLayout(width, height, true);
  }, []);
  const takePlayer = useCallback(
    (shown: VideoPlayerRef | null) => {
      player.current = shown;
      fill();
    },
    [fill],
  );

  const shrink = (position: number) => {
    onLeave?.(position);
    setIsShown(false);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      orientation.turn('portrait', navigation);
      if (routeName && screen.isOnTop()) navigationService.openScreen(routeName, { index, currentTime: position });
      else screen.close();
    }, turnDelay);
  };

  const shrinkOrClose = (position: number) => {
    if (!isBack) return shrink(position);
    onLeave?.(position);
    screen.close();
  };
  useBackKey(() => {
    shrinkOrClose(player.current?.position() ?? currentTime);
    return true;
  });

  return (
    <View
      style={styles.page}
      onLayout={({ nativeEvent: { layout } }) => {
        area.current = layout;
        fill();
      }}
    >
      {isShown && (
        <VideoPlayer
          ref={takePlayer}
          videoURL={info.file_path}
          videoTitle={info.title}
          info={info}
          index={index}
          currentTime={currentTime}
          notPull={notPull}
          isUnPaused
          isAudio={info.type === SchoolContentType.audio}
          style={styles.player}
          onChangeOrientation={(_isFullScreen, _info, position) => shrink(position)}
          onChangeSmall={shrinkOrClose}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  player: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
});
