/*
 * Holds the open state of the exit prompt and hands out `ask` to raise it. The roles of its
 * buttons are turned round: cancelling the prompt leaves the form, confirming it means staying.
 */
import { useState } from 'react';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { ThemedPromptModal } from '~/component/modals/ThemedPromptModal';
import { goHome } from '~/component/PopoverMenu';
import { enterFormStore } from '~/stores/enterFormStore';

/** While an application is filled in, the back key asks first. The screen draws `prompt`. */
export function useExitQuestion() {
  const [isAsking, setIsAsking] = useState(false);
  // The callback toggles, so asking again while the prompt is open closes it.
  const ask = useLeaveQuestion(() => setIsAsking(!isAsking));
  const exit = () => {
    enterFormStore.clearData();
    goHome();
  };
  const prompt = (
    <ThemedPromptModal
      visible={isAsking}
      setModalVisible={() => setIsAsking(false)}
      title="您正在填写入驻信息，确认退出？"
      content="退出后您可以在“商家入驻”入口继续填写"
      canceltxt="退出"
      confirmtxt="我再想想"
      onCancel={exit}
    />
  );
  return { ask, prompt };
}
