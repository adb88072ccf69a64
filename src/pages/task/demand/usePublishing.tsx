/*
 * Leads a merchant from a press to the form for a new task. `publish` loads the templates and then
 * opens the chooser; a choice there closes it and goes to `DemandPush` with the template's id and
 * the mode and rate of the role. A user who is no master gets a toast, and nothing is loaded.
 */
import { useState } from 'react';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import type { TaskTemplate } from '../square/taskItemService';
import { demandPictures } from '../storedPictures';
import type { MerchantRole } from './merchantRole';
import { type TaskTemplateEntry, TaskTypeChooser } from './TaskTypeChooser';

/** What users read who have no shop of their own. */
export const merchantsOnly = '请先入驻成为商家才能发布任务';

/** The way to a new task: who may publish, from which template, for whom. The owner draws `chooser`. */
export function usePublishing({ isMaster, mode, rate }: MerchantRole, loadTemplates: () => Promise<TaskTemplate[]>) {
  const [templates, setTemplates] = useState<TaskTemplateEntry[]>([]);
  const [asks, setAsks] = useState(false);
  const runOnce = useAsyncLock();

  const ask = async () => {
    try {
      const list = await loadTemplates();
      // The fixed entry comes first, so there is something to choose even when the loaded list is
      // empty.
      setTemplates([
        { url: demandPictures.ownTemplate, name: '自建需求任务', id: '' },
        ...list.map(({ id, name }) => ({ url: demandPictures.platformTemplate, name, id })),
      ]);
      // Follows the loading, so a failed request shows its error and leaves the chooser closed.
      setAsks(true);
    } catch (error) {
      Toast.errorHandle(error);
    }
  };
  return {
    publish: () => (isMaster ? void runOnce(ask) : Toast.show(merchantsOnly)),
    chooser: (
      <TaskTypeChooser
        show={asks}
        close={() => setAsks(false)}
        templateList={templates}
        selectItem={(model_id, type) => {
          setAsks(false);
          navigationService.goToRoute('DemandPush', { model_id, type_id: mode, pay_rate: rate, ...(type === 2 && { type: 'more' }) });
        }}
      />
    ),
  };
}
