/*
 * Shows one promotion task and lets the user take it, go on with it and follow its progress. The
 * task is read by `task_id`, and `data` then drives the screen: the progress appears once
 * `is_task` is set, and the main button calls `act`, which picks the next step. Taking a task
 * updates `data` at once, emits `RefreshTaskHome` and reads the task again. The end of the task is
 * kept apart in `isEnd`, which the goods card reports.
 */
import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { Image } from '~/component/image/Image';
import { PromotionTaskPopup } from '~/component/promotionTask/PromotionTaskPopup';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { useRecordOrLeave } from '~/feedback/useRecordOrLeave';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { Panel } from './Panel';
import { type PromoteTaskDetail, promotionTaskService } from './promotionTaskService';
import { TaskGoodsCard } from './TaskGoodsCard';
import { TaskProgress } from './TaskProgress';

interface PullTaskParams {
  task_id: number | string;
  /** Opened from the goods' own page. */
  isDetail?: boolean;
}

const openTaskHome = () => navigationService.goToRoute('DayOfTaskPage');

/**
 * Goods that aren't `o2o` open by `id`. The two pages for `o2o` goods take the same number as
 * `productDetailId`, and a `goods_source_type` of 1 decides between them.
 */
function openGoods({ goods_type, goods_source_type, goods_id }: PromoteTaskDetail) {
  if (goods_type !== 'o2o') navigationService.goToRoute('ZYGoodsDetail', { id: goods_id });
  else navigationService.goToRoute(goods_source_type === 1 ? 'ExplosiveProductsDetails' : 'ProductDetails', { productDetailId: goods_id });
}

/** A goods that users promote within a time for red envelopes: to take, to go on with, and to watch. */
export default function PullTask({ route }: ScreenProps<{ PullTask: PullTaskParams }, 'PullTask'>) {
  const { task_id, isDetail } = route.params;
  const screen = useScreen();
  const runOnce = useAsyncLock();
  // Empty until the task is read; the render shows the loading view meanwhile, and `act` and
  // `openRules` do nothing.
  const [data, setData] = useRecordOrLeave(() => promotionTaskService.taskDetail({ task_id }));
  // Goes from false to true and not back. It switches off the main button and is passed on to the
  // card and the progress.
  const [isEnd, setEnd] = useState(false);

  /** What is shown stays when the server can't tell more. */
  const readAgain = () => promotionTaskService.taskDetail({ task_id }).then(setData, noop);
  // Takes the task for the user. An answer with code 403 is a refusal and offers the upgrade, any
  // other answer counts as taken, and a rejected request shows its error and reads the task again.
  const take = async (task: PromoteTaskDetail) => {
    try {
      const { code, level = '' } = await promotionTaskService.addTask({ promotion_id: task.id });
      // A refusal arrives as an ordinary answer, not as an error, so the catch below doesn't see
      // it. `Number` makes the text "403" match too.
      const isRefused = Number(code) === 403;
      if (!isRefused) {
        // Marks the task as taken without waiting for the server's new version. If that reading
        // fails, `readAgain` leaves this state alone, and the button still says 继续推广.
        setData({ ...task, is_task: true });
        appEvents.emit('RefreshTaskHome');
        // Not awaited, so the popup needn't wait for it; `readAgain` swallows a failed request
        // itself.
        void readAgain();
      }
      // The user may have moved on while the request ran, and a popup would then cover another
      // screen. The update and the event come before this check because the task is taken wherever
      // the user is now.
      if (!screen.isOnTop()) return;
      if (isRefused) {
        const callback = () => navigationService.openScreen('UpgradeCenter', { level_name: level });
        PromotionTaskPopup.show({ show: true, type: 2, option: { level_name: level }, callback });
      } else {
        // Names the red packet of the last rule: with rules of 5, 10 and 20 the popup tells 20.
        // Without rules `at(-1)` gives undefined, and it tells 0.
        const money = String(task.rules.at(-1)?.red_packet ?? 0);
        PromotionTaskPopup.show({ show: true, type: 1, option: { money, startTime: task.start_time, endtime: task.end_time } });
      }
    } catch (error) {
      Toast.errorHandle(error);
      // It may be taken all the same: by a press whose answer was lost.
      appEvents.emit('RefreshTaskHome');
      // Awaited here, so the run under `runOnce` ends only after the task was read again, and the
      // next press meets the fresh `is_task`.
      await readAgain();
    }
  };
  // Decides what the main button does. A running task that isn't taken yet is taken; one that is
  // taken leads to its goods. If the screen was opened from the goods' page, closing it is enough
  // to get back there.
  const act = () => {
    if (!data) return;
    // `end_time` is in seconds and the clock in milliseconds, so 1700000000 is compared as
    // 1700000000000. The check reads the clock at the press and doesn't rely on `isEnd`. It stands
    // first so that an ended task is neither taken nor promoted further.
    if (data.end_time * 1000 <= Date.now()) Toast.show('活动已结束');
    else if (!data.is_task) void runOnce(() => take(data));
    else if (isDetail) screen.close();
    else openGoods(data);
  };
  const openRules = usePressGuard(1000, () => {
    if (data) navigationService.openScreen('TaskRule', { company_name: data.company_name });
  });
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header
        title="任务详情"
        containerStyle={styles.white}
        rightComponent={
          <Touchable accessibilityRole="button" onPress={openRules} containerStyle={styles.rules}>
            <Text style={styles.small}>任务规则</Text>
          </Touchable>
        }
      />
      {data ? (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            <TaskGoodsCard data={data} isEnd={isEnd} endCallback={() => setEnd(true)} />
            {data.is_task && (
              <>
                <TaskProgress key={data.id} data={data} isEnd={isEnd} />
                <Text style={styles.note}>注：完成任务后，奖励会统一结算到余额，也可在「我的」-「收益报表」中查看</Text>
              </>
            )}
            <TaskGuide company={data.company_name} />
          </ScrollView>
          <TaskBottomBar isEnd={isEnd} isTaken={data.is_task} onTasks={openTaskHome} onAct={act} />
        </>
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
}

/**
 * The texts also serve as React keys in `TaskGuide`, so no two may be the same.
 */
const steps = [
  [Images.taskStrategy_step1, '领取推广任务'],
  [Images.taskStrategy_step2, '分享制定商品'],
  [Images.taskStrategy_step3, '好友下单购买'],
] as const;

/** How promoting works. */
function TaskGuide({ company }: { company: string }) {
  const open = usePressGuard(1000, openTaskHome);
  return (
    <Panel title="推广攻略">
      <View style={styles.steps}>
        {steps.map(([picture, text], index) => (
          <Fragment key={text}>
            {index > 0 && <ControlIcon name="right" size={16} color={colors.content} style={styles.next} />}
            <View style={styles.step}>
              <Image source={picture} style={styles.stepPicture} />
              <Text style={styles.stepText}>{text}</Text>
            </View>
          </Fragment>
        ))}
      </View>
      <Touchable accessibilityRole="link" onPress={open}>
        <Text style={styles.link}>{'去任务广场领取更多任务>>'}</Text>
      </Touchable>
      <Text style={styles.company}>-活动最终解释权归{company}所有-</Text>
    </Panel>
  );
}

interface BottomBarProps {
  /**
   * Wins over `isTaken`: a taken task that has ended shows 任务已结束, and its button is off.
   */
  isEnd: boolean;
  isTaken: boolean;
  onTasks: () => void;
  /** Takes the task, or goes on with it. */
  onAct: () => void;
}

function TaskBottomBar({ isEnd, isTaken, onTasks, onAct }: BottomBarProps) {
  // Each button has a guard of its own, so a press on one doesn't hold back the other.
  const openTasks = usePressGuard(1000, onTasks);
  const act = usePressGuard(1000, onAct);
  return (
    <View style={styles.bar}>
      <Touchable accessibilityRole="button" onPress={openTasks} containerStyle={styles.mine}>
        <Text>我的任务</Text>
      </Touchable>
      <Touchable accessibilityRole="button" disabled={isEnd} onPress={act} containerStyle={[styles.act, isEnd && styles.over]}>
        <Text style={styles.actText}>{isEnd ? '任务已结束' : isTaken ? '继续推广' : '领取任务'}</Text>
      </Touchable>
    </View>
  );
}

/**
 * `over` holds just a background, as it is laid on top of `act` when the task has ended.
 */
const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    rules: { height: '100%', justifyContent: 'center' },
    small: { fontSize: 13 },
    content: { paddingBottom: 40 },
    note: { marginTop: 16, marginHorizontal: 28, fontSize: 12, lineHeight: 18, color: colors.content },
    steps: { marginTop: 30, paddingHorizontal: 20, flexDirection: 'row', justifyContent: 'space-between' },
    step: { flex: 1, alignItems: 'center' },
    stepPicture: { width: 88, height: 88 },
    stepText: { marginTop: 12, fontSize: 12 },
    next: { marginTop: 28 },
    link: { marginTop: 30, textAlign: 'center', color: colors.theme },
    company: { marginTop: 24, fontSize: 12, textAlign: 'center', color: colors.content },
    bar: { height: 96, flexDirection: 'row', backgroundColor: colors.elbg },
    mine: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    act: { flex: 2, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
    over: { backgroundColor: '#BFBFBF' },
    actText: { fontSize: 16, color: '#fff' },
  }),
);
