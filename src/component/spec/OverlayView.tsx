/*
 * Lets the user choose a spec and a quantity and hands the result to the owner. `SpecChooser`
 * keeps the list and the choice; chips and number box turn each action into a step, which `take`
 * either stores or shows as a refusal. Confirming checks the choice again before it reports and
 * closes. Goods without specs get `PlainItem`, which shares the panel and the goods row but has
 * nothing to choose.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Indebox } from '../buttons/Indebox';
import { PlatformTouchable } from '../buttons/PlatformTouchable';
import { GoodsImage } from '../image/GoodsImage';
import type { PictureSource } from '../image/pictureSource';
import { SpecChips, useSpecChoice } from './SpecChips';
import {
  chosenSku,
  confirmChoice,
  decrease,
  type GoodsSpecItem,
  increase,
  isGroup,
  preselect,
  type SpecResult,
  typeCount,
} from './specChoice';

export interface OverlayViewProps {
  /** Null: the goods have no specs, and `carItem` is shown. */
  specData?: GoodsSpecItem[] | null;
  /** The combination to choose at opening. */
  specID?: string | number;
  /**
   * Counts at opening only, and only if `preselect` finds no combination; a found one overrides
   * both places.
   */
  specIndex?: number;
  specIndex2?: number;
  /**
   * A text is turned into a number at opening. Pressing a chip sets the quantity back to 1.
   */
  goodNum?: number | string;
  mainImg?: PictureSource;
  hideNumber?: boolean;
  carItem?: { goods_image?: PictureSource; goods_price?: number | string; stock?: number | string };
  /**
   * `count` is missing for goods without specs.
   */
  confirm: (result: SpecResult, count?: number) => void;
  closeModal: () => void;
}

/** The spec chooser, for a panel that its owner opens and closes. */
export function OverlayView({ specData = [], ...props }: OverlayViewProps) {
  // Only null leads to `PlainItem`. Undefined becomes the empty list, which is truthy, and opens
  // the chooser without chips.
  return specData ? <SpecChooser {...props} specData={specData} /> : <PlainItem {...props} />;
}

function SpecChooser({
  specData,
  specID = '',
  specIndex = -1,
  specIndex2 = -1,
  goodNum = 1,
  mainImg = '',
  hideNumber = false,
  confirm,
  closeModal,
}: OverlayViewProps & { specData: GoodsSpecItem[] }) {
  // A new `specData` alone does not replace this list; that waits for a new `specID`. The chosen
  // indexes thus keep pointing into the list they were made for.
  const [list, setList] = useState(specData);
  const { choice, setChoice, take } = useSpecChoice(() =>
    preselect(specData, specID, { first: specIndex, second: specIndex2, count: Number(goodNum) }),
  );
  const [wantedId, setWantedId] = useState(specID);
  // State is set during render, so React renders again before it shows the old choice with the new
  // list. Storing the id first ends the repetition. The quantity survives the change.
  if (specID !== wantedId) {
    setWantedId(specID);
    setList(specData);
    // The old places say nothing about the new list.
    setChoice(now => (specID === '' ? now : preselect(specData, specID, { ...now, first: -1, second: -1 })));
  }

  // A text is a refusal: it is shown and the panel stays open. Otherwise the owner gets the result
  // before it is asked to close.
  const submit = () => {
    const result = confirmChoice(list, choice);
    if (typeof result === 'string') return Toast.show(result);
    confirm(result, choice.count);
    closeModal();
  };

  // Undefined until each row has a choice, which also hides price and stock.
  const sku = chosenSku(list, choice);
  const entry = list[choice.first];
  // A group gives its name and the second value of the chosen combination, such as '蓝，中'. With
  // only the first row chosen, the missing value is filtered out and '蓝' remains.
  const values = isGroup(entry) ? [entry.name, sku?.spec_info?.[1]?.spec_value] : [entry?.name || entry?.spec_info?.[0]?.spec_value];

  // A chosen combination without a stock value shows 0, while no choice gives undefined and hides
  // the line.
  return (
    <Panel closeModal={closeModal} onConfirm={submit}>
      <GoodsRow
        picture={mainImg}
        price={sku?.sales_price === 0 ? undefined : sku?.sales_price}
        stock={sku?.stock ?? (sku && 0)}
        values={values.filter(Boolean).join('，')}
      />
      <ScrollView style={styles.rows}>
        <SpecChips list={list} choice={choice} onStep={take} />
      </ScrollView>
      {!hideNumber && (
        <View style={styles.quantity}>
          <Text style={styles.heading}>购买数量</Text>
          <Indebox
            number={choice.count}
            deMent={() => take(decrease(choice))}
            addMent={() => take(increase(list, choice))}
            onChangeNumber={text => take(typeCount(list, choice, text))}
          />
        </View>
      )}
    </Panel>
  );
}

/** For a cart line whose goods have no specs. */
function PlainItem({ carItem, confirm, closeModal }: Omit<OverlayViewProps, 'specData'>) {
  const submit = () => {
    confirm({ id: '0' });
    closeModal();
  };
  return (
    <Panel closeModal={closeModal} onConfirm={submit}>
      <GoodsRow picture={carItem?.goods_image} price={carItem?.goods_price} stock={carItem?.stock} />
    </Panel>
  );
}

/**
 * The close button comes last and lies over the top right corner. It is 44 wide; the panel's
 * padding of 15 and the goods row's 30 keep 45 free for it.
 */
function Panel({ closeModal, onConfirm, children }: { closeModal: () => void; onConfirm: () => void; children: React.ReactNode }) {
  return (
    <View style={styles.panel}>
      {children}
      <PlatformTouchable onPress={onConfirm} style={styles.confirm}>
        <Text style={styles.confirmText}>确认</Text>
      </PlatformTouchable>
      <PlatformTouchable accessibilityLabel="关闭" onPress={closeModal} style={styles.close}>
        <Text style={styles.closeText}>×</Text>
      </PlatformTouchable>
    </View>
  );
}

interface GoodsRowProps {
  picture?: PictureSource;
  price?: number | string;
  /**
   * Null and undefined hide the line, but 0 is shown.
   */
  stock?: number | string | null;
  /**
   * An empty text has to become null, since React Native does not accept bare text inside a
   * `View`.
   */
  values?: string;
}

function GoodsRow({ picture, price, stock, values }: GoodsRowProps) {
  return (
    <View style={styles.goods}>
      <GoodsImage source={picture} style={styles.picture} />
      <View style={styles.facts}>
        {price !== undefined && <Text style={styles.price}>¥{price}</Text>}
        {stock != null && <Text style={styles.fact}>库存：{stock}</Text>}
        {values ? <Text style={styles.fact}>{values}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      // Shrinks to its sheet; the rows then scroll.
      panel: { width: '100%', flexShrink: 1, padding: 15, backgroundColor: colors.elbg },
      close: { position: 'absolute', top: 0, right: 0, width: 44, height: 44, justifyContent: 'center', alignItems: 'center' },
      closeText: { fontSize: 22, lineHeight: 26, color: colors.content },
      goods: { flexDirection: 'row', paddingRight: 30 },
      picture: { width: 100, height: 100, borderRadius: 4 },
      facts: { flex: 1, marginLeft: 12, justifyContent: 'flex-end' },
      price: { fontSize: 18, fontWeight: '600', color: colors.theme },
      fact: { marginTop: 6, fontSize: 13, color: colors.content },
      rows: { flexGrow: 0 },
      heading: { marginTop: 15, fontSize: 14 },
      quantity: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-end' },
      confirm: {
        marginTop: 20,
        height: 42,
        borderRadius: 21,
        justifyContent: 'center',
        alignItems: 'center',
        backgroundColor: colors.theme,
      },
      confirmText: { fontSize: 16, color: '#fff' },
    },
    { uiWidthPx: 375 },
  ),
);
