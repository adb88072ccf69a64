/*
 * Draws the two faces of a lucky group-buy: a result with a picture across the card, and a group
 * still filling with a progress bar and counts. Both are given all they show and keep no state, so
 * the caller chooses the panel and passes new numbers as people join. They share the card's frame,
 * whose hidden overflow clips the picture to the round corners.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { GoodsImage } from '../image/GoodsImage';
import { Image } from '../image/Image';
import { ProgressView } from '../spec/ProgressView';

interface ResultPanelProps {
  /** Across the card. */
  picture: string;
  /** Over the picture. */
  goods?: string;
  /**
   * Missing or empty, it leaves out the whole padded text block.
   */
  text?: string;
}

/** What became of a lucky group-buy. */
export const ResultPanel = ({ picture, goods, text }: ResultPanelProps) => (
  <View style={[styles.card, styles.result]}>
    <Image source={picture} style={styles.ground} />
    {goods && <GoodsImage source={goods} resizeMode="cover" style={styles.goods} />}
    {text ? <Text style={styles.text}>{text}</Text> : null}
  </View>
);

/**
 * With 10 needed and 4 joined, the bar stands at 0.4 and 6 are left. With 12 joined it stops at 1
 * and 0 are left, for both values are clamped. When none are needed the bar is empty, which avoids
 * dividing by zero.
 */
interface JoiningPanelProps {
  goods?: string;
  /** Participants that the group needs, and has. */
  needed: number;
  joined: number;
}

/** How far a lucky group-buy's group is filled. */
export const JoiningPanel = ({ goods, needed, joined }: JoiningPanelProps) => (
  <View style={[styles.card, styles.running]}>
    <View>
      <GoodsImage source={goods} resizeMode="cover" style={styles.logo} />
      <Text style={styles.tag}>正在拼团</Text>
    </View>
    <View style={styles.progress}>
      <ProgressView
        width={px2dp._px2dp(460)}
        height={px2dp._px2dp(18)}
        percent={needed > 0 ? Math.min(1, joined / needed) : 0}
        activeColor={colors.theme}
        bgColor="#FFE3DB"
      />
      <View style={styles.counts}>
        <Text style={styles.count}>
          共需<Text style={styles.needed}>{needed}</Text>人次
        </Text>
        <Text style={styles.count}>
          剩余<Text style={styles.red}>{Math.max(0, needed - joined)}</Text>人次
        </Text>
      </View>
    </View>
  </View>
);

/**
 * The goods picture lies 70 below the top and is 160 high, which leaves 70 of the ground's 300
 * beneath it: it is centred on the ground, not on the card, which grows with the text. Its radius
 * is half its side, which makes it a circle.
 */
const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.elbg },
    result: { alignItems: 'center' },
    ground: { width: 710, height: 300 },
    goods: { position: 'absolute', top: 70, width: 160, height: 160, borderRadius: 80 },
    text: { paddingVertical: 24, fontSize: 15, lineHeight: 24, textAlign: 'center', fontWeight: 'bold' },
    running: { padding: 24, flexDirection: 'row', alignItems: 'center' },
    logo: { width: 160, height: 160, borderRadius: 80 },
    tag: {
      position: 'absolute',
      bottom: -4,
      alignSelf: 'center',
      paddingVertical: 4,
      paddingHorizontal: 16,
      borderRadius: 20,
      overflow: 'hidden',
      fontSize: 11,
      color: '#fff',
      backgroundColor: colors.theme,
    },
    progress: { flex: 1, marginLeft: 24 },
    counts: { marginTop: 16, flexDirection: 'row', justifyContent: 'space-between' },
    count: { fontSize: 13 },
    needed: { fontWeight: 'bold' },
    red: { color: colors.theme },
  }),
);
