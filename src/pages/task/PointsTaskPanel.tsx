/*
 * Lists the points tasks of a DayOfTaskModel, each with a button that fits its state. A task still
 * to do leads to the route that taskRoute finds; a finished one is collected through the model's
 * getReward, which puts a new list in the model. The panel observes that list, so it draws again
 * and the button gives way to the collected mark. Without tasks it draws nothing.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '~/component/dialog';
import { Image } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import type { TabName } from '~/core/tabState';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import type { PointsTask } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import type { DayOfTaskModel } from './DayOfTaskModel';

/**
 * Only these buttons let the tag choose a tab. Tag 1 under 去看看 opens nothing.
 */
const shoppingButtons = ['去分享', '去下单', '去浏览'];
/** Where shopping tasks are done, by their tag. */
const tabsByTag: Record<string, TabName> = { 1: 'Home', 2: 'tab1', 3: 'tab2', 4: 'tab3' };

/** The route on which a task is done. A tab that the operator doesn't have opens nothing. */
export function taskRoute({ button, tag }: Pick<PointsTask, 'button' | 'tag'>) {
  // Comes before the tag is looked at, so an invitation with tag 9 still opens InvitePage.
  if (button === '去邀请') return 'InvitePage';
  // A tag outside the table, such as 5, gives undefined too, and TaskButton then stays where it
  // is.
  return shoppingButtons.includes(button) ? tabsByTag[tag] : undefined;
}

/**
 * Caps the count at the goal: 7 of 5 shows as 5, and 3 of 5 as 3. The values are compared as
 * numbers, since as text '10' would come before '9'.
 */
const shownProgress = ({ user_finish_amount: done, finish_amount: goal }: PointsTask) => (Number(done) < Number(goal) ? done : goal);

/** What earns points besides the sign-in. */
export const PointsTaskPanel = observer(function PointsTaskPanel({ model }: { model: DayOfTaskModel }) {
  // The model starts with an empty object, so list is undefined until the first load.
  const { list = [], unit } = model.taskList;
  if (list.length === 0) return null;
  const points = unit || '禾珠';
  return (
    <View style={styles.card}>
      <Text style={styles.heading}>做任务赚{points}</Text>
      {list.map((task, index) => (
        <View key={task.task_id} style={[styles.row, index < list.length - 1 && styles.divided]}>
          <Image source={task.icon} style={styles.icon} />
          <View style={styles.texts}>
            <Text style={styles.title}>
              {task.title}（{shownProgress(task)}/{task.finish_amount}）
            </Text>
            <Text style={styles.small}>{task.describe}</Text>
            {task.notice ? <Text style={styles.small}>{task.notice}</Text> : null}
            <Text style={styles.reward}>
              +{task.reward_amount}
              {points}
            </Text>
          </View>
          <TaskButton task={task} model={model} />
        </View>
      ))}
    </View>
  );
});

/**
 * The values of user_finish_status. They don't follow the order of the steps: a task goes from 0
 * to 2 when it is finished, and to 1 when its reward is collected.
 */
const toDo = 0;
const collected = 1;
const finished = 2;

/**
 * Needs no observer of its own: getReward replaces the task with a copy, and the panel passes that
 * copy down.
 */
function TaskButton({ task, model }: { task: PointsTask; model: DayOfTaskModel }) {
  const runOnce = useAsyncLock();
  const collect = async () => {
    const reward = await model.getReward(task.task_id);
    // When the request fails, getReward reads the server's state again and resolves undefined, so
    // neither the tip nor the event follows. A reward with a score of 0 is still an object and
    // goes on.
    if (!reward) return;
    Dialog.getRewardTip({ unit: reward.unit || undefined, score: reward.score });
    appEvents.emit('Refresh', {});
  };
  const start = () => {
    const route = taskRoute(task);
    if (route) navigationService.goToRoute(route);
  };
  // Number() lets a status that comes as text, such as '2', match as well. Any value but these
  // three draws no button.
  switch (Number(task.user_finish_status)) {
    case toDo:
      return (
        <Touchable accessibilityRole="button" onPress={start} containerStyle={[styles.pill, styles.outlined]}>
          <Text style={styles.outlinedText}>{task.button}</Text>
        </Touchable>
      );
    case finished:
      return (
        <Touchable accessibilityRole="button" accessibilityLabel="领奖励" onPress={() => runOnce(collect)}>
          <Image source={Images.dt_q} style={styles.pill} />
        </Touchable>
      );
    case collected:
      return (
        <View style={[styles.pill, styles.done]}>
          <Text style={styles.doneText}>已领取</Text>
        </View>
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  ...px2dp({
    card: { marginHorizontal: 30, marginBottom: 30, paddingHorizontal: 24, paddingTop: 28, borderRadius: 16, backgroundColor: colors.elbg },
    row: { paddingVertical: 26, flexDirection: 'row', alignItems: 'center' },
    icon: { width: 72, height: 72 },
    texts: { flex: 1, marginHorizontal: 20, gap: dp(3) },
    pill: { width: 150, height: 54, borderRadius: 27, alignItems: 'center', justifyContent: 'center' },
  }),
  heading: { fontSize: 16, fontWeight: 'bold' },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
  title: { fontSize: 14 },
  small: { fontSize: 12, color: colors.content },
  reward: { fontSize: 12, color: colors.theme },
  outlined: { borderWidth: 1, borderColor: colors.theme },
  outlinedText: { fontSize: 12, color: colors.theme },
  done: { backgroundColor: colors.flasBtn },
  doneText: { fontSize: 12, color: '#fff' },
});
