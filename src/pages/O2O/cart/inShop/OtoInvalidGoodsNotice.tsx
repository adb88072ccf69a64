/*
 * Shows a card over the screen that warns of goods no longer for sale, and reports whether the
 * user agrees or closes it.
 */
import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { storedPicture } from '../../storedPictures';

interface OtoInvalidGoodsNoticeProps {
  /**
   * The caller owns this flag. Neither callback hides the card by itself, so both have to lead to
   * false here.
   */
  visible: boolean;
  /**
   * Called by the cross and by the layer's onBack, so leaving either way is not taken as consent.
   */
  onClose: () => void;
  /**
   * Called by the button alone; going on with the order is up to the caller.
   */
  onAgree: () => void;
}

/** Told before an order leaves out what can't be bought any more. */
export const OtoInvalidGoodsNotice = ({ visible, onClose, onAgree }: OtoInvalidGoodsNoticeProps) => (
  <ModalLayer visible={visible} dim="rgba(37,37,37,0.8)" animated={false} onBack={onClose}>
    <View style={styles.card}>
      <Text style={styles.text}>您的购物车中有失效商品，付款后，系统将自动删除您购物车中失效的商品</Text>
      <Touchable accessibilityRole="button" onPress={onAgree} containerStyle={styles.button}>
        <Text style={styles.label}>我知道了</Text>
      </Touchable>
      <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={onClose} containerStyle={styles.close}>
        <PlainImage source={storedPicture('icon_close')} style={styles.picture} />
      </Touchable>
    </View>
  </ModalLayer>
);

/**
 * The cross takes 14 + 16 + 14 = 44 units of height, and the text has a top margin of 44, so it
 * begins just below the cross.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      card: { width: 311, alignSelf: 'center', borderRadius: 12, backgroundColor: colors.elbg },
      text: { marginTop: 44, marginBottom: 24, marginHorizontal: 24, fontSize: 15, lineHeight: 23, textAlign: 'center' },
      button: { height: 48, alignItems: 'center', justifyContent: 'center', borderTopWidth: 1, borderTopColor: colors.divider },
      label: { fontSize: 16, color: '#007AFF' },
      close: { position: 'absolute', top: 0, right: 0, padding: 14 },
      picture: { width: 16, height: 16 },
    },
    { uiWidthPx: 375 },
  ),
);
