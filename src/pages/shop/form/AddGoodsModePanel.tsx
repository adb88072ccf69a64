/*
 * Draws the first step of creating a goods: a notice, the choice of a mode and, in the modes that
 * start from a goods, the goods itself. The panel keeps no state. Each choice goes to the caller
 * through a callback and shows only when the caller passes new props.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { noop } from '~/config/constants';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { type CardGoods, GoodsCard } from './GoodsCard';
import { ShopGoodsFormRow } from './ShopGoodsFormRow';

/**
 * Every prop has a default, so the panel can be drawn before its caller has any data.
 */
interface AddGoodsModePanelProps {
  /** The names of the modes. */
  pickerList?: readonly string[];
  /** The current mode; 0 starts from an empty form, the others from a goods. */
  selectedValue?: number;
  /** Its name. */
  checkedType?: string;
  /** The goods to start from; without a field none is chosen. */
  goodsInfo?: CardGoods & { goods_sku_spec?: string };
  /** The notice. */
  tipView1?: string;
  /**
   * Shown on a line of its own below `tipView1`.
   */
  tipView2?: string;
  /**
   * Called by the row that picks a goods, which is absent in mode 0.
   */
  toGoods?: () => void;
  /**
   * Called in every mode, also when no goods is chosen yet; the caller has to deal with that case.
   */
  createBtn?: () => void;
  /**
   * The caller has to update `selectedValue` and `checkedType` together, since the row takes its
   * text from one and the marked entry from the other.
   */
  onComfig?: (mode: number) => void;
}

/** Where a merchant chooses how to begin a new goods. */
export function AddGoodsModePanel({
  pickerList = [],
  selectedValue = 0,
  checkedType = '',
  goodsInfo = {},
  tipView1 = '',
  tipView2 = '',
  toGoods = noop,
  createBtn = noop,
  onComfig = noop,
}: AddGoodsModePanelProps) {
  // Counts fields, not values: {} means none, while an object with a single undefined field
  // already counts as a goods.
  const hasGoods = Object.keys(goodsInfo).length > 0;
  return (
    <View style={styles.panel}>
      <ScrollView style={styles.panel}>
        <View style={styles.notice}>
          <Text style={styles.noticeText}>{tipView1}</Text>
          <Text style={styles.noticeText}>{tipView2}</Text>
        </View>
        <View style={styles.rows}>
          <ShopGoodsFormRow
            title="添加方式"
            content={checkedType}
            rightIcon
            showPicker
            pickerTitle="添加方式"
            pickerList={pickerList}
            selectedValue={selectedValue}
            onComfig={onComfig}
          />
          {selectedValue !== 0 && (
            <ShopGoodsFormRow isMark title="选择商品" content={hasGoods ? '重新选择' : '点击选择'} rightIcon rightOnPress={toGoods} />
          )}
        </View>
        {selectedValue !== 0 && hasGoods && (
          <GoodsCard goods={goodsInfo} style={styles.goods}>
            {goodsInfo.goods_sku_spec ? <Text style={styles.spec}>{goodsInfo.goods_sku_spec}</Text> : null}
          </GoodsCard>
        )}
      </ScrollView>
      <BottomBar text="开始创建" onPress={createBtn} />
    </View>
  );
}

/**
 * Both the outer view and the scroll view take `panel`, so the list fills the height that the
 * bottom bar leaves.
 */
const styles = StyleSheet.create({
  panel: { flex: 1 },
  notice: { paddingHorizontal: 16, paddingVertical: 10, backgroundColor: '#FDEEEA' },
  noticeText: { fontSize: 12, lineHeight: 19, color: colors.theme },
  rows: { marginTop: 10, paddingHorizontal: 16, backgroundColor: colors.elbg },
  goods: { margin: 12 },
  spec: { marginTop: 4, fontSize: 12, color: colors.content },
});
