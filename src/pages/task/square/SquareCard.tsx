/*
 * Draws the cards of the task square. `SquareCard` lays out what both kinds share, and the two
 * exported cells differ in the foot they pass as `children`: a button for a task that can be
 * taken, or the state of one that has been. The cards keep no state and hand the whole task back
 * through their callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { demandPictures } from '../storedPictures';
import type { SquareTask } from './taskItemService';

interface CardProps {
  item: SquareTask;
  /**
   * Gets the whole task, so the owner can show its content without another request.
   */
  onLook: (task: SquareTask) => void;
}

/** A task with its shop and what it pays; `children` stand at its foot. */
function SquareCard({ item, onLook, children }: CardProps & { children: ReactNode }) {
  // The title takes the width that the chip leaves and breaks off after two lines, so a long title
  // can't push the chip out. The pay text shrinks to stay on one line beside the time.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <PlainImage source={demandPictures.tag} style={styles.icon} />
        <Text numberOfLines={2} style={styles.title}>
          {item.title}
        </Text>
        <Touchable accessibilityRole="button" onPress={() => onLook(item)} containerStyle={styles.chip}>
          <Text style={styles.chipText}>查看详情</Text>
        </Touchable>
      </View>
      <View style={styles.shop}>
        <PlainImage source={demandPictures.shop} style={styles.icon} />
        <Text numberOfLines={1} style={styles.shopName}>
          {item.shop_name}
        </Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.time}>{datefmt(item.created_at)}</Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.pay}>
          税后佣金：<Text style={styles.amount}>{GetPrices(Number(item.amount))}</Text>元
        </Text>
      </View>
      {children}
    </View>
  );
}

/**
 * Chosen by whether the number of takes is odd or even.
 */
const takeColour = { odd: '#6CACFA', even: colors.theme };

/** A task to take. */
export const DemandTaskCell = ({ onTake, ...card }: CardProps & { onTake: (task: SquareTask) => void }) => {
  // `onTake` is split off above so that `card` holds just what `SquareCard` accepts.
  const { receive_count } = card.item;
  // The colour changes with each take: 0 gives the theme colour, 1 the blue, 2 the theme colour
  // again. The label changes only once, after the first take. Its test is strict, so the count
  // must be a number: a text "0" would read as taken before.
  const backgroundColor = receive_count % 2 === 1 ? takeColour.odd : takeColour.even;
  return (
    <SquareCard {...card}>
      <View style={styles.foot}>
        <Touchable accessibilityRole="button" onPress={() => onTake(card.item)} containerStyle={[styles.take, { backgroundColor }]}>
          <Text style={styles.takeText}>{receive_count === 0 ? '我要接单' : '再次接单'}</Text>
        </Touchable>
      </View>
    </SquareCard>
  );
};

/** As its taker reads them. */
const states: Partial<Record<number, [text: string, color: string]>> = {
  10: ['待接单', '#4B98F6'],
  20: ['待审核', '#4AB800'],
  21: ['待支付', '#F62828'],
  22: ['完成中', '#FF8F00'],
  30: ['已完成', colors.title],
  40: ['已取消', colors.searchTipColor],
};

/** A task that the user has taken. */
export const MyDemandTaskCell = (card: CardProps) => {
  // A missing status is looked up as 0, which has no entry. The empty array then leaves `text`
  // undefined and the card gets no foot, as with any code not listed. Status 20 gives "待审核" in
  // green.
  const [text, color] = states[card.item.status ?? 0] ?? [];
  return <SquareCard {...card}>{text && <Text style={[styles.state, { color }]}>{text}</Text>}</SquareCard>;
};

/**
 * `minWidth: 0` together with `flex: 1` lets the title shrink below its natural width inside the
 * row.
 */
const styles = StyleSheet.create({
  card: { marginTop: 10, marginHorizontal: 10, padding: 12, borderRadius: 8, backgroundColor: colors.elbg },
  head: { flexDirection: 'row' },
  icon: { width: 16, height: 16, marginTop: 3, marginRight: 6 },
  title: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
  chip: { height: 22, marginLeft: 10, paddingHorizontal: 8, borderRadius: 11, justifyContent: 'center', backgroundColor: colors.minebg },
  chipText: { fontSize: 12, color: colors.content },
  shop: { marginTop: 8, flexDirection: 'row' },
  shopName: { flex: 1, fontSize: 13, lineHeight: 22, color: colors.textColor66 },
  line: { marginTop: 4, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  time: { fontSize: 12, color: colors.content },
  pay: { flexShrink: 1, marginLeft: 8, fontSize: 12, color: colors.textColor66 },
  amount: { fontSize: 17, fontWeight: 'bold', color: colors.theme },
  foot: { marginTop: 12, paddingTop: 12, alignItems: 'flex-end', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  take: { height: 30, paddingHorizontal: 18, borderRadius: 15, justifyContent: 'center' },
  takeText: { fontSize: 13, color: '#fff' },
  state: { marginTop: 10, fontSize: 14 },
});
