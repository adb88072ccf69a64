/*
 * Builds the page of daily tasks: one list whose header holds the sign-in card and, by bottom tab,
 * the promotion tasks or those that earn points. DayOfTaskModel feeds the sign-in and the points,
 * PromotionListStore the promotion lists and the user's own tasks; both are made once for each
 * mounted page. useTaskHome starts the loading, and findArea gives the store the area without
 * which its services can't be asked for. The scroll position goes to an observable that the title
 * bar reads.
 */
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { AreaSheet } from '~/component/area/AreaSheet';
import { wholeCity } from '~/component/area/RegionStore';
import { Dialog } from '~/component/dialog';
import type { GoodListHandle } from '~/component/goodsList/GoodList';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { barOpacity } from '~/component/views/barOpacity';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { SectionWait } from '~/component/views/SectionWait';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { ifSignedIn } from '~/core/ifSignedIn';
import { navigationService } from '~/core/navigationService';
import { useWhileShown } from '~/core/useWhileShown';
import { hostApp } from '~/host/app';
import { Diment, statusBarHeight } from '~/host/metrics';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { noPosition, otoLocationStore } from '~/stores/otoLocationStore';
import { startRequestLocation } from '~/stores/position';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { DayOfTaskModel } from './DayOfTaskModel';
import { MyTaskCell } from './MyTaskCell';
import { PointsTaskPanel } from './PointsTaskPanel';
import { PromotionCell } from './PromotionCell';
import { emptyList, PromotionListStore } from './PromotionListStore';
import { SignInCard } from './SignInCard';
import { SubTabHeader, subTabHeaderHeight } from './SubTabHeader';

/**
 * The bar floats over the list. The head's top padding repeats this height to keep the first card
 * clear of it.
 */
const titleBarHeight = statusBarHeight() + px2dp._px2dp(88);
/** Scrolled so far, the sub-tabs stay under the title bar. */
const pinnedFrom = 956;
const title = '每日任务';

/**
 * These helpers stand outside the component so that the list gets the same functions at each
 * render.
 */
const openTask = (task_id: number) => navigationService.goToRoute('PullTask', { task_id });
const renderTask = ({ item }: { item: PromoteTaskItem }) => <PromotionCell data={item} onOpen={openTask} />;
/**
 * The index keeps keys apart if a task turns up in two pages of the list: task 7 at rows 3 and 21
 * gives "7-3" and "7-21".
 */
const keyOf = ({ task_id }: PromoteTaskItem, index: number) => `${task_id}-${index}`;

interface TaskHomeProps {
  isTab?: boolean;
  businessName?: string;
}

/** How far the page is scrolled, as its title bar shows it. */
const newScroll = () => observable({ opacity: 0, isPinned: false });

/** The daily sign-in, over the promotion tasks or the tasks that earn points. */
export default observer(function TaskHome({ isTab = false, businessName }: TaskHomeProps) {
  const [model] = useState(() => new DayOfTaskModel());
  const [promotion] = useState(() => new PromotionListStore());
  // An observable and not React state: this component only hands the object on, and TitleBar reads
  // its fields. Scrolling therefore redraws the bar but not the whole page.
  const [scroll] = useState(newScroll);
  const [tab, setTab] = useState(0);
  const [isChoosingArea, setChoosingArea] = useState(false);
  useTaskHome(model, promotion);
  const list = useRef<GoodListHandle>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tab is shown from its top
  useEffect(() => list.current?.scrollTo({ offset: 0, animated: false }), [tab]);

  const onScroll = useCallback(
    (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { y } = event.nativeEvent.contentOffset;
      // MobX tells observers only of a changed value, so this costs a redraw just when the
      // threshold is crossed, not at each scroll event.
      scroll.isPinned = y >= pinnedFrom;
      // A negative offset, from pulling past the top, leaves the opacity as it was.
      if (y >= 0) scroll.opacity = barOpacity(y);
    },
    [scroll],
  );
  const chooseArea = useCallback(() => setChoosingArea(true), []);

  // Only an explicit 0 or "0" hides the tasks. While the user info has no task yet they count as
  // shown.
  const hasTasks = !isZero(userStore.userinfo.task?.is_show);
  const showsPromotion = tab === 0 && hasTasks;
  // When no promotion is shown the list gets emptyList and no empty view, so the header is all
  // that remains. Under the services, a missing area brings NoArea with its retry in place of the
  // notice that there are no tasks.
  const page = (
    <View style={styles.page}>
      <PagedList
        ref={list}
        store={showsPromotion ? promotion.list : emptyList}
        renderItem={renderTask}
        keyExtractor={keyOf}
        onRefresh={null}
        onScroll={onScroll}
        bounces={false}
        pinnedHeight={titleBarHeight + subTabHeaderHeight}
        ListHeaderComponent={
          <View style={styles.head}>
            <Image source={Images.everytask_bg} style={styles.ground} />
            {!isZero(userStore.isSignon) && !isZero(model.signOnInfo.status) && <SignInCard model={model} />}
            {showsPromotion && (
              <>
                <MyTasks promotion={promotion} />
                <SubTabHeader promotion={promotion} onArea={chooseArea} />
              </>
            )}
            {tab === 1 && hasTasks && <PointsTasks model={model} />}
          </View>
        }
        empty={showsPromotion ? promotion.subTab === 0 && promotion.lacksArea ? <NoArea promotion={promotion} /> : noTasks : null}
        end={null}
        style={styles.list}
      />
      <TitleBar scroll={scroll} model={model} isTab={isTab} businessName={businessName}>
        <SubTabHeader promotion={promotion} onArea={chooseArea} isPinned />
      </TitleBar>
      <BottomTabs chosen={tab} onChoose={setTab} />
      <AreaSheet offersWholeCity visible={isChoosingArea} setModalVisible={setChoosingArea} commitFun={promotion.chooseArea} />
    </View>
  );
  // As a tab it stands above the tab bar, which keeps clear of the phone's edge itself.
  if (isTab) return page;
  // No inset at the top, as TitleBar pads itself by the height of the status bar and its colour
  // has to reach the edge.
  return (
    <SafeAreaView top={false} contentBg={colors.elbg}>
      {page}
    </SafeAreaView>
  );
});

/** The server sends its switches as numbers or texts. */
const isZero = (value: unknown) => value !== undefined && value !== null && value !== '' && Number(value) === 0;

const noTasks = <EmptyView imgSource={Images.wurenwu2} hitText="任务正在发布中,请耐心等待哦！" />;

/**
 * A press looks for the area with offersSettings left at true, unlike the search on returning to
 * the page, which passes false.
 */
const NoArea = ({ promotion }: { promotion: PromotionListStore }) => (
  <Touchable accessibilityRole="button" onPress={() => findArea(promotion)}>
    <EmptyView imgSource={Images.wurenwu2} hitText={`${noPosition}，点我重试`} />
  </Touchable>
);

/** Some phones report neither a position nor that there is none. */
const longestSearch = 10_000;

/**
 * Finds the area in order of preference: the district held by the location store, then a city held
 * without a district, and only then the phone's position. The result goes to the promotion store's
 * locate, which ignores it once the user has chosen an area or the page is closed. The search may
 * thus be repeated freely.
 */
function findArea(promotion: PromotionListStore, offersSettings = true) {
  const { district, localDistrict, localData } = otoLocationStore;
  // To locate anew would turn local life back from the city that the user has chosen there.
  const { id, name } = district.id ? district : localDistrict;
  // The form that areaQuery takes apart: with a city id of 3301 it asks for city_id 3301, because
  // the last part is the whole-city value. A district's id goes in alone and becomes district_id.
  const cityCode = `${localData.id}-${wholeCity.value}`;
  // Local life offers the whole city among its districts.
  if (id) return promotion.locate(name, id === localData.id ? cityCode : id);
  // A city with an id but no district name at all stands for itself, so it is used as a whole and
  // no position is asked for.
  const isChosen = localData.id && localData.districtName === undefined;
  if (isChosen) return promotion.locate(localData.name ?? '', cityCode);
  // Turns a missing area back into an awaited one, so the page shows the list as loading instead
  // of NoArea. An area already known stays as it is.
  promotion.expectArea();
  // With no id the store marks the area as missing only if it has none; a known one survives a
  // failed search.
  const fail = () => promotion.locate(noPosition, null);
  // Ends the waiting but not the request: a position that comes after the ten seconds still
  // reaches locate and replaces the notice.
  const timer = setTimeout(fail, longestSearch);
  startRequestLocation(place => {
    clearTimeout(timer);
    if (place && 'districtId' in place) promotion.locate(place.districtName, place.districtId);
    else fail();
  }, offersSettings);
}

/**
 * Ties the two stores to the page's life. One effect loads what is needed once and listens for
 * refreshes; the other catches up whenever the page is shown.
 */
function useTaskHome(model: DayOfTaskModel, promotion: PromotionListStore) {
  useEffect(() => {
    // Asked for first, so the user's own tasks don't wait for a position. When an area is then
    // entered the store asks again, and only the newest answer counts.
    void promotion.loadMyTasks();
    findArea(promotion);
    void promotion.loadTitles();
    const unsubscribe = appEvents.on('RefreshTaskHome', promotion.refresh);
    return () => {
      unsubscribe();
      // A position may still arrive after the page is gone; a closed store ignores it.
      promotion.close();
    };
  }, [promotion]);

  // As a bottom tab it stays open for the whole run.
  useWhileShown(
    useCallback(() => {
      // Runs at each showing and each time the app becomes active. The sign-in is refreshed each
      // time, the user's own tasks only if their last request failed.
      const catchUp = () => {
        void ifSignedIn(model.refresh);
        if (promotion.hasFailed) void ifSignedIn(promotion.loadMyTasks);
        ifSignedIn(userStore.known).catch(noop);
      };
      catchUp();
      // Only at a showing, not when the app merely becomes active, and without offering the
      // settings.
      if (promotion.lacksArea) findArea(promotion, false);
      return hostApp.onStateChange(state => state === 'active' && catchUp());
    }, [model, promotion]),
  );
}

const PointsTasks = observer(function PointsTasks({ model }: { model: DayOfTaskModel }) {
  // Until there is a list this shows the wait, or the retry after a failure.
  if (model.taskList.list) return <PointsTaskPanel model={model} />;
  return <SectionWait hasFailed={model.hasFailed} onRetry={model.refresh} style={styles.wait} />;
});

const MyTasks = observer(function MyTasks({ promotion }: { promotion: PromotionListStore }) {
  // Undefined means no answer yet, and an empty array an answer without tasks; each has its own
  // view below. Tasks once loaded stay visible when a later request fails, as the retry stands
  // only where there are none.
  const { myTasks, hasFailed, loadMyTasks } = promotion;
  return (
    <View style={styles.myTasks}>
      <View style={styles.myTasksHead}>
        <Text style={styles.heading}>我的任务</Text>
        <Touchable accessibilityRole="button" onPress={() => navigationService.goToRoute('MyTask')} containerStyle={styles.all}>
          <Text style={styles.allText}>{'查看全部 >'}</Text>
        </Touchable>
      </View>
      {!myTasks && <SectionWait hasFailed={hasFailed} onRetry={loadMyTasks} style={styles.wait} />}
      {myTasks?.map(task => (
        <MyTaskCell key={task.task_id} data={task} itemClick={openTask} />
      ))}
      {myTasks?.length === 0 && (
        <EmptyView flex imgSource={Images.wurenwu} imgStyle={styles.noTasks} hitText="暂无任务哦，快去领取任务吧~" style={styles.none} />
      )}
    </View>
  );
});

interface TitleBarProps extends TaskHomeProps {
  scroll: ReturnType<typeof newScroll>;
  model: DayOfTaskModel;
  /** Stays under the bar once the page is scrolled so far. */
  children: React.ReactNode;
}

/**
 * The scroll fields are taken out here, inside the observer, which makes the bar follow them. The
 * pinned header is passed in as children but mounted only while isPinned holds, and the business
 * name replaces the usual title for the same stretch.
 */
const TitleBar = observer(function TitleBar({ scroll: { opacity, isPinned }, model, isTab, businessName, children }: TitleBarProps) {
  // White over the picture at the top, black once the grey background is fully opaque.
  const color = opacity < 1 ? '#fff' : '#000';
  const { rules } = model;
  return (
    <View style={styles.titleBar}>
      <View style={{ paddingTop: statusBarHeight(), backgroundColor: `rgba(244,244,244,${opacity})` }}>
        <Header
          title={isPinned ? businessName || title : title}
          color={color}
          leftComponent={isTab ? null : undefined}
          containerStyle={styles.clear}
          rightComponent={
            rules.length > 0 ? (
              <Touchable accessibilityRole="button" onPress={() => Dialog.rewardRuleTip({ rules })} containerStyle={styles.rules}>
                <Text style={[styles.rulesText, { color }]}>规则说明</Text>
              </Touchable>
            ) : null
          }
        />
      </View>
      {isPinned && children}
    </View>
  );
});

/**
 * The position of an entry is the tab's number in TaskHome: 0 for promotion, 1 for points.
 */
const BottomTabs = observer(function BottomTabs({ chosen, onChoose }: { chosen: number; onChoose: (tab: number) => void }) {
  // Built at render because the second name contains the configured name of the points. Each pair
  // holds the plain icon first and the chosen one second.
  const tabs = [
    { name: '推广任务', icons: [Images.tab_extend_nor, Images.tab_extend_sel] },
    { name: `${appStore.appConfig.credit_name}任务`, icons: [Images.tab_zu_nor, Images.tab_zu_sel] },
  ];
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {tabs.map(({ name, icons }, index) => (
        <Touchable
          key={name}
          accessibilityRole="tab"
          aria-selected={index === chosen}
          onPress={() => onChoose(index)}
          containerStyle={styles.tab}
        >
          <Image source={icons[index === chosen ? 1 : 0]} style={styles.tabIcon} />
          <Text style={[styles.tabName, index === chosen && styles.chosenTab]}>{name}</Text>
        </Touchable>
      ))}
    </View>
  );
});

const { width } = Diment.size;

/**
 * The ground picture is absolute and takes no room, so the cards lie over it. Its height follows
 * the screen: a width of 390 gives about 339.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.minebg },
  list: { backgroundColor: colors.minebg },
  head: { paddingTop: titleBarHeight },
  ground: { position: 'absolute', top: 0, left: 0, width, height: width * 0.87 },
  titleBar: { position: 'absolute', top: 0, left: 0, right: 0 },
  clear: { backgroundColor: 'transparent' },
  rules: { height: '100%', justifyContent: 'center' },
  rulesText: { fontSize: 13 },
  ...px2dp({
    myTasks: { marginHorizontal: 30, paddingHorizontal: 24, paddingBottom: 10, borderRadius: 16, backgroundColor: colors.elbg },
    myTasksHead: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
    all: { paddingVertical: 24, paddingLeft: 30 },
    noTasks: { width: 290, height: 260 },
    none: { paddingVertical: 20 },
    wait: { height: 370 },
    tabIcon: { width: 42, height: 42 },
  }),
  heading: { fontSize: 16, fontWeight: 'bold' },
  allText: { fontSize: 12, color: colors.content },
  tabs: {
    height: 55,
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.divider,
    backgroundColor: colors.elbg,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 3 },
  tabName: { fontSize: 11 },
  chosenTab: { color: colors.theme },
});
