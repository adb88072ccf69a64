/*
 * Fills tip dialogs with prepared content: plain rules, numbered rules, or a picture with a few
 * texts. Each function builds its elements from optional arguments, passes them to
 * `openDialog.open` with `isTip` set, and returns that call's result, so the caller holds the
 * handle of the dialog it opened. The two reward tips share `openPictureTip`, which adds the line
 * under their picture. All layouts come from one style table, computed once when the module loads,
 * so the window's width at that moment decides the sizes.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { openDialog } from '~/feedback/openDialog';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Image, ImageBackground } from '../image/Image';
import type { PictureSource } from '../image/pictureSource';

export { CopyJump } from './CopyJump';
export { checkUpdate as CheckUpdate } from './checkUpdate';

/**
 * These texts bring their own numbers and closing signs, because `BaseRuleDesc` prints each one as
 * it stands.
 */
const signInRules = [
  '1.每日签到可得5禾珠，连续签到10天每日可获得15禾珠，若中途中断，签到积分需要重新开始；',
  '2.每日邀请一名新人注册，可获得40禾珠；',
  '3.每日分享商品/商家3次，可获得30禾珠；',
  '4.每日浏览商品超过3分钟，可获得15禾珠；',
  '5.每日成功下单一笔订单，可获得20禾珠；',
  '6.完成任务后获取的禾珠自动进入禾珠余额中，可到个人中心禾珠余额中查看。',
];

/** A sheet of rules, one text each. */
export function BaseRuleDesc({ texts = signInRules, title }: { texts?: string[]; title?: string } = {}) {
  // Each text is also its React key, so the texts of one sheet must differ from each other. The
  // sign-in rules step in only when `texts` is undefined; an empty array opens an empty sheet.
  return openDialog.open({
    isTip: true,
    title,
    contentComponent: (
      <ScrollView style={styles.scroll} alwaysBounceVertical={false}>
        {texts.map(text => (
          <Text key={text} style={styles.rule}>
            {text}
          </Text>
        ))}
      </ScrollView>
    ),
  });
}

/** The rules as a numbered list under a picture. */
export function RewardRuleDesc({ rules = [] }: { rules?: string[] } = {}) {
  // Rules come without number or closing sign, as both are added here: `['a', 'b']` is drawn as
  // "1.a；" and "2.b。". Equal rules would clash as keys, and an empty list leaves just the picture
  // with its heading.
  return openDialog.open({
    isTip: true,
    wrapperStyle: styles.rewardCard,
    contentComponent: (
      <>
        <ImageBackground source={Images.dt_gz} style={styles.rewardHead} containerStyle={styles.centred}>
          <Text style={styles.rewardTitle}>规则说明</Text>
        </ImageBackground>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.rewardRules} alwaysBounceVertical={false}>
          {rules.map((rule, index) => (
            <Text key={rule} style={styles.rewardRule}>
              {`${index + 1}.${rule}${index < rules.length - 1 ? '；' : '。'}`}
            </Text>
          ))}
        </ScrollView>
      </>
    ),
  });
}

interface ImgTextOptions {
  img?: PictureSource;
  mainText?: string;
  subText?: string;
  text?: string;
}

/**
 * Every text has its own default, so a caller who sets only `subText` still gets the standard
 * `mainText` and `text`. An empty string counts as given and leaves its line blank.
 */
export function ImgText({ img, mainText = '签到成功', subText = '+5禾珠', text = '已连续签到2天' }: ImgTextOptions = {}) {
  return openDialog.open({
    isTip: true,
    wrapperStyle: styles.imageCard,
    contentComponent: (
      <View style={styles.centred}>
        <Image source={img} style={styles.image} />
        <Text style={styles.mainText}>{mainText}</Text>
        <Text style={styles.subText}>{subText}</Text>
        <Text style={styles.imageText}>{text}</Text>
      </View>
    ),
  });
}

/** A picture on the bare backdrop, with content at its foot and a line under it. */
const openPictureTip = (content: ReactNode, line: string) =>
  openDialog.open({
    isTip: true,
    wrapperStyle: styles.bareCard,
    tipStyle: styles.lowGlyph,
    contentComponent: (
      <View style={styles.centred}>
        {content}
        <Text style={styles.line}>{line}</Text>
      </View>
    ),
  });

export function signOnTip({
  unit = '禾珠',
  score = '5',
  desc = '已连续签到2天',
}: {
  unit?: string;
  /**
   * Only printed, never calculated with, so a ready-made text serves as well as a number.
   */
  score?: string | number;
  desc?: string;
} = {}) {
  return openPictureTip(
    <ImageBackground source={Images.dt_qd} style={styles.signOnPicture} containerStyle={styles.atFoot}>
      <Text style={[styles.score, styles.signOnScore]}>{`${unit}+${score}`}</Text>
    </ImageBackground>,
    desc,
  );
}

export function getRewardTip({ unit = '禾珠', score = 40 }: { unit?: string; score?: string | number } = {}) {
  // `score` and `unit` are used twice and so can't disagree: the defaults give "禾珠+40" on the
  // picture and "获得奖励40禾珠" in the line below.
  return openPictureTip(
    <ImageBackground source={Images.dt_lq} style={styles.rewardPicture} containerStyle={styles.atFoot}>
      <Text style={styles.received}>领取成功</Text>
      <Text style={[styles.score, styles.rewardScore]}>{`${unit}+${score}`}</Text>
    </ImageBackground>,
    `恭喜完成任务，获得奖励${score}${unit}！`,
  );
}

const { width } = Diment.size;
/**
 * Marks sizes already worked out from the window's width, which `px2dp` would otherwise scale once
 * more.
 */
const unscaled = px2dp._not;

/**
 * With a window 400 wide, the sign-on picture measures 360 by 288 and the reward picture 240 by
 * 336. The limits of 18 for `rewardTitle` and 90 for `rewardScore` both take hold from a width of
 * 375; below it the two values shrink with the window.
 */
const styles = px2dp({
  scroll: { flexGrow: 0, flexShrink: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  rule: { marginVertical: 20, fontSize: 13, lineHeight: 18 },

  rewardCard: { padding: 0, backgroundColor: '#FFEBD3' },
  rewardHead: { width: 370, height: 60, alignSelf: 'center' },
  // The picture under it shrinks with the window.
  rewardTitle: { color: '#fff', fontSize: Math.min(18, width * 0.048), fontWeight: '500' },
  rewardRules: { padding: 20 },
  rewardRule: { marginVertical: 30, color: '#76470F', fontSize: 13, lineHeight: 18 },

  imageCard: { width: '56%' },
  image: { width: 200, height: 200 },
  mainText: { marginVertical: 10, color: colors.colorCBAA6B, fontSize: 15, fontWeight: '500' },
  subText: { color: colors.colorCBAA6B },
  imageText: { marginVertical: 20 },

  bareCard: { width: '100%', padding: 0, backgroundColor: 'transparent' },
  lowGlyph: { marginTop: 80 },
  atFoot: { alignItems: 'center', justifyContent: 'flex-end' },
  line: { marginTop: 30, color: '#fff', textAlign: 'center' },
  score: { color: '#fff', fontSize: 24, fontWeight: '500' },
  signOnPicture: { width: unscaled(width * 0.9), height: unscaled((width * 0.9) / 1.25) },
  signOnScore: { marginBottom: unscaled(width * 0.1), letterSpacing: 1 },
  rewardPicture: { width: unscaled(width * 0.6), height: unscaled(width * 0.6 * 1.4) },
  received: { marginBottom: 20, color: '#fff', fontSize: 15 },
  rewardScore: { marginBottom: unscaled(Math.min(90, width * 0.24)) },
});
