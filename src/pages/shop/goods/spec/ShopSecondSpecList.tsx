/*
 * Draws one group of second-level specs: a heading with the group's name and a button to add, then
 * a row for each child. It holds no state; adding hands row.edit a function that makes the new
 * list from the current one.
 */
import { StyleSheet, View } from 'react-native';
import { Toast } from '~/feedback/Toast';
import type { GoodsSpecGroup } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ShopSpecItemRow, type SpecRowProps } from './ShopSpecItemRow';
import { addToGroup } from './specEdits';

interface ShopSecondSpecListProps extends SpecRowProps {
  itemData: GoodsSpecGroup;
  /**
   * Place of the group in the list, by which addToGroup and the rows find it.
   */
  group: number;
  /** No more specs fit into any group. */
  isFull: boolean;
  isClone: boolean;
}

/** The specs under one value of the first level, once that has a name. */
export function ShopSecondSpecList({ itemData: { name, children }, group, isFull, isClone, ...row }: ShopSecondSpecListProps) {
  // A name of spaces counts as none. The children are merely not drawn and stay in the list.
  if (!name.trim()) return null;
  const add = () => {
    // The button can still be pressed when full, though it looks gray, so that a tap explains the
    // limit.
    if (isFull) Toast.show('二级规格最多添加20个');
    else row.edit(list => addToGroup(list, group));
  };
  // Here isLast means the only child left, not the final one: with three children it is false for
  // all.
  return (
    <View style={styles.group}>
      <View style={[styles.head, isFull && styles.full]}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {row.isEdit && !isClone && (
          <Touchable accessibilityRole="button" accessibilityLabel={`给${name}添加二级规格`} onPress={add} containerStyle={styles.add}>
            <Text style={[styles.addText, isFull && styles.fullText]}>+添加二级规格</Text>
          </Touchable>
        )}
      </View>
      {children.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: new specs have no id yet, and names may repeat
        <ShopSpecItemRow key={index} {...row} itemData={item} group={group} index={index} isLast={children.length === 1} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { marginTop: 14 },
  head: {
    minHeight: 40,
    paddingLeft: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 8,
    backgroundColor: '#FDEEEA',
  },
  full: { backgroundColor: colors.divider },
  name: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
  add: { paddingVertical: 10, paddingHorizontal: 12 },
  addText: { fontSize: 13, color: colors.theme },
  fullText: { color: colors.content },
});
