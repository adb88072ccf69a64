/*
 * Draws one promotion task that the user has taken, with its counts, its reward and a countdown.
 * The badge on the picture follows a running flag, which starts from the task's status and turns
 * false when the countdown reports its end. A tap anywhere on the row hands the task's id to
 * itemClick.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { PlainImage } from '~/component/image/PlainImage';
import { GetPrices } from '~/core/getPrices';
import type { PromoteTaskItem } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { runningStatus, TaskCountdown } from './TaskCountdown';

interface MyTaskCellProps {
  data: PromoteTaskItem;
  itemClick: (taskId: number) => void;
}

/** A promotion task that the user has taken. */
export const MyTaskCell = ({ data, itemClick }: MyTaskCellProps) => (
  // It counts down by itself: another task in its place starts anew.
  <Cell key={`${data.task_id}-${data.status}-${data.publish_end_at}`} data={data} itemClick={itemClick} />
);

/**
 * Apart from MyTaskCell because a key resets only the state of the component that carries it; the
 * flag has to live below that key.
 */
function Cell({ data, itemClick }: MyTaskCellProps) {
  // The status is read on the first render only. A task that changes from running to another
  // status gets a new key, and so a new Cell that reads it afresh.
  const [isRunning, setRunning] = useState(data.status === runningStatus);
  return (
    <Touchable accessibilityRole="button" onPress={() => itemClick(data.task_id)} containerStyle={styles.row}>
      <View>
        <GoodsImage source={data.img} style={styles.picture} />
        <PlainImage source={isRunning ? Images.tab_task_doing : Images.tab_task_end} style={styles.status} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {data.title}
        </Text>
        <View style={styles.counts}>
          <Text numberOfLines={1} style={styles.small}>
            已推广{data.valid_num || 0}份
          </Text>
          <Text numberOfLines={1} style={styles.small}>
            退款{data.invalid_num || 0}份
          </Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.small, styles.reward]}>
            {'获得红包\u00a0\u00a0'}
            <Text style={styles.amount}>{GetPrices(data.amount || 0)}</Text>元
          </Text>
        </View>
        <View style={styles.time}>
          <TaskCountdown endTime={data.publish_end_at} status={data.status} onEnd={() => setRunning(false)} />
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The text styles stand outside px2dp, so their font sizes don't pass through it. Inside, gap and
 * columnGap are converted by hand. In the row of counts the reward doesn't shrink and its
 * automatic left margin pushes it to the right end, while the two counts give way first.
 */
const styles = StyleSheet.create({
  ...px2dp({
    row: { paddingVertical: 20, flexDirection: 'row', alignItems: 'center' },
    picture: { width: 130, height: 130, borderRadius: 12 },
    status: { position: 'absolute', top: 0, left: 0, width: 72, height: 27 },
    texts: { flex: 1, marginLeft: 16, gap: px2dp._px2dp(8) },
    counts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: px2dp._px2dp(14) },
    time: {
      alignSelf: 'flex-start',
      maxWidth: '100%',
      paddingHorizontal: 10,
      paddingVertical: 4,
      borderRadius: 6,
      backgroundColor: '#FDEEEA',
    },
  }),
  title: { fontSize: 14, fontWeight: 'bold' },
  small: { flexShrink: 1, fontSize: labelSize(11), color: colors.content },
  reward: { flexShrink: 0, marginLeft: 'auto' },
  amount: { fontSize: 17, fontWeight: 'bold', color: colors.theme },
});
