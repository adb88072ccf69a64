/*
 * Opens the task editor either at once with an empty form, or, for a known task, after its record
 * has been loaded and turned into a form. The editor takes the form as its initial value, so it
 * isn't drawn until there is one; until then the page shows its own header over a loading or an
 * error view.
 */
import { useCallback, useEffect, useState } from 'react';
import { ShopHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { type PromoteTask, promoteService } from './promoteService';
import { TaskEditor } from './TaskEditor';
import { emptyForm, formOfTask, type TaskForm } from './taskForm';

/** Without an id a new task is added; with `look` it is only shown. */
type Params = { id?: PromoteTask['id']; look?: boolean } | undefined;

/** Where a merchant adds, changes or looks at a promotion task. */
export default function AddTaskPage({ route }: ScreenProps<{ AddTaskPage: Params }, 'AddTaskPage'>) {
  const { id, look = false } = route.params ?? {};
  // Compared with undefined, so that an id of 0 would still count as a known task.
  if (id === undefined) return <TaskEditor title="添加推广任务" initial={emptyForm} />;
  return <KnownTask id={id} isReadOnly={look} />;
}

function KnownTask({ id, isReadOnly }: { id: PromoteTask['id']; isReadOnly: boolean }) {
  const title = isReadOnly ? '查看推广任务' : '编辑推广任务';
  // Undefined while the first answer is awaited, then the form or 'failed'.
  const [form, setForm] = useState<TaskForm | 'failed'>();
  // Serves the effect and the retry alike. A retry doesn't reset the state, so the error view
  // stays until the new answer comes.
  const load = useCallback(
    () =>
      promoteService.promoteDetail({ promote_id: id }).then(
        task => setForm(formOfTask(task, isReadOnly)),
        error => {
          Toast.errorHandle(error);
          setForm('failed');
        },
      ),
    [id, isReadOnly],
  );
  // `void` keeps the promise from being returned, as React takes an effect's result for its
  // cleanup.
  useEffect(() => void load(), [load]);
  if (form !== undefined && form !== 'failed') return <TaskEditor title={title} initial={form} id={id} isReadOnly={isReadOnly} />;
  return (
    <SafeAreaView>
      <ShopHeader title={title} containerStyle={{ backgroundColor: colors.elbg }} />
      {form === 'failed' ? <NetError doRefresh={load} /> : <LoadingView.Default />}
    </SafeAreaView>
  );
}
