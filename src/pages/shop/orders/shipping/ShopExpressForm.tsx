/*
 * Draws the two rows in which a merchant enters a parcel, and keeps no state of its own:
 * everything shown is read from the draft, and each entry goes back to it. The company comes from
 * a screen that is handed `draft.choose`, the number from the keyboard or from a scanner that is
 * handed `draft.scan`. As an observer it redraws when the draft changes, also when a company is
 * found after a scan.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { openOrderScreen } from '../openOrderScreen';
import type { ParcelDraft } from './ParcelDraft';

/** Who carries the parcel, and its number: typed or scanned. */
export const ShopExpressForm = observer(function ShopExpressForm({ draft }: { draft: ParcelDraft }) {
  // Must be read during the draw: that is how MobX learns which fields this component depends on.
  const { company, number } = draft;
  // A refused text leaves the draft's number as it was, and since the input is controlled by that
  // number, the refused signs don't stay.
  const type = (text: string) => {
    if (!draft.type(text)) Toast.show('请填写正确的物流单号');
  };
  // `choose` and `scan` are passed on without their object, which works because the draft is made
  // with `autoBind`.
  return (
    <Card hasRows>
      <Touchable
        accessibilityRole="button"
        onPress={() => openOrderScreen('ShopChooseLogisticsPage', { selectCoupon: draft.choose })}
        containerStyle={[styles.row, styles.company]}
      >
        <Text numberOfLines={1} style={[styles.name, !company && styles.hint]}>
          {company?.title ?? '请选择快递'}
        </Text>
        <Image source={Images.left_Arrow} style={styles.arrow} />
      </Touchable>
      <View style={styles.row}>
        <TextInput
          accessibilityLabel="快递单号"
          value={number}
          onChangeText={type}
          maxLength={50}
          placeholder="请输入快递单号"
          placeholderTextColor={colors.content}
          autoCapitalize="characters"
          autoCorrect={false}
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          style={styles.input}
        />
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="扫描快递单号"
          onPress={() => openOrderScreen('ShopQRCodePage', { logisticsCallBack: draft.scan })}
          containerStyle={styles.scan}
        >
          <Image source={Images.order_scan} style={styles.icon} />
        </Touchable>
      </View>
    </Card>
  );
});

/**
 * The sizes go through `px2dp` first, so these numbers aren't the final ones. The negative margin
 * of `scan` cancels its right padding: the touch area grows while the icon stays at the edge.
 */
const styles = StyleSheet.create(
  px2dp({
    row: { height: 92, flexDirection: 'row', alignItems: 'center' },
    company: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
    name: { flex: 1, fontSize: 14 },
    hint: { color: colors.content },
    arrow: { width: 28, height: 28 },
    input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, fontSize: 14, color: colors.title },
    scan: { marginRight: -20, padding: 20 },
    icon: { width: 44, height: 44 },
  }),
);
