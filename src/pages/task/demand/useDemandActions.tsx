/*
 * Carries out a `DemandAction` on the given ids. With a question it asks first and goes on once
 * the user is sure; without one it starts right away. It then sends the action's call, or opens
 * `DemandForm` with the ids when there is none.
 */
import { usePrompt } from '~/component/forms/usePrompt';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { demandTasksChanged } from '~/utils/appEvents';
import { useStable } from '~/utils/useStable';
import type { DemandAction } from './demandKinds';
import type { DemandTask } from './taskOrderService';

/** Asks before an action and runs it, one at a time. The screen draws `prompt`. */
export function useDemandActions() {
  const { ask, prompt } = usePrompt();
  const answer = useAnswer();
  const run = useStable(({ name, question, call }: DemandAction, ids: readonly DemandTask['id'][]) => {
    const start = () => {
      if (!call) return navigationService.goToRoute('DemandForm', { ids });
      void answer(async () => {
        await tellOfChange(call(ids), demandTasksChanged);
        // A rejection of the awaited step skips this, so success isn't told for a failed action.
        Toast.show('操作成功!');
      });
    };
    if (question) ask({ title: name, text: question, onSure: start });
    else start();
  });
  return { run, prompt };
}
