/*
 * Draws one line of the shop cart popup, with picture, name, spec, both prices and a stepper. A
 * line whose spec is no longer valid shows a hint and a button for choosing again instead, and a
 * timed-out line keeps its facts in grey without a stepper. Quantities are read from and changed
 * through otoShopCartStore, so the component holds no state. The row around it handles deleting.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { OtoCartItem } from '../otoCartApi';
import { otoShopCartStore as store } from '../otoShopCartStore';
import { MiniStepper } from './MiniStepper';

interface OtoCartPopupItemProps {
  data: OtoCartItem;
  /**
   * groupIndex and lineIndex are positions in the store's own list. The store's quantity methods
   * take them together with the cart_id, so both must be counted without leaving any group or line
   * out.
   */
  groupIndex: number;
  lineIndex: number;
  /** The last one of its group. */
  hideLine: boolean;
  /** Lets the user choose the spec again. */
  onSpec: (line: OtoCartItem) => void;
}

/**
 * Being an observer, it redraws by itself when a store value it read changes, such as the shown
 * quantity.
 */
export const OtoCartPopupItem = observer(function OtoCartPopupItem({
  data,
  groupIndex,
  lineIndex,
  hideLine,
  onSpec,
}: OtoCartPopupItemProps) {
  const { cart_id, goods_name, goods_sku_spec, timeout } = data;
  // A timed-out line never asks for a spec: timeout true with is_valid 0 gives false and leads to
  // the price branch, while is_valid 0 alone gives true.
  const needsSpec = !timeout && !data.is_valid;
  // Price is the crossed-out amount and goods_price the one to pay. The stepper asks
  // store.quantities for its number and passes goods_num along, so the field need not equal
  // goods_num. It is used without disallow, so minus at 1 still reaches decreaseNumber.
  return (
    <View style={[styles.row, !hideLine && styles.line]}>
      <GoodsImage source={data.goods_image} style={styles.picture} />
      <View style={styles.facts}>
        <Text numberOfLines={1} style={[styles.name, (timeout || needsSpec) && styles.grey]}>
          {goods_name}
        </Text>
        {needsSpec ? (
          <View style={styles.foot}>
            <Text style={styles.hint}>请重新选择商品规格</Text>
            <Touchable accessibilityRole="button" onPress={() => onSpec(data)} containerStyle={styles.again}>
              <Text style={styles.againText}>重选</Text>
            </Touchable>
          </View>
        ) : (
          <>
            <Text numberOfLines={1} style={styles.small}>
              {goods_sku_spec}
            </Text>
            <Text style={styles.small}>
              原价<Text style={[styles.small, styles.crossed]}>{`¥${GetPrices(data.price)}`}</Text>
            </Text>
            <View style={styles.foot}>
              <Text style={[styles.price, timeout && styles.grey]}>{`¥ ${GetPrices(data.goods_price)}`}</Text>
              {!timeout && (
                <MiniStepper
                  number={store.quantities.shown(data.cart_id, data.goods_num)}
                  addMent={() => void store.increaseNumber(groupIndex, lineIndex, cart_id)}
                  deMent={() => void store.decreaseNumber(groupIndex, lineIndex, cart_id)}
                  onChangeNumber={digits => void store.onChangeNumber(groupIndex, lineIndex, cart_id, digits)}
                  onBlur={() => store.onBlur(groupIndex, lineIndex)}
                />
              )}
            </View>
          </>
        )}
      </View>
    </View>
  );
});

/**
 * The grey style stands after name and price in the style arrays, because the later colour wins.
 * The crossed text only adds the line through it.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      row: { marginHorizontal: 15, paddingVertical: 12, flexDirection: 'row' },
      line: { borderBottomWidth: 1, borderBottomColor: colors.divider },
      picture: { width: 100, height: 100, marginRight: 12, borderRadius: 8, backgroundColor: colors.minebg },
      again: { paddingHorizontal: 14, paddingVertical: 5, borderRadius: 14, borderWidth: 1, borderColor: colors.theme },
    },
    { uiWidthPx: 375 },
  ),
  facts: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: 15, fontWeight: 'bold' },
  grey: { color: colors.content },
  small: { fontSize: 12, color: colors.content },
  crossed: { textDecorationLine: 'line-through' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { fontSize: 18, fontWeight: 'bold', color: colors.theme },
  hint: { flexShrink: 1, fontSize: 12 },
  againText: { fontSize: 12, color: colors.theme },
});
