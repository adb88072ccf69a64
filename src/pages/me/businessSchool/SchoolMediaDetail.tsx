/*
 * Plays a video or an audio content inside the shared content frame, starting at the given time.
 * When the player asks to change orientation, its info, position and index go to VideoViewPage,
 * together with the name of the route to return to.
 */
import { VideoPlayer } from '~/component/video/VideoPlayerWithControls';
import { navigationService } from '~/core/navigationService';
import { SchoolContentType } from '~/services/businessCollegeService';
import { ContentFrame, type ContentProps } from './ContentFrame';

/** A film or a sound. */
export function SchoolMediaDetail({ info, shareConfig, currentTime }: ContentProps & { currentTime: number }) {
  return (
    <ContentFrame info={info} shareConfig={shareConfig} unit="次播放">
      <VideoPlayer
        info={info}
        videoURL={info.file_path}
        videoCover={info.cover_image}
        videoTitle={info.title}
        currentTime={currentTime}
        isAudio={info.type === SchoolContentType.audio}
        style={centred}
        onChangeOrientation={(_isFullScreen, played, position, index) =>
          navigationService.goToRoute('VideoViewPage', { info: played, currentTime: position, index, routeName: 'BusinessDetailPage' })
        }
      />
    </ContentFrame>
  );
}

/**
 * Without "as const" the value would widen to string, which a style's alignSelf doesn't accept.
 */
const centred = { alignSelf: 'center' } as const;
