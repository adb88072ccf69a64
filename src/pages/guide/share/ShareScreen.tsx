/*
 * Builds the share page from its route parameters: a reward banner, a card with the text to copy,
 * a card of selectable pictures and the bar that shares them. The parameters are fixed on the
 * first render, and the pictures become one list of mutable records. The picker flips `status` in
 * those records, and `saveToPhoto` filters the same records when it is called, so no selection has
 * to be passed back up. `ShareBar` receives the text, the records and `saveToPhoto`.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { commissionName } from '~/core/commissionName';
import { copyAndSay } from '~/feedback/copyAndSay';
import { saveImgsToAlbum } from '~/native/media';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { RewardRuleModal } from './RewardRuleModal';
import { ShareBar, type SharePicture } from './ShareBar';
import { ShareImagePicker } from './ShareImagePicker';

export interface ShareParams {
  /** Platform of the goods. */
  type?: string;
  /** The poster first. */
  imgs?: string[];
  /**
   * An empty string is kept as it is; only a value left out falls back to `sample`.
   */
  copywriting?: string;
  /** What Taobao opens the goods by. */
  tpwd?: string;
  /**
   * Zero or nothing hides the reward banner.
   */
  share_commission?: number;
}

/**
 * Stands in for the texts when the route brings none.
 */
const sample = {
  copywriting: '明前龙井绿茶 250g 罐装\n【在售价】168元\n【券后价】118元\n复制这段文字，打开淘宝即可领券购买',
  tpwd: '复制这段文字，打开淘宝即可领券购买',
};

/** Prepares the share of an affiliate goods: its text, and which of its pictures go along. */
export default function ShareScreen({ route }: { route: { params?: ShareParams } }) {
  // Without a setter this state holds the first parameters for the life of the screen, so later
  // changes to the route have no effect here. The defaults replace undefined only; a null would
  // pass through.
  const [{ type = 'TM', imgs = [], copywriting = sample.copywriting, tpwd = sample.tpwd, share_commission = 0 }] = useState(
    route.params ?? {},
  );
  // Made once by the initializer, because rebuilding the records on a render would lose the
  // choices written into them. Only the poster starts selected: ['a', 'b', 'c'] gives true, false,
  // false.
  const [data] = useState<SharePicture[]>(() => imgs.map((pict_url, place) => ({ pict_url, status: place === 0 })));

  // `CopyAction` calls this without arguments, so a press uses position 1, while `saveToPhoto`
  // asks for 2.
  const copyCopywriting = (position: 1 | 2 = 1) => copyAndSay(copywriting, '分享文案已复制！', { position });
  const copyTpwd = () => copyAndSay(tpwd, `复制成功${tpwd}`);
  // Fits `SaveToPhoto`. The text is copied before the pictures are saved, and `status` is read
  // only after that copy, so the selection at that moment counts. With nothing selected the album
  // call gets an empty list.
  const saveToPhoto = async (done: () => void) => {
    await copyCopywriting(2);
    const results = await saveImgsToAlbum(data.filter(({ status }) => status).map(({ pict_url }) => pict_url));
    // Lets the caller end its progress display once the results are in. If the saving rejects,
    // this line isn't reached, so the caller must clean up on its own, as `saveWithProgress` does
    // in its `finally`.
    done();
    return results;
  };

  // `Number` makes a commission that arrives as the text '0' hide the banner as well. Goods of
  // type 'JD' get a single copy action, and all other types also offer the tpwd on its own.
  // Without pictures the picture card is left out, though the bar still shows.
  return (
    <SafeAreaView>
      <Header title="创建分享" containerStyle={styles.header} />
      {Number(share_commission) !== 0 && <ShareRewardBanner type={type} commission={share_commission} />}
      <ScrollView contentContainerStyle={styles.cards}>
        <CopyBox title="分享文案">
          <Text style={styles.text}>{copywriting}</Text>
          <View style={styles.divider} />
          <View style={styles.actions}>
            {type === 'JD' ? (
              <CopyAction text="复制文案并分享" onPress={copyCopywriting} />
            ) : (
              <>
                <CopyAction text="仅复制淘口令" onPress={copyTpwd} />
                <View style={styles.between} />
                <CopyAction text="复制文案" onPress={copyCopywriting} />
              </>
            )}
          </View>
        </CopyBox>
        {data.length > 0 && (
          <CopyBox title="分享图片">
            <ShareImagePicker data={data} />
          </CopyBox>
        )}
      </ScrollView>
      <ShareBar content={copywriting} shareUrl={data} saveToPhoto={saveToPhoto} />
    </SafeAreaView>
  );
}

/**
 * As an observer it redraws when an observable read during its render changes, `commissionName`
 * included if it reads one. A new `RewardRuleModal` is made for each press and opened for the type
 * of the goods.
 */
const ShareRewardBanner = observer(function ShareRewardBanner({ type, commission }: { type: string; commission: number }) {
  return (
    <View style={styles.reward}>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.rewardText, styles.rest]}
      >{`${commissionName('share')} ￥ ${commission}`}</Text>
      <Touchable accessibilityRole="button" hitSlop={10} onPress={() => new RewardRuleModal().open(type)} containerStyle={styles.rule}>
        <Text style={styles.rewardText}>奖励规则 </Text>
        <PlainImage source={Images.share_icon} style={styles.ruleIcon} />
      </Touchable>
    </View>
  );
});

/**
 * Calls `onPress` with no arguments on purpose: handing it straight to the button would pass the
 * press event in as the `position` of `copyCopywriting`. `void` drops the promise, as nothing here
 * waits for the copy.
 */
const CopyAction = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <Touchable accessibilityRole="button" onPress={() => void onPress()} containerStyle={styles.action}>
    <Text style={styles.actionText}>{text}</Text>
  </Touchable>
);

/** A card with a title. */
const CopyBox = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.divider} />
    {children}
  </View>
);

/**
 * The title's `lineHeight` is converted by hand from the same 90 as its `height`, which centres
 * the line vertically.
 */
const styles = StyleSheet.create(
  px2dp({
    header: { backgroundColor: colors.elbg },
    reward: { height: 52, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.theme },
    rewardText: { fontSize: 12, color: '#fff' },
    rest: { flex: 1 },
    rule: { flexDirection: 'row', alignItems: 'center' },
    ruleIcon: { width: 28, height: 28 },
    cards: { padding: 20, paddingTop: 0 },
    card: { marginTop: 20, borderRadius: 16, backgroundColor: colors.elbg },
    title: { height: 90, paddingHorizontal: 20, fontSize: 15, lineHeight: px2dp._px2dp(90), fontWeight: '500' },
    divider: { height: 2, backgroundColor: colors.divider },
    text: { padding: 20, fontSize: 14, lineHeight: 22 },
    actions: { height: 90, flexDirection: 'row', alignItems: 'center' },
    action: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
    actionText: { fontSize: 14, color: colors.theme },
    between: { width: 2, height: 32, backgroundColor: colors.divider },
  }),
);
