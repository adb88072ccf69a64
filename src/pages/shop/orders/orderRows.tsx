/** Rows that the merchant's lists and details share. */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PlainImage } from '~/component/image/PlainImage';
import { PillButton } from '~/component/modals/PromptCard';
import { copyAndSay } from '~/feedback/copyAndSay';
import { OtoOrderCategory } from '~/services/otoOrderCodes';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { openOrderScreen } from './openOrderScreen';
import type { ShopOrder, ShopOrderReceiver } from './shopOrderTypes';

interface ShopOrderBuyerRowProps {
  /**
   * Without a user the row still stands, with an empty avatar and no name.
   */
  user?: { avatar: string; nickname: string };
  /** Of the order or of a request. */
  time?: number;
  /** Below the name; by default the time. */
  text?: string;
}

/**
 * The default of `text` reads `time`, so `time` has to come first in the list. With neither given
 * the text is empty and its line is left out. An empty `text` passed on purpose hides the time,
 * too.
 */
export const ShopOrderBuyerRow = ({ user, time = 0, text = time > 0 ? datefmt(time) : '' }: ShopOrderBuyerRowProps) => (
  <View style={styles.buyer}>
    <PlainImage source={user?.avatar} style={styles.avatar} />
    <View style={styles.fill}>
      <Text numberOfLines={1} style={styles.nickname}>
        {user?.nickname}
      </Text>
      {text !== '' && <Text style={styles.time}>{text}</Text>}
    </View>
  </View>
);

/** Of an order's goods only these are shown until the rest is asked for. */
export const foldedLines = 2;

interface FoldToggleProps {
  /** Of all goods. */
  count: number;
  /**
   * Held by the parent; the button only shows it and reports taps.
   */
  isOpen: boolean;
  onPress: () => void;
}

/**
 * Five goods with two shown give '显示其余3件商品'. Up to two goods nothing is hidden, so the result is
 * false and React draws nothing. The label and the cells' slice both rest on `foldedLines` and
 * have to stay in step.
 */
export const FoldToggle = ({ count, isOpen, onPress }: FoldToggleProps) =>
  count > foldedLines && (
    <FoldButton label={isOpen ? '收起商品' : `显示其余${count - foldedLines}件商品`} isOpen={isOpen} onPress={onPress} />
  );

/**
 * Knows nothing of goods or counts, so it can fold other content under a label of its own.
 * `aria-expanded` tells screen readers what the caret shows to the eye.
 */
export const FoldButton = ({ label, isOpen, onPress }: Omit<FoldToggleProps, 'count'> & { label: string }) => (
  <Touchable accessibilityRole="button" aria-expanded={isOpen} onPress={onPress} containerStyle={styles.fold}>
    <Text style={styles.foldText}>{label}</Text>
    <ControlIcon name={isOpen ? 'caret-up' : 'caret-down'} size={13} color={colors.content} />
  </Touchable>
);

/**
 * The block has three forms. With `changeOf` it ends in a button that opens the address form for
 * that order, with `hasCopyButton` alone in a copy button, and with neither in no button. The text
 * above copies on a tap in all three.
 */
interface ShopServiceAddressBlockProps {
  address: ShopOrderReceiver;
  /**
   * Decides the heading and the pin. When missing, the address counts as one for delivery.
   */
  category?: string;
  /** Of the order whose address may be changed. */
  changeOf?: ShopOrder['id'];
  /**
   * Has no effect beside `changeOf`, as the button for changing takes the same place.
   */
  hasCopyButton?: boolean;
}

/** Where an order goes, or a service takes place. A tap copies it. */
export function ShopServiceAddressBlock({
  address,
  category = OtoOrderCategory.delivered,
  changeOf,
  hasCopyButton = false,
}: ShopServiceAddressBlockProps) {
  // Only `serviceGoods` is headed as a service; other categories fall back to the delivery
  // heading. The pin is stricter and appears for `delivered` alone.
  const title = category === OtoOrderCategory.serviceGoods ? '服务信息' : '收货地址';
  const { name, phone, show_address } = address;
  // The copy joins name, phone and address without gaps, while the text on screen sets them apart
  // with a space and a line break. The message reuses the heading, as in '收货地址已复制'.
  const copy = () => copyAndSay(`${name}${phone}${show_address}`, `${title}已复制`);
  return (
    <View>
      <Touchable accessibilityRole="button" accessibilityLabel={title} onPress={copy}>
        <View style={styles.heading}>
          {category === OtoOrderCategory.delivered && <Image source={Images.o2o_location} resizeMode="contain" style={styles.pin} />}
          <Text style={styles.title}>{title}</Text>
        </View>
        <Text style={styles.text}>{`${name} ${phone}\n${show_address}`}</Text>
      </Touchable>
      {changeOf !== undefined ? (
        <PillButton
          label=" 修改地址 "
          onPress={() => openOrderScreen('ShopChangeAddress', { receiver_address: address, orderId: changeOf })}
          style={styles.button}
          textStyle={styles.buttonText}
        />
      ) : (
        hasCopyButton && <PillButton label={`复制${title}`} onPress={copy} style={styles.button} textStyle={styles.buttonText} />
      )}
    </View>
  );
}

/**
 * The avatar's radius of 36 is half its side of 72, which makes it a circle.
 */
const styles = StyleSheet.create(
  px2dp({
    buyer: { paddingVertical: 16, flexDirection: 'row', alignItems: 'center' },
    avatar: { width: 72, height: 72, marginRight: 20, borderRadius: 36, backgroundColor: colors.minebg },
    fill: { flex: 1 },
    nickname: { fontSize: 14 },
    time: { marginTop: 6, fontSize: 12, color: colors.content },
    fold: { paddingVertical: 16, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp._px2dp(10) },
    foldText: { fontSize: 12, color: colors.content },
    heading: { marginBottom: 10, flexDirection: 'row', alignItems: 'center' },
    pin: { width: 28, height: 28, marginRight: 8 },
    title: { fontSize: 13, fontWeight: 'bold' },
    text: { fontSize: 13, lineHeight: 20 },
    button: { alignSelf: 'flex-end', marginTop: 12, height: 48, paddingHorizontal: 16, borderColor: colors.flasBtn },
    buttonText: { fontSize: 12 },
  }),
);
