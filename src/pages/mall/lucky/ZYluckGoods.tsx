/*
 * Shows one period of a lucky group-buy, from its pictures and progress to its participants and
 * goods description. A LuckyPeriod made once holds the data; it is loaded on mount and again on a
 * 'RefreshZYLuckGoods' event, on a change reported by the countdown, or on a retry. The period's
 * status decides between the countdown with the button bar and a plain state text. When the
 * activity has a newer period, a timer offers it and pushes this same screen with the other id.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { LuckyParticipants } from '~/component/lucky/LuckyParticipants';
import { ShareModal } from '~/component/share/ShareModal';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { LuckyCycleStatus as Status } from '~/services/luckyApi';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { ShopGoodsDetail } from '../goods/GoodsSections';
import { LuckyBottomBar, LuckyTimer } from './LuckyBars';
import { LuckyBanner, LuckyEntryRow, LuckyGoodsSpec, LuckyPeriodCountdown, LuckyProgress, LuckyStateText } from './LuckyBlocks';
import { LuckyPeriod } from './LuckyPeriod';

interface LuckyParams {
  cycle_id?: number | string;
  /** 2: the id is that of an operator's link. */
  type?: number | string;
}

/** One period of a lucky group-buy. */
export default observer(function ZYluckGoods({ route, navigation }: ScreenProps<{ ZYluckGoods: LuckyParams }, 'ZYluckGoods'>) {
  const { cycle_id = '', type } = route.params ?? {};
  const { isOnTop } = useScreen();
  // Kept for the life of the screen. The setParams call below changes the route but not this
  // object, so it doesn't start a second period.
  const [period] = useState(() => new LuckyPeriod(cycle_id, type));
  const { goodsData: cycle, state, joinUsers, luckUsers, isBooking, load } = period;

  // `load` is a dependency and is called without its object, so it must be bound and stay the same
  // function. A new one per render would subscribe and load again each time.
  useEffect(() => {
    // Only this first load writes the params. An id from an operator's link (type 2) is replaced
    // by the period's own id with type 1, so that the route afterwards names the period itself.
    const open = async () => {
      const answer = await load();
      // Whoever looks for this period finds the screen by it.
      if (answer) navigation.setParams({ cycle_id: answer.id, type: 1 });
    };
    void open();
    return appEvents.on('RefreshZYLuckGoods', () => void load());
  }, [load, navigation]);

  // A failure fills the screen only while no period has been loaded. Once one is on show, a failed
  // reload leaves it there.
  if (!cycle)
    return (
      <SafeAreaView>
        <Header title="活动详情" containerStyle={styles.header} />
        {state === 'failed' ? <NetError doRefresh={() => void load()} /> : <LoadingView.Default />}
      </SafeAreaView>
    );

  // The two times form the countdown's key below, so a reload that moves either of them starts a
  // fresh countdown instead of letting the old one run on.
  const { id, status, start_time, stop_time, newest_cycle, activity_id, total_join_num } = cycle;
  // Waiting and running periods get the countdown and the button bar. Revealing and invalid ones
  // get a state text instead, and a revealed one gets neither.
  const isOpen = status === Status.waiting || status === Status.running;
  // The buttons act a second late, when the user may have gone elsewhere.
  const open = (name: string, params?: object) => isOnTop() && navigation.push(name, params);
  // The bottom bar reports an action by name and the name is looked up here, so the keys must
  // match what it sends. Sharing and joining use the loaded period's id, not the route's, which
  // may have been a link's.
  const actions = {
    share: () => ShareModal.show({ show: true, shareType: 10, shareParams: { cycle_id: id } }),
    book: () => void period.toggleBooking(),
    join: () => open('ZYLuckOrderConfirm', { cycle_id: id }),
  };
  // The ids of this and the newest period are compared as strings, so 7 and '7' count as the same
  // period and no timer is shown. An empty list of participants is never said to have more.
  return (
    <SafeAreaView>
      <Header title="活动详情" containerStyle={styles.header} />
      <ScrollView>
        {cycle.goods_images.length > 0 && <LuckyBanner banners={cycle.goods_images} unbuyMoney={cycle.reward_amount} />}
        {isOpen && (
          <LuckyPeriodCountdown
            key={`${start_time}-${stop_time}`}
            startTime={start_time}
            endTime={stop_time}
            actStatusChange={() => void load()}
          />
        )}
        {(status === Status.revealing || status === Status.invalid) && <LuckyStateText status={status} />}
        <LuckyProgress goodsData={cycle} luckBuyers={luckUsers} />
        {cycle.has_history === 1 && <LuckyEntryRow title="往期揭晓" onClick={() => open('ZYluckHistory', { active_id: activity_id })} />}
        <LuckyEntryRow title="活动规则" onClick={() => open('ZYluckRule')} />
        <LuckyParticipants
          data={joinUsers.rows}
          totalNum={total_join_num}
          hasMore={joinUsers.rows.length > 0 && joinUsers.hasMore}
          getJoinUsers={period.getJoinUsers}
        />
        <LuckyGoodsSpec goodsData={cycle} />
        <ShopGoodsDetail data={{ body: cycle.goods_body, bgColor: colors.bodybg, padding: true }} />
      </ScrollView>
      {newest_cycle && String(newest_cycle.id) !== String(id) && (
        <LuckyTimer key={newest_cycle.id} cycle={newest_cycle} onOpen={() => open('ZYluckGoods', { cycle_id: newest_cycle.id, type: 1 })} />
      )}
      {isOpen && <LuckyBottomBar {...cycle} isbooking={isBooking} onClick={action => actions[action]()} />}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
