/*
 * Draws the card of one promotion task: its goods, the reward tiers, the task time and either a
 * countdown or a notice that it has ended. The card does not decide itself that the task is over.
 * When the countdown runs out it calls endCallback, and the countdown gives way to the notice once
 * the parent passes isEnd as true. The countdown hook is called in a component of its own, so the
 * state it keeps belongs to that line of text and not to the whole card.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { BroadcastStrip } from '~/component/views/BroadcastStrip';
import { commissionName } from '~/core/commissionName';
import { GetPrices } from '~/core/getPrices';
import { useSecondsLeft } from '~/core/useSecondsLeft';
import type { Amount } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import type { PromoteTaskDetail } from './promotionTaskService';
import { splitTime } from './tiers';

/**
 * Amounts may come as numbers or as text, so they are turned into numbers first. '12.50' goes on
 * as 12.5, while an empty, undefined or unreadable amount becomes NaN or 0 and goes on as 0.
 */
const price = (value: Amount) => GetPrices(Number(value) || 0);

interface TaskGoodsCardProps {
  data: PromoteTaskDetail;
  /**
   * Switches two things at once: the countdown becomes the closing notice, and the broadcast of
   * recent winners disappears even if post has entries.
   */
  isEnd: boolean;
  /** Called when the time is over, at once when it was before. */
  endCallback: () => void;
}

/** The goods of a task, what promoting it pays, and until when. */
export function TaskGoodsCard({ data, isEnd, endCallback }: TaskGoodsCardProps) {
  // Read once per render, so that the hint and the commission chip show the same name.
  const share = commissionName('share');
  // The headline takes its maximum from the last tier, which holds only because tiers rise and
  // each red_packet is a total, not an addition. Totals of 12, 30 and 70 therefore promise 70, not
  // 112. With no tiers it shows 0 and the list below stays empty. The tier rows are keyed by
  // goods_num, so no two tiers may ask for the same number of copies.
  return (
    <LinearGradient colors={['#FFB602', '#FF8B00', colors.minebg]} style={styles.ground}>
      <Text style={styles.title}>{data.title}</Text>
      {/* The usual name would say it twice. */}
      <Text style={styles.hint}>常规分享赚{share === '分享赚' ? '' : share}</Text>
      <Text style={styles.most}>
        限时完成推广任务最高可获得<Text style={styles.mostMoney}>{String(data.rules.at(-1)?.red_packet ?? 0)}</Text>元红包
      </Text>
      <View style={styles.panel}>
        {isEnd ? <Text style={styles.left}>推广任务已结束</Text> : <TimeLeft end_time={data.end_time} onEnd={endCallback} />}
        <View style={styles.goods}>
          <View>
            <Image source={data.image_list} style={styles.picture} />
            {data.goods_source_type === 1 && <Text style={styles.hot}>爆品</Text>}
          </View>
          <View style={styles.facts}>
            <Text numberOfLines={2} style={styles.name}>
              {data.good_name}
            </Text>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.chip}>{`${share} ¥${price(data.share_commission)} `}</Text>
            <Text numberOfLines={1} adjustsFontSizeToFit>
              <Text style={styles.price}>￥{price(data.sales_price)}</Text> <Text style={styles.listPrice}>￥{price(data.price)}</Text>
            </Text>
          </View>
        </View>
        {data.rules.map(({ goods_num, red_packet }) => (
          <View key={goods_num} style={styles.tier}>
            <Text>·推广{goods_num}份及以上</Text>
            <Text>
              累计红包<Text style={styles.strong}>{price(red_packet)}</Text>元
            </Text>
          </View>
        ))}
        <Text style={styles.time}>{`任务时间：${datefmt(data.start_time)} 至\n${datefmt(data.end_time)}`}</Text>
      </View>
      {!isEnd && data.post.length > 0 && (
        <BroadcastStrip
          title="推广播报"
          lines={data.post.map(({ name, money }) => ({ name, text: '刚刚获得', amount: money as string, unit: '元红包' }))}
          style={styles.broadcast}
        />
      )}
    </LinearGradient>
  );
}

/**
 * Mounted only while the task runs, so the hook, and with it the call to onEnd, exists only as
 * long as isEnd is false.
 */
function TimeLeft({ end_time, onEnd }: { end_time: number; onEnd: () => void }) {
  // end_time is in Unix seconds and Date.now() in milliseconds, hence the division. The difference
  // is negative when the end has already passed. With 90000 seconds left, splitTime gives 0 days
  // and 25:00:00, since hours go on counting below two days.
  const { days, time } = splitTime(useSecondsLeft(end_time - Date.now() / 1000, onEnd));
  // The comparison yields false for 0 days, which React leaves out. A bare days && would print the
  // 0 in front of the time.
  return (
    <Text style={styles.left}>
      剩余
      {days > 0 && (
        <>
          <Text style={styles.strong}>{days}</Text>天
        </>
      )}
      <Text style={styles.strong}>{time}</Text>结束
    </Text>
  );
}

/**
 * The badge lies over the picture, and its top left radius repeats the 12 of the picture so that
 * both corners follow one curve; change them together. The facts take the width that the picture
 * leaves, and the chip is held to that width so that its text shrinks instead of running out of
 * the card.
 */
const styles = StyleSheet.create(
  px2dp({
    ground: { paddingTop: 36, paddingHorizontal: 20 },
    title: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', textAlign: 'center', color: '#fff' },
    hint: { marginTop: 12, fontSize: 13, textAlign: 'center', color: '#fff' },
    most: { marginTop: 8, fontSize: 14, lineHeight: 26, textAlign: 'center', color: '#fff' },
    mostMoney: { fontSize: 20, fontWeight: 'bold', color: '#FFF3B0' },
    panel: { marginTop: 28, padding: 24, borderRadius: 16, backgroundColor: colors.elbg },
    left: { fontSize: 14, textAlign: 'center' },
    strong: { fontWeight: 'bold', color: colors.theme },
    goods: { marginTop: 24, marginBottom: 16, flexDirection: 'row' },
    picture: { width: 200, height: 200, borderRadius: 12 },
    hot: {
      position: 'absolute',
      top: 0,
      left: 0,
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderTopLeftRadius: 12,
      borderBottomRightRadius: 12,
      fontSize: 11,
      color: '#fff',
      backgroundColor: colors.theme,
    },
    facts: { flex: 1, marginLeft: 20, justifyContent: 'space-between' },
    name: { fontSize: 15, lineHeight: 21, fontWeight: 'bold' },
    chip: {
      alignSelf: 'flex-start',
      maxWidth: '100%',
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderRadius: 4,
      fontSize: 12,
      color: colors.theme,
      backgroundColor: '#FDEEEA',
    },
    price: { fontSize: 20, fontWeight: 'bold', color: colors.theme },
    listPrice: { fontSize: 12, color: colors.content, textDecorationLine: 'line-through' },
    tier: { minHeight: dp(32), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    time: {
      marginTop: 16,
      paddingTop: 20,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.lineTip,
      fontSize: 12,
      lineHeight: 18,
      color: colors.content,
    },
    broadcast: { marginHorizontal: 0 },
  }),
);
