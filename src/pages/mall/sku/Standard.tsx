/*
 * Lets the buyer choose specs, quantity and an instalment plan, and hands the result to its
 * parent. Marks, quantity and plan are local state, while the SKU lists and the SKU found live in
 * GoodsDetailStore. A tap goes through tapAttribute, which gives new marks, and these start a
 * lookup whose answer sets the picture, price, stock, limit and deposit. Both ways out, confirming
 * and closing, run through close, which picks between modalSure and modalCancel.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { NumberStepper } from '~/component/buttons/NumberStepper';
import { GoodsImage } from '~/component/image/GoodsImage';
import { GetPrices } from '~/core/getPrices';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import type { MallGoods, MallSku, MarkedSpecGroup } from '~/services/makerGoodsTypes';
import type { GoodsDetailStore } from '~/stores/goodsDetail';
import { instalmentStore } from '~/stores/instalmentStore';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { SkuInstalmentRow } from './SkuInstalmentRow';
import { buyableMax, chosenSpecs, depositFor, markGroups, type SkuChoice, specText, tapAttribute, withCompanions } from './skuChoice';

interface StandardProps {
  store: GoodsDetailStore;
  data: MallGoods;
  /** The quantity of the previous choice. */
  num?: number;
  /**
   * Also called on a mere close when a full choice stands; status tells the two apart.
   */
  modalSure: (choice: SkuChoice) => void;
  /** `clears`: the previous choice is given up too. `groups` are marked as the user left them. */
  modalCancel: (clears: boolean, groups: readonly MarkedSpecGroup[]) => void;
}

/** The panel in which a buyer chooses specs, quantity and instalments. It is open as long as it is drawn. */
export const Standard = observer(function Standard({ store, data, num: lastNum = 1, modalSure, modalCancel }: StandardProps) {
  const { allSpeclist, Speclist, sku } = store;
  // Starts from the marks of the previous choice if the store has some, else with nothing chosen.
  const [groups, setGroups] = useState(() => (store.Newspec_list.length > 0 ? store.Newspec_list : markGroups(data.spec_list)));
  const [num, setNum] = useState(lastNum);
  // A working copy of the store's index, written back by close.
  const [plan, setPlan] = useState(instalmentStore.index);
  const chosen = chosenSpecs(groups);
  // Also true for goods without groups, as 0 equals 0. That is why the places that need a real
  // choice ask for groups.length > 0 as well.
  const isComplete = chosen.length === groups.length;
  const { id: goods_id } = data;

  // Takes the marks as an argument because groups still holds the old ones right after setGroups.
  // Red with M, ids 11 and 22, is looked up as "11-22"; a partial choice sends just the ids it
  // has.
  const lookUp = (marked: typeof groups) => void store.fetchSpeclist({ goods_id, spec_str: specText(chosenSpecs(marked)) });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    void store.fetchAllSpeclist({ goods_id, app_user_id: userStore.userinfo.user.userId });
    // A full choice brought back from before may come without its SKU, and no tap would follow to
    // look it up.
    if (groups.length > 0 && isComplete && !sku) lookUp(groups);
  }, []);
  // Works on the latest marks, so a tap made before the SKUs arrived is kept. An empty list
  // returns the same array and causes no change.
  useEffect(() => setGroups(marked => withCompanions(marked, allSpeclist)), [allSpeclist]);

  const selectSize = (id: string, index: number) => {
    const next = tapAttribute(groups, index, id);
    // The same array back means that the tap was refused, as for a greyed attribute, so no lookup
    // is made.
    if (next === groups) return;
    setGroups(next);
    lookUp(next);
  };

  // True for the confirm button, false for the cross and the back action. Not each call ends the
  // panel: a repeated lookup or a notice leaves it to the buyer to go on.
  const close = (status: boolean) => {
    // Stands before the branches, so the plan is kept even when the panel is just closed.
    instalmentStore.changeIndex(plan);
    const leave = (clears = false) => modalCancel(clears, groups);
    // Without SKUs there is no id or spec to hand over, so the quantity alone is the choice.
    if (store.hasNoSkus) return status ? modalSure({ num }) : leave();
    // Doesn't ask for status: closing with a SKU found and a quantity above 0 still reports the
    // choice, with status false.
    if (num > 0 && sku && groups.length > 0) {
      return modalSure({ data: { data: chosen }, num, id: sku.id, status, Newspec_list: groups });
    }
    // The lookup has failed: nothing is missing from the choice itself.
    if (status && groups.length > 0 && isComplete && Speclist === '') return lookUp(groups);
    if (status) return Toast.show(num === 0 ? '商品数量不能为0' : '规格未选择');
    // The previous choice is cleared only when the buyer has unmarked everything. One of two
    // groups still marked, or a quantity of 0, passes false.
    leave(num > 0 && !sku && chosen.length === 0);
  };

  // Until a lookup has answered, Speclist is '' and the goods' own stock counts; an empty list,
  // meaning no SKU, gives 0 and so disables the button.
  const max = buyableMax(data, Speclist);
  const deposit = depositFor(data, Speclist, num);
  // The quantity isn't lowered when another SKU has less stock. With 3 wanted and 2 in stock the
  // button stays off until the quantity is changed.
  const isReady = !store.isLookingUp && num > 0 && num <= max;
  return (
    <ModalLayer visible align="bottom" onBack={() => close(false)}>
      <View style={styles.panel}>
        <SkuHeader data={data} sku={sku} isShowStock={isComplete && groups.length > 0} cancelClick={() => close(false)} />
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll}>
          <SkuSpecButtons data={groups} selectSize={selectSize} />
          <BuyQuantity num={num} max={max} limit_num={data.limit_num} itemClick={setNum} />
          {data.is_stage === 1 && <SkuInstalmentRow data={data.stage_info} index={plan} cb={setPlan} />}
        </ScrollView>
        <Button
          text={deposit ? `确定(定金：${deposit})` : '确定'}
          disabled={!isReady}
          onPress={() => close(true)}
          style={[styles.confirm, isReady && styles.ready]}
          textStyle={isReady && styles.readyText}
        />
      </View>
    </ModalLayer>
  );
});

interface SkuHeaderProps {
  data: MallGoods;
  /** Of the current choice. */
  sku?: MallSku;
  /**
   * Set once each group has a choice; before that the stock would not be that of a definite SKU.
   */
  isShowStock: boolean;
  cancelClick: () => void;
}

/**
 * Falls back on the goods for whatever the SKU doesn't give. An empty img also gives way to the
 * first picture, while a price gives way only when it is null or undefined.
 */
const SkuHeader = observer(({ data, sku, isShowStock, cancelClick }: SkuHeaderProps) => (
  <View style={styles.header}>
    <GoodsImage source={sku?.img || data.images[0]} style={styles.picture} />
    <View style={styles.numbers}>
      <Text style={styles.price}>￥{GetPrices(sku?.price ?? data.price)}</Text>
      {isShowStock && <Text style={styles.stock}>{`库存${(sku ?? data).stock}`}</Text>}
    </View>
    <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={cancelClick} containerStyle={styles.close}>
      <ToviIcon name="gb" size={18} color={colors.content} />
    </Touchable>
  </View>
));

interface SkuSpecButtonsProps {
  data: readonly MarkedSpecGroup[];
  /**
   * The index is the group's position, on which tapAttribute builds its rules, so the groups must
   * be drawn in their stored order.
   */
  selectSize: (id: string, index: number) => void;
}

/** What can't be chosen is grey in the first group, and missing from the others. */
const SkuSpecButtons = ({ data, selectSize }: SkuSpecButtonsProps) =>
  data.map(({ name, newAttr }, index) => (
    <View key={name} style={styles.group}>
      <Text style={styles.title}>{name}</Text>
      <View style={styles.attributes}>
        {newAttr
          .filter(({ ifSel }) => ifSel || index === 0)
          .map(({ id, name: text, select, ifSel }) => (
            <Touchable
              key={id}
              accessibilityRole="radio"
              aria-checked={select}
              aria-disabled={!ifSel}
              onPress={() => selectSize(id, index)}
              containerStyle={[styles.attribute, select && styles.chosen]}
            >
              <Text style={[styles.attributeText, !ifSel && styles.grey, select && styles.chosenText]}>{text}</Text>
            </Touchable>
          ))}
      </View>
    </View>
  ));

interface BuyQuantityProps {
  num: number;
  max: number;
  /**
   * 0 stands for no limit, here and in buyableMax.
   */
  limit_num: number;
  itemClick: (num: number) => void;
}

function BuyQuantity({ num, max, limit_num, itemClick }: BuyQuantityProps) {
  // Shows 0 when nothing can be bought but leaves num untouched, so the number returns once a SKU
  // with stock is chosen.
  const shown = max > 0 ? num : 0;
  const take = (wanted: number, isOver: boolean) => {
    if (isOver) Toast.show('你输入的数量超出当前商品限购数');
    // Keeps the quantity between 0 and max: typing 8 with a max of 5 stores 5, and an emptied
    // field counts as 0.
    itemClick(Math.max(0, Math.min(wanted, max)));
  };
  return (
    <View style={styles.group}>
      <View style={styles.quantity}>
        <Text style={styles.title}>购买数量</Text>
        <NumberStepper
          value={shown}
          onStep={by => take(shown + by, max <= 0 || shown + by >= max)}
          onType={digits => take(Number(digits), Number(digits) > max)}
        />
      </View>
      {limit_num > 0 && <Text style={styles.limit}>{`每个账号仅限购买${limit_num}件`}</Text>}
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp({
    panel: {
      maxHeight: '100%',
      borderTopLeftRadius: 24,
      borderTopRightRadius: 24,
      backgroundColor: colors.elbg,
    },
    header: { padding: 24, flexDirection: 'row', borderBottomWidth: 1, borderColor: colors.divider },
    picture: { width: 180, height: 180, borderRadius: 12 },
    numbers: { flex: 1, marginLeft: 24, justifyContent: 'flex-end' },
    price: { fontSize: 20, fontWeight: 'bold', color: colors.theme },
    stock: { marginTop: 10, fontSize: 12, color: colors.content },
    close: { position: 'absolute', top: 0, right: 0, padding: 24 },
    scroll: { flexGrow: 0, flexShrink: 1, paddingHorizontal: 24 },
    group: { paddingVertical: 24 },
    title: { fontSize: 14 },
    attributes: { marginTop: 20, flexDirection: 'row', flexWrap: 'wrap', gap: px2dp._px2dp(20) },
    attribute: {
      paddingVertical: 12,
      paddingHorizontal: 28,
      borderRadius: 8,
      borderWidth: 1,
      borderColor: colors.minebg,
      backgroundColor: colors.minebg,
    },
    attributeText: { fontSize: 13 },
    grey: { color: '#C3C3C3' },
    chosen: { borderColor: colors.theme, backgroundColor: '#FFF3EF' },
    chosenText: { color: colors.theme },
    quantity: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    limit: { marginTop: 12, fontSize: 12, color: colors.content },
    confirm: { margin: 24, height: 80, borderRadius: 40 },
    ready: { backgroundColor: colors.theme },
    readyText: { color: '#fff' },
  }),
);
