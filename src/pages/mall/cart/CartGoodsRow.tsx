/*
 * Draws one cart line through the shared line view and sends what the user does to `cartStore`.
 * Ticks and quantity steps find the line by position, while deleting goes by id. A line with
 * `timeout` set is faded and has neither tick nor quantity field, yet keeps its delete action.
 */
import { observer } from 'mobx-react-lite';
import { Indebox } from '~/component/buttons/Indebox';
import { CartLine as CartLineView, Selector } from '~/component/cart/CartParts';
import { navigationService } from '~/core/navigationService';
import type { CartLine } from '~/services/cartApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { plainMoney } from '~/utils/money';
import { cartStore } from './cartStore';

interface CartGoodsRowProps {
  line: CartLine;
  /**
   * Place in `cartStore.shopList`, from 0; `lineIndex` is the place in that shop's `product`. Both
   * must match the store's present list, or a press would act on another line.
   */
  shopIndex: number;
  lineIndex: number;
  isLast: boolean;
}

export const CartGoodsRow = observer(function CartGoodsRow({ line, shopIndex, lineIndex, isLast }: CartGoodsRowProps) {
  // `num` is only the fallback for `quantities.shown`, which can run ahead of it while a change is
  // on its way. Typed text is stripped to digits first, so "1a2" becomes "12" and "1.5" becomes
  // "15"; empty text is passed on too.
  const { id, goods_id, title, img, spec_value, price, num, select, timeout } = line;
  return (
    <CartLineView
      subject="zy"
      selector={
        timeout ? undefined : (
          <Selector subject="zy" label={`选择${title}`} isOn={select} onPress={() => cartStore.changeItem(shopIndex, lineIndex)} />
        )
      }
      picture={img}
      title={title}
      onOpen={() => navigationService.goToRoute('ZYGoodsDetail', { id: goods_id })}
      faded={timeout}
      price={`¥ ${plainMoney(price)}`}
      control={
        !timeout && (
          <Indebox
            number={cartStore.quantities.shown(id, num)}
            addMent={() => void cartStore.increaseNumber(shopIndex, lineIndex, id)}
            deMent={() => void cartStore.decreaseNumber(shopIndex, lineIndex, id)}
            onChangeNumber={text => void cartStore.onChangeNumber(shopIndex, lineIndex, id, text.replace(/\D/g, ''))}
            onBlur={() => cartStore.onBlur(shopIndex, lineIndex, id)}
          />
        )
      }
      onDelete={() => void cartStore.delete(String(id))}
      isLast={isLast}
    >
      {spec_value ? (
        <Text numberOfLines={1} style={styles.spec}>
          {spec_value}
        </Text>
      ) : null}
    </CartLineView>
  );
});

const styles = px2dp({
  spec: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 6,
    fontSize: 11,
    color: colors.content,
    backgroundColor: colors.minebg,
  },
});
