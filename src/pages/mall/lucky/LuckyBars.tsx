/** The bars at the foot of a lucky group-buy. */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { luckyPageRules } from '~/component/goodsList/saleClock';
import { useSaleClock } from '~/component/goodsList/useSaleClock';
import { Image } from '~/component/image/Image';
import { commissionName } from '~/core/commissionName';
import { type LuckyCycle, LuckyCycleStatus, type NewestCycle } from '~/services/luckyApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { newestPeriodText } from './luckyClock';

/**
 * The fields are picked from LuckyCycle, so their types follow the service's, and a whole cycle
 * can be spread into the bar.
 */
interface LuckyBottomBarProps
  extends Pick<LuckyCycle, 'status' | 'share_income' | 'is_participate' | 'total_join_num' | 'group_num_total'> {
  /**
   * Only shown here. A press reports 'book' whether the reminder is to be set or cancelled, and
   * the parent has to tell which and pass the new value back.
   */
  isbooking: boolean;
  onClick: (action: 'share' | 'book' | 'join') => void;
}

/** While a period can be joined or waits for its start. */
export const LuckyBottomBar = observer(function LuckyBottomBar(props: LuckyBottomBarProps) {
  const { status, share_income, is_participate, total_join_num, group_num_total, isbooking, onClick } = props;
  // Any value but 0 counts as joined.
  const hasJoined = is_participate !== 0;
  // The notice replaces the whole bar, sharing included, but only for those who haven't joined; a
  // participant of a full period keeps the bar. A total of 0 is not taken as full, though 0 >= 0
  // would hold.
  if (!hasJoined && group_num_total > 0 && total_join_num >= group_num_total)
    return (
      <View style={[styles.bar, styles.full]}>
        <Text style={styles.label}>参团人数已满~</Text>
      </View>
    );
  // The income may be text, so it is converted for the comparison and printed as it came. '1.50'
  // adds the commission name and the amount; '0' leaves the plain label.
  const share = Number(share_income) > 0 ? `${commissionName('share')} ${share_income}元` : '分享';
  // The keys make React mount a new button when the period leaves `waiting`, so nothing the
  // reminder button holds passes to the join button. After joining, the button stays in place but
  // a press reports nothing; `full` stands last in its styles so that its grey wins over the theme
  // colour.
  return (
    <View style={styles.bar}>
      <SingleTouchable onPress={() => onClick('share')} style={[styles.button, styles.share]}>
        <Text numberOfLines={1} style={styles.label}>
          {share}
        </Text>
      </SingleTouchable>
      {status === LuckyCycleStatus.waiting ? (
        <SingleTouchable key="book" onPress={() => onClick('book')} style={[styles.button, styles.book]}>
          <Image source={isbooking ? Images.luck_unbook : Images.luck_book} style={styles.icon} />
          <Text numberOfLines={1} style={styles.bookLabel}>
            {isbooking ? '取消活动开始提醒' : '设置活动开始提醒'}
          </Text>
        </SingleTouchable>
      ) : (
        <SingleTouchable key="join" onPress={() => !hasJoined && onClick('join')} style={[styles.button, hasJoined && styles.full]}>
          <Text style={styles.label}>{hasJoined ? '已参与,等待揭晓...' : '立即参与'}</Text>
        </SingleTouchable>
      )}
    </View>
  );
});

/** Leads to the newest period of the activity. Key it by that period. */
export function LuckyTimer({ cycle, onOpen }: { cycle: NewestCycle; onOpen: () => void }) {
  // The hook runs before the early return below, as hooks must run in the same order on every
  // render.
  const reading = useSaleClock({ begin: cycle.start_time, end: cycle.stop_time }, luckyPageRules);
  // The text is made from the clock's reading, so it follows the countdown. When there is none,
  // the whole row is left out.
  const text = newestPeriodText(cycle.cycle_num, reading);
  if (!text) return null;
  // The button's label depends on the start of the phase name, so every running phase invites to
  // join and the others only to look.
  return (
    <View style={styles.newest}>
      <Text style={styles.newestText}>{text}</Text>
      <SingleTouchable onPress={onOpen} style={styles.look}>
        <Text style={styles.lookText}>{reading.phase.startsWith('running') ? '立即参与' : '立即查看'}</Text>
      </SingleTouchable>
    </View>
  );
}

/**
 * `full` repeats the centring of `button` because it is also laid over `bar`, which sets only a
 * row and a height.
 */
const styles = StyleSheet.create(
  px2dp({
    bar: { height: 100, flexDirection: 'row' },
    button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
    share: { backgroundColor: '#FF9A4D' },
    book: { backgroundColor: colors.elbg },
    full: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#C3C3C3' },
    label: { fontSize: 15, color: '#fff' },
    icon: { width: 36, height: 36, marginRight: 10 },
    bookLabel: { fontSize: 14 },
    newest: { paddingVertical: 18, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', backgroundColor: '#FFF4EC' },
    newestText: { flex: 1, fontSize: 13, fontVariant: ['tabular-nums'] },
    look: { paddingVertical: 10, paddingHorizontal: 24, borderRadius: 30, backgroundColor: colors.theme },
    lookText: { fontSize: 13, color: '#fff' },
  }),
);
