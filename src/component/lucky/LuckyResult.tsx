/*
 * Shows the buyers under their number, in rows of five, and below them what the others get. A long
 * list is cut, and one more cell opens the route `ZYluckBuyer` with all buyers, unless `showAll`
 * is set. There is no state: everything drawn follows from the props.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { navigationService } from '~/core/navigationService';
import type { LuckyUser } from '~/services/luckyApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { SingleTouchable } from '../buttons/DebouncedTouchable';
import { Image } from '../image/Image';

interface LuckyResultProps {
  /**
   * When missing, it counts as an empty list, and the panel still shows its title with 0人.
   */
  buyers?: readonly LuckyUser[];
  /** Else a long list ends in a way to the rest. */
  showAll?: boolean;
  /** How many others there are, and what each of them gets: an amount as it is shown, such as "1.23万". */
  unLuckNum?: number;
  reward_amount?: number | string;
}

/**
 * Nine buyers and the cell that leads to the rest fill two rows of five. Nine buyers are shown
 * without that cell; with ten, the tenth gives way to it.
 */
const most = 9;

/** Who has got the goods of a lucky group-buy. */
export const LuckyResult = observer(function LuckyResult({
  buyers = [],
  showAll = false,
  unLuckNum = 0,
  reward_amount = 0,
}: LuckyResultProps) {
  const hasMore = !showAll && buyers.length > most;
  // Shared by the buyers and the way to the rest, so that both line up in the grid. Without a name
  // the text below the picture is empty.
  const cell = (picture: string | number, name = '') => (
    <>
      <Image source={picture} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </>
  );
  // The number in the head counts all buyers, also when the grid is cut. For the last line
  // `parseFloat` reads the number an amount begins with: "1.23万" gives 1.23, where `Number` would
  // give NaN and hide the line. An amount of 0 hides it.
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <Text style={styles.title}>已抢购成功</Text>
        <Text style={styles.title}>{buyers.length}人</Text>
      </View>
      <View style={styles.grid}>
        {(hasMore ? buyers.slice(0, most) : buyers).map(({ avatar, nickname }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a buyer is known by nothing else
          <View key={index} style={styles.cell}>
            {cell(avatar, nickname)}
          </View>
        ))}
        {hasMore && (
          <SingleTouchable
            accessibilityLabel="全部中奖用户"
            onPress={() => navigationService.goToRoute('ZYluckBuyer', { buyers })}
            style={styles.cell}
          >
            {cell(Images.more_buyer as number)}
          </SingleTouchable>
        )}
      </View>
      {Number.parseFloat(String(reward_amount)) > 0 && (
        <Text style={styles.others}>
          其他<Text style={styles.red}>{unLuckNum}</Text>位抢购失败用户可得<Text style={styles.red}>{reward_amount}元</Text>助力红包
        </Text>
      )}
    </View>
  );
});

/**
 * The cell's 20% makes five in a row; `most` is one less than two such rows and has to change with
 * it.
 */
const styles = StyleSheet.create(
  px2dp({
    panel: { padding: 24 },
    head: { flexDirection: 'row', justifyContent: 'space-between' },
    title: { fontSize: 14, fontWeight: 'bold' },
    grid: { marginTop: 12, flexDirection: 'row', flexWrap: 'wrap' },
    cell: { width: '20%', paddingVertical: 12, alignItems: 'center' },
    avatar: { width: 88, height: 88, borderRadius: 44 },
    name: { maxWidth: '92%', marginTop: 8, fontSize: 11, color: colors.content },
    others: { marginTop: 16, fontSize: 13, lineHeight: 20, textAlign: 'center' },
    red: { color: colors.theme },
  }),
);
