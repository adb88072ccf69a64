/*
 * Draws one spec as a card and turns what the user does there into functions from the old list to
 * the new one, which go to `edit`. Name and amounts are not held here: a typed letter goes up
 * through `edit` and comes back in a new `itemData`. The card's own state is only whether its name
 * is shown as a field. Cards are keyed by place in the lists, so that state belongs to the place
 * and not to the spec, and a removal has to reset it.
 */
import { memo, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { kitImages } from '~/component/kitImages';
import { Toast } from '~/feedback/Toast';
import { movedUnderFinger } from '~/feedback/tapShield';
import type { GoodsSpecItem } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ShopSpecChoiceModal } from './ShopSpecChoiceModal';
import { nameItem, removeItem, type SpecList, setAmount } from './specEdits';
import { specRows } from './specFields';
import { endName } from './specNames';

export interface SpecRowProps {
  /** Of the goods: delivered ones have a weight. */
  type: number;
  /**
   * Without it the name is plain text, and neither the pencil nor the delete button is drawn.
   */
  isEdit: boolean;
  /** Gets what makes the new list out of the old one. */
  edit: (change: (list: SpecList) => SpecList) => void;
}

interface ShopSpecItemRowProps extends SpecRowProps {
  /**
   * The edits of a single spec keep the objects of the other specs, so `memo` can skip their
   * cards.
   */
  itemData: GoodsSpecItem;
  /** The place of its group, if it has one, and its own. */
  group?: number;
  /**
   * Counts within the group when there is one, otherwise within the whole list.
   */
  index: number;
  /** The only one of the list or of its group, which stays. */
  isLast: boolean;
}

/** The card of a spec: its name and its amounts. Typing in one doesn't draw the others again. */
export const ShopSpecItemRow = memo(function ShopSpecItemRow({ itemData, type, isEdit, edit, group, index, isLast }: ShopSpecItemRowProps) {
  // Leaving the field doesn't switch this off; `remove` does.
  const [isNaming, setNaming] = useState(false);
  // A group of 0 is a group too, so this compares with undefined instead of testing for a truthy
  // value.
  const isSecond = group !== undefined;
  // With two levels the first pair repeats the group's name, so the card shows the second: for
  // 红色;XL it is XL.
  const name = itemData.spec_info[isSecond ? 1 : 0]?.spec_value ?? '';
  const place = { group, index };
  // Works on the list `edit` holds when it runs, not on the one of this render, so changes in
  // quick succession add up.
  const rename = (text: string) => edit(list => nameItem(list, place, text));
  const remove = () => {
    // Refusing here keeps a group from ending up without children, since `removeItem` would leave
    // the empty group in the list.
    if (isLast) return Toast.show(isSecond ? '当前二级规格最后一个，请不要再删啦～' : '最后一个，请不要再删啦～');
    // The next spec moves into this card and must not get what is typed here.
    Keyboard.dismiss();
    // The card stays mounted for the next spec, and with this still on it would show that spec's
    // name in an open field.
    setNaming(false);
    movedUnderFinger();
    edit(list => removeItem(list, place));
  };
  const pencil = <PlainImage source={kitImages.goods_edit} style={styles.icon} />;
  // An empty second-level name shows the hint 请输入, while an empty name on one level stays blank.
  const label = name || !isSecond ? <Text style={styles.name}>{name}</Text> : <Text style={[styles.name, styles.hint]}>请输入</Text>;
  // On the second level the name and its pencil are one button; on a single level only the pencil
  // can be pressed. Both open the same field, whose blur cuts a name that is too long.
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        {isEdit && isNaming ? (
          <TextInput
            accessibilityLabel="规格名称"
            autoFocus
            allowFontScaling={false}
            placeholder="请输入"
            placeholderTextColor={colors.content}
            value={name}
            onChangeText={rename}
            onBlur={() => endName(name, '规格', rename)}
            style={styles.input}
          />
        ) : (
          <View style={styles.nameArea}>
            {isEdit && isSecond ? (
              <Touchable
                accessibilityRole="button"
                accessibilityLabel={`修改名称${name}`}
                onPress={() => setNaming(true)}
                containerStyle={styles.nameArea}
              >
                {label}
                {pencil}
              </Touchable>
            ) : (
              label
            )}
            {isEdit && !isSecond && (
              <Touchable
                accessibilityRole="button"
                accessibilityLabel={`修改名称${name}`}
                onPress={() => setNaming(true)}
                containerStyle={styles.touch}
              >
                {pencil}
              </Touchable>
            )}
          </View>
        )}
        {isEdit && (
          <Touchable accessibilityRole="button" accessibilityLabel={`删除规格${name}`} onPress={remove} containerStyle={styles.touch}>
            <PlainImage source={kitImages.goods_del} style={styles.icon} />
          </Touchable>
        )}
      </View>
      {specRows(type).map(row => (
        <ShopSpecChoiceModal
          key={row[0]?.field}
          row={row}
          values={itemData}
          isEdit={isEdit}
          owner={name}
          onChange={(field, value) => edit(list => setAmount(list, place, field, value))}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { marginTop: 10, padding: 12, borderRadius: 8, backgroundColor: colors.elbg },
  top: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  nameArea: { flexShrink: 1, minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
  hint: { fontWeight: 'normal', color: colors.content },
  input: { flex: 1, minWidth: 0, height: 32, padding: 0, fontSize: 15, color: colors.font },
  touch: { padding: 7 },
  icon: { width: 16, height: 16 },
});
