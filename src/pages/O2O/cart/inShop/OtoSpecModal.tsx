/*
 * Draws the panel in which the buyer picks a spec and a quantity, or confirms a goods that has no
 * specs. Null spec data leads to the plain version; anything else, the default empty list
 * included, leads to the chooser. The chooser holds one choice object: stepper and chips hand the
 * next choice to `take`, and the SKU, prices, total and chosen text are derived from it again on
 * each render. Confirming passes the result to the owner's `confirm` and then calls `closeModal`,
 * since the panel can't hide itself.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { GoodsImage } from '~/component/image/GoodsImage';
import { SpecChips, useSpecChoice } from '~/component/spec/SpecChips';
import {
  chosenSku,
  confirmChoice,
  decrease,
  type GoodsSpecItem,
  increase,
  preselect,
  type SpecResult,
  typeCount,
} from '~/component/spec/specChoice';
import { Toast } from '~/feedback/Toast';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type Amount, cutMoney, money, plainMoney } from '~/utils/money';
import type { OtoCartItem } from '../otoCartApi';
import { MiniStepper } from './MiniStepper';

interface OtoSpecModalProps {
  /** Null: the goods has no specs, and `carItem` is shown. */
  specData?: readonly GoodsSpecItem[] | null;
  /**
   * Handed with `specIndex2` to `preselect` as the first and second pick; each is -1 when the
   * owner leaves it out.
   */
  specIndex?: number;
  specIndex2?: number;
  /**
   * Count the chooser starts with. Goods without specs ignore it and show the cart line's
   * `goods_num`.
   */
  goodNum?: number;
  mainImg?: string;
  title?: string;
  introduction?: string;
  /**
   * Hides the quantity row but not its effect: the chooser still multiplies the total by the count
   * and passes the count on.
   */
  hideNumber?: boolean;
  carItem?: Partial<OtoCartItem>;
  /**
   * `num` comes from the chooser alone; goods without specs pass just an id. The call isn't
   * awaited, so the panel closes without waiting for a request made in it.
   */
  confirm: (choice: SpecResult, num?: number) => void;
  closeModal: () => void;
}

/** The spec chooser of a shop's cart, for a sheet that its owner opens and closes. */
export const OtoSpecModal = ({ specData = [], ...props }: OtoSpecModalProps) =>
  specData ? <SpecChooser {...props} specData={specData} /> : <PlainGoods {...props} />;

function SpecChooser({
  specData: list,
  specIndex = -1,
  specIndex2 = -1,
  goodNum = 1,
  mainImg,
  title,
  introduction,
  hideNumber = false,
  confirm,
  closeModal,
}: OtoSpecModalProps & { specData: readonly GoodsSpecItem[] }) {
  const { choice, take } = useSpecChoice(() => preselect(list, '', { first: specIndex, second: specIndex2, count: goodNum }));
  const sku = chosenSku(list, choice);
  const submit = () => {
    // A text instead of a result is the reason to show; the panel then stays open with the choice
    // kept.
    const result = confirmChoice(list, choice);
    if (typeof result === 'string') return Toast.show(result);
    confirm(result, choice.count);
    closeModal();
  };
  // The foot gets the unit price times the count: a sales price of 12.5 with a count of 2 makes
  // 25.
  return (
    <View style={styles.panel}>
      <GoodsHead picture={mainImg} title={title} introduction={introduction} price={sku?.sales_price} oldPrice={sku?.price} />
      <ScrollView style={styles.rows} keyboardShouldPersistTaps="handled">
        {!hideNumber && (
          <Quantity>
            <MiniStepper
              number={choice.count}
              deMent={() => take(decrease(choice))}
              addMent={() => take(increase(list, choice))}
              onChangeNumber={text => take(typeCount(list, choice, text))}
              disallow
            />
          </Quantity>
        )}
        <SpecChips list={list} choice={choice} onStep={take} />
      </ScrollView>
      <Foot
        total={money(sku?.sales_price).times(choice.count)}
        chosen={sku?.spec_info?.map(({ spec_value }) => spec_value).join('，')}
        onConfirm={submit}
      />
      <Close onPress={closeModal} />
    </View>
  );
}

/** For a cart line whose goods has no specs. */
function PlainGoods({ carItem = {}, hideNumber = false, confirm, closeModal }: OtoSpecModalProps) {
  // The id '0' matches the `sku_id` of a cart line whose goods has no specs, so the owner reads
  // `id` the same way from both panels.
  const submit = () => {
    confirm({ id: '0' });
    closeModal();
  };
  return (
    <View style={styles.panel}>
      <GoodsHead
        picture={carItem.goods_image}
        title={carItem.goods_name}
        introduction={carItem.introduction}
        price={carItem.goods_price}
        oldPrice={carItem.price}
      />
      {!hideNumber && (
        <Quantity>
          <MiniStepper number={carItem.goods_num ?? 1} editable={false} />
        </Quantity>
      )}
      <Foot total={carItem.goods_price} onConfirm={submit} />
      <Close onPress={closeModal} />
    </View>
  );
}

interface GoodsHeadProps {
  picture?: string;
  title?: string;
  introduction?: string;
  /**
   * Zero hides the whole price line, and the old price with it.
   */
  price?: Amount;
  oldPrice?: Amount;
}

const GoodsHead = ({ picture, title, introduction, price, oldPrice }: GoodsHeadProps) => (
  <View style={styles.goods}>
    <GoodsImage source={picture} style={styles.picture} />
    <View style={styles.facts}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={styles.small}>
        {introduction}
      </Text>
      {!money(price).eq(0) && (
        <Text style={styles.price}>
          {`¥${plainMoney(price)} `}
          {!money(oldPrice).eq(0) && <Text style={styles.oldPrice}>{`¥${plainMoney(oldPrice)}`}</Text>}
        </Text>
      )}
    </View>
  </View>
);

const Quantity = ({ children }: { children: React.ReactNode }) => (
  <View style={styles.quantity}>
    <Text style={styles.heading}>购买数量</Text>
    {children}
  </View>
);

/**
 * An empty `chosen` has to become null, because React Native wants strings inside a `Text`, not
 * bare in a `View`. The spec values 红 and 大 read 已选“红，大”.
 */
const Foot = ({ total, chosen, onConfirm }: { total: Amount; chosen?: string; onConfirm: () => void }) => (
  <View style={styles.foot}>
    <View style={styles.sum}>
      <Text style={styles.total}>{`¥ ${cutMoney(total, 3)}`}</Text>
      {chosen ? (
        <Text numberOfLines={1} style={styles.small}>
          {`已选“${chosen}”`}
        </Text>
      ) : null}
    </View>
    <Button text="选好了" onPress={onConfirm} style={styles.confirm} textStyle={styles.confirmText} />
  </View>
);

/**
 * Rendered last and positioned absolutely, so it lies over the head; the head's right padding of
 * 44 equals the button's width and keeps the title from running under it.
 */
const Close = ({ onPress }: { onPress: () => void }) => (
  <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={onPress} containerStyle={styles.close}>
    <Text style={styles.closeText}>×</Text>
  </Touchable>
);

/**
 * The scrolling rows may grow to `Diment.size.height` less 270, so 800 leaves 530 and the rest is
 * room for head and foot. That height is read once, when the module loads.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      panel: { flexShrink: 1, borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: colors.elbg },
      close: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
      goods: { padding: 15, paddingRight: 44, flexDirection: 'row' },
      picture: { width: 94, height: 94, marginRight: 12, borderRadius: 8 },
      quantity: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
      foot: {
        paddingVertical: 10,
        paddingHorizontal: 15,
        flexDirection: 'row',
        alignItems: 'center',
        borderTopWidth: 1,
        borderTopColor: colors.divider,
      },
      confirm: { width: 110, height: 38, borderRadius: 19, backgroundColor: colors.theme },
    },
    { uiWidthPx: 375 },
  ),
  rows: { flexGrow: 0, maxHeight: Diment.size.height - 270, paddingHorizontal: 15, marginBottom: 15 },
  facts: { flex: 1, justifyContent: 'space-evenly' },
  title: { fontSize: 15, fontWeight: 'bold' },
  small: { fontSize: 12, color: colors.content },
  price: { fontSize: 18, fontWeight: 'bold', color: colors.theme },
  oldPrice: { fontSize: 12, fontWeight: 'normal', color: colors.content, textDecorationLine: 'line-through' },
  heading: { fontSize: 14 },
  sum: { flex: 1, marginRight: 12 },
  total: { fontSize: 18, fontWeight: 'bold', color: colors.theme },
  confirmText: { fontSize: 15, color: '#fff' },
  closeText: { fontSize: 22, lineHeight: 26, color: colors.content },
});
