/** Rows that all screens of orders share. */
import { StyleSheet, View } from 'react-native';
import { copyAndSay } from '~/feedback/copyAndSay';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { AddressCard } from './AddressCard';

export interface OrderAddressBlockProps {
  data: { address_name?: string; address_phone?: string; address_info?: string };
  /** Leads to another address. */
  onPress?: () => void;
}

/** Who receives an order. */
export const OrderAddressBlock = ({ data: { address_name, address_phone, address_info }, onPress }: OrderAddressBlockProps) => (
  <AddressCard address={{ name: address_name, phone: address_phone, show_address: address_info }} onPress={onPress} />
);

export interface OrderInfoRowProps {
  title?: string;
  des?: string | number;
  titleColor?: string;
  desColor?: string;
  /** Above the row, in design units. */
  margin_Top?: number;
  /** 1: the value follows its label; else it stands at the far end. */
  justifyContent?: number;
  /** The most lines that the value takes. */
  lines?: number;
  /** Said when the order's number is on the clipboard. */
  copied?: string;
  /** The user can mark the value and copy it. */
  selectable?: boolean;
}

const orderNumber = '订单编号';

export function OrderInfoRow({
  title = '快递费用',
  des = '10',
  titleColor = colors.content,
  desColor = colors.content,
  margin_Top = 15,
  justifyContent,
  lines,
  copied = '订单编号复制成功',
  selectable,
}: OrderInfoRowProps) {
  const copy = () => copyAndSay(String(des), copied);
  return (
    <View style={[styles.info, { paddingTop: px2dp._px2dp(margin_Top) }]}>
      <Text style={[styles.infoText, styles.fixed, { color: titleColor }]}>{title}</Text>
      <Text
        numberOfLines={lines}
        selectable={selectable}
        style={[styles.infoText, styles.value, justifyContent !== 1 && styles.far, { color: desColor }]}
      >
        {des}
      </Text>
      {title === orderNumber && (
        <Touchable accessibilityRole="button" accessibilityLabel="复制订单编号" onPress={copy} containerStyle={styles.copyArea}>
          <Image source={Images.order_copy} style={styles.copy} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    info: { flexDirection: 'row', backgroundColor: colors.elbg },
    infoText: { fontSize: 13, lineHeight: 18 },
    fixed: { flexShrink: 0 },
    value: { minWidth: 0, flexShrink: 1, marginLeft: 20 },
    far: { flexGrow: 1, textAlign: 'right' },
    copyArea: { margin: px2dp._not(-15), marginLeft: px2dp._not(-5), padding: px2dp._not(15) },
    copy: { width: 24, height: 24, marginTop: 6 },
  }),
);
