import { useCallback } from 'react';
import { usePrompt } from '~/component/forms/usePrompt';
import { navigationService } from '~/core/navigationService';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { tellOfChange } from '~/http/tellOfChange';
import type { DemandAction } from './demandKinds';
import type { DemandTask } from './taskOrderService';

/** Asks before an action and runs it, one at a time. `tell` reloads what shows the tasks, and has to stay the same function. */
export function useDemandActions(tell: () => void) {
  const { ask, prompt } = usePrompt();
  const runOnce = useAsyncLock();
  const run = useCallback(
    ({ name, question, call }: DemandAction, ids: readonly DemandTask['id'][]) => {
      const act = (call: NonNullable<DemandAction['call']>) => async () => {
        Loading.show();
        try {
          await tellOfChange(call(ids), tell);
          Toast.show('操作成功!');
        } catch (error) {
          Toast.errorHandle(error);
        } finally {
          Loading.hide();
        }
      };
      const start = () => (call ? void runOnce(act(call)) : navigationService.goToRoute('DemandForm', { ids }));
      if (question) ask({ title: name, text: question, onSure: start });
      else start();
    },
    [ask, runOnce, tell],
  );
  return { run, prompt };
}
