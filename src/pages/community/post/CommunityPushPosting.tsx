/*
 * Loads what the post form starts from and then shows it: the topics, and with an `id` also the
 * post to correct. The district hook runs beside this load, so locating can start before the form
 * appears. The header and the form's own dialog leave through the same question, while a
 * successful send closes the screen without one.
 */
import { useState } from 'react';
import { ScreenBoundary } from '~/component/CatchError';
import { Dialog } from '~/component/dialog';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { Header } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import type { OverlayHandle } from '~/feedback/overlay/overlay';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { socialService } from '../socialService';
import { PostForm } from './PostForm';
import { useDisplayAreas } from './useDisplayAreas';

/**
 * The requests run one after the other, and a failure of either rejects the whole load, so topics
 * alone are not handed on when a post was asked for.
 */
async function load(id?: Amount) {
  const topics = await socialService.feedTopics();
  return { topics, post: id === undefined ? undefined : await socialService.feedDetail({ id }) };
}

/** Where a post is written, or with `id` one is corrected. */
export default function CommunityPushPosting({
  route,
}: ScreenProps<{ CommunityPushPosting: { id?: Amount } | undefined }, 'CommunityPushPosting'>) {
  const id = route.params?.id;
  const screen = useScreen();
  const areas = useDisplayAreas();
  const [question, setQuestion] = useState<OverlayHandle>();
  const leave = useLeaveQuestion(() => {
    // Another back press while the question is open must not stack a second dialog on it.
    if (!question?.isOpen) setQuestion(Dialog.open({ contentText: '是否确认退出发布?', confirmPress: () => screen.close() }));
  });
  return (
    <ScreenBoundary name="PushPosting">
      <SafeAreaView contentBg={colors.minebg}>
        <Header title="发布内容" onBack={leave} containerStyle={{ backgroundColor: colors.elbg }} />
        <Loaded tellsFailure load={() => load(id)}>
          {({ topics, post }) => <PostForm id={id} topics={topics} post={post} {...areas} onLeave={leave} onSent={() => screen.close()} />}
        </Loaded>
      </SafeAreaView>
    </ScreenBoundary>
  );
}
