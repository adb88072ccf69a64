/*
 * Draws the participants' pictures in a grid, with the total above and up to two buttons below. It
 * keeps no state: both buttons call `getJoinUsers`, and the grid changes once the owner passes
 * other `data`. As the component is memoized, rows added to the same array would not redraw it; a
 * new array does.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { Card } from '../views/Card';

interface LuckyParticipantsProps {
  data: readonly { avatar: string }[];
  /** All of them, shown or not. */
  totalNum?: number;
  /**
   * Taken from the owner as it is, and not worked out from `totalNum` and the rows at hand.
   */
  hasMore: boolean;
  /** Asks for the first ones again, or for more. */
  getJoinUsers: (reset: boolean) => void;
}

/** Shown without a way to fold them. */
const twoRows = 16;

/** Who takes part in a lucky group-buy, eight in a row. */
export const LuckyParticipants = memo(function LuckyParticipants({ data, totalNum = 0, hasMore, getJoinUsers }: LuckyParticipantsProps) {
  // Only the rows at hand count here: with a `totalNum` of 5 and no rows the empty text still
  // shows.
  if (data.length === 0)
    return (
      <Card>
        <Text style={styles.empty}>暂无参与用户</Text>
      </Card>
    );
  // `reset` chooses both the request and the look: the button that goes back to the first ones is
  // grey.
  const button = (text: string, reset: boolean) => (
    <Touchable accessibilityRole="button" onPress={() => getJoinUsers(reset)} containerStyle={[styles.button, reset && styles.grey]}>
      <Text style={[styles.buttonText, reset && styles.greyText]}>{text}</Text>
    </Touchable>
  );
  // The two buttons don't exclude each other: 24 rows with more to come show both. With 16 rows
  // there is no button to fold them, with 17 there is.
  return (
    <Card>
      <Text style={styles.title}>
        <Text style={styles.count}>{totalNum}</Text> 位参与者
      </Text>
      <View style={styles.grid}>
        {data.map(({ avatar }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a participant is known by nothing else
          <View key={index} style={styles.cell}>
            <Image source={avatar} style={styles.avatar} />
          </View>
        ))}
      </View>
      <View style={styles.buttons}>
        {hasMore && button('查看更多', false)}
        {data.length > twoRows && button('收起', true)}
      </View>
    </Card>
  );
});

/**
 * A cell of 12.5% puts 100 / 12.5 = 8 in a row, which `twoRows` counts on: another width needs
 * another number there.
 */
const styles = StyleSheet.create(
  px2dp({
    empty: { paddingVertical: 12, fontSize: 13, textAlign: 'center', color: colors.content },
    title: { fontSize: 14, fontWeight: 'bold' },
    grid: { marginTop: 12, flexDirection: 'row', flexWrap: 'wrap' },
    cell: { width: '12.5%', paddingVertical: 8, alignItems: 'center' },
    avatar: { width: 64, height: 64, borderRadius: 32 },
    count: { color: colors.theme },
    buttons: { flexDirection: 'row', justifyContent: 'center', gap: px2dp._px2dp(24) },
    button: { marginTop: 20, paddingVertical: 10, paddingHorizontal: 30, borderWidth: 1, borderRadius: 30, borderColor: colors.theme },
    grey: { borderColor: colors.lineColor },
    buttonText: { fontSize: 13, color: colors.theme },
    greyText: { color: colors.content },
  }),
);
