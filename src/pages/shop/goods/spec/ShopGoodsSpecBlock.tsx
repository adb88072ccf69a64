/*
 * Shows the amounts of goods inside their form and passes changes up, keeping no state of its own.
 * Without a spec_type the amounts are input rows, and each change hands a copy of the whole goods
 * to inputPress. With one, a summary table leads to the SpecEdit screen, which is given isEditSave
 * to return its result; an empty list shows a button that goes there with first specs. The row for
 * the stock warning appears in every case, as it belongs to the goods and not to a spec.
 */
import { StyleSheet, View } from 'react-native';
import { navigationService } from '~/core/navigationService';
import type { EditedGoods, GoodsSpecItem } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ShopGoodsFormRow } from '../../form/ShopGoodsFormRow';
import { firstSpecs, isGrouped, type SpecField, specItems } from './specEdits';

interface ShopGoodsSpecBlockProps {
  spec_type: number;
  goodsDetail: EditedGoods;
  isEdit?: boolean;
  /** The goods are a copy of regular ones. */
  isClone?: boolean;
  /** Gets the goods with one field changed. */
  inputPress: (goods: EditedGoods) => void;
  /** Gets the goods as they were when the editor of specs was opened, with the specs that were saved there. */
  isEditSave: (goods: EditedGoods) => void;
}

/**
 * The title labels the row and may carry a unit; the name goes into the placeholder without it. So
 * '库存(个)' is the label and '请输入库存' the hint.
 */
type Field = { field: SpecField; title: string; name: string; isInteger?: boolean };

const prices: Field[] = [
  { field: 'price', title: '原价', name: '原价' },
  { field: 'sales_price', title: '实际价格(元)', name: '实际价格' },
  { field: 'stock', title: '库存(个)', name: '库存', isInteger: true },
];
/**
 * Apart from the prices, because it is also shown below the specs, where those rows are not.
 */
const warning: Field = { field: 'warn_stock', title: '预警库存(个)', name: '预警库存', isInteger: true };
const weight: Field = { field: 'scale', title: '重量(kg)', name: '重量' };

/** Prices and stock of goods: their own, or those of their specs, which have an editor for themselves. */
export function ShopGoodsSpecBlock({
  spec_type,
  goodsDetail,
  isEdit = false,
  isClone = false,
  inputPress,
  isEditSave,
}: ShopGoodsSpecBlockProps) {
  const { spec_list, type } = goodsDetail;
  // Copies the goods of this render and replaces one field, so the parent has to pass the result
  // back as goodsDetail before the next change, or that change starts from the old values.
  const row = ({ field, title, name, isInteger }: Field, hasHint = true) => (
    <ShopGoodsFormRow
      key={field}
      title={title}
      content={goodsDetail[field]}
      placeholder={hasHint ? `请输入${name}` : ''}
      isInteger={isInteger}
      isMark={isEdit}
      isEdit={isEdit}
      inputPress={text => inputPress({ ...goodsDetail, [field]: text })}
    />
  );
  // Four rows, or five with the weight when type is 2. The arrow function around row matters: map
  // also passes the index, which would land in hasHint, and the first row, with index 0, would
  // lose its placeholder.
  if (!spec_type) return [...prices, warning, ...(type === 2 ? [weight] : [])].map(field => row(field));

  // Goods and isCopy are parameters because the two callers differ: specs begun here are no copy,
  // even if the goods are one. The screen opens without isEdit as well and is told so.
  const edit = (goods: EditedGoods, isCopy: boolean) =>
    navigationService.goToRoute('SpecEdit', { spec_type, isEdit, isClone: isCopy, goodsDetail: goods, isEditSave });
  // The first specs go into a copy made for the editor; goodsDetail here keeps its empty list.
  if (spec_list.length === 0) {
    return (
      <>
        <View style={styles.none}>
          <Text style={styles.hint}>暂未添加规格数据</Text>
          <Touchable
            accessibilityRole="button"
            onPress={() => edit({ ...goodsDetail, spec_list: firstSpecs(spec_type) }, false)}
            containerStyle={styles.pill}
          >
            <Text style={styles.pillText}>去添加</Text>
          </Touchable>
        </View>
        {row(warning, false)}
      </>
    );
  }
  return (
    <>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="规格"
        onPress={() => edit(goodsDetail, isClone)}
        containerStyle={styles.table}
      >
        <SpecSummary goods={goodsDetail} />
      </Touchable>
      {row(warning)}
    </>
  );
}

function SpecSummary({ goods: { spec_list, type } }: { goods: EditedGoods }) {
  // Two levels: a group's name has a row to itself, and its children follow with an empty first
  // cell. A group without children is left out, name included.
  if (isGrouped(spec_list)) {
    return (
      <>
        <ShopSpecSummaryRow isHead cells={['一级规格', '二级规格', '实际价格', '库存']} />
        {spec_list.map(
          ({ name, children }, group) =>
            children.length > 0 && (
              // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat, and rows hold no state
              <View key={group}>
                <ShopSpecSummaryRow cells={[name, '', '', '']} />
                {children.map((item, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: as above
                  <ShopSpecSummaryRow key={index} isOpen cells={['', valueName(item, 1), item.sales_price, item.stock]} />
                ))}
              </View>
            ),
        )}
      </>
    );
  }
  // Decides the fifth column for heading and rows alike. Otherwise both pass '' there, which drops
  // the cell.
  const last = type === 2;
  return (
    <>
      <ShopSpecSummaryRow isHead cells={['规格', '原价', '实际价格', '库存', last ? '重量' : '']} />
      {specItems(spec_list).map((item, index) => (
        <ShopSpecSummaryRow
          // biome-ignore lint/suspicious/noArrayIndexKey: as above
          key={index}
          isOpen
          cells={[valueName(item, 0), item.price, item.sales_price, item.stock, last ? item.scale : '']}
        />
      ))}
    </>
  );
}

/**
 * A spec without a value at this level gives an empty cell. Level 0 is the first value, 1 the
 * second.
 */
const valueName = (item: GoodsSpecItem, level: number) => item.spec_info[level]?.spec_value ?? '';

interface ShopSpecSummaryRowProps {
  /** The fifth is left out when it is empty. */
  cells: readonly (string | number)[];
  isHead?: boolean;
  /** With the arrow of what can be opened. */
  isOpen?: boolean;
}

/**
 * The first four cells are drawn even when empty, as cells share the width equally: without that,
 * ['', '红', 10, 5] would spread over three columns and no longer stand under its headings. The box
 * for the arrow is there without an arrow too, for the same reason.
 */
const ShopSpecSummaryRow = ({ cells, isHead = false, isOpen = false }: ShopSpecSummaryRowProps) => (
  <View style={[styles.row, isHead && styles.head]}>
    {cells.map(
      (cell, index) =>
        (index < 4 || cell !== '') && (
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its column
          <Text key={index} numberOfLines={2} style={[styles.cell, isHead && styles.headText]}>
            {cell}
          </Text>
        ),
    )}
    <View style={styles.arrow}>{isOpen && <ControlIcon name="right" size={12} color={colors.content} />}</View>
  </View>
);

const styles = StyleSheet.create({
  none: { paddingVertical: 16, alignItems: 'center', gap: 10 },
  hint: { fontSize: 13, color: colors.content },
  pill: { paddingHorizontal: 22, paddingVertical: 7, borderRadius: 16, backgroundColor: colors.theme },
  pillText: { fontSize: 13, color: '#fff' },
  table: { marginVertical: 10, borderRadius: 6, overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth, borderColor: colors.lineTip },
  row: { minHeight: 38, paddingLeft: 8, flexDirection: 'row', alignItems: 'center' },
  head: { backgroundColor: colors.minebg },
  cell: { flex: 1, paddingVertical: 6, paddingHorizontal: 2, fontSize: 12, lineHeight: 16, textAlign: 'center' },
  headText: { color: colors.textColor66 },
  arrow: { width: 20 },
});
