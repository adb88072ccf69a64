import { Dialog } from '~/component/dialog';
import { Toast } from '~/feedback/Toast';
import { movedUnderFinger } from '~/feedback/tapShield';
import { tellOfFailure } from '~/http/tellOfChange';
import { useStable } from '~/utils/useStable';
import { socialService } from '../socialService';

interface FollowOptions {
  /** The server has changed it. */
  onChange: (userId: number, isFollowed: boolean) => void;
  /** It refused, or nobody knows what it did: read it again. */
  onUnsure: (userId: number) => void;
  /** Told when it has ended. */
  endedText?: string;
}

/** The calls are toggles: a second one would undo the first, whichever screen sends it. */
const running = new Set<number>();

/** Follows a user, or ends that after a question: `toggle(userId, isFollowed)`, which keeps its identity. */
export function useFollow({ onChange, onUnsure, endedText = '取消成功' }: FollowOptions) {
  const change = useStable(async (userId: number, isFollowed: boolean) => {
    if (running.has(userId)) return;
    running.add(userId);
    try {
      await tellOfFailure(socialService.relationFollow({ id: userId }), () => onUnsure(userId));
      Toast.show(isFollowed ? endedText : '关注成功');
      onChange(userId, !isFollowed);
    } catch (error) {
      Toast.errorHandle(error);
    } finally {
      running.delete(userId);
    }
  });
  return useStable((userId: number, isFollowed: boolean) => {
    if (isFollowed) Dialog.open({ contentText: '是否取消关注？', confirmPress: () => void change(userId, true) });
    else {
      movedUnderFinger(); // the same button asks about the end next
      void change(userId, false);
    }
  });
}
