/*
 * Loads one content by its id and hands it to the article view or the media view, according to its
 * type. The share configuration is fetched alongside and passed down when it arrives, so the
 * content never waits for it. A failed detail request gives a retry view that calls the same load.
 */
import { useCallback, useEffect, useState } from 'react';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { businessCollegeService, type SchoolContent, SchoolContentType, type SchoolShareConfig } from '~/services/businessCollegeService';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { SchoolArticleDetail } from './SchoolArticleDetail';
import { SchoolMediaDetail } from './SchoolMediaDetail';

interface BusinessDetailParams {
  id?: Amount;
  /** The second that the whole screen has reached, when the viewer comes back from there. */
  currentTime?: number;
}

/**
 * Only audio and article have an entry; the header calls any other type a video, and the body
 * likewise gives all but articles to SchoolMediaDetail.
 */
const titles: Record<string, string> = { [SchoolContentType.audio]: '音频播放', [SchoolContentType.article]: '文章详情' };

/** One content of the business school. */
export default function BusinessDetailPage({ route }: ScreenProps<{ BusinessDetailPage: BusinessDetailParams }, 'BusinessDetailPage'>) {
  const { id = 0, currentTime = 0 } = route.params ?? {};
  // One value holds either the content or the stage of the request, so the two cannot contradict
  // each other. The strings are told from the content by typeof below.
  const [info, setInfo] = useState<SchoolContent | 'loading' | 'failed'>('loading');
  const [shareConfig, setShareConfig] = useState<SchoolShareConfig>();

  // Does not go back to 'loading': during a retry the error view stays until the detail arrives. A
  // retry asks for the share configuration again too.
  const load = useCallback(async () => {
    // Without it the button still copies the text.
    businessCollegeService.shareConfig({ id, type: 'detail' }).then(setShareConfig, () => {});
    const tell = failureTeller();
    try {
      setInfo(await businessCollegeService.detail({ id }));
    } catch (error) {
      tell(error);
      setInfo('failed');
    }
  }, [id]);
  useEffect(() => void load(), [load]);

  // TypeScript carries this check into the conditions below, which is why info.type needs no cast
  // there. Until the content is known the header's title is empty.
  const isKnown = typeof info === 'object';
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title={isKnown ? (titles[info.type] ?? '视频播放') : ''} containerStyle={{ backgroundColor: colors.elbg }} />
      {info === 'loading' && <LoadingView.Default />}
      {info === 'failed' && <NetError doRefresh={load} />}
      {isKnown && info.type === SchoolContentType.article && <SchoolArticleDetail info={info} shareConfig={shareConfig} />}
      {isKnown && info.type !== SchoolContentType.article && (
        <SchoolMediaDetail info={info} shareConfig={shareConfig} currentTime={currentTime} />
      )}
    </SafeAreaView>
  );
}
