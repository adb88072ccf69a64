/*
 * Puts three task lists behind tabs, with a button for publishing and one for managing published
 * tasks. A list reports a press through `look`, which opens the content sheet, or through `take`,
 * which comes from `useTaking` and runs a payout check, a question and then the order. The user's
 * role decides where the manage button leads and how the publish button looks. `chooser` and
 * `prompt` come from hooks and must stay in the tree for their questions to appear.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { usePrompt } from '~/component/forms/usePrompt';
import { Image } from '~/component/image/Image';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { ifSignedIn } from '~/core/ifSignedIn';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { useWhileShown } from '~/core/useWhileShown';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { tellOfChange } from '~/http/tellOfChange';
import { otoShopApi } from '~/services/otoShopApi';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { demandTasksChanged } from '~/utils/appEvents';
import { userRole } from '../demand/merchantRole';
import { merchantsOnly, usePublishing } from '../demand/usePublishing';
import { demandPictures } from '../storedPictures';
import { DemandTaskContentModal } from './DemandTaskContentModal';
import { MyDemandTaskList, type SquareTab } from './MyDemandTaskList';
import { type SquareTask, taskItemService } from './taskItemService';

interface TaskSquareProps {
  businessName?: string;
  isTab?: boolean;
}

/**
 * `getUserCenter` is passed detached from the store, so it has to work without its `this`. A
 * failure is ignored and the screen goes on with the role it has.
 */
const readUser = () => void ifSignedIn(userStore.getUserCenter).catch(noop);

/**
 * The order is fixed: the pager's index is handed to the list as its `SquareTab`, so moving a
 * title would put it above another list.
 */
const tabs = ['任务广场', '指定任务', '我的任务'];

/** Where users find what merchants pay them to do, and merchants the way to their own tasks. */
export default observer(function TaskSquare({ businessName, isTab = false }: TaskSquareProps) {
  const [tab, setTab] = useState(0);
  const [shown, setShown] = useState<SquareTask>();
  // Kept apart from `shown`, because closing clears only this flag. The sheet then still has its
  // text while it goes away.
  const [isShown, setIsShown] = useState(false);
  // Stays the same function across renders; the lists build `renderItem` from it and would
  // otherwise rebuild it each time.
  const look = useCallback((task: SquareTask) => {
    setShown(task);
    setIsShown(true);
  }, []);
  const { take, prompt } = useTaking();
  // The merchant's role may change while this stays open as a bottom tab.
  useWhileShown(readUser);

  const { isMaster, rate, ...role } = userRole();
  // A role without a mode counts as '2', so a merchant without one is sent to
  // `PlatformDemandList`.
  const mode = role.mode ?? '2';
  const { publish, chooser } = usePublishing({ isMaster, mode, rate }, taskItemService.o2oTaskTemplate);
  const manage = () => {
    // `Number` makes 2 and '2' equal here. Any other mode opens `DemandList`.
    if (isMaster) navigationService.openScreen(Number(mode) === 2 ? 'PlatformDemandList' : 'DemandList');
    else Toast.show(merchantsOnly);
  };
  return (
    <SafeAreaView>
      <Header
        title={businessName || '任务广场'}
        leftComponent={isTab ? null : undefined}
        containerStyle={styles.white}
        rightComponent={
          <Touchable accessibilityRole="button" accessibilityLabel="管理我发布的任务" onPress={manage} containerStyle={styles.manage}>
            <Image source={demandPictures.list} style={styles.icon} />
          </Touchable>
        }
      />
      <TabPager
        tabs={tabs}
        page={tab}
        onPage={setTab}
        swipeEnabled={false}
        animationEnabled={false}
        renderTabBar={() => <LinedTabBar tabs={tabs} active={tab} onChange={setTab} />}
        renderPage={index => <MyDemandTaskList type={index as SquareTab} onLook={look} onTake={take} />}
      />
      <BottomBar text="发布任务" onPress={publish} style={[!isMaster && styles.pale, isTab && styles.inset]} />
      <DemandTaskContentModal isVisible={isShown} closePress={() => setIsShown(false)} itemInfo={shown} />
      {chooser}
      {prompt}
    </SafeAreaView>
  );
});

/** Whoever takes a task first needs an account that its reward can be paid to. The owner draws `prompt`. */
function useTaking() {
  // Used after the payout check to see whether this screen is still in front.
  const screen = useScreen();
  // Two locks: each holds on for a moment, and a quick answer to the question must count.
  const checkOnce = useAsyncLock();
  const acceptOnce = useAsyncLock();
  const { ask, prompt } = usePrompt();
  // The steps run in order: `check` finds the payout step, `ask` puts the question, and `accept`
  // sends the order once the user agrees.
  const take = useCallback(
    ({ id: task_id }: SquareTask) => {
      // Returns a function that runs the work under the loading sign. An error ends as a toast, so
      // callers need no handling of their own, and `finally` takes the sign away after an early
      // return too.
      const busy = (work: () => Promise<void>) => async () => {
        Loading.show();
        try {
          await work();
        } catch (error) {
          Toast.errorHandle(error);
        } finally {
          Loading.hide();
        }
      };
      const accept = busy(async () => {
        // Awaited before the toast, so a refused order shows its error and not "接单成功".
        await tellOfChange(otoShopApi.shopTaskOrdersAdd({ task_id }), demandTasksChanged);
        Toast.show('接单成功');
      });
      const check = busy(async () => {
        const step = await userStore.getPayoutStep('task');
        // The user may have left during the request; without this test a question or a new screen
        // would appear over another page. An empty step also ends here without a message.
        if (!step || !screen.isOnTop()) return;
        // `onSure` runs later, outside `check`, and so under its own lock and loading sign. Any
        // step other than 'ready' names the route where the account is to be completed.
        if (step === 'ready') ask({ text: '是否确定接单？', onSure: () => void acceptOnce(accept) });
        else navigationService.goToRoute(step.route, step.params);
      });
      void checkOnce(check);
    },
    [screen, checkOnce, acceptOnce, ask],
  );
  return { take, prompt };
}

/**
 * As a bottom tab the publish bar is 355 wide on a design width of 375 and centred, which leaves
 * 10 on each side.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      white: { backgroundColor: colors.elbg },
      manage: { height: '100%', paddingHorizontal: 6, justifyContent: 'center' },
      icon: { width: 20, height: 20 },
      pale: { backgroundColor: '#F19783' },
      inset: { width: 355, marginVertical: 6, borderRadius: 24, alignSelf: 'center' },
    },
    { uiWidthPx: 375 },
  ),
);
