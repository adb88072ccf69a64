/*
 * Puts the personal centre together: it loads the user's data whenever the tab gains focus and
 * draws the blocks which that data contains. The data itself lives in userStore; the page keeps
 * just a failure flag and the scroll opacity. Until a user is known it shows a loading or an error
 * view, and after that a failed load leaves the blocks in place. Pulling down fetches the page's
 * layout instead and loads the centre directly only if that fails. The title bar floats above it
 * all and is tinted by scrolling.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { barOpacity } from '~/component/views/barOpacity';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { statusBarHeight } from '~/host/metrics';
import { fetchPage } from '~/pages/decoration/fetchPage';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { isOn } from '~/utils/replies';
import { offersDailyTask, type WithdrawKind } from './centreMenu';
import { MineHeader } from './MineHeader';
import { MineOrderShortcuts } from './MineOrderShortcuts';
import { MinePointsCard } from './MinePointsCard';
import { MineServiceGrid } from './MineServiceGrid';
import { MineWalletCard } from './MineWalletCard';
import { openUpgrade } from './openUpgrade';

/** How far the page is scrolled, as its title bar shows it. */
const newScroll = () => observable({ opacity: 0 });
/**
 * Taken from the factory, so the type follows when the observable gets another field.
 */
type Scroll = ReturnType<typeof newScroll>;

/**
 * The user request is started first and awaited last, so that the wallet can be updated in
 * between, as soon as known() resolves. A rejection of known() is swallowed here, since the caller
 * learns of a failed load through the awaited promise.
 */
async function loadCentre() {
  const loading = userStore.getUserCenter();
  // The page shows once the user is known: its balances don't wait for the points and the order counts.
  void userStore.known().then(userStore.updateWallet, noop);
  await loading;
}

/** The personal centre. The server says which blocks it has and what their entries open. */
export default observer(function MineTabPage({ businessName }: { businessName?: string }) {
  // The function itself is passed, so one observable is made per mounted page. The page hands it
  // on without reading its opacity while rendering; scrolling therefore redraws the title bar and
  // not the whole page.
  const [scroll] = useState(newScroll);
  const [hasFailed, setFailed] = useState(false);
  const isFocused = useIsFocused();

  // Clearing the flag first brings the loading view back when the user retries from the error
  // view. The empty dependency list keeps the function the same between renders, which the focus
  // effect below relies on.
  const load = useCallback(async () => {
    setFailed(false);
    const tell = failureTeller();
    try {
      await loadCentre();
      void userStore.refreshUn_read_count();
    } catch (error) {
      // Asked after the failure and not before the request, so a user who became known in the
      // meantime counts as well. Such a failure isn't told either.
      if (userStore.isKnown) return; // what the page shows stays
      tell(error);
      setFailed(true);
    }
  }, []);
  // This is the first load as well as the one on each return to the tab. The void matters: an
  // effect may return a cleanup function or nothing, but not load's promise.
  useFocusEffect(useCallback(() => void load(), [load]));
  // What on() returns is handed back as the effect's cleanup, so the listener goes when the page
  // does. A failure here is told but doesn't set the flag.
  useEffect(() => appEvents.on('Refresh', () => void loadCentre().catch(failureTeller())), []);

  // The tabs are built anew, and this page loads the user as it opens.
  const refresh = () => void fetchPage('Mine').catch(loadCentre).catch(noop);

  const { isKnown } = userStore;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the next user's page begins at its top
  useEffect(() => {
    // The scroll view is unmounted while no user is known and starts at its top when it returns,
    // with no scroll event to say so. Without this the bar would keep the tint of the last
    // position.
    if (!isKnown) runInAction(() => (scroll.opacity = 0));
  }, [isKnown, scroll]);
  // The status bar style is mounted only in front, so that this page doesn't impose light text on
  // other screens while it stays mounted behind them. The title bar comes last because later
  // siblings are drawn on top.
  return (
    <View style={styles.page}>
      {isFocused && <StatusBar barStyle="light-content" />}
      {isKnown && (
        <RefreshScrollView
          refreshing={false}
          onRefresh={refresh}
          scrollEventThrottle={200}
          onScroll={({ nativeEvent }) => {
            // The offset turns negative while the content is pulled below its top. Such values are
            // skipped, and the bar keeps the opacity it had.
            const { y } = nativeEvent.contentOffset;
            if (y >= 0) scroll.opacity = barOpacity(y);
          }}
          showsVerticalScrollIndicator={false}
          style={styles.page}
          contentContainerStyle={styles.content}
        >
          <CentreBody />
        </RefreshScrollView>
      )}
      {!isKnown && (hasFailed ? <NetError doRefresh={() => void load()} /> : <LoadingView.Default />)}
      <TitleBar scroll={scroll} title={businessName || '我的'} isFilled={!isKnown} />
    </View>
  );
});

const openWallet = (kind: WithdrawKind) => navigationService.openScreen(kind === 2 ? 'TaskWalletPage' : 'walletPage');

/**
 * An observer of its own, so that changes to balances or blocks redraw this part without the
 * scroll view around it.
 */
const CentreBody = observer(function CentreBody() {
  const { userinfo, isSignon, credit_amount } = userStore;
  const { credit, banner, order, o2oOrder, mallOrder, agent } = userinfo;
  const isAudit = Boolean(appStore.appConfig.is_audit_version);
  // Only a missing name gets the default; an empty one is kept as it is.
  const pointsName = credit.name ?? '禾珠';
  // The banner isn't sure to be an array. Anything else, like an empty array, leaves no picture
  // and so no banner; of several pictures the first is shown.
  const picture = Array.isArray(banner) ? banner[0] : undefined;
  // In audit mode the wallet, the points, the daily task, the banner and the type 4 row are left
  // out, while orders and services stay. An order block that the data lacks is skipped without
  // leaving a gap.
  return (
    <>
      <MineHeader />
      {!isAudit && (
        <>
          <MineWalletCard data={userinfo} clickWithdrawAction={openWallet} />
          {isOn(credit.is_show) && (
            <MinePointsCard data={credit_amount} title={pointsName} showCharge={credit.show_credit_recharge} titles={credit.title} />
          )}
          {offersDailyTask(userinfo, isSignon) && <DailyTask pointsName={pointsName} credit={credit.value} />}
          {picture ? (
            <Touchable accessibilityRole="button" accessibilityLabel="升级会员" onPress={openUpgrade} containerStyle={styles.banner}>
              <Image source={picture} resizeMode="cover" style={styles.bannerPicture} />
            </Touchable>
          ) : null}
        </>
      )}
      {order && <MineOrderShortcuts type={1} data={order} />}
      {o2oOrder && <MineOrderShortcuts type={2} data={o2oOrder} />}
      {mallOrder && <MineOrderShortcuts type={3} data={mallOrder} />}
      {!isAudit && agent && <MineOrderShortcuts type={4} data={agent} />}
      <MineServiceGrid data={userinfo} />
    </>
  );
});

/**
 * A credit of 0, an empty one and a missing one all reach DayOfTaskPage as the text '0', so that
 * screen gets a value each time.
 */
function DailyTask({ pointsName, credit }: { pointsName: string; credit?: number | string }) {
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => navigationService.openScreen('DayOfTaskPage', { credit: credit || '0' })}
      containerStyle={styles.task}
    >
      <Image source={Images.mine_signin} style={StyleSheet.absoluteFill} />
      <View style={styles.pill}>
        <Text style={styles.pillText}>每日任务</Text>
      </View>
      <Text numberOfLines={1} style={styles.taskText}>
        完成任务获取更多{pointsName}
      </Text>
      <Text style={styles.doTask}>做任务</Text>
      <Image source={Images.more_arrow} style={styles.arrow} />
    </Touchable>
  );
}

interface TitleBarProps {
  /**
   * The observable itself and not its number, because the opacity has to be read inside the bar
   * for MobX to redraw the bar alone.
   */
  scroll: Scroll;
  title: string;
  /** There is no picture under the bar. */
  isFilled: boolean;
}

const TitleBar = observer(function TitleBar({ scroll, title, isFilled }: TitleBarProps) {
  const { userinfo, un_read_count } = userStore;
  // Before a user with an id is there, a press on the settings does nothing, although the button
  // is visible on the loading and error views too.
  const openSettings = () => {
    if (userinfo.user.userId) navigationService.openScreen('usersetting');
  };
  // At the top of a loaded page the bar is clear and the header picture shows through; an opacity
  // of 0.5 gives rgba(55, 55, 55, 0.5). Without a picture it is solid, or the white title would be
  // hard to read.
  return (
    <View style={[styles.titleBar, { backgroundColor: `rgba(55, 55, 55, ${isFilled ? 1 : scroll.opacity})` }]}>
      <Header
        title={title}
        color="#fff"
        leftComponent={null}
        containerStyle={styles.clear}
        rightComponent={
          <>
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="消息"
              onPress={() => navigationService.openScreen('messagemain')}
              containerStyle={styles.reach}
            >
              <Image source={Images.msg2} style={styles.icon} />
              {un_read_count > 0 && <View testID="unread" style={styles.dot} />}
            </Touchable>
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="设置"
              onPress={openSettings}
              containerStyle={[styles.reach, styles.last]}
            >
              <Image source={Images.wd_i_set} style={styles.icon} />
            </Touchable>
          </>
        }
      />
    </View>
  );
});

/**
 * An icon of 22 gets a tap area 22 + 2 × 7 = 36 wide and 22 + 2 × 15 = 52 high. The vertical
 * margins cancel the added height, and the last button's margin of -7 cancels its right padding,
 * which puts the icon at the edge. The dot is placed within this padded area, so its top of 14 is
 * just above the icon, which begins at 15.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.minebg },
  titleBar: { position: 'absolute', top: 0, left: 0, right: 0, paddingTop: statusBarHeight() },
  clear: { backgroundColor: 'transparent' },
  // Larger tap areas that take no room, side by side: the red dot belongs to the left one.
  reach: { marginVertical: -15, paddingVertical: 15, paddingHorizontal: 7 },
  last: { marginRight: -7 },
  icon: { width: 22, height: 22 },
  dot: { position: 'absolute', top: 14, right: 6, width: 8, height: 8, borderRadius: 4, backgroundColor: colors.colorEf5837 },
  ...px2dp({
    content: { paddingBottom: 40 },
    task: {
      height: 96,
      marginTop: 20,
      marginHorizontal: 20,
      paddingHorizontal: 24,
      borderRadius: 48,
      overflow: 'hidden',
      flexDirection: 'row',
      alignItems: 'center',
    },
    pill: { marginRight: 16, paddingHorizontal: 16, paddingVertical: 6, borderRadius: 24, backgroundColor: '#fff' },
    arrow: { width: 32, height: 32 },
    banner: { height: 88, marginTop: 20, marginHorizontal: 20, borderRadius: 44, overflow: 'hidden' },
  }),
  pillText: { fontSize: 12, fontWeight: 'bold', color: colors.colorEf5837 },
  taskText: { flex: 1, fontSize: 12, color: '#fff' },
  doTask: { marginLeft: 6, fontSize: 13, fontWeight: 'bold', color: '#fff' },
  bannerPicture: { width: '100%', height: '100%' },
});
