import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ProgressView } from '~/component/spec/ProgressView';
import { settings } from '~/config/settings';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import type { LuckyOrderState } from './luckyApi';
import { drawState } from './luckyOrderRows';

const texts = {
  full: '拼团人数已满，参加拼团失败',
  revealing: '',
  invalid: '抱歉，因未达到抢购参与人数，活动已失效',
  lost: '很遗憾，抢购失败',
  won: '恭喜您，抢购成功！',
};

const pictureOf = (state: keyof typeof texts) => `${settings.storageUrl}/common/app/miniapp/zy/lucky/${state}.png`;

/** How the draw stands for an order. `logo` shows its goods. */
export function LuckyDrawStatePanel({ group_buy, logo }: { group_buy: LuckyOrderState; logo?: string }) {
  const state = drawState(group_buy);
  if (!state) return null;
  if (state === 'running') return <Running {...group_buy} logo={logo} />;
  const showsGoods = state === 'lost' || state === 'won';
  return (
    <View style={[styles.card, styles.result]}>
      <Image source={pictureOf(state)} style={styles.ground} />
      {showsGoods && <Image source={logo} style={styles.goods} />}
      {texts[state] ? <Text style={styles.text}>{texts[state]}</Text> : null}
    </View>
  );
}

const Running = ({ need_num, real_num, logo }: LuckyOrderState & { logo?: string }) => (
  <View style={[styles.card, styles.running]}>
    <View>
      <Image source={logo} style={styles.logo} />
      <Text style={styles.tag}>正在拼团</Text>
    </View>
    <View style={styles.progress}>
      <ProgressView
        width={px2dp._px2dp(460)}
        height={px2dp._px2dp(18)}
        percent={need_num > 0 ? Math.min(1, real_num / need_num) : 0}
        activeColor={colors.theme}
        bgColor="#FFE3DB"
      />
      <View style={styles.counts}>
        <Text style={styles.count}>
          共需<Text style={styles.red}>{need_num}</Text>人次
        </Text>
        <Text style={styles.count}>
          剩余<Text style={styles.red}>{Math.max(0, need_num - real_num)}</Text>人次
        </Text>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.elbg },
    result: { alignItems: 'center' },
    ground: { width: 710, height: 300 },
    goods: { position: 'absolute', top: 70, width: 160, height: 160, borderRadius: 12 },
    text: { paddingVertical: 24, fontSize: 15, fontWeight: 'bold' },
    running: { padding: 24, flexDirection: 'row', alignItems: 'center' },
    logo: { width: 160, height: 160, borderRadius: 8 },
    tag: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      paddingVertical: 4,
      borderBottomLeftRadius: 8,
      borderBottomRightRadius: 8,
      overflow: 'hidden',
      fontSize: 11,
      textAlign: 'center',
      color: '#fff',
      backgroundColor: colors.theme,
    },
    progress: { flex: 1, marginLeft: 24 },
    counts: { marginTop: 16, flexDirection: 'row', justifyContent: 'space-between' },
    count: { fontSize: 13 },
    red: { color: colors.theme },
  }),
);
