/*
 * Draws one line of the local-life cart as a shared CartLine and sends what the user does to
 * otoCartStore. A line takes one of three shapes: buyable with selector and stepper, timed out
 * with neither, or still on sale but with a spec that must be chosen again. The component keeps no
 * state of its own. It names the line to the store by its position and cart_id, and being an
 * observer it redraws when the store values it read change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Indebox } from '~/component/buttons/Indebox';
import { askToDelete, CartLine, NoSelector, Selector } from '~/component/cart/CartParts';
import { PlainImage } from '~/component/image/PlainImage';
import { GetPrices } from '~/core/getPrices';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { OtoCartItem } from './otoCartApi';
import { otoCartStore as store } from './otoCartStore';

interface OtoCartGoodsItemProps {
  line: OtoCartItem;
  /**
   * The two positions address the line inside the store's current list, so they must come from the
   * same list that is being drawn.
   */
  shopIndex: number;
  lineIndex: number;
  isLast: boolean;
  /** Lets the user choose the spec. */
  onSpec: (line: OtoCartItem) => void;
}

export const OtoCartGoodsItem = observer(function OtoCartGoodsItem({ line, shopIndex, lineIndex, isLast, onSpec }: OtoCartGoodsItemProps) {
  const { cart_id, goods_id, goods_name, timeout, shopType } = line;
  // Both returns below spread this, so picture, title, opening and deleting work alike in each
  // shape. The const assertion keeps subject as the literal 'oto' rather than a plain string.
  const frame = {
    subject: 'oto',
    picture: line.goods_image,
    title: goods_name,
    onOpen: () => navigationService.goToRoute('ProductDetails', { productDetailId: goods_id }),
    // The store is called only from the callback given to askToDelete. cart_id picks the line and
    // shopIndex its group.
    onDelete: () => askToDelete(() => store.deleteShop(cart_id, shopIndex)),
    isLast,
  } as const;

  // timeout is tested first because it outweighs an invalid spec: a line with timeout true and
  // is_valid 0 skips this branch and gets no button for choosing again.
  if (!timeout && !line.is_valid) {
    const again = (
      <Touchable accessibilityRole="button" onPress={() => onSpec(line)} containerStyle={styles.again}>
        <Text style={styles.againText}>重选</Text>
      </Touchable>
    );
    // The hint stands where the price would be, and the button where the stepper would be, so the
    // quantity can't be changed until a spec is chosen.
    return (
      <CartLine {...frame} selector={<NoSelector />} faded price={<Text style={styles.hint}>请重新选择商品规格</Text>} control={again} />
    );
  }
  // For a timed-out line the selector is undefined, the control is false and the spec button is
  // disabled, which leaves opening and deleting from the frame.
  return (
    <CartLine
      {...frame}
      selector={
        timeout ? undefined : (
          <Selector
            subject="oto"
            label={`选择${goods_name}`}
            isOn={Boolean(line.select)}
            onPress={() => store.changeItem(shopIndex, lineIndex, shopType)}
          />
        )
      }
      faded={timeout}
      price={`¥ ${GetPrices(line.goods_price)}`}
      control={
        !timeout && (
          <Indebox
            number={store.quantities.shown(cart_id, line.goods_num)}
            addMent={() => void store.increaseNumber(shopIndex, lineIndex, cart_id, shopType)}
            deMent={() => void store.decreaseNumber(shopIndex, lineIndex, cart_id, shopType)}
            onChangeNumber={text => void store.onChangeNumber(shopIndex, lineIndex, cart_id, text)}
            onBlur={() => store.onBlur(shopIndex, lineIndex, cart_id)}
          />
        )
      }
    >
      {line.goods_sku_spec ? (
        <Touchable accessibilityRole="button" disabled={timeout} onPress={() => onSpec(line)} containerStyle={styles.spec}>
          <Text numberOfLines={1} style={styles.specText}>
            {line.goods_sku_spec}
          </Text>
          <PlainImage source={Images.icon_shopCar_down} style={styles.arrow} />
        </Touchable>
      ) : null}
      {Boolean(line.is_promotion) && (
        <View style={styles.tag}>
          <Text style={styles.tagText}>推广商品</Text>
        </View>
      )}
    </CartLine>
  );
});

/**
 * Box sizes go through px2dp, while the text styles after it are used as written.
 */
const styles = StyleSheet.create({
  ...px2dp({
    spec: {
      alignSelf: 'flex-start',
      maxWidth: '100%',
      marginTop: 8,
      paddingHorizontal: 12,
      paddingVertical: 6,
      borderRadius: 6,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.minebg,
    },
    arrow: { width: 18, height: 10, marginLeft: 10 },
    tag: { alignSelf: 'flex-start', marginTop: 8, paddingHorizontal: 8, borderRadius: 4, borderWidth: 1, borderColor: colors.theme },
    again: { paddingHorizontal: 24, paddingVertical: 8, borderRadius: 26, borderWidth: 1, borderColor: colors.theme },
  }),
  specText: { flexShrink: 1, fontSize: 11, color: colors.content },
  tagText: { fontSize: 10, lineHeight: 15, color: colors.theme },
  againText: { fontSize: 12, color: colors.theme },
  hint: { fontSize: 12, fontWeight: 'normal', color: colors.title },
});
