/*
 * Mounts a dialog that explains the reward for a share, with a text chosen by the kind of shop. An
 * instance keeps the handle of what it mounted, and both the button and the back key go through
 * `close`, which destroys it.
 */
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { LayerFrame } from '~/feedback/overlay/LayerFrame';
import { type OverlayHandle, overlay } from '~/feedback/overlay/overlay';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

const jdRule = '小伙伴复制您分享的链接进入京东购买该商品时，您可以获得推广收益奖励';
const taobaoRule = '小伙伴复制您分享的口令进入手机淘宝购买该商品时，您可以获得推广收益奖励！';

/** Tells when a share earns its commission. */
export class RewardRuleModal {
  /**
   * The handle of the latest `open`; before the first one, `close` does nothing.
   */
  private shown?: OverlayHandle;

  /**
   * 'JD' must match exactly; any other type, or none, gets the Taobao text.
   */
  open(type?: string) {
    this.shown = overlay.mount(
      <LayerFrame dim="rgba(55,55,55,0.85)">
        <View style={styles.box}>
          <PlainImage source={Images.share_coin} style={styles.picture} />
          <Text style={styles.title}>奖励规则</Text>
          <Text style={styles.rule}>{type === 'JD' ? jdRule : taobaoRule}</Text>
          <Touchable accessibilityRole="button" onPress={() => this.close()} containerStyle={styles.button}>
            <Text style={styles.buttonText}>确定</Text>
          </Touchable>
        </View>
      </LayerFrame>,
      'dialog',
      { animated: true, onBack: () => this.close() },
    );
  }

  close() {
    this.shown?.destroy();
  }
}

/**
 * The picture is 216 high and pulled up by 108, so half of it rises above the box. The box takes
 * 74% of the screen width: 277.5 on a width of 375.
 */
const styles = StyleSheet.create(
  px2dp({
    box: {
      width: px2dp._not(Diment.size.width * 0.74),
      alignSelf: 'center',
      alignItems: 'center',
      paddingHorizontal: 40,
      paddingBottom: 40,
      borderRadius: 16,
      backgroundColor: colors.elbg,
    },
    picture: { width: 306, height: 216, marginTop: -108 },
    title: { marginTop: 20, fontSize: 17, fontWeight: '600' },
    rule: { marginVertical: 30, fontSize: 14, lineHeight: 22, color: colors.content },
    button: { width: 300, height: 68, borderRadius: 34, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
    buttonText: { fontSize: 15, color: '#fff' },
  }),
);
