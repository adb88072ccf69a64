/*
 * Draws one open group: its leader, how many people it lacks, the time it has left and the way in.
 * GroupRow holds the layout and takes its words from outside, so that the page and the sheet in
 * GroupModal can share it. GroupInfoItem is the page's version, which adds its own words and works
 * out which id to join with.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { clockDigits, type SaleRules } from '~/component/goodsList/saleClock';
import { useSaleClock } from '~/component/goodsList/useSaleClock';
import { Image } from '~/component/image/Image';
import { settings } from '~/config/settings';
import type { OpenGroup } from '~/services/makerGoodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

type Id = number | string;

/** A clock however far the end is. */
const rules: SaleRules = { limit: Number.POSITIVE_INFINITY, boundCounts: false, ticking: ['running-clock'] };

/**
 * Under one second counts as over, so the clock gives way to 已结束 and never stands at zero. The
 * label is put before the clock as it is, so a space between them has to be part of the label.
 */
function TimeLeft({ end, label }: { end: number; label: string }) {
  const { seconds } = useSaleClock({ end }, rules);
  return <Text style={styles.small}>{seconds < 1 ? '已结束' : label + clockDigits(seconds).join(':')}</Text>;
}

interface GroupRowProps {
  params: OpenGroup;
  /** The words of a list differ a little from those of the page. */
  words: { missing: string; left: string; waiting: string };
  /**
   * Takes no argument: the caller has already settled which group is meant. The row puts its press
   * guard around it.
   */
  onJoin: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An open group with the way into it. */
export function GroupRow({ params, words, onJoin, style }: GroupRowProps) {
  // `type` decides the right end of the row: 3 gets the button, and other values get the waiting
  // text, which can't be pressed.
  const { leader_image, leader_name, remain_num, stopped_at, type } = params;
  const join = usePressGuard(1000, onJoin);
  // `||` also replaces an empty image string with the default avatar. The key on the clock mounts
  // a fresh one when the end changes, so a row that gets new data doesn't count towards the old
  // end.
  return (
    <View style={[styles.row, style]}>
      <Image source={leader_image || settings.defaultAvatar} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.name}>
        {leader_name}
      </Text>
      <View style={styles.state}>
        <Text style={styles.text}>
          还差<Text style={styles.red}>{remain_num}人</Text>
          {words.missing}
        </Text>
        <TimeLeft key={stopped_at} end={stopped_at} label={words.left} />
      </View>
      {type === 3 ? (
        <Touchable accessibilityRole="button" onPress={join}>
          <LinearGradient colors={['#FF8A3D', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.join}>
            <Text style={styles.joinText}>去拼单</Text>
          </LinearGradient>
        </Touchable>
      ) : (
        <Text style={[styles.small, styles.waiting]}>{words.waiting}</Text>
      )}
    </View>
  );
}

interface GroupInfoItemProps {
  params: OpenGroup;
  goGroup: (group: Id) => void;
  /** The one that the server recommends: it tells its id in another field. */
  isRecommend?: boolean;
  style?: StyleProp<ViewStyle>;
}

const words = { missing: '拼成', left: '剩余 ', waiting: '等待拼单中...' };

/**
 * With group_id 7 and id 3, a recommended group joins 7 and a listed one 3. `??` puts 0 in place
 * of a missing id, so `goGroup` always gets a value.
 */
export const GroupInfoItem = ({ params, goGroup, isRecommend = false, style }: GroupInfoItemProps) => (
  <GroupRow params={params} words={words} onJoin={() => goGroup((isRecommend ? params.group_id : params.id) ?? 0)} style={style} />
);

/**
 * Tabular figures are all equally wide, which keeps the running clock from shaking the text beside
 * it. The name has flex 1 and gives way first when the row is narrow.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { paddingVertical: 18, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center' },
    avatar: { width: 72, height: 72, borderRadius: 36 },
    name: { flex: 1, marginHorizontal: 16, fontSize: 13 },
    state: { alignItems: 'flex-end' },
    text: { fontSize: 13, lineHeight: 18 },
    red: { color: colors.theme },
    small: { fontSize: 11, lineHeight: 16, fontVariant: ['tabular-nums'], color: colors.content },
    waiting: { marginLeft: 20 },
    join: { height: 52, marginLeft: 20, paddingHorizontal: 20, borderRadius: 26, justifyContent: 'center' },
    joinText: { fontSize: 12, color: '#fff' },
  }),
);
