import { useCallback } from 'react';
import { usePrompt } from '~/component/forms/usePrompt';
import { navigationService } from '~/core/navigationService';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import type { DemandAction } from './demandKinds';
import type { DemandTask } from './taskOrderService';

/** Asks before an action and runs it, one at a time. `onDone` has to stay the same function. */
export function useDemandActions(onDone: () => void) {
  const { ask, prompt } = usePrompt();
  const runOnce = useAsyncLock();
  const run = useCallback(
    ({ name, question, call }: DemandAction, ids: readonly DemandTask['id'][]) => {
      const act = async () => {
        Loading.show();
        try {
          await call?.(ids);
          Toast.show('操作成功!');
          onDone();
        } catch (error) {
          Toast.errorHandle(error);
        } finally {
          Loading.hide();
        }
      };
      const start = () => (call ? void runOnce(act) : navigationService.goToRoute('DemandForm', { ids }));
      if (question) ask({ title: name, text: question, onSure: start });
      else start();
    },
    [ask, runOnce, onDone],
  );
  return { run, prompt };
}
