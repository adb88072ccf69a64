/*
 * Draws the card of a lucky group-buy: a bar with two counts while people are joining, a picture
 * while the draw runs, and nothing at other times. It keeps no state and asks for nothing; what it
 * shows follows from the order it is given. The checks go from the order to the stage of its
 * group, so the markup can count on an activity and a first goods line.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { Image } from '~/component/image/Image';
import { ProgressView } from '~/component/spec/ProgressView';
import { storedPicture } from '~/pages/O2O/storedPictures';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import type { ShopOrder } from '../shopOrderTypes';

/** Of a lucky group-buy. */
const stages = { joining: '2', drawing: '3' };

/** How the group of a paid order fills, until its draw is over. */
export function ShopLuckyGroupProgress({ order }: { order: ShopOrder }) {
  const { activityLucky, status, orderGoods } = order;
  const [line] = orderGoods;
  // Group data is not enough: the order itself must be held. Once its status moves on the card
  // goes, whatever stage process_status still names.
  if (!activityLucky || !line || status !== OtoOrderStatus.held) return null;
  // With 10 needed and 4 joined the bar stands at 0.4 and 6 are left. With 12 joined the bar stops
  // at 1 and the rest at 0, not at -2. Where needed is 0 the bar stays empty, as a division would
  // give NaN or Infinity.
  const { process_status, group_num_total: needed, pay_num: joined } = activityLucky;
  if (process_status === stages.drawing) {
    return <Image source={storedPicture('lucky_loading')} resizeMode="cover" style={styles.drawing} />;
  }
  if (process_status !== stages.joining) return null;
  return (
    <View style={styles.card}>
      <View style={styles.goods}>
        <View style={styles.frame}>
          <GoodsImage source={line.goods_image} resizeMode="cover" style={styles.picture} />
        </View>
        <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.tag}>
          <Text style={styles.tagText}>正在拼团</Text>
        </LinearGradient>
      </View>
      <ProgressView
        width={px2dp._px2dp(670)}
        height={px2dp._px2dp(8)}
        percent={needed > 0 ? Math.min(1, joined / needed) : 0}
        bgColor="#EEEEEE"
        hideBorder
      />
      <View style={styles.counts}>
        <Text style={styles.count}>
          共需<Text style={styles.needed}>{needed}</Text>人次
        </Text>
        <Text style={styles.count}>
          剩余<Text style={styles.left}>{Math.max(0, needed - joined)}</Text>人次
        </Text>
      </View>
    </View>
  );
}

/**
 * The picture's 202 is the frame's 210 less 4 of padding on both sides, and both radii are half
 * the width: a circle in a ring of the theme colour. The tag hangs 16 below the frame, within the
 * 44 kept free under the goods.
 */
const styles = StyleSheet.create(
  px2dp({
    drawing: { width: 750, height: 442, marginTop: 20, backgroundColor: colors.elbg },
    card: { marginTop: 20, paddingVertical: 40, alignItems: 'center', backgroundColor: colors.elbg },
    goods: { marginBottom: 44, alignItems: 'center' },
    frame: { width: 210, height: 210, padding: 4, borderRadius: 105, backgroundColor: colors.theme },
    picture: { width: 202, height: 202, borderRadius: 101 },
    tag: { position: 'absolute', bottom: -16, paddingVertical: 6, paddingHorizontal: 20, borderRadius: 24 },
    tagText: { fontSize: 12, color: '#fff' },
    counts: { width: 670, marginTop: 20, flexDirection: 'row', justifyContent: 'space-between' },
    count: { fontSize: 13 },
    needed: { fontWeight: 'bold' },
    left: { color: colors.theme },
  }),
);
